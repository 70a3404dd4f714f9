/*
 * Covers blocks that lay text over or beside a picture, a film or a colour. Some tests go through
 * the making of a block, with its upload, edits and removal. Others load finished markup and
 * measure what the page shows: text colours, playback and positions. Posts with media are started
 * only after the editor is open, because their addresses are built from the page's own. Loading
 * such a post must leave it unchanged, which is checked before the edits begin.
 */
import { expect } from 'vitest';
import { block, heading, p, phones, post, test } from '../testing';
import { addBlock } from '../testing/add-block';

/** Beside the texts of a block, where its picture is. */
const besideTexts = { position: { x: 40, y: 40 } };

test.for(phones)(
  'a new cover gets a colour, a title and a picture on %s',
  async (phone, { open }) => {
    const editor = await open(phone, '');
    const { page, html, button, press, waitForCaret } = editor;
    await addBlock(editor, 'Cover');
    // A finger is wide: the colours right above these words must not take it.
    await page.getByText('ADD IMAGE OR VIDEO').tap();
    await button('Choose from device').waitFor();
    await page.keyboard.press('Escape');
    await press('Custom');
    // Which colour this tap hits is left open, so the check below accepts any value of six
    // characters.
    await page.getByTestId('shade').tap();
    await press('Apply');
    await waitForCaret();
    await page.keyboard.type('Gulls');
    // The `s` flag lets the dot cross line breaks, as the block's data and its title don't stand
    // in one line. The words were typed without a tap, so applying the colour must have moved the
    // caret into the title.
    await expect.poll(html).toMatch(/"customOverlayColor":"#\w{6}".*>Gulls<\/p>/s);

    // The upload of this one fails at first.
    await press('Navigate Up', 'Add image or video', 'Choose from device', 'Gulls');
    // Until the upload succeeds, the post refers to the file on the device. A server address and
    // an `id` take its place after the second try.
    await expect.poll(html).toContain('file:');
    // The check also drives the page. In each round it looks for the offer to try again; if the
    // upload still runs, it closes the menu with Cancel, and otherwise it taps the picture to open
    // the menu once more.
    await expect
      .poll(async () => {
        if (await button('Try again').isVisible()) return true;
        if (await button('Cancel').isVisible()) await press('Cancel');
        else await button('Image').tap(besideTexts);
        return false;
      })
      .toBe(true);
    await press('Try again');
    await expect.poll(html).toMatch(/"url":"http[^"]*gulls.svg","id":\d+,"dimRatio":50/);

    await press('Edit image', 'Edit', 'Left');
    await expect.poll(html).toContain('svgView');
    await press('Undo');
    await expect.poll(html).not.toContain('svgView');

    await press('Edit image', 'Clear Media');
    await expect.poll(html).not.toContain('gulls.svg');
    // Only the picture goes: the colour chosen before it and the title remain.
    expect(await html()).toMatch(/"customOverlayColor".*>Gulls<\/p>/s);
  },
);

const onSand = block(
  'group',
  `<div class="qz-block-group has-background" style="background-color:#fff3c4">${p('On sand')}</div>`,
  { style: { color: { background: '#fff3c4' } }, layout: { type: 'constrained' } },
);
/**
 * The data calls this cover light although its colour is a dark blue. The text is expected to be
 * white all the same, so the colour must count and not the flag.
 */
const atNight = block(
  'cover',
  `<div class="qz-block-cover is-light"><span aria-hidden="true" class="qz-block-cover__background has-background-dim-100 has-background-dim" style="background-color:#1b2a49"></span><div class="qz-block-cover__inner-container">${p('At night')}</div></div>`,
  { customOverlayColor: '#1b2a49', isDark: false },
);

test.for(['light', 'dark'] as const)(
  'texts can be read on a group and a cover with a colour in the %s scheme',
  async (scheme, { open }) => {
    const { page, content, start } = await open('ios');
    // The scheme is set before the post starts, so the blocks are drawn in it from the beginning.
    await page.evaluate((scheme) => host.setColorScheme(scheme), scheme);
    await start(post(onSand, atNight));
    const colorOf = (text: string) =>
      page.getByText(text).evaluate((element) => getComputedStyle(element).color);
    // The expected values are the same for both schemes: on a ground with its own colour, that
    // ground decides, not the phone.
    expect(await colorOf('On sand')).toBe('rgb(26, 26, 26)');
    expect(await colorOf('At night')).toBe('rgb(255, 255, 255)');
    expect(await content()).toMatchObject({ html: post(onSand, atNight), changed: false });
  },
);

const film = (url: string) =>
  block(
    'cover',
    `<div class="qz-block-cover"><span aria-hidden="true" class="qz-block-cover__background has-background-dim-30 has-background-dim"></span><video class="qz-block-cover__video-background intrinsic-ignore" autoplay muted loop playsinline src="${url}" data-object-fit="cover"></video><div class="qz-block-cover__inner-container">${heading('Tides')}</div></div>`,
    { url, id: 22, dimRatio: 30, backgroundType: 'video' },
  );

test('a film plays behind its title without a sound, and a thicker colour over it stays', async ({
  open,
}) => {
  const { page, content, html, press, start } = await open('android');
  const before = film(new URL('media/tide.webm', page.url()).href);
  await start(before);
  const isPlaying = () =>
    page.evaluate(() => {
      // A film that isn't paused may still be waiting for data. A time above zero shows that it
      // has really begun.
      const { paused, muted, currentTime } = document.querySelector('video')!;
      return !paused && muted && currentTime > 0;
    });
  await expect.poll(isPlaying).toBe(true);
  expect(await content()).toMatchObject({ html: before, changed: false });

  await press(/^Cover Block/, 'Open Settings');
  const opacity = page.getByRole('textbox', { name: 'Opacity' });
  await opacity.fill('70');
  await opacity.blur();
  await page.keyboard.press('Escape');
  // The number in the data and the one in the class name must change together, and a single Undo
  // brings both back to 30.
  await expect.poll(html).toMatch(/"dimRatio":70,.*has-background-dim-70/s);
  await press('Undo');
  await expect.poll(html).toBe(before);
});

/**
 * The link leads to the picture itself, so the same address stands in both places and has to be
 * replaced in both.
 */
const besideText = (url: string) =>
  block(
    'media-text',
    `<div class="qz-block-media-text is-stacked-on-mobile"><figure class="qz-block-media-text__media"><a href="${url}"><img src="${url}" alt="Sails" class="qz-image-18 size-full"/></a></figure><div class="qz-block-media-text__content">${p('A bay')}</div></div>`,
    { mediaId: 18, linkDestination: 'media', mediaType: 'image' },
  );

test.for(phones)(
  'a picture stands beside its text where there is room, and its link leads to what takes its place, on %s',
  async (phone, { open }) => {
    const { page, content, html, press, start } = await open(phone);
    const before = besideText(new URL('media/sails.svg', page.url()).href);
    await start(before);
    const image = page.locator('img').first();
    const text = page.getByText('A bay');
    /** How far the text begins from where the picture does, across and down. */
    const compare = async () => {
      // A box is null while its element isn't visible; the result is then null as well, and the
      // poll simply goes on.
      const [from, to] = [await image.boundingBox(), await text.boundingBox()];
      // The first sign is 1 if the text begins more than 50 pixels to the right of the picture,
      // the second if it begins below the picture's lower edge. So [-1, 1] means stacked, [1, -1]
      // means the picture on the left, and [-1, -1] the picture on the right.
      return from && to && [Math.sign(to.x - from.x - 50), Math.sign(to.y - from.y - from.height)];
    };
    await expect.poll(compare).toEqual([-1, 1]);
    const { width, height } = page.viewportSize()!;
    // Only the width changes, so the move from stacked to side by side comes from the room across.
    await page.setViewportSize({ width: 1000, height });
    await expect.poll(compare).toEqual([1, -1]);
    expect(await content()).toMatchObject({ html: before, changed: false });

    await press(/^Media & Text Block/);
    await press('Show media on right');
    await expect.poll(compare).toEqual([-1, -1]);
    await page.setViewportSize({ width, height });
    await press('Edit media', 'Choose from device', 'Dunes');
    // `\1` repeats the address caught in the link, so the test fails if the new picture appears
    // while the link still leads to the old one.
    await expect
      .poll(html)
      .toMatch(/has-media-on-the-right.*<a href="(http[^"]*dunes.svg)"><img src="\1"/s);
  },
);
