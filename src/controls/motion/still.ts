import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

/** In milliseconds: the longest time between the two touches of a slow double tap. */
const doubleTap = 350;

/**
 * The style of a view that appears or moves where a finger may be, each time that `place` changes: the
 * second touch of a double tap was meant for what stood there before.
 */
export function useStill(place?: unknown) {
  const [still, setStill] = useState<{ readonly place: unknown }>();
  useEffect(() => {
    const timer = setTimeout(() => setStill({ place }), doubleTap);
    return () => clearTimeout(timer);
  }, [place]);
  return !still || still.place !== place ? styles.untouchable : undefined;
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
