/*
 * Turns a raw paragraph that holds one lone address into an embed, and an embed back into a
 * paragraph with a link and its caption.
 */
import { type Attributes, type BlockTransforms, createBlock } from '@/content';
import type { HtmlElement } from '@/platform';
import { getLinkHtml } from './link';

/** One address and nothing else, however it was marked up. */
function isAddress({ nodeName, textContent }: HtmlElement): boolean {
  // Blanks around the address are allowed here and trimmed off again in the transform.
  const isLone = /^\s*https?:\/\/\S+\s*$/i.test(textContent);
  // Two addresses that ran together are none.
  return nodeName === 'P' && isLone && textContent.match(/https/gi)?.length === 1;
}

export const transforms: BlockTransforms = {
  from: [
    {
      type: 'raw',
      isMatch: isAddress,
      transform: ({ textContent }: HtmlElement) =>
        createBlock('core/embed', { url: textContent.trim() }),
    },
  ],
  to: [
    {
      type: 'block',
      blocks: ['core/paragraph'],
      isMatch: ({ url }: Attributes) => !!url,
      // A caption of blanks adds no line break.
      transform: ({ url, caption }: Attributes) =>
        createBlock('core/paragraph', {
          content: getLinkHtml(url) + (caption?.trim() ? `<br />${caption}` : ''),
        }),
    },
  ],
};
