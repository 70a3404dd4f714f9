import { type HtmlElement, type HtmlNode, parseHTML } from '@/platform';

function splitNodes(element: HtmlElement): HtmlNode[][] {
  const lines: HtmlNode[][] = [[]];
  for (const node of element.childNodes) {
    if (node.nodeType === 1 && node.localName === 'br') {
      lines.push([]);
      continue;
    }
    // Formatting that spans several lines begins anew in each.
    const parts =
      node.nodeType === 1 ? splitNodes(node).map((nodes) => around(node, nodes)) : [node];
    lines.at(-1)!.push(parts[0]);
    for (const part of parts.slice(1)) lines.push([part]);
  }
  return lines;
}

function around(element: HtmlElement, nodes: readonly HtmlNode[]): HtmlElement {
  const shell = element.cloneNode();
  shell.append(...nodes);
  return shell;
}

/** The lines of a rich text, as parted by its line breaks. */
export function splitLines(html: string): string[] {
  const root = parseHTML(html);
  return splitNodes(root).map((nodes) => around(root, nodes).innerHTML);
}
