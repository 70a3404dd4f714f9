import type { AttributeSchema, AttributeSchemas, BlockMetadata } from '@/content';

const fromImage = (attribute: string): AttributeSchema => ({
  type: 'string',
  source: 'attribute',
  selector: 'img',
  attribute,
});

/** What a gallery without image blocks keeps of each picture. */
export const itemAttributes: AttributeSchemas = {
  url: fromImage('src'),
  fullUrl: fromImage('data-full-url'),
  link: fromImage('data-link'),
  alt: { ...fromImage('alt'), default: '' },
  id: fromImage('data-id'),
  caption: { type: 'string', source: 'html', selector: '.blocks-gallery-item__caption' },
};

export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/gallery',
  title: 'Gallery',
  category: 'media',
  description: 'Display multiple images in a rich gallery.',
  keywords: ['images', 'photos'],
  textdomain: 'default',
  attributes: {
    // These two are empty in a gallery of image blocks.
    images: {
      type: 'array',
      default: [],
      source: 'query',
      selector: '.blocks-gallery-item',
      query: itemAttributes,
    },
    ids: { type: 'array', items: { type: 'number' }, default: [] },
    shortCodeTransforms: { type: 'array', default: [], items: { type: 'object' } },
    columns: { type: 'number', minimum: 1, maximum: 8 },
    caption: { type: 'string', source: 'html', selector: '.blocks-gallery-caption' },
    imageCrop: { type: 'boolean', default: true },
    fixedHeight: { type: 'boolean', default: true },
    linkTarget: { type: 'string' },
    linkTo: { type: 'string' },
    sizeSlug: { type: 'string', default: 'large' },
    allowResize: { type: 'boolean', default: false },
  },
  providesContext: {
    allowResize: 'allowResize',
    imageCrop: 'imageCrop',
    fixedHeight: 'fixedHeight',
  },
  supports: {
    anchor: true,
    align: true,
    html: false,
    units: ['px', 'em', 'rem', 'vh', 'vw'],
    spacing: {
      margin: true,
      padding: true,
      blockGap: ['horizontal', 'vertical'],
      __experimentalSkipSerialization: ['blockGap'],
      __experimentalDefaultControls: { blockGap: true },
    },
    color: { text: false, background: true, gradients: true },
    __experimentalLayout: {
      allowSwitching: false,
      allowInheriting: false,
      allowEditing: false,
      default: { type: 'flex' },
    },
  },
  example: {
    attributes: { columns: 2 },
    innerBlocks: ['harbour', 'lighthouse'].map((picture) => ({
      name: 'core/image',
      attributes: { url: `https://corvana.example/examples/${picture}.jpg` },
    })),
  },
};
