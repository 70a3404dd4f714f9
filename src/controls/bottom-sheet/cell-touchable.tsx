import type { ReactNode } from 'react';
import {
  type AccessibilityProps,
  type PressableProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { isAndroid, Touchable, useColors } from '@/platform/device';
import { keepFocusBesideTexts } from '../button/keep-focus';

export interface CellTouchableProps extends AccessibilityProps {
  readonly onPress?: () => void;
  readonly onLongPress?: () => void;
  readonly disabled?: boolean;
  /** How opaque the row is while it is pressed, on iOS. */
  readonly activeOpacity?: number;
  /** Lets Android's ripple run over the row's edges. */
  readonly borderless?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly children?: ReactNode;
}

/** A row that doesn't speak leaves that to what stands in it, and the focus, too. */
const silent = {
  ...keepFocusBesideTexts,
  accessibilityRole: undefined,
  accessibilityLabel: undefined,
  accessibilityHint: undefined,
  tabIndex: -1,
} as const;

/** What a finger presses of a row: it ripples on Android. */
export function CellTouchable(props: CellTouchableProps) {
  const { onPress, disabled, activeOpacity = 1, borderless = false, style, ...touchable } = props;
  const { pressed: color } = useColors();
  // Nothing that is pressed by itself may stand inside a button, not even inside a disabled one.
  if (!onPress && !props.onLongPress)
    return <View {...touchable} accessibilityRole={undefined} style={style} />;
  const ripple: PressableProps['android_ripple'] = { color, borderless, foreground: borderless };
  return (
    <Touchable
      {...touchable}
      {...(props.accessible === false && silent)}
      android_ripple={ripple}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        style,
        pressed && (isAndroid() ? { backgroundColor: color } : { opacity: activeOpacity }),
      ]}
    />
  );
}
