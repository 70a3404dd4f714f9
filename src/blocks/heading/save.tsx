import { getBlockProps, RichTextContent, type Save } from '@/content';

export const save: Save = ({ attributes: { textAlign, content, level } }) => (
  <RichTextContent
    {...getBlockProps({ className: textAlign && `has-text-align-${textAlign}` })}
    tagName={`h${level}`}
    value={content}
  />
);
