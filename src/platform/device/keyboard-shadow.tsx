import { debounce } from 'es-toolkit';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { isFingerNear } from './finger';
import { useKeyboardSpace } from './keyboard-space';

/** In milliseconds. */
const leavingTime = 250;
const pauseBetweenKeys = 350;

/**
 * Lies where a keyboard has just been, if it left because of a key: who goes on pressing that, as one
 * does to delete, means nothing of what has come to light there.
 */
export function KeyboardShadow() {
  const { height } = useKeyboardSpace();
  const lastHeight = useRef(height);
  const [covered, setCovered] = useState(0);
  const [uncoverSoon] = useState(() => debounce(() => setCovered(0), pauseBetweenKeys));
  useEffect(() => {
    setCovered(height || isFingerNear() ? 0 : lastHeight.current);
    lastHeight.current = height;
    const timer = setTimeout(uncoverSoon, leavingTime);
    return () => {
      clearTimeout(timer);
      uncoverSoon.cancel();
    };
  }, [height, uncoverSoon]);
  return (
    covered > 0 && (
      <View
        onPointerDown={uncoverSoon}
        onTouchStart={uncoverSoon}
        style={{ position: 'absolute', bottom: 0, start: 0, end: 0, height: covered }}
      />
    )
  );
}
