/*
 * Checks what becomes of blocks that show a file of the phone while the host uploads it. Reports
 * are sent for file 7, which becomes 42 on the site, and the result is read from the HTML that the
 * host would get or from the shown blocks. Several tests send reports late, twice or incomplete,
 * since a block may be copied, removed, undone or opened again in the meantime. What is known of a
 * file belongs to the open post, so a test begins by opening its own.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createBlock, serialize } from '@/content';
import { addAction, removeAction } from '@/platform';
import {
  bridge,
  canvas,
  content,
  editor,
  emit,
  idAt,
  open,
  paragraphs,
  post,
  shown,
  type,
} from './played-host.fixture';

/** As an iPhone's photo library has them; other hosts say "file:" or "content:". */
const phoneUrl = 'ph://phone/a';
/**
 * Neither address contains a 7, so `uploaded` can replace each 7 by 42, and the check after a
 * reset can look for a leftover 7.
 */
const siteUrl = 'https://corvana.example/a';

const running = { mediaId: 7, state: 1, progress: 0.4, mediaUrl: phoneUrl };
const succeeded = { mediaId: 7, state: 2, mediaUrl: siteUrl, mediaServerId: 42 };
const failed = { mediaId: 7, state: 3 };
const reset = { mediaId: 7, state: 4 };

const image = (id: number, url: string) => createBlock('core/image', { id, url });
const onPhone = () => image(7, phoneUrl);
// The block types come with the first editor.
beforeAll(async () => void (await open()));

/** What a text holds when the file is on the site. */
const uploaded = (html: string) => html.replaceAll(phoneUrl, siteUrl).replaceAll('7', '42');

test.for([
  ['core/image', { id: 7, url: phoneUrl, href: phoneUrl, linkDestination: 'media' }],
  ['core/audio', { id: 7, src: phoneUrl }],
  ['core/video', { id: 7, src: phoneUrl }],
  [
    'core/file',
    { id: 7, href: phoneUrl, textLinkHref: phoneUrl, fileName: 'a', downloadButtonText: 'Get' },
  ],
  ['core/cover', { id: 7, url: phoneUrl }, 'A text'],
  [
    'core/media-text',
    { mediaId: 7, mediaUrl: phoneUrl, mediaType: 'image', href: phoneUrl },
    'A text',
  ],
  ['core/gallery', { ids: [7], images: [{ id: '7', url: phoneUrl }], linkTo: 'none' }],
] as const)(
  '%s keeps the site’s file after an upload, and none after a reset',
  async ([name, attributes, text]) => {
    const properties = { galleryWithImageBlocks: false };
    // Opened once without the blocks, so that the gallery setting has been given before they are
    // created and serialized.
    await open(properties);
    const inside = text ? [createBlock('core/paragraph', { content: text })] : [];
    const initialData = serialize([createBlock(name, attributes, inside)]);
    await open({ ...properties, initialData });
    emit('mediaUpload', running);
    // Neither progress nor failure may leave a trace in the post, as the upload can still be tried
    // again.
    emit('mediaUpload', failed);
    expect(content()).toMatchObject({ html: initialData, changed: false });
    emit('mediaUpload', succeeded);
    expect(content()).toMatchObject({ html: uploaded(initialData), changed: true });

    // The first upload has ended for that post, so the reset needs a fresh one in which file 7 is
    // still on the phone.
    await open({ ...properties, initialData });
    emit('mediaUpload', reset);
    expect(content().html).toMatch(name.slice('core/'.length));
    expect(content().html).not.toMatch(/7|ph:/);
  },
);

test('a finished upload is no step of undo, and no undo brings the phone’s file back', async () => {
  await open({ initialData: paragraphs('') });
  canvas.insertBlock(onPhone(), 1);
  type('a');
  emit('mediaUpload', succeeded);
  // The upload ends in the middle of typing. One undo takes back both "a" and "ab", so the report
  // neither splits the typing nor adds a step.
  type('ab');
  editor.undo();
  expect(content().html).toBe(`${paragraphs('')}\n\n${serialize([image(42, siteUrl)])}`);
  // The second undo removes the image, and with that the history is used up.
  editor.undo();
  expect(content().html).toBe(paragraphs(''));
  expect(post.hasEditorUndo()).toBe(false);
  await expect.poll(() => shown.getBlockCount()).toBe(1);
  // The step was recorded with the phone's file, but what returns has to be the site's.
  editor.redo();
  await expect.poll(() => shown.getBlocks()[1]?.attributes).toMatchObject({ id: 42, url: siteUrl });
});

test('what is typed as text may name a file whose upload ends meanwhile', async () => {
  const stored = serialize([onPhone()]);
  await open({ initialData: paragraphs('One'), initialHtmlModeEnabled: true });
  const field = page.getByLabelText('html-view-content');
  await field.fill(stored);
  emit('mediaUpload', succeeded);
  // The host gets the site's file while the field keeps what was typed, so nothing moves under the
  // writer's cursor.
  expect(content().html).toBe(uploaded(stored));
  await expect.element(field).toHaveValue(stored);
  emit('toggleHTMLMode');
  await expect.poll(() => shown.getBlocks()[0].attributes.url).toBe(siteUrl);
  expect(content()).toMatchObject({ html: uploaded(stored), changed: false });
});

test('each file follows its own upload, wherever its copies are', async () => {
  // The first has the id 7 but another address, so it is a different file. The second has the
  // phone's address under the id 8.
  const others = [image(7, 'https://corvana.example/7'), image(8, phoneUrl)];
  const quote = createBlock('core/quote', {}, [onPhone()]);
  await open({ initialData: serialize([onPhone(), quote, ...others]) });
  canvas.duplicateBlocks([idAt(0)]);
  // The id is a text here and the image has the number 8, which is not taken as a match: that
  // image keeps the phone's address below.
  emit('mediaUpload', { ...succeeded, mediaId: '8' });
  // A success without an address leaves these images waiting; the complete report after it settles
  // them.
  emit('mediaUpload', { ...succeeded, mediaUrl: undefined });
  emit('mediaUpload', succeeded);
  // Late, and for what has ended already.
  for (const report of [running, failed, reset]) emit('mediaUpload', report);
  canvas.insertBlock(onPhone());
  // In the order of the post: the image, its copy, the quote without a url, the two others, and
  // the image inserted after the upload ended.
  const urls = [siteUrl, siteUrl, undefined, 'https://corvana.example/7', phoneUrl, siteUrl];
  expect(shown.getBlocks().map(({ attributes }) => attributes.url)).toEqual(urls);
  expect(shown.getBlocks()[2].innerBlocks[0].attributes).toMatchObject({ id: 42, url: siteUrl });
});

test('a file whose host’s id is another one’s id on the site keeps its own', async () => {
  // Its id on the phone is the one that file 7 gets on the site. Afterwards both images say 42,
  // and only the address tells them apart.
  const other = image(42, 'ph://phone/b');
  await open({ initialData: serialize([onPhone(), other]) });
  emit('mediaUpload', { ...succeeded, mediaUrl: undefined });
  emit('mediaUpload', succeeded);
  expect(content().html).toBe(serialize([image(42, siteUrl), other]));
});

test('the host is asked how far it is, and hears of a post that has changed by itself', async () => {
  bridge.mediaUploadSync.mockClear();
  await open({ initialData: serialize([image(42, siteUrl)]) });
  expect(bridge.mediaUploadSync).not.toHaveBeenCalled();
  // The host answers inside the question, while the post is still opening. It does so once, so the
  // last post below gets no answer.
  bridge.mediaUploadSync.mockImplementationOnce(() => void emit('mediaUpload', succeeded));
  await open({ initialData: serialize([onPhone(), onPhone()]) });
  // Two images share one file, and one question covers both.
  expect(bridge.mediaUploadSync).toHaveBeenCalledOnce();
  expect(content()).toMatchObject({ html: serialize([image(42, siteUrl), image(42, siteUrl)]) });
  await expect.poll(() => bridge.editorDidAutosave.mock.calls.length).toBe(1);

  // Another post may have a file of the same id.
  await open({ initialData: serialize([onPhone()]) });
  expect(content().html).toBe(serialize([onPhone()]));
});

test('only a block that is removed tells of it while its file is uploaded', async () => {
  const removed = vi.fn();
  addAction('blocks.onRemoveBlockCheckUpload', 'test', removed);
  await open({ initialData: serialize([onPhone()]) });
  emit('mediaUpload', running);
  // Switching to HTML and back, replacing the block and opening another post all make the block go
  // away without anybody removing it.
  emit('toggleHTMLMode');
  emit('toggleHTMLMode');
  canvas.replaceBlock(idAt(0), onPhone());
  await open({ initialData: serialize([onPhone()]) });
  emit('mediaUpload', running);
  expect(removed).not.toHaveBeenCalled();
  canvas.removeBlock(idAt(0));
  // The listener gets the id of the file, not that of the block.
  expect(removed.mock.calls).toEqual([[7]]);
  removeAction('blocks.onRemoveBlockCheckUpload', 'test');
});

test('a post sends no file of the phone to the site that nobody has handed over', async () => {
  const asked = () => bridge.requestMediaImport.mock.calls.map(([address]) => address);
  const picture = (url: string) => serialize([createBlock('core/image', { url })]);
  // This address came with the stored post, in an image without an id and in an old gallery.
  // Nobody chose the file in this session, so neither may be asked for.
  const own = 'content://media/55';
  const oldGallery = serialize([
    createBlock('core/gallery', { ids: [], images: [{ id: own, url: own }] }),
  ]);
  const close = await open({
    initialData: [paragraphs(''), picture(own), oldGallery].join('\n\n'),
  });
  emit('mediaAppend', { mediaType: 'image', mediaUrl: 'file:///phone/appended' });
  vi.spyOn(URL, 'createObjectURL').mockReturnValueOnce('/phone/pasted');
  const clipboardData = new DataTransfer();
  clipboardData.items.add(new File([''], 'a.png', { type: 'image/png' }));
  canvas.selectBlock(idAt(0));
  await expect.poll(() => document.activeElement?.role).toBe('textbox');
  document.activeElement!.dispatchEvent(
    new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }),
  );
  await expect.poll(asked).toEqual(['file:///phone/appended', 'file:///phone/pasted']);

  // Saved before the host has answered, which it does while another post is open.
  const initialData = content().html;
  close();
  await open();
  // The answers come too late for the post that asked, and must not keep it from asking again when
  // it is opened once more.
  for (const [, answer] of bridge.requestMediaImport.mock.calls) answer(42, siteUrl);
  bridge.requestMediaImport.mockClear();
  await open({ initialData });
  expect(asked().toSorted()).toEqual(['file:///phone/appended', 'file:///phone/pasted']);
});
