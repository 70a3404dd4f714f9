import type { HtmlElement } from './nodes';

export type Matcher = (element: HtmlElement) => boolean;

const isBlank = (text: string, index: number) => !(text.charCodeAt(index) > 32);

function hasClass(element: HtmlElement, name: string): boolean {
  const words = element.getAttribute('class');
  if (words === null) return false;
  for (let at = words.indexOf(name); at !== -1; at = words.indexOf(name, at + 1))
    if (isBlank(words, at - 1) && isBlank(words, at + name.length)) return true;
  return false;
}

const compoundPattern =
  /^(\*|[a-z][a-z0-9-]*)?((?:\.[\w-]+|\[[a-z][a-z0-9-]*\]|:not\(\[[a-z][a-z0-9-]*\]\))*)$/;

/** "a.button[download]": all conditions of one element. */
function compileCompound(text: string): Matcher | undefined {
  const match = compoundPattern.exec(text);
  if (!text || !match) return undefined;
  const [, name = '*', conditions = ''] = match;
  const tests = [...conditions.matchAll(/\.([\w-]+)|(:not\()?\[([^\]]+)\]/g)].map(
    ([, className, not, attribute]): Matcher =>
      className
        ? (element) => hasClass(element, className)
        : (element) => element.hasAttribute(attribute!) !== Boolean(not),
  );
  if (name !== '*') tests.unshift((element) => element.localName === name);
  return tests.length === 1
    ? tests[0]
    : (element) => {
        for (const test of tests) if (!test(element)) return false;
        return true;
      };
}

function isInside(element: HtmlElement, isMatch: Matcher): boolean {
  for (let outer = element.parentNode; outer; outer = outer.parentNode)
    if (isMatch(outer)) return true;
  return false;
}

/** "ul.gallery > li img". */
function compileComplex(text: string): Matcher | undefined {
  const [first = '', ...rest] = text
    .trim()
    .split(/\s*(>)\s*|\s+/)
    .filter(Boolean);
  let isMatch = compileCompound(first);
  for (let index = 0; index < rest.length; index++) {
    const isChild = rest[index] === '>';
    if (isChild) index++;
    const isInner = compileCompound(rest[index] ?? '');
    const isOuter = isMatch;
    if (!isInner || !isOuter) return undefined;
    isMatch = isChild
      ? (element) => isInner(element) && element.parentNode !== null && isOuter(element.parentNode)
      : (element) => isInner(element) && isInside(element, isOuter);
  }
  return isMatch;
}

/**
 * Compiles the selectors that blocks read their attributes with: names, classes, attributes that
 * are there or not, inside one another. Gives nothing for all others.
 */
export function compilePlainSelector(selector: string): Matcher | undefined {
  const parts = selector.split(',').map(compileComplex);
  if (parts.includes(undefined)) return undefined;
  const [only, ...others] = parts as [Matcher, ...Matcher[]];
  return others.length === 0 ? only : (element) => parts.some((isMatch) => isMatch!(element));
}
