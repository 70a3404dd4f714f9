import { View } from 'react-native';
import type { EditProps } from '@/canvas';
import { blockEditorStore } from '@/document';
import { __, useRegistry } from '@/platform';
import { createStyles, getDrawableColor, plainTextInput } from '@/platform/device';
import { PlainText } from '@/text';
import { useSelectedText } from '../../edit/media-block';
import type { SearchAttributes } from '..';

interface SearchFieldProps extends EditProps<SearchAttributes> {
  /** Colour of the texts around the button. */
  readonly color?: string;
}

/** The field as visitors find it. What is written here becomes its placeholder. */
export function SearchField({ color, ...props }: SearchFieldProps) {
  const { clientId, attributes, setAttributes, isSelected, onFocus } = props;
  const { placeholder } = attributes;
  const registry = useRegistry();
  const isWritten = useSelectedText(isSelected) === 'placeholder';
  const styles = useStyles();

  /** Tells the store that the field has got the caret, so that no other text keeps it. */
  function takeCaret() {
    onFocus();
    if (registry.select(blockEditorStore).isBlockSelected(clientId))
      registry.dispatch(blockEditorStore).selectionChange(clientId, 'placeholder');
  }
  const content = placeholder
    ? `${__('Current placeholder text is')} ${placeholder}`
    : __('No custom placeholder set');
  return (
    <View style={styles.field}>
      <PlainText
        accessibilityHint={__('Double tap to edit placeholder text')}
        accessibilityLabel={`${__('Search input field.')} ${content}`}
        isSelected={isWritten}
        lineBreakModeIOS="tail"
        numberOfLines={1}
        onChange={(text) => setAttributes({ placeholder: text })}
        onFocus={takeCaret}
        placeholder={placeholder ? undefined : __('Optional placeholder…')}
        placeholderTextColor={getDrawableColor(color, styles.hint.color)}
        style={{ ...styles.text, color: getDrawableColor(color, styles.text.color) }}
        value={placeholder}
      />
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  field: { flexGrow: 1, flexShrink: 1 },
  text: {
    ...plainTextInput,
    minHeight: 42,
    paddingHorizontal: 8,
    fontSize: 16,
    color: colors.written,
  },
  hint: { color: colors.placeholder },
}));
