import type { HtmlElement, HtmlNode } from '@/platform';
import { arrangeList } from './arrange-list';
import { arrangeTable } from './arrange-table';
import { isBreak, isText, joinLines } from './lines';
import { markerTag } from './markers';
import { blockTags, inlineTags } from './tags';
import { createElement, descendants, fill, isBlank, isElement, takeChildren } from './tree';

const isBlock = (node: HtmlNode): node is HtmlElement =>
  isElement(node) && blockTags.has(node.localName);

function holdsBlocks(node: HtmlNode): node is HtmlElement {
  if (isElement(node)) for (const inner of descendants(node)) if (isBlock(inner)) return true;
  return false;
}

/** Drops the white space at one end of a text, however deep it stands. */
function trimEdge(node: HtmlNode | undefined, edge: 'first' | 'last'): void {
  if (!node) return;
  if (isElement(node)) trimEdge(node.childNodes.at(edge === 'first' ? 0 : -1), edge);
  else node.nodeValue = edge === 'first' ? node.nodeValue.trimStart() : node.nodeValue.trimEnd();
}

/**
 * Parts a text where two line breaks follow each other, and drops what nobody sees at the ends of
 * its lines.
 */
function splitAtBlankLines(nodes: readonly HtmlNode[]): HtmlNode[][] {
  const parts: HtmlNode[][] = [[]];
  let between: HtmlNode[] = [];
  for (const node of nodes) {
    if (isBreak(node) || isBlank([node])) {
      between.push(node);
      continue;
    }
    const breaks = between.filter(isBreak);
    if (breaks.length > 1) parts.push([]);
    const part = parts[parts.length - 1];
    if (breaks.length || !part.length) {
      trimEdge(part.at(-1), 'last');
      trimEdge(node, 'first');
      between = breaks;
    }
    if (part.length) part.push(...between);
    between = [];
    part.push(node);
  }
  for (const part of parts) trimEdge(part.at(-1), 'last');
  return parts.filter((part) => part.length);
}

/** Moves an inline element from around blocks into them, where it means something there. */
function spread(element: HtmlElement): HtmlNode[] {
  const { localName } = element;
  const means = inlineTags.has(localName) && localName !== 'span' && localName !== 'font';
  const wrap = (content: HtmlNode[]) => (means ? [fill(element.cloneNode(), content)] : content);
  const wrapInner = (block: HtmlElement) => {
    if (localName === 'a' && block.localName === 'img')
      return createElement('figure', {}, wrap([block]));
    const takesIt =
      !arrangers.has(block.localName) || (localName === 'a' && block.localName === 'figure');
    return takesIt ? fill(block, wrap(takeChildren(block))) : block;
  };

  const nodes: HtmlNode[] = [];
  let line: HtmlNode[] = [];
  const closeLine = () => {
    if (line.length) for (const part of wrap(line)) nodes.push(part);
    line = [];
  };
  for (const part of spreadAll(takeChildren(element)))
    if (isBlock(part)) {
      closeLine();
      nodes.push(wrapInner(part));
    } else line.push(part);
  closeLine();
  return nodes;
}

/** Leaves no inline elements around blocks. */
const spreadAll = (nodes: readonly HtmlNode[]): HtmlNode[] =>
  nodes.flatMap((node) => (!isBlock(node) && holdsBlocks(node) ? spread(node) : [node]));

/** One picture, film or sound with its link and caption. Any other text follows it. */
function arrangeFigure(figure: HtmlElement): HtmlElement[] {
  const media = figure.querySelectorAll('img,video,audio');
  const others = figure.querySelector('table,pre,blockquote,ul,ol,iframe');
  if (media.length !== 1 || others) return arrange(takeChildren(figure));

  const link = media[0].closest('a');
  const caption = figure.querySelector('figcaption');
  media[0].remove();
  caption?.remove();
  const rest = arrange(takeChildren(figure));
  figure.append(link ? createLink(link, media[0]) : media[0]);
  const text = caption ? joinLines(arrange(takeChildren(caption))) : [];
  if (text.length) figure.append(createElement('figcaption', {}, text));
  return [figure, ...rest];
}

const createLink = (link: HtmlElement, content: HtmlNode) => fill(link.cloneNode(), [content]);

const alone = (element: HtmlElement) => [element];
const inFigure = (element: HtmlElement) => [createElement('figure', {}, [element])];
const asList = (list: HtmlElement) => arrangeList(list, arrange);

/** Elements that become blocks of their own, and how they are put in order before. */
const arrangers = new Map<string, (element: HtmlElement) => HtmlElement[]>([
  ['audio', inFigure],
  ['blockquote', alone],
  ['dir', asList],
  ['dt', (term) => arrange([createElement('strong', {}, takeChildren(term))])],
  ['figure', arrangeFigure],
  ['hr', alone],
  ['iframe', alone],
  ['img', inFigure],
  ['menu', asList],
  ['ol', asList],
  ['pre', alone],
  [markerTag, (marker) => [marker, ...arrange(takeChildren(marker))]],
  ['table', (table) => arrangeTable(table, arrange)],
  ['ul', asList],
  ['video', inFigure],
]);

/** Puts neighbouring items that stand in no list into one: somebody copied a part of a list. */
function gatherItems(nodes: readonly HtmlNode[]): readonly HtmlNode[] {
  const gathered: HtmlNode[] = [];
  let list: HtmlElement | undefined;
  for (const node of nodes) {
    const isItem = node.nodeName === 'LI';
    if (isItem && !list) {
      list = createElement('ul');
      gathered.push(list);
    }
    if (list && (isItem || isBlank([node]))) list.append(node);
    else {
      list = undefined;
      gathered.push(node);
    }
  }
  return gathered;
}

/**
 * Makes a plain row of blocks from nodes: paragraphs, headings, lists, figures, tables and the
 * like, none in another one's text. Loose text comes into copies of `shell`.
 */
export function arrange(
  nodes: readonly HtmlNode[],
  shell: HtmlElement = createElement('p'),
): HtmlElement[] {
  const blocks: HtmlElement[] = [];
  let line: HtmlNode[] = [];
  const closeLine = () => {
    for (const part of splitAtBlankLines(line)) blocks.push(fill(shell.cloneNode(), part));
    line = [];
  };
  for (const node of gatherItems(spreadAll(nodes))) {
    if (!isBlock(node)) {
      line.push(node);
      continue;
    }
    closeLine();
    const arranger = arrangers.get(node.localName);
    const inner = arranger
      ? arranger(node)
      : arrange(
          takeChildren(node),
          // A paragraph in a heading is a part of that.
          isText(node) && shell.localName === 'p' ? node : shell,
        );
    for (const block of inner) blocks.push(block);
  }
  closeLine();
  return blocks;
}
