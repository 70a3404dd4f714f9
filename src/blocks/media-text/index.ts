import {
  type Attributes,
  type Block,
  type BlockDefinition,
  type BlockTransforms,
  createBlock,
  removeScriptsFromValues,
} from '@/content';
import { __ } from '@/platform';
import { cleanEmptyObject } from '@/styles';
import { exampleBlock } from '../shared/declarations';
import { toCssAddress } from '../shared/picked-media';
import { isFile } from '../shared/player-transforms';
import { deprecated } from './deprecated';
import { type MediaTextAttributes, metadata, save } from './saved-form';

type Blocks = readonly Block[];

const name = 'core/media-text';

const getAddress = (url: string | undefined) => url && toCssAddress(url);

const shows =
  (type: string) =>
  ({ mediaType, mediaUrl }: Attributes) =>
    !mediaUrl || mediaType === type;

/** The attributes of the link, which have the same names in an image block. */
const getLink = ({ href, linkClass, linkDestination, linkTarget, rel }: Attributes) => ({
  href,
  linkClass,
  linkDestination,
  linkTarget,
  rel,
});

/** Makes the block of a picture or film. The caption becomes the text beside it. */
const createMediaText = (attributes: Attributes, caption: string | undefined) =>
  createBlock(
    name,
    attributes,
    caption ? [createBlock('core/paragraph', { content: caption })] : [],
  );

function fromCover(cover: Attributes, innerBlocks: Blocks): Block {
  const { customGradient, customOverlayColor, style } = cover;
  const color = {
    ...(customGradient ? { gradient: customGradient } : { background: customOverlayColor }),
    text: style?.color?.text,
  };
  return createBlock(
    name,
    {
      align: cover.align,
      anchor: cover.anchor,
      backgroundColor: cover.overlayColor,
      gradient: cover.gradient,
      mediaAlt: cover.alt,
      mediaId: cover.id,
      mediaType: cover.backgroundType,
      mediaUrl: removeScriptsFromValues(cover).url,
      textColor: cover.textColor,
      style: cleanEmptyObject({ color }),
    },
    innerBlocks,
  );
}

function toCover(attributes: Attributes, innerBlocks: Blocks): Block {
  const { align, anchor, focalPoint, gradient, mediaUrl, textColor } = attributes;
  const color = attributes.style?.color;
  return createBlock(
    'core/cover',
    {
      // Only this type writes "none" for no alignment.
      align: align === 'none' ? undefined : align,
      alt: attributes.mediaAlt,
      anchor,
      backgroundType: attributes.mediaType,
      dimRatio: mediaUrl ? 50 : 100,
      focalPoint,
      gradient,
      id: attributes.mediaId,
      overlayColor: attributes.backgroundColor,
      textColor,
      url: getAddress(mediaUrl),
      customGradient: color?.gradient,
      customOverlayColor: color?.gradient ? undefined : color?.background,
      style: cleanEmptyObject({ color: { text: color?.text } }),
    },
    innerBlocks,
  );
}

const transforms: BlockTransforms<MediaTextAttributes> = {
  from: [
    {
      type: 'block',
      blocks: ['core/image'],
      transform: (image) => {
        const { alt, url, id, anchor, caption } = image;
        const media = { mediaAlt: alt, mediaId: id, mediaUrl: getAddress(url), mediaType: 'image' };
        return createMediaText({ ...media, ...getLink(image), anchor }, caption);
      },
    },
    {
      type: 'block',
      blocks: ['core/video'],
      isMatch: isFile,
      transform: ({ src, id, anchor, caption }) =>
        createMediaText({ mediaId: id, mediaUrl: src, mediaType: 'video', anchor }, caption),
    },
    { type: 'block', blocks: ['core/cover'], transform: fromCover },
  ],
  to: [
    {
      type: 'block',
      blocks: ['core/image'],
      isMatch: shows('image'),
      transform: (mediaText) => {
        const { mediaAlt: alt, mediaId: id, mediaUrl: url, anchor } = mediaText;
        return createBlock('core/image', { alt, id, url, ...getLink(mediaText), anchor });
      },
    },
    {
      type: 'block',
      blocks: ['core/video'],
      isMatch: shows('video'),
      transform: ({ mediaId: id, mediaUrl: src, anchor }) =>
        createBlock('core/video', { id, src, anchor }),
    },
    { type: 'block', blocks: ['core/cover'], transform: toCover },
  ],
};

export const mediaText: BlockDefinition<MediaTextAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'mediaAndText',
    save,
    deprecated,
    transforms,
    files: {
      list: ({ mediaId, mediaUrl }) => [{ id: mediaId, url: mediaUrl }],
      replace: (file, { id, url }, { href }) => ({
        mediaId: id,
        mediaUrl: url && toCssAddress(url),
        href: href === file.url ? url : href,
      }),
      describe: ({ link }, { linkDestination }) =>
        linkDestination === 'attachment' && link ? { href: link } : {},
    },
    example: {
      viewportWidth: 601,
      attributes: {
        mediaType: 'image',
        mediaUrl: 'https://corvana.example/examples/lighthouse.jpg',
      },
      innerBlocks: [
        exampleBlock('core/paragraph', () =>
          __('The old ferry sleeps<br>Under its blanket of snow<br>Dreaming of summer.'),
        ),
        exampleBlock('core/paragraph', () => __('— Shiomi Haruhiko (汐舟)')),
      ],
    },
  },
};
