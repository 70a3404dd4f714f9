import type { AccessibilityProps } from 'react-native';

/** A browser knows pressed buttons and checked radio buttons, but selects neither. */
export const getChoiceProps = (
  isSelected: boolean | undefined,
  role: 'button' | 'radio' = 'button',
): AccessibilityProps => ({
  accessibilityRole: role,
  ...{ [role === 'radio' ? 'aria-checked' : 'aria-pressed']: isSelected },
});
