/*
 * Describes old forms of the cover, in which the text was a single title in the markup and not
 * inner blocks. Each form has the attributes to read, the save function that writes the old
 * markup, and a migration that turns the title into a paragraph block. The save functions have to
 * keep writing what those posts contain, odd details included, so they share only the helpers
 * whose output is the same for them.
 */
import { clsx } from 'clsx';
import {
  type AttributeSchema,
  type Attributes,
  type BlockDeprecation,
  createBlock,
  isRichTextEmpty,
  RichTextContent,
  type Save,
} from '@/content';
import { __ } from '@/platform';
import { unroundedPosition } from '../shared/focal-point';
import {
  coloredAttributes,
  fillWithoutMedia,
  getColoredClasses,
  getColoredStyle,
  getPosition,
  PlainVideo,
} from './colored-covers';
import { hasImage } from './layers';

/**
 * Returns the new attributes and the inner blocks as a pair. The title and its alignment are taken
 * out of the attributes, because the paragraph holds them from then on.
 */
const toInnerBlocks: BlockDeprecation['migrate'] = ({ title, contentAlign, ...attributes }) => [
  fillWithoutMedia(attributes),
  [
    createBlock('core/paragraph', {
      content: title,
      align: contentAlign,
      fontSize: 'large',
      placeholder: __('Write title…'),
    }),
  ],
];

/**
 * The title is read from the markup, so the selector must name the element in which the form wrote
 * it.
 */
const titleAttributes = (selector: string): AttributeSchema => ({
  ...coloredAttributes,
  title: { type: 'string', source: 'html', selector },
  contentAlign: { type: 'string', default: 'center' },
});

interface TitleProps {
  readonly attributes: Attributes;
  readonly className: string;
}

/**
 * Writes no paragraph at all for an empty title. The form with a heading doesn't use this, and
 * writes its element even when empty.
 */
const Title = ({ attributes: { title }, className }: TitleProps) =>
  !isRichTextEmpty(title) && <RichTextContent tagName="p" className={className} value={title} />;

/**
 * "left" gives "has-left-content". The default, "center", gives false, which clsx leaves out.
 */
const getContentClass = ({ contentAlign }: Attributes) =>
  contentAlign !== 'center' && `has-${contentAlign}-content`;

/** Makes a form of the oldest covers, which get no classes from the block supports. */
const selfMadeForm = (selector: string, save: Save): BlockDeprecation => ({
  attributes: { ...titleAttributes(selector), align: { type: 'string' } },
  supports: { className: false },
  save,
  migrate: toInnerBlocks,
});

/**
 * These forms write the alignment class themselves, as they don't declare support for it. They
 * also have no video element, and the style is always asked for as with a picture.
 */
const getSelfMadeLook = (attributes: Attributes) => ({
  className: clsx(
    'qz-block-cover-image',
    getColoredClasses(attributes),
    attributes.align && `align${attributes.align}`,
  ),
  style: getColoredStyle(attributes, { hasPicture: true }),
});

/** Takes the colour away: the first covers ignored it, though their comment may name one. */
const withoutColor: Attributes = { overlayColor: undefined, customOverlayColor: undefined };

/** Forms from before covers held blocks: they held one title. */
export const titledForms: readonly BlockDeprecation[] = [
  {
    attributes: titleAttributes('p'),
    supports: { align: true },
    // Without any class clsx returns an empty string; undefined then keeps an empty class
    // attribute out of the markup.
    save: ({ attributes }) => (
      <div
        className={clsx(getColoredClasses(attributes), getContentClass(attributes)) || undefined}
        style={getColoredStyle(attributes, {
          hasPicture: hasImage(attributes),
          position: getPosition(attributes, unroundedPosition),
        })}
      >
        <PlainVideo attributes={attributes} />
        <Title attributes={attributes} className="qz-block-cover-text" />
      </div>
    ),
    migrate: toInnerBlocks,
  },
  selfMadeForm('p', ({ attributes }) => {
    const { className, style } = getSelfMadeLook(attributes);
    return (
      <div className={clsx(className, getContentClass(attributes))} style={style}>
        <Title attributes={attributes} className="qz-block-cover-image-text" />
      </div>
    );
  }),
  selfMadeForm('h2', ({ attributes }) => (
    <section {...getSelfMadeLook({ ...attributes, ...withoutColor })}>
      <RichTextContent tagName="h2" value={attributes.title} />
    </section>
  )),
];
