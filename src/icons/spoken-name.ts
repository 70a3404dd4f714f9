import type { SvgProps } from 'react-native-svg';

/**
 * Properties that have a screen reader say the name of a drawing, and leave out a drawing without
 * one.
 */
export const getSpokenName = (name?: string): SvgProps =>
  name ? { accessible: true, accessibilityRole: 'image', accessibilityLabel: name } : {};
