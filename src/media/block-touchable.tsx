import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { keepFocus } from '@/controls';
import { Touchable } from '@/platform/device';

export interface BlockTouchableProps extends Omit<PressableProps, 'style' | 'disabled'> {
  /** Whether the block around it is selected. */
  readonly isSelected: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** What can be pressed of a selected block. Before, a touch goes through it and selects the block. */
export const BlockTouchable = ({ isSelected, style, ...props }: BlockTouchableProps) => (
  <Touchable
    {...keepFocus}
    {...props}
    accessibilityRole={isSelected ? props.accessibilityRole : undefined}
    // In a browser, only what has a role is called by its name.
    role={!isSelected && props.accessibilityLabel ? 'group' : undefined}
    accessible={isSelected}
    disabled={!isSelected}
    focusable={isSelected}
    style={[style, !isSelected && { pointerEvents: 'none' }]}
  />
);
