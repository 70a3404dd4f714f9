import { clsx } from 'clsx';
import type { AttributeSchema, Attributes, BlockDeprecation } from '@/content';
import { getColorClassName } from '@/styles';
import { type FocalPoint, unroundedPosition } from '../shared/focal-point';
import { customColorAttributes, migrateCustomColors } from '../shared/older-looks';
import { imageFillStyles } from './media';
import {
  Content,
  getGridColumns,
  getLayoutClasses,
  Media,
  metadata,
  save,
  saveForm,
} from './saved-form';

const { allowedBlocks, mediaSizeSlug, ...others } = metadata.attributes;
const { mediaLink, linkDestination, linkTarget, href, rel, linkClass, ...unlinked } = others;
const { verticalAlignment, imageFill, focalPoint, ...plain } = unlinked;

const align = { type: 'string', default: 'wide' } as const;

/** Writes the alignment "wide" into a block that names none: that is what it meant. */
const setWide = (attributes: Attributes): Attributes => ({
  ...attributes,
  align: attributes.align || 'wide',
});

const fillUnrounded = (url: string | undefined, focalPoint?: FocalPoint) =>
  imageFillStyles(url, focalPoint, unroundedPosition);

const supports = { anchor: true, align: ['wide', 'full'], html: false };

const unroundedForm = (followsPosition: boolean): BlockDeprecation => ({
  attributes: { ...others, mediaSizeSlug, align },
  supports: { ...supports, color: { gradients: true, link: true } },
  save: saveForm({ getFillStyle: fillUnrounded, followsPosition }),
  migrate: setWide,
});

interface ColoredLook {
  readonly hasIdClass: boolean;
  /** Whether a class says that there is a background. */
  readonly marksBackground?: boolean;
}

/**
 * Makes a form of blocks whose own save wrote the background. The picture or film always came first
 * in the HTML.
 */
const coloredForm = (
  attributes: AttributeSchema,
  { hasIdClass, marksBackground }: ColoredLook,
): BlockDeprecation => ({
  attributes: { ...attributes, ...customColorAttributes, align },
  supports,
  save: ({ attributes }) => {
    const { backgroundColor, customBackgroundColor, mediaId, mediaType } = attributes;
    const backgroundClass = getColorClassName('background-color', backgroundColor);
    const hasBackground = backgroundClass || customBackgroundColor;
    const { imageFill, mediaUrl, focalPoint } = attributes;
    const hasImageId = hasIdClass && mediaId && mediaType === 'image';
    const className = clsx(
      marksBackground && hasBackground && 'has-background',
      backgroundClass,
      getLayoutClasses(attributes),
    );
    const style = {
      backgroundColor: backgroundClass ? undefined : customBackgroundColor,
      gridTemplateColumns: getGridColumns(attributes),
    };
    return (
      <div className={className || undefined} style={style}>
        <Media
          attributes={attributes}
          imageClass={hasImageId ? `qz-image-${mediaId}` : undefined}
          figureStyle={imageFill ? fillUnrounded(mediaUrl, focalPoint) : undefined}
        />
        <Content />
      </div>
    );
  },
  migrate: (attributes) => setWide(migrateCustomColors(attributes)),
});

export const deprecated: readonly BlockDeprecation[] = [
  {
    attributes: { ...others, mediaSizeSlug, align },
    supports: metadata.supports,
    save,
    isEligible: ({ align }, _, block) =>
      align === undefined && !!block.attributes.className?.includes('alignwide'),
    migrate: setWide,
  },
  unroundedForm(true),
  unroundedForm(false),
  coloredForm(others, { hasIdClass: true, marksBackground: true }),
  coloredForm(unlinked, { hasIdClass: true }),
  coloredForm(plain, { hasIdClass: false }),
];
