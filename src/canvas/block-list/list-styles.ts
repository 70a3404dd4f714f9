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

/** For a list inside a container. */
export const nestedListStyle = styles.overflowing;

interface ContentLook {
  /** The blocks stand in one line, each as high as the others. */
  readonly horizontal?: boolean;
  /** The blocks stand beside one another, as many as fit in a line. */
  readonly isWrapping: boolean;
  /** Where the blocks of a line stand. */
  readonly horizontalAlignment?: string;
  readonly isWide: boolean;
  readonly isSpread: boolean;
}

/** For the room in which the blocks stand. */
export function getContentStyle(look: ContentLook) {
  const { horizontal, isWrapping, horizontalAlignment = '', isWide, isSpread } = look;
  if (isWrapping && !horizontal) return [styles.wrapping, alignments[horizontalAlignment]];
  return [
    horizontal ? styles.row : column,
    isWrapping && styles.wrapping,
    isWide && (isSpread ? styles.spread : styles.center),
  ];
}
