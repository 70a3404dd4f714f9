/*
 * Follows a setting from a block to the service and back: `getChoices` renames what changed,
 * `withSettings` lays it over the known video, and `getUnsent` keeps only what differs from that.
 */
import { expect, test } from 'vitest';
import type { ReelcasterVideoAttributes } from './saved-form';
import { getChoices, getNews, getUnsent, withSettings } from './sync';

const told = {
  post_id: 42,
  title: 'The tide',
  privacy_setting: 0,
  is_private: false,
  private_enabled_for_site: true,
  duration: 9000,
};

test.each([
  ['another title', { title: '' }, { title: '' }],
  ['the level that it has', { privacySetting: 0, isPrivate: false }, {}],
  [
    'another level',
    { privacySetting: 1, isPrivate: true },
    { privacy_setting: 1, is_private: true },
  ],
  // Nobody may know yet what that means for this site.
  ['the site’s own level', { privacySetting: 2 }, { privacy_setting: 2, is_private: true }],
  ['what the service alone can tell', { id: 7, duration: 1 }, {}],
  ['how it is played', { autoplay: true }, {}],
])('of who chooses %s for a video, the service hears what is new', (_, changes, unsent) => {
  // With `privacySetting` 2 the level is 'site-default', so `is_private` takes the value of
  // `private_enabled_for_site` in `told`, which is true.
  const chosen = withSettings(told, getChoices(changes));
  expect(getUnsent(chosen, told)).toEqual(unsent);
  // Somebody takes it back.
  expect(withSettings(told, getUnsent(told, withSettings(told, unsent)))).toEqual(told);
});

test('a block takes over what is known of its video, and keeps the rest', () => {
  const attributes = { title: 'Old', rating: 'G', privacySetting: 0 } as ReelcasterVideoAttributes;
  const news = { id: 42, title: 'The tide', isPrivate: false, duration: 9000 };
  // `post_id` arrives as `id`; `privacySetting` is 0 on both sides and `told` has no `rating`, so
  // neither is news.
  expect(getNews(told, attributes)).toEqual(news);
});
