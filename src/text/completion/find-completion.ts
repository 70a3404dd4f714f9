import type { RichTextValue } from '@/content';
import { attempt } from '@/platform';
import type { Completer } from './completer';

/** What is being typed behind the trigger of a completer. */
export interface FoundCompletion {
  readonly completer: Completer;
  /** Where the trigger begins in the text. */
  readonly start: number;
  readonly query: string;
}

interface Circumstances {
  /** Nothing is offered at present. */
  readonly isWithoutItems: boolean;
  /** The last key was Backspace. */
  readonly isErasing: boolean;
}

const longestQuery = 50;

/** Runs at every letter, so it looks no further back than a query may reach. */
export function findCompletion(
  completers: readonly Completer[],
  { text, start = 0, end }: RichTextValue,
  { isWithoutItems, isErasing }: Circumstances,
): FoundCompletion | undefined {
  if (start === 0 || start !== end) return undefined;
  const mostWords = isWithoutItems ? (isErasing ? 3 : 1) : Infinity;
  for (const completer of completers) {
    const { triggerPrefix, allowContext } = completer;
    const from = Math.max(0, start - longestQuery - triggerPrefix.length);
    const recent = text.slice(from, start);
    const index = recent.lastIndexOf(triggerPrefix);
    if (index === -1) continue;
    const query = recent.slice(index + triggerPrefix.length);
    if (/^\s|\s\s$/.test(query) || query.split(/\s/).length > mostWords) continue;
    const trigger = from + index;
    const around = [text.slice(0, trigger), text.slice(start)] as const;
    if (allowContext && !attempt(() => allowContext(...around))) continue;
    return { completer, start: trigger, query };
  }
  return undefined;
}
