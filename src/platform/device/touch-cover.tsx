import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { useTimer } from '@/platform';
import { doubleTapTime, getLastTouch, isFingerNear, keyTime, tremble } from './finger';
import { useKeyboardSpace } from './keyboard-space';
import { createListeners } from './subscription';

/** In points: how high the bar is that stands on the keyboard. */
const barHeight = 44;

/** A part of the window. */
interface Area {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

const requests = createListeners<Area>();

/**
 * To be called when what the finger has touched goes, or moves up by itself: for a moment, what comes there
 * takes no touches. A second tap would mean what was there.
 */
export function coverLastTouch(movesUpBy = Infinity): void {
  const place = getLastTouch();
  if (!place) return;
  const size = 2 * tremble;
  const height = Math.min(size, Math.abs(movesUpBy));
  const top = place.y - tremble + (movesUpBy > 0 ? size - height : 0);
  requests.call({ left: place.x - tremble, top, width: size, height });
}

/** Who goes on pressing the key or the button that has closed the keyboard means nothing of what is there now. */
function useCoverWhereKeyboardWas(): void {
  const { height } = useKeyboardSpace();
  const former = useRef(height);
  useEffect(() => {
    const { width, height: bottom } = Dimensions.get('window');
    const top = bottom - former.current;
    const isLeaving = !height && former.current > 0;
    former.current = height;
    if (!isLeaving) return;
    // Nobody but the phone hears of touches on its keyboard.
    if (!isFingerNear()) requests.call({ left: 0, top, width, height: bottom - top });
    else if (getLastTouch()!.y > top - barHeight) coverLastTouch();
  }, [height]);
}

/** Lies over the editor, and keeps touches from the covered part. */
export function TouchCover() {
  const ground = useRef<View>(null);
  const [area, setArea] = useState<Area>();
  const timer = useTimer();
  const uncoverIn = (milliseconds: number) => timer.start(() => setArea(undefined), milliseconds);
  const goOn = () => uncoverIn(keyTime);
  useCoverWhereKeyboardWas();
  const cover = useEffectEvent(({ left, top, ...size }: Area) => {
    const origin = ground.current!.getBoundingClientRect();
    setArea({ ...size, left: left - origin.left, top: top - origin.top });
    uncoverIn(doubleTapTime);
  });
  useEffect(() => {
    const subscription = requests.add(cover);
    return () => subscription.remove();
  }, []);
  return (
    <View pointerEvents="box-none" ref={ground} style={StyleSheet.absoluteFill}>
      {area && (
        <View
          // A browser would take the focus from the text.
          {...{ onMouseDown: (event: MouseEvent) => event.preventDefault() }}
          onPointerDown={goOn}
          onTouchStart={goOn}
          style={[{ position: 'absolute' }, area]}
        />
      )}
    </View>
  );
}
