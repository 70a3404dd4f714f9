import wolfram from '@iconify-icons/simple-icons/wolfram';
import { mark } from './mark';
import { box, type Corner, cut, disc, draw, line, loop, loopOf, shape } from './pen';
import { socialLogos } from './social-logos';
import { Path, SVG } from './svg';

/** A page with its upper left corner folded. `content` is what stands on it. */
const pageOf = (...content: readonly string[]) =>
  draw(
    loop(
      [9.75, 3.75],
      [18.75, 3.75, 1.25],
      [18.75, 20.25, 1.25],
      [5.25, 20.25, 1.25],
      [5.25, 8.25],
    ),
    line([10.25, 4], [10.25, 8.75], [5.5, 8.75]),
    ...content,
  );

const letterF = shape(
  [17.25, 6.25],
  [17.25, 9],
  [15.25, 9, 0.75],
  [15.25, 11.5],
  [17.25, 11.5],
  [16.75, 14.25],
  [15.25, 14.25],
  [15.25, 20.5],
  [12.25, 20.5],
  [12.25, 14.25],
  [10, 14.25],
  [10, 11.5],
  [12.25, 11.5],
  [12.25, 6.25, 3],
);

/** A triangle in six parts around its middle, each in its own colour. */
function Facets() {
  const colors = ['#4bc7ee', '#d4cdcb', '#c3d82e', '#e4ecb0', '#209dbd', '#7cb3c9'];
  const edge: readonly Corner[] = [
    [7.25, 11.75],
    [12, 3.5],
    [16.75, 11.75],
    [21.5, 20],
    [12, 20],
    [2.5, 20],
  ];
  return colors.map((color, index) => (
    <Path d={shape(edge[index], edge[(index + 1) % 6], [12, 14.5])} fill={color} key={color} />
  ));
}

/** The logos of services whose content can be embedded. Some share a picture of what they have. */
export const embedLogos = {
  embedAmazonIcon: socialLogos.AmazonIcon,
  embedAnimotoIcon: <SVG viewBox="0 0 24 24">{Facets()}</SVG>,
  embedAudioIcon: pageOf(disc(10.75, 16.5, 2), line([12, 16.5], [12, 11.5], [15.5, 13.25])),
  embedContentIcon: pageOf(
    line([10.5, 11.25], [8.25, 14], [10.5, 16.75]),
    line([13.5, 11.25], [15.75, 14], [13.5, 16.75]),
  ),
  embedCorvanaIcon: socialLogos.CorvanaIcon,
  embedDailymotionIcon: draw(
    loopOf(
      3.25,
      [6.6, 10.125, 4.375],
      [15.35, 10.125, 4.375],
      [15.35, 18.875, 4.375],
      [6.6, 18.875, 4.375],
    ),
    box(15, 3.5, 3.5, 17),
  ),
  embedFacebookIcon: cut(box(3.5, 3.5, 17, 17, 2), letterF),
  embedFlickrIcon: socialLogos.FlickrIcon,
  embedInstagramIcon: socialLogos.InstagramIcon,
  embedPhotoIcon: pageOf(line([6, 17.5], [9.25, 14], [11.75, 16.25], [14.5, 13], [18, 16.5])),
  embedPinterestIcon: socialLogos.PinterestIcon,
  embedRedditIcon: socialLogos.RedditIcon,
  embedSonivelIcon: cut(
    disc(12, 12, 8.75),
    box(6.75, 10.25, 1.75, 3.5, 0.75),
    box(9.7, 7, 1.75, 10, 0.75),
    box(12.6, 9, 1.75, 6, 0.75),
    box(15.5, 10.75, 1.75, 2.5, 0.75),
  ),
  embedSpotifyIcon: socialLogos.SpotifyIcon,
  embedTessalyIcon: socialLogos.TessalyIcon,
  embedTwitterIcon: socialLogos.TwitterIcon,
  embedVideoIcon: pageOf(shape([9.75, 10.75], [15.5, 14.25], [9.75, 17.75])),
  embedVimeoIcon: socialLogos.VimeoIcon,
  embedWolframIcon: mark(wolfram),
  embedYouTubeIcon: socialLogos.YouTubeIcon,
} as const;
