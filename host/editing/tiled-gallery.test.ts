/*
 * Tiled galleries are checked here from both ends: one built from picked pictures whose uploads
 * finish while the block moves and changes its style, and others read from stored markup. The
 * first two tests visit the page at `address` and call `start` themselves, while the last opens it
 * without the gallery switch. Stored posts are put together by `image`, `column` and `gallery`,
 * and since they are compared as whole texts, these builders have to write exactly what the editor
 * keeps.
 */
import { expect } from 'vitest';
import { block, p, phones, post, test } from '../testing';
import { addBlock } from '../testing/add-block';
import { createEditor } from '../testing/editor';

const props = { capabilities: { tiledGalleryBlock: true } };
const name = 'vantrel/tiled-gallery';

/** Has the phone show tiled galleries, for which none is ready yet. */
const address = 'phone.html?start=manual&gallery';

/**
 * The match runs to the last brace on the same line, so nested lists such as `columnWidths` come
 * along whole. A gallery whose comment has no attributes makes this throw.
 */
const commentOf = (html: string) => JSON.parse(/tiled-gallery (\{.*\})/.exec(html)![1]);

test.for(phones)(
  'pictures are uploaded while their gallery moves and gets another layout on %s',
  async (phone, { visit }) => {
    const editor = createEditor(await visit(phone, address));
    const { page, start, html, press, undoAll } = editor;
    await start(post(p('One'), p('Two')), props);
    await page.evaluate(() =>
      host.answer('requestMediaPickFrom', (_source, _types, _multiple, callback) =>
        callback(
          [1, 2, 3].map((id) => ({ id, url: `file:///phone/harbour.svg#${id}`, type: 'image' })),
        ),
      ),
    );
    await page.getByText('Two').tap();
    await addBlock(editor, 'Tiled Gallery');
    await page.getByText('Choose from device').click();
    await expect.poll(html).toContain('"ids":[1,2,3]');
    await press('Navigate Up', /^Move block up/, 'Open Settings');
    await press(page.getByText('Gallery style'), 'Circles');
    await page.evaluate(() => {
      // The uploads end in another order than the pictures were picked, yet `ids` must read 11,
      // 12, 13 below: each server id takes the place of its own picture instead of being appended
      // as it arrives.
      for (const mediaId of [3, 1, 2])
        host.emit('mediaUpload', {
          mediaId,
          state: 2,
          mediaServerId: mediaId + 10,
          mediaUrl: `https://bay.local/${mediaId}.jpg`,
        });
    });
    // The site tells the sizes.
    await expect.poll(html).toMatch(/(data-width="1200".*){3}/);
    const gallery = await html();
    expect(gallery).toMatch(/One.*tiled-gallery__row columns-1.*columns-2.*Two/s);
    expect(commentOf(gallery)).toMatchObject({
      className: 'is-style-circle',
      columns: 2,
      ids: [11, 12, 13],
    });
    await page.keyboard.press('Escape');
    await page.keyboard.press('Escape');
    // Sizes and server ids came in without the person's doing, and going all the way back mustn't
    // leave any trace of them.
    await undoAll();
    expect(await html()).toBe(post(p('One'), p('Two')));
  },
);

const image = (id: number) =>
  `<figure class="tiled-gallery__item"><img alt="Picture ${id}" data-id="${id}" data-url="https://bay.local/${id}.jpg" src="https://bay.local/${id}.jpg" data-amp-layout="responsive"/></figure>`;
/**
 * The width is a text because a number would drop the closing zero of 66.73360, and the stored
 * gallery would no longer compare equal.
 */
const column = (width: string, ...ids: readonly number[]) =>
  `<div class="tiled-gallery__col" style="flex-basis:${width}%">${ids.map(image).join('')}</div>`;
const gallery = (attributes: object, ...columns: readonly string[]) =>
  block(
    name,
    `<div class="qz-block-vantrel-tiled-gallery aligncenter is-style-rectangular"><div class="tiled-gallery__gallery"><div class="tiled-gallery__row">${columns.join('')}</div></div></div>`,
    attributes,
  );

test('a stored gallery stays as it was until its own pictures change, and can be emptied', async ({
  visit,
}) => {
  const { page, start, content, html, press } = createEditor(await visit('ios', address));
  // Without sizes, and with ids that are texts.
  const stored = gallery(
    { ids: ['12', '13', '18'] },
    column('66.73360', 12),
    column('33.26640', 13, 18),
  );
  await start(post(p('One'), stored), props);
  // Once three pictures are there, the gallery has been read, and only then does an unchanged post
  // prove anything.
  await expect.poll(() => page.getByLabel(/^Image Block/).count()).toBe(3);
  expect(await content()).toMatchObject({ html: post(p('One'), stored), changed: false });
  await page.getByText('One').tap();
  await page.keyboard.press('End');
  await page.keyboard.type('!');
  await expect.poll(html).toBe(post(p('One!'), stored));

  const pick = (id: number) => press(new RegExp(`^Image Block.*Picture ${id}$`));
  const remove = async (id: number) => {
    await pick(id);
    await press('Open Block Actions Menu');
    await page.getByText('Remove block').click();
  };
  await press(/^Tiled Gallery Block/);
  await remove(12);
  // The site tells how large the others are.
  await expect.poll(html).toMatch(/data-width="1200".*data-width="800"/);
  // An exact comparison: the remaining ids have become numbers, and the new widths are texts that
  // add up to 100.
  expect(commentOf(await html())).toEqual({
    columnWidths: [['65.18225', '34.81775']],
    ids: [13, 18],
  });
  await remove(13);
  await remove(18);
  await expect.poll(html).toBe(post(p('One!'), `<!-- qz:${name} /-->`));
});

test('a phone that isn’t ready for tiled galleries leaves them alone', async ({ open }) => {
  const stored = gallery({ ids: [1] }, column('100.00000', 1));
  // The capability is given, but the address lacks `gallery`, so the capability alone mustn't make
  // the editor take the block apart.
  const { page, content } = await open('ios', stored, props);
  expect(await content()).toMatchObject({ html: stored, changed: false });
  expect(await page.getByLabel(/^Image Block/).count()).toBe(0);
});
