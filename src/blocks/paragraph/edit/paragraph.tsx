import type { EditProps } from '@/canvas';
import { createBlock } from '@/content';
import { __ } from '@/platform';
import { RichText } from '@/text';
import { getTextStyle } from '../../edit/block-look';
import { TextAlignment } from '../../edit/text-alignment';
import type { ParagraphAttributes } from '../saved-form';

const textAlignments = ['left', 'center', 'right'];

export function ParagraphEdit({
  clientId,
  attributes,
  setAttributes,
  isSelected,
  style,
  parentBlockAlignment,
  mergeBlocks,
  onReplace,
}: EditProps<ParagraphAttributes>) {
  const { align, content, placeholder } = attributes;
  // In a container aligned to one side, the text is aligned to that side, too.
  const inherited = textAlignments.find((side) => side === parentBlockAlignment);
  return (
    <>
      {isSelected && (
        <TextAlignment attribute="align" value={align} setAttributes={setAttributes} />
      )}
      <RichText
        identifier="content"
        tagName="p"
        value={content}
        deleteEnter
        style={getTextStyle(style)}
        textAlign={align ?? inherited}
        placeholder={placeholder || __('Start writing…')}
        onChange={(html: string) => setAttributes({ content: html })}
        onSplit={(html, isOriginal) => ({
          // An empty new paragraph doesn't take over colours and the like.
          ...createBlock(
            'core/paragraph',
            isOriginal || html ? { ...attributes, content: html } : undefined,
          ),
          ...(isOriginal && { clientId }),
        })}
        onMerge={mergeBlocks}
        onReplace={onReplace}
        onRemove={onReplace && (() => onReplace([]))}
        embedPastedURL
      />
    </>
  );
}
