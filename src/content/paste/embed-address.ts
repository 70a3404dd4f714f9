import { getBlockVariations } from '../registry/lookups';

/** The addresses of players, and how the page is reached that can be embedded. */
const players: readonly (readonly [RegExp, string])[] = [
  [
    /^https:\/\/(?:www\.)?youtube(?:-nocookie)?\.com\/embed\/([\w-]+).*$/,
    'https://www.youtube.com/watch?v=$1',
  ],
  [/^https:\/\/player\.vimeo\.com\/video\/(\d+).*$/, 'https://vimeo.com/$1'],
  [
    /^https:\/\/(?:www\.)?dailymotion\.com\/embed\/video\/(\w+).*$/,
    'https://www.dailymotion.com/video/$1',
  ],
  [/^https:\/\/open\.spotify\.com\/embed\/([\w/]+).*$/, 'https://open.spotify.com/$1'],
];

/** What to embed in the place of a frame; nothing for frames of pages that nobody knows. */
export function embedAddress(frameAddress: string): string | undefined {
  const address = frameAddress.trim().replace(/^(?:http:)?\/\//i, 'https://');
  for (const [player, page] of players)
    if (player.test(address)) return address.replace(player, page);
  const isKnown = getBlockVariations('core/embed').some(({ patterns }) =>
    (patterns as readonly RegExp[] | undefined)?.some((pattern) => pattern.test(address)),
  );
  return isKnown ? address : undefined;
}
