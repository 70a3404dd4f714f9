import { View } from 'react-native';
import { createStyles } from '@/platform/device';

interface ColumnsPreviewProps {
  /** How much of the row each column takes. */
  readonly columnWidths: readonly number[];
  readonly selectedColumnIndex: number;
}

/** Shows beside a width which column it is of, and how wide the others are. */
export function ColumnsPreview({ columnWidths, selectedColumnIndex }: ColumnsPreviewProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {columnWidths.map((width, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the place is all that a column is here
          key={index}
          style={[
            { flex: width },
            index > 0 && styles.next,
            index === selectedColumnIndex && styles.selected,
          ]}
        />
      ))}
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    width: 48,
    height: 24,
    marginEnd: 12,
    borderWidth: 1,
    borderRadius: 2,
    overflow: 'hidden',
    borderColor: colors.glyphWeak,
  },
  next: { borderStartWidth: 1, borderColor: colors.glyphWeak },
  selected: { backgroundColor: colors.glyphWeak },
}));
