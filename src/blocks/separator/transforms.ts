/*
 * Makes a separator from a line of three or more dashes or from an `hr` element, and a spacer from
 * a separator.
 */
import { type Attributes, type BlockTransforms, createBlock } from '@/content';

export const transforms: BlockTransforms = {
  from: [
    { type: 'enter', regExp: /^-{3,}$/, transform: () => createBlock('core/separator') },
    { type: 'raw', selector: 'hr', schema: { hr: {} } },
  ],
  to: [
    {
      type: 'block',
      blocks: ['core/spacer'],
      // Only the anchor is handed on, so links to that spot keep working.
      transform: ({ anchor }: Attributes) => createBlock('core/spacer', { anchor }),
    },
  ],
};
