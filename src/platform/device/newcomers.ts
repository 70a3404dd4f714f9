import type { View } from 'react-native';
import {
  doubleTapTime,
  finger,
  getLastTouch,
  isFingerNear,
  keyTime,
  type Place,
  tremble,
} from './finger';

/** Something to press. Its own view registers it. */
interface Control {
  readonly view: View;
  /** Tells that it is the same button when a bar draws it anew while it is used. */
  readonly name?: string;
}

const controls = new Set<Control>();

/** Registers a control; call what this gives when the control goes. */
export function addControl(control: Control): () => void {
  controls.add(control);
  return () => void controls.delete(control);
}

/** When the last touch that counted was, by its own clock, and what was around it. */
let time = 0;
let known: readonly Control[] = [];

function isAround({ view }: Control, place: Place | undefined): boolean {
  if (!place) return false;
  const { left, right, top, bottom } = view.getBoundingClientRect();
  const isBeside = place.x < left - tremble || place.x > right + tremble;
  return !isBeside && place.y > top - tremble && place.y < bottom + tremble;
}

const isKnown = ({ view, name }: Control): boolean =>
  known.some((control) => control.view === view || (name && control.name === name));

/** Whether something belongs to a control that has come to the finger since then. */
export const isNewcomer = (touched: unknown): boolean =>
  [...controls].some(
    (control) =>
      control.view.contains(touched as View) &&
      !isKnown(control) &&
      isAround(control, getLastTouch()),
  );

let ignored: View | undefined;

/**
 * Has all in a view ignore touches for a moment: a key has brought it, and a finger may be on its way to
 * what was there.
 */
export function ignoreTouches(view: View): void {
  ignored = view;
  const heed = () => {
    if (ignored === view) ignored = undefined;
  };
  // A busy phone shows it only then.
  requestAnimationFrame(() => setTimeout(heed, keyTime));
}

/**
 * To be called at every touch, with when it was: a busy phone tells of it later. Answers whether it
 * counts: the second tap of a double tap means what was there at the first one.
 */
export function beginTouch(place: Place, touched: unknown, now: number): boolean {
  const isSecond = isFingerNear() && now - time < doubleTapTime;
  const counts = !(isSecond && isNewcomer(touched)) && !ignored?.contains(touched as View);
  if (counts) {
    time = now;
    known = [...controls].filter((control) => isAround(control, place));
  }
  finger.touch(place);
  return counts;
}
