import { createRef, useEffect, useState } from 'react';
import { View } from 'react-native';
import { onTouch, tremble } from './finger';

export const touchedPlace = createRef<View>();

/**
 * Stands where a finger has touched last: an iPad's lists point to it. What was touched may have gone when the list
 * opens, and one that points to nothing ends the application.
 */
export function TouchedPlace() {
  const [{ left, top }, setPlace] = useState({ left: 0, top: 0 });
  useEffect(() => {
    const subscription = onTouch(({ x, y }) => {
      const origin = touchedPlace.current!.parentElement!.getBoundingClientRect();
      setPlace({ left: x - tremble - origin.left, top: y - tremble - origin.top });
    });
    return () => subscription.remove();
  }, []);
  const size = 2 * tremble;
  return (
    <View
      ref={touchedPlace}
      collapsable={false}
      pointerEvents="none"
      style={{ position: 'absolute', left, top, width: size, height: size }}
    />
  );
}
