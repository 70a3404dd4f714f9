/*
 * Draws a button in the native editor as an editable text on a coloured ground, with toolbar, link
 * sheet and settings while it is selected. Widths flow from the row to the text: the row sets a
 * maximum, a chosen percentage fixes the width, and otherwise the hint or a minimum decides.
 * `HintWidth` reports the hint's size into state, so the right width comes with a later render.
 * The toolbar opens the link sheet through `isLinkOpen`.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BlockControls, type EditProps } from '@/canvas';
import { isRichTextEmpty } from '@/content';
import { ToolbarButton, ToolbarGroup } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs } from '@/icons';
import { __, useRegistry } from '@/platform';
import { useColors } from '@/platform/device';
import { RichText } from '@/text';
import { ButtonColorBackground, useButtonColors } from '../../edit/button-colors';
import { HintWidth } from '../../edit/hint-width';
import type { ButtonAttributes } from '../saved-form';
import { ButtonLinkSheet, ButtonSettings } from './button-settings';
import { getFixedWidth, readRadius } from './button-size';

/** Points that stay free beside a button as wide as its row. */
const rowEnd = 32;
const leastTextWidth = 40;

export function ButtonEdit(props: EditProps<ButtonAttributes>) {
  const { clientId, attributes, setAttributes, isSelected, style } = props;
  // Older posts have buttons outside of a row, also in blocks that don't say how wide they are.
  const { parentWidth = props.blockWidth } = props;
  const { text, width, url, placeholder = __('Add text…') } = attributes;
  const { removeBlock } = useRegistry().dispatch(blockEditorStore);
  const { getBlockRootClientId, getBlockName, getBlockCount } =
    useRegistry().select(blockEditorStore);
  // `ButtonColorBackground` paints the ground, so the text below gets `style` without its
  // background and padding, which would otherwise apply to it again.
  const { ground, color } = useButtonColors(props);
  const { buttonHint } = useColors();
  // In points, whatever unit is stored: 0.5em counts as 0.5 × 14, so 7.
  const { points: radius } = readRadius(attributes.style?.border?.radius);
  const [isLinkOpen, setLinkOpen] = useState(false);
  const [placeholderWidth, setPlaceholderWidth] = useState(0);
  // `url` is the one value in here that changes, as React keeps `setLinkOpen` the same, so typing
  // in the button doesn't build the toolbar anew.
  const controls = useMemo(
    () => (
      <BlockControls>
        <ToolbarGroup>
          <ToolbarButton
            icon={glyphs.link}
            isActive={Boolean(url)}
            onClick={() => setLinkOpen(true)}
            title={__('Edit link')}
          />
        </ToolbarGroup>
      </BlockControls>
    ),
    [url],
  );
  // Has to stay below the hooks, which React needs in the same order at each render. The sums that
  // follow need a width.
  if (!parentWidth) return null;

  const isPlaceholderShown = !isSelected && isRichTextEmpty(text);
  const maxWidth = parentWidth - rowEnd;
  // A width of 0 or undefined passes through and leaves the choice to the fallbacks below. With a
  // row of 332 points, `maxWidth` is 300, and 50 percent gives 150 less 2 × 11, so 128.
  const fixedWidth = width && getFixedWidth(maxWidth, width);
  // The hint's width is 0 until it has been measured. A long hint is capped so that the button
  // doesn't outgrow its row.
  const minWidth =
    fixedWidth || (isPlaceholderShown ? Math.min(placeholderWidth, maxWidth) : leastTextWidth);

  /** Removes the button; the only one of a row takes the row along. */
  function remove() {
    // The parent may be another kind of block, or there may be none, so only a `core/buttons` row
    // with a single child is removed in the button's place.
    const row = getBlockRootClientId(clientId);
    const isAlone = row && getBlockName(row) === 'core/buttons' && getBlockCount(row) === 1;
    if (isAlone) removeBlock(row);
    else props.onRemove?.();
  }
  return (
    <View style={styles.button}>
      {isPlaceholderShown && <HintWidth hint={placeholder} onMeasure={setPlaceholderWidth} />}
      <ButtonColorBackground ground={ground} radius={radius}>
        {isSelected && (
          <View
            style={[styles.outline, { borderColor: ground, borderRadius: radius && radius + 5 }]}
          />
        )}
        <View style={[styles.text, { minWidth }]}>
          <RichText
            identifier="text"
            id={clientId}
            kind={__('Button text')}
            maxWidth={fixedWidth || maxWidth}
            minWidth={minWidth}
            onChange={(html) => setAttributes({ text: html })}
            onMerge={props.mergeBlocks}
            onRemove={props.onRemove && remove}
            onReplace={props.onReplace}
            placeholder={isPlaceholderShown ? placeholder : ''}
            placeholderTextColor={buttonHint}
            selectionColor={color}
            style={{ ...style, backgroundColor: undefined, padding: undefined, color }}
            tagName="p"
            textAlign="center"
            value={text}
            withoutInteractiveFormatting
          />
        </View>
      </ButtonColorBackground>
      {isSelected && (
        <>
          {controls}
          <ButtonLinkSheet {...props} isVisible={isLinkOpen} onClose={() => setLinkOpen(false)} />
          <ButtonSettings {...props} />
        </>
      )}
    </View>
  );
}

/**
 * The outline lies 5 points outside the button, which is why its radius is 5 larger, 9 around a
 * radius of 4. A radius of 0 stays 0 to keep the corners square. Touches pass through the outline.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'flex-start' },
  outline: {
    position: 'absolute',
    top: -5,
    right: -5,
    bottom: -5,
    left: -5,
    borderWidth: 1,
    pointerEvents: 'none',
  },
  text: { marginVertical: 10, marginHorizontal: 16 },
});
