/*
 * Describes the older saved forms of the quote, in which the whole text is one attribute, and
 * migrates them to inner paragraph blocks. `saveQuote` writes the old markup with the class, style
 * and citation tag that each form passes in. All migrations end in `migrateToQuoteV2`, which cuts
 * the value into paragraphs and leaves the other attributes on the quote.
 */
import { clsx } from 'clsx';
import type { CSSProperties } from 'react';
import {
  type AttributeSchema,
  type Attributes,
  type Block,
  type BlockDeprecation,
  createBlock,
  isRichTextEmpty,
  RichTextContent,
} from '@/content';
import type { HtmlElement } from '@/platform';
import { getParagraphs, getTextAlign, takeAttribute, takeContent } from '../shared/texts';
import { metadata } from './saved-form';

/**
 * Works on the element itself and uses it up: attributes that become block attributes are taken
 * off first, and the content is taken last. The order of the steps therefore matters.
 */
function createParagraph(element: HtmlElement): Block {
  const align = getTextAlign(element);
  // The pattern below accepts a single declaration: "text-align:center;" matches and the style is
  // removed, but "text-align:center;color:red" doesn't, and it stays.
  const style = element.getAttribute('style') ?? '';
  // A style that says more is kept around the text.
  if (align && /^[^;]*;?\s*$/.test(style)) element.removeAttribute('style');
  // Only 'ltr' and 'rtl' are values of the paragraph's `direction`; another `dir` is left on the
  // element.
  const direction = element.matches('[dir=ltr],[dir=rtl]')
    ? takeAttribute(element, 'dir')
    : undefined;
  // Properties are evaluated from top to bottom, so `content` has to stay below the calls of
  // `takeAttribute`.
  return createBlock('core/paragraph', {
    align,
    direction,
    anchor: takeAttribute(element, 'id'),
    className: takeAttribute(element, 'class'),
    // Takes what is left.
    content: takeContent(element),
  });
}

/** Turns the text of an older quote, which stands in one attribute, into paragraph blocks. */
export const migrateToQuoteV2 = ({
  value,
  ...attributes
}: Attributes): [attributes: Attributes, innerBlocks: Block[]] => [
  attributes,
  getParagraphs(value).map(createParagraph),
];

const { value, citation, align } = metadata.attributes;
const attributes: AttributeSchema = { value, citation, align };
/**
 * Here `style` is a number that picks a look, not the style object of the design tools, so the
 * migrations must remove it.
 */
const numberedStyle: AttributeSchema = { ...attributes, style: { type: 'number', default: 1 } };

interface QuoteProps {
  readonly attributes: Attributes;
  readonly className?: string;
  readonly style?: CSSProperties;
  readonly citationTag?: string;
}

/** Saves a quote in an older form: in all of them the text is one value. */
const saveQuote = ({ attributes, citationTag = 'cite', ...props }: QuoteProps) => (
  <blockquote {...props}>
    <RichTextContent multiline value={attributes.value} />
    {!isRichTextEmpty(attributes.citation) && (
      <RichTextContent tagName={citationTag} value={attributes.citation} />
    )}
  </blockquote>
);

/**
 * The entries differ in how they write alignment and look: a class for the alignment, then an
 * inline style with "is-large", then a numbered class with a `footer`.
 */
export const deprecated: readonly BlockDeprecation[] = [
  {
    attributes,
    supports: {
      anchor: true,
      typography: {
        fontSize: true,
        lineHeight: true,
        __experimentalFontStyle: true,
        __experimentalFontWeight: true,
        __experimentalLetterSpacing: true,
        __experimentalTextTransform: true,
      },
    },
    save: ({ attributes }) =>
      saveQuote({
        attributes,
        className: attributes.align && `has-text-align-${attributes.align}`,
      }),
    migrate: migrateToQuoteV2,
  },
  {
    // A comment without a style means style 1.
    attributes: numberedStyle,
    save: ({ attributes }) =>
      saveQuote({
        attributes,
        className: attributes.style === 2 ? 'is-large' : undefined,
        style: { textAlign: attributes.align },
      }),
    // Style 2 becomes a class: with a `className` of "x" the quote gets "x is-style-large". Any
    // other number is dropped.
    migrate: ({ style, ...others }) =>
      migrateToQuoteV2(
        style === 2 ? { ...others, className: clsx(others.className, 'is-style-large') } : others,
      ),
  },
  {
    attributes: { ...numberedStyle, citation: { ...citation, selector: 'footer' } },
    // Without a stored number the default applies, which gives "blocks-quote-style-1".
    save: ({ attributes }) =>
      saveQuote({
        attributes,
        className: `blocks-quote-style-${attributes.style}`,
        style: { textAlign: attributes.align },
        citationTag: 'footer',
      }),
    migrate: ({ style, ...others }) => migrateToQuoteV2(others),
  },
];
