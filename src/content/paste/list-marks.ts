import type { HtmlElement, HtmlNode } from '@/platform';
import {
  createElement,
  descendants,
  fill,
  isBreak,
  isElement,
  readStyle,
  takeChildren,
} from './tree';

/** A line of text that looks like an item of a list, without being one. */
interface Line {
  /** How deep the item stands, from 1. */
  readonly level: number;
  /** The number before the item; absent for bullets. */
  readonly number?: number;
  readonly content: readonly HtmlNode[];
  /** The length of the mark in the text; absent when the mark isn't a part of the text. */
  readonly typedMark?: number;
}

/** The item in a paragraph of a word processor, which keeps the mark in an element of its own. */
function readMarkedParagraph(paragraph: HtmlElement): Line[] {
  const level = /\blevel(\d)/.exec(readStyle(paragraph).get('mso-list') ?? '')?.[1];
  if (!level) return [];
  let mark = '';
  for (const node of descendants(paragraph))
    if (isElement(node) && readStyle(node).get('mso-list') === 'ignore') {
      mark = node.textContent;
      node.remove();
      break;
    }
  const number = /^\s*\(?(?:(?:\d+\.)*(\d+)[.)]?|[a-z]{1,5}[.)])\s*$/i.exec(mark);
  return [
    {
      level: Number(level),
      ...(number && { number: Number(number[1] ?? 1) }),
      content: takeChildren(paragraph),
    },
  ];
}

/** The items of a list as word processors write it in a browser: each item as a list of its own. */
function readSingleItems(list: HtmlElement): Line[] {
  const items = list.children;
  if (!items.length || !items.every((item) => item.hasAttribute('data-aria-level'))) return [];
  return items.map((item, index) => ({
    level: Number(item.getAttribute('data-aria-level')) || 1,
    ...(list.localName === 'ol' && { number: (Number(list.getAttribute('start')) || 1) + index }),
    content: takeChildren(item),
  }));
}

/** The characters that stand before the items of a list, for a regular expression. */
export const bullets = '[\\u2022\\u2023\\u2043\\u2219\\u25aa\\u25cf\\u25cb\\u25e6\\u25a0\\u00b7]';

const mark = new RegExp(`^\\s*(?:${bullets}|(\\d{1,3})[.)])\\s+`);

/** The items that people have typed in a note or mail, marks included, one a line. */
function readTypedLines(paragraph: HtmlElement): Line[] {
  const lines: HtmlNode[][] = [[]];
  for (const node of paragraph.childNodes)
    if (isBreak(node)) lines.push([]);
    else lines[lines.length - 1].push(node);
  const found: Line[] = [];
  for (const content of lines) {
    const typed = mark.exec(content[0]?.nodeValue ?? '');
    if (!typed) return [];
    found.push({
      level: 1,
      ...(typed[1] && { number: Number(typed[1]) }),
      content,
      typedMark: typed[0].length,
    });
  }
  return found.every((line, index) => !index || continues(found[index - 1], line)) ? found : [];
}

function readMarkedLines(block: HtmlElement): Line[] {
  if (block.localName === 'ul' || block.localName === 'ol') return readSingleItems(block);
  return block.localName === 'p' ? readMarkedParagraph(block) : [];
}

function readLines(block: HtmlElement): Line[] {
  const lines = readMarkedLines(block);
  return lines.length || block.localName !== 'p' ? lines : readTypedLines(block);
}

function continues(last: Line, next: Line): boolean {
  if (last.typedMark === undefined || next.typedMark === undefined)
    return last.typedMark === next.typedMark;
  return next.number === (last.number === undefined ? undefined : last.number + 1);
}

function createItem({ content, typedMark = 0 }: Line): HtmlElement {
  const [first] = content;
  if (first?.nodeType === 3) first.nodeValue = first.nodeValue.slice(typedMark).trimStart();
  return createElement('li', {}, content);
}

function createLists(lines: readonly Line[]): HtmlElement[] {
  const lists: HtmlElement[] = [];
  let open: { level: number; list: HtmlElement }[] = [];
  for (const line of lines) {
    const tag = line.number === undefined ? 'ul' : 'ol';
    open = open.filter(({ level }) => level <= line.level);
    if (open.length === 1 && open[0].level === line.level && open[0].list.localName !== tag)
      open = [];
    const around = open[open.length - 1];
    if (around?.level === line.level) {
      around.list.append(createItem(line));
      continue;
    }
    const start = line.number !== undefined && line.number !== 1 ? String(line.number) : null;
    const list = createElement(tag, { start }, [createItem(line)]);
    if (around) fill(around.list.lastChild as HtmlElement, [list]);
    else lists.push(list);
    open.push({ level: line.level, list });
  }
  return lists;
}

function gather(
  blocks: readonly HtmlElement[],
  linesOf: (block: HtmlElement) => Line[],
): HtmlElement[] {
  const result: HtmlElement[] = [];
  let taken: HtmlElement[] = [];
  let lines: Line[] = [];
  const close = () => {
    // "1. " alone may as well begin a sentence.
    const isList = lines.length > 1 || lines[0]?.typedMark === undefined || !lines[0].number;
    for (const block of isList ? createLists(lines) : taken) result.push(block);
    taken = [];
    lines = [];
  };
  for (const block of blocks) {
    const next = linesOf(block);
    if (lines.length && (!next.length || !continues(lines[lines.length - 1], next[0]))) close();
    if (!next.length) {
      result.push(block);
      continue;
    }
    taken.push(block);
    lines.push(...next);
  }
  close();
  return result;
}

/** Makes lists of neighbouring paragraphs that begin with bullets or with numbers in a row. */
export const gatherLists = (blocks: readonly HtmlElement[]) => gather(blocks, readLines);

/**
 * Makes lists like `gatherLists`, of a text without real ones, where the marks that people typed
 * are a part of it.
 */
export const gatherMarkedLists = (blocks: readonly HtmlElement[]) =>
  gather(blocks, readMarkedLines);
