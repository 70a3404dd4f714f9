/*
 * Turns raw `p` elements into paragraph blocks, keeping their inner HTML, alignment and anchor.
 */
import { type BlockTransforms, createBlock, type RawSchemaOptions } from '@/content';
import type { HtmlElement } from '@/platform';
import { getTextAlign } from '../shared/text-align';

export const transforms: BlockTransforms = {
  from: [
    {
      type: 'raw',
      // Whatever begins with a paragraph and is something else, goes first.
      priority: 20,
      selector: 'p',
      // The allowed attributes depend on the source: none for a paste, `style` and `id` otherwise.
      schema: ({ isPaste }: RawSchemaOptions) => ({
        p: { attributes: isPaste ? [] : ['style', 'id'] },
      }),
      // An empty `id` counts as no anchor.
      transform: (node: HtmlElement) =>
        createBlock('core/paragraph', {
          content: node.innerHTML,
          align: getTextAlign(node),
          anchor: node.getAttribute('id') || undefined,
        }),
    },
  ],
};
