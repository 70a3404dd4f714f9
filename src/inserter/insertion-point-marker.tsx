import { StyleSheet, Text, View } from 'react-native';
import { __ } from '@/platform';
import { fonts, usePreferredColorSchemeStyle } from '@/platform/device';

/** Stands where the block that is being picked will go. */
export function InsertionPointMarker({ testID }: { readonly testID?: string }) {
  const line = usePreferredColorSchemeStyle(styles.line, styles.lineDark);
  const label = usePreferredColorSchemeStyle(styles.label, styles.labelDark);
  return (
    <View style={styles.row} testID={testID}>
      <View style={line} />
      <Text style={label}>{__('ADD BLOCK HERE')}</Text>
      <View style={line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  line: { flex: 1, height: 2, backgroundColor: '#0087be' },
  lineDark: { backgroundColor: '#646970' },
  label: {
    fontFamily: fonts.monospace,
    fontSize: 14,
    textAlign: 'center',
    marginHorizontal: 8,
    color: '#87a6bc',
  },
  labelDark: { color: '#a7aaad' },
});
