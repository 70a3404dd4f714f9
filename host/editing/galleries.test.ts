import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';

const getHTML = async (page: Page) => (await page.evaluate(() => host.content())).html;
const paragraph = (text: string) =>
  `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->\n\n`;

const gallery = (settings: string) => `<!-- qz:gallery ${settings} -->
<figure class="qz-block-gallery has-nested-images columns-default is-cropped"></figure>
<!-- /qz:gallery -->\n\n`;

test.for(phones)(
  'twenty pictures reach the site in any order, out of sight, on %s',
  async (phone, { open }) => {
    const page = await open(phone);
    const settings = '{"linkTo":"media","linkTarget":"_blank","sizeSlug":"medium"}';
    const initialData = gallery(settings) + paragraph('Words').repeat(60);
    await page.evaluate(async (initialData) => {
      await host.start({ initialData });
      const files = Array.from({ length: 20 }, (_, index) => ({
        id: index + 1,
        url: `file:///phone/harbour.svg#${index + 1}`,
        type: 'image',
      }));
      host.answer('requestMediaPickFrom', (_source, _types, _multiple, callback) =>
        callback(files),
      );
    }, initialData);
    await page.getByRole('button', { name: 'Gallery block. Empty' }).click({ force: true });
    await page.getByText('Choose from device').click();
    const count = async (pattern: RegExp) => (await getHTML(page)).match(pattern)?.length ?? 0;
    await expect.poll(() => count(/<!-- qz:image/g)).toBe(20);

    await page
      .getByLabel('block-list')
      .first()
      .evaluate((list) => {
        list.scrollTop = 1e6;
      });
    await page.getByText('Words').last().click();
    await page.keyboard.type('!');
    await page.evaluate(() => {
      const report = (mediaId: number, state: number) =>
        host.emit('mediaUpload', {
          mediaId,
          state,
          progress: 0.5,
          // The site has the pictures 11 to 18.
          mediaServerId: 11 + (mediaId % 8),
          mediaUrl: state === 2 ? `https://corvana.example/${mediaId}.jpg` : undefined,
        });
      for (let id = 20; id > 0; id--) for (const state of [1, 3, 1, 2, 2, 1, 3]) report(id, state);
    });
    await expect.poll(() => count(/size=medium/g)).toBe(20);
    const html = await getHTML(page);
    expect(html).not.toContain('file:');
    expect(
      html.match(/<a href="[^"]+\.svg" target="_blank"><img src="[^"]+size=medium"/g),
    ).toHaveLength(20);
  },
);

test.for(phones)(
  'a gallery without image blocks is put in order on %s',
  async (phone, { open }) => {
    const page = await open(phone);
    const items = ['harbour', 'cliffs', 'soup'].map(
      (name, index) =>
        `<li class="blocks-gallery-item"><figure><img src="media/${name}.svg" alt="" data-id="${index + 11}" class="qz-image-${index + 11}"/></figure></li>`,
    );
    const initialData = `<!-- qz:gallery {"ids":[11,12,13],"columns":3,"linkTo":"none"} -->
<figure class="qz-block-gallery columns-3 is-cropped"><ul class="blocks-gallery-grid">${items.join('')}</ul></figure>
<!-- /qz:gallery -->`;
    await page.evaluate(
      (initialData) => host.start({ initialData, galleryWithImageBlocks: false }),
      initialData,
    );
    expect(await page.evaluate(() => host.content())).toMatchObject({
      html: initialData,
      changed: false,
    });
    const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
    await press(/^Gallery Block/);
    await press('image 1 of 3 in gallery');
    await press('Move Image Forward');
    await page.getByRole('textbox', { name: 'Image caption' }).click();
    await page.keyboard.type('Dusk');
    await expect
      .poll(() => getHTML(page))
      .toMatch(/"ids":\[12,11,13\].*cliffs.*harbour[^/]*\/><figcaption[^>]*>Dusk<.*soup/s);

    await press('image 3 of 3 in gallery');
    await press('Edit image');
    await page.getByText('Remove', { exact: true }).click();
    await expect.poll(() => getHTML(page)).toMatch(/"ids":\[12,11\],"columns":2/);
    await press('Undo');
    await expect.poll(() => getHTML(page)).toMatch(/"ids":\[12,11,13\],"columns":3/);
  },
);
