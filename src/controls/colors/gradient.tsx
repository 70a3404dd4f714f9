import { createElement, memo, useId, useMemo, useState } from 'react';
import { processColor, StyleSheet, View, type ViewProps } from 'react-native';
import { Defs, LinearGradient, RadialGradient, Rect, Stop, SVG } from '@/icons';
import {
  DEFAULT_LINEAR_GRADIENT_ANGLE,
  getColorLocations,
  getGradientAngle,
  getGradientColorGroup,
} from './gradient-text';
import { colorsUtils } from './solid-or-gradient';

export interface GradientProps extends ViewProps {
  /** The gradient as CSS writes it. */
  readonly gradientValue?: string;

  // For plug-ins alone.
  /** The point that the colours run through, from 0 to 1 across and down. */
  readonly angleCenter?: { readonly x: number; readonly y: number };
}

interface ColorStop {
  readonly offset: number;
  readonly stopColor: string;
  /** Apart from the colour: a phone draws nothing else of it. */
  readonly stopOpacity: number;
}

/** None when a phone can't draw one of the colours: a browser leaves such a gradient out, too. */
function getStops(gradient: string): readonly ColorStop[] {
  const group = getGradientColorGroup(gradient);
  const offsets = getColorLocations(group);
  const stops = group.flatMap(([color], index) => {
    const parts = processColor(color);
    if (typeof parts !== 'number') return [];
    const stopColor = `#${(parts & 0xffffff).toString(16).padStart(6, '0')}`;
    return [{ offset: offsets[index], stopColor, stopOpacity: (parts >>> 24) / 255 }];
  });
  return stops.length === group.length ? stops : [];
}

/** Where a linear gradient starts and ends, so that its outer colours just reach the corners. */
function getLine(degrees: number, { x, y }: { x: number; y: number }, ratio: number) {
  const angle = (degrees * Math.PI) / 180;
  const [right, down] = [Math.sin(angle), -Math.cos(angle)];
  const half = (Math.abs(right) * ratio + Math.abs(down)) / 2;
  const percent = (part: number) => `${100 * part}%`;
  return {
    gradientUnits: 'userSpaceOnUse' as const,
    x1: percent(x - (right * half) / ratio),
    y1: percent(y - down * half),
    x2: percent(x + (right * half) / ratio),
    y2: percent(y + down * half),
  };
}

const middle = { x: 0.5, y: 0.5 };

/** Every radial gradient has this shape, whatever its text says. */
const ellipse = { cx: '50%', cy: '50%', r: '70%' };

/** Draws a gradient behind its children; nothing at all for a plain colour. */
export const Gradient = memo(function Gradient(props: GradientProps) {
  const { gradientValue = '', angleCenter = middle, style, children, ...view } = props;
  const id = useId();
  const stops = useMemo(() => getStops(gradientValue), [gradientValue]);
  /** Width by height. Most are as wide as high. */
  const [ratio, setRatio] = useState(1);
  const type = colorsUtils.getGradientType(gradientValue);
  if (!type) return null;

  const angle = getGradientAngle(gradientValue) ?? DEFAULT_LINEAR_GRADIENT_ANGLE;
  const colors = stops.map((stop) => createElement(Stop, stop));
  return (
    <View
      {...view}
      onLayout={(event) => {
        const { width, height } = event.nativeEvent.layout;
        if (width && height) setRatio(width / height);
        view.onLayout?.(event);
      }}
      style={[styles.clipped, style]}
    >
      {stops.length > 0 && (
        <SVG height="100%" style={StyleSheet.absoluteFill} width="100%">
          <Defs>
            {type === colorsUtils.gradients.radial
              ? createElement(RadialGradient, { id, ...ellipse }, ...colors)
              : createElement(
                  LinearGradient,
                  { id, ...getLine(angle, angleCenter, ratio) },
                  ...colors,
                )}
          </Defs>
          <Rect fill={`url(#${id})`} height="100%" width="100%" />
        </SVG>
      )}
      {children}
    </View>
  );
});

const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } });
