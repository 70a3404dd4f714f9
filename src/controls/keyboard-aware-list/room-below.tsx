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
  const isCovered = useSyncExternalStore(
    sheetCover.subscribe,
    () => sheetCover.getEdge() !== undefined,
  );
  const [height, setHeight] = useState(0);
  /** How high it may be without need. */
  const most = useRef(0);
  // It ends with the view that it measures.
  useLayoutEffect(() => {
    let isNeeded = isCovered;
    function adapt() {
      const { top, height, bottomInset } = area.getVisiblePart();
      const inSight = Math.ceil(top + height - bottomInset - area.getTop(view.current!));
      if (!isNeeded) most.current = Math.max(0, Math.min(most.current, inSight));
      setHeight(isNeeded ? highest : most.current);
    }
    function leave() {
      if (isNeeded) most.current = highest;
    }
    adapt();
    const stopListening = [
      leave,
      area.subscribe(adapt),
      area.onHappening((happening) => {
        if (happening === 'released') leave();
        else if (happening !== 'touched' && happening !== 'dragged') return;
        isNeeded = isCovered || happening === 'touched';
        adapt();
      }),
    ];
    return () => {
      for (const stop of stopListening) stop();
    };
  }, [area, highest, isCovered]);
  return <View ref={view} collapsable={false} style={{ height }} />;
}
