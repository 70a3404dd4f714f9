import { parse, parseFragment } from 'parse5';
import { HtmlElement } from './nodes';
import { treeAdapter } from './parse5-tree';
import { readPlainHTML } from './plain-reader';

const bodyContext = new HtmlElement('body');

/**
 * Reads a piece of HTML into the `body` of a document of its own. Nothing in it runs or loads, and
 * every call gives a new tree.
 */
export function parseHTML(html: string): HtmlElement {
  return readPlainHTML(html) ?? parseFragment<any>(bodyContext, html, { treeAdapter });
}

/** Reads a whole page. The two are always there, whatever the text holds. */
export function parseHTMLDocument(html: string): {
  readonly head: HtmlElement;
  readonly body: HtmlElement;
} {
  const page: HtmlElement = parse<any>(html, { treeAdapter });
  const part = (name: string) => page.querySelector(`html > ${name}`) ?? new HtmlElement(name);
  return { head: part('head'), body: part('body') };
}
