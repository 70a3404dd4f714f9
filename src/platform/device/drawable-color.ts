import { colord } from 'colord';
import { processColor } from 'react-native';

/**
 * The first of the colours that a phone can draw; the last one is known to be. Posts and themes also
 * have colours in forms that only browsers read: a text would be black then, on black at night.
 */
export function getDrawableColor(...colors: readonly (string | undefined)[]): string {
  for (const color of colors) {
    if (!color) continue;
    if (processColor(color) != null) return color;
    const parsed = colord(color);
    if (parsed.isValid()) return parsed.toHex();
  }
  return colors.at(-1)!;
}
