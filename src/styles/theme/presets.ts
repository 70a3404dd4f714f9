/*
 * Describes each kind of preset as data: where settings hold it, how its value is found, and which
 * custom property and classes carry it. Two further tables link style paths to these kinds and to
 * block attributes. The infixes in the path table are the `cssVarInfix` values of the list, so a
 * renamed kind has to change in both; spacing has no style path there. The class suffixes are the
 * endings that class-names.ts puts after a slug, as in "has-red-background-color".
 */
import { getTypographyFontSizeValue } from './fluid-font-size';

export interface PresetKind {
  /** Where the settings hold the presets, by origin. */
  readonly path: readonly string[];
  /**
   * The member of a preset that holds its raw value: "size" for a font size of `{ slug, size }`.
   */
  readonly valueKey: string;
  /** The kind's name in references and custom properties. */
  readonly cssVarInfix: string;
  /** The custom property's value, where it isn't the preset's own. */
  readonly valueFunc?: (preset: any, settings: any) => string | number | undefined;
  /** The classes that apply a preset, and the property that each sets. */
  readonly classes: readonly { readonly classSuffix: string; readonly propertyName: string }[];
}

/**
 * A kind with an empty `classes` list is described by its custom property alone. Infix and suffix
 * may differ: a gradient's property uses "gradient", its class "gradient-background".
 */
export const PRESET_METADATA: readonly PresetKind[] = [
  {
    path: ['color', 'palette'],
    valueKey: 'color',
    cssVarInfix: 'color',
    classes: [
      { classSuffix: 'color', propertyName: 'color' },
      { classSuffix: 'background-color', propertyName: 'background-color' },
      { classSuffix: 'border-color', propertyName: 'border-color' },
    ],
  },
  {
    path: ['color', 'gradients'],
    valueKey: 'gradient',
    cssVarInfix: 'gradient',
    classes: [{ classSuffix: 'gradient-background', propertyName: 'background' }],
  },
  {
    path: ['color', 'duotone'],
    valueKey: 'colors',
    cssVarInfix: 'duotone',
    // The raw value is a list of colours, which CSS can't use as a filter, so the property points
    // to an element by its id. That id has to be built from the same unchanged slug.
    valueFunc: ({ slug }) => `url( '#qz-duotone-${slug}' )`,
    classes: [],
  },
  { path: ['shadow', 'presets'], valueKey: 'shadow', cssVarInfix: 'shadow', classes: [] },
  {
    path: ['typography', 'fontSizes'],
    valueKey: 'size',
    cssVarInfix: 'font-size',
    // Depends on the settings as well as the preset: "2rem" becomes a `clamp()` when
    // `typography.fluid` is true, and stays "2rem" when there are no settings.
    valueFunc: (preset, settings) => getTypographyFontSizeValue(preset, settings?.typography),
    classes: [{ classSuffix: 'font-size', propertyName: 'font-size' }],
  },
  {
    path: ['typography', 'fontFamilies'],
    valueKey: 'fontFamily',
    cssVarInfix: 'font-family',
    classes: [{ classSuffix: 'font-family', propertyName: 'font-family' }],
  },
  {
    path: ['spacing', 'spacingSizes'],
    valueKey: 'size',
    cssVarInfix: 'spacing',
    // Gives the same as reading `valueKey` would.
    valueFunc: ({ size }) => size,
    classes: [],
  },
];

const headings = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6'];
/**
 * One entry for each of the six levels: "color.gradient" with "gradient" gives
 * "elements.h1.color.gradient" to "elements.h6.color.gradient", all with the value "gradient".
 */
const forHeadings = (member: string, infix: string) =>
  Object.fromEntries(headings.map((heading) => [`elements.${heading}.${member}`, infix]));

/** The kind of preset that a style value may refer to. */
export const STYLE_PATH_TO_CSS_VAR_INFIX: Readonly<Record<string, string>> = {
  'color.background': 'color',
  'color.text': 'color',
  'elements.link.color.text': 'color',
  'elements.link.:hover.color.text': 'color',
  'elements.button.color.text': 'color',
  'elements.button.color.background': 'color',
  'elements.caption.color.text': 'color',
  'elements.heading.color': 'color',
  'elements.heading.color.background': 'color',
  'color.gradient': 'gradient',
  'elements.heading.gradient': 'gradient',
  'elements.heading.color.gradient': 'gradient',
  'typography.fontSize': 'font-size',
  'elements.link.typography.fontSize': 'font-size',
  'elements.button.typography.fontSize': 'font-size',
  'typography.fontFamily': 'font-family',
  'elements.link.typography.fontFamily': 'font-family',
  'elements.button.typography.fontFamily': 'font-family',
  'elements.heading.typography.fontFamily': 'font-family',
  'filter.duotone': 'duotone',
  shadow: 'shadow',
  ...forHeadings('color', 'color'),
  ...forHeadings('color.background', 'color'),
  ...forHeadings('typography.fontFamily', 'font-family'),
  ...forHeadings('color.gradient', 'gradient'),
};

/** The block attribute that holds the slug of a preset chosen for a style value. */
export const STYLE_PATH_TO_PRESET_BLOCK_ATTRIBUTE: Readonly<Record<string, string>> = {
  'color.background': 'backgroundColor',
  'color.text': 'textColor',
  'color.gradient': 'gradient',
  'typography.fontSize': 'fontSize',
  'typography.fontFamily': 'fontFamily',
};
