import { showUserSuggestions, showXpostSuggestions } from '@/host-bridge';
import { __ } from '@/platform';

/** Something that the host application lets the user pick, to be named in the text. */
export interface SuggestionOption {
  readonly value: 'mention' | 'crosspost';
  readonly title: string;
  readonly label: string;
  /** Begins the name in the text; typing it opens the host's picker. */
  readonly triggerChar: string;
  readonly onClick: () => void;
}

interface SupportedSuggestions {
  readonly areMentionsSupported?: boolean;
  readonly areXPostsSupported?: boolean;
}

/** Opens a picker of the host's; what is picked goes into the text behind the trigger character. */
type Pick = (triggerChar: string, show: () => Promise<string>) => void;

export function getSuggestionOptions(
  { areMentionsSupported, areXPostsSupported }: SupportedSuggestions,
  pick: Pick,
): readonly SuggestionOption[] {
  const options: SuggestionOption[] = [];
  if (areMentionsSupported)
    options.push({
      value: 'mention',
      title: __('Insert mention'),
      label: __('Mention'),
      triggerChar: '@',
      onClick: () => pick('@', showUserSuggestions),
    });
  if (areXPostsSupported)
    options.push({
      value: 'crosspost',
      title: __('Insert crosspost'),
      label: __('Crosspost'),
      triggerChar: '+',
      onClick: () => pick('+', showXpostSuggestions),
    });
  return options;
}
