import * as cssSelect from 'css-select';
import type { HtmlElement, HtmlNode } from './nodes';

const adapter: cssSelect.Options<HtmlNode, HtmlElement>['adapter'] = {
  isTag: (node): node is HtmlElement => node.nodeType === 1,
  getAttributeValue: (element, name) => element.getAttribute(name) ?? undefined,
  hasAttrib: (element, name) => element.hasAttribute(name),
  getName: (element) => element.localName,
  getText: (node) => node.textContent,
  getParent: (element) => element.parentNode,
  getChildren: (node) => (node.nodeType === 1 ? [...node.childNodes] : []),
  getSiblings: (node) => (node.parentNode ? [...node.parentNode.childNodes] : [node]),
  removeSubsets: (nodes) => nodes,
};
const options = { adapter, cacheResults: false };

export function selectFirst(root: HtmlElement, selector: string): HtmlElement | null {
  return cssSelect.selectOne(selector, root as HtmlNode, options);
}

export function selectAll(root: HtmlElement, selector: string): HtmlElement[] {
  return cssSelect.selectAll(selector, root as HtmlNode, options);
}

export function matches(element: HtmlElement, selector: string): boolean {
  return cssSelect.is(element, selector, options);
}
