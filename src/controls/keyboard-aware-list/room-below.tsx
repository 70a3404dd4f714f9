import { useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { ScrollArea } from './scroll-area';
import { sheetCover } from './sheet-cover';

/** Of the window's height: about as much as a keyboard or a sheet takes. */
const share = 0.5;

/**
 * Stands at the end of a list while a sheet covers that, or a finger touches the list: rows and the keyboard may go
 * then, and all would drop under the finger. What one sees of it afterwards stays until it is scrolled away; but a
 * finger that drags can't pull itself into it.
 */
export function RoomBelow({ area }: { readonly area: ScrollArea }) {
  const view = useRef<View>(null);
  const highest = share * useWindowDimensions().height;
  /** Without need. */
  const [height, setHeight] = useState(0);
  const [isTouched, setTouched] = useState(false);
  const isCovered = useSyncExternalStore(
    sheetCover.subscribe,
    () => sheetCover.getEdge() !== undefined,
  );
  const isNeeded = isTouched || isCovered;
  useLayoutEffect(
    () =>
      area.onHappening((happening) => {
        if (happening === 'touched') setTouched(true);
        if (happening === 'dragged' || happening === 'released') setTouched(false);
        if (happening === 'released' && isTouched) setHeight(highest);
      }),
    [area, highest, isTouched],
  );
  useLayoutEffect(() => (isCovered ? () => setHeight(highest) : undefined), [highest, isCovered]);
  // It ends with the view that it measures.
  useLayoutEffect(() => {
    if (isNeeded) return;
    function cut() {
      const { top, height, bottomInset } = area.getVisiblePart();
      const inSight = Math.ceil(top + height - bottomInset - area.getTop(view.current!));
      setHeight((height) => Math.max(0, Math.min(height, inSight)));
    }
    cut();
    return area.subscribe(cut);
  }, [area, isNeeded]);
  return <View ref={view} collapsable={false} style={{ height: isNeeded ? highest : height }} />;
}
