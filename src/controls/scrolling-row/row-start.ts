import type { ScrollView } from 'react-native';

/** How far a row has been scrolled. A browser counts down where one reads from right to left. */
export const getDistanceFromStart = (x: number, _longest: number): number => Math.abs(x);

export const scrollToStart = (row: ScrollView): void => row.scrollTo({ x: 0, animated: false });
