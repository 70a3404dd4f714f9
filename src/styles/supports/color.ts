import { clsx } from 'clsx';
import { type Attributes, type BlockType, getBlockSupport } from '@/content';
import { cleanEmptyObject } from '../theme/clean-empty-object';
import { __experimentalGetGradientClass, getColorClassName } from '../theme/preset-names';
import { shouldSkipSerialization } from '../theme/skip-serialization';
import type { BlockStyleObject } from '../theme/style-rules';
import { transformStyles } from '../theme/transform-styles';
import {
  type AddProps,
  type BlockSupport,
  declareAttribute,
  perBlockType,
  withEditProps,
} from './support';

export const COLOR_SUPPORT_KEY = 'color';

type ColorFeatures = {
  readonly text: boolean;
  readonly background: boolean;
  /**
   * Also for a type that declares gradients as false: the phone switches the choice off that way,
   * and a gradient stored elsewhere stays.
   */
  readonly gradient: boolean;
};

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

/** The features whose classes the supports write; nothing when the block's own save writes all. */
function getSavedFeatures(type: BlockType) {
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

const savedFeatures = perBlockType(getSavedFeatures);

const addSaveProps: AddProps = (props, type, attributes) => {
  const { textColor, backgroundColor, gradient, style } = attributes;
  if (!textColor && !backgroundColor && !gradient && !style) return props;
  const saved = savedFeatures(type);
  if (!saved) return props;

  const colors = style?.color;
  const customGradient = saved.keepsGradient && colors?.gradient;
  const hasBackground =
    backgroundColor || colors?.background || customGradient || (saved.keepsGradient && gradient);
  const className = clsx(
    props.className,
    saved.text && getColorClassName('color', textColor),
    saved.gradient && __experimentalGetGradientClass(gradient),
    saved.background && !customGradient && getColorClassName('background-color', backgroundColor),
    saved.text && (textColor || colors?.text) && 'has-text-color',
    (saved.background || saved.gradient) && hasBackground && 'has-background',
    saved.link && style?.elements?.link?.color && 'has-link-color',
  );
  if (className) props.className = className;
  return props;
};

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
      getSavedFeatures(type) ? withEditProps(type, addSaveProps) : type,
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

/** The panel's members of `style.color`, the attribute for a preset, and how the style names one. */
const PANEL_COLORS = [
  ['text', 'textColor', 'var:preset|color|'],
  ['background', 'backgroundColor', 'var:preset|color|'],
  ['gradient', 'gradient', 'var:preset|gradient|'],
] as const;

/** The style that the colour panel reads: presets stand in it as references. */
export function colorAttributesToStyle(attributes: Attributes): BlockStyleObject {
  const colors = { ...attributes.style?.color };
  for (const [member, attribute, reference] of PANEL_COLORS)
    if (attributes[attribute]) colors[member] = reference + attributes[attribute];
  return { ...attributes.style, color: colors };
}

/** The attributes that keep what the colour panel gives; those without a value are to be cleared. */
export function colorStyleToAttributes(style: BlockStyleObject | undefined): Attributes {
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
