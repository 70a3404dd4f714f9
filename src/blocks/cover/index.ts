/*
 * Puts together the definition of the cover block: its settings, the file it refers to, an
 * inserter variation and the conversions between covers and images, videos and groups. Media
 * conversions carry over the address, id, alignment and anchor, and turn a caption into a
 * paragraph on the cover. Group conversions move colours instead: a group's background becomes the
 * cover's overlay, and an overlay becomes a background again. Each conversion to another block has
 * a condition on the cover's attributes, which decides whether it is offered.
 */
import {
  type Attributes,
  type Block,
  type BlockDefinition,
  type BlockTransforms,
  type BlockVariation,
  createBlock,
  removeScriptsFromValues,
} from '@/content';
import { __ } from '@/platform';
import { cleanEmptyObject } from '@/styles';
import { toCssAddress } from '../shared/picked-media';
import { isFile } from '../shared/player-transforms';
import { IMAGE_BACKGROUND_TYPE, VIDEO_BACKGROUND_TYPE } from './background-type';
import { hasOverlay, NO_MEDIA } from './changes';
import { deprecated } from './deprecated';
import { type CoverAttributes, metadata, save } from './saved-form';

type Blocks = readonly Block[];

const name = 'core/cover';
const groupName = 'core/group';

/**
 * Whether a cover can become a block for this kind of media. Without a picture its colour would be
 * lost, so only an empty cover may become anything.
 */
const shows = (backgroundType: string) => (attributes: Attributes) =>
  attributes.url ? attributes.backgroundType === backgroundType : !hasOverlay(attributes);

/** Makes a cover of a picture or film. The caption becomes the text on it. */
const createCover = (attributes: Attributes, caption: string | undefined) =>
  createBlock(name, { dimRatio: 50, ...attributes }, [
    createBlock('core/paragraph', { content: caption, fontSize: 'large', align: 'center' }),
  ]);

/**
 * An absent or empty address is returned as it is, so only real text is converted.
 */
const getAddress = (url: string | undefined) => url && toCssAddress(url);

/**
 * Picks the duotone filter and leaves the other styles behind. The result has the nested shape
 * even without a filter, with undefined inside.
 */
const getDuotone = ({ style }: Attributes) => ({ color: { duotone: style?.color?.duotone } });

/**
 * A group that holds just one cover gives back that cover, without the group's own attributes.
 * Otherwise the group, even an empty one, goes into a new cover and hands its background over to
 * the overlay.
 */
function fromGroup(attributes: Attributes, innerBlocks: Blocks): Block {
  const [only] = innerBlocks;
  if (innerBlocks.length === 1 && only?.name === name)
    return createBlock(name, only.attributes, only.innerBlocks);

  const { align, anchor, backgroundColor, gradient, style } = attributes;
  const overlay = {
    overlayColor: backgroundColor,
    customOverlayColor: style?.color?.background,
    gradient,
    customGradient: style?.color?.gradient,
  };
  // The two undefined values must follow the spread to override the group's own. The overlay has
  // these colours now, and the group would paint them a second time on top of it. Other colours,
  // such as that of the text, stay with the group.
  const color = { ...style?.color, background: undefined, gradient: undefined };
  const group = createBlock(
    groupName,
    {
      ...attributes,
      backgroundColor: undefined,
      gradient: undefined,
      style: cleanEmptyObject({ ...style, color }),
    },
    innerBlocks,
  );
  // A ratio of 50 is set only when the group had no colour or gradient to hand over.
  const dimRatio = hasOverlay(overlay) ? undefined : 50;
  return createBlock(name, { align, anchor, dimRatio, ...overlay }, [group]);
}

function toGroup(attributes: Attributes, innerBlocks: Blocks): Block {
  const { overlayColor, customOverlayColor, gradient, customGradient, style } = attributes;
  // The spread comes last, so a background or gradient already in the style wins over the custom
  // one of the overlay.
  const color = { background: customOverlayColor, gradient: customGradient, ...style?.color };
  const colors = {
    backgroundColor: overlayColor,
    gradient,
    style: cleanEmptyObject({ ...style, color }),
  };
  const [only] = innerBlocks;
  if (innerBlocks.length !== 1 || only?.name !== groupName)
    return createBlock(groupName, { ...attributes, ...colors }, innerBlocks);

  // The cover and the only group in it become one group. Colours of that group go first.
  const group: Attributes = cleanEmptyObject(only.attributes) ?? {};
  const own = group.style?.color;
  // A group with a background of its own is kept as it is, and the cover's colours are dropped,
  // since they lay behind it.
  if (group.backgroundColor || group.gradient || own?.background || own?.gradient)
    return createBlock(groupName, group, only.innerBlocks);
  // The group's colours come last and win; the cover's only fill gaps. An overlay of "#065174"
  // around a group with white text gives a background of "#065174" and white text.
  const merged = { ...group.style, color: { ...colors.style?.color, ...own } };
  return createBlock(
    groupName,
    { ...colors, ...group, style: cleanEmptyObject(merged) },
    only.innerBlocks,
  );
}

const transforms: BlockTransforms<CoverAttributes> = {
  from: [
    {
      type: 'block',
      blocks: ['core/image'],
      transform: (image) => {
        const { url, alt, align, id, anchor, caption } = image;
        const style = getDuotone(image);
        return createCover({ url: getAddress(url), alt, align, id, anchor, style }, caption);
      },
    },
    {
      type: 'block',
      blocks: ['core/video'],
      isMatch: isFile,
      transform: ({ src, align, id, anchor, caption }) => {
        // Has to be given, because the attribute's default stands for a picture.
        const backgroundType = VIDEO_BACKGROUND_TYPE;
        return createCover({ url: getAddress(src), align, id, backgroundType, anchor }, caption);
      },
    },
    { type: 'block', blocks: [groupName], transform: fromGroup },
  ],
  to: [
    {
      type: 'block',
      blocks: ['core/image'],
      isMatch: shows(IMAGE_BACKGROUND_TYPE),
      // Only the picture's own attributes go over; the blocks on the cover are not passed on.
      transform: (cover) => {
        const { url, alt, align, id, anchor } = removeScriptsFromValues(cover);
        return createBlock('core/image', { url, alt, align, id, anchor, style: getDuotone(cover) });
      },
    },
    {
      type: 'block',
      blocks: ['core/video'],
      isMatch: shows(VIDEO_BACKGROUND_TYPE),
      transform: ({ url, id, align, anchor }) =>
        createBlock('core/video', { src: url, id, align, anchor }),
    },
    {
      type: 'block',
      blocks: [groupName],
      // A featured image counts as a background too, though the cover then may have no address of
      // its own.
      isMatch: ({ url, useFeaturedImage }) => !url && !useFeaturedImage,
      transform: toGroup,
    },
  ],
};

const icon = 'cover';

/**
 * The variation for the inserter. It takes the place of the plain type, so that new covers keep
 * their texts narrow.
 */
const variation: BlockVariation = {
  name: 'cover',
  // A getter, so that the text is translated when it is read and not once when the module loads.
  get title() {
    return __('Cover');
  },
  get description() {
    return __('Add an image or video with a text overlay.');
  },
  attributes: { layout: { type: 'constrained' } },
  isDefault: true,
  icon,
};

export const cover: BlockDefinition<CoverAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon,
    save,
    deprecated,
    transforms,
    files: {
      // Gives one entry even for a cover without a file; its id and address are then undefined.
      list: ({ id, url }) => [{ id, url }],
      // A replacement without an address clears the background through the shared set of changes,
      // instead of leaving an id behind.
      replace: (_, { id, url }) => (url ? { id, url: toCssAddress(url) } : NO_MEDIA),
    },
    variations: [variation],
    example: {
      attributes: {
        customOverlayColor: '#065174',
        dimRatio: 40,
        url: 'https://corvana.example/examples/lighthouse.jpg',
      },
      innerBlocks: [
        {
          name: 'core/paragraph',
          attributes: {
            get content() {
              return __('<strong>Night Ferry</strong>');
            },
            align: 'center',
            style: { typography: { fontSize: 48 }, color: { text: 'white' } },
          },
        },
      ],
    },
  },
};
