/*
 * Lets a person type code in a native text field. The stored content is HTML, so it is decoded on
 * the way into the field and escaped on the way out: 'a & b' is stored as 'a &amp; b' and shown as
 * 'a & b' again.
 */
import { View } from 'react-native';
import type { EditProps } from '@/canvas';
import { __, decodeEntities, escapeHTML } from '@/platform';
import { createStyles, fonts } from '@/platform/device';
import { PlainText } from '@/text';
import type { CodeAttributes } from '..';

/** Code as it is typed: what looks like HTML in it is text. */
export function CodeEdit(props: EditProps<CodeAttributes>) {
  const { attributes, setAttributes, isSelected, onFocus, onBlur, style } = props;
  const styles = useStyles();
  return (
    <View>
      <PlainText
        aria-label={__('Code')}
        isSelected={isSelected}
        multiline
        onBlur={onBlur}
        onChange={(text) => setAttributes({ content: escapeHTML(text) })}
        onFocus={onFocus}
        placeholder={__('Write code…')}
        placeholderTextColor={styles.placeholder.color}
        style={{ ...styles.text, ...(Boolean(style?.fontSize) && { fontSize: style.fontSize }) }}
        underlineColorAndroid="transparent"
        value={decodeEntities(attributes.content ?? '')}
      />
    </View>
  );
}

/**
 * The size of 14 holds unless the block's style has one; a missing size isn't spread, as undefined
 * would overwrite it. The placeholder's colour is passed as a prop of its own.
 */
const useStyles = createStyles((colors) => ({
  text: {
    padding: 12,
    borderRadius: 4,
    fontFamily: fonts.monospace,
    fontSize: 14,
    color: colors.written,
    backgroundColor: colors.codeGround,
  },
  placeholder: { color: colors.placeholder },
}));
