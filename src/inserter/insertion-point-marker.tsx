import { Text, View } from 'react-native';
import { sheetCover, useControlsInSight } from '@/controls';
import { __ } from '@/platform';
import { createStyles, fonts } from '@/platform/device';

/** Only the list of blocks may have the post scroll there, and only where it leaves room to see it. */
const getReach = () => (sheetCover.getEdge() === undefined ? -Infinity : Infinity);

/** Stands where the block that is being picked will go. */
export function InsertionPointMarker({ testID }: { readonly testID?: string }) {
  const styles = useStyles();
  return (
    <View {...useControlsInSight(getReach)} style={styles.row} testID={testID}>
      <View style={styles.line} />
      <Text style={styles.label}>{__('ADD BLOCK HERE')}</Text>
      <View style={styles.line} />
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  line: { flex: 1, height: 2, backgroundColor: colors.insertion },
  label: {
    fontFamily: fonts.monospace,
    fontSize: 14,
    textAlign: 'center',
    marginHorizontal: 8,
    color: colors.insertionText,
  },
}));
