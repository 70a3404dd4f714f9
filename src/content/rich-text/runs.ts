import { isShallowEqualArrays, isShallowEqualObjects } from '@/platform';
import type { FormatList, RichTextFormat, RichTextValue } from './value';

/**
 * Neighbouring characters with the identical list of formats. A text has few runs, however long it
 * is, so everything that looks at all formats goes by them: on a phone a loop over twenty thousand
 * characters takes a millisecond.
 */
export interface Run {
  /** The offset behind the run's last character. The run begins where the one before ends. */
  readonly end: number;
  readonly formats: FormatList | undefined;
}

type Positions = RichTextValue['formats'];

const known = new WeakMap<Positions, readonly Run[]>();

export function toRuns(positions: Positions): readonly Run[] {
  let runs = known.get(positions);
  if (!runs) {
    runs = findRuns(positions);
    known.set(positions, runs);
  }
  return runs;
}

function findRuns(positions: Positions): Run[] {
  const runs: Run[] = [];
  for (let end = 1; end <= positions.length; end++)
    if (end === positions.length || positions[end] !== positions[end - 1])
      runs.push({ end, formats: positions[end - 1] });
  return runs;
}

const lengthOf = (runs: readonly Run[]): number => runs[runs.length - 1]?.end ?? 0;

/**
 * A list of empty positions. `new Array(length)` would reserve memory for each, which costs more for
 * a long text than all else that a keystroke does to it. Setting and deleting the last one doesn't.
 */
export function createPositions<Item>(length: number): (Item | undefined)[] {
  const positions: (Item | undefined)[] = [];
  if (length > 0) {
    positions[length - 1] = undefined;
    delete positions[length - 1];
  }
  return positions;
}

export function toPositions(runs: readonly Run[]): Positions {
  const length = lengthOf(runs);
  const isPlain = runs.length <= 1 && !runs[0]?.formats;
  const positions = isPlain
    ? createPositions<FormatList>(length)
    : new Array<FormatList | undefined>(length);
  let start = 0;
  for (const { end, formats } of runs) {
    if (formats) positions.fill(formats, start, end);
    start = end;
  }
  known.set(positions, runs);
  return positions;
}

/** Appends a run to a list that is being built, or makes the last one longer. */
export function addRun(runs: Run[], length: number, formats: FormatList | undefined): void {
  if (length === 0) return;
  const end = lengthOf(runs) + length;
  if (runs[runs.length - 1]?.formats === formats && runs.length > 0) runs.pop();
  runs.push({ end, formats });
}

/** The index of the run that holds the character at an offset. */
function findRun(runs: readonly Run[], offset: number): number {
  let [low, high] = [0, runs.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (runs[middle].end > offset) high = middle;
    else low = middle + 1;
  }
  return low;
}

/** Finds from where to where all characters around one have formats that pass a test. */
export function findStretch(
  runs: readonly Run[],
  offset: number,
  isAlike: (formats: FormatList) => boolean,
): [start: number, end: number] {
  const isInside = (run: Run | undefined) => run?.formats !== undefined && isAlike(run.formats);
  let first = findRun(runs, offset);
  let last = first;
  while (isInside(runs[first - 1])) first--;
  while (isInside(runs[last + 1])) last++;
  return [runs[first - 1]?.end ?? 0, runs[last].end];
}

/** Appends the part of other runs that lies between two offsets. */
export function addRuns(
  runs: Run[],
  others: readonly Run[],
  start: number,
  end: number,
  change = (formats: FormatList | undefined) => formats,
): void {
  let from = start;
  for (let index = findRun(others, start); from < end && index < others.length; index++) {
    const to = Math.min(others[index].end, end);
    addRun(runs, to - from, change(others[index].formats));
    from = to;
  }
}

/** Elements that only style their text, so that two alike in a row say the same as one. */
const stylingElements = new Set(
  `a abbr acronym b bdi bdo big cite code del dfn em font i ins kbd mark s samp small span strike
  strong sub sup tt u var`.split(/\s+/),
);

const none = {};

/**
 * Whether two formats mean the same, so that side by side they become one element. Elements that do
 * more than style their text, such as list items, never do.
 */
export function isFormatEqual(a: RichTextFormat, b: RichTextFormat): boolean {
  if (a === b) return true;
  return (
    a.type === b.type &&
    (a.type.includes('/') || stylingElements.has(a.type)) &&
    isShallowEqualObjects(a.attributes ?? none, b.attributes ?? none) &&
    isShallowEqualObjects(a.unregisteredAttributes ?? none, b.unregisteredAttributes ?? none)
  );
}

/** Replaces the formats that equal one of the previous character by that very record. */
function adopt(formats: FormatList, previous: FormatList): FormatList {
  const taken = new Set(formats.filter((format) => previous.includes(format)));
  const adopted = formats.map((format) => {
    if (taken.has(format)) return format;
    const equal = previous.find((other) => !taken.has(other) && isFormatEqual(other, format));
    if (equal) taken.add(equal);
    return equal ?? format;
  });
  if (isShallowEqualArrays(adopted, previous)) return previous;
  return isShallowEqualArrays(adopted, formats) ? formats : adopted;
}

/**
 * Makes equal formats of neighbouring characters the identical record, and equal lists the
 * identical list. How far a format reaches is found by comparing records, not their values.
 */
export function normaliseFormats(value: RichTextValue): RichTextValue {
  let isNormal = true;
  let previous: FormatList | undefined;
  const runs: Run[] = [];
  addRuns(runs, toRuns(value.formats), 0, value.text.length, (formats) => {
    previous = formats && previous ? adopt(formats, previous) : formats;
    isNormal &&= previous === formats;
    return previous;
  });
  return isNormal ? value : { ...value, formats: toPositions(runs) };
}
