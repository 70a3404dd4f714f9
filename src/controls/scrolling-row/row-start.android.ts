import type { ScrollView } from 'react-native';
import { isRTL } from '@/platform';

// Android always counts from the left, also where a row starts on the right.
export const getDistanceFromStart = (x: number, longest: number): number =>
  isRTL() ? longest - x : x;

export function scrollToStart(row: ScrollView): void {
  if (isRTL()) row.scrollToEnd({ animated: false });
  else row.scrollTo({ x: 0, animated: false });
}
