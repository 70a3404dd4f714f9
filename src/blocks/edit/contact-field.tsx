import type { Ref } from 'react';
import type { TextInputProps } from 'react-native';
import { blockEditorStore } from '@/document';
import { useRegistry } from '@/platform';
import { createStyles, fonts, getDrawableColor, plainTextInput } from '@/platform/device';
import type { MergedGlobalStyles } from '@/styles/phone';
import { PlainText, type PlainTextInstance } from '@/text';
import { fade, getTextSize, getTextStyle } from './block-look';

/** The field with which each block of the contact details begins, by client id. */
const firstFields = new Map<string, PlainTextInstance>();

/** Lets Enter lead from the only field of a block to the next block; after the last, writing ends. */
export function useContactFieldOrder(clientId: string) {
  const { select } = useRegistry();
  return {
    ref(field: PlainTextInstance | null) {
      if (field) firstFields.set(clientId, field);
      else firstFields.delete(clientId);
    },
    onSubmitEditing() {
      const next = firstFields.get(select(blockEditorStore).getNextBlockClientId(clientId) ?? '');
      if (next) next.focus();
      else firstFields.get(clientId)?.blur();
    },
    returnKeyType: 'next',
    submitBehavior: 'submit',
  } as const;
}

interface ContactFieldProps
  extends Pick<TextInputProps, 'keyboardType' | 'returnKeyType' | 'submitBehavior'> {
  readonly ref?: Ref<PlainTextInstance>;
  readonly label: string;
  readonly value: string;
  /** The look of the block. */
  readonly look: MergedGlobalStyles;
  /** Whether the block is selected; a field that is told so has the caret then. */
  readonly isSelected?: boolean;
  readonly onChange: (text: string) => void;
  readonly onFocus: () => void;
  readonly onSubmitEditing?: () => void;
}

/**
 * A piece of the contact details, written as it is: its links are made when the post is saved. Enter
 * adds no line, but stored texts may have several.
 */
export function ContactField(props: ContactFieldProps) {
  const { label, look, submitBehavior = 'blurAndSubmit', ...field } = props;
  const { color } = getTextStyle(look);
  const styles = useStyles();
  return (
    <PlainText
      {...field}
      accessibilityLabel={label}
      multiline
      submitBehavior={submitBehavior}
      placeholder={label}
      placeholderTextColor={color ? fade(color) : styles.placeholder.color}
      style={{
        ...styles.text,
        ...getTextSize(look),
        color: getDrawableColor(color, styles.text.color),
      }}
    />
  );
}

const useStyles = createStyles((colors) => ({
  text: {
    ...plainTextInput,
    flexGrow: 1,
    fontFamily: fonts.serif,
    color: colors.written,
  },
  placeholder: { color: colors.placeholder },
}));
