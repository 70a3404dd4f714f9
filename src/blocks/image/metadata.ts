import type { AttributeSchema, BlockMetadata } from '@/content';

const content = { __experimentalRole: 'content' } as const;
const fromImage = (attribute: string): AttributeSchema => ({
  type: 'string',
  source: 'attribute',
  selector: 'img',
  attribute,
});
const fromLink = (attribute: string): AttributeSchema => ({
  ...fromImage(attribute),
  selector: 'figure > a',
});
const border = { color: true, radius: true, width: true } as const;

export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/image',
  title: 'Image',
  category: 'media',
  usesContext: ['allowResize', 'imageCrop', 'fixedHeight'],
  description: 'Insert an image to make a visual statement.',
  keywords: ['img', 'photo', 'picture'],
  textdomain: 'default',
  attributes: {
    align: { type: 'string' },
    url: { ...fromImage('src'), ...content },
    alt: { ...fromImage('alt'), default: '', ...content },
    caption: { type: 'string', source: 'html', selector: 'figcaption', ...content },
    title: { ...fromImage('title'), ...content },
    href: { ...fromLink('href'), ...content },
    rel: fromLink('rel'),
    linkClass: fromLink('class'),
    // In the site's media library; that of the host while it uploads the picture.
    id: { type: 'number', ...content },
    // In pixels. The phone clears them and never sets them.
    width: { type: 'number' },
    height: { type: 'number' },
    sizeSlug: { type: 'string' },
    linkDestination: { type: 'string' },
    linkTarget: fromLink('target'),
  },
  supports: {
    anchor: true,
    color: { text: false, background: false },
    filter: { duotone: true },
    __experimentalBorder: {
      ...border,
      // The picture has the border, not the element around it.
      __experimentalSkipSerialization: true,
      __experimentalDefaultControls: border,
    },
  },
  selectors: {
    border:
      '.qz-block-image img, .qz-block-image .qz-block-image__crop-area, .qz-block-image .components-placeholder',
    filter: { duotone: '.qz-block-image img, .qz-block-image .components-placeholder' },
  },
  styles: [
    { name: 'default', label: 'Default', isDefault: true },
    { name: 'rounded', label: 'Rounded' },
  ],
};
