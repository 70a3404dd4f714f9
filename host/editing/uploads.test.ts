/*
 * The host's side of an upload is played by hand: it appends files, reports ids and addresses, and
 * answers requests or lets them fail. After each report the stored post is read again to see that
 * it names the site's file wherever it named the phone's. The tests differ in what makes this
 * hard, such as reports that come in parts, a person who must agree first, or a picture that the
 * site can't deliver yet.
 */
import { expect } from 'vitest';
import { block, p, phones, post, test } from '../testing';
import { addBlock } from '../testing/add-block';

test.for(phones)(
  'files that the host appends are the site’s when %s has uploaded them',
  async (phone, { open }) => {
    const { page } = await open(phone, '');
    // Appending, reporting and reading all run inside the page, so that the post is read right
    // after the files are added and again right after the reports.
    const html = await page.evaluate(async () => {
      const files = [
        { mediaType: 'image', mediaId: 7, mediaUrl: 'file:///phone/harbour.svg' },
        { mediaType: 'video', mediaId: 8, mediaUrl: 'file:///phone/tide.webm' },
        { mediaType: 'file', mediaId: 9, mediaUrl: 'file:///phone/tide-table.pdf' },
      ];
      for (const file of files) host.emit('mediaAppend', file);
      const appended = (await host.content()).html;
      for (const { mediaId, mediaUrl } of files)
        host.emit('mediaUpload', {
          mediaId,
          state: 2,
          mediaUrl: mediaUrl.replace('file:///phone', 'https://corvana.example'),
          mediaServerId: mediaId + 100,
        });
      return [appended, (await host.content()).html];
    });
    expect(html[0]).toMatch(/"id":7.*file:.*"id":8.*file:/s);
    expect(html[1]).toMatch(
      /"id":107.*corvana.example\/harbour.*"id":108.*corvana.example\/tide.*"id":109/s,
    );
    expect(html[1]).not.toContain('file:');
    const heard = () =>
      page.evaluate(() => host.calls.some(({ name }) => name === 'editorDidAutosave'));
    await expect.poll(heard).toBe(true);
  },
);

test('the site’s id and address of a file may come one after the other', async ({ open }) => {
  // One picture stands in two blocks and a story holds another file, so a report has to reach
  // every place that names its file. In the media-text block the brackets of an address are
  // written as percent codes, while the other blocks keep them.
  const stored = (id: number, storyId: number | string, url: string) =>
    post(
      block(
        'image',
        `<figure class="qz-block-image"><img src="${url}" alt="" class="qz-image-${id}"/></figure>`,
        { id },
      ),
      block(
        'media-text',
        `<div class="qz-block-media-text is-stacked-on-mobile"><figure class="qz-block-media-text__media"><img src="${url.replace('(1)', '%281%29')}" alt="" class="qz-image-${id} size-full"/></figure><div class="qz-block-media-text__content">${p('One')}</div></div>`,
        { mediaId: id, mediaType: 'image' },
      ),
      block('vantrel/story', '<div class="qz-block-vantrel-story qz-story"></div>', {
        mediaFiles: [{ id: storyId, url, link: url }],
      }),
    );
  // The story's id goes in as the text '8' and must come out as the number 108, so a file is
  // recognised in either form.
  const { page, html } = await open('ios', stored(7, '8', 'file:///a.jpg'));
  const mediaUrl = 'https://a.example/a(1).jpg';
  // File 7 gets its address first and its id later, file 8 the other way round. The last report
  // still says 8 when the post may already say 108, so the editor has to remember which file that
  // was.
  for (const report of [
    { mediaId: 7, mediaUrl },
    { mediaId: 7, mediaServerId: 107 },
    { mediaId: 8, mediaServerId: 108 },
    { mediaId: 8, mediaServerId: 108, mediaUrl },
  ])
    await page.evaluate((report) => host.emit('mediaUpload', { ...report, state: 2 }), report);
  expect(await html()).toBe(stored(107, 108, mediaUrl));
});

test.for(phones)(
  'a picture that a post has on the phone is uploaded when the person says so on %s',
  async (phone, { open }) => {
    const picture = (address: string) =>
      block('image', `<figure class="qz-block-image"><img src="${address}" alt=""/></figure>`);
    const stored = picture('content://media/55');
    const { page, html, press } = await open(phone, stored);
    const asked = () =>
      page.evaluate(() => host.calls.filter(({ name }) => name === 'requestMediaImport').length);
    const offer = page.getByText('Tap to upload it.');
    await press(/^Image Block/);
    await offer.tap();
    await press('Cancel');
    // Cancelling neither asks the host for anything nor touches the post.
    expect([await asked(), await html()]).toEqual([0, stored]);
    await offer.tap();
    await press('Upload');
    // The host has no answer to the request yet, so the first attempt fails. The answer given
    // below lets the second one succeed, which makes two requests in all.
    await press(/Failed to insert media/);
    await page.evaluate(() =>
      host.answer('requestMediaImport', (_, callback) => callback(42, 'https://a.example/b.png')),
    );
    await press('Upload');
    await expect.poll(html).toContain('https://a.example/b.png');
    expect(await asked()).toBe(2);
  },
);

test('a picture links to itself also after its copy on the phone was shown', async ({ open }) => {
  // Link and picture share one address. Each report has to change both, or the picture would link
  // to a file that is no longer its own.
  const linked = (url: string) =>
    `<figure class="qz-block-image"><a href="${url}"><img src="${url}" alt="" class="qz-image-7"/></a></figure>`;
  const { page, html } = await open(
    'ios',
    block('image', linked('file:///a.jpg'), { id: 7, linkDestination: 'media' }),
  );
  const report = (state: number, mediaUrl: string) =>
    page.evaluate((event) => host.emit('mediaUpload', event), {
      mediaId: 7,
      state,
      mediaUrl,
      mediaServerId: 7,
    });
  await report(1, 'file:///copy/a.jpg');
  expect(await html()).toContain(linked('file:///copy/a.jpg'));
  await report(2, 'https://a.example/a.jpg');
  expect(await html()).toContain(linked('https://a.example/a.jpg'));
});

test('a picture is shown from the phone as long as the site has nothing to show', async ({
  open,
}) => {
  const editor = await open('android', '');
  const { page, html, press } = editor;
  let isReady = false;
  // The flag is read anew for each request, so setting it later lets the site's picture through
  // without another route.
  await page.route(/dunes.*size=large/, (route) => (isReady ? route.continue() : route.abort()));
  await addBlock(editor, 'Image');
  await press('Choose from device', 'Dunes');
  await expect.poll(html).toContain('size=large');
  const shown = () => page.locator('img').evaluate((image: HTMLImageElement) => image.src);
  // The post already names the site's address, while the screen still shows the phone's file
  // because loading the other was refused.
  expect(await shown()).toMatch(/dunes.svg$/);
  isReady = true;
  // Nothing is touched in between, so the editor must try the site's address again by itself.
  await expect.poll(shown).toContain('size=large');
});
