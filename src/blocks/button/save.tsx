/*
 * Writes a button's HTML: a wrapper with the classes for width and font size, around a link that
 * carries colours, border and spacing. `save` leaves out empty buttons and passes the element
 * class, which `Button` itself leaves to its caller.
 */
import { clsx } from 'clsx';
import {
  type Attributes,
  getBlockProps,
  isRichTextEmpty,
  RichTextContent,
  type Save,
} from '@/content';
import {
  __experimentalGetElementClassName,
  getBorderClassesAndStyles,
  getColorClassesAndStyles,
  getSpacingClassesAndStyles,
} from '@/styles';

interface ButtonProps {
  readonly attributes: Attributes;
  /** By which themes find buttons; older posts don't have it. */
  readonly elementClass?: string;
}

export function Button({ attributes, elementClass }: ButtonProps) {
  const { text, textAlign, fontSize, linkTarget, rel, style, title, url, width } = attributes;
  const border = getBorderClassesAndStyles(attributes);
  const color = getColorClassesAndStyles(attributes);
  const spacing = getSpacingClassesAndStyles(attributes);
  // A width of 50 gives `has-custom-width qz-block-button__width-50`; 0 or none gives no class.
  const wrapperClass = clsx(
    width && `has-custom-width qz-block-button__width-${width}`,
    (fontSize || style?.typography?.fontSize) && 'has-custom-font-size',
  );
  const linkClass = clsx(
    'qz-block-button__link',
    color.className,
    border.className,
    textAlign && `has-text-align-${textAlign}`,
    // A text, "0px", says it in the style.
    style?.border?.radius === 0 && 'no-border-radius',
    elementClass,
  );
  // `clsx` returns an empty string where nothing applies, hence the undefined. In the link's
  // style, a later spread wins over an earlier one.
  return (
    <div {...getBlockProps({ className: wrapperClass || undefined })}>
      <RichTextContent
        tagName="a"
        className={linkClass}
        href={url}
        title={title}
        style={{ ...border.style, ...color.style, ...spacing.style }}
        target={linkTarget}
        rel={rel}
        value={text}
      />
    </div>
  );
}

/**
 * A button without text saves nothing, even if it has an address.
 */
export const save: Save = ({ attributes }) =>
  isRichTextEmpty(attributes.text) ? null : (
    <Button attributes={attributes} elementClass={__experimentalGetElementClassName('button')} />
  );
