import * as cssSelect from 'css-select';
import type { HtmlElement, HtmlNode } from './nodes';

/**
 * Visits all descendants in document order, until a visit answers true. Pasted pages nest deeper
 * than a phone's call stack reaches, so this keeps a stack of its own.
 */
export function walk(root: HtmlElement, visit: (node: HtmlNode) => unknown): void {
  const open: { nodes: readonly HtmlNode[]; index: number }[] = [];
  let nodes = root.childNodes;
  let index = 0;
  while (true) {
    if (index < nodes.length) {
      const node = nodes[index++];
      if (visit(node) === true) return;
      if (node.nodeType !== 1 || node.childNodes.length === 0) continue;
      open.push({ nodes, index });
      nodes = node.childNodes;
      index = 0;
    } else {
      const parent = open.pop();
      if (!parent) return;
      ({ nodes, index } = parent);
    }
  }
}

type Matcher = (element: HtmlElement) => boolean;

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

/** Compiles the conditions on one element, such as "a.button[download]". */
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

/** Compiles conditions on elements inside one another, such as "ul.gallery > li img". */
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
 * Compiles the selectors that blocks read their attributes with: names, classes and attributes of
 * elements inside one another. Gives nothing for any other selector.
 */
export function compilePlainSelector(selector: string): Matcher | undefined {
  const parts = selector.split(',').map(compileComplex);
  if (parts.includes(undefined)) return undefined;
  const [only, ...others] = parts as [Matcher, ...Matcher[]];
  return others.length === 0 ? only : (element) => parts.some((isMatch) => isMatch!(element));
}

const options: cssSelect.Options<HtmlNode, HtmlElement> = {
  adapter: {
    isTag: (node): node is HtmlElement => node.nodeType === 1,
    getAttributeValue: (element, name) => element.getAttribute(name) ?? undefined,
    hasAttrib: (element, name) => element.hasAttribute(name),
    getName: (element) => element.localName,
    getText: (node) => node.textContent,
    getParent: (element) => element.parentNode,
    getChildren: (node) => (node.nodeType === 1 ? (node.childNodes as HtmlNode[]) : []),
    getSiblings: (node) => (node.parentNode?.childNodes as HtmlNode[] | undefined) ?? [node],
    removeSubsets: (nodes) => nodes,
  },
  // Trees change between two queries.
  cacheResults: false,
};

/** Selectors that have been compiled: a few of them are asked of every block of a post. */
const plainSelectors = new Map<string, Matcher | undefined>();

function findPlainSelector(selector: string): Matcher | undefined {
  if (!plainSelectors.has(selector)) plainSelectors.set(selector, compilePlainSelector(selector));
  return plainSelectors.get(selector);
}

export function selectFirst(root: HtmlElement, selector: string): HtmlElement | null {
  const isMatch = findPlainSelector(selector);
  if (!isMatch) return cssSelect.selectOne(selector, root as HtmlNode, options);
  let first: HtmlElement | null = null;
  walk(root, (node) => {
    if (node.nodeType === 1 && isMatch(node)) first = node;
    return first !== null;
  });
  return first;
}

export function selectAll(root: HtmlElement, selector: string): HtmlElement[] {
  const isMatch = findPlainSelector(selector);
  if (!isMatch) return cssSelect.selectAll(selector, root as HtmlNode, options);
  const found: HtmlElement[] = [];
  walk(root, (node) => {
    if (node.nodeType === 1 && isMatch(node)) found.push(node);
  });
  return found;
}

export function matches(element: HtmlElement, selector: string): boolean {
  const isMatch = findPlainSelector(selector);
  return isMatch ? isMatch(element) : cssSelect.is(element, selector, options);
}
