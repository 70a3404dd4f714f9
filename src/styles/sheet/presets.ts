import { getAtPath, type ThemeFeatures } from '@/document';
import {
  expandVarShorthand,
  type GlobalStylesConfig,
  kebabCase,
  PRESET_METADATA,
  type PresetKind,
} from '@/styles';
import type { BlockSelectors } from './block-selectors';
import { writeRule } from './declarations';
import { getNodesWithSettings } from './nodes';

interface NamedPreset {
  readonly preset: Readonly<Record<string, unknown>>;
  /** What style sheets call it. */
  readonly name: string;
  readonly variable: string;
}

/** The presets of a kind. Of those with the same name the last one counts: the person's own. */
const listPresets = (
  settings: ThemeFeatures | undefined,
  { path, cssVarInfix }: PresetKind,
): readonly NamedPreset[] =>
  ['default', 'theme', 'custom'].flatMap((origin) => {
    const presets = getAtPath(settings, [...path, origin]);
    if (!Array.isArray(presets)) return [];
    return presets.map((preset): NamedPreset => {
      const name = kebabCase(preset.slug);
      return { preset, name, variable: `--qz--preset--${cssVarInfix}--${name}` };
    });
  });

/** Custom properties that hold the values of the presets. */
export const presetCustomProperties = (
  presets: ThemeFeatures | undefined,
  settings: ThemeFeatures | undefined,
): readonly string[] =>
  PRESET_METADATA.flatMap((kind) =>
    listPresets(presets, kind).flatMap(({ preset, variable }) => {
      const value = kind.valueFunc ? kind.valueFunc(preset, settings) : preset[kind.valueKey];
      return value === undefined || value === null ? [] : `${variable}: ${value}`;
    }),
  );

/** Custom properties that hold the theme's own values, named by the way to each. */
export const flattenCustomSettings = (
  values: object = {},
  prefix = '--qz--custom--',
): readonly string[] =>
  Object.entries(values).flatMap(([key, value]) => {
    const name = prefix + kebabCase(key.replace('/', '-'));
    if (value === undefined || value === null) return [];
    return typeof value === 'object'
      ? flattenCustomSettings(value, `${name}--`)
      : `${name}: ${expandVarShorthand(value)}`;
  });

/** The rules that define all custom properties. */
export const toCustomProperties = (
  config: GlobalStylesConfig,
  blockSelectors: BlockSelectors,
): string =>
  getNodesWithSettings(config, blockSelectors)
    .map(({ settings: own, selector }) =>
      selector
        ? writeRule(selector, [
            ...presetCustomProperties(own, config.settings),
            ...flattenCustomSettings(own.custom),
          ])
        : '',
    )
    .join('');

/** The classes by which blocks choose a preset, for elements that the selector finds. */
export const presetClassRules = (selector = '*', presets: ThemeFeatures = {}): string =>
  PRESET_METADATA.filter(({ classes }) => classes.length)
    .flatMap((kind) =>
      listPresets(presets, kind).flatMap(({ name, variable }) =>
        kind.classes.map(({ classSuffix, propertyName }) => {
          const selectors = selector.split(',').map((part) => `${part}.has-${name}-${classSuffix}`);
          return `${selectors.join(',')}{${propertyName}: var(${variable}) !important;}`;
        }),
      ),
    )
    .join('');
