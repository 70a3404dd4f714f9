import { type PointerEvent, useEffect, useRef } from 'react';
import { endTouch } from '@/platform/device';
import type { HoldAreaProps } from './hold-area';
import { getHoldTime } from './hold-time';

/** In points: a finger that goes farther scrolls or swipes. */
const tremble = 10;

/** What a browser would do with a finger that rests, moves or leaves: menus, words, scrolling, taps. */
const ownReactions = ['contextmenu', 'selectstart', 'touchmove', 'touchend', 'click'];

/** The phones' gestures would also take keys and the mouse's selecting from the texts in it. */
export function HoldArea(props: HoldAreaProps) {
  const { canHold, onHold, onMove, onRelease, testID, children } = props;
  const area = useRef<HTMLDivElement>(null);
  const isHeld = useRef(false);
  useEffect(() => {
    const leaving = new AbortController();
    function prevent(event: Event) {
      if (!isHeld.current) return;
      event.preventDefault();
      event.stopPropagation();
    }
    // There from the start: at the first touch, a browser settles whether it has to ask.
    for (const name of ownReactions)
      area.current!.addEventListener(name, prevent, {
        capture: true,
        passive: false,
        signal: leaving.signal,
      });
    return () => leaving.abort();
  }, []);

  function touch(event: PointerEvent<HTMLDivElement>) {
    const { pointerId, currentTarget, target } = event;
    if (isHeld.current || event.button || !currentTarget.contains(target as Element)) return;
    if (!canHold(event)) return;

    const { left, top } = currentTarget.getBoundingClientRect();
    const start = { x: event.clientX - left, y: event.clientY - top };
    const leaving = new AbortController();
    const timer = setTimeout(() => {
      isHeld.current = true;
      endTouch();
      onHold(start.x, start.y);
    }, getHoldTime());

    function move({ clientX, clientY }: globalThis.PointerEvent) {
      const [x, y] = [clientX - left, clientY - top];
      if (isHeld.current) onMove(x, y);
      else if (Math.hypot(x - start.x, y - start.y) > tremble) leave();
    }
    function leave() {
      clearTimeout(timer);
      leaving.abort();
      if (!isHeld.current) return;
      onRelease();
      // The browser's own reaction is still to come.
      setTimeout(() => {
        isHeld.current = false;
      });
    }
    for (const [name, react] of Object.entries({
      pointermove: move,
      pointerup: leave,
      pointercancel: leave,
    }))
      window.addEventListener(
        name,
        (event) => {
          if ((event as globalThis.PointerEvent).pointerId === pointerId)
            react(event as globalThis.PointerEvent);
        },
        { capture: true, signal: leaving.signal },
      );
  }
  return (
    <div ref={area} data-testid={testID} onPointerDown={touch} style={style}>
      {children}
    </div>
  );
}

const style = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 } as const;
