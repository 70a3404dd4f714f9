import type { FormatList, RichTextValue } from './value';

/**
 * Neighbouring characters with the identical list of formats. A text has few runs, however long it
 * is, so everything that looks at all formats goes by them: on a phone a loop over twenty thousand
 * characters takes a millisecond.
 */
export interface Run {
  /** The offset behind its last character. It begins where the one before ends. */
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
 * A list of empty positions. Setting and deleting the last one leaves an engine nothing to make
 * room for; room for a long text costs more than all else that a keystroke does to it.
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

/** Appends to a list in the making. */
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

/** How far the formats around a character reach that have something in common with its own. */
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

/** Appends what stands between two offsets of others, changed on the way. */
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
