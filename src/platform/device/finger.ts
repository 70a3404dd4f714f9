import { createListeners, type Subscription } from './subscription';

/** A point of the window. */
export interface Place {
  readonly x: number;
  readonly y: number;
}

/** Milliseconds that the second tap of a double tap may take to come, even of a slow one. */
export const doubleTapTime = 500;
/** In points: how far apart two taps on the same thing may be. */
export const tremble = 16;

let isDown = false;
let isNear = false;
let timer: ReturnType<typeof setTimeout>;
const touches = createListeners<Place>();
const departures = new Set<() => void>();

function depart(): void {
  isDown = false;
  isNear = false;
  for (const run of departures) {
    departures.delete(run);
    run();
  }
}

/** Where the finger is. Told by what sees all touches: the root view, and a browser's window. */
export const finger = {
  touch(place: Place): void {
    clearTimeout(timer);
    isDown = true;
    isNear = true;
    touches.call(place);
  },
  leave(): void {
    clearTimeout(timer);
    isDown = false;
    timer = setTimeout(depart, doubleTapTime);
  },
  /** Counts the finger as gone, because what it touched has gone. */
  forget(): void {
    clearTimeout(timer);
    depart();
  },
};

/** Whether the finger is on the screen, which it leaves before it is gone for good. */
export const isFingerDown = (): boolean => isDown;

/** Whether it is there, or may still come back for a double tap. */
export const isFingerNear = (): boolean => isNear;

/**
 * Ends a touch that has begun to drag something: other things may move from then on. A phone tells
 * so by itself, a browser doesn't.
 */
export const endTouch = (): void => finger.forget();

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
