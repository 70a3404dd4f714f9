import { StyleSheet, type ViewStyle } from 'react-native';
import { column } from './column';

const styles = StyleSheet.create({
  wrapping: { flexDirection: 'row', flexWrap: 'wrap' },
  left: { justifyContent: 'flex-start' },
  center: { justifyContent: 'center' },
  right: { justifyContent: 'flex-end' },
  overflowing: { overflow: 'visible' },
  row: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'stretch',
    overflow: 'visible',
    width: '100%',
  },
  spread: { justifyContent: 'space-evenly' },
});

const alignments: Readonly<Record<string, ViewStyle | undefined>> = {
  left: styles.left,
  center: styles.center,
  right: styles.right,
};

/** Of a list inside a container. */
export const getNestedListStyle = (isStackedHorizontally: boolean, alignment = '') => [
  isStackedHorizontally && styles.wrapping,
  alignments[alignment],
  styles.overflowing,
];

/** Of the room in which the blocks stand. */
export const getContentStyle = (isRow: boolean, isWide: boolean, isSpread: boolean) => [
  isRow ? styles.row : column,
  isWide && (isSpread ? styles.spread : styles.center),
];
