/*
 * Touches are played at fixed places on the screen to check that whatever a finger aims at stays
 * there while keyboard, bars and sheets come and go. Most tests follow one pattern: let the view
 * come to rest with `findResting`, act, then compare its place or the resulting post. Where a
 * passing jump matters as well, `watch` follows the view frame by frame from the next touch on.
 * Measuring before things have settled would count the movement of an earlier step.
 */
import type { Locator } from 'playwright-core';
import { expect } from 'vitest';
import { block, list, p, phones, post, test } from '../testing';
import { drag, tapTwice } from '../testing/finger';
import { findResting } from '../testing/hold';

/**
 * The names overlap: "Text 1" is also found in "Text 10" and "Text 11", which is why some tests
 * ask for an exact match or for the first one.
 */
const texts = Array.from({ length: 12 }, (_, index) => p(`Text ${index}`));

test.for(phones)('a button that adds stays under the finger on %s', async (phone, { open }) => {
  const column = block('column', '<div class="qz-block-column"></div>');
  const columns = block('columns', `<div class="qz-block-columns">${column}</div>`);
  const { page, html, button } = await open(phone, post(...texts, columns));
  await page.getByLabel(/^Columns Block/).tap({ position: { x: 30, y: 5 } });
  const add = page.getByTestId('appender-button');
  await add.tap();
  /** How far the buttons below it are above the bar at the foot of the screen. */
  async function getRoom() {
    const controls = await button('Open Settings').boundingBox();
    const bar = await page.getByTestId('Document tools').boundingBox();
    return bar!.y - controls!.y - controls!.height;
  }
  // The place measured next serves for both taps, so the buttons must have cleared the bar before.
  await expect.poll(getRoom).toBeGreaterThan(0);
  const at = await findResting(add);
  // The post starts with one column and the tap above made it two, so these taps must give three
  // and then four. The blank at the end of the pattern keeps `qz:columns` from being counted.
  for (let count = 3; count < 5; count++) {
    await page.touchscreen.tap(...at);
    await expect.poll(async () => (await html()).match(/<!-- qz:column /g)).toHaveLength(count);
    await expect.poll(() => findResting(add)).toEqual(at);
  }
});

const moves = phones.flatMap((phone) => [
  // To the top of the post, where nothing is left above to scroll to, by who looks where the block is.
  [phone, 'up', [2, 1, 0], 1100] as const,
  [phone, 'down', [4, 5, 6], 300] as const,
]);

test.for(moves)(
  'on %s, whoever moves a block %s goes on doing so in the same place',
  async ([phone, direction, places, pause], { open }) => {
    // `place` is the number of texts above the moved one: with 3 it stands between "Text 2" and
    // "Text 3", and one step up gives 2.
    const getPost = (place: number) =>
      post(...texts.slice(0, place), p('Moved'), ...texts.slice(place));
    const { page, html, button } = await open(phone, getPost(3));
    await page.getByText('Moved').tap();
    // Measured once for all the taps. If the button slid away after a move, the next tap would
    // miss it and the post would not reach the following place.
    const at = await findResting(button(new RegExp(`^Move block ${direction}`)));
    for (const place of places) {
      await page.touchscreen.tap(...at);
      await expect.poll(html).toBe(getPost(place));
      await page.waitForTimeout(pause);
    }
  },
);

/** How far a view goes from its place, in points, within some milliseconds after the next touch. */
const watch = (view: Locator, milliseconds: number) =>
  view.evaluate(async (view, milliseconds) => {
    // Taken when the call is made, so the view must be at rest by then. Callers keep the promise
    // and touch afterwards; awaiting it first would wait for a touch that never comes.
    const { top } = view.getBoundingClientRect();
    await new Promise((resolve) => window.addEventListener('pointerdown', resolve, { once: true }));
    let furthest = 0;
    for (const end = performance.now() + milliseconds; performance.now() < end; ) {
      await new Promise(requestAnimationFrame);
      // The largest distance counts, not the last one: a view that goes from 300 to 312 and back
      // to 300 gives 12, although it ends where it began.
      furthest = Math.max(furthest, Math.abs(view.getBoundingClientRect().top - top));
    }
    return furthest;
  }, milliseconds);

test.for(phones)('a citation stays under the finger on %s', async (phone, { open }) => {
  const quote = `<blockquote class="qz-block-quote">${p('Quoted')}<cite>Somebody</cite></blockquote>`;
  const { page, button, press } = await open(
    phone,
    post(...texts, block('quote', quote), ...texts),
  );
  // The texts stand both above and below the quote, so each name occurs twice. The first "Text 9"
  // lies shortly before the quote, which scrolls into view along with it.
  const above = page.getByText('Text 9').first();
  await above.evaluate((text) => text.scrollIntoView());
  await press(/^Quote Block/);
  await page.getByText('Quoted').tap();
  // The keyboard and the buttons have to settle first, or their coming would count as movement of
  // the citation.
  await findResting(button('Open Settings'));
  const citation = page.getByText('Somebody');
  const furthest = watch(citation, 400);
  await citation.tap();
  expect(await furthest).toBeLessThan(2);
});

test.for(phones)(
  'a text above the one with the caret stays under the finger on %s',
  async (phone, { open }) => {
    const { page, button } = await open(phone, post(...texts, ...texts));
    await page.getByText('Text 9').first().tap();
    await findResting(button('Open Settings'));
    // The caret is three texts further down. Moving it up takes the buttons away from under "Text
    // 9", and that mustn't shift the text being touched.
    const above = page.getByText('Text 6').first();
    const furthest = watch(above, 400);
    await above.tap();
    expect(await furthest).toBeLessThan(2);
  },
);

test.for(phones)(
  'whoever takes their time reaches the same item of a list by a second touch on %s',
  async (phone, { open }) => {
    const items = ['Bread', 'Cheese', 'Jam'];
    const { page, button } = await open(phone, post(p('One'), p('Two'), list(...items)));
    await page.getByText('Two').tap();
    await findResting(button('Open Settings'));
    const at = await findResting(page.getByText('Cheese'));
    await page.touchscreen.tap(...at);
    // Long enough for a late scroll to happen, and for the second touch not to count as a double
    // tap. If the list moved in between, the same point would hit another item.
    await page.waitForTimeout(1200);
    await page.touchscreen.tap(...at);
    const getText = () => page.evaluate(() => document.activeElement!.textContent);
    await expect.poll(getText).toBe('Cheese');
  },
);

test.for(phones)(
  'whoever touches the next text right after Enter moves nothing on %s',
  async (phone, { open }) => {
    const { page, html, button } = await open(phone, post(p('One'), p('Two'), p('Three')));
    await page.getByText('One').tap();
    await findResting(button('Open Settings'));
    // Only the height is kept. Enter puts an empty paragraph where "Two" was and pushes "Two"
    // down, so the touch falls on the new paragraph, and the exclamation mark must end up there.
    const [, y] = await findResting(page.getByText('Two'));
    await page.keyboard.press('End');
    await page.keyboard.press('Enter');
    await page.touchscreen.tap(30, y);
    await page.keyboard.type('!');
    await expect.poll(html).toBe(post(p('One'), p('!'), p('Two'), p('Three')));
  },
);

test('a browser presses what a finger has touched, and not what slides there', async ({ open }) => {
  const { page, html, press } = await open('ios', post(...texts));
  await page.getByText('Text 0').tap();
  // Gives Undo something to take back; otherwise pressing it by mistake wouldn't show in the post.
  await page.keyboard.type('!');
  // Measured while the keyboard is open. Once it is hidden, a text lies at this point, and
  // touching it brings the button back right under the finger.
  const [x, y] = await findResting(page.getByRole('button', { name: 'Undo' }));
  await press('Hide keyboard');
  await findResting(page.getByText('Text 1', { exact: true }));
  const written = await html();
  // The bar comes with the keyboard while the finger still rests on the text.
  await page.touchscreen.tap(x, y);
  await drag(page, { from: [x, y], to: [x, y], rest: 500 });
  expect(await html()).toBe(written);
});

test('one sees where a block will go, and it appears there', async ({ open }) => {
  const { page, press } = await open('ios', post(...texts, ...texts, ...texts));
  const first = page.getByText('Text 0').first();
  const before = await findResting(first);
  const marker = page.getByText('ADD BLOCK HERE');
  await press('Add block');
  // The marker has to come up into the upper part of the screen, where the sheet with the blocks
  // leaves it visible.
  expect((await findResting(marker))[1]).toBeLessThan(400);
  await page.keyboard.press('Escape');
  await expect.poll(() => findResting(first)).toEqual(before);

  await press('Add block');
  await findResting(marker);
  // The marker already holds the room for the new block, so the last text mustn't move when a
  // heading takes its place. Two seconds also catch a scroll that comes late.
  const furthest = watch(page.getByText('Text 11').last(), 2000);
  await press('Heading block');
  expect(await furthest).toBeLessThan(2);
});

test.for(phones)(
  'what is written in a quote is seen on %s that lies on its side',
  async (phone, { open }) => {
    const quote = block(
      'quote',
      `<blockquote class="qz-block-quote">${post(...texts)}</blockquote>`,
    );
    const { page, html } = await open(phone, quote);
    await page.setViewportSize({ width: 780, height: 360 });
    const text = page.getByText('Text 4');
    // Forced, because Playwright would otherwise wait until the text can be hit. The second tap is
    // an ordinary one and does wait for that.
    await text.tap({ force: true });
    await text.tap();
    await page.keyboard.press('End');
    const isSeen = () =>
      text.evaluate((text) => {
        const { left, top, bottom } = text.getBoundingClientRect();
        // Asks what is on top at this point, so a text under a bar or the keyboard doesn't count
        // as seen, nor does one outside the window. Probing 2 points inside both edges makes sure
        // that the whole line shows.
        const isText = (y: number) => text.contains(document.elementFromPoint(left + 2, y));
        return isText(top + 2) && isText(bottom - 2);
      });
    await expect.poll(isSeen).toBe(true);
    await page.keyboard.type('!');
    expect(await html()).toContain('Text 4!');
    // The keyboard may still be on its way.
    await expect.poll(isSeen).toBe(true);
  },
);

test.for(phones)('a block is seen above its settings on %s', async (phone, { open }) => {
  const search = block('search', '', { label: 'Find' });
  const { page, press, button } = await open(phone, post(...texts, search));
  const label = page.getByText('Find');
  await label.tap({ force: true });
  // The keyboard comes, and the block moves up.
  await findResting(button('Hide keyboard'));
  await findResting(button('Open Settings'));
  const before = await findResting(label);
  await press('Open Settings');
  await findResting(button('Text, Default'));
  const sheet = page.getByTestId(/-header$/);
  /** How far the buttons under the block are above the sheet. */
  async function getGap() {
    const { y, height } = (await page.getByLabel('Open Settings').boundingBox())!;
    return (await sheet.boundingBox())!.y - y - height;
  }
  await expect.poll(getGap).toBeGreaterThan(0);
  await page.keyboard.press('Escape');
  // The sheet has to be gone before the label is measured again, since the block must come back to
  // exactly where it was.
  await expect.poll(() => button('Text, Default').count()).toBe(0);
  expect(await findResting(label)).toEqual(before);
});

test('the settings of a picture stay in their place when its upload ends', async ({ open }) => {
  const picture = '<img src="file:///phone/harbour.svg" alt="" class="qz-image-7"/>';
  const { page, press, button } = await open(
    'android',
    block('image', `<figure class="qz-block-image">${picture}</figure>`, { id: 7 }),
  );
  await press(/^Image Block/, 'Open Settings');
  const row = button(/^Alt Text/);
  const before = await findResting(row);
  await page.evaluate(() =>
    host.emit('mediaUpload', { mediaId: 7, state: 2, mediaServerId: 11, mediaUrl: 'a.jpg' }),
  );
  // Time for a row to appear that the finished upload makes possible. It may show only when the
  // sheet is opened anew, as the last step does; added at once, it could push "Alt Text" from
  // under the finger.
  await page.waitForTimeout(300);
  expect(await findResting(row)).toEqual(before);
  await page.keyboard.press('Escape');
  await press('Open Settings', 'Set as Featured Image');
});

test.for(phones)(
  'the free ground below a post goes on with the text, but not by accident on %s',
  async (phone, { open }) => {
    const { page, html, button } = await open(phone, p('One'));
    const { y, height } = (await button('Add paragraph block').boundingBox())!;
    const below = [200, y + height + 10] as const;
    await page.touchscreen.tap(...below);
    await findResting(button('Hide keyboard'));
    await page.touchscreen.tap(...below);
    await page.keyboard.type('Two');
    // Two taps on the free ground lead to a single new paragraph: an extra empty one would show up
    // here.
    const written = post(p('One'), p('Two'));
    await expect.poll(html).toBe(written);

    const at = await findResting(button('Hide keyboard'));
    // Neither touching twice where the keyboard is hidden nor pulling across the free ground may
    // add a paragraph, although both end where a single tap would add one.
    await tapTwice(page, at, 'body:has(.keyboard[data-open=false])', 300);
    await drag(page, { from: [200, 600], to: [200, 400] });
    await page.waitForTimeout(300);
    expect(await html()).toBe(written);
    await expect.poll(() => button('Hide keyboard').count()).toBe(0);
  },
);

test('pulling at the title scrolls, a tap beside its letters selects it', async ({ open }) => {
  const { page } = await open('ios', post(...texts));
  const [x, y] = await findResting(page.getByTestId('post-title'));
  // The focus may sit on an element inside the title, so its ancestors are searched too.
  const isSelected = () =>
    page.evaluate(() => Boolean(document.activeElement!.closest('[data-testid=post-title]')));
  await drag(page, { from: [x, y], to: [x, y + 100] });
  expect(await isSelected()).toBe(false);
  await page.getByTestId('post-title').tap({ position: { x: 150, y: 4 } });
  await expect.poll(isSelected).toBe(true);
});

test('a swipe to the side doesn’t leave the page', async ({ open }) => {
  const { page } = await open('android', p('One'));
  // Listening starts before the swipe, so that a quick navigation isn't missed. Running out of
  // time is the good outcome, which is why the rejection is turned into `false`.
  const left = page.waitForEvent('framenavigated', { timeout: 1500 }).then(
    () => true,
    () => false,
  );
  await drag(page, { from: [60, 400], to: [380, 400] });
  expect(await left).toBe(false);
});
