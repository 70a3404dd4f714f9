import { expect, test } from 'vitest';
import { noteFormer } from './film';
import type { ReelcasterVideoAttributes } from './saved-form';
import { getNews, getUnsent, withSent } from './sync';

type Attributes = ReelcasterVideoAttributes;

const guid = 'Kq7zWp3x';
const defaults = { privacySetting: 1, allowDownload: true, displayEmbed: true };
const chosen = { ...defaults, guid, arrival: {} } as Attributes;
const item = {
  post_id: 42,
  title: 'The tide',
  privacy_setting: 0,
  allow_download: true,
  display_embed: true,
  rating: 'G',
  is_private: false,
  duration: 9000,
};
const told = {
  id: 42,
  title: 'The tide',
  privacySetting: 0,
  rating: 'G',
  isPrivate: false,
  duration: 9000,
};
const inStep = { ...defaults, guid, ...told } as Attributes;

const file = { id: 5, url: 'file:///a.mov' };
noteFormer(file, inStep);
const replaced = { ...inStep, title: 'Mine', arrival: file } as Attributes;

test.each<[string, Attributes, Attributes | undefined, Partial<Attributes>]>([
  ['a video that was just chosen', chosen, chosen, { ...told, arrival: undefined }],
  [
    'one that was here when the post was opened',
    { ...inStep, title: 'Old' },
    { ...inStep, title: 'Old' },
    { title: 'The tide' },
  ],
  [
    'one whose title was typed meanwhile',
    { ...inStep, title: 'Mine' },
    { ...inStep, title: 'Old' },
    {},
  ],
  ['a second one that nobody has seen before', chosen, undefined, { ...told, arrival: undefined }],
  ['one that was read anew from text', { ...inStep, title: 'Mine' }, undefined, {}],
  [
    'a film that was uploaded in the place of another',
    { ...replaced, id: 77, duration: 1 },
    replaced,
    { id: 42, duration: 9000, arrival: undefined },
  ],
])('what the service says reaches %s', (_, attributes, before, news) => {
  expect(getNews(item, attributes, before)).toEqual(news);
});

test.each([
  ['nothing when nothing has changed', item, inStep, {}],
  [
    'what has changed',
    item,
    { ...inStep, title: '', allowDownload: false },
    { title: '', allow_download: false },
  ],
  ['nothing of a video that nobody knows yet', item, chosen, {}],
  [
    'only what somebody has said of a video that it has told nothing of',
    undefined,
    { ...defaults, guid, id: 42, title: 'Mine' },
    { title: 'Mine' },
  ],
  ['nothing of one that may be another', undefined, { ...chosen, id: 42 }, {}],
])('the service hears %s', (_, known, attributes, unsent) => {
  const before = { ...defaults, guid, id: 42 } as Attributes;
  expect(getUnsent(known, attributes as Attributes, before)).toEqual(unsent);
});

test.each([
  [0, false],
  [1, true],
  [2, true],
])('a video of privacy %i is private: %s', (privacy, isPrivate) => {
  const site = { private_enabled_for_site: true };
  expect(withSent(site, { privacy_setting: privacy }).is_private).toBe(isPrivate);
});
