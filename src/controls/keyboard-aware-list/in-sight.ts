import { useContext, useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent, View } from 'react-native';
import { getLastTouch, ignoreTouches, isFingerNear, isTextFocused } from '@/platform/device';
import { type FollowedControl, ScrollAreaContext } from './scroll-area';

/** Properties for a view that the list keeps under the finger that touches it. */
export function useHold() {
  const view = useRef<View>(null);
  const area = useContext(ScrollAreaContext);
  return {
    ref: view,
    onPointerDown: () => area?.hold(view.current!),
    onTouchStart: (event: GestureResponderEvent) => area?.hold(view.current!, event),
  };
}

/**
 * Properties for the view of controls that go with what is edited: the list scrolls there, too, as far as
 * they are in reach, and keeps them under the finger that presses them.
 */
export function useControlsInSight(getReach: FollowedControl['getReach']) {
  const held = useHold();
  const view = held.ref;
  const area = useContext(ScrollAreaContext);
  useLayoutEffect(() => {
    if (!area) return;
    const control = { view, getReach, touch: area.isTouched() ? getLastTouch() : undefined };
    // A key has brought them: a finger may be on its way to the text that was there.
    if (isTextFocused() && getLastTouch() && !isFingerNear()) ignoreTouches(view.current!);
    area.controls.add(control);
    area.tell('resized');
    return () => void area.controls.delete(control);
  }, [area, getReach, view]);
  return held;
}

/**
 * For what stands at the edited block alone. The list shows that when it becomes the edited one, when it
 * has another position, and when `occasion` is followed by another.
 */
export function useBlockInSight(position: number, occasion: unknown): void {
  const area = useContext(ScrollAreaContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each is a reason to look.
  useLayoutEffect(() => area?.tell('chosen'), [area, occasion]);
  const known = useRef(position);
  useLayoutEffect(() => {
    if (position !== known.current) area?.tell('moved');
    known.current = position;
  }, [area, position]);
}
