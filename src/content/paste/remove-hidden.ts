import type { HtmlElement } from '@/platform';
import { isElement, readStyle, rewrite, takeChildren } from './tree';

/** What a page says about itself or to programs, and the parts of drawings that are not drawn. */
const unseenTags = new Set(
  'annotation annotation-xml area datalist defs desc embed head map metadata param rp source style title track xml'.split(
    ' ',
  ),
);

/** Leaves no text that nobody sees, and of drawings and formulas the text. */
export function removeUnseen(root: HtmlElement): void {
  const { namespaceURI } = root;
  rewrite(root, (node) => {
    if (!isElement(node)) return undefined;
    if (unseenTags.has(node.localName)) return [];
    // What an object holds is for readers who don't get to see the object itself.
    const isShown = node.namespaceURI === namespaceURI && node.localName !== 'object';
    return isShown ? undefined : takeChildren(node);
  });
}

/** Mails and pages learn from a picture of one pixel that somebody has opened them. */
function isTrackingPixel(picture: HtmlElement): boolean {
  const style = readStyle(picture);
  return ['width', 'height'].some((side) =>
    /^\s*[01](?:px)?\s*$/.test(picture.getAttribute(side) ?? style.get(side) ?? ''),
  );
}

/** Documents draw the box before each item of a list of tasks as a picture. */
const isTickBox = (picture: HtmlElement) =>
  picture.getAttribute('aria-roledescription') === 'checkbox';

/** Pictures that only the mail or the computer has that they were copied from. */
const isElsewhere = (picture: HtmlElement) =>
  /^(?:$|cid:|file:\/+[a-z]:)/i.test(picture.getAttribute('src') ?? '');

/** How texts are kept from all readers, or from those who see: formulas stand there once more. */
const hidingStyles: readonly (readonly [property: string, value: RegExp])[] = [
  ['display', /^none/],
  ['mso-hide', /^all$/],
  ['clip', /^rect\([01](?:px)?[ ,]/],
  ['clip-path', /^inset\((?:50|100)%/],
];

function isHidden(element: HtmlElement): boolean {
  if (element.localName === 'iframe' || element.hasAttribute('hidden')) return true;
  if (element.localName === 'img')
    return isElsewhere(element) || isTrackingPixel(element) || isTickBox(element);
  const style = readStyle(element);
  return hidingStyles.some(([property, value]) => value.test(style.get(property) ?? ''));
}

/** Takes away what a page or mail kept from its reader, and what it showed of others. */
export function removeHidden(root: HtmlElement): void {
  rewrite(root, (node) => (isElement(node) && isHidden(node) ? [] : undefined));
}
