import { type HtmlElement, HtmlText } from '@/platform';
import { getBlockVariations } from '../registry/lookups';
import { createElement, isElement, rewrite } from './tree';

/** The addresses of players, and how the page is reached that can be embedded. */
const players: readonly (readonly [RegExp, string])[] = [
  [
    /^https:\/\/(?:www\.)?youtube(?:-nocookie)?\.com\/(?:embed|v)\/([\w-]+).*$/,
    'https://www.youtube.com/watch?v=$1',
  ],
  [
    /^https:\/\/(?:player\.vimeo\.com\/video\/|(?:www\.)?vimeo\.com\/moogaloop\.swf\?.*\bclip_id=)(\d+).*$/,
    'https://vimeo.com/$1',
  ],
  [
    /^https:\/\/(?:www\.)?dailymotion\.com\/(?:embed\/video|swf)\/(\w+).*$/,
    'https://www.dailymotion.com/video/$1',
  ],
  [/^https:\/\/open\.spotify\.com\/embed\/([\w/]+).*$/, 'https://open.spotify.com/$1'],
];

/** What to embed in the place of a frame; nothing for a page that nobody knows. */
function embedAddress(frameAddress: string): string | undefined {
  const address = frameAddress.trim().replace(/^(?:http:)?\/\//i, 'https://');
  for (const [player, page] of players)
    if (player.test(address)) return address.replace(player, page);
  const isKnown = getBlockVariations('core/embed').some(({ patterns }) =>
    (patterns as readonly RegExp[] | undefined)?.some((pattern) => pattern.test(address)),
  );
  return isKnown ? address : undefined;
}

/** What the element shows, also in the ways from before there were films in pages. */
function addressOf(element: HtmlElement): string | null | undefined {
  if (element.localName === 'iframe' || element.localName === 'embed')
    return element.getAttribute('src');
  return element.localName === 'object'
    ? (element.getAttribute('data') ??
        element.querySelector('param[name="movie"]')?.getAttribute('value'))
    : undefined;
}

/** Puts the address alone where a frame of a known provider stood: raw transforms look for it. */
export function readFrames(root: HtmlElement): void {
  rewrite(root, (node) => {
    const address = isElement(node) && embedAddress(addressOf(node) ?? '');
    return address ? [createElement('p', {}, [new HtmlText(address)])] : undefined;
  });
}
