import type { HtmlElement, HtmlNode } from '@/platform';
import { deepestNesting } from '../blocks/nesting';
import { inlineTags } from './tags';
import { createElement, descendants, fill, isElement } from './tree';

/** No page that people write has so many elements in one another, and call stacks reach as far. */
const deepest = 100;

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

/** Elements that become blocks with other blocks inside. */
const containers = /^(?:blockquote|dir|li|menu|ol|ul)$/;

/**
 * Leaves the text alone of what stands in too many elements, so that later steps may recurse, or
 * would become blocks in too many others.
 */
export function limitDepth(root: HtmlElement): void {
  let level = [{ element: root, blocks: 0 }];
  for (let depth = 0; level.length; depth++)
    level = level.flatMap(({ element, blocks }) => {
      if (depth < deepest && blocks < deepestNesting)
        return element.childNodes.filter(isElement).map((inner) => ({
          element: inner,
          blocks: blocks + (containers.test(inner.localName) ? 1 : 0),
        }));
      const nodes = leaves(element);
      element.replaceChildren();
      fill(element, nodes);
      return [];
    });
}
