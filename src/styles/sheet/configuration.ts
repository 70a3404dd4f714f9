import equal from 'fast-deep-equal';
import { createContext, useCallback, useContext, useMemo } from 'react';
import { getAtPath, setImmutably } from '@/document';
import {
  type GlobalStylesConfig,
  getPresetVariableFromValue,
  getValueFromVariable,
} from '@/styles';

/** The site's configuration: the person's changes, what they stand on, and both together. */
export interface GlobalStyles {
  readonly user: GlobalStylesConfig;
  readonly base: GlobalStylesConfig;
  readonly merged: GlobalStylesConfig;
}

const EMPTY_CONFIG: GlobalStylesConfig = { settings: {}, styles: {} };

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

const pathIn = (tree: 'settings' | 'styles', path?: string, blockName?: string) => [
  tree,
  ...(blockName ? ['blocks', blockName] : []),
  ...(path ? path.split('.') : []),
];

/** A copy that leaves out what has no value and shares nothing with the given record. */
const copyOf = (config: GlobalStylesConfig): GlobalStylesConfig =>
  JSON.parse(JSON.stringify(config));

/**
 * One setting; the block type's goes before the global one. Without a path, all settings that are
 * switched on: one that is off is missing there.
 */
export function getGlobalSetting(
  { user, base, merged }: GlobalStyles,
  path?: string,
  blockName?: string,
  source: 'all' | keyof GlobalStyles = 'all',
): unknown {
  const config = { all: merged, merged, user, base }[source];
  if (!config) throw unsupportedSource;
  const read = (setting: string) =>
    getAtPath(config, pathIn('settings', setting, blockName)) ??
    getAtPath(config, pathIn('settings', setting));
  if (path) return read(path);
  return SETTING_PATHS.reduce((settings, setting) => {
    const value = read(setting);
    return value ? setImmutably(settings, setting.split('.'), value) : settings;
  }, {});
}

/** One style value, references resolved unless `shouldDecode` is off. */
export function getGlobalStyle(
  { user, base, merged }: GlobalStyles,
  path?: string,
  blockName?: string,
  source: 'all' | 'user' | 'base' = 'all',
  shouldDecode = true,
): unknown {
  const config = { all: merged, user, base }[source];
  if (!config) throw unsupportedSource;
  const value = getAtPath(config, pathIn('styles', path, blockName));
  return shouldDecode
    ? getValueFromVariable(source === 'base' ? base : merged, blockName, value)
    : value;
}

export function areGlobalStyleConfigsEqual(a: unknown, b: unknown): boolean {
  if (typeof a !== 'object' || typeof b !== 'object') return a === b;
  const [one, other]: (GlobalStylesConfig | null)[] = [a, b];
  return equal(one?.styles, other?.styles) && equal(one?.settings, other?.settings);
}

export interface SiteStyles extends GlobalStyles {
  /** Replaces the person's configuration by what `update` makes of it. */
  readonly setUserConfig: (update: (user: GlobalStylesConfig) => GlobalStylesConfig) => void;
}

export const DEFAULT_GLOBAL_STYLES_CONTEXT: SiteStyles = {
  user: {},
  base: {},
  merged: {},
  setUserConfig: () => {},
};

/** What editors of the site's styles read and change. Blocks on a phone have `GlobalStylesContext`. */
export const SiteStylesContext = createContext(DEFAULT_GLOBAL_STYLES_CONTEXT);

/** A setting and how to change it; a change always goes to the user's configuration. */
export function useGlobalSetting(
  path?: string,
  blockName?: string,
  source: 'all' | keyof GlobalStyles = 'all',
): [unknown, (value: unknown) => void] {
  const context = useContext(SiteStylesContext);
  const { setUserConfig } = context;
  const value = useMemo(
    () => getGlobalSetting(context, path, blockName, source),
    [context, path, blockName, source],
  );
  const setValue = useCallback(
    (next: unknown) =>
      setUserConfig((user) =>
        setImmutably(copyOf(user), pathIn('settings', path, blockName), next),
      ),
    [setUserConfig, path, blockName],
  );
  return [value, setValue];
}

/**
 * A style value and how to change it; a change always goes to the user's configuration. The value
 * of a preset is kept as a reference to it.
 */
export function useGlobalStyle(
  path = '',
  blockName?: string,
  source: 'all' | 'user' | 'base' = 'all',
  { shouldDecodeEncode = true }: { readonly shouldDecodeEncode?: boolean } = {},
): [unknown, (value: unknown) => void] {
  const context = useContext(SiteStylesContext);
  const { merged, setUserConfig } = context;
  const value = useMemo(
    () => getGlobalStyle(context, path, blockName, source, shouldDecodeEncode),
    [context, path, blockName, source, shouldDecodeEncode],
  );
  const setValue = useCallback(
    (next: unknown) => {
      const kept = shouldDecodeEncode
        ? getPresetVariableFromValue(merged.settings, blockName, path, next)
        : next;
      setUserConfig((user) => setImmutably(copyOf(user), pathIn('styles', path, blockName), kept));
    },
    [setUserConfig, merged, path, blockName, shouldDecodeEncode],
  );
  return [value, setValue];
}

/** Whether the user's configuration holds anything, and how to empty it. */
export function useGlobalStylesReset(): [boolean, () => void] {
  const { user, setUserConfig } = useContext(SiteStylesContext);
  const reset = useCallback(() => setUserConfig(() => EMPTY_CONFIG), [setUserConfig]);
  return [!!user && !equal(user, EMPTY_CONFIG), reset];
}
