import type { AttributeSchema } from '@/content';

/** How far a container's own blocks may be moved, removed or added to; kept for other editors. */
export const templateLock: AttributeSchema = {
  type: ['string', 'boolean'],
  enum: ['all', 'insert', 'contentOnly', false],
};
