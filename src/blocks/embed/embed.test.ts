/*
 * Checks the embed block without drawing it, from an address to stored attributes and back to a
 * plain link. An address picks a provider, the site's answer to it gives a type, a slug and ratio
 * classes, and a change of address clears what the former one gave. Provider lookups read the
 * block registry, which is filled once before the tests and shared by them. A test that offers
 * further providers therefore has to take them away again, or later lookups would find them.
 */
import { beforeAll, expect, test } from 'vitest';
import { type Block, createBlock, pasteHandler, switchToBlockType } from '@/content';
import type { EmbedPreview } from '@/entities';
import { installBlockSupports } from '@/styles';
import { registerCoreBlocks } from '../register-core-blocks';
import { fallback } from './';
import { offerVantrelEmbeds } from './plugin-providers';
import {
  getAttributesFromPreview,
  getClassNames,
  getMergedAttributesWithPreview,
  getPhotoHtml,
  getSiteName,
  isValidPreview,
  prepareEmbeddedPage,
  removeAspectRatioClasses,
} from './preview';
import {
  createUpgradedEmbedBlock,
  findMoreSuitableBlock,
  getAttributesForAddress,
  getLearnedAttributes,
  getProviderLook,
} from './provider';
import type { EmbedAttributes } from './saved-form';

// Providers are looked up among the registered variations of the embed block, so without this step
// no address would match and no upgrade would be made.
beforeAll(() => {
  installBlockSupports();
  registerCoreBlocks();
});

/**
 * The paragraph in front shows that the frame is searched for within the HTML. Strings are
 * accepted so that a size such as "100%" can be tried.
 */
const frame = (width: number | string, height: number | string) =>
  `<p>Play</p><iframe width="${width}" height="${height}" src="https://a.example"></iframe>`;

/**
 * One class of the user's own, then a ratio and its marker, so that a result shows whether the old
 * shape was kept, replaced or removed.
 */
const old = 'big qz-embed-aspect-4-3 qz-has-aspect-ratio';

// Three outcomes are covered. 560 by 315 rounds to 1.78 and gets the 16-9 class. 600 by 350 is
// 1.71, whose next lower ratio is 1.33; that is more than 0.1 away, so the old shape goes and none
// replaces it. 300 by 700 is 0.43, below the smallest ratio, and "100%" gives NaN, so the old
// names come back untouched. A height of 0 gives Infinity, which counts as too wide.
test.each([
  [frame(560, 315), 'big qz-embed-aspect-16-9 qz-has-aspect-ratio'],
  [frame(500, 500), 'big qz-embed-aspect-1-1 qz-has-aspect-ratio'],
  // A tenth more than a common ratio is decided by the last binary digit, on every phone alike.
  [frame(188, 100), 'big qz-embed-aspect-16-9 qz-has-aspect-ratio'],
  [frame(110, 100), 'big'],
  [frame(600, 350), 'big'],
  [frame(3, 1), 'big'],
  [frame(300, 700), old],
  [frame('100%', 300), old],
  [frame(300, 0), 'big'],
  ['<p>No frame</p>', old],
])('takes the class names from %s', (html, expected) => {
  expect(getClassNames(html, old)).toBe(expected);
  // With responsiveness off the HTML isn't read at all, and the old shape is removed even where
  // the frame has no usable size.
  expect(getClassNames(html, old, false)).toBe('big');
});

test('takes ratios off class names and leaves the others', () => {
  // The second "a" and the double blank disappear too, as the names are put together anew.
  expect(removeAspectRatioClasses(`a ${old}  b a`)).toBe('a big b');
  expect(removeAspectRatioClasses(undefined)).toBeUndefined();
});

test.each([
  ['https://youtu.be/x', 'youtube'],
  ['HTTP://m.youtube.com/watch?v=x', 'youtube'],
  ['https://music.youtube.com/watch?v=x', undefined],
  ['https://open.spotify.com/track/x', 'spotify'],
  ['https://spotify.com/track/x', undefined],
  ['https://twitter.com/', undefined],
  ['https://me.smugmug.com/', 'smugmug'],
  ['https://i.imgur.com/x', 'imgur'],
  ['https://a.example/?from=i.imgur.com/x', undefined],
  ['https://read.amazon.co.uk/kp/embed?asin=x', 'amazon-kindle'],
  ['https://uk.pinterest.com/me', 'pinterest'],
  ['https://pinterest.com/me', undefined],
  ['https://www.wolframcloud.com/obj/x', 'wolfram-cloud'],
  ['https://www.facebook.com/x', undefined],
])('finds the provider of %s', (url, expected) => {
  expect(findMoreSuitableBlock(url)?.name).toBe(expected);
});

/**
 * Keys by which the host application allows a provider; a value other than exactly true counts as
 * not allowed.
 */
const capabilities = ['facebookEmbed', 'instagramEmbed', 'loomEmbed', 'smartframeEmbed'];

test.each([
  ['https://www.facebook.com/harbour/posts/1', 'facebook'],
  ['https://facebook.com/harbour/posts/1', undefined],
  ['http://instagr.am/p/x', 'instagram'],
  ['https://www.instagram.com/p/x', 'instagram'],
  ['https://www.loom.com/share/x', 'loom'],
  ['https://loom.com/x', undefined],
  ['https://a.smartframe.io/', 'smartframe'],
  ['https://smartframe.net/x', 'smartframe'],
  ['https://notsmartframe.io/x', undefined],
  ['https://a.example/smartframe.io/x', undefined],
])('finds the provider of %s only where the plug-in has it', (url, expected) => {
  offerVantrelEmbeds(Object.fromEntries(capabilities.map((name) => [name, true])));
  expect(findMoreSuitableBlock(url)?.name).toBe(expected);
  // An empty record registers the editor's own variations again in place of the plug-in's. These
  // have a title but match no address, and the next row starts from the same state.
  offerVantrelEmbeds({});
  expect(findMoreSuitableBlock(url)).toBeUndefined();
  // The editor's own ones still give stored embeds their names.
  expect(getProviderLook('facebook').title).toBe('Facebook');
});

test('upgrades an embed to that of its provider, once', () => {
  const url = 'https://vimeo.com/1';
  const upgrade = (attributes: object) =>
    createUpgradedEmbedBlock({ attributes: { url, ...attributes } })?.attributes;
  // The type is dropped, because an embed that has one learns nothing more from a preview. The
  // provider's attributes are laid over the rest, while previewable stays false since they don't
  // mention it.
  expect(upgrade({ caption: 'Hi', previewable: false, type: 'video', align: 'wide' })).toEqual({
    url,
    caption: 'Hi',
    providerNameSlug: 'vimeo',
    allowResponsive: true,
    responsive: true,
    previewable: false,
    align: 'wide',
  });
  // Nothing is created when the slug already fits, for a page of the platform, for an address of
  // no known provider, or without an address.
  expect(upgrade({ providerNameSlug: 'vimeo' })).toBeUndefined();
  expect(upgrade({ type: 'qz-embed' })).toBeUndefined();
  expect(upgrade({ url: 'https://a.example' })).toBeUndefined();
  expect(createUpgradedEmbedBlock({})).toBeUndefined();
});

test('derives attributes from a preview', () => {
  const preview = { html: frame(560, 315), type: 'video', provider_name: 'Speaker Deck' };
  const attributes = getAttributesFromPreview(preview, 'Embed', 'big', true);
  expect(attributes).toEqual({
    type: 'video',
    providerNameSlug: 'speaker-deck',
    className: 'big qz-embed-aspect-16-9 qz-has-aspect-ratio',
  });
  // Results are remembered by preview object and arguments, so the very same record comes back,
  // not merely an equal one.
  expect(getAttributesFromPreview(preview, 'Embed', 'big', true)).toBe(attributes);
  // The key has to be missing, not undefined: merging an undefined value would wipe out the stored
  // class names.
  expect(getAttributesFromPreview(preview, 'Embed', old, true)).not.toHaveProperty('className');

  const page = { html: '<blockquote class="qz-embedded-content"></blockquote>', type: 'rich' };
  expect(
    getMergedAttributesWithPreview({ url: 'https://a.example' }, page, 'Embed', false),
  ).toMatchObject({ url: 'https://a.example', type: 'qz-embed', providerNameSlug: 'embed' });
  expect(getAttributesFromPreview({ html: false, type: 'link' }, 'Embed', '', false)).toEqual({
    className: '',
  });
});

test('learns from its provider once, and only what it doesn’t know', () => {
  const learn = (attributes: object, preview: EmbedPreview, url?: string) =>
    getLearnedAttributes(
      createBlock('core/embed', attributes).attributes as EmbedAttributes,
      preview,
      url,
    );
  const film = { html: frame(560, 315), type: 'video', provider_name: 'YouTube' };
  const url = 'https://youtu.be/x/';
  // The caption is left out because it hasn't changed. The address is included because the one
  // that was answered lacks the final slash.
  expect(learn({ url, caption: 'Hi', className: 'big' }, film, 'https://youtu.be/x')).toEqual({
    url: 'https://youtu.be/x',
    type: 'video',
    providerNameSlug: 'youtube',
    responsive: true,
    className: 'big qz-embed-aspect-16-9 qz-has-aspect-ratio',
  });
  // A stored type means that the embed has learnt before, so even a differing provider is kept.
  expect(learn({ url, type: 'rich', providerNameSlug: 'other' }, film)).toEqual({});
  expect(learn({ url: 'https://a.example' }, { html: '', type: 'link' })).toEqual({});
});

test.each([
  ['a known provider', { url: 'https://a.smugmug.com/' }, 'https://vimeo.com/1', 'vimeo'],
  ['an unknown one', { url: 'https://a.smugmug.com/' }, 'https://a.example', undefined],
  ['what was chosen, but isn’t at the address', {}, 'https://a.example', undefined],
])('takes nothing from one provider to %s', (_, before, url, providerNameSlug) => {
  const old = { providerNameSlug: 'smugmug', previewable: false, type: 'photo', caption: 'Hi' };
  const { attributes } = createBlock('core/embed', { ...old, ...before });
  // Cleared attributes come as keys with the value undefined, which lets them overwrite the old
  // ones in the spread; toEqual then treats them as absent.
  expect({ ...attributes, ...getAttributesForAddress(attributes, url) }).toEqual({
    url,
    caption: 'Hi',
    providerNameSlug,
    responsive: providerNameSlug !== undefined,
    allowResponsive: true,
    previewable: true,
  });
});

test('keeps a chosen provider whose pages may be anywhere', () => {
  // Without a former address the slug counts as chosen, and this provider has no patterns that
  // could contradict it.
  const chosen = { providerNameSlug: 'corvana' };
  expect(getAttributesForAddress(chosen, 'https://a.example')).toMatchObject(chosen);
});

test.each([
  [{ html: '<p>Hi</p>', type: 'rich' }, true],
  [{ type: 'photo', url: '/a.jpg' }, true],
  [{ html: false }, false],
  [{ code: '404' }, false],
  [{ code: 403, message: 'No' }, false],
  [false, false],
] as const)('takes %j for a preview: %s', (preview, expected) => {
  expect(isValidPreview(preview)).toBe(expected);
});

test('prepares pages of the platform, and names their site', () => {
  const page =
    '<blockquote class="qz-embedded-content"><a href="/a">A</a></blockquote><iframe style="position:absolute" data-secret="x"></iframe>';
  expect(prepareEmbeddedPage(page)).toBe(
    '<blockquote class="qz-embedded-content"></blockquote><iframe data-secret="x"></iframe>',
  );
  // Two labels are kept, but never the first one of the host: four labels give "example.org:80",
  // two give "example" and one gives nothing.
  const urls = [
    'https://a.b.example.org:80/x',
    'https://example.org',
    'http://localhost',
    'no url',
  ];
  expect(urls.map(getSiteName)).toEqual(['example.org:80', 'example', '', '']);
});

test('writes addresses and titles as text, not as markup', () => {
  const url = 'https://a.example/?a="1"&b=<i>';
  const link =
    '<a href="https://a.example/?a=&quot;1&quot;&amp;b=&lt;i&gt;">https://a.example/?a="1"&amp;b=&lt;i&gt;</a>';
  const toParagraph = (attributes: object) =>
    switchToBlockType(createBlock('core/embed', attributes), 'core/paragraph')?.[0].attributes
      .content;
  expect(toParagraph({ url, caption: 'A <em>caption</em>' })).toBe(
    `${link}<br />A <em>caption</em>`,
  );
  // A caption of blanks adds neither a line break nor text.
  expect(toParagraph({ url, caption: ' ' })).toBe(link);
  expect(toParagraph({})).toBeUndefined();

  const replaced: Block[] = [];
  for (const address of [url, 'javascript:alert(1)'])
    fallback(address, (block) => replaced.push(block));
  fallback(url, (block) => replaced.push(block), 'Hi');
  expect(replaced.map(({ attributes }) => attributes.content)).toEqual([
    link,
    'javascript:alert(1)',
    `${link}<br />Hi`,
  ]);
  // An empty address gives way to the thumbnail, just as a missing one does.
  expect(getPhotoHtml({ url: '', thumbnail_url: '/a.jpg', title: 'a "b"' })).toBe(
    '<p><img src="/a.jpg" alt="a &quot;b&quot;" width="100%"/></p>',
  );
});

test.each([
  ['https://a.example/x', 'core/embed'],
  [' https://a.example/x \n', 'core/embed'],
  ['http://a.example/x', 'core/paragraph'],
  ['See https://a.example/x', 'core/paragraph'],
  ['https://a.example/xhttps://b.example', 'core/paragraph'],
])('pastes "%s" as %s', (plainText, expected) => {
  // An address must stand alone in its paragraph and contain "https" exactly once, so two run
  // together stay text.
  const blocks = pasteHandler({ plainText, mode: 'BLOCKS' }) as Block[];
  expect(blocks.map(({ name }) => name)).toEqual([expected]);
  if (expected === 'core/embed') expect(blocks[0].attributes.url).toBe('https://a.example/x');
});
