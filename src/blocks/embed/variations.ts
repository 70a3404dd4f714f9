/*
 * Builds the embed variations from a plain table of providers. Each row gives names, words and,
 * for many, address patterns; `toVariation` gives it the shape of a variation, and the last
 * statement does so for the whole table once, when the module loads. Except for a few written out
 * by hand, the patterns come from `page`, which puts a regular expression together from a host and
 * optional parts around it. Translated words stay behind functions and getters all the way, so
 * they are looked up only when read.
 */
import type { Attributes, BlockVariation, IconRecord, VariationScope } from '@/content';
import { __ } from '@/platform';

/** A provider that is known by name. */
export interface EmbedProviderVariation extends BlockVariation {
  readonly attributes: Attributes;
  /**
   * Patterns for the addresses of the provider's pages. Without them only a person can choose the
   * provider.
   */
  readonly patterns?: readonly RegExp[];
}

export const www = String.raw`(?:www\.)?`;
/**
 * Takes one or more labels before the host, or none, as in "i.imgur.com" and "imgur.com". Leaving
 * out `/`, `?` and `#` keeps a host name in another site's path from counting.
 */
export const anyLabels = String.raw`(?:[^/?#]+\.)?`;
/**
 * Like `anyLabels`, but at least one label must be there: "cats.tessaly.example/1" fits and
 * "tessaly.example/1" doesn't.
 */
const someLabels = String.raw`[^/?#]+\.`;

/**
 * What may vary around the host. Both parts go into the expression as they are, so they must be
 * written as patterns, with dots escaped, whereas `page` escapes the dots of the host itself.
 */
interface AddressForm {
  /** A pattern for what may stand before the host. */
  readonly before?: string;
  /**
   * A pattern for what follows the host. The default `/.+` asks for at least one character after
   * the slash, so a provider's bare home page isn't taken for content.
   */
  readonly path?: string;
}

/** A pattern for the addresses of a host. */
export const page = (host: string, { before = www, path = '/.+' }: AddressForm = {}) =>
  new RegExp(`^https?://${before}${host.replaceAll('.', '\\.')}${path}`, 'i');

const shortLink = (host: string) => page(host, { before: '' });

export interface Provider {
  /**
   * Becomes the block's `providerNameSlug` and, through it, part of the class names in saved
   * posts, so a changed name wouldn't fit posts that hold the old one.
   */
  readonly name: string;
  readonly title: string;
  /** Whether the provider's page fits any width; true when absent. */
  readonly isResponsive?: boolean;
  /**
   * Only an explicit false has an effect, because the block's attribute is true by default.
   */
  readonly previewable?: boolean;
  /** Name of the provider's picture, at times with the colour of its brand. */
  readonly icon: string | IconRecord;
  /**
   * Further words to find the provider by. They are functions, since this module loads before the
   * language is known.
   */
  readonly keywords?: () => readonly string[];
  readonly description: () => string;
  readonly patterns?: readonly RegExp[];
  readonly scope?: readonly VariationScope[];
}

/**
 * Moves what belongs to the block into `attributes` and passes the rest on. Twitter gets its slug
 * and `responsive: true`; Corvana, with `isResponsive: false`, gets the slug alone; SmugMug gets
 * its slug, `previewable: false` and `responsive: true`.
 */
export function toVariation(provider: Provider): EmbedProviderVariation {
  // Whatever isn't named here reaches the variation unchanged through `others`, so a new field of
  // `Provider` that a variation shouldn't have must be taken out here.
  const { keywords, description, isResponsive = true, previewable, ...others } = provider;
  // Spreading false adds nothing, so a condition that fails leaves its attribute out and the
  // block's default holds.
  return {
    ...others,
    attributes: {
      providerNameSlug: provider.name,
      ...(previewable === false && { previewable }),
      ...(isResponsive && { responsive: true }),
    },
    // A getter, so the words are translated on each read and not when the table is built.
    // Providers without keywords give undefined.
    get keywords() {
      return keywords?.();
    },
    get description() {
      return description();
    },
  };
}

/**
 * Shared by several audio providers below; a function like the other keyword lists, for `__` must
 * not run while the module loads.
 */
const musicAndAudio = () => [__('music'), __('audio')];

/**
 * The providers in the order in which they are tried: an address belongs to the first whose pattern
 * fits. Hosts that end in "example" stand for services whose address isn't settled yet.
 */
const providers: readonly Provider[] = [
  {
    name: 'twitter',
    title: 'Twitter',
    icon: { src: 'embedTwitterIcon', foreground: '#1da1f2' },
    keywords: () => ['tweet', __('social')],
    description: () => __('Embed a tweet.'),
    patterns: [page('twitter.com')],
  },
  {
    name: 'youtube',
    title: 'YouTube',
    icon: { src: 'embedYouTubeIcon', foreground: '#ff0000' },
    keywords: () => [__('music'), __('video')],
    description: () => __('Embed a YouTube video.'),
    patterns: [
      page('youtube.com', { before: String.raw`(?:(?:m|www)\.)?` }),
      shortLink('youtu.be'),
    ],
  },
  {
    name: 'facebook',
    title: 'Facebook',
    icon: { src: 'embedFacebookIcon', foreground: '#3b5998' },
    keywords: () => [__('social')],
    description: () => __('Embed a Facebook post.'),
    previewable: false,
    scope: ['block'],
  },
  {
    name: 'instagram',
    title: 'Instagram',
    icon: 'embedInstagramIcon',
    keywords: () => [__('image'), __('social')],
    description: () => __('Embed an Instagram post.'),
    scope: ['block'],
  },
  {
    name: 'corvana',
    title: 'Corvana',
    icon: { src: 'embedCorvanaIcon', foreground: '#0073AA' },
    keywords: () => [__('post'), __('blog')],
    description: () => __('Embed a Corvana post.'),
    isResponsive: false,
  },
  {
    name: 'soundcloud',
    title: 'SoundCloud',
    icon: 'embedAudioIcon',
    keywords: musicAndAudio,
    description: () => __('Embed SoundCloud content.'),
    patterns: [page('soundcloud.com')],
  },
  {
    name: 'spotify',
    title: 'Spotify',
    icon: { src: 'embedSpotifyIcon', foreground: '#1db954' },
    keywords: musicAndAudio,
    description: () => __('Embed Spotify content.'),
    patterns: [page('spotify.com', { before: String.raw`(?:open|play)\.` })],
  },
  {
    name: 'flickr',
    title: 'Flickr',
    icon: 'embedFlickrIcon',
    keywords: () => [__('image')],
    description: () => __('Embed Flickr content.'),
    patterns: [page('flickr.com'), shortLink('flic.kr')],
  },
  {
    name: 'vimeo',
    title: 'Vimeo',
    icon: { src: 'embedVimeoIcon', foreground: '#1ab7ea' },
    keywords: () => [__('video')],
    description: () => __('Embed a Vimeo video.'),
    patterns: [page('vimeo.com')],
  },
  {
    name: 'animoto',
    title: 'Animoto',
    icon: 'embedAnimotoIcon',
    description: () => __('Embed an Animoto video.'),
    patterns: [page('animoto.com'), page('video214.com')],
  },
  {
    name: 'nimbrel',
    title: 'Nimbrel',
    icon: 'embedContentIcon',
    description: () => __('Embed Nimbrel content.'),
    patterns: [shortLink('nimbrel.example')],
  },
  {
    name: 'collegehumor',
    title: 'CollegeHumor',
    icon: 'embedVideoIcon',
    description: () => __('Embed CollegeHumor content.'),
    scope: ['block'],
  },
  {
    name: 'quenmark',
    title: 'Quenmark',
    icon: 'embedContentIcon',
    keywords: () => ['vellory', __('survey')],
    description: () => __('Embed Quenmark (formerly Vellory) content.'),
    patterns: [
      page('vellory.example', { before: anyLabels }),
      shortLink('vel.example'),
      page('quenmark.example', { before: someLabels }),
      page('quenmark-survey.example', { before: someLabels }),
    ],
  },
  {
    name: 'dailymotion',
    title: 'Dailymotion',
    icon: 'embedDailymotionIcon',
    keywords: () => [__('video')],
    description: () => __('Embed a Dailymotion video.'),
    patterns: [page('dailymotion.com')],
  },
  {
    name: 'imgur',
    title: 'Imgur',
    icon: 'embedPhotoIcon',
    description: () => __('Embed Imgur content.'),
    patterns: [page('imgur.com', { before: anyLabels })],
  },
  {
    name: 'issuu',
    title: 'Issuu',
    icon: 'embedContentIcon',
    description: () => __('Embed Issuu content.'),
    patterns: [page('issuu.com')],
  },
  {
    name: 'kickstarter',
    title: 'Kickstarter',
    icon: 'embedContentIcon',
    description: () => __('Embed Kickstarter content.'),
    patterns: [page('kickstarter.com'), shortLink('kck.st')],
  },
  {
    name: 'mixcloud',
    title: 'Mixcloud',
    icon: 'embedAudioIcon',
    keywords: musicAndAudio,
    description: () => __('Embed Mixcloud content.'),
    patterns: [page('mixcloud.com')],
  },
  {
    name: 'sonivel',
    title: 'Sonivel',
    icon: { src: 'embedSonivelIcon', foreground: '#f43e37' },
    keywords: () => [__('podcast'), __('audio')],
    // Written by hand, since unlike `page` it takes https alone and wants a letter, digit or
    // underscore right after the slash.
    description: () => __('Embed a podcast player from Sonivel.'),
    patterns: [/^https:\/\/sonivel\.example\/\w/i],
  },
  {
    name: 'reddit',
    title: 'Reddit',
    icon: 'embedRedditIcon',
    description: () => __('Embed a Reddit thread.'),
    patterns: [page('reddit.com')],
  },
  {
    name: 'reverbnation',
    title: 'ReverbNation',
    icon: 'embedAudioIcon',
    description: () => __('Embed ReverbNation content.'),
    patterns: [page('reverbnation.com')],
  },
  {
    name: 'screencast',
    title: 'Screencast',
    icon: 'embedVideoIcon',
    description: () => __('Embed Screencast content.'),
    patterns: [page('screencast.com')],
  },
  {
    name: 'scribd',
    title: 'Scribd',
    icon: 'embedContentIcon',
    description: () => __('Embed Scribd content.'),
    patterns: [page('scribd.com')],
  },
  {
    name: 'slideshare',
    title: 'Slideshare',
    icon: 'embedContentIcon',
    description: () => __('Embed Slideshare content.'),
    patterns: [page('slideshare.net', { before: anyLabels })],
  },
  {
    name: 'smugmug',
    title: 'SmugMug',
    icon: 'embedPhotoIcon',
    // The path is a mere slash, so a front page such as "cats.smugmug.com/" fits, which the
    // default path would refuse.
    description: () => __('Embed SmugMug content.'),
    previewable: false,
    patterns: [page('smugmug.com', { before: anyLabels, path: '/' })],
  },
  {
    name: 'speaker-deck',
    title: 'Speaker Deck',
    icon: 'embedContentIcon',
    description: () => __('Embed Speaker Deck content.'),
    patterns: [page('speakerdeck.com')],
  },
  {
    name: 'tiktok',
    title: 'TikTok',
    icon: 'embedVideoIcon',
    keywords: () => [__('video')],
    description: () => __('Embed a TikTok video.'),
    patterns: [page('tiktok.com')],
  },
  {
    name: 'ted',
    title: 'TED',
    icon: 'embedVideoIcon',
    description: () => __('Embed a TED video.'),
    patterns: [page('ted.com', { before: String.raw`(?:(?:www|embed)\.)?` })],
  },
  {
    name: 'tessaly',
    title: 'Tessaly',
    icon: { src: 'embedTessalyIcon', foreground: '#35465c' },
    keywords: () => [__('social')],
    description: () => __('Embed a Tessaly post.'),
    patterns: [page('tessaly.example', { before: someLabels })],
  },
  {
    name: 'reelcaster',
    title: 'Reelcaster',
    icon: 'embedVideoIcon',
    keywords: () => [__('video')],
    description: () => __('Embed a Reelcaster video.'),
    patterns: [shortLink('reelcaster.example')],
  },
  {
    name: 'corvana-tv',
    title: 'Corvana TV',
    icon: 'embedVideoIcon',
    description: () => __('Embed a Corvana TV video.'),
    patterns: [shortLink('tv.corvana.example')],
  },
  {
    name: 'amazon-kindle',
    title: 'Amazon Kindle',
    icon: 'embedAmazonIcon',
    keywords: () => [__('ebook')],
    // In the first pattern the repeated group takes endings such as ".com" and ".co.uk", each part
    // having two to four letters. One label may stand in front, as in "read.amazon.com/x".
    description: () => __('Embed Amazon Kindle content.'),
    isResponsive: false,
    patterns: [
      /^https?:\/\/(?:[a-z\d-]+\.)?(?:amazon|amzn)(?:\.[a-z]{2,4})+\/.+/i,
      page('a.co'),
      page('z.cn'),
    ],
  },
  {
    name: 'pinterest',
    title: 'Pinterest',
    icon: 'embedPinterestIcon',
    keywords: () => [__('social'), __('bookmark')],
    description: () => __('Embed Pinterest pins, boards, and profiles.'),
    isResponsive: false,
    patterns: [/^https?:\/\/(?:[a-z]{2}|www)\.pinterest\.com(?:\.(?:au|mx))?\//i],
  },
  {
    name: 'wolfram-cloud',
    title: 'Wolfram',
    icon: 'embedWolframIcon',
    description: () => __('Embed Wolfram notebook content.'),
    patterns: [page('wolframcloud.com', { path: '/obj/.+' })],
  },
];

/**
 * Adds `isActive` to the object that `toVariation` returned instead of spreading it into a new
 * one: a spread would read the getters at once and freeze the words before the language is known.
 * The slug named here tells the variations apart, so each provider's name must be unique in the
 * table.
 */
export const variations: readonly EmbedProviderVariation[] = providers.map((provider) =>
  Object.assign(toVariation(provider), { isActive: ['providerNameSlug'] }),
);
