import type { BlockVariation, Template } from '@/content';
import { __ } from '@/platform';
/** The public site of the platform that posts are written for. */
export const platformSite = 'https://corvana.example/';

/** A service on which authors have pages of their own. */
export interface SocialLinkVariation extends BlockVariation {
  readonly title: string;
  /** The name of its glyph. */
  readonly icon: string;
}

type Title = string | (() => string);

/** Names of brands stay as they are. The others are translated, and therefore functions. */
const services: readonly (readonly [icon: string, title: Title])[] = [
  ['Corvana', 'Corvana'],
  ['Facebook', 'Facebook'],
  ['Twitter', 'Twitter'],
  ['Instagram', 'Instagram'],
  ['Amazon', 'Amazon'],
  ['Bandcamp', 'Bandcamp'],
  ['Behance', 'Behance'],
  ['Chain', () => __('Link')],
  ['Codepen', 'CodePen'],
  ['DeviantArt', 'DeviantArt'],
  ['Dribbble', 'Dribbble'],
  ['Dropbox', 'Dropbox'],
  ['Etsy', 'Etsy'],
  ['Feed', () => __('Feed')],
  ['Fivehundredpx', '500px'],
  ['Flickr', 'Flickr'],
  ['Foursquare', 'Foursquare'],
  ['Goodreads', 'Goodreads'],
  ['Google', 'Google'],
  ['GitHub', 'GitHub'],
  ['Lastfm', 'Last.fm'],
  ['LinkedIn', 'LinkedIn'],
  ['Mail', () => __('Mail')],
  ['Mastodon', 'Mastodon'],
  ['Meetup', 'Meetup'],
  ['Medium', 'Medium'],
  ['Patreon', 'Patreon'],
  ['Pinterest', 'Pinterest'],
  ['Pocket', 'Pocket'],
  ['Reddit', 'Reddit'],
  ['Skype', 'Skype'],
  ['Snapchat', 'Snapchat'],
  ['SoundCloud', 'SoundCloud'],
  ['Spotify', 'Spotify'],
  ['Telegram', 'Telegram'],
  ['Tiktok', 'TikTok'],
  ['Tessaly', 'Tessaly'],
  ['Twitch', 'Twitch'],
  ['Vimeo', 'Vimeo'],
  ['Vk', 'VK'],
  ['WhatsApp', 'WhatsApp'],
  ['Yelp', 'Yelp'],
  ['YouTube', 'YouTube'],
];

/** Their names stand in stored posts. */
export const socialServices: readonly SocialLinkVariation[] = services.map(([icon, title]) => ({
  name: icon.toLowerCase(),
  icon: `${icon}Icon`,
  get title() {
    return typeof title === 'string' ? title : title();
  },
}));

const find = (service: string | undefined) => socialServices.find(({ name }) => name === service);

export const getIconBySite = (service: string | undefined): string =>
  find(service)?.icon ?? 'ChainIcon';

export const getNameBySite = (service: string | undefined): string =>
  find(service)?.title ?? __('Social Icon');

/** See `registerCoreBlocks`. */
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
