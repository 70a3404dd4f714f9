import { StyleSheet, Text } from 'react-native';
import { Touchable } from '@/platform/device';

export interface TextButtonProps {
  readonly onPress: () => void;
  readonly text: string;
  readonly color?: string;
  readonly disabled?: boolean;
}

/** For the sides of a sheet's title. */
export const Button = ({ onPress, text, color, disabled }: TextButtonProps) => (
  <Touchable
    accessibilityRole="button"
    disabled={disabled}
    fades
    onPress={onPress}
    style={styles.button}
  >
    <Text style={[styles.text, { color }]}>{text}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  text: { fontSize: 18, padding: 5 },
});
