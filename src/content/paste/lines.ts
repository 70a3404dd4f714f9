import type { HtmlElement, HtmlNode } from '@/platform';
import { createElement, takeChildren } from './tree';
import { breakLines } from './white-space';

/** Whether the element holds a text and nothing else: a paragraph or heading. */
export const isText = ({ nodeName }: HtmlNode): boolean => /^(?:P|H[1-6])$/.test(nodeName);

export const isBreak = ({ nodeName }: HtmlNode): boolean => nodeName === 'BR';

/**
 * What several blocks hold as one text, each on a line of its own. Those that are no text begin and
 * end a line by themselves.
 */
export function joinLines(blocks: readonly HtmlElement[]): HtmlNode[] {
  return blocks.flatMap((block, index) => {
    if (/^(?:blockquote|pre)$/.test(block.localName)) breakLines(block);
    if (!isText(block)) return [block];
    const last = blocks[index - 1];
    return [...(last && isText(last) ? [createElement('br')] : []), ...takeChildren(block)];
  });
}
