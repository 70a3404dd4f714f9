import equal from 'fast-deep-equal';
import { getAtPath, setImmutably } from '@/document';
import { getPresetVariableFromValue, getValueFromVariable } from './value-reference';

/** What may be chosen; `blocks` holds trees of the same form that override it for a block type. */
export interface SettingsTree {
  readonly blocks?: Readonly<Record<string, SettingsTree>>;
  readonly custom?: Readonly<Record<string, any>>;
  readonly [section: string]: any;
}

/** What applies, to the page and, below `elements` and `blocks`, to parts of it. */
export interface StylesTree {
  readonly elements?: Readonly<Record<string, any>>;
  readonly blocks?: Readonly<Record<string, StylesTree>>;
  readonly [group: string]: any;
}

export interface GlobalStylesConfig {
  readonly settings?: SettingsTree;
  readonly styles?: StylesTree;
}

/** The user's changes, what they stand on, and both together. */
export interface GlobalStyles {
  readonly user: GlobalStylesConfig;
  readonly base: GlobalStylesConfig;
  readonly merged: GlobalStylesConfig;
}

export const EMPTY_CONFIG: GlobalStylesConfig = { settings: {}, styles: {} };

const SETTING_PATHS = [
  'appearanceTools',
  'useRootPaddingAwareAlignments',
  'border.color',
  'border.radius',
  'border.style',
  'border.width',
  'shadow.presets',
  'shadow.defaultPresets',
  'color.background',
  'color.button',
  'color.caption',
  'color.custom',
  'color.customDuotone',
  'color.customGradient',
  'color.defaultDuotone',
  'color.defaultGradients',
  'color.defaultPalette',
  'color.duotone',
  'color.gradients',
  'color.heading',
  'color.link',
  'color.palette',
  'color.text',
  'custom',
  'dimensions.minHeight',
  'layout.contentSize',
  'layout.definitions',
  'layout.wideSize',
  'position.fixed',
  'position.sticky',
  'spacing.customSpacingSize',
  'spacing.spacingSizes',
  'spacing.spacingScale',
  'spacing.blockGap',
  'spacing.margin',
  'spacing.padding',
  'spacing.units',
  'typography.fluid',
  'typography.customFontSize',
  'typography.dropCap',
  'typography.fontFamilies',
  'typography.fontSizes',
  'typography.fontStyle',
  'typography.fontWeight',
  'typography.letterSpacing',
  'typography.lineHeight',
  'typography.textColumns',
  'typography.textDecoration',
  'typography.textTransform',
];

const unsupportedSource = 'Unsupported source';

const treeKeys = (tree: 'settings' | 'styles', path?: string, blockName?: string) => [
  tree,
  ...(blockName ? ['blocks', blockName] : []),
  ...(path ? path.split('.') : []),
];

/** Leaves out what has no value, and shares nothing with the old record. */
const copyOf = (config: GlobalStylesConfig): GlobalStylesConfig =>
  JSON.parse(JSON.stringify(config));

/**
 * One setting, the block type's before the global one. Without a path all that are switched on:
 * a setting that is off is missing there.
 */
export function getGlobalSetting(
  styles: GlobalStyles,
  path?: string,
  blockName?: string,
  source: 'all' | keyof GlobalStyles = 'all',
): any {
  const { user, base, merged } = styles;
  const config = { all: merged, merged, user, base }[source];
  if (!config) throw unsupportedSource;
  const read = (setting: string) =>
    getAtPath(config, treeKeys('settings', setting, blockName)) ??
    getAtPath(config, treeKeys('settings', setting));
  if (path) return read(path);
  return SETTING_PATHS.reduce((settings, setting) => {
    const value = read(setting);
    return value ? setImmutably(settings, setting.split('.'), value) : settings;
  }, {});
}

/** The user's configuration with a setting replaced. */
export const withGlobalSetting = (
  user: GlobalStylesConfig,
  path: string | undefined,
  blockName: string | undefined,
  value: unknown,
): GlobalStylesConfig => setImmutably(copyOf(user), treeKeys('settings', path, blockName), value);

/** One style value, references resolved unless `shouldDecode` is off. */
export function getGlobalStyle(
  styles: GlobalStyles,
  path?: string,
  blockName?: string,
  source: 'all' | 'user' | 'base' = 'all',
  shouldDecode = true,
): any {
  const config = { all: styles.merged, user: styles.user, base: styles.base }[source];
  if (!config) throw unsupportedSource;
  const value = getAtPath(config, treeKeys('styles', path, blockName));
  const presets = source === 'base' ? styles.base : styles.merged;
  return shouldDecode ? getValueFromVariable(presets, blockName, value) : value;
}

/** The user's configuration with a style replaced; a preset's value is kept as a reference to it. */
export const withGlobalStyle = (
  { user, merged }: Pick<GlobalStyles, 'user' | 'merged'>,
  path: string | undefined,
  blockName: string | undefined,
  value: unknown,
  shouldEncode = true,
): GlobalStylesConfig =>
  setImmutably(
    copyOf(user),
    treeKeys('styles', path, blockName),
    shouldEncode
      ? getPresetVariableFromValue(merged.settings, blockName, path ?? '', value)
      : value,
  );

export function areGlobalStyleConfigsEqual(a: any, b: any): boolean {
  if (typeof a !== 'object' || typeof b !== 'object') return a === b;
  return equal(a?.styles, b?.styles) && equal(a?.settings, b?.settings);
}
