import { useEffect } from 'react';
import type { ViewProps } from 'react-native';
import { finger } from './finger';
import { getKeyboardHeight } from './keyboard-space';
import { beginTouch, isNewcomer } from './newcomers';
import './finger-watcher.css';

/** What the finger has touched, and whether that counts. */
let touched: Node | undefined;
let counts = true;

/** A phone's keyboard keeps its touches to itself. */
const isOnKeyboard = ({ clientY }: PointerEvent) =>
  clientY >= window.innerHeight - getKeyboardHeight();

function begin(event: PointerEvent): void {
  const { clientX: x, clientY: y, target, timeStamp } = event;
  touched = target as Node;
  counts = isOnKeyboard(event) || beginTouch({ x, y }, target, timeStamp);
}

function end(event: PointerEvent): void {
  if (!isOnKeyboard(event)) finger.leave();
}

/** A browser presses what stands there when the finger leaves, a phone what it has touched. */
function isTouched(target: Node): boolean {
  if (!touched?.isConnected) return !isNewcomer(target);
  return touched.contains(target) || target.contains(touched);
}

/** Withholds an event that doesn't count. */
function sift(event: UIEvent): void {
  const { type, detail, target } = event;
  // Enter clicks, too.
  if (type === 'click' && !detail) return;
  if (type === 'click' || type === 'mousedown') counts &&= isTouched(target as Node);
  if (counts) return;
  event.stopPropagation();
  // The text would lose the caret, but scrolling goes on.
  if (!type.startsWith('touch')) event.preventDefault();
}

const listeners: Readonly<Record<string, (event: any) => void>> = {
  pointerdown: begin,
  pointerup: end,
  pointercancel: end,
  touchstart: sift,
  touchmove: sift,
  touchend: sift,
  touchcancel: sift,
  mousedown: sift,
  mouseup: sift,
  click: sift,
};

/**
 * Tells where the finger is, and keeps from the editor what it doesn't mean. Listens to the window, which
 * also sees touches on dialogs: a browser draws these beside the editor.
 */
export function useFingerWatcher(): ViewProps {
  useEffect(() => {
    const leaving = new AbortController();
    for (const [name, listener] of Object.entries(listeners))
      window.addEventListener(name, listener, { capture: true, signal: leaving.signal });
    return () => leaving.abort();
  }, []);
  return {};
}
