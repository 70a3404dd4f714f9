import { isShallowEqualArrays, isShallowEqualObjects } from '@/platform';
import { addRuns, type Run, toPositions, toRuns } from './runs';
import type { FormatList, RichTextFormat, RichTextValue } from './value';

/** Elements that only style their text, so that two alike in a row say the same as one. */
const stylingElements = new Set(
  `a abbr acronym b bdi bdo big cite code del dfn em font i ins kbd mark s samp small span strike
  strong sub sup tt u var`.split(/\s+/),
);

const none = {};

/**
 * Whether two formats mean the same, and side by side are one. Two list items or two numbers of a
 * fraction never are, whatever their attributes.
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

/** The list with the records of the previous character where they are equal. */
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
 * identical list: the stretch of a format around the caret is found by identity.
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
