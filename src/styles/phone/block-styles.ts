import { pick } from 'es-toolkit';
import type { ColorPreset, FontSizePreset } from '@/document';

type Styles = Readonly<Record<string, any>>;

/** The look of a block and of everything inside, as flat properties. */
export interface MergedGlobalStyles {
  /** What the theme says for everything; absent without a theme. */
  readonly baseColors?: Styles;
  readonly color?: string;
  readonly backgroundColor?: string;
  readonly linkColor?: string;
  readonly placeholderColor?: string;
  readonly padding?: number;
  readonly fontSize?: string | number;
  readonly lineHeight?: string | number;
  readonly [property: string]: any;
}

/** The attributes that make a block's own look. */
export const BLOCK_STYLE_ATTRIBUTES: readonly string[] = [
  'textColor',
  'backgroundColor',
  'style',
  'color',
  'fontSize',
];

const colorNames: Readonly<Record<string, string>> = {
  textColor: 'color',
  text: 'color',
  background: 'backgroundColor',
  link: 'linkColor',
  placeholder: 'placeholderColor',
};

export function getBlockColors(
  styleAttributes: Styles,
  colors: readonly ColorPreset[] = [],
  blockName = '',
  baseStyles?: Styles | null,
): MergedGlobalStyles {
  const found: Record<string, any> = {};
  const own = styleAttributes.style?.color ?? {};
  const ofType = baseStyles?.blocks?.[blockName];

  if (ofType?.color) {
    for (const [key, value] of Object.entries(ofType.color))
      if (key in colorNames) found[colorNames[key]] = own[key] ?? value;
  } else if (baseStyles?.styles?.color?.text) {
    found.color = baseStyles.styles.color.text;
  }

  const link = ofType?.elements?.link?.color?.text;
  if (link) found.linkColor = link;

  for (const [key, value] of Object.entries(styleAttributes)) {
    const isColor = typeof value === 'string' && value.startsWith('#');
    const color = isColor ? value : colors.find(({ slug }) => slug === value)?.color;
    if (color) found[colorNames[key] ?? key] = color;
  }
  if (found.color) found.placeholderColor = found.color;
  return found;
}

/** Text on a background keeps away from its edges; text without one gives the container's up. */
export function getBlockPaddings(
  mergedStyle: Styles,
  wrapperStyle: Styles = {},
  styleAttributes: Styles = {},
  blockColors: Styles = {},
): MergedGlobalStyles {
  const hasBackground = [wrapperStyle, styleAttributes, blockColors].some(
    (style) => style?.backgroundColor,
  );
  if (!mergedStyle.padding && hasBackground) return { padding: 12 };
  return mergedStyle.padding && !hasBackground ? { padding: undefined } : {};
}

/** The block's own size goes before its preset, and that before the theme's. */
export function getBlockTypography(
  styleAttributes: Styles,
  fontSizes: readonly FontSizePreset[] | Readonly<Record<string, FontSizePreset>> = [],
  blockName = '',
  baseStyles?: Styles | null,
): MergedGlobalStyles {
  const found: { fontSize?: string | number; lineHeight?: string | number } = {};
  const presets: readonly FontSizePreset[] = Object.values(fontSizes ?? {});
  const sizeOf = (wanted: unknown) => presets.find(({ slug }) => slug === wanted)?.size;
  const ofType = baseStyles?.blocks?.[blockName]?.typography;
  const own = styleAttributes.style?.typography;

  if (ofType?.fontSize)
    found.fontSize = Number.parseInt(ofType.fontSize, 10)
      ? ofType.fontSize
      : sizeOf(ofType.fontSize);
  if (ofType?.lineHeight) found.lineHeight = ofType.lineHeight;
  if (styleAttributes.fontSize && baseStyles)
    found.fontSize = sizeOf(styleAttributes.fontSize) ?? found.fontSize;
  if (own?.fontSize) found.fontSize = own.fontSize;
  if (own?.lineHeight) found.lineHeight = own.lineHeight;
  return found;
}

/** What a block inherits from the theme and its container, with its own look laid over. */
export function getMergedGlobalStyles(
  baseStyles: Styles | null | undefined,
  enclosing: Styles | undefined,
  wrapperStyle: Styles | undefined,
  blockAttributes: Styles,
  colors?: readonly ColorPreset[],
  blockName?: string,
  fontSizes?: readonly FontSizePreset[] | Readonly<Record<string, FontSizePreset>>,
): MergedGlobalStyles {
  const own = pick(blockAttributes, BLOCK_STYLE_ATTRIBUTES as string[]);
  const inherited = {
    ...(baseStyles && {
      baseColors: {
        color: baseStyles.color,
        typography: baseStyles.typography,
        elements: { link: baseStyles.elements?.link },
        blocks: { 'core/button': baseStyles.blocks?.['core/button'] },
      },
    }),
    ...enclosing,
    ...pick(wrapperStyle ?? {}, BLOCK_STYLE_ATTRIBUTES as string[]),
  };
  const blockColors = getBlockColors(own, colors, blockName, baseStyles);
  return {
    ...inherited,
    ...getBlockPaddings(inherited, wrapperStyle, own, blockColors),
    ...blockColors,
    ...getBlockTypography(own, fontSizes, blockName, baseStyles),
  };
}
