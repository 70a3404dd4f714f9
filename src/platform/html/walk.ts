import type { HtmlElement, HtmlNode } from './nodes';

/**
 * Visits all descendants in document order, until a visit answers true. Pasted pages nest deeper
 * than a phone's call stack reaches, so it keeps its own.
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
