import { StyleSheet, View, type ViewProps } from 'react-native';
import { isRTL } from '@/platform';

/**
 * Lays out what is inside in the direction in which the interface's language is read: rows, and all
 * that says start and end.
 */
export const ReadingDirection = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[style, isRTL() ? styles.fromRight : styles.fromLeft]} />
);

const styles = StyleSheet.create({
  fromLeft: { direction: 'ltr' },
  fromRight: { direction: 'rtl' },
});
