import { StyleSheet, Text, View } from 'react-native';
import { Icon, type MergedGlobalStyles, Rect, SVG } from '@/controls';
import { usePreferredColorScheme } from '@/platform/device';

interface Numbering {
  /** Of the item in its list, from 0. */
  readonly blockIndex: number;
  readonly numberOfListItems: number;
  readonly start?: number;
  readonly reversed?: boolean;
}

/** A reversed list counts down to its start. */
export function listItemNumber({ blockIndex, numberOfListItems, start, reversed }: Numbering) {
  const place = reversed ? numberOfListItems - 1 - blockIndex : blockIndex;
  return (start || 1) + place;
}

const circle = (width: number, fill: string) => (
  <SVG fill="none">
    <Rect fill={fill} height={width} rx={width / 2} width={width} />
  </SVG>
);

const circleOutline = (width: number, stroke: string) => (
  <SVG fill="none" viewBox={`0 0 ${width} ${width}`}>
    <Rect height={width - 1} rx={width / 2} stroke={stroke} width={width - 1} x="0.5" y="0.5" />
  </SVG>
);

const square = (width: number, fill: string) => (
  <SVG fill="none">
    <Rect fill={fill} height={width} width={width} />
  </SVG>
);

/** By depth; those further in are all like the last. */
const bullets = [circle, circleOutline, square];

const defaultFontSize = 16;
const toPixels = (size: unknown) => Number.parseInt(String(size), 10) || undefined;
const colors = { light: '#000', dark: '#fff' };

interface ListMarkerProps extends Numbering {
  readonly ordered?: boolean;
  /** How many items the list is nested in. */
  readonly indentationLevel: number;
  readonly style: MergedGlobalStyles;
}

/** The bullet or the number of a list item, in the size and colour of its text. */
export function ListMarker({ ordered, indentationLevel, style, ...numbering }: ListMarkerProps) {
  const scheme = usePreferredColorScheme();
  const { baseColors } = style;
  const usual = toPixels(baseColors?.typography?.fontSize) ?? defaultFontSize;
  const fontSize = toPixels(style.fontSize) ?? usual;
  const color = style.color ?? baseColors?.color?.text ?? colors[scheme];
  if (ordered)
    return (
      <Text style={[styles.number, { color, fontSize }]}>{`${listItemNumber(numbering)}.`}</Text>
    );
  const size = Math.floor((fontSize * 6) / usual);
  const draw = bullets[Math.min(indentationLevel, bullets.length - 1)];
  return (
    <View style={[styles.bullet, { marginTop: fontSize / 2 }]}>
      <Icon icon={draw(size, color)} size={size} />
    </View>
  );
}

const styles = StyleSheet.create({ number: { marginRight: 3 }, bullet: { marginRight: 8 } });
