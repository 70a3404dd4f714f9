/*
 * Edits preformatted text in a rich text field inside a box. The box carries the background and
 * the field gets the rest of the text style.
 */
import { View } from 'react-native';
import type { EditProps } from '@/canvas';
import { __ } from '@/platform';
import { createStyles } from '@/platform/device';
import { RichText } from '@/text';
import { getTextStyle } from '../../edit/block-look';
import type { PreformattedAttributes } from '..';

export function PreformattedEdit(props: EditProps<PreformattedAttributes>) {
  const { attributes, setAttributes, mergeBlocks, onRemove, style } = props;
  const { backgroundColor } = style;
  const styles = useStyles();
  // The theme has base colours and the block has no background of its own: the box then gives up
  // its default ground and padding.
  const hasThemeGround = Boolean(style.baseColors?.color) && !backgroundColor;
  // Background and padding are taken out because the box handles them; left in, they would apply a
  // second time around the text.
  const { backgroundColor: _, padding, ...text } = getTextStyle(style);
  return (
    <View
      style={[
        styles.box,
        Boolean(backgroundColor) && { backgroundColor },
        hasThemeGround && styles.plain,
      ]}
    >
      <RichText
        pastePlainText
        identifier="content"
        kind={__('Preformatted text')}
        onChange={(content: string) => setAttributes({ content })}
        onMerge={mergeBlocks}
        onRemove={onRemove}
        placeholder={__('Write preformatted text…')}
        preserveWhiteSpace
        style={text}
        tagName="pre"
        value={attributes.content}
      />
    </View>
  );
}

/**
 * `plain` resets the vertical and horizontal padding by name, since in React Native these win over
 * the general `padding`.
 */
const useStyles = createStyles((colors) => ({
  box: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: colors.codeGround,
  },
  plain: { padding: 0, paddingVertical: 0, paddingHorizontal: 0, backgroundColor: 'transparent' },
}));
