import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { bottomSheetStyles } from './sheet-styles';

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
    <Text style={[bottomSheetStyles.buttonText, { color }]}>{text}</Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44 },
});
