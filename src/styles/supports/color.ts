import { clsx } from 'clsx';
import { colord, extend } from 'colord';
import a11y from 'colord/plugins/a11y';
import { type BlockType, getBlockSupport } from '@/content';
import type { BlockStyleObject, ColorObject, GradientObject } from '@/document';
import { getColorClassName, getGradientClass } from '../theme/class-names';
import { cleanEmptyObject, getInlineStyles, type InlineStyle } from '../theme/style-rules';
import {
  type AddProps,
  type BlockSupport,
  declareAttribute,
  perBlockType,
  type SupportAttributes,
  shouldSkipSerialization,
  transformStyles,
  withEditProps,
} from './support';

extend([a11y]);

export const COLOR_SUPPORT_KEY = 'color';

interface ColorFeatures extends Readonly<Record<string, boolean>> {
  readonly text: boolean;
  readonly background: boolean;
  /**
   * Whether the type can have a gradient. True also for a type that declares gradients as false:
   * the phone switches the choice off that way, and a gradient stored elsewhere stays.
   */
  readonly gradient: boolean;
}

const NO_COLORS: ColorFeatures = { text: false, background: false, gradient: false };

function getColorFeatures(type: BlockType | string): ColorFeatures | undefined {
  const support = getBlockSupport(type, COLOR_SUPPORT_KEY);
  if (!support) return undefined;
  const { text, background, gradients, link } = support;
  if (text === false && background === false && !gradients && !link) return undefined;
  return {
    text: text !== false,
    background: background !== false,
    gradient: gradients !== undefined,
  };
}

/** What of a block's colours the supports write as classes; the block's own save may write the rest. */
interface SavedColors {
  readonly keepsGradient: boolean;
  readonly text: boolean;
  readonly background: boolean;
  readonly gradient: boolean;
  readonly link: boolean;
}

function getSavedColors(type: BlockType): SavedColors | undefined {
  const features = getColorFeatures(type);
  if (!features || shouldSkipSerialization(type, COLOR_SUPPORT_KEY) === true) return undefined;
  const isSaved = (feature: string) => !shouldSkipSerialization(type, COLOR_SUPPORT_KEY, feature);
  return {
    keepsGradient: features.gradient,
    text: isSaved('text'),
    background: isSaved('background'),
    gradient: isSaved('gradients'),
    link: isSaved('link'),
  };
}

const savedColors = perBlockType(getSavedColors);

/**
 * The classes in the order of stored posts. The background's is left out where a gradient covers
 * it.
 */
function getColorClasses(
  { textColor, backgroundColor, gradient, style }: SupportAttributes,
  saved: SavedColors,
  isCovered: boolean,
): string {
  const colors = style?.color;
  const hasBackground =
    backgroundColor ||
    colors?.background ||
    (saved.keepsGradient && (gradient || colors?.gradient));
  return clsx(
    saved.text && getColorClassName('color', textColor),
    saved.gradient && getGradientClass(gradient),
    saved.background && !isCovered && getColorClassName('background-color', backgroundColor),
    saved.text && (textColor || colors?.text) && 'has-text-color',
    (saved.background || saved.gradient) && hasBackground && 'has-background',
    saved.link && style?.elements?.link?.color && 'has-link-color',
  );
}

const addSaveProps: AddProps = (props, type, attributes) => {
  const { textColor, backgroundColor, gradient, style } = attributes;
  if (!textColor && !backgroundColor && !gradient && !style) return props;
  const saved = savedColors(type);
  if (!saved) return props;
  const isCovered = saved.keepsGradient && !!style?.color?.gradient;
  const className = clsx(props.className, getColorClasses(attributes, saved, isCovered));
  if (className) props.className = className;
  return props;
};

/** A part of a block's look as an inner element has it, for saves that write it there. */
export interface ClassesAndStyles {
  readonly className?: string;
  readonly style: InlineStyle;
}

const everything: SavedColors = {
  keepsGradient: true,
  text: true,
  background: true,
  gradient: true,
  link: true,
};

export function getColorClassesAndStyles(attributes: SupportAttributes): ClassesAndStyles {
  const colors = attributes.style?.color;
  const isCovered = !!(attributes.gradient || colors?.gradient);
  return {
    className: getColorClasses(attributes, everything, isCovered) || undefined,
    style: getInlineStyles({ color: colors }),
  };
}

const MIGRATION_PATHS = {
  text: [['textColor'], ['style', 'color', 'text']],
  background: [['backgroundColor'], ['style', 'color', 'background']],
  gradient: [['gradient'], ['style', 'color', 'gradient']],
};

export const color: BlockSupport = {
  registration: {
    'core/color/addAttribute': (type) => {
      const features = getColorFeatures(type);
      if (!features) return type;
      const names = ['backgroundColor', 'textColor', ...(features.gradient ? ['gradient'] : [])];
      return names.reduce(
        (declared, name) => declareAttribute(declared, name, { type: 'string' }),
        type,
      );
    },
    'core/color/addEditProps': (type) =>
      getSavedColors(type) ? withEditProps(type, addSaveProps) : type,
  },
  saveProps: { 'core/color/addSaveProps': addSaveProps },
  transforms: {
    'core/color/addTransforms': (result, source, index, results) =>
      transformStyles(
        getColorFeatures(result.name) ?? NO_COLORS,
        MIGRATION_PATHS,
        result,
        source,
        index,
        results,
      ),
  },
};

/**
 * The members of `style.color` that the colour panel edits, each with the attribute for a preset
 * and how the style names one.
 */
const PANEL_COLORS = [
  ['text', 'textColor', 'var:preset|color|'],
  ['background', 'backgroundColor', 'var:preset|color|'],
  ['gradient', 'gradient', 'var:preset|gradient|'],
] as const;

/** The style that the colour panel reads: presets stand in it as references. */
export function colorAttributesToStyle(attributes: SupportAttributes): BlockStyleObject {
  const colors = { ...attributes.style?.color };
  for (const [member, attribute, reference] of PANEL_COLORS)
    if (attributes[attribute]) colors[member] = reference + attributes[attribute];
  return { ...attributes.style, color: colors };
}

/** The attributes that keep what the colour panel gives; those without a value are to be cleared. */
export function colorStyleToAttributes(style: BlockStyleObject | undefined): SupportAttributes {
  const colors = { ...style?.color };
  const presets: Record<string, string | undefined> = {};
  for (const [member, attribute, reference] of PANEL_COLORS) {
    const value = colors[member];
    const isPreset = typeof value === 'string' && value.startsWith(reference);
    presets[attribute] = isPreset ? value.slice(reference.length) : undefined;
    if (isPreset) delete colors[member];
  }
  return { style: cleanEmptyObject({ ...style, color: colors }), ...presets };
}

type Palette = readonly ColorObject[] | undefined;
type Gradients = readonly GradientObject[] | undefined;

/** The palette's colour for a slug, else a record of the custom colour alone. */
export const getColorObjectByAttributeValues = (
  colors: Palette,
  slug: string | undefined,
  customColor?: string,
): Partial<ColorObject> =>
  (slug && colors?.find((preset) => preset.slug === slug)) || { color: customColor };

export const getColorObjectByColorValue = (
  colors: Palette,
  value: string | undefined,
): ColorObject | undefined => colors?.find(({ color }) => color === value);

/** The palette's colour that stands out most against the given one, the first among equals. */
export function getMostReadableColor(colors: Palette, value: string): string | undefined {
  const against = colord(value);
  let best = 0;
  let mostReadable: string | undefined;
  for (const { color } of colors ?? []) {
    const contrast = against.contrast(color);
    if (contrast > best) [best, mostReadable] = [contrast, color];
  }
  return mostReadable;
}

export const getGradientValueBySlug = (
  gradients: Gradients,
  slug: string | undefined,
): string | undefined => gradients?.find((preset) => preset.slug === slug)?.gradient;

export const getGradientObjectByValue = (
  gradients: Gradients,
  value: string | undefined,
): GradientObject | undefined => gradients?.find(({ gradient }) => gradient === value);

export const getGradientSlugByValue = (
  gradients: Gradients,
  value: string | undefined,
): string | undefined => getGradientObjectByValue(gradients, value)?.slug;
