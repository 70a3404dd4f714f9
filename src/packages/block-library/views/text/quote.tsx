/*
 * Draws a quote as a list of inner blocks with a citation below, which is a rich text of the
 * quote's own attributes. Selection decides what else is drawn: the alignment control while the
 * quote itself is selected, and an empty citation while the quote or a block in it is.
 */
import { createBlock } from '@/content';
import { RichText } from '@/content/field';
import { BlockQuotation } from '@/controls';
import { BlockControls, InnerBlocks } from '@/packages/block-editor';
import { store } from '@/packages/block-editor/state';
import { migrateToQuoteV2 } from '@/packages/block-library';
import { __, useSelect } from '@/platform';
import { AlignmentControl } from '../alignment-control';
import type { EditProps } from '../edit-props';
import { getBoxStyle } from './box-style';
import { useOldText } from './old-text';
import { getTextStyle } from './text-style';

/**
 * With the value `<p>A</p><p>B</p>` the migration gives two paragraph blocks, A and B. A value
 * without any `p` becomes one paragraph that holds all of it. The other attributes are kept.
 */
const oldQuotation = {
  attribute: 'value',
  feature: 'Value attribute on the quote block',
  migrate: migrateToQuoteV2,
};

const innerBlocks = {
  template: ['core/paragraph'],
  templateInsertUpdatesSelection: true,
} as const;

export function QuoteEdit({
  clientId,
  attributes,
  setAttributes,
  isSelected,
  style,
  insertBlocksAfter,
}: EditProps) {
  const { align, citation } = attributes;
  // Without this, an empty citation would vanish as soon as the caret went from the quote into one
  // of its paragraphs, and nobody could reach it from there.
  const hasSelection = useSelect(
    (select) => select(store).hasSelectedInnerBlock(clientId),
    [clientId],
  );
  useOldText(oldQuotation, clientId, attributes);
  return (
    <>
      {isSelected && (
        <BlockControls group="block">
          <AlignmentControl value={align} onChange={(side) => setAttributes({ align: side })} />
        </BlockControls>
      )}
      <BlockQuotation style={{ ...getBoxStyle(style), color: getTextStyle(style).color }}>
        <InnerBlocks {...innerBlocks} />
        {(isSelected || hasSelection || !RichText.isEmpty(citation)) && (
          <RichText
            identifier="citation"
            value={citation}
            textAlign={align}
            placeholder={__('Add citation')}
            onChange={(html: string) => setAttributes({ citation: html })}
            __unstableMobileNoFocusOnMount
            __unstableOnSplitAtEnd={() => insertBlocksAfter?.([createBlock('core/paragraph')])}
          />
        )}
      </BlockQuotation>
    </>
  );
}
