import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useColors } from '@/platform/device';

export interface SpinnerProps {
  /** What a screen reader says is going on. */
  readonly label?: string;
  /** Percent. */
  readonly progress?: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
}

/** A thin bar that grows over a medium while it uploads. */
export const Spinner = ({ label, progress = 0, style, testID }: SpinnerProps) => (
  <View
    accessibilityLabel={label}
    accessibilityRole="progressbar"
    accessibilityValue={{ min: 0, max: 100, now: Math.round(progress) }}
    style={[{ width: `${progress}%`, height: 6, backgroundColor: useColors().accent }, style]}
    testID={testID}
  />
);
