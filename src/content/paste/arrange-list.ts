import type { HtmlElement, HtmlNode } from '@/platform';
import { joinLines } from './lines';
import { createElement, fill, isBlank, isElement, takeChildren } from './tree';

type Arrange = (nodes: readonly HtmlNode[]) => HtmlElement[];

const isList = (node: HtmlNode): node is HtmlElement =>
  isElement(node) && /^(?:ol|ul|menu|dir)$/.test(node.localName);

/** Lists that follow each other in an item become one: an item holds its text and one list. */
function arrangeItem(item: HtmlElement, arrange: Arrange): HtmlElement[] {
  const content: HtmlElement[] = [];
  for (const block of arrange(takeChildren(item))) {
    const last = content.at(-1);
    if (last && isList(last) && isList(block)) fill(last, takeChildren(block));
    else content.push(block);
  }
  return content.length ? [fill(item, joinLines(content))] : [];
}

/** Leaves nothing but items in the list, and in each no more than a list block can hold. */
export function arrangeList(list: HtmlElement, arrange: Arrange): HtmlElement[] {
  const items: HtmlElement[] = [];
  for (const node of takeChildren(list)) {
    if (isElement(node) && node.localName === 'li') items.push(node);
    else if (isBlank([node])) continue;
    // Older editors put a nested list beside the item that it belongs to.
    else if (isList(node) && items.length) items[items.length - 1].append(node);
    else items.push(createElement('li', {}, [node]));
  }
  const tag = list.localName === 'ol' ? 'ol' : 'ul';
  // Pages put pictures side by side in a list, which has no bullets there.
  const isGallery = (item: HtmlElement) =>
    item.querySelector('img') && (tag === 'ul' || !item.textContent.trim());
  if (items.every(isGallery)) return items.flatMap((item) => arrange(takeChildren(item)));
  const arranged = items.flatMap((item) => arrangeItem(item, arrange));
  if (!arranged.length) return [];
  return [fill(tag === list.localName ? list : createElement(tag), arranged)];
}
