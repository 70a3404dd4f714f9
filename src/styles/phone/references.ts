import { camelCase } from 'es-toolkit';
import { Dimensions } from 'react-native';
import { type ByOrigin, type ColorPreset, type FontSizePreset, getAtPath } from '@/document';
import { getPxFromCssUnit } from '@/styles';

type Presets = readonly (ColorPreset | FontSizePreset)[];

/** The presets that references name, by kind. */
export interface MappedValues {
  readonly [kind: string]: {
    readonly values: Presets;
    /** The member of a preset that holds its value. */
    readonly slug: string;
  };
}

export interface Features {
  readonly typography?: { readonly fontSizes?: ByOrigin<FontSizePreset> };
  readonly [section: string]: any;
}

/** Stands where a reference leads nowhere, until the text is read. */
const UNRESOLVED = 'undefined';

/** Hosts write null for a list that they don't have. */
export function getMappedValues(
  { typography }: Features,
  palette?: ByOrigin<ColorPreset> | null,
): MappedValues {
  const colors = [palette?.theme, palette?.custom, palette?.default];
  const sizes = typography?.fontSizes?.theme ?? [];
  const ownSizes = typography?.fontSizes?.custom ?? [];
  return {
    color: { values: colors.flatMap((list) => list ?? []), slug: 'color' },
    // The user's sizes take the places of the theme's, one by one.
    'font-size': { values: [...ownSizes, ...sizes.slice(ownSizes.length)], slug: 'size' },
  };
}

const PRESET = /var\(--qz--preset--(.*?)--(.*?)\)/g;
const CUSTOM = /var\(--qz--custom--(.*?)\)/g;
const COLOR_PRESET = /"var:preset\|color\|(.*?)"/g;
const FONT_SIZE = /"fontSize":"(.*?)"/g;

/** For a place inside a text of JSON: values come from the theme and may hold anything. */
const toJSONText = (value: unknown) => JSON.stringify(String(value)).slice(1, -1);

const getWindowOptions = () => {
  const { width, height } = Dimensions.get('window');
  return { width, height, fontSize: 16 };
};

/** In whole pixels; null for what is no size. */
export const toPixels = (size: string | number | undefined) =>
  getPxFromCssUnit(size, getWindowOptions());

function findPreset(lookup: MappedValues, kind: string, slug: string): unknown {
  const { values = [], slug: holder = '' } = lookup[kind] ?? {};
  const preset = values.find((each) => each.slug === slug);
  return (preset as Readonly<Record<string, unknown>> | undefined)?.[holder] ?? UNRESOLVED;
}

function findCustom(tree: unknown, steps: readonly string[]): unknown {
  const last = steps.at(-1)!;
  return (
    getAtPath(tree, steps) ||
    getAtPath(tree, [...steps.slice(0, -1), camelCase(last)]) ||
    UNRESOLVED
  );
}

/**
 * Reads a theme's JSON, with its references to presets and custom values replaced by what they
 * stand for, and font sizes in pixels. What refers to nothing is left out, so that the editor's own
 * look takes its place.
 */
export function parseStylesVariables(
  json: string,
  lookup: MappedValues,
  customValues?: Readonly<Record<string, any>>,
): any {
  if (!json) return json;
  const withPresets = json.replace(PRESET, (_, kind, slug) =>
    toJSONText(findPreset(lookup, kind, slug)),
  );
  const custom = customValues ?? JSON.parse(withPresets);
  const resolved = withPresets
    .replace(CUSTOM, (_, path) => toJSONText(findCustom(custom, path.split('--'))))
    .replace(COLOR_PRESET, (_, slug) => JSON.stringify(String(findPreset(lookup, 'color', slug))))
    .replace(FONT_SIZE, (_, size) => `"fontSize":"${toPixels(size) ?? '16px'}"`);
  return JSON.parse(resolved, (_, value) => (value === UNRESOLVED ? undefined : value));
}
