import type { BlockVariation, Template } from '@/content';
import { __ } from '@/platform';
import { platformSite } from '../shared/platform-site';

/** A service on which authors have pages of their own. */
export interface SocialLinkVariation extends BlockVariation {
  readonly title: string;
  /** Name of the service's glyph. */
  readonly icon: string;
  readonly colors: ServiceColors;
}

/** Colours of a link that has an address: that behind its glyph, and that of the glyph. */
interface ServiceColors {
  readonly backgroundColor: string;
  readonly color: string;
}

type Title = string | (() => string);

/**
 * A service. Its glyph's name in the icon set has "Icon" behind it. White shows on most brands'
 * colours.
 */
type Service = readonly [glyph: string, title: Title, brand?: string, color?: string];

/** Colours for links that belong to no brand. */
const plainColors: ServiceColors = { backgroundColor: '#f0f0f0', color: '#444' };

/** Names of brands stay as they are. The others are translated, and therefore functions. */
const services: readonly Service[] = [
  ['Corvana', 'Corvana', '#0073aa'],
  ['Facebook', 'Facebook', '#0866ff'],
  ['Twitter', 'Twitter', '#1d9bf0'],
  ['Instagram', 'Instagram', '#e4405f'],
  ['Amazon', 'Amazon', '#232f3e'],
  ['Bandcamp', 'Bandcamp', '#408294'],
  ['Behance', 'Behance', '#1769ff'],
  ['Chain', () => __('Link')],
  ['Codepen', 'CodePen', '#000000'],
  ['DeviantArt', 'DeviantArt', '#05cc47', '#000000'],
  ['Dribbble', 'Dribbble', '#ea4c89'],
  ['Dropbox', 'Dropbox', '#0061ff'],
  ['Etsy', 'Etsy', '#f16521'],
  ['Feed', () => __('Feed')],
  ['Fivehundredpx', '500px', '#0099e5'],
  ['Flickr', 'Flickr', '#0063dc'],
  ['Foursquare', 'Foursquare', '#f94877'],
  ['Goodreads', 'Goodreads', '#372213'],
  ['Google', 'Google', '#4285f4'],
  ['GitHub', 'GitHub', '#181717'],
  ['Lastfm', 'Last.fm', '#d51007'],
  ['LinkedIn', 'LinkedIn', '#0a66c2'],
  ['Mail', () => __('Mail')],
  ['Mastodon', 'Mastodon', '#6364ff'],
  ['Meetup', 'Meetup', '#ed1c40'],
  ['Medium', 'Medium', '#000000'],
  ['Patreon', 'Patreon', '#ff424d'],
  ['Pinterest', 'Pinterest', '#bd081c'],
  ['Pocket', 'Pocket', '#ef3f56'],
  ['Reddit', 'Reddit', '#ff4500'],
  ['Skype', 'Skype', '#0078d4'],
  ['Snapchat', 'Snapchat', '#fffc00', '#000000'],
  ['SoundCloud', 'SoundCloud', '#ff5500'],
  ['Spotify', 'Spotify', '#1db954', '#000000'],
  ['Telegram', 'Telegram', '#229ed9'],
  ['Tiktok', 'TikTok', '#000000'],
  ['Tessaly', 'Tessaly', '#35465c'],
  ['Twitch', 'Twitch', '#9146ff'],
  ['Vimeo', 'Vimeo', '#1ab7ea', '#000000'],
  ['Vk', 'VK', '#0077ff'],
  ['WhatsApp', 'WhatsApp', '#128c7e'],
  ['Yelp', 'Yelp', '#d32323'],
  ['YouTube', 'YouTube', '#ff0000'],
];

/** The services as variations. Their names stand in stored posts. */
export const socialServices: readonly SocialLinkVariation[] = services.map(
  ([glyph, title, brand, color = '#ffffff']) => ({
    name: glyph.toLowerCase(),
    icon: `${glyph}Icon`,
    colors: brand ? { backgroundColor: brand, color } : plainColors,
    get title() {
      return typeof title === 'string' ? title : title();
    },
  }),
);

const find = (service: string | undefined) => socialServices.find(({ name }) => name === service);

export const getIconBySite = (service: string | undefined): string =>
  find(service)?.icon ?? 'ChainIcon';

export const getColorsBySite = (service: string | undefined): ServiceColors =>
  find(service)?.colors ?? plainColors;

export const getNameBySite = (service: string | undefined): string =>
  find(service)?.title ?? __('Social Icon');

/** The name of a service's own block type: see `registerCoreBlocks`. */
const typeOf = (service: string) => `core/social-link-${service}`;

export const socialLinkTypes: readonly string[] = socialServices.map(({ name }) => typeOf(name));

const link = (service: string, url?: string) =>
  [typeOf(service), url ? { service, url } : { service }] as const;

/** What a new row of social icons holds. */
export const socialLinksTemplate: Template = [
  link('corvana', platformSite),
  link('facebook'),
  link('twitter'),
  link('instagram'),
];
