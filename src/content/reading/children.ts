import { createElement, type ReactNode } from 'react';
import { type HtmlElement, type HtmlNode, renderToString } from '@/platform';

/** An element of an older content's text: a framework element, or a plain record like one. */
interface ChildElement {
  readonly type: string;
  readonly props?: { readonly children?: unknown; readonly [attribute: string]: unknown };
}

export function nodeToElement(node: HtmlNode): ReactNode {
  if (node.nodeType === 3) return node.nodeValue;
  if (node.nodeType === 8) return null;
  const attributes = Object.fromEntries(node.attributes.map(({ name, value }) => [name, value]));
  return createElement(node.localName, attributes, ...nodeToChildren(node));
}

export function nodeToChildren(element: HtmlElement): ReactNode[] {
  return element.childNodes.map(nodeToElement).filter((child) => child !== null);
}

function childToNode(child: unknown): ReactNode {
  if (!child || typeof child !== 'object') return child as ReactNode;
  const { type, props: { children, ...attributes } = {} } = child as ChildElement;
  return createElement(type, attributes, ...[children].flat().map(childToNode));
}

/** The list form that older content has for rich text, as HTML. */
export function childrenToHTML(children: readonly unknown[]): string {
  return renderToString(children.map(childToNode));
}
