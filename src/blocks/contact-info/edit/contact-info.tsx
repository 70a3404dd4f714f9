/*
 * Shows and edits a contact info block on the phone. The block's own gradient is drawn behind its
 * inner blocks, and the text colours handed down to them through the styles context are adapted to
 * it. The store is asked only whether the block is empty, which decides if a button for adding
 * blocks appears.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type EditProps, InnerBlocks } from '@/canvas';
import type { Template } from '@/content';
import { Gradient, getGradientColorGroup } from '@/controls';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { GlobalStylesContext, getReadableColors, type MergedGlobalStyles } from '@/styles/phone';
import { getBoxStyle, getTextStyle } from '../../edit/block-look';
import { useOwnGradient } from '../../edit/button-colors';

const allowedBlocks = [
  'vantrel/address',
  'vantrel/email',
  'vantrel/phone',
  'core/heading',
  'core/separator',
  'core/spacer',
];

const template: Template = [['vantrel/email'], ['vantrel/phone'], ['vantrel/address']];

/** Gives the texts on a gradient a colour that can be read there, where they have none of their own. */
function useTextLook(
  { textColor, style }: SupportAttributes,
  gradient: string | undefined,
  look: MergedGlobalStyles,
): MergedGlobalStyles {
  // Reduced to a boolean outside the memo, so a new `style` object with the same answer doesn't
  // compute the look again.
  const hasOwnColor = Boolean(textColor || style?.color?.text);
  return useMemo(() => {
    // Only the first colour of the gradient counts. Without one, or where the block has its own
    // text colour, the inherited look is returned as the same object.
    const [first] = getGradientColorGroup(gradient ?? '');
    if (!first || hasOwnColor) return look;
    // The readable colours come last in the spread, so they replace those of the inherited look.
    return { ...look, ...getReadableColors(first[0], getTextStyle(look)) };
  }, [gradient, hasOwnColor, look]);
}

export function ContactInfoEdit(props: EditProps<SupportAttributes>) {
  const { clientId, attributes, style, blockWidth } = props;
  // A count of 0 makes this true; for any other count `renderAppender` gets false.
  const isEmpty = useSelect(
    (select) => !select(blockEditorStore).getBlockCount(clientId),
    [clientId],
  );
  const gradient = useOwnGradient(attributes);
  const textLook = useTextLook(attributes, gradient, style);
  return (
    <View style={[getBoxStyle(style), gradient !== undefined && styles.onGradient]}>
      <Gradient gradientValue={gradient} style={StyleSheet.absoluteFill} />
      <GlobalStylesContext value={textLook}>
        <InnerBlocks
          allowedBlocks={allowedBlocks}
          blockWidth={blockWidth}
          // It is filled once. Who has removed everything couldn't add anything else.
          renderAppender={isEmpty && InnerBlocks.ButtonBlockAppender}
          template={template}
          templateInsertUpdatesSelection={false}
          templateLock={false}
        />
      </GlobalStylesContext>
    </View>
  );
}

/**
 * Applied after the box style, so it replaces a general `padding` there; a side set by itself,
 * such as `paddingTop`, still wins.
 */
const styles = StyleSheet.create({ onGradient: { padding: 12 } });
