import { cloneElement, type ReactElement, type Ref } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import { Svg, type SvgProps } from 'react-native-svg';
import { type ColorScheme, useColors } from '@/platform/device';
import { getSpokenName } from './spoken-name';

export {
  Circle,
  Defs,
  G,
  LinearGradient,
  Path,
  Polygon,
  RadialGradient,
  Rect,
  Stop,
} from 'react-native-svg';

export interface SVGProps extends Omit<SvgProps, 'style'> {
  readonly ref?: Ref<Svg>;
  /** Look of the drawing. Its `color` counts where there is neither `fill` nor `color`. */
  readonly style?: TextStyle | readonly (TextStyle | undefined | false)[];
  /** What a screen reader says; a drawing without a label is left out. */
  readonly label?: string;
  /** The colour scheme around the drawing, where it isn't the preferred one. */
  readonly colorScheme?: ColorScheme;
  /** Whether the drawing stands on a pressed button. */
  readonly isPressed?: boolean;
  readonly className?: string;
  readonly version?: string;
}

/** The root of a vector drawing. Shapes without a fill of their own get its colour. */
export function SVG({
  fill,
  color,
  style,
  label,
  colorScheme,
  isPressed,
  version,
  ...drawing
}: SVGProps) {
  const { glyph, onSelected } = useColors(colorScheme);
  const { color: colorOfStyle, ...box } = StyleSheet.flatten(style as TextStyle) ?? {};
  const ink = fill ?? color ?? colorOfStyle ?? (isPressed ? onSelected : glyph);
  return <Svg {...drawing} {...getSpokenName(label)} color={ink} fill={ink} style={box} />;
}

/** A picture drawn on a square of 24 units. It has no size or colour of its own. */
export type Glyph = ReactElement<SVGProps>;

export interface IconProps extends Omit<SVGProps, 'fill'> {
  readonly icon?: Glyph | null;
  readonly size?: number;
}

/** Draws a glyph at a size, in `color` or the colour of `style`. */
export const Icon = ({ icon, size = 24, ...drawing }: IconProps) =>
  icon ? cloneElement(icon, { width: size, height: size, ...drawing }) : null;
