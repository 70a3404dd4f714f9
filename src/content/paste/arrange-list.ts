import { HtmlElement, type HtmlNode } from '@/platform';
import { joinLines } from './lines';
import { createElement, fill, isBlank, isElement, takeChildren } from './tree';

type Arrange = (nodes: readonly HtmlNode[]) => HtmlElement[];

const isList = (node: HtmlNode): node is HtmlElement =>
  isElement(node) && /^(?:ol|ul|menu|dir)$/.test(node.localName);

const isMedia = ({ localName }: HtmlElement) => localName === 'figure';

/** An item holds its text and one list: lists that follow each other in it become one. */
function fillItem(item: HtmlElement, blocks: readonly HtmlElement[]): HtmlElement {
  const content: HtmlElement[] = [];
  for (const block of blocks) {
    const last = content.at(-1);
    if (last && isList(last) && isList(block)) fill(last, takeChildren(block));
    else content.push(block);
  }
  return fill(item, joinLines(content));
}

/** Leaves nothing but items in a list, and in each no more than a list block can hold. */
function readItems(list: HtmlElement): HtmlElement[] {
  const items: HtmlElement[] = [];
  for (const node of takeChildren(list)) {
    if (isElement(node) && node.localName === 'li') items.push(node);
    else if (isBlank([node])) continue;
    // Older editors put a nested list beside the item that it belongs to.
    else if (isList(node) && items.length) items[items.length - 1].append(node);
    else items.push(createElement('li', {}, [node]));
  }
  return items;
}

/**
 * Makes lists of nothing but items. They can't hold pictures, films and sounds, so a list ends
 * before each of these and goes on after it.
 */
export function arrangeList(list: HtmlElement, arrange: Arrange): HtmlElement[] {
  const items = readItems(list);
  const tag = list.localName === 'ol' ? 'ol' : 'ul';
  // Pages put pictures side by side in a list, which has no bullets there.
  if (tag === 'ul' && items.every((item) => item.querySelector('img')))
    return items.flatMap((item) => arrange(takeChildren(item)));

  const blocks: HtmlElement[] = [];
  let number = Number(list.getAttribute('start') ?? 1);
  let open: HtmlElement | undefined;
  for (const item of items) {
    const content = arrange(takeChildren(item));
    const text = content.filter((block) => !isMedia(block));
    if (text.length) {
      if (!open) {
        open = new HtmlElement(tag, list.attributes);
        if (tag === 'ol' && blocks.length) open.setAttribute('start', `${number}`);
        blocks.push(open);
      }
      open.append(fillItem(item, text));
      number++;
    }
    if (text.length === content.length) continue;
    blocks.push(...content.filter(isMedia));
    open = undefined;
  }
  return blocks;
}
