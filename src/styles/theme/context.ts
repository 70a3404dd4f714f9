/*
 * Gives React components the global styles through a context and lets them change the user's part.
 * Values are read with the plain functions of the configuration module and memoised. Setters hand
 * `setUserConfig` a function instead of a finished configuration, so a change builds on the user's
 * configuration at the time of the update, not on the one last rendered.
 */
import equal from 'fast-deep-equal';
import { createContext, useCallback, useContext, useMemo } from 'react';
import {
  EMPTY_CONFIG,
  type GlobalStyles,
  type GlobalStylesConfig,
  getGlobalSetting,
  getGlobalStyle,
  withGlobalSetting,
  withGlobalStyle,
} from './configuration';

export interface GlobalStylesContextValue extends GlobalStyles {
  /** Puts what the function makes of the user's configuration in its place. */
  readonly setUserConfig: (update: (user: GlobalStylesConfig) => GlobalStylesConfig) => void;
}

/**
 * Stands in where no provider is above a component: reads find empty records and changes are
 * dropped without an error.
 */
export const DEFAULT_GLOBAL_STYLES_CONTEXT: GlobalStylesContextValue = {
  user: {},
  base: {},
  merged: {},
  setUserConfig: () => {},
};

export const GlobalStylesContext = createContext(DEFAULT_GLOBAL_STYLES_CONTEXT);

/** A setting and how to change it; a change always goes to the user's configuration. */
export function useGlobalSetting(
  path?: string,
  blockName?: string,
  source: 'all' | keyof GlobalStyles = 'all',
): [any, (value: unknown) => void] {
  const context = useContext(GlobalStylesContext);
  const { setUserConfig } = context;
  const value = useMemo(
    () => getGlobalSetting(context, path, blockName, source),
    [context, path, blockName, source],
  );
  const setValue = useCallback(
    (next: unknown) => setUserConfig((user) => withGlobalSetting(user, path, blockName, next)),
    [setUserConfig, path, blockName],
  );
  return [value, setValue];
}

export function useGlobalStyle(
  path?: string,
  blockName?: string,
  source: 'all' | 'user' | 'base' = 'all',
  { shouldDecodeEncode = true }: { readonly shouldDecodeEncode?: boolean } = {},
): [any, (value: unknown) => void] {
  const context = useContext(GlobalStylesContext);
  const { merged, setUserConfig } = context;
  const value = useMemo(
    () => getGlobalStyle(context, path, blockName, source, shouldDecodeEncode),
    [context, path, blockName, source, shouldDecodeEncode],
  );
  // `user` comes from the update but `merged` from the render: it only serves to find a preset
  // whose reference can be stored in place of the value.
  const setValue = useCallback(
    (next: unknown) =>
      setUserConfig((user) =>
        withGlobalStyle({ user, merged }, path, blockName, next, shouldDecodeEncode),
      ),
    [setUserConfig, merged, path, blockName, shouldDecodeEncode],
  );
  return [value, setValue];
}

/** Whether the user's configuration holds anything, and how to empty it. */
export function useGlobalStylesReset(): [boolean, () => void] {
  const { user, setUserConfig } = useContext(GlobalStylesContext);
  const reset = useCallback(() => setUserConfig(() => EMPTY_CONFIG), [setUserConfig]);
  // Compared by content, so a different record with empty `settings` and `styles` counts as empty
  // too.
  return [!!user && !equal(user, EMPTY_CONFIG), reset];
}
