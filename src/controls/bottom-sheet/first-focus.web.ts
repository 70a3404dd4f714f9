import type { ViewProps, ViewStyle } from 'react-native';

/**
 * A browser gives the focus to the first that takes it in what has opened. That is to be the sheet:
 * a frame around its first row would look as if that was chosen.
 */
export const firstFocus: Pick<ViewProps, 'style' | 'tabIndex'> = {
  tabIndex: 0,
  style: { outlineStyle: 'none' } as unknown as ViewStyle,
};
