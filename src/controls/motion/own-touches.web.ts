import type { ViewStyle } from 'react-native';

/** A browser would scroll, and take the touch away. */
export const ownTouches = { touchAction: 'none', userSelect: 'none' } as ViewStyle;
