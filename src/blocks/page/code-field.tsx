import type { EditProps } from '@/canvas';
import { createStyles, fonts } from '@/platform/device';
import { PlainText } from '@/text';

interface CodeFieldProps extends Pick<EditProps, 'isSelected' | 'onFocus' | 'onBlur'> {
  readonly label: string;
  readonly placeholder: string;
  readonly value: string;
  readonly onChange: (text: string) => void;
  /** The size that the block gives its text. */
  readonly fontSize?: number | string;
}

/** A text that is meant for a computer. */
export function CodeField({ label, fontSize, ...field }: CodeFieldProps) {
  const styles = useStyles();
  return (
    <PlainText
      {...field}
      aria-label={label}
      autoCapitalize="none"
      autoCorrect={false}
      multiline
      placeholderTextColor={styles.placeholder.color}
      spellCheck={false}
      style={{ ...styles.text, ...(Boolean(fontSize) && { fontSize }) }}
      underlineColorAndroid="transparent"
    />
  );
}

const useStyles = createStyles((colors) => ({
  text: {
    // Fills its block, and leaves no room below for letters beside it.
    display: 'flex',
    width: '100%',
    padding: 12,
    borderRadius: 4,
    fontFamily: fonts.monospace,
    fontSize: 14,
    color: colors.written,
    backgroundColor: colors.codeGround,
  },
  placeholder: { color: colors.placeholder },
}));
