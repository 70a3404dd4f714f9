import * as cssSelect from 'css-select';
import type { HtmlElement, HtmlNode } from './nodes';
import { compilePlainSelector, type Matcher } from './plain-selector';
import { walk } from './walk';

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
  // Trees change between two questions.
  cacheResults: false,
};

/** A few selectors are asked of every block of a post. */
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
