import type { Attributes } from '@/content';

/** An inner block of an example. Its text is read when it shows, in the language of that moment. */
export const exampleBlock = (name: string, text: () => string, attributes: Attributes = {}) => ({
  name,
  attributes: {
    ...attributes,
    get content() {
      return text();
    },
  },
});
