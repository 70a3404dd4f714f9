import { useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { Happening, ScrollArea } from './scroll-area';
import { sheetCover } from './sheet-cover';

/** Of the window's height: about as much as a keyboard or a sheet takes. */
const share = 0.5;

/**
 * Stands at the end of a list while a sheet covers that, or a finger touches the list: rows and the keyboard may go
 * then, and all would drop under the finger. Afterwards, what is out of sight of it goes.
 */
export function RoomBelow({ area }: { readonly area: ScrollArea }) {
  const view = useRef<View>(null);
  const highest = share * useWindowDimensions().height;
  // At once: the list is about to scroll there.
  const isCovered = useSyncExternalStore(
    sheetCover.subscribe,
    () => sheetCover.getEdge() !== undefined,
  );
  const [height, setHeight] = useState(0);
  // It ends with the view that it measures.
  useLayoutEffect(() => {
    function adapt(happening?: Happening | undefined) {
      if (isCovered || happening === 'touched') setHeight(highest);
      if (isCovered || (area.isTouched() && happening !== 'dragged')) return;
      const { top, height, bottomInset } = area.getVisiblePart();
      const inSight = Math.ceil(top + height - bottomInset - area.getTop(view.current!));
      setHeight((former) => Math.max(0, Math.min(former, inSight)));
    }
    adapt();
    const stopListening = [area.subscribe(adapt), area.onHappening(adapt)];
    return () => {
      for (const stop of stopListening) stop();
    };
  }, [area, highest, isCovered]);
  return <View ref={view} collapsable={false} style={{ height: isCovered ? highest : height }} />;
}
