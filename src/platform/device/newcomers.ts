import type { View } from 'react-native';
import { afterTouch, finger, onTouch, type Place } from './finger';

/** Something to press, as its own view tells of it. */
interface Control {
  readonly view: View;
  /** A bar may draw the same button anew while it is used: it is known by its name then. */
  readonly name?: string;
  /** Has it take no touches, or take them again. */
  readonly setNew: (isNew: boolean) => void;
}

const controls = new Set<Control>();

/** What was around the finger at a moment. */
interface Look {
  readonly time: number;
  readonly place: Place;
  readonly views: ReadonlySet<View>;
  readonly names: ReadonlySet<string | undefined>;
}

let looks: readonly Look[] = [];
let looking: ReturnType<typeof setInterval>;
let end: ReturnType<typeof setTimeout>;

/** Milliseconds: how long a control ignores the finger, and how often we look for new ones. */
const shyTime = 350;
const interval = 50;
/** In points: two taps on the same thing may be that far apart. */
const tremble = 16;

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

function look(place: Place): void {
  const time = performance.now();
  const around = [...controls].filter(({ view }) => isAround(view.getBoundingClientRect(), place));
  const views = new Set(around.map(({ view }) => view));
  const names = new Set(around.map(({ name }) => name));
  looks = [...looks.filter((look) => time - look.time < shyTime), { time, place, views, names }];
  for (const control of controls) control.setNew(isNewcomer(control));
}

function stop(): void {
  clearInterval(looking);
  looks = [];
  for (const { setNew } of controls) setNew(false);
}

/** Some things move only when the finger has gone. */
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

/** For a screen that closes: the next one has nothing to do with where the finger was. */
export function forgetTouches(): void {
  finger.forget();
  clearTimeout(end);
  stop();
}

/** Gives the way to forget it. */
export function addControl(control: Control): () => void {
  controls.add(control);
  if (isNewcomer(control)) control.setNew(true);
  return () => void controls.delete(control);
}
