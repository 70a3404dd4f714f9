import { type RefObject, useContext, useEffect, useState } from 'react';
import type { View } from 'react-native';
import { ScrollAreaContext } from './scroll-area';

/** Shares of the screen's height: what has come near goes only when it is farther away. */
const near = 1;
const far = 1.5;
/** Milliseconds without scrolling before anything comes or goes: it would be felt there. */
const rest = 100;
/** Until what is a whole screen away comes: what is on the screen comes first, and not all at once. */
const spread = 500;

/**
 * Whether a view is on the screen or close to it, for what costs too much to have everywhere. A list
 * draws no rows far away, but a row may be long, and the edited one is always drawn.
 */
export function useIsNearScreen(view: RefObject<View | null>): boolean {
  const area = useContext(ScrollAreaContext);
  const [isNear, setNear] = useState(!area);
  useEffect(() => {
    if (!area) return;
    let timer: ReturnType<typeof setTimeout>;
    function look() {
      const { top, height } = area!.getVisiblePart();
      const start = area!.start.current;
      if (!start) return;
      view.current?.measureLayout(start, (_x, y, _width, ownHeight) => {
        const screens = Math.max(y - (top + height), top - (y + ownHeight), 0) / height;
        if (screens > far) setNear(false);
        else if (screens <= near) timer = setTimeout(() => setNear(true), screens * spread);
      });
    }
    function lookSoon() {
      clearTimeout(timer);
      timer = setTimeout(look, rest);
    }
    lookSoon();
    const unsubscribe = area.subscribe(lookSoon);
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [area, view]);
  return isNear;
}
