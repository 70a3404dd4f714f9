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
export const nestedListStyle = styles.overflowing;

interface ContentLook {
  /** As high as one another where they stand in one line. */
  readonly horizontal?: boolean;
  /** As many beside one another as fit, then on the next line. */
  readonly isWrapping: boolean;
  /** Where they stand in it. */
  readonly horizontalAlignment?: string;
  readonly isWide: boolean;
  readonly isSpread: boolean;
}

/** Of the room in which the blocks stand. */
export function getContentStyle(look: ContentLook) {
  const { horizontal, isWrapping, horizontalAlignment = '', isWide, isSpread } = look;
  if (isWrapping && !horizontal) return [styles.wrapping, alignments[horizontalAlignment]];
  return [
    horizontal ? styles.row : column,
    isWrapping && styles.wrapping,
    isWide && (isSpread ? styles.spread : styles.center),
  ];
}
