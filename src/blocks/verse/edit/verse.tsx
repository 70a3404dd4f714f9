/*
 * Edits a verse as plain-pasted rich text in a `pre` that keeps its white space. Text and
 * alignment both go straight back through `setAttributes`, and the alignment toolbar is there only
 * while the block is selected.
 */
import { useMemo } from 'react';
import { AlignmentToolbar, BlockControls, type EditProps } from '@/canvas';
import { __ } from '@/platform';
import { RichText } from '@/text';
import { getTextStyle } from '../../edit/block-look';
import type { VerseAttributes } from '..';

export function VerseEdit(props: EditProps<VerseAttributes>) {
  const { attributes, setAttributes, isSelected, mergeBlocks, onRemove, style } = props;
  const { content, textAlign } = attributes;
  // Memoized so that typing, which changes `content` alone, doesn't rebuild the toolbar as long as
  // `setAttributes` stays the same function.
  const controls = useMemo(
    () => (
      <BlockControls>
        <AlignmentToolbar
          onChange={(side) => setAttributes({ textAlign: side })}
          value={textAlign}
        />
      </BlockControls>
    ),
    [textAlign, setAttributes],
  );
  return (
    <>
      {isSelected && controls}
      <RichText
        pastePlainText
        identifier="content"
        kind={__('Verse text')}
        onChange={(html: string) => setAttributes({ content: html })}
        onMerge={mergeBlocks}
        onRemove={onRemove}
        placeholder={__('Write verse…')}
        preserveWhiteSpace
        style={getTextStyle(style)}
        tagName="pre"
        textAlign={textAlign}
        value={content}
      />
    </>
  );
}
