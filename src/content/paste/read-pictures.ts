import { type HtmlElement, HtmlText } from '@/platform';
import { isElement, rewrite } from './tree';

/**
 * Where pages keep the address of a picture that loads when it comes into view, or those of its
 * sizes.
 */
const lateAddresses = ['data-src', 'data-lazy-src', 'data-original', 'data-srcset', 'srcset'];

/** Whether a picture stands for a character or a smiley of its text. */
function isCharacter(picture: HtmlElement, alt: string): boolean {
  if (/\b(?:emoji|emoticon|smiley)\b/.test(picture.getAttribute('class') ?? '')) return alt !== '';
  return /^[\p{Extended_Pictographic}\p{Emoji_Component}]+$/u.test(alt) && !/^[\d#*]+$/.test(alt);
}

/** Gives pictures their real address, and turns those that are characters back into text. */
export function readPictures(root: HtmlElement): void {
  rewrite(root, (node) => {
    if (!isElement(node) || node.localName !== 'img') return undefined;
    const alt = node.getAttribute('alt') ?? '';
    if (isCharacter(node, alt)) return [new HtmlText(alt)];
    const address = node.getAttribute('src');
    const late = lateAddresses.map((name) => node.getAttribute(name)).find(Boolean);
    if (late && (!address || address.startsWith('data:')))
      node.setAttribute('src', late.trim().split(/,?\s/)[0]);
    return undefined;
  });
}
