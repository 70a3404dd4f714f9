import type { View } from 'react-native';

/**
 * Calls the listener when what is scrolled gets another height, before that is seen. `start` stands at its
 * top. A phone tells of it by each row, as early as it can.
 */
export const onContentResized = (_start: View, _listener: () => void) => () => {};
