import type { ViewStyle } from 'react-native';

/** How rows stand one below the other. */
export const column: ViewStyle = {};
