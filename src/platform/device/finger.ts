import { createListeners, type Subscription } from './subscription';

/** A point of the window. */
export interface Place {
  readonly x: number;
  readonly y: number;
}

/** In milliseconds: the second tap of a double tap comes sooner, even a slow one. */
const doubleTapTime = 500;

let isNear = false;
let timer: ReturnType<typeof setTimeout>;
const touches = createListeners<Place>();
const departures = new Set<() => void>();

function depart(): void {
  isNear = false;
  const waiting = [...departures];
  departures.clear();
  for (const run of waiting) run();
}

/** For those who see all touches: the root view, and a browser's window. */
export const finger = {
  touch(place: Place): void {
    clearTimeout(timer);
    isNear = true;
    touches.call(place);
  },
  leave(): void {
    clearTimeout(timer);
    timer = setTimeout(depart, doubleTapTime);
  },
  /** Whatever was touched has gone. */
  forget(): void {
    clearTimeout(timer);
    depart();
  },
};

/**
 * For a finger that takes something along: what it touched needn't be kept still for it any more. A
 * phone tells so by itself.
 */
export const endTouch = (): void => finger.forget();

/** Tells of every touch before the view that is touched hears of it. */
export const onTouch = (listener: (place: Place) => void): Subscription => touches.add(listener);

/**
 * Runs what moves things on the screen: at once, or as soon as the finger that is there has left and
 * may no longer come back for a double tap. Gives the way to call it off.
 */
export function afterTouch(run: () => void): () => void {
  if (isNear) departures.add(run);
  else run();
  return () => void departures.delete(run);
}
