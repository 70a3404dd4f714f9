import { StyleSheet, Text, View } from 'react-native';
import { fonts } from '@/platform/device';

interface HintWidthProps {
  readonly hint: string;
  readonly onMeasure: (width: number) => void;
}

/** Measures, out of sight, how much room a hint needs in a field that is as wide as its text. */
export const HintWidth = ({ hint, onMeasure }: HintWidthProps) => (
  <View aria-hidden style={styles.hidden}>
    <View style={styles.room}>
      <Text
        numberOfLines={1}
        // A browser rounds it, perhaps down.
        onLayout={({ nativeEvent }) => onMeasure(Math.ceil(nativeEvent.layout.width) + 1)}
        style={styles.hint}
      >
        {hint}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
  // A text gets no wider than what is around it.
  room: { width: 1000, alignItems: 'flex-start' },
  hint: { fontFamily: fonts.serif, fontSize: 16 },
});
