import {
  getBlockProps,
  InnerBlocksContent,
  isRichTextEmpty,
  RichTextContent,
  type Save,
} from '@/content';

export const save: Save = ({ attributes: { align, citation } }) => (
  <blockquote {...getBlockProps({ className: align && `has-text-align-${align}` })}>
    <InnerBlocksContent />
    {!isRichTextEmpty(citation) && <RichTextContent tagName="cite" value={citation} />}
  </blockquote>
);
