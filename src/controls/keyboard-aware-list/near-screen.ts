import { type RefObject, useContext, useEffect, useState } from 'react';
import type { View } from 'react-native';
import { ScrollAreaContext } from './scroll-area';

/** Shares of the screen's height: what has come near goes only when it is farther away. */
const near = 1;
const far = 1.5;
/** Scrolling by less changes nothing. */
const step = 0.25;

/**
 * Whether a view is on the screen or close to it, for what costs too much to have everywhere. A list
 * draws no rows far away, but a row may be long, and the edited one is always drawn.
 */
export function useIsNearScreen(view: RefObject<View | null>): boolean {
  const area = useContext(ScrollAreaContext);
  const [isNear, setNear] = useState(!area);
  useEffect(() => {
    if (!area) return;
    let seenTop = Number.NaN;
    function look() {
      const { top, height } = area!.getVisiblePart();
      const start = area!.start.current;
      if (!start || Math.abs(top - seenTop) < step * height) return;
      seenTop = top;
      view.current?.measureLayout(start, (_x, y, _width, ownHeight) => {
        const distance = Math.max(y - (top + height), top - (y + ownHeight));
        setNear((wasNear) => distance < (wasNear ? far : near) * height);
      });
    }
    look();
    return area.subscribe(look);
  }, [area, view]);
  return isNear;
}
