import { type HtmlElement, type HtmlNode, HtmlText } from '@/platform';
import { createElement, fill, isElement, readStyle, rewrite, takeChildren } from './tree';

const keepsWhiteSpace = ({ localName }: HtmlElement) => /^(?:pre|textarea)$/.test(localName);

/** A text with elements in the place of its line feeds. */
const toLines = (text: string): HtmlNode[] =>
  text
    .split('\n')
    .flatMap((line, index) => [...(index ? [createElement('br')] : []), new HtmlText(line)]);

/** Keeps the lines of an element visible where line feeds are blanks. */
export function breakLines(element: HtmlElement): void {
  rewrite(element, (node) => (node.nodeType === 3 ? toLines(node.nodeValue) : undefined));
}

/** Whether an element shows line feeds, by its own style or else as those around it do. */
function showsLines(element: HtmlElement, inherited: boolean): boolean {
  const style = readStyle(element);
  const value = style.get('white-space-collapse') ?? style.get('white-space');
  return value ? /^(?:pre|break)/.test(value) : inherited;
}

/** In these only the parts of a table are shown, and no text. */
const tableParts = /^(?:colgroup|table|tbody|tfoot|thead|tr)$/;

/** Does with blanks and line feeds what a browser does when it shows the text. */
export function collapseWhiteSpace(element: HtmlElement, areLinesShownAround = false): void {
  if (keepsWhiteSpace(element)) return;
  const areLinesShown = showsLines(element, areLinesShownAround);
  if (areLinesShown && !tableParts.test(element.localName)) {
    const nodes = takeChildren(element);
    for (const node of nodes) fill(element, node.nodeType === 3 ? toLines(node.nodeValue) : [node]);
  }
  for (const node of element.childNodes)
    if (isElement(node)) collapseWhiteSpace(node, areLinesShown);
    else node.nodeValue = node.nodeValue.replace(/[ \t\r\n\f]+/g, ' ');
}
