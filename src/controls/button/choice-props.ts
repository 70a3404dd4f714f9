import type { PressableProps } from 'react-native';

/** What a screen reader hears of a button that is one of several to choose from. */
export const getChoiceProps = (isSelected: boolean): PressableProps => ({
  accessibilityRole: 'button',
  accessibilityState: { selected: isSelected },
  ...{ 'aria-pressed': isSelected },
});
