import { HtmlElement, type HtmlNode } from '@/platform';

export const isElement = (node: HtmlNode): node is HtmlElement => node.nodeType === 1;

/** Whether an element holds a text and nothing else: a paragraph or heading. */
export const isText = ({ nodeName }: HtmlNode): boolean => /^(?:P|H[1-6])$/.test(nodeName);

export const isBreak = ({ nodeName }: HtmlNode): boolean => nodeName === 'BR';

/** Takes all nodes out of an element. */
export function takeChildren(element: HtmlElement): HtmlNode[] {
  const nodes = [...element.childNodes];
  element.replaceChildren();
  return nodes;
}

/** Puts nodes without a parent into an element, and gives the element. */
export function fill(element: HtmlElement, nodes: readonly HtmlNode[]): HtmlElement {
  for (const node of nodes) element.append(node);
  return element;
}

export function createElement(
  tag: string,
  attributes: Readonly<Record<string, string | null>> = {},
  children: readonly HtmlNode[] = [],
): HtmlElement {
  const given = Object.entries(attributes).flatMap(([name, value]) =>
    value === null ? [] : [{ name, value }],
  );
  return fill(new HtmlElement(tag, given), children);
}

/**
 * All descendants in document order, without recursion: pages nest deeper than the call stack
 * reaches.
 */
export function* descendants(root: HtmlElement): Generator<HtmlNode> {
  const waiting = [...root.childNodes].reverse();
  while (waiting.length) {
    const node = waiting.pop()!;
    yield node;
    if (isElement(node))
      for (let index = node.childNodes.length - 1; index >= 0; index--)
        waiting.push(node.childNodes[index]);
  }
}

/**
 * Replaces each node by what the rule gives for it, inner nodes first. Undefined leaves a node as it
 * is.
 */
export function rewrite(
  root: HtmlElement,
  rule: (node: HtmlNode) => readonly HtmlNode[] | undefined,
): void {
  const parents = [root];
  for (const parent of parents)
    for (const node of parent.childNodes) if (isElement(node)) parents.push(node);
  for (const parent of parents.reverse()) {
    let changed = false;
    const nodes: HtmlNode[] = [];
    for (const node of parent.childNodes) {
      const replacement = rule(node);
      if (replacement) {
        changed = true;
        for (const other of replacement) nodes.push(other);
      } else nodes.push(node);
    }
    if (!changed) continue;
    parent.replaceChildren();
    fill(parent, nodes);
  }
}

/** Joins texts that follow each other without an element between them. */
export function joinTexts(root: HtmlElement): void {
  for (const element of [root, ...descendants(root)]) {
    if (!isElement(element)) continue;
    let last: HtmlNode | undefined;
    for (const node of takeChildren(element))
      if (last?.nodeType === 3 && node.nodeType === 3) last.nodeValue += node.nodeValue;
      else {
        element.append(node);
        last = node;
      }
  }
}

const isBlankText = (text: string) => !/[^\s\u200b\ufeff]/.test(text);
const visibleVoids = new Set(['img', 'hr', 'audio', 'video', 'iframe', 'qz-block']);

/** Whether a reader sees nothing of the nodes but white space. */
export function isBlank(nodes: readonly HtmlNode[]): boolean {
  return nodes.every((node) => {
    if (!isElement(node)) return node.nodeType === 8 || isBlankText(node.nodeValue);
    return !visibleVoids.has(node.localName) && isBlank(node.childNodes);
  });
}

/** The declarations of the `style` attribute, names and values in lower case. */
export function readStyle(element: HtmlElement): ReadonlyMap<string, string> {
  const style = new Map<string, string>();
  for (const declaration of element.getAttribute('style')?.split(';') ?? []) {
    const colon = declaration.indexOf(':');
    if (colon > 0)
      style.set(
        declaration.slice(0, colon).trim().toLowerCase(),
        declaration
          .slice(colon + 1)
          .trim()
          .toLowerCase(),
      );
  }
  return style;
}
