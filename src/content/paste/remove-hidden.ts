import type { HtmlElement } from '@/platform';
import { isElement, readStyle, rewrite, takeChildren } from './tree';

/** What a page says about itself or to programs, and the parts of drawings that are not drawn. */
const unseenTags = new Set(
  'annotation annotation-xml area datalist defs desc embed head map metadata param rp source style title track xml'.split(
    ' ',
  ),
);

/** Pages write a formula for screen readers, and once more in pieces that these don't read. */
function removeFormulasInPieces(root: HtmlElement): void {
  const formulas = root.querySelectorAll('math');
  for (const holder of new Set(formulas.map(({ parentNode }) => parentNode?.parentNode)))
    for (const other of holder?.children ?? [])
      if (
        other.localName !== 'img' &&
        other.getAttribute('aria-hidden') === 'true' &&
        !other.querySelector('math')
      )
        other.remove();
}

/** Leaves no text that nobody sees, and of drawings and formulas the text. */
export function removeUnseen(root: HtmlElement): void {
  const { namespaceURI } = root;
  removeFormulasInPieces(root);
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

function isHidden(element: HtmlElement): boolean {
  if (element.localName === 'iframe' || element.hasAttribute('hidden')) return true;
  if (element.localName === 'img')
    return isElsewhere(element) || isTrackingPixel(element) || isTickBox(element);
  const style = readStyle(element);
  return style.get('display') === 'none' || style.get('mso-hide') === 'all';
}

/** Takes away what a page or mail kept from its reader, and what it showed of others. */
export function removeHidden(root: HtmlElement): void {
  rewrite(root, (node) => (isElement(node) && isHidden(node) ? [] : undefined));
}
