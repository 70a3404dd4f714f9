/*
 * Checks the played host from the editor's side: each test calls a function of the bridge, works
 * the dialog that appears on the phone's screen, and looks at what comes back by callback, promise
 * or event. No editor runs here; creating the host is enough to put its answers into the bridge.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import {
  fetchRequest,
  type HostMedia,
  type MediaProgressEvent,
  mediaSources,
  requestMediaPicker,
  requestUnsupportedBlockFallback,
  showUserSuggestions,
  subscribeMediaUpload,
  subscribeReplaceBlock,
} from '@/host-bridge';
import { createHost } from './host';
import { PhoneScreen } from './phone-screen';

/**
 * Shared by the tests of this file, so its list of calls grows from one to the next, and an answer
 * replaced in one stays replaced. The element is never filled, because no post is started.
 */
const host = createHost(document.createElement('div'));
const show = () => render(<PhoneScreen isPlayed={false} />);

/**
 * Turns the callback into a promise. The request goes out at once, so a test keeps the promise,
 * taps in the picker and awaits it only then.
 */
const pick = <Picked,>(source: string, multiple: boolean) =>
  new Promise<Picked>((resolve) =>
    requestMediaPicker(source, ['image'], multiple, (media) => resolve(media as Picked)),
  );

test('uploads a picture of the phone and tells how that goes', async () => {
  const screen = await show();
  const events: MediaProgressEvent[] = [];
  // Subscribes before the pick, as the upload starts with it and its first event would be missed.
  const subscription = subscribeMediaUpload((event) => events.push(event));
  const picking = pick<HostMedia>(mediaSources.deviceLibrary, false);
  await screen.getByRole('button', { name: 'Dunes' }).click();
  const { id, url } = await picking;
  expect(url).toMatch(/^file:/);

  await expect.poll(() => events.at(-1)?.state, { timeout: 5000 }).toBe(2);
  subscription.remove();
  // The first event carries the id and the file: address that the pick gave; the last one brings
  // the id and address on the site, under which the record is then found.
  expect(events[0]).toMatchObject({ mediaId: id, state: 1, mediaUrl: url });
  const { mediaServerId, mediaUrl } = events.at(-1)!;
  const record = await fetchRequest(`/qz/v2/media/${mediaServerId}`);
  expect(JSON.parse(record as string)).toMatchObject({
    id: mediaServerId,
    source_url: mediaUrl,
  });
});

test('picks several files of the site, in the order of the taps, or none', async () => {
  const screen = await show();
  const picking = pick<readonly HostMedia[]>(mediaSources.siteMediaLibrary, true);
  await screen.getByRole('button', { name: 'Tide pool' }).click();
  await screen.getByRole('button', { name: 'Chalk cliffs' }).click();
  await screen.getByRole('button', { name: 'Add' }).click();
  // Tide pool has the id 16 and Chalk cliffs 13, so the result keeps the order of the taps, not
  // that of the ids.
  expect((await picking).map(({ id }) => id)).toEqual([16, 13]);

  const cancelled = pick(mediaSources.siteMediaLibrary, true);
  await screen.getByRole('button', { name: 'Cancel' }).click();
  // Cancelling still calls back, with nothing; otherwise this promise would never settle.
  expect(await cancelled).toBeUndefined();
});

test('hands an edited block back', async () => {
  const screen = await show();
  const replaced = new Promise((resolve) => subscribeReplaceBlock(resolve));
  requestUnsupportedBlockFallback('<p>a</p>', 'id-1', 'core/table', 'Table');
  await screen.getByRole('textbox', { name: 'Table' }).fill('<p>b</p>');
  await screen.getByRole('button', { name: 'Done' }).click();
  expect(await replaced).toEqual({ html: '<p>b</p>', clientId: 'id-1' });
});

test('answers in another way when told, and keeps a list of the calls', async () => {
  host.answer('showUserSuggestions', async () => 'jane');
  expect(await showUserSuggestions()).toBe('jane');
  // The call is noted before its answer is looked up, so a replaced answer appears in the list
  // too.
  expect(host.calls.at(-1)).toEqual({ name: 'showUserSuggestions', args: [] });
});
