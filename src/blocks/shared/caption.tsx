import { isRichTextEmpty, RichTextContent, type RichTextHTML } from '@/content';
import { __experimentalGetElementClassName } from '@/styles';

export const captionClass = __experimentalGetElementClassName('caption');

interface CaptionProps {
  readonly value: RichTextHTML;
  readonly className?: string;
}

/** A caption as it is saved; nothing for an empty one. */
export const Caption = ({ value, className }: CaptionProps) =>
  !isRichTextEmpty(value) && (
    <RichTextContent tagName="figcaption" className={className} value={value} />
  );
