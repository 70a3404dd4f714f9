import type { Attributes } from '@/content';

/** For types whose blocks are merged by joining their texts. The first block keeps all the rest. */
export const joinContent = (first: Attributes, second: Attributes): Attributes => ({
  content: (first.content ?? '') + (second.content ?? ''),
});
