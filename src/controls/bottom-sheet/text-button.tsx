import { StyleSheet, Text, TouchableOpacity } from 'react-native';

export interface TextButtonProps {
  readonly onPress: () => void;
  readonly text: string;
  readonly color?: string;
  readonly disabled?: boolean;
}

/** For the sides of a sheet's title. */
export const Button = ({ onPress, text, color, disabled }: TextButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={styles.button}
  >
    <Text style={[styles.text, { color }]}>{text}</Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  text: { fontSize: 18, padding: 5 },
});
