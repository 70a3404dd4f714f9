import { StyleSheet, type TextStyle } from 'react-native';

/** Older phones draw a weight only with the family that has it, which must be named. */
const fonts: Readonly<Record<string, Pick<TextStyle, 'fontFamily' | 'fontWeight'>>> = {
  100: { fontFamily: 'sans-serif-thin', fontWeight: 'normal' },
  200: { fontFamily: 'sans-serif-thin', fontWeight: 'normal' },
  300: { fontFamily: 'sans-serif-thin', fontWeight: 'normal' },
  400: { fontFamily: 'sans-serif-light', fontWeight: 'normal' },
  500: { fontFamily: 'sans-serif', fontWeight: 'normal' },
  normal: { fontFamily: 'sans-serif', fontWeight: 'normal' },
  600: { fontFamily: 'sans-serif-medium', fontWeight: 'normal' },
  700: { fontFamily: 'sans-serif', fontWeight: 'bold' },
  bold: { fontFamily: 'sans-serif', fontWeight: 'bold' },
  800: { fontFamily: 'sans-serif-medium', fontWeight: 'bold' },
  900: { fontFamily: 'sans-serif-medium', fontWeight: 'bold' },
};

type Style = Parameters<typeof StyleSheet.flatten<TextStyle>>[0];

/** The style with the font that draws its weight; the same style when there is nothing to add. */
export function withAndroidFont(style: Style): Style {
  const { fontWeight } = StyleSheet.flatten(style) ?? {};
  const font = typeof fontWeight === 'string' ? fonts[fontWeight] : undefined;
  return font ? [style, font] : style;
}
