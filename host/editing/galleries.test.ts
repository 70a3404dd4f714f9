import { expect } from 'vitest';
import { block, p, phones, post, test } from '../testing';
import { drag } from '../testing/finger';
import { findResting } from '../testing/hold';
import { chooseInSheet } from '../testing/sheet';

const empty = block(
  'gallery',
  '<figure class="qz-block-gallery has-nested-images columns-default is-cropped"></figure>',
  { linkTo: 'media', linkTarget: '_blank', sizeSlug: 'medium' },
);

test.for(phones)(
  'twenty pictures reach the site in any order, out of sight, on %s',
  async (phone, { open }) => {
    const editor = await open(phone, post(empty, ...Array(60).fill(p('Words'))));
    const { page } = editor;
    await page.evaluate(() => {
      const files = Array.from({ length: 20 }, (_, index) => ({
        id: index + 1,
        url: `file:///phone/harbour.svg#${index + 1}`,
        type: 'image',
      }));
      host.answer('requestMediaPickFrom', (_source, _types, _multiple, callback) =>
        callback(files),
      );
    });
    await page.getByRole('button', { name: 'Gallery block. Empty' }).click({ force: true });
    await page.getByText('Choose from device').click();
    const count = async (pattern: RegExp) => (await editor.html()).match(pattern)?.length ?? 0;
    await expect.poll(() => count(/<!-- qz:image/g)).toBe(20);

    // What was just added comes into sight by itself.
    await findResting(editor.button('Open Block Actions Menu'));
    // Pictures that come later leave a finger alone that has scrolled away.
    await drag(page, { from: [200, 400], to: [200, 300] });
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
    const html = await editor.html();
    expect(html).not.toContain('file:');
    expect(
      html.match(/<a href="[^"]+\.svg" target="_blank"><img src="[^"]+size=medium"/g),
    ).toHaveLength(20);
  },
);

test('links to the pages of pictures are offered once the site has told of them', async ({
  open,
}) => {
  const { page, html, press, start } = await open('ios');
  await page.evaluate(() => {
    const record = { id: 11, link: 'https://a.example/?attachment=11' };
    const answer = new Promise<object>((resolve) =>
      addEventListener('answer', () => resolve([record])),
    );
    host.answer('fetchRequest', () => answer);
  });
  const image = block(
    'image',
    '<figure class="qz-block-image"><a href="a.jpg"><img src="a.jpg" alt="" class="qz-image-11"/></a></figure>',
    { id: 11, linkDestination: 'media' },
  );
  await start(
    block(
      'gallery',
      `<figure class="qz-block-gallery has-nested-images columns-default is-cropped">${image}</figure>`,
    ),
  );
  await press(/^Gallery Block/, 'Open Settings');
  await chooseInSheet(page, 'Link to');
  await page.getByText('Media File').waitFor();
  const choice = page.getByText('Attachment Page');
  expect(await choice.count()).toBe(0);
  await page.evaluate(() => dispatchEvent(new Event('answer')));
  await choice.tap();
  await expect.poll(html).toContain('<a href="https://a.example/?attachment=11">');
});

test.for(phones)(
  'a gallery without image blocks is put in order on %s',
  async (phone, { open }) => {
    const items = ['harbour', 'cliffs', 'soup'].map(
      (name, index) =>
        `<li class="blocks-gallery-item"><figure><img src="media/${name}.svg" alt="" data-id="${index + 11}" class="qz-image-${index + 11}"/></figure></li>`,
    );
    const before = block(
      'gallery',
      `<figure class="qz-block-gallery columns-3 is-cropped"><ul class="blocks-gallery-grid">${items.join('')}</ul></figure>`,
      { ids: [11, 12, 13], columns: 3, linkTo: 'none' },
    );
    const { page, content, html, press } = await open(phone, before, {
      galleryWithImageBlocks: false,
    });
    expect(await content()).toMatchObject({ html: before, changed: false });
    await press(/^Gallery Block/, 'image 1 of 3 in gallery', 'Move Image Forward');
    await page.getByRole('textbox', { name: 'Image caption' }).click();
    await page.keyboard.type('Dusk');
    await expect
      .poll(html)
      .toMatch(/"ids":\[12,11,13\].*cliffs.*harbour[^/]*\/><figcaption[^>]*>Dusk<.*soup/s);

    await press('image 3 of 3 in gallery', 'Edit image');
    await page.getByText('Remove', { exact: true }).click();
    await expect.poll(html).toMatch(/"ids":\[12,11\],"columns":2/);
    await press('Undo');
    await expect.poll(html).toMatch(/"ids":\[12,11,13\],"columns":3/);
  },
);
