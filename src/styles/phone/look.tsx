import { pick } from 'es-toolkit';
import { type ComponentType, createContext, useContext } from 'react';
import type { ColorObject, FontSizeObject, ThemeStyles } from '@/document';
import { createHigherOrderComponent } from '@/platform';
import { type SupportAttributes, shouldSkipSerialization } from '@/styles';
import { getReadableColors } from './readable';

/** The look of a block, which the blocks and texts inside take over where they have none. */
export interface MergedGlobalStyles {
  /** What the theme says for everything; absent without a theme. */
  readonly baseColors?: Pick<ThemeStyles, 'color' | 'typography' | 'elements' | 'blocks'>;
  readonly color?: string;
  readonly backgroundColor?: string;
  readonly linkColor?: string;
  readonly placeholderColor?: string;
  /** The colours that the site gives the texts, where others may stand in for them to be read here. */
  readonly stated?: Pick<MergedGlobalStyles, 'color' | 'linkColor'>;
  readonly padding?: number;
  readonly fontSize?: string | number;
  readonly lineHeight?: string | number;
  /** Style of the container's outermost view. */
  readonly style?: object;
}

/** The attributes that make a block's own look. */
export const BLOCK_STYLE_ATTRIBUTES = [
  'textColor',
  'backgroundColor',
  'style',
  'color',
  'fontSize',
] as const;

/** What a block's own attributes or its wrapper say. */
type OwnLook = Pick<SupportAttributes, 'textColor' | 'backgroundColor' | 'style' | 'fontSize'> & {
  readonly color?: string;
};

type FontSizes = readonly FontSizeObject[] | Readonly<Record<string, FontSizeObject>>;

const colorNames: Readonly<Record<string, string>> = {
  textColor: 'color',
  text: 'color',
  background: 'backgroundColor',
  link: 'linkColor',
  placeholder: 'placeholderColor',
};

export function getBlockColors(
  own: OwnLook,
  colors: readonly ColorObject[] = [],
  blockName = '',
  baseStyles?: ThemeStyles | null,
): MergedGlobalStyles {
  const found: Record<string, string | undefined> = {};
  const ownColors: Readonly<Record<string, string>> = own.style?.color ?? {};
  const ofType = baseStyles?.blocks?.[blockName];

  if (ofType?.color) {
    for (const [key, value] of Object.entries(ofType.color))
      if (key in colorNames) found[colorNames[key]] = ownColors[key] ?? value;
  } else if (baseStyles?.styles?.color?.text) {
    found.color = baseStyles.styles.color.text;
  }

  const link = ofType?.elements?.link?.color?.text;
  if (link) found.linkColor = link;

  for (const [key, value] of Object.entries(own)) {
    const isColor = typeof value === 'string' && value.startsWith('#');
    const color = isColor ? value : colors.find(({ slug }) => slug === value)?.color;
    if (color) found[colorNames[key] ?? key] = color;
  }
  if (found.color) found.placeholderColor = found.color;
  return found;
}

type MaybeGround = { readonly backgroundColor?: unknown } | undefined;

/**
 * Padding of a block. Text on a background keeps away from its edges; text without one gives the
 * container's padding up.
 */
export function getBlockPaddings(
  inherited: MergedGlobalStyles,
  ...grounds: readonly MaybeGround[]
): MergedGlobalStyles {
  const hasBackground = grounds.some((ground) => ground?.backgroundColor);
  if (!inherited.padding && hasBackground) return { padding: 12 };
  return inherited.padding && !hasBackground ? { padding: undefined } : {};
}

/**
 * Text size and line height of a block. Its own size goes before its preset, and that before the
 * theme's.
 */
export function getBlockTypography(
  own: OwnLook,
  fontSizes: FontSizes = [],
  blockName = '',
  baseStyles?: ThemeStyles | null,
): MergedGlobalStyles {
  const presets: readonly FontSizeObject[] = Object.values(fontSizes ?? {});
  const sizeOf = (wanted: unknown) => presets.find(({ slug }) => slug === wanted)?.size;
  const found: { -readonly [Name in 'fontSize' | 'lineHeight']?: string | number } = {};
  const ofType = baseStyles?.blocks?.[blockName]?.typography;
  const { fontSize, lineHeight } = own.style?.typography ?? {};

  if (ofType?.fontSize)
    found.fontSize = Number.parseInt(String(ofType.fontSize), 10)
      ? ofType.fontSize
      : sizeOf(ofType.fontSize);
  if (ofType?.lineHeight) found.lineHeight = ofType.lineHeight;
  if (own.fontSize && baseStyles) found.fontSize = sizeOf(own.fontSize) ?? found.fontSize;
  if (fontSize) found.fontSize = fontSize;
  if (lineHeight) found.lineHeight = lineHeight;
  return found;
}

/**
 * Colours for texts on a ground of the block's own, which must be readable whatever the scheme of
 * the phone is. The colour that the block has for them, or the theme for its type, holds all the
 * same.
 */
function getColorsOnGround(
  inherited: MergedGlobalStyles,
  blockColors: MergedGlobalStyles,
  wrapperStyle: MergedGlobalStyles = {},
  blockName = '',
): MergedGlobalStyles {
  const ownColor = blockColors.color ?? wrapperStyle.color;
  const ground = blockColors.backgroundColor ?? wrapperStyle.backgroundColor;
  // Some types give their colours to a part of them, such as the button of a search form.
  const isBehindTexts = ground && !shouldSkipSerialization(blockName, 'color', 'background');
  const { baseColors, stated: around = inherited } = inherited;
  const stated = {
    color: ownColor ?? around.color ?? baseColors?.color?.text,
    linkColor: blockColors.linkColor ?? around.linkColor ?? baseColors?.elements?.link?.color?.text,
  };
  const readable = isBehindTexts ? getReadableColors(ground, stated) : undefined;
  if (!readable) return ownColor ? { stated: undefined } : {};
  return ownColor ? { stated, linkColor: readable.linkColor } : { stated, ...readable };
}

/** What a block inherits from the theme and its container, with its own look laid over. */
export function getMergedGlobalStyles(
  baseStyles: ThemeStyles | null | undefined,
  enclosing: MergedGlobalStyles | undefined,
  wrapperStyle: object | undefined,
  attributes: OwnLook,
  colors?: readonly ColorObject[],
  blockName?: string,
  fontSizes?: FontSizes,
): MergedGlobalStyles {
  const own = pick(attributes, BLOCK_STYLE_ATTRIBUTES);
  const inherited: MergedGlobalStyles = {
    ...(baseStyles && {
      baseColors: {
        color: baseStyles.color,
        typography: baseStyles.typography,
        elements: { link: baseStyles.elements?.link },
        blocks: { 'core/button': baseStyles.blocks?.['core/button'] },
      },
    }),
    ...enclosing,
    ...pick((wrapperStyle ?? {}) as OwnLook, BLOCK_STYLE_ATTRIBUTES),
  };
  const blockColors = getBlockColors(own, colors, blockName, baseStyles);
  return {
    ...inherited,
    ...getBlockPaddings(inherited, wrapperStyle, own, blockColors),
    ...blockColors,
    ...getColorsOnGround(inherited, blockColors, wrapperStyle, blockName),
    ...getBlockTypography(own, fontSizes, blockName, baseStyles),
  };
}

/** The look that the theme, the containers and the block give to the views inside. */
export const GlobalStylesContext = Object.assign(createContext<MergedGlobalStyles>({ style: {} }), {
  BLOCK_STYLE_ATTRIBUTES,
});

export const useGlobalStyles = (): MergedGlobalStyles => useContext(GlobalStylesContext);

/** Hands a component the look as `globalStyles`. */
export const withGlobalStyles = createHigherOrderComponent(
  (View: ComponentType<any>) => (props) => <View {...props} globalStyles={useGlobalStyles()} />,
  'withGlobalStyles',
);
