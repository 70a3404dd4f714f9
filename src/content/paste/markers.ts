import type { HtmlElement, HtmlNode } from '@/platform';
import { createElement, descendants, rewrite } from './tree';

/** Stands for something that becomes a block of its own; `data-block` names its type. */
export const markerTag = 'qz-block';

/**
 * Turns the comments that mark the end of an excerpt and of a page into elements, which raw
 * transforms can match, and removes all others.
 */
export function readMarkers(root: HtmlElement): void {
  const markers = new Map<HtmlNode, HtmlElement>();
  let more: HtmlElement | undefined;
  for (const node of descendants(root)) {
    if (node.nodeType !== 8) continue;
    const [, name, text] =
      /^(more|nextpage|noteaser)(?:\s+([\s\S]*))?$/.exec(node.nodeValue.trim()) ?? [];
    if (name === 'noteaser') more?.setAttribute('data-no-teaser', '');
    else if (name === 'nextpage')
      markers.set(node, createElement(markerTag, { 'data-block': 'core/nextpage' }));
    else if (name) {
      more = createElement(markerTag, {
        'data-block': 'core/more',
        'data-custom-text': text?.trim() || null,
      });
      markers.set(node, more);
    }
  }
  rewrite(root, (node) => {
    if (node.nodeType !== 8) return undefined;
    const marker = markers.get(node);
    return marker ? [marker] : [];
  });
}
