import { Fill, ToolbarButton, ToolbarGroup } from '@/controls';
import { glyphs } from '@/icons';
import type { SuggestionOption } from '../../native-text/suggestions';
import { offerChoice } from '../choice';

const icons = { mention: glyphs.atSymbol, crosspost: glyphs.plus };

interface SuggestionsButtonProps {
  readonly options: readonly SuggestionOption[];
}

/** Opens the first of the host's pickers; held down, it offers the others, too. */
export function SuggestionsButton({ options }: SuggestionsButtonProps) {
  const [first] = options;
  if (!first) return null;
  return (
    <Fill name="BlockFormatControls">
      <ToolbarGroup>
        <ToolbarButton
          title={first.title}
          icon={icons[first.value]}
          onClick={first.onClick}
          onLongPress={options.length > 1 ? () => offerChoice(options) : undefined}
        />
      </ToolbarGroup>
    </Fill>
  );
}
