/*
 * Edits a quote whose text consists of inner blocks, with the citation as a rich text field below
 * them. Quotes that still hold their text in the `value` attribute are handed to `useOldText`
 * together with the migration from the deprecated forms.
 */
import { type EditProps, InnerBlocks } from '@/canvas';
import { createBlock } from '@/content';
import { BlockQuotation } from '@/controls';
import { blockEditorStore } from '@/document';
import { __, useSelect } from '@/platform';
import { RichText } from '@/text';
import { getBoxStyle, getTextStyle } from '../../edit/block-look';
import { useOldText } from '../../edit/old-text';
import { TextAlignment } from '../../edit/text-alignment';
import { migrateToQuoteV2 } from '../deprecated';
import type { QuoteAttributes } from '../saved-form';

/**
 * Kept outside the component, so that the hook gets the same object at each render.
 */
const oldQuotation = {
  attribute: 'value',
  feature: 'Value attribute on the quote block',
  migrate: migrateToQuoteV2,
};

/**
 * The template starts a quote with one paragraph and lets the selection move into it when it is
 * inserted.
 */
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
}: EditProps<QuoteAttributes>) {
  const { align, citation } = attributes;
  // While the caret is in an inner block the quote itself isn't the selected one. Without this
  // check an empty citation field would vanish as soon as someone types the quote.
  const hasSelection = useSelect(
    (select) => select(blockEditorStore).hasSelectedInnerBlock(clientId),
    [clientId],
  );
  useOldText(oldQuotation, clientId, attributes);
  // The alignment control needs the quote itself to be selected; the citation field also shows for
  // a selected inner block or an existing citation.
  return (
    <>
      {isSelected && (
        <TextAlignment attribute="align" value={align} setAttributes={setAttributes} />
      )}
      <BlockQuotation style={{ ...getBoxStyle(style), color: getTextStyle(style).color }}>
        <InnerBlocks {...innerBlocks} />
        {(isSelected || hasSelection || !RichText.isEmpty(citation)) && (
          <RichText
            identifier="citation"
            value={citation}
            kind={__('Quote citation')}
            textAlign={align}
            placeholder={__('Add citation')}
            onChange={(html: string) => setAttributes({ citation: html })}
            isSecondary
            onSplitAtEnd={() => insertBlocksAfter?.([createBlock('core/paragraph')])}
          />
        )}
      </BlockQuotation>
    </>
  );
}
