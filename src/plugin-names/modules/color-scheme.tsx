// Styles in pairs, one for the light and one for the dark. The editor's own come from `createStyles`.

import { type ComponentType, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { createHigherOrderComponent } from '@/platform';
import { type ColorScheme, usePreferredColorScheme } from '@/platform/device';

/** Gives the light style; in the dark scheme with the dark one laid over it. */
export type GetStylesFromColorScheme = <Light, Dark>(
  light: Light,
  dark: Dark,
) => Light & Partial<Dark>;

export interface ColorSchemeProps {
  readonly preferredColorScheme: ColorScheme;
  readonly getStylesFromColorScheme: GetStylesFromColorScheme;
}

const choosers: Readonly<Record<ColorScheme, GetStylesFromColorScheme>> = {
  light: (light) => light as any,
  dark: (light, dark) => StyleSheet.flatten([light, dark] as any) as any,
};

export function usePreferredColorSchemeStyle<Light, Dark>(light: Light, dark: Dark) {
  const scheme = usePreferredColorScheme();
  return useMemo(() => choosers[scheme](light, dark), [scheme, light, dark]);
}

/** Hands a class component the scheme and the chooser of its styles. */
export const withPreferredColorScheme: <Props extends ColorSchemeProps>(
  Component: ComponentType<Props>,
) => ComponentType<Omit<Props, keyof ColorSchemeProps>> = createHigherOrderComponent<any>(
  (Component) => (props) => {
    const preferredColorScheme = usePreferredColorScheme();
    const getStylesFromColorScheme = choosers[preferredColorScheme];
    return <Component {...props} {...{ preferredColorScheme, getStylesFromColorScheme }} />;
  },
  'withPreferredColorScheme',
);
