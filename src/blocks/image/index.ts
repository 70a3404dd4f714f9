import {
  type Attributes,
  type BlockDefinition,
  type BlockTransforms,
  createBlock,
  type ElementSchema,
  type PhoneFile,
  type RawSchemaOptions,
  type ShortcodeAttributes,
  type ShortcodeMatch,
} from '@/content';
import { __, type HtmlElement, parseHTML } from '@/platform';
import { createBlobURL } from '../shared/blob-urls';
import { readWholeNumber } from '../shared/whole-number';
import { deprecated } from './deprecated';
import { getLinkDestination } from './links';
import { getDescribedImageAttributes } from './picked-image';
import { type ImageAttributes, metadata, save } from './saved-form';

/** Classes of a picture that hold its settings, in posts from before there were blocks. */
const meaningfulClasses = {
  align: /^align(left|center|right|wide|full)$/,
  sizeSlug: /^size-(.+)$/,
  id: /^qz-image-(\d+)$/,
} as const;

const meaningfulClassPatterns = Object.values(meaningfulClasses);

/** Reads the first picture in an element, with the link around it but without its caption. */
function readImage(element: HtmlElement): Attributes | undefined {
  const image = element.querySelector('img');
  if (!image) return undefined;
  const link = image.closest('a');
  const classes = [element, image].flatMap((holder) => holder.getAttribute('class')?.split(/\s+/));
  const read = (pattern: RegExp) =>
    classes.map((name) => pattern.exec(name ?? '')?.[1]).find(Boolean);
  const url = image.getAttribute('src') ?? undefined;
  const href = link?.getAttribute('href') ?? undefined;
  return {
    url,
    alt: image.getAttribute('alt') ?? undefined,
    title: image.getAttribute('title') ?? undefined,
    width: readWholeNumber(image.getAttribute('width')) || undefined,
    height: readWholeNumber(image.getAttribute('height')) || undefined,
    align: read(meaningfulClasses.align),
    sizeSlug: read(meaningfulClasses.sizeSlug),
    id: readWholeNumber(read(meaningfulClasses.id)) || undefined,
    ...(href && {
      href,
      rel: link?.getAttribute('rel') ?? undefined,
      linkTarget: link?.getAttribute('target') ?? undefined,
      linkDestination: getLinkDestination(href, { url }),
    }),
  };
}

const name = 'core/image';

/**
 * What is read of a picture. On another page, sizes, alignments and media ids don't mean what they
 * mean here, so pasting drops them.
 */
function getSchema({ isPaste }: RawSchemaOptions) {
  const own = isPaste ? {} : { classes: meaningfulClassPatterns };
  const sizes = isPaste ? [] : ['width', 'height'];
  const img: ElementSchema = { attributes: ['src', 'alt', 'title', ...sizes], ...own };
  const a: ElementSchema = { attributes: ['href', 'rel', 'target'], children: { img } };
  return { figure: { require: ['img'], children: { a, img, figcaption: {} }, ...own } };
}

/** Reads "[caption]<img …> Text[/caption]". */
function readCaptionShortcode({ named }: ShortcodeAttributes, { shortcode }: ShortcodeMatch) {
  const content = parseHTML(shortcode.content ?? '');
  const attributes = readImage(content);
  if (!attributes) return undefined;
  const image = content.querySelector('img')!;
  (image.closest('a') ?? image).remove();
  const align = /^align(left|center|right)$/.exec(named.align ?? '')?.[1];
  const caption = content.innerHTML.trim() || named.caption;
  return createBlock(name, { ...attributes, align: align ?? attributes.align, caption });
}

const transforms: BlockTransforms<ImageAttributes> = {
  from: [
    {
      type: 'raw',
      schema: getSchema,
      transform: (figure) =>
        createBlock(name, {
          ...readImage(figure),
          caption: figure.querySelector('figcaption')?.innerHTML,
        }),
    },
    {
      type: 'files',
      isMatch: (files) => files.length > 0 && files.every(({ type }) => type.startsWith('image/')),
      transform: (files) => files.map((file) => createBlock(name, { url: createBlobURL(file) })),
    },
    { type: 'shortcode', tag: 'caption', transform: readCaptionShortcode },
  ],
};

/** A picture may link to its own file. */
const moveFile = (file: PhoneFile, url: string | undefined, { href }: ImageAttributes) => ({
  url,
  href: href === file.url ? url : href,
});

export const image: BlockDefinition<ImageAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'image',
    save,
    deprecated,
    transforms,
    files: {
      areImported: true,
      list: ({ id, url }) => [{ id, url }],
      showCopy: moveFile,
      replace: (file, { id, url }, attributes) => ({ id, ...moveFile(file, url, attributes) }),
      describe: getDescribedImageAttributes,
    },
    example: {
      attributes: {
        sizeSlug: 'large',
        url: 'https://corvana.example/examples/harbour.jpg',
        get caption() {
          return __('Mont Blanc appears—still, snowy, and serene.');
        },
      },
    },
    getEditWrapperProps: ({ align }) => ({ 'data-align': align }),
    __experimentalLabel: ({ url, alt, caption }, { context }) => {
      if (context !== 'accessibility') return undefined;
      if (!url) return __('Empty');
      return [alt, caption].filter(Boolean).join('. ');
    },
  },
};
