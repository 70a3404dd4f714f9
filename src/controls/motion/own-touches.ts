import type { ViewStyle } from 'react-native';

/** The style of a view that follows the finger itself. A phone leaves its touches alone. */
export const ownTouches: ViewStyle = {};
