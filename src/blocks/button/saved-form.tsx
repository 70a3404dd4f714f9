/*
 * Keeps the button's declaration beside the markup that its attributes are parsed from. The two
 * must change together, since the selectors and attribute names in `metadata` have to match what
 * `Button` writes. `save` wraps `Button` for today's posts, while the deprecated forms build on
 * `metadata` and the newest of them on `Button` too. The attribute type is derived from the
 * declaration, so it needn't be kept in step by hand.
 */
import { clsx } from 'clsx';
import {
  type Attributes,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  isRichTextEmpty,
  RichTextContent,
  type Save,
} from '@/content';
import {
  getBorderClassesAndStyles,
  getColorClassesAndStyles,
  getElementClassName,
  getSpacingClassesAndStyles,
  type SupportAttributes,
} from '@/styles';
import { allBorder, allTypography } from '../shared/declarations';

/**
 * `as const` keeps `'string'` a literal type, from which `AttributesOf` can tell the type of the
 * value.
 */
const ofLink = (attribute: string) =>
  ({
    type: 'string',
    source: 'attribute',
    selector: 'a',
    attribute,
    __experimentalRole: 'content',
  }) as const;

/**
 * `satisfies` checks the shape but, unlike a type annotation, keeps the exact attribute names and
 * types, which `ButtonAttributes` needs.
 */
export const metadata = {
  apiVersion: 2,
  name: 'core/button',
  title: 'Button',
  category: 'design',
  parent: ['core/buttons'],
  description: 'Prompt visitors to take action with a button-style link.',
  keywords: ['link'],
  textdomain: 'default',
  attributes: {
    textAlign: { type: 'string' },
    url: ofLink('href'),
    title: ofLink('title'),
    text: { type: 'string', source: 'html', selector: 'a', __experimentalRole: 'content' },
    linkTarget: ofLink('target'),
    rel: ofLink('rel'),
    placeholder: { type: 'string' },
    backgroundColor: { type: 'string' },
    textColor: { type: 'string' },
    gradient: { type: 'string' },
    // The width in percent of the row.
    width: { type: 'number' },
  },
  // People see the link as the button, so `save` gives it the colours, spacing and border.
  supports: {
    anchor: true,
    align: false,
    alignWide: false,
    color: {
      __experimentalSkipSerialization: true,
      gradients: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    reusable: false,
    shadow: true,
    spacing: {
      __experimentalSkipSerialization: true,
      padding: ['horizontal', 'vertical'],
      __experimentalDefaultControls: { padding: true },
    },
    __experimentalBorder: { ...allBorder, __experimentalSkipSerialization: true },
    __experimentalSelector: '.qz-block-button .qz-block-button__link',
  },
  styles: [
    { name: 'fill', label: 'Fill', isDefault: true },
    { name: 'outline', label: 'Outline' },
  ],
} satisfies BlockMetadata;

export type ButtonAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

interface ButtonProps {
  readonly attributes: Attributes;
  /** The class by which themes find buttons. Older posts don't have it. */
  readonly elementClass?: string;
}

/**
 * The newest deprecated form renders through here without `elementClass`, so a change to this
 * markup also changes which older posts that form recognises.
 */
export function Button({ attributes, elementClass }: ButtonProps) {
  const { text, textAlign, fontSize, linkTarget, rel, style, title, url, width } = attributes;
  const border = getBorderClassesAndStyles(attributes);
  const color = getColorClassesAndStyles(attributes);
  const spacing = getSpacingClassesAndStyles(attributes);
  // A font size counts whether it is a preset in `fontSize` or a value of its own in `style`. A
  // width of 25 adds `qz-block-button__width-25`.
  const wrapperClass = clsx(
    width && `has-custom-width qz-block-button__width-${width}`,
    (fontSize || style?.typography?.fontSize) && 'has-custom-font-size',
  );
  // `clsx` drops false and undefined parts, so a button without any choices has just the first
  // class and, if given, `elementClass`.
  const linkClass = clsx(
    'qz-block-button__link',
    color.className,
    border.className,
    textAlign && `has-text-align-${textAlign}`,
    // A radius given as text, such as "0px", stands in the style instead.
    style?.border?.radius === 0 && 'no-border-radius',
    elementClass,
  );
  // The three styles are merged into one object, so where two set the same property, spacing wins
  // over colour and colour over border.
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
 * Empty text returns null before `Button` is rendered, so an address or colours alone don't leave
 * an empty link in the post.
 */
export const save: Save<ButtonAttributes> = ({ attributes }) =>
  isRichTextEmpty(attributes.text) ? null : (
    <Button attributes={attributes} elementClass={getElementClassName('button')} />
  );
