import { Dimensions, StyleSheet, Text, View } from 'react-native';
import { readWholeNumber } from '@/blocks';
import { Icon, Rect, SVG } from '@/icons';
import { isRTL } from '@/platform';
import { fonts, getDrawableColor, useColors } from '@/platform/device';
import { type MergedGlobalStyles, toPixels } from '@/styles/phone';
import { getTextSize } from '../../edit/block-look';
import { getNumberMargin } from './number-margin';

interface Numbering {
  /** Place of the item in its list, counted from 0. */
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

/** The number of an item. A reversed list counts down to its start. */
function listItemNumber({ blockIndex, numberOfListItems, start, reversed }: Numbering) {
  const place = reversed ? numberOfListItems - 1 - blockIndex : blockIndex;
  return (start || 1) + place;
}

/** How much larger than usual the phone's letters are. Texts grow by themselves. */
const getFontScale = () => Dimensions.get('window').fontScale;

function getSizes({ ordered, numberOfListItems, start, style }: ListMarkerProps) {
  const usual = readWholeNumber(toPixels(style.baseColors?.typography?.fontSize)) || 16;
  const fontSize = readWholeNumber(toPixels(style.fontSize)) || usual;
  const shownSize = fontSize * getFontScale();
  if (!ordered) return { fontSize, width: Math.floor((shownSize * 6) / usual), gap: 8 };
  const first = start || 1;
  const lengths = [first, first + numberOfListItems - 1].map((number) => `${number}`.length);
  // The longest number of the list has room, so that all texts begin at the same place. The widest serif
  // fonts of phones need that much for the full stop and for each digit.
  const emWidth = 0.32 + 0.64 * Math.max(...lengths);
  const width = Math.ceil(shownSize * emWidth);
  return { fontSize, width, gap: 3 };
}

/** The distance between the item's side and its text. */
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

/** The bullets by depth. Items that are nested deeper have the last one. */
const bullets = [circle, circleOutline, square];

/** Stands before a number. Without it the full stop would stand on the wrong side. */
const rightToLeftMark = '\u200f';

/** The bullet or the number of a list item, in the size and colour of its text. */
export function ListMarker(props: ListMarkerProps) {
  const { ordered, indentationLevel, style } = props;
  const { marker } = useColors();
  const { fontSize, width, gap } = getSizes(props);
  const color = getDrawableColor(style.color, style.baseColors?.color?.text, marker);
  // A minimum, since the phone's own text size may make the number larger.
  const box = { minWidth: width, marginEnd: gap };
  const { lineHeight } = getTextSize(style);
  if (ordered) {
    const marginTop = lineHeight ? 0 : getNumberMargin(Boolean(style.fontSize));
    return (
      <View style={[box, styles.number, { marginTop }]}>
        <Text numberOfLines={1} style={{ fontFamily: fonts.serif, color, fontSize, lineHeight }}>
          {`${isRTL() ? rightToLeftMark : ''}${listItemNumber(props)}.`}
        </Text>
      </View>
    );
  }
  const draw = bullets[Math.min(indentationLevel, bullets.length - 1)];
  const marginTop = lineHeight
    ? (lineHeight * getFontScale() - width) / 2
    : (fontSize * getFontScale()) / 2;
  return (
    <View style={[box, { marginTop }]}>
      <Icon icon={draw(width, color)} size={width} />
    </View>
  );
}

const styles = StyleSheet.create({
  // When the bullet lies between two pixels, the edge of the drawing would cut it.
  bullet: { overflow: 'visible' },
  // Numbers of any length end beside the text.
  number: { alignItems: 'flex-end' },
});
