import { addRuns, createPositions, type Run, toPositions, toRuns } from './runs';
import {
  type FormatList,
  LINE_SEPARATOR,
  OBJECT_REPLACEMENT_CHARACTER,
  type RichTextFormat,
  type RichTextValue,
} from './value';

/** What stands between two offsets of a value; all of it when they are absent. */
export interface Part {
  readonly value: RichTextValue;
  readonly start?: number;
  readonly end?: number;
}

/** Puts parts one after another, in time that their lengths alone decide. No selection is kept. */
export function assemble(parts: readonly Part[]): RichTextValue {
  const runs: Run[] = [];
  const texts: string[] = [];
  const replaced: [index: number, replacement: RichTextValue['replacements'][number]][] = [];
  let length = 0;
  for (const { value, start = 0, end = value.text.length } of parts) {
    const text = value.text.slice(start, end);
    addRuns(runs, toRuns(value.formats), start, end);
    for (const index of findReserved(text))
      replaced.push([length + index, value.replacements[start + index]]);
    texts.push(text);
    length += text.length;
  }
  const replacements = createPositions<RichTextFormat | FormatList>(length);
  for (const [index, replacement] of replaced) replacements[index] = replacement;
  return { text: texts.join(''), formats: toPositions(runs), replacements };
}

/** Where the characters stand that may have a replacement. */
function findReserved(text: string): number[] {
  const found: number[] = [];
  for (const character of [OBJECT_REPLACEMENT_CHARACTER, LINE_SEPARATOR])
    for (
      let index = text.indexOf(character);
      index !== -1;
      index = text.indexOf(character, index + 1)
    )
      found.push(index);
  return found;
}
