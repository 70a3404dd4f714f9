/*
 * Makes image blocks from markup, from image files and from the caption shortcode. Markup and
 * shortcode both get the picture's attributes from readImage and add a caption of their own, while
 * a file brings nothing but a blob address.
 */
import {
  type BlockTransforms,
  createBlock,
  type ElementSchema,
  type RawSchemaOptions,
  type ShortcodeAttributes,
  type ShortcodeMatch,
} from '@/content';
import { type HtmlElement, parseHTML } from '@/platform';
import { createBlobURL } from '../shared/blob-urls';
import { meaningfulClassPatterns, readImage } from './read-image';

const name = 'core/image';

/** Sizes, alignments and media ids mean something only where they were given. */
function getSchema({ isPaste }: RawSchemaOptions) {
  // With isPaste set, the schema names neither classes nor width and height; otherwise both are
  // let through.
  const own = isPaste ? {} : { classes: meaningfulClassPatterns };
  const sizes = isPaste ? [] : ['width', 'height'];
  const img: ElementSchema = { attributes: ['src', 'alt', 'title', ...sizes], ...own };
  const a: ElementSchema = { attributes: ['href', 'rel', 'target'], children: { img } };
  return { figure: { require: ['img'], children: { a, img, figcaption: {} }, ...own } };
}

/** "[caption]" stands around a picture and the text below it. */
function readCaptionShortcode({ named }: ShortcodeAttributes, { shortcode }: ShortcodeMatch) {
  // The order counts: attributes are read while the picture is still in the content. Then it goes,
  // together with a link around it, and the markup left over is the caption. The shortcode's own
  // caption attribute serves only when nothing is left.
  const content = parseHTML(shortcode.content ?? '');
  const attributes = readImage(content);
  if (!attributes) return undefined;
  const image = content.querySelector('img')!;
  (image.closest('a') ?? image).remove();
  const align = /^align(left|center|right)$/.exec(named.align ?? '')?.[1];
  const caption = content.innerHTML.trim() || named.caption;
  return createBlock(name, { ...attributes, align: align ?? attributes.align, caption });
}

export const transforms: BlockTransforms = {
  from: [
    {
      type: 'raw',
      schema: getSchema,
      transform: (figure: HtmlElement) =>
        createBlock(name, {
          ...readImage(figure),
          caption: figure.querySelector('figcaption')?.innerHTML,
        }),
    },
    {
      type: 'files',
      // An empty list has to be refused by itself, because every() is true for it.
      isMatch: (files: readonly File[]) =>
        files.length > 0 && files.every(({ type }) => type.startsWith('image/')),
      transform: (files: readonly File[]) =>
        files.map((file) => createBlock(name, { url: createBlobURL(file) })),
    },
    { type: 'shortcode', tag: 'caption', transform: readCaptionShortcode },
  ],
};
