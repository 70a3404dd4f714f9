import { Text, View, type ViewProps } from 'react-native';
import { inCapitals } from '@/platform';
import { createStyles } from '@/platform/device';

interface LineWithLabelProps extends ViewProps {
  readonly label: string;
}

/** A line across the post that says what happens there. */
export function LineWithLabel({ label, ...view }: LineWithLabelProps) {
  const styles = useStyles();
  return (
    <View {...view} style={styles.row}>
      <View style={styles.line} />
      <Text style={styles.label}>{inCapitals(label)}</Text>
      <View style={styles.line} />
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  line: { flex: 1, minWidth: 24, height: 2, backgroundColor: colors.rule },
  label: { flexShrink: 1, textAlign: 'center', color: colors.textWeak },
}));
