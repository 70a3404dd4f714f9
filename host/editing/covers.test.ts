import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';
import { addBlock } from '../testing/add-block';

const content = (page: Page) => page.evaluate(() => host.content());
const html = async (page: Page) => (await content(page)).html;
const press = async (page: Page, ...names: readonly string[]) => {
  for (const name of names) await page.getByRole('button', { name, exact: true }).first().tap();
};
/** Beside the texts of a block, where its picture is. */
const besideTexts = { position: { x: 40, y: 40 } };

test.for(phones)(
  'a new cover gets a colour, a title and a picture on %s',
  async (phone, { open }) => {
    const page = await open(phone);
    await page.evaluate(() => host.start({ initialData: '' }));
    await addBlock(page, 'Cover');
    await press(page, 'Custom');
    await page.getByTestId('shade').tap();
    await press(page, 'Apply');
    await page.getByRole('textbox', { name: 'Paragraph' }).waitFor();
    await expect.poll(() => page.evaluate(() => document.activeElement?.role)).toBe('textbox');
    await page.keyboard.type('Gulls');
    await expect.poll(() => html(page)).toMatch(/"customOverlayColor":"#\w{6}".*>Gulls<\/p>/s);

    // The upload of this one fails at first.
    await press(page, 'Navigate Up', 'Add image or video', 'Choose from device', 'Gulls');
    const image = page.getByRole('button', { name: 'Image', exact: true });
    await expect.poll(() => html(page)).toContain('file:');
    const retry = page.getByRole('button', { name: 'Try again' });
    await expect
      .poll(async () => {
        if (await retry.isVisible()) return true;
        const stop = page.getByRole('button', { name: 'Cancel' });
        if (await stop.isVisible()) await stop.tap();
        else await image.tap(besideTexts);
        return false;
      })
      .toBe(true);
    await retry.tap();
    await expect
      .poll(() => html(page))
      .toMatch(/"url":"http[^"]*gulls.svg","id":\d+,"dimRatio":50/);

    await press(page, 'Edit image', 'Edit', 'Left');
    await expect.poll(() => html(page)).toContain('svgView');
    await press(page, 'Undo');
    await expect.poll(() => html(page)).not.toContain('svgView');

    await press(page, 'Edit image', 'Clear Media');
    await expect.poll(() => html(page)).not.toContain('gulls.svg');
    expect(await html(page)).toMatch(/"customOverlayColor".*>Gulls<\/p>/s);
  },
);

const paragraph = (text: string) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;
const onColors = `<!-- qz:group {"style":{"color":{"background":"#fff3c4"}},"layout":{"type":"constrained"}} -->
<div class="qz-block-group has-background" style="background-color:#fff3c4">${paragraph('On sand')}</div>
<!-- /qz:group -->

<!-- qz:cover {"customOverlayColor":"#1b2a49","isDark":false} -->
<div class="qz-block-cover is-light"><span aria-hidden="true" class="qz-block-cover__background has-background-dim-100 has-background-dim" style="background-color:#1b2a49"></span><div class="qz-block-cover__inner-container">${paragraph('At night')}</div></div>
<!-- /qz:cover -->`;

test.for(['light', 'dark'])(
  'texts can be read on a group and a cover with a colour in the %s scheme',
  async (scheme, { open }) => {
    const page = await open('ios', `phone.html?start=manual&scheme=${scheme}`);
    await page.evaluate((initialData) => host.start({ initialData }), onColors);
    const colorOf = (text: string) =>
      page.getByText(text).evaluate((element) => getComputedStyle(element).color);
    expect(await colorOf('On sand')).toBe('rgb(26, 26, 26)');
    expect(await colorOf('At night')).toBe('rgb(255, 255, 255)');
    expect(await content(page)).toMatchObject({ html: onColors, changed: false });
  },
);

const film = (address: string) =>
  `<!-- qz:cover {"url":"${address}","id":22,"dimRatio":30,"backgroundType":"video"} -->
<div class="qz-block-cover"><span aria-hidden="true" class="qz-block-cover__background has-background-dim-30 has-background-dim"></span><video class="qz-block-cover__video-background intrinsic-ignore" autoplay muted loop playsinline src="${address}" data-object-fit="cover"></video><div class="qz-block-cover__inner-container"><!-- qz:heading -->
<h2 class="qz-block-heading">Tides</h2>
<!-- /qz:heading --></div></div>
<!-- /qz:cover -->`;

test('a film plays behind its title without a sound, and a thicker colour over it stays', async ({
  open,
}) => {
  const page = await open('android');
  const post = film(new URL('media/tide.webm', page.url()).href);
  await page.evaluate((initialData) => host.start({ initialData }), post);
  const isPlaying = () =>
    page.evaluate(() => {
      const { paused, muted, currentTime } = document.querySelector('video')!;
      return !paused && muted && currentTime > 0;
    });
  await expect.poll(isPlaying).toBe(true);
  expect(await content(page)).toMatchObject({ html: post, changed: false });

  await page.getByLabel(/^Cover Block/).tap(besideTexts);
  await press(page, 'Open Settings');
  const opacity = page.getByRole('textbox', { name: 'Opacity' });
  await opacity.fill('70');
  await opacity.blur();
  await page.keyboard.press('Escape');
  await expect.poll(() => html(page)).toMatch(/"dimRatio":70,.*has-background-dim-70/s);
  await press(page, 'Undo');
  await expect.poll(() => html(page)).toBe(post);
});

const besideText = (address: string) =>
  `<!-- qz:media-text {"mediaId":18,"linkDestination":"media","mediaType":"image"} -->
<div class="qz-block-media-text is-stacked-on-mobile"><figure class="qz-block-media-text__media"><a href="${address}"><img src="${address}" alt="Sails" class="qz-image-18 size-full"/></a></figure><div class="qz-block-media-text__content"><!-- qz:paragraph -->
<p>A bay</p>
<!-- /qz:paragraph --></div></div>
<!-- /qz:media-text -->`;

test.for(phones)(
  'a picture stands beside its text where there is room, and its link leads to what takes its place, on %s',
  async (phone, { open }) => {
    const page = await open(phone);
    const post = besideText(new URL('media/sails.svg', page.url()).href);
    await page.evaluate((initialData) => host.start({ initialData }), post);
    const image = page.locator('img').first();
    const text = page.getByText('A bay');
    /** How far the text begins from where the picture does, across and down. */
    const compare = async () => {
      const [from, to] = [await image.boundingBox(), await text.boundingBox()];
      return from && to && [Math.sign(to.x - from.x - 50), Math.sign(to.y - from.y - from.height)];
    };
    await expect.poll(compare).toEqual([-1, 1]);
    const { width, height } = page.viewportSize()!;
    await page.setViewportSize({ width: 1000, height });
    await expect.poll(compare).toEqual([1, -1]);
    expect(await content(page)).toMatchObject({ html: post, changed: false });

    await page.getByLabel(/^Media & Text Block/).tap(besideTexts);
    await press(page, 'Show media on right');
    await expect.poll(compare).toEqual([-1, -1]);
    await page.setViewportSize({ width, height });
    await press(page, 'Edit media', 'Choose from device', 'Dunes');
    await expect
      .poll(() => html(page))
      .toMatch(/has-media-on-the-right.*<a href="(http[^"]*dunes.svg)"><img src="\1"/s);
  },
);
