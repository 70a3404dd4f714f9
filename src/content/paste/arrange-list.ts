import type { HtmlElement, HtmlNode } from '@/platform';
import { joinLines } from './lines';
import { createElement, fill, isBlank, isElement, takeChildren } from './tree';

type Arrange = (nodes: readonly HtmlNode[]) => HtmlElement[];

const isList = (node: HtmlNode): node is HtmlElement =>
  isElement(node) && /^(?:ol|ul|menu|dir)$/.test(node.localName);

/** An item holds one text and, after it, one list: what follows these begins another item. */
function arrangeItem(item: HtmlElement, arrange: Arrange): HtmlElement[] {
  const items: HtmlElement[] = [];
  let lines: HtmlElement[] = [];
  let nested: HtmlElement | undefined;
  const close = () => {
    if (!lines.length && !nested) return;
    const shell = items.length ? createElement('li') : item;
    items.push(fill(shell, [...joinLines(lines), ...(nested ? [nested] : [])]));
    lines = [];
    nested = undefined;
  };
  for (const block of arrange(takeChildren(item))) {
    if (!isList(block)) {
      if (nested) close();
      lines.push(block);
    } else if (nested) fill(nested, takeChildren(block));
    else nested = block;
  }
  close();
  return items;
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
  const arranged = items.flatMap((item) => arrangeItem(item, arrange));
  if (!arranged.length) return [];
  const tag = list.localName === 'ol' ? 'ol' : 'ul';
  return [fill(tag === list.localName ? list : createElement(tag), arranged)];
}
