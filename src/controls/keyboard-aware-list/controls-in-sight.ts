import { useCallback, useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { afterTouch } from '@/platform/device';
import { revealControls } from './reveal-controls';
import { afterMeasuring, ScrollAreaContext } from './scroll-area';

/** Of the text above the controls, its last line should be seen with them. */
const lineHeight = 48;

/**
 * For controls that stand under the edited text: the list shows them, too, when they appear and when
 * the keyboard comes. Those that have moved on to another position stay in reach: whoever moves a
 * block goes on doing so.
 */
export function useControlsInSight(position: number) {
  const controls = useRef<View>(null);
  const area = useContext(ScrollAreaContext);
  const seenAt = useRef(position);
  const show = useCallback(
    (isDue: (top: number) => boolean) => {
      const start = area?.start.current;
      if (!start) return;
      controls.current?.measureLayout(start, (_x, y, _width, height) => {
        const part = { top: y - lineHeight, height: height + lineHeight };
        if (isDue(part.top)) area.reveal(part);
      });
    },
    [area],
  );
  useEffect(() => {
    if (position === seenAt.current) return;
    seenAt.current = position;
    return afterMeasuring(() => show(() => true));
  }, [show, position]);
  useEffect(() => {
    function reveal() {
      revealControls(controls.current);
      // A bar may have come over the text with them.
      const { top = 0, topInset = 0 } = area?.getVisiblePart() ?? {};
      if (topInset) show((lineTop) => lineTop < top + topInset);
    }
    let callOff = afterTouch(reveal);
    let height = area?.getVisiblePart().height;
    const unsubscribe = area?.subscribe(() => {
      if (area.getVisiblePart().height === height) return;
      height = area.getVisiblePart().height;
      callOff();
      // The caret goes first.
      queueMicrotask(() => {
        callOff = afterTouch(reveal);
      });
    });
    return () => {
      callOff();
      unsubscribe?.();
    };
  }, [area, show]);
  return controls;
}
