import { useMemo } from 'react';
import { hasBlockSupport } from '@/content';
import { applyFilters, hasFilter, isShallowEqual, type Registry, useSelect } from '@/platform';
import type { Select } from '../actions/action';
import { useBlockEditContext } from '../block-context';
import { getAtPath } from '../record-path';
import { blockEditorStore } from '../store';
import type { BlockEditorSettings } from './settings';
import type { ByOrigin, ColorObject, FontSizeObject, GradientObject } from './theme';
import { keepUsablePresets } from './usable-presets';

const filterName = 'blockEditor.useSetting.before';

declare module '@/platform/hooks' {
  interface HookTypes {
    /** Answers in the place of the settings, unless it gives undefined. */
    'blockEditor.useSetting.before': (
      value: unknown,
      path: string,
      clientId: string | undefined,
      blockName: string,
    ) => unknown;
  }
}

/**
 * Sections of settings. A path has to name something inside one: a whole section would be too much
 * to answer.
 */
const wholeSections = new Set(['color', 'border', 'dimensions', 'typography', 'spacing']);

/** Settings whose value is a record of lists by origin: `custom`, `theme`, `default`. */
const __EXPERIMENTAL_PATHS_WITH_MERGE = new Set([
  'color.duotone',
  'color.gradients',
  'color.palette',
  'typography.fontFamilies',
  'typography.fontSizes',
  'spacing.spacingSizes',
]);

/** Former names of paths, by which plug-ins still ask for them. */
const OLD_SETTING_PATHS: Readonly<Record<string, string>> = {
  'border.customColor': 'border.color',
  'border.customStyle': 'border.style',
  'border.customWidth': 'border.width',
  'border.customRadius': 'border.radius',
  'typography.customFontStyle': 'typography.fontStyle',
  'typography.customFontWeight': 'typography.fontWeight',
  'typography.customLetterSpacing': 'typography.letterSpacing',
  'typography.customTextDecorations': 'typography.textDecoration',
  'typography.customTextTransforms': 'typography.textTransform',
  'typography.customLineHeight': 'typography.lineHeight',
  'spacing.customMargin': 'spacing.margin',
  'spacing.customPadding': 'spacing.padding',
};

const not = (value: boolean | undefined) => (value === undefined ? undefined : !value);

/** Readers for settings that a theme may still give by flat keys. */
const LEGACY_SETTING_READERS: Readonly<Record<string, (settings: BlockEditorSettings) => unknown>> =
  {
    'color.palette': ({ colors }) => colors,
    'color.gradients': ({ gradients }) => gradients,
    'color.custom': ({ disableCustomColors }) => not(disableCustomColors),
    'color.customGradient': ({ disableCustomGradients }) => not(disableCustomGradients),
    'typography.fontSizes': ({ fontSizes }) => fontSizes,
    'typography.customFontSize': ({ disableCustomFontSizes }) => not(disableCustomFontSizes),
    'typography.lineHeight': ({ enableCustomLineHeight }) => enableCustomLineHeight,
    'spacing.units': ({ enableCustomUnits: units }) =>
      units === true ? ['px', 'em', 'rem', 'vh', 'vw', '%'] : units,
    'spacing.padding': ({ enableCustomSpacing }) => enableCustomSpacing,
  };

/** Reads a path: what is set for one block type, else what is set for all. */
const readTree = (tree: unknown, blockName: string, path: string): unknown =>
  getAtPath(tree, ['blocks', blockName, ...path.split('.')]) ?? getAtPath(tree, path);

/** The editor's settings, and those that the block and its containers carry, from the inside out. */
type Sources = readonly [editor: BlockEditorSettings, ...carried: unknown[]];

function getSources(select: Select, clientId: string | undefined): Sources {
  const blocks = clientId ? [clientId, ...select.getBlockParents(clientId, true)] : [];
  const carriers = blocks.filter((block) => {
    const name = select.getBlockName(block);
    return name && hasBlockSupport(name, '__experimentalSettings', false);
  });
  return [
    select.getSettings(),
    ...carriers.map((block) => select.getBlockAttributes(block)?.settings),
  ];
}

function getSetting(
  [settings, ...carried]: Sources,
  givenPath: string,
  blockName: string,
  clientId?: string,
): any {
  if (wholeSections.has(givenPath)) return undefined;
  const filtered = applyFilters(filterName, undefined, givenPath, clientId, blockName);
  if (filtered !== undefined) return filtered;
  const path = OLD_SETTING_PATHS[givenPath] ?? givenPath;
  const value =
    carried
      .map((tree) => readTree(tree && keepUsablePresets(tree), blockName, path))
      .find((found) => found !== undefined) ??
    readTree(settings.__experimentalFeatures, blockName, path);
  if (value !== undefined && value !== null) {
    if (!__EXPERIMENTAL_PATHS_WITH_MERGE.has(path)) return value;
    const { custom, theme, default: standard } = value as ByOrigin<unknown>;
    return custom ?? theme ?? standard;
  }
  // Themes say null for what they don't have, such as gaps between blocks.
  return LEGACY_SETTING_READERS[path]?.(settings) ?? (path === 'typography.dropCap' || value);
}

/** The settings that are lists of presets. */
interface PresetLists {
  readonly 'color.palette': readonly ColorObject[];
  readonly 'color.gradients': readonly GradientObject[];
  readonly 'typography.fontSizes': readonly FontSizeObject[];
}
type SettingAt<Path> = Path extends keyof PresetLists ? PresetLists[Path] | undefined : any;

/**
 * Gives a function that looks the settings up, and does so again when one of their sources has
 * changed: a block reads dozens of them, and every letter asks. What a plug-in's filter goes by is
 * unknown, so it is asked each time.
 */
function createReader(paths: readonly string[], blockName: string, clientId?: string) {
  let known: Sources | undefined;
  let answers: readonly any[];
  return (select: Registry['select']) => {
    const sources = getSources(select(blockEditorStore) as Select, clientId);
    const isFiltered = hasFilter(filterName);
    if (isFiltered || !isShallowEqual(known, sources))
      answers = paths.map((path) => getSetting(sources, path, blockName, clientId));
    known = isFiltered ? undefined : sources;
    return answers;
  };
}

/**
 * Reads several settings at once, in the order of their paths. The list is the identical one while
 * none changes.
 */
export function useSettings(paths: readonly string[]): readonly any[] {
  const { name, clientId } = useBlockEditContext();
  return useSelect(useMemo(() => createReader(paths, name, clientId), [paths, name, clientId]));
}

/**
 * What the settings say about the block around this view: its palette, whether custom colours are
 * allowed …
 */
export function useSetting<Path extends string>(path: Path): SettingAt<Path> {
  return useSettings(useMemo(() => [path], [path]))[0];
}
