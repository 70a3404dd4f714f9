import { useEffect, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { tremble } from '@/platform/device';
import type { ScrollArea } from './scroll-area';

/** In milliseconds: as long as the list slides, and a little more. */
const time = 500;

/**
 * Covers what comes to where the finger has been when the list scrolls by itself after a touch: a slow
 * second tap on a word shouldn't put the caret into another one.
 */
export function TouchShield({ area }: { readonly area: ScrollArea }) {
  const [place, setPlace] = useState<ViewStyle>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const stopListening = area.onScroll(({ top: target, slides }) => {
      const touched = area.getTouchedPlace();
      // From a keyboard, blocks are chosen without a finger.
      if (!touched || !slides) return;
      const distance = target - area.getScrolled();
      const { x, y } = touched;
      const top = distance > 0 ? y + tremble : y + distance - tremble;
      setPlace({ left: x - tremble, top, height: Math.abs(distance) });
      clearTimeout(timer);
      timer = setTimeout(() => setPlace(undefined), time);
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [area]);
  return (
    place && <View style={[{ position: 'absolute', zIndex: 10, width: 2 * tremble }, place]} />
  );
}
