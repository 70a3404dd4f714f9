import type { HtmlElement, HtmlNode } from '@/platform';
import { inlineTags } from './tags';
import { createElement, descendants, fill, isElement } from './tree';

/** No page that people write comes near; the phone's call stack can follow so far. */
const deepest = 200;

/** Text, pictures and line breaks alone, with breaks where blocks began or ended. */
function leaves(element: HtmlElement): HtmlNode[] {
  const nodes: HtmlNode[] = [];
  for (const node of descendants(element)) {
    if (!isElement(node) || node.localName === 'img') nodes.push(node);
    else if (!inlineTags.has(node.localName) || node.localName === 'br')
      nodes.push(createElement('br'));
  }
  for (const node of nodes) if (node.parentNode) node.parentNode = null;
  return nodes;
}

/** Takes the elements away that stand in too many others, so that later steps may recurse. */
export function limitDepth(root: HtmlElement): void {
  let level = [root];
  for (let depth = 0; depth < deepest; depth++)
    level = level.flatMap((element) => element.childNodes.filter(isElement));
  for (const element of level) {
    const nodes = leaves(element);
    element.replaceChildren();
    fill(element, nodes);
  }
}
