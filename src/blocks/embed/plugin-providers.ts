import { registerBlockVariation, unregisterBlockVariation } from '@/content';
import { __, _x } from '@/platform';
import { getIconColor } from '@/vantrel';
import { embed } from '.';
import { anyLabels, type Provider, page, toVariation, variations } from './variations';

/**
 * The providers that the site can embed with its Vantrel plug-in, by what the host application calls them.
 * The editor's own ones of the same names know no addresses.
 */
const providers: Readonly<Record<string, Provider>> = {
  facebookEmbed: {
    name: 'facebook',
    title: 'Facebook',
    icon: 'embedFacebookIcon',
    keywords: () => [_x('social', 'block search term', 'vantrel')],
    description: () => __('Embed a Facebook post.', 'vantrel'),
    previewable: false,
    patterns: [page('facebook.com', { before: String.raw`www\.` })],
  },
  instagramEmbed: {
    name: 'instagram',
    title: 'Instagram',
    icon: 'embedInstagramIcon',
    keywords: () => [
      _x('image', 'block search term', 'vantrel'),
      _x('social', 'block search term', 'vantrel'),
    ],
    description: () => __('Embed an Instagram post.', 'vantrel'),
    patterns: [page('instagr.am'), page('instagram.com')],
  },
  loomEmbed: {
    name: 'loom',
    title: 'Loom',
    icon: 'LoomIcon',
    keywords: () => [_x('video', 'block search term', 'vantrel')],
    description: () => __('Embed a Loom video.', 'vantrel'),
    patterns: [page('loom.com', { path: '/share/.+' })],
  },
  smartframeEmbed: {
    name: 'smartframe',
    title: 'SmartFrame',
    icon: 'SmartFrameIcon',
    keywords: () => ['smartframe'],
    description: () => __('Embed a SmartFrame Image.', 'vantrel'),
    patterns: ['smartframe.io', 'smartframe.net'].map((host) =>
      page(host, { before: anyLabels, path: '/' }),
    ),
  },
};

/**
 * Offers the providers that a host application allows, and takes away those that only the site of the last
 * post had. To be called at every start.
 */
export function offerVantrelEmbeds(capabilities: Readonly<Record<string, unknown>>): void {
  const foreground = getIconColor() ?? undefined;
  for (const [capability, provider] of Object.entries(providers)) {
    const own = variations.find(({ name }) => name === provider.name);
    const offered =
      capabilities[capability] === true
        ? toVariation({ ...provider, icon: { src: provider.icon as string, foreground } })
        : own;
    unregisterBlockVariation(embed.name, provider.name);
    if (offered) registerBlockVariation(embed.name, offered);
  }
}
