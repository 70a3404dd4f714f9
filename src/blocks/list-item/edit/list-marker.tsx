import { Dimensions, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/controls';
import { Rect, SVG } from '@/icons';
import { isRTL } from '@/platform';
import { fonts, getDrawableColor, usePreferredColorScheme } from '@/platform/device';
import { getPxFromCssUnit } from '@/styles';
import type { MergedGlobalStyles } from '@/styles/phone';
import { getNumberMargin } from './number-margin';

interface Numbering {
  /** Of the item in its list, from 0. */
  readonly blockIndex: number;
  readonly numberOfListItems: number;
  readonly start?: number;
  readonly reversed?: boolean;
}

interface ListMarkerProps extends Numbering {
  readonly ordered?: boolean;
  /** How many items the list is nested in. */
  readonly indentationLevel: number;
  readonly style: MergedGlobalStyles;
}

/** A reversed list counts down to its start. */
function listItemNumber({ blockIndex, numberOfListItems, start, reversed }: Numbering) {
  const place = reversed ? numberOfListItems - 1 - blockIndex : blockIndex;
  return (start || 1) + place;
}

function toPixels(size: string | number | undefined): number | undefined {
  if (!size) return undefined;
  const { width, height } = Dimensions.get('window');
  return (
    Number.parseInt(getPxFromCssUnit(size, { width, height, fontSize: 16 }) ?? '', 10) || undefined
  );
}

function getSizes({ ordered, numberOfListItems, start, style }: ListMarkerProps) {
  const usual = toPixels(style.baseColors?.typography?.fontSize) ?? 16;
  const fontSize = toPixels(style.fontSize) ?? usual;
  if (!ordered) return { fontSize, width: Math.floor((fontSize * 6) / usual), gap: 8 };
  const first = start || 1;
  const lengths = [first, first + numberOfListItems - 1].map((number) => `${number}`.length);
  // Enough for the longest number, so that all texts begin at the same place.
  const width = Math.ceil(fontSize * (0.3 + 0.5 * Math.max(...lengths)));
  return { fontSize, width, gap: 3 };
}

/** How far the text of an item stands from its side. */
export function getTextIndent(props: ListMarkerProps): number {
  const { width, gap } = getSizes(props);
  return width + gap;
}

const circle = (width: number, fill: string) => (
  <SVG fill="none" style={styles.bullet}>
    <Rect fill={fill} height={width} rx={width / 2} width={width} />
  </SVG>
);

const circleOutline = (width: number, stroke: string) => (
  <SVG fill="none" style={styles.bullet}>
    <Rect height={width - 1} rx={width / 2} stroke={stroke} width={width - 1} x="0.5" y="0.5" />
  </SVG>
);

const square = (width: number, fill: string) => (
  <SVG fill="none" style={styles.bullet}>
    <Rect fill={fill} height={width} width={width} />
  </SVG>
);

/** By depth; those further in are all like the last. */
const bullets = [circle, circleOutline, square];

/** Puts the full stop on the side of the text. */
const rightToLeftMark = '\u200f';

const colors = { light: '#000', dark: '#fff' };

/** The bullet or the number of a list item, in the size and colour of its text. */
export function ListMarker(props: ListMarkerProps) {
  const { ordered, indentationLevel, style } = props;
  const scheme = usePreferredColorScheme();
  const { fontSize, width, gap } = getSizes(props);
  const color = getDrawableColor(style.color, style.baseColors?.color?.text, colors[scheme]);
  // A phone may draw the number larger.
  const box = { minWidth: width, marginEnd: gap };
  if (ordered) {
    const marginTop = getNumberMargin(Boolean(style.fontSize));
    return (
      <View style={[box, styles.number, { marginTop }]}>
        <Text numberOfLines={1} style={{ fontFamily: fonts.serif, color, fontSize }}>
          {`${isRTL() ? rightToLeftMark : ''}${listItemNumber(props)}.`}
        </Text>
      </View>
    );
  }
  const draw = bullets[Math.min(indentationLevel, bullets.length - 1)];
  return (
    <View style={[box, { marginTop: fontSize / 2 }]}>
      <Icon icon={draw(width, color)} size={width} />
    </View>
  );
}

const styles = StyleSheet.create({
  /** Between two pixels of the screen, its own edge would cut it. */
  bullet: { overflow: 'visible' },
  /** Beside the text, however long it is. */
  number: { alignItems: 'flex-end' },
});
