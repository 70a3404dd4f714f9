import type { AccessibilityProps } from 'react-native';

/** What a screen reader hears of something to press that is on or off, or one of several. */
export const getChoiceProps = (
  isSelected: boolean | undefined,
  role: 'button' | 'radio' = 'button',
): AccessibilityProps => ({ accessibilityRole: role, 'aria-selected': isSelected });
