import { type StyleProp, View, type ViewStyle } from 'react-native';

export interface SpinnerProps {
  /** Percent. */
  readonly progress?: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
}

/** A thin bar that grows over a medium while it uploads. */
export const Spinner = ({ progress = 0, style, testID }: SpinnerProps) => (
  <View
    accessibilityRole="progressbar"
    accessibilityValue={{ min: 0, max: 100, now: progress }}
    style={[{ width: `${progress}%`, height: 6, backgroundColor: '#0087be' }, style]}
    testID={testID}
  />
);
