import type { HtmlElement } from '@/platform';

/** The alignment that an element of classic content gives its text. */
export function getTextAlign(element: HtmlElement): string | undefined {
  const style = element.getAttribute('style') ?? '';
  return /(?:^|;)\s*text-align\s*:\s*(left|center|right)\b/i.exec(style)?.[1]?.toLowerCase();
}
