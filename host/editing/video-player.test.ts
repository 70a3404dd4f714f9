/*
 * Video players sit in frames within the editor, and these tests check when they react, when they
 * are loaded and how their settings are stored. `video` writes a block with a known guid that a
 * test can replace, and `getPlayer` finds what the editor makes of it. The first test works with a
 * playing film, the second lets the host answer for the service, and the last reads attributes
 * back from the stored block.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { p, post, test } from '../testing';
import { chooseInSheet, leaveSheet } from '../testing/sheet';

const video = (attributes: object) =>
  `<!-- qz:reelcaster/video ${JSON.stringify({ guid: 'Kq7zWp3x', ...attributes })} /-->`;

const getPlayer = (page: Page) => page.getByTestId('reelcaster-player');

/**
 * By the mouse: touches that a test plays don't reach a frame of another site. Several presses are sent at once, so that
 * they follow each other quickly also on a busy machine.
 */
async function pressPlayer(page: Page, times = 1) {
  // The middle of the player is pressed, and it is measured afresh at each call because selecting
  // the block may have moved it.
  const { x, y, width, height } = (await getPlayer(page).boundingBox())!;
  const mouse = { x: x + width / 2, y: y + height / 2, button: 'left', clickCount: 1 } as const;
  const browser = await page.context().newCDPSession(page);
  // For two presses this gives pressed, released, pressed, released: the pair is repeated and then
  // flattened.
  const events = Array<readonly ['mousePressed', 'mouseReleased']>(times)
    .fill(['mousePressed', 'mouseReleased'])
    .flat();
  await Promise.all(
    events.map((type) => browser.send('Input.dispatchMouseEvent', { ...mouse, type })),
  );
  await browser.detach();
}

test('a selected player can be used, but not by the tap that selects it', async ({ open }) => {
  const { page, button } = await open('ios', post(p('Before'), video({})));
  const film = getPlayer(page).contentFrame().frameLocator('iframe').locator('video');
  const isPaused = () => film.evaluate((element: HTMLVideoElement) => element.paused);
  await film.waitFor();
  await expect.poll(() => page.getByText('Loading').count()).toBe(0);
  await pressPlayer(page, 2);
  await button('Open Settings').waitFor();
  // A film started by the selecting presses would begin with some delay, so being paused right
  // away would prove little.
  await page.waitForTimeout(600);
  expect(await isPaused()).toBe(true);
  await pressPlayer(page);
  await expect.poll(isPaused).toBe(false);
});

test('players are loaded near the screen alone', async ({ open }) => {
  const videos = Array.from({ length: 10 }, (_, index) => video({ guid: `Film000${index}` }));
  const { page, start } = await open('ios');
  // Set before the post is started, so that the first player to load already finds the answer.
  await page.evaluate(() =>
    host.answer('fetchRequest', async () => ({ html: '<p>Film</p>', width: 640, height: 360 })),
  );
  await start(post(...videos));
  const countTokens = () =>
    page.evaluate(() => host.calls.filter(({ name }) => name === 'postRequest').length);
  // Some players must be there, or the upper limits below would also hold for a page that loads
  // nothing.
  await expect.poll(() => getPlayer(page).count()).toBeGreaterThan(3);
  expect(await getPlayer(page).count()).toBeLessThan(10);
  expect(await countTokens()).toBeLessThan(10);
});

test('each setting is undone by itself, and colours are kept when the sheet goes', async ({
  open,
}) => {
  // The service doesn't know it, and so says nothing of it.
  const guid = 'Unknown1';
  const { page, press, html, button } = await open('ios', video({ guid }));
  const read = async () => JSON.parse(/{.*}/.exec(await html())![0]);
  const choose = (...names: readonly string[]) => chooseInSheet(page, ...names);
  await press(/^Reelcaster Block/, 'Open Settings');
  await choose('Privacy and Rating', 'Privacy', 'Site Default (Public)');
  await choose('Privacy', 'Public', 'Go back', 'Playback Bar Color', 'Dynamic color');
  await choose('Main');
  await button('Black').waitFor();
  // Both colours are clicked within one call, faster than a person could. Only the last is stored,
  // and the two make a single step, since one undo below leads back to `manual` without any
  // colour.
  await page.evaluate(() => {
    for (const name of ['Black', 'Vivid red'])
      document.querySelector<HTMLElement>(`[aria-label="${name}"]`)!.click();
  });
  // The sheet goes right after the choice, and a colour that is still on its way mustn't be lost
  // with it.
  await leaveSheet(page.getByTestId('block-settings-modal'));
  const manual = { guid, privacySetting: 0, isPrivate: false, useAverageColor: false };
  expect(await read()).toEqual({ ...manual, seekbarColor: '#cf2e2e' });

  // From the newest step to the oldest: colour, dynamic colour, then the two choices of privacy,
  // until the guid alone is left.
  for (const former of [
    manual,
    { guid, privacySetting: 0, isPrivate: false },
    { guid, privacySetting: 2 },
    { guid },
  ]) {
    await press('Undo');
    expect(await read()).toEqual(former);
  }
});
