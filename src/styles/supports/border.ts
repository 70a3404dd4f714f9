/*
 * Adds the border colour's attribute and classes to block types that support it, and converts
 * between two forms of a border. Stored attributes keep a palette colour as a slug in
 * `borderColor`, while the panel's style holds it as a `var:preset|color|` reference.
 * `borderStyleToAttributes` and `borderAttributesToStyle` turn one form into the other, and both
 * leave a border with split sides alone, because one slug can't stand for four colours.
 */
import { clsx } from 'clsx';
import { type BlockType, getBlockSupport } from '@/content';
import type { BlockStyleObject, ColorObject } from '@/document';
import { getColorClassName } from '../theme/class-names';
import type { ColorGroup } from '../theme/palettes';
import { cleanEmptyObject, getInlineStyles } from '../theme/style-rules';
import { hasSplitBorders } from './border-sides';
import {
  type ClassesAndStyles,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
} from './color';
import {
  type AddProps,
  type BlockSupport,
  declareAttribute,
  perBlockType,
  type SupportAttributes,
  shouldSkipSerialization,
  withEditProps,
} from './support';

export const BORDER_SUPPORT_KEY = '__experimentalBorder';

type BorderFeature = 'color' | 'radius' | 'style' | 'width';

/**
 * A support of `true` grants every feature, and an object only those it sets to something truthy.
 * Without a feature named, one of the four is enough.
 */
export function hasBorderSupport(
  type: BlockType | string,
  feature: BorderFeature | 'any' = 'any',
): boolean {
  const support = getBlockSupport(type, BORDER_SUPPORT_KEY);
  if (support === true) return true;
  if (feature !== 'any') return !!support?.[feature];
  return !!(support?.color || support?.radius || support?.width || support?.style);
}

/** The border's classes; none for a border whose sides have colours of their own. */
export const getBorderClasses = ({ borderColor, style }: SupportAttributes): string =>
  clsx(
    (borderColor || style?.border?.color) && 'has-border-color',
    getColorClassName('border-color', borderColor),
  );

export const getBorderClassesAndStyles = (attributes: SupportAttributes): ClassesAndStyles => ({
  className: getBorderClasses(attributes) || undefined,
  style: getInlineStyles({ border: attributes.style?.border }),
});

/**
 * Both must hold: the type supports a border colour, and it doesn't leave the writing of it to its
 * own save.
 */
const writesColor = (type: BlockType): boolean =>
  hasBorderSupport(type, 'color') && !shouldSkipSerialization(type, BORDER_SUPPORT_KEY, 'color');

const savesColor = perBlockType(writesColor);

const addBorderSaveProps: AddProps = (props, type, attributes) => {
  // A border with only a width passes this test too, but `getBorderClasses` then adds nothing to
  // the classes.
  if ((attributes.borderColor || attributes.style?.border) && savesColor(type))
    props.className = clsx(props.className, getBorderClasses(attributes));
  return props;
};

export const border: BlockSupport = {
  registration: {
    'core/border/addAttributes': (type) =>
      hasBorderSupport(type, 'color')
        ? declareAttribute(type, 'borderColor', { type: 'string' })
        : type,
    'core/border/addEditProps': (type) =>
      writesColor(type) ? withEditProps(type, addBorderSaveProps) : type,
  },
  saveProps: { 'core/border/addSaveProps': addBorderSaveProps },
};

const COLOR_REFERENCE = 'var:preset|color|';
/** The attributes that keep a border as the border panel gives it. */
export function borderStyleToAttributes(style: BlockStyleObject | undefined): SupportAttributes {
  // Side colours keep their references inside `style`, and a single slug from before is cleared.
  if (hasSplitBorders(style?.border)) return { style, borderColor: undefined };
  const color = style?.border?.color;
  if (typeof color !== 'string' || !color.startsWith(COLOR_REFERENCE))
    return { style: cleanEmptyObject(style), borderColor: undefined };
  // "var:preset|color|red" becomes the slug "red" and leaves the style, so the colour is stored
  // once. A plain "#f00" fails the test above and stays in the style.
  return {
    style: removeBorderAttribute(style, 'color'),
    borderColor: color.slice(COLOR_REFERENCE.length),
  };
}

/** The style that the border panel reads: a palette colour stands in it as a reference. */
export function borderAttributesToStyle({
  style,
  borderColor,
}: SupportAttributes): BlockStyleObject | undefined {
  if (hasSplitBorders(style?.border) || !borderColor) return style;
  // The slug wins over a colour already in the style; "red" gives "var:preset|color|red".
  return { ...style, border: { ...style?.border, color: COLOR_REFERENCE + borderColor } };
}

/**
 * Copies both levels, so the style passed in stays unchanged.
 */
export const removeBorderAttribute = (
  style: BlockStyleObject | undefined,
  member: BorderFeature,
): BlockStyleObject | undefined =>
  cleanEmptyObject({ ...style, border: { ...style?.border, [member]: undefined } });

/** The palette's colour for a slug, else for a colour value, else that value alone. */
export function getMultiOriginColor({
  colors,
  namedColor,
  customColor,
}: {
  readonly colors: readonly ColorGroup[];
  readonly namedColor?: string;
  readonly customColor?: string;
}): Partial<ColorObject> {
  // Groups keep their order, so where two share a slug or a value the earlier group's colour is
  // found.
  const palette = colors.flatMap((group) => group.colors);
  const named = getColorObjectByAttributeValues(palette, namedColor, customColor);
  // A slug on the result tells a palette hit from the bare record of the custom colour. With an
  // unknown slug and "#f00", a palette entry of exactly "#f00" is still returned whole; failing
  // that, `{ color: '#f00' }`.
  return named.slug ? named : (getColorObjectByColorValue(palette, customColor) ?? named);
}
