import { type RefObject, useEffect, useState } from 'react';
import type { View, ViewStyle } from 'react-native';
import { afterTouch, getKeyboardHeight } from '@/platform/device';
import type { ScrollArea } from './scroll-area';
import { sheetCover } from './sheet-cover';

/** Milliseconds after a touch that a slow phone's keyboard may still be on its way. */
const keyboardTime = 300;

/**
 * Style for what a list scrolls, whose last view is `end`. After a touch the end of the list may come
 * nearer, or the keyboard may go: all would drop under the finger, as far as the list can't be
 * scrolled on. So it keeps its room there until that is out of sight. What a sheet would cover can be
 * scrolled to above it.
 */
export function useEndRoom(area: ScrollArea, end: RefObject<View | null>): ViewStyle | undefined {
  const [minHeight, setMinHeight] = useState<number>();
  useEffect(() => {
    let isHeld = false;
    let isTouched = false;
    let callOff = () => {};
    let timer: ReturnType<typeof setTimeout>;
    const getVisibleEnd = () => area.getVisiblePart().top + area.getVisiblePart().height;
    const getEnd = () =>
      end.current!.getBoundingClientRect().bottom - area.start.current!.getBoundingClientRect().top;
    function hold(height: number | undefined) {
      isHeld = height !== undefined;
      setMinHeight(height);
    }
    function settle() {
      isTouched = false;
      const needed = Math.max(getVisibleEnd(), getEnd() + sheetCover.getHeight());
      hold(needed > getEnd() + 1 ? needed : undefined);
    }
    const stopListening = [
      area.onTouch(() => {
        const { top, height } = area.getVisiblePart();
        if (!top || getEnd() > getVisibleEnd() + height) return;
        clearTimeout(timer);
        isTouched = true;
        hold(getVisibleEnd() + getKeyboardHeight());
        callOff();
        callOff = afterTouch(() => {
          timer = setTimeout(settle, keyboardTime);
        });
      }),
      sheetCover.subscribe(settle),
      area.subscribe(() => {
        if (isHeld && !isTouched && !sheetCover.getHeight() && getVisibleEnd() <= getEnd())
          hold(undefined);
      }),
    ];
    return () => {
      callOff();
      clearTimeout(timer);
      for (const stop of stopListening) stop();
    };
  }, [area, end]);
  return minHeight === undefined ? undefined : { minHeight };
}
