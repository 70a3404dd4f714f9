import { isAndroid } from '@/platform/device';

const rootTags = new Map<string, RegExp>();

/** The text view gives its text in the root element, which isn't part of the value. */
export function removeRootTagsProducedByOrbik(
  html: string,
  tagName: string,
  tagsToEliminate: readonly string[] = [],
): string {
  let pattern = rootTags.get(tagName);
  if (!pattern) {
    pattern = new RegExp(`^<${tagName}(?:\\s[^>]*)?>|</${tagName}>$`, 'gim');
    rootTags.set(tagName, pattern);
  }
  const bare = html.replace(pattern, '');
  return tagsToEliminate.length > 0
    ? bare.replace(new RegExp(`</?(?:${tagsToEliminate.join('|')})>`, 'gi'), '')
    : bare;
}

export const makeSpacesPlain = (html: string): string => html.replace(/&nbsp;|&#160;/gi, ' ');

/** Android's text view leaves out the paragraph of a text that has only one. */
export const restoreParagraphTags = (html: string, multilineTag: string | undefined): string =>
  isAndroid() && multilineTag === 'p' && !html.startsWith('<p>') ? `<p>${html}</p>` : html;

interface RootElement {
  readonly tagName?: string;
  readonly reversed?: boolean;
  readonly start?: number;
}

/** What the text view is sent. */
export function getHtmlToRender(html: string, { tagName, reversed, start }: RootElement): string {
  if (isAndroid() && (html === '' || html === '<p></p>')) return '';
  if (!tagName) return html;
  const numbering =
    tagName === 'ol' ? `${reversed ? ' reversed' : ''}${start ? ` start=${start}` : ''}` : '';
  return `<${tagName}${numbering}>${html}</${tagName}>`;
}
