import type { HtmlElement } from '@/platform';
import { isText } from './lines';
import { blockTags } from './tags';
import { createElement, descendants, isElement, readStyle, rewrite, takeChildren } from './tree';

/** How an element aligns what it holds, in any of the ways of the years. */
function alignmentOf(element: HtmlElement): string | undefined {
  if (element.localName === 'center') return 'center';
  const value = element.getAttribute('align') ?? readStyle(element).get('text-align');
  return /^(?:left|center|right)$/i.exec(value ?? '')?.[0].toLowerCase();
}

function align(element: HtmlElement, alignment: string): void {
  const style = element.getAttribute('style');
  if (isText(element) && !readStyle(element).has('text-align'))
    element.setAttribute('style', `${style ? `${style};` : ''}text-align:${alignment}`);
  const classes = element.getAttribute('class') ?? '';
  if (element.localName === 'img' && alignment === 'center' && !/\balign/.test(classes))
    element.setAttribute('class', `${classes} aligncenter`.trim());
}

/** Gives texts and pictures the alignment of what is around them, which doesn't become a block. */
export function readAlignment(root: HtmlElement): void {
  rewrite(root, (node) => {
    const isAround = isElement(node) && /^(?:center|div|p|h[1-6])$/.test(node.localName);
    const alignment = isAround && alignmentOf(node);
    if (!alignment) return undefined;
    const inner = [...descendants(node)].filter(isElement);
    for (const element of [node, ...inner]) align(element, alignment);
    const isLine = !inner.some(({ localName }) => localName !== 'img' && blockTags.has(localName));
    return isLine && !isText(node)
      ? [createElement('p', { style: `text-align:${alignment}` }, takeChildren(node))]
      : undefined;
  });
}
