import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimer } from '@/platform';
import { doubleTapTime, isFingerNear, onTouch, type Place, tremble } from './finger';
import { createListeners } from './subscription';

let touched: Place | undefined;
onTouch((place) => {
  touched = place;
});

const departures = createListeners();

/**
 * For all that lies over the post: once it goes, or begins to slide away, the second tap of a double tap on
 * it means nothing that is below.
 */
export function useFingerShadow(isThere = true): void {
  useLayoutEffect(() => (isThere ? () => departures.call() : undefined), [isThere]);
}

/** Covers the place of the last touch for a moment after what was touched there has gone. */
export function FingerShadow() {
  const ground = useRef<View>(null);
  const [place, setPlace] = useState<Place>();
  const timer = useTimer();
  useEffect(() => {
    const subscription = departures.add(() => {
      if (!touched || !isFingerNear()) return;
      const { left, top } = ground.current!.getBoundingClientRect();
      setPlace({ x: touched.x - left, y: touched.y - top });
      timer.start(() => setPlace(undefined), doubleTapTime);
    });
    return () => subscription.remove();
  }, [timer]);
  return (
    <View pointerEvents="box-none" ref={ground} style={StyleSheet.absoluteFill}>
      {place && (
        <View
          // A browser would take the focus from the text.
          {...{ onMouseDown: (event: MouseEvent) => event.preventDefault() }}
          style={[styles.cover, { left: place.x - tremble, top: place.y - tremble }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', width: 2 * tremble, height: 2 * tremble },
});
