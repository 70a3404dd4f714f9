import { HtmlElement } from '@/platform';
import type { ReadingOptions } from './create';
import { toElement } from './format-element';
import { toRuns } from './runs';
import {
  type FormatList,
  LINE_SEPARATOR,
  OBJECT_REPLACEMENT_CHARACTER,
  type RichTextFormat,
  type RichTextValue,
} from './value';

/** A value, and the options with which its HTML will be read. */
interface WritingOptions extends ReadingOptions {
  readonly value: RichTextValue;
}

export const toHTMLString = (options: WritingOptions): string => toTree(options).innerHTML;

/** Builds the elements and texts of a value, in an element around them. */
function toTree({ value, multilineTag, preserveWhiteSpace }: WritingOptions): HtmlElement {
  const { text, replacements } = value;
  const lines = new Lines(multilineTag);
  if (text && multilineTag) lines.begin([]);

  const special = new RegExp(
    `[${OBJECT_REPLACEMENT_CHARACTER}${multilineTag ? LINE_SEPARATOR : ''}${preserveWhiteSpace ? '' : '\n'}]`,
    'g',
  );
  const findSpecial = () => special.exec(text)?.index ?? text.length;
  let nextSpecial = findSpecial();

  let at = 0;
  for (const { end, formats } of toRuns(value.formats)) {
    while (at < end) {
      if (at < nextSpecial) {
        const stop = Math.min(nextSpecial, end);
        lines.add(text.slice(at, stop), formats);
        at = stop;
        continue;
      }
      const replacement = replacements[at];
      if (text[at] === '\n') lines.add(new HtmlElement('br'), formats);
      else if (text[at] === LINE_SEPARATOR) lines.begin((replacement ?? []) as FormatList);
      else if (replacement) lines.add(toElement(replacement as RichTextFormat), formats);
      at++;
      nextSpecial = findSpecial();
    }
  }
  return lines.root;
}

/** A list that is being written. */
interface Level {
  /** The formats of this list and of those around it. */
  readonly wrappers: FormatList;
  readonly list: HtmlElement;
  /** The last line of the list so far. */
  line: HtmlElement;
}

/** Whether the lists `inner` are those of `outer`, or further ones inside of them. */
const isWithin = (inner: FormatList, outer: FormatList) =>
  outer.every((format, index) => format === inner[index]);

class Lines {
  readonly root = new HtmlElement('body');
  private readonly levels: Level[] = [{ wrappers: [], list: this.root, line: this.root }];
  /** The elements that the last text stands in, the outermost first. */
  private readonly open: { readonly format: RichTextFormat; readonly element: HtmlElement }[] = [];

  constructor(private readonly lineTag: string | undefined) {}

  /** Begins a line. One of an inner list stands in the line before it. */
  begin(wrappers: FormatList): void {
    const { levels } = this;
    while (!isWithin(wrappers, levels[levels.length - 1].wrappers)) levels.pop();
    let level = levels[levels.length - 1];
    if (wrappers.length > level.wrappers.length) {
      const list = toElement(wrappers[wrappers.length - 1]);
      level.line.append(list);
      level = { wrappers, list, line: list };
      levels.push(level);
    }
    level.line = new HtmlElement(this.lineTag!);
    level.list.append(level.line);
    this.open.length = 0;
  }

  add(content: HtmlElement | string, formats: FormatList = []): void {
    const { open } = this;
    let depth = 0;
    while (depth < open.length && open[depth].format === formats[depth]) depth++;
    while (open.length > depth) open.pop();
    let parent = open[depth - 1]?.element ?? this.levels[this.levels.length - 1].line;
    for (const format of formats.slice(depth)) {
      const element = toElement(format);
      parent.append(element);
      open.push({ format, element });
      parent = element;
    }
    parent.append(content);
  }
}
