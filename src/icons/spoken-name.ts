import type { SvgProps } from 'react-native-svg';

/** What has a screen reader say the name of a drawing, and leave out one without. */
export const getSpokenName = (name?: string): SvgProps =>
  name ? { accessible: true, accessibilityRole: 'image', accessibilityLabel: name } : {};
