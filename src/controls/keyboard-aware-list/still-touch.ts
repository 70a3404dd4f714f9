import { useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { onTouch } from '@/platform/device';
import { type Box, type ScrollArea, ScrollAreaContext } from './scroll-area';

/** What a finger has touched stays under it, whatever comes and goes above: the list scrolls along. */
export function useStillTouch(area: ScrollArea): void {
  useEffect(() => {
    /** What is touched, and how far below what the list keeps still by itself. */
    let held: { readonly view: Box; readonly still: Box; top: number } | undefined;
    const getTop = (view: Box, still: Box) =>
      view.getBoundingClientRect().top - still.getBoundingClientRect().top;
    function follow() {
      // What has gone has no height.
      if (!area.isTouched() || !held?.view.getBoundingClientRect().height) return;
      const movedBy = getTop(held.view, held.still) - held.top;
      held.top += movedBy;
      if (movedBy) area.scrollBy(movedBy, false);
    }
    const stopListening = [
      onTouch(() => {
        held = undefined;
      }).remove,
      area.onHold((view) => {
        held = undefined;
        if (!view) return;
        const start = area.start.current!;
        const rows = [...start.parentElement!.children];
        const row = rows.find((row) => row.contains(view as View))!;
        const still = area.keepsRows() ? row : start;
        held = { view, still, top: getTop(view, still) };
      }),
      area.onHappening(follow),
    ];
    return () => {
      for (const stop of stopListening) stop();
    };
  }, [area]);
}

/** Properties for a view that the list keeps under the finger that touches it. */
export function useHold() {
  const view = useRef<View>(null);
  const area = useContext(ScrollAreaContext);
  const hold = () => area?.hold(view.current!);
  return { ref: view, onPointerDown: hold, onTouchStart: hold };
}
