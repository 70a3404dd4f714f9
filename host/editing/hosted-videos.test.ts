import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { p, post, test } from '../testing';
import { addBlock } from '../testing/add-block';
import { chooseInSheet, leaveSheet } from '../testing/sheet';

const capabilities = { reelcasterBlock: true };

const video = (attributes: object) => `<!-- qz:reelcaster/video ${JSON.stringify(attributes)} /-->`;

/** What the service says of the one video that it has from the start. */
const tide = {
  title: 'The tide comes in',
  description: 'Six hours in ten seconds.',
  id: 22,
  guid: 'Kq7zWp3x',
  privacySetting: 0,
  rating: 'G',
  isPrivate: false,
  duration: 10_000,
};

/** What was sent to the service about its videos. */
const getSent = (page: Page) =>
  page.evaluate(() =>
    host.calls.flatMap(({ name, args }) =>
      name === 'postRequest' && `${args[0]}`.endsWith('/meta') ? [args[1]] : [],
    ),
  );

const save = (page: Page) => page.evaluate(() => host.emit('postHasBeenJustSaved'));

/** Has everything that the site is asked for answered alike from now on. */
const answerAll = (page: Page, reply: object, isFailure = false) =>
  page.evaluate(
    ([reply, isFailure]) =>
      host.answer('fetchRequest', async () => (isFailure ? Promise.reject(reply) : reply)),
    [reply, isFailure] as const,
  );

test('a film of the phone gets to the video service, and another takes its place', async ({
  open,
}) => {
  const editor = await open('ios', p('One'), { capabilities });
  const { page, press, html } = editor;
  const pickFilm = () => press('Choose from device', 'The tide comes in');
  await addBlock(editor, 'Reelcaster');
  await pickFilm();
  const upload = page.getByTestId('reelcaster-uploading-video');
  await upload.waitFor();
  await page.getByText('One').tap();
  await page.keyboard.type('more ');
  await expect.poll(html).toMatch(/"title":"tide".*"guid":"Film/);
  expect(await html()).toContain('more ');

  const own = { ...tide, caption: 'High', loop: true, poster: 'https://a.example/p.jpg' };
  await editor.start(post(p('One'), video({ ...own, title: 'Old' })), { capabilities });
  await page.getByTestId('reelcaster-player').waitFor();
  await press(/^Reelcaster Block/);
  await press('Edit video');
  await pickFilm();
  await upload.tap();
  await press('Stop');
  await expect.poll(html).toMatch(/"guid":"Kq7zWp3x"/);
  const back = await html();
  expect(JSON.parse(/{.*}/.exec(back)![0])).toEqual(own);

  await press('Edit video');
  await pickFilm();
  await upload.waitFor();
  // The post may be read anew from its text meanwhile.
  for (const _ of [1, 2]) await page.evaluate(() => host.emit('toggleHTMLMode'));
  await expect.poll(html).toMatch(/"guid":"Film/);
  const { poster, ...kept } = own;
  const { id, guid, ...settings } = JSON.parse(/{.*}/.exec(await html())![0]);
  expect({ ...settings, id: 22, guid: tide.guid }).toEqual(kept);
  expect([id, guid]).not.toEqual([22, tide.guid]);
});

test('what is changed in a video reaches the service once the post is saved', async ({ open }) => {
  const { page, press, html, start, waitForCaret } = await open('ios');
  const item = { guid: tide.guid, post_id: 22, title: 'Tide', duration: 1, privacy_setting: '0' };
  await page.evaluate((item) => {
    const answer = new Promise<object>((resolve) =>
      addEventListener('answer', () => resolve(item)),
    );
    host.answer('fetchRequest', (path) =>
      path.includes('/videos/') ? answer : Promise.reject({ code: '404' }),
    );
  }, item);
  const stored = video({ guid: tide.guid });
  await start(post(stored, ...Array(60).fill(p('More')), stored), { capabilities });
  await press(/^Reelcaster Block/);
  await press('Open Settings');
  await page.getByText('Title', { exact: true }).tap();
  await waitForCaret();
  await page.keyboard.type('High water');
  await save(page);
  await page.evaluate(() => dispatchEvent(new Event('answer')));
  const first = { id: 22, title: 'High water' };
  await expect.poll(() => getSent(page)).toEqual([first]);

  // The service refuses a change, whose block is far away by then.
  await page.evaluate(() => host.answer('postRequest', () => Promise.reject({ code: '500' })));
  await page.keyboard.type('!');
  await page.keyboard.press('Escape');
  await page.getByLabel('block-list').evaluate((list) => list.scrollTo(0, 99_999));
  await expect.poll(() => page.getByLabel(/^Reelcaster Block. Row 1\b/).count()).toBe(0);
  await save(page);
  await save(page);
  const second = { id: 22, title: 'High water!' };
  await expect.poll(() => getSent(page)).toEqual([first, second, second]);
  expect((await html()).match(/"title":"High water!?","id":22/g)).toHaveLength(2);
});

test('who may watch a video is what somebody has chosen, and never what a text says', async ({
  open,
}) => {
  const { page, press, html, start } = await open('ios');
  const makePublic = { privacySetting: 0, isPrivate: false, title: 'Taken over', duration: 1 };
  const level = (privacy: number) => ({ id: 22, privacy_setting: privacy, is_private: !!privacy });
  const { guid } = tide;
  // The service is down, but the site knows whose film it is.
  await page.evaluate((guid) => {
    const item = { post_id: 22, title: 'Tide', duration: 1, privacy_setting: 0 };
    let isDown = true;
    addEventListener('repaired', () => {
      isDown = false;
    });
    host.answer('fetchRequest', async (path) => {
      if (path.includes('/media/22')) return { id: 22, vantrel_reelcaster_guid: guid };
      if (isDown || !path.includes('/videos/')) throw { code: '500' };
      return item;
    });
  }, guid);
  await start(video({ guid, id: 22 }), { capabilities });
  await press(/^Reelcaster Block/, 'Open Settings');
  await chooseInSheet(page, 'Privacy and Rating');
  await page.getByText('Privacy', { exact: true }).waitFor();
  expect(await page.getByText('Private').count()).toBe(0);
  await chooseInSheet(page, 'Privacy', 'Private');
  await leaveSheet(page.getByTestId('block-settings-modal'));
  await save(page);
  await expect.poll(() => getSent(page)).toEqual([level(1)]);

  await page.evaluate(() => dispatchEvent(new Event('repaired')));
  const foreign = post(p('One'), video({ guid, ...makePublic }));
  await page.evaluate((html) => host.emit('updateHtml', { html }), foreign);
  await expect.poll(html).toContain('"isPrivate":true');
  await save(page);

  await press(/^Reelcaster Block/, 'Open Settings');
  await chooseInSheet(page, 'Privacy and Rating', 'Privacy', 'Public');
  await leaveSheet(page.getByTestId('block-settings-modal'));
  await save(page);
  await expect.poll(() => getSent(page)).toEqual([level(1), level(0)]);
  await press('Undo');
  await save(page);
  await expect.poll(() => getSent(page)).toEqual([level(1), level(0), level(1)]);
});

test('what is said of a new video waits for a service that is down', async ({ open }) => {
  const { page, press, html, waitForCaret } = await open('ios', '<!-- qz:reelcaster/video /-->', {
    capabilities,
  });
  await answerAll(page, { code: '500' }, true);
  await page.getByText('ADD VIDEO').click();
  await press('Insert from URL');
  await waitForCaret();
  await page.keyboard.type(tide.guid);
  await press('Apply', 'Open Settings');
  await page.getByText('Title', { exact: true }).tap();
  await waitForCaret();
  await page.keyboard.type('High water');
  await answerAll(page, {
    post_id: 22,
    title: 'Tide',
    duration: 1,
    privacy_setting: 2,
    rating: 'G',
  });
  await save(page);
  await expect.poll(() => getSent(page)).toMatchObject([{ id: 22, title: 'High water' }]);
  expect(await html()).toContain('"privacySetting":2');
});

test('a service that was down is asked again, and hears nothing that nobody has said', async ({
  open,
}) => {
  const { page, press, start } = await open('ios');
  await answerAll(page, { code: '500' }, true);
  await start(video({ guid: tide.guid, id: 22 }), { capabilities });
  await page.getByText('Failed to load the video.').waitFor();
  const countAsked = () =>
    page.evaluate(
      () =>
        host.calls.filter(
          ({ name, args }) => name === 'fetchRequest' && /videos/.test(`${args[0]}`),
        ).length,
    );
  const asked = await countAsked();
  await save(page);
  await expect.poll(countAsked).toBeGreaterThan(asked);
  await answerAll(page, { post_id: 22, title: 'Tide', duration: 1, privacy_setting: 0 });
  await press(/^Reelcaster Block/, 'Open Settings');
  await expect.poll(() => page.getByText('Tide', { exact: true }).count()).toBe(1);
  // By the type's defaults the public video would be private now.
  expect(await getSent(page)).toEqual([]);
});

test('the site is asked for the video of a film, where the host doesn’t know it', async ({
  open,
}) => {
  const { page, html, start } = await open('ios');
  const upload = async (...reports: readonly object[]) => {
    await start(video({ id: 5, src: 'file:///phone/tide.webm' }), { capabilities });
    for (const report of reports)
      await page.evaluate(
        (report) => host.emit('mediaUpload', { mediaId: 5, state: 2, ...report }),
        report,
      );
  };
  // Some hosts tell the address first, or none.
  await upload({ mediaUrl: 'https://a.example/tide.webm' }, { mediaServerId: 22 });
  await expect.poll(html).toContain('"guid":"Kq7zWp3x"');
  // This one is a picture.
  await upload({ mediaServerId: 11 });
  await page.getByText('Failed to insert media.').waitFor();
  expect(await html()).toBe('<!-- qz:reelcaster/video /-->');

  // The post is closed before the site answers.
  await answerAll(page, { code: '500' }, true);
  await upload({ mediaServerId: 22 });
  await expect.poll(html).toBe(video({ id: 22 }));
  await answerAll(page, { id: 22, vantrel_reelcaster_guid: tide.guid });
  await start(await html(), { capabilities });
  await expect.poll(html).toContain('"guid":"Kq7zWp3x"');
});

test.for([
  ['android', {}],
  ['ios', { vantrelState: { isVantrelActive: false } }],
] as const)(
  'a hosted video comes back as it was from %s with %j',
  async ([phone, site], { open }) => {
    const stored = video({ ...tide, unheardOf: 1 });
    const { page, html } = await open(phone, post(p('One'), stored), { capabilities, ...site });
    await page.getByText('One').tap();
    await page.keyboard.press('End');
    await page.keyboard.type('!');
    await expect.poll(html).toBe(post(p('One!'), stored));
  },
);
