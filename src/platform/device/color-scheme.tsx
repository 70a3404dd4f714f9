import { type ComponentType, useMemo, useSyncExternalStore } from 'react';
import { Appearance, StyleSheet } from 'react-native';
import { createHigherOrderComponent } from '@/platform';
import { createListeners } from './subscription';

export type ColorScheme = 'light' | 'dark';

/** Gives the light style; in the dark scheme with the dark one laid over it. */
export type GetStylesFromColorScheme = <Light, Dark>(
  light: Light,
  dark: Dark,
) => Light & Partial<Dark>;

export interface ColorSchemeProps {
  readonly preferredColorScheme: ColorScheme;
  readonly getStylesFromColorScheme: GetStylesFromColorScheme;
}

let schemeOfHost: ColorScheme | undefined;
const listeners = createListeners();

/** Sets the host's choice, which goes before the phone's own; `undefined` takes it back. */
export function setPreferredColorScheme(scheme: ColorScheme | undefined): void {
  schemeOfHost = scheme;
  listeners.call();
}

export const getPreferredColorScheme = (): ColorScheme =>
  schemeOfHost ?? (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light');

function subscribe(listener: () => void): () => void {
  const subscriptions = [listeners.add(listener), Appearance.addChangeListener(listener)];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

const choosers: Readonly<Record<ColorScheme, GetStylesFromColorScheme>> = {
  light: (light) => light as any,
  dark: (light, dark) => StyleSheet.flatten([light, dark] as any) as any,
};

export const usePreferredColorScheme = (): ColorScheme =>
  useSyncExternalStore(subscribe, getPreferredColorScheme);

export function usePreferredColorSchemeStyle<Light, Dark>(light: Light, dark: Dark) {
  const scheme = usePreferredColorScheme();
  return useMemo(() => choosers[scheme](light, dark), [scheme, light, dark]);
}

/** Hands a class component the scheme and the chooser of its styles. */
export const withPreferredColorScheme: <Props extends ColorSchemeProps>(
  Component: ComponentType<Props>,
) => ComponentType<Omit<Props, keyof ColorSchemeProps>> = createHigherOrderComponent(
  (Component) => (props) => {
    const preferredColorScheme = usePreferredColorScheme();
    const getStylesFromColorScheme = choosers[preferredColorScheme];
    return <Component {...props} {...{ preferredColorScheme, getStylesFromColorScheme }} />;
  },
  'withPreferredColorScheme',
);
