import { create } from './create';
import { toValue } from './join';
import { normaliseFormats } from './normalise-formats';
import { assemble, type Part } from './parts';
import { toPositions } from './runs';
import type { FormatList, RichTextValue } from './value';

type Replacement = string | RichTextValue;

const withFormats = (text: string, formats: FormatList | undefined): RichTextValue =>
  text && formats
    ? { ...create({ text }), formats: toPositions([{ end: text.length, formats }]) }
    : toValue(text);

/**
 * Replaces what a pattern matches, as the method of texts does, but "$" means nothing. A replacing
 * text has the formats of the first character that it replaces. The caret ends up behind the last
 * replacement, unless the selection begins where the text does.
 */
export function replace(
  value: RichTextValue,
  pattern: string | RegExp,
  replacement: Replacement | ((match: string, ...args: any[]) => Replacement),
): RichTextValue {
  const parts: Part[] = [];
  let { start, end } = value;
  /** How far the text as given has been read, and the length of what it has become. */
  let [done, length] = [0, 0];

  value.text.replace(pattern, (match, ...args) => {
    // The captured groups come first.
    const offset = args.find((argument): argument is number => typeof argument === 'number')!;
    const given = typeof replacement === 'function' ? replacement(match, ...args) : replacement;
    const piece = typeof given === 'string' ? withFormats(given, value.formats[offset]) : given;
    parts.push({ value, start: done, end: offset }, { value: piece });
    length += offset - done + piece.text.length;
    done = offset + match.length;
    if (start) [start, end] = [length, length];
    return '';
  });
  const replaced = assemble([...parts, { value, start: done }]);
  return normaliseFormats({
    ...replaced,
    ...(start !== undefined && { start }),
    ...(end !== undefined && { end }),
  });
}
