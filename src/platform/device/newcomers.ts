import type { View } from 'react-native';
import { afterTouch, finger, isFingerDown, onTouch, type Place, tremble } from './finger';

/** Something to press. Its own view registers it. */
interface Control {
  readonly view: View;
  /** Tells that it is the same button when a bar draws it anew while it is used. */
  readonly name?: string;
  /** Has the control ignore touches, or take them again. */
  readonly setNew: (isNew: boolean) => void;
}

const controls = new Set<Control>();

/** What was around the finger at one moment. */
interface Look {
  readonly time: number;
  readonly place: Place;
  readonly views: ReadonlySet<View>;
  readonly names: ReadonlySet<string | undefined>;
}

let looks: readonly Look[] = [];
let looking: ReturnType<typeof setInterval>;
let end: ReturnType<typeof setTimeout>;

/** Milliseconds that a control ignores the finger. `interval` is how often we look for new ones. */
const shyTime = 350;
const interval = 50;

const isAround = ({ left, right, top, bottom }: DOMRect, { x, y }: Place): boolean =>
  x > left - tremble && x < right + tremble && y > top - tremble && y < bottom + tremble;

/** Whether a control has only just appeared or moved to where a finger was already. */
function isNewcomer({ view, name }: Control): boolean {
  const isMissing = ({ views, names }: Look) => !views.has(view) && !(name && names.has(name));
  const missing = looks.filter(isMissing);
  if (!missing.length) return false;
  const box = view.getBoundingClientRect();
  return missing.some(({ place }) => isAround(box, place));
}

function lookAround(time: number, place: Place): Look {
  const around = [...controls].filter(({ view }) => isAround(view.getBoundingClientRect(), place));
  const views = new Set(around.map(({ view }) => view));
  return { time, place, views, names: new Set(around.map(({ name }) => name)) };
}

function look(place: Place): void {
  const time = performance.now();
  // What was seen was there until the next look, which a busy phone takes late.
  const recent = looks.filter((_look, at) => time - (looks[at + 1]?.time ?? time) < shyTime);
  // For a finger that rests, all is new that wasn't there when it came, however long it stays.
  const isResting = isFingerDown() && recent.at(-1)?.place === place;
  looks = isResting ? recent : [...recent, lookAround(time, place)];
  for (const control of controls) control.setNew(isNewcomer(control));
}

function stop(): void {
  clearInterval(looking);
  looks = [];
  for (const { setNew } of controls) setNew(false);
}

/** Looks on for a while after the finger has gone, since some things move only then. */
function stopLater(): void {
  end = setTimeout(stop, shyTime);
}

onTouch((place) => {
  clearInterval(looking);
  clearTimeout(end);
  look(place);
  looking = setInterval(look, interval, place);
  afterTouch(stopLater);
});

/**
 * Takes everything as known when a screen closes: the next one has nothing to do with where the
 * finger was.
 */
export function forgetTouches(): void {
  finger.forget();
  clearTimeout(end);
  stop();
}

/** Registers a control; call what this gives when the control goes. */
export function addControl(control: Control): () => void {
  controls.add(control);
  if (isNewcomer(control)) control.setNew(true);
  return () => void controls.delete(control);
}
