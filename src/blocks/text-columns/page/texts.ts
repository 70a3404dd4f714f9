import type { TextColumnsAttributes } from '..';

type Texts = TextColumnsAttributes['content'];

/** The texts with another one in a column; those before it that aren't there yet are empty. */
export const setText = (texts: Texts = [], column: number, text: string): Texts =>
  Array.from({ length: Math.max(texts.length, column + 1) }, (_, index) =>
    index === column ? { children: text } : (texts[index] ?? {}),
  );
