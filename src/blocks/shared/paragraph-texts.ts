import { parseHTML } from '@/platform';

/** The texts of the paragraphs that an older block holds as one value. */
export function getParagraphTexts(html = ''): string[] {
  const paragraphs = parseHTML(html).querySelectorAll('p');
  return paragraphs.length ? paragraphs.map(({ innerHTML }) => innerHTML) : [html];
}
