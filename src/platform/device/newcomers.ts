import type { View } from 'react-native';
import { afterTouch, finger, onTouch, type Place } from './finger';

/** What can be pressed, with its name if it has one. */
const controls = new Map<View, string | undefined>();

/** What was around the finger at a moment. */
interface Look {
  readonly time: number;
  readonly place: Place;
  /** Names count, too: a bar may draw the same button anew while it is used. */
  readonly controls: ReadonlySet<View | string | undefined>;
}

let looks: readonly Look[] = [];
let newcomers: ReadonlySet<View> = new Set();
let looking: ReturnType<typeof setInterval>;
let end: ReturnType<typeof setTimeout>;

/** Milliseconds: how long a control ignores the finger, and how often we look for new ones. */
const shyTime = 350;
const interval = 50;
/** In points: two taps on the same thing may be that far apart. */
const tremble = 16;

function isAround(control: View, { x, y }: Place): boolean {
  const { left, right, top, bottom } = control.getBoundingClientRect();
  const isBetween = (value: number, start: number, end: number) =>
    value > start - tremble && value < end + tremble;
  return isBetween(x, left, right) && isBetween(y, top, bottom);
}

const getRecentLooks = (time: number) => looks.filter((look) => time - look.time < shyTime);

function look(place: Place): void {
  const time = performance.now();
  const around = [...controls].filter(([control]) => isAround(control, place));
  looks = [...getRecentLooks(time), { time, place, controls: new Set(around.flat()) }];
}

function stop(): void {
  clearInterval(looking);
  looks = [];
  newcomers = new Set();
}

/** Some things move only when the finger has gone. */
function stopLater(): void {
  end = setTimeout(stop, shyTime);
}

onTouch((place) => {
  clearInterval(looking);
  clearTimeout(end);
  const recent = getRecentLooks(performance.now());
  const isNew = (control: View, name: string | undefined) =>
    recent.some(
      (look) =>
        !look.controls.has(control) &&
        !(name && look.controls.has(name)) &&
        isAround(control, look.place),
    );
  newcomers = new Set(
    [...controls.keys()].filter((control) => isNew(control, controls.get(control))),
  );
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
export function addControl(control: View, name?: string): () => void {
  controls.set(control, name);
  return () => void controls.delete(control);
}

/**
 * Whether a control has only just appeared or moved to where the finger was already. The touch is
 * meant for what stood there before.
 */
export const isNewcomer = (control: View): boolean => newcomers.has(control);
