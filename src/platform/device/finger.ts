import { callListener } from '@/platform';
import { createListeners, type Subscription } from './subscription';

/** A point of the window. */
export interface Place {
  readonly x: number;
  readonly y: number;
}

/** Milliseconds that the second tap of a double tap may take to come, even of a slow one. */
export const doubleTapTime = 500;
/** Milliseconds between two presses, for somebody who looks at the result before pressing again. */
export const repeatTime = 1500;
/** Milliseconds between two presses of a key that one goes on pressing. */
export const keyTime = 350;
/** In points: how far apart two taps on the same thing may be. */
export const tremble = 16;

let isNear = false;
let last: Place | undefined;
let timer: ReturnType<typeof setTimeout>;
const touches = createListeners<Place>();
const departures = new Set<() => void>();

function depart(): void {
  isNear = false;
  for (const run of departures) {
    departures.delete(run);
    callListener(run);
  }
}

/** Where the finger is. Told by what sees all touches: the root view, and a browser's window. */
export const finger = {
  touch(place: Place): void {
    clearTimeout(timer);
    isNear = true;
    last = place;
    touches.call(place);
  },
  leave(): void {
    clearTimeout(timer);
    timer = setTimeout(depart, doubleTapTime);
  },
};

/** Whether the finger is on the screen, or may still come back for a double tap. */
export const isFingerNear = (): boolean => isNear;

/** Where the finger has touched last. */
export const getLastTouch = (): Place | undefined => last;

/**
 * Counts the finger as gone: what it touched has gone, or is being dragged, and other things may move from
 * then on. A phone tells of a drag by itself, a browser doesn't.
 */
export function endTouch(): void {
  clearTimeout(timer);
  depart();
}

/** Calls the listener at every touch, before the touched view hears of it. */
export const onTouch = (listener: (place: Place) => void): Subscription => touches.add(listener);

/**
 * Runs what moves things on the screen: at once, or as soon as the finger that is there has left
 * and may no longer come back for a double tap. Call what this gives to cancel it.
 */
export function afterTouch(run: () => void): () => void {
  if (isNear) departures.add(run);
  else run();
  return () => void departures.delete(run);
}
