import {
  type BlockStyleObject,
  type ByOrigin,
  type FontSizeObject,
  getAtPath,
  type ThemeFeatures,
} from '@/document';
import { getPresetVariable, kebabCase } from './class-names';
import { getTypographyFontSizeValue } from './fluid-font-size';

/** The styles of a site, of an element or of a block type. */
export interface SiteStyles extends BlockStyleObject {
  readonly filter?: { readonly duotone?: string };
  /** Other looks that a block may be given, by their names. */
  readonly variations?: Readonly<Record<string, SiteStyles>>;
  /** The person's own CSS. */
  readonly css?: string;
  readonly blocks?: Readonly<Record<string, SiteStyles | undefined>>;
}

/** What may be chosen on the site (`settings`) and what applies there (`styles`). */
export interface GlobalStylesConfig {
  readonly settings?: ThemeFeatures;
  readonly styles?: SiteStyles;
}

export interface PresetKind {
  /** Where the settings hold the presets, by origin. */
  readonly path: readonly string[];
  readonly valueKey: string;
  /** Name of the kind in references and custom properties. */
  readonly cssVarInfix: string;
  /** Gives the value of the custom property, where that isn't the preset's own. */
  readonly valueFunc?: (preset: any, settings?: ThemeFeatures) => string | number | undefined;
  /** The classes that apply a preset, and the property that each sets. */
  readonly classes: readonly { readonly classSuffix: string; readonly propertyName: string }[];
}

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
    valueFunc: ({ slug }) => `url( '#qz-duotone-${slug}' )`,
    classes: [],
  },
  { path: ['shadow', 'presets'], valueKey: 'shadow', cssVarInfix: 'shadow', classes: [] },
  {
    path: ['typography', 'fontSizes'],
    valueKey: 'size',
    cssVarInfix: 'font-size',
    valueFunc: (preset: FontSizeObject, settings) =>
      getTypographyFontSizeValue(preset, settings?.typography),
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
    valueFunc: ({ size }) => size,
    classes: [],
  },
];

const headings = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6'];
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

/**
 * A reference as CSS: "var:preset|color|primary" gives "var(--qz--preset--color--primary)". Other
 * values stay.
 */
export function expandVarShorthand<Value>(value: Value): Value | string {
  if (typeof value !== 'string' || !value.startsWith('var:')) return value;
  const parts = value.slice(4).split('|');
  const [origin, kind, slug] = parts;
  if (origin === 'preset' && slug && parts.length === 3) return getPresetVariable(kind, slug);
  return `var(--qz--${parts.join('--')})`;
}

const CSS_FORM = /^var\(--qz--(.*)\)$/s;

/** Takes a reference apart, in either form in which it may be written; nothing for a plain value. */
function referenceParts(text: string): readonly string[] | undefined {
  if (text.startsWith('var:')) return text.slice(4).split('|');
  return CSS_FORM.exec(text)?.[1].split('--');
}

type AnyPreset = Readonly<Record<string, unknown>> & { readonly slug: string };

/** Finds a preset, also by what style sheets call it: "accent1" is "accent-1" there. */
export const findBySlug = <Preset extends { readonly slug: string }>(
  presets: readonly Preset[],
  wanted: string,
): Preset | undefined =>
  presets.find(({ slug }) => slug === wanted) ??
  presets.find(({ slug }) => kebabCase(slug) === wanted);

/**
 * The first preset that `find` finds. The person's own hide the theme's, and those the platform's.
 */
function findPreset(
  settings: ThemeFeatures | undefined,
  blockName: string | undefined,
  { path }: PresetKind,
  find: (presets: readonly AnyPreset[]) => AnyPreset | undefined,
): AnyPreset | undefined {
  for (const tree of [settings?.blocks?.[blockName || ''], settings]) {
    const byOrigin: ByOrigin<AnyPreset> | undefined = getAtPath(tree, path);
    for (const origin of ['custom', 'theme', 'default'] as const) {
      const list = byOrigin?.[origin];
      const found = Array.isArray(list) && find(list);
      if (found) return found;
    }
  }
  return undefined;
}

const kindOf = (infix: string | undefined) =>
  PRESET_METADATA.find(({ cssVarInfix }) => cssVarInfix === infix);

/**
 * What a preset, custom or record reference names, followed to its end; any other value as it is.
 * A reference that names nothing, or leads back to itself, comes back as it was given.
 */
export function getValueFromVariable(
  config: GlobalStylesConfig,
  blockName: string | undefined,
  variable: unknown,
): unknown {
  const { ref } = (variable ?? {}) as { readonly ref?: unknown };
  if (typeof ref !== 'string' || !ref) return follow(config, blockName, variable, new Set());
  const value = getAtPath(config, ref);
  return !value || value.ref ? value : follow(config, blockName, value, new Set());
}

function follow(
  config: GlobalStylesConfig,
  blockName: string | undefined,
  value: unknown,
  seen: Set<string>,
): unknown {
  const parts = typeof value === 'string' ? referenceParts(value) : undefined;
  if (typeof value !== 'string' || !parts) return value;
  const [first] = seen;
  if (seen.has(value)) return first;
  seen.add(value);

  const { settings } = config;
  const [origin, ...rest] = parts;
  let target: unknown;
  if (origin === 'preset') {
    const kind = kindOf(rest[0]);
    const preset =
      kind && findPreset(settings, blockName, kind, (presets) => findBySlug(presets, rest[1]));
    target = preset?.[kind!.valueKey];
  } else if (origin === 'custom')
    target =
      getAtPath(settings?.blocks?.[blockName || '']?.custom, rest) ??
      getAtPath(settings?.custom, rest);
  return target ? follow(config, blockName, target, seen) : value;
}

/**
 * The reference to the preset that holds the value, or the value when none does. A preset that
 * another one of the same slug hides doesn't count: its reference would give another value.
 */
export function getPresetVariableFromValue(
  settings: ThemeFeatures | undefined,
  blockName: string | undefined,
  stylePath: string,
  value: unknown,
): unknown {
  const infix = STYLE_PATH_TO_CSS_VAR_INFIX[stylePath];
  const kind = value ? kindOf(infix) : undefined;
  if (!kind) return value;
  const find = (member: string, wanted: unknown) =>
    findPreset(settings, blockName, kind, (presets) =>
      presets.find((preset) => preset[member] === wanted),
    );
  const preset = find(kind.valueKey, value);
  const isShown = preset && find('slug', preset.slug)?.[kind.valueKey] === value;
  return isShown ? `var:preset|${infix}|${preset.slug}` : value;
}
