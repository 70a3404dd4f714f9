import { debounce } from 'es-toolkit';
import { useEffect, useRef, useState } from 'react';
import { Dimensions, View, type ViewStyle } from 'react-native';
import { isFingerNear, onTouch, type Place, tremble } from './finger';
import { useKeyboardSpace } from './keyboard-space';

/** In milliseconds. */
const leavingTime = 250;
const pauseBetweenKeys = 350;

/** In points: how high the bar is that stands on the keyboard. */
const barHeight = 44;

/**
 * What has come to light where a keyboard was, and doesn't take touches yet: all of it after a key, or
 * what is under a finger that has pressed a button on the bar. Other touches have nothing to do with that.
 */
function getCover(height: number, touched: Place | undefined): ViewStyle | undefined {
  if (!isFingerNear()) return { start: 0, end: 0, height };
  const bar = height + barHeight;
  const isOnBar = touched && touched.y > Dimensions.get('window').height - bar;
  return isOnBar ? { left: touched.x - tremble, width: 2 * tremble, height: bar } : undefined;
}

/**
 * Lies where a keyboard has just been: who goes on pressing the key or the button that has closed it, as one
 * does to delete, means nothing of what is there now.
 */
export function KeyboardShadow() {
  const { height } = useKeyboardSpace();
  const lastHeight = useRef(height);
  const touched = useRef<Place>(undefined);
  const [cover, setCover] = useState<ViewStyle>();
  const [uncoverSoon] = useState(() => debounce(() => setCover(undefined), pauseBetweenKeys));
  useEffect(() => {
    const subscription = onTouch((place) => {
      touched.current = place;
    });
    return () => subscription.remove();
  }, []);
  useEffect(() => {
    const isLeaving = !height && lastHeight.current > 0;
    setCover(isLeaving ? getCover(lastHeight.current, touched.current) : undefined);
    lastHeight.current = height;
    const timer = setTimeout(uncoverSoon, leavingTime);
    return () => {
      clearTimeout(timer);
      uncoverSoon.cancel();
    };
  }, [height, uncoverSoon]);
  return (
    cover && (
      <View
        onPointerDown={uncoverSoon}
        onTouchStart={uncoverSoon}
        style={[{ position: 'absolute', bottom: 0 }, cover]}
      />
    )
  );
}
