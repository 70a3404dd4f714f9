import { useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { onTouch } from '@/platform/device';
import { type Box, type ScrollArea, ScrollAreaContext } from './scroll-area';

/** What a finger has touched stays under it, whatever comes and goes above: the list scrolls along. */
export function useStillTouch(area: ScrollArea): void {
  useEffect(() => {
    let held: { readonly view: Box; top: number } | undefined;
    function follow() {
      // What has gone has no height.
      if (!area.isTouched() || !held?.view.getBoundingClientRect().height) return;
      const movedBy = area.getTop(held.view) - held.top;
      held.top += movedBy;
      if (movedBy) area.scrollBy(movedBy, false);
    }
    const stopListening = [
      onTouch(() => {
        held = undefined;
      }).remove,
      area.onHold((view) => {
        held ??= { view, top: area.getTop(view) };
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
