import type { Attributes } from '@/content';

/**
 * An inner block of an example. The text is a function, so that it is in the language of the
 * moment.
 */
export const exampleBlock = (name: string, text: () => string, attributes: Attributes = {}) => ({
  name,
  attributes: {
    ...attributes,
    get content() {
      return text();
    },
  },
});
