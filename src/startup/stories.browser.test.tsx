/*
 * Plays a host to the editor and checks how a story's files follow what that host reports. Most of
 * these tests open a post, send "mediaSave" or "mediaUpload" reports under a file's id, and read
 * the outcome from the post's HTML, from the story's button or from the mocked host calls. The
 * editor's process and the mocks outlive a single test, so calls are cleared wherever a test needs
 * to know which ones are its own. Several expectations poll, because drawing and undo reach the
 * shown blocks later than the call that caused them.
 */
import { View } from 'react-native';
import { beforeAll, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createBlock, registerBlockType, serialize, unregisterBlockType } from '@/content';
import { HostBridge, type MediaProgressEvent } from '@/host-bridge';
import { BlockMediaUpdateProgress } from '@/media';
import {
  bridge,
  canvas,
  content,
  editor,
  emit,
  idAt,
  open,
  paragraphs,
  shown,
} from './played-host.fixture';

const dialogs = {
  mediaSaveSync: vi.fn(),
  mediaFilesBlockReplaceSync: vi.fn(),
  requestMediaFilesEditorLoad: vi.fn(),
  requestMediaFilesUploadCancelDialog: vi.fn(),
  requestMediaFilesSaveCancelDialog: vi.fn(),
  requestMediaFilesFailedRetryDialog: vi.fn(),
};
// The mocks are put on the shared bridge object itself, before a post is opened, so that a call
// through `HostBridge` ends here.
Object.assign(HostBridge, dialogs);

// The block types come with the first editor.
beforeAll(async () => void (await open()));

const openPost = (initialData: string) =>
  open({ initialData, capabilities: { mediaFilesCollectionBlock: true } });

const site = 'https://corvana.example/';
/**
 * Link and url start out equal, and `files` expects them to stay so after each report.
 */
const file = (id: number | string, url: string) => ({ id, link: url, type: 'image', url });
const story = (...mediaFiles: readonly object[]) => createBlock('vantrel/story', { mediaFiles });
const picture = file('7', 'file:///a.jpg');

const save = (mediaId: number | string, state: number, more = {}) =>
  emit('mediaSave', { mediaId, state, ...more });
const upload = (mediaId: number | string, state: number, more = {}) =>
  emit('mediaUpload', { mediaId, state, ...more });

/** The files of each story in the post that the host gets. */
const files = () =>
  Array.from(content().html.matchAll(/"mediaFiles":(\[.*?\])/g), ([, list]) =>
    JSON.parse(list).map(({ id, url, link }: Record<string, unknown>) => {
      // Checked at each reading, so a report that changed only one of the two addresses fails in
      // whichever test reads the files.
      expect(link).toBe(url);
      // The id keeps its type: a text "43" and a number 42 from the host are told apart in the
      // expectations.
      return [id, url];
    }),
  );

test('a story is told to the host, which is asked for what it is doing; opening changes nothing', async () => {
  // The settings are there to come back unchanged: the HTML is compared as a whole further down.
  const stored = `<!-- qz:vantrel/story {"settings":{"k":[1]},"mediaFiles":[{"alt":"","caption":"","id":"7","link":"file:///a.jpg","mime":"image/jpeg","type":"image","url":"file:///a.jpg"}]} -->
<div class="qz-block-vantrel-story qz-story"></div>
<!-- /qz:vantrel/story -->`;
  // Such a host offers no new stories.
  await open({ initialData: stored });
  const { mediaFiles } = shown.getBlocks()[0].attributes;
  await expect
    .poll(() => dialogs.mediaFilesBlockReplaceSync.mock.lastCall)
    .toEqual([mediaFiles, idAt(0)]);
  expect(bridge.mediaUploadSync).toHaveBeenCalled();
  expect(dialogs.mediaSaveSync).toHaveBeenCalled();
  // Telling and asking the host must not count as an edit, or a post that was merely opened would
  // seem changed.
  expect(content()).toMatchObject({ html: stored, changed: false });

  const clientId = idAt(0);
  // The replacement has a new client id, so what the host was told before no longer names a block
  // of the post. It has to be told again, with the new id.
  emit('replaceBlock', { html: stored.replace('"7"', '"8"'), clientId });
  await expect.poll(() => idAt(0)).not.toBe(clientId);
  await expect.poll(() => dialogs.mediaFilesBlockReplaceSync.mock.lastCall?.[1]).toBe(idAt(0));
});

test('the host is asked for a story also where that is out of sight', async () => {
  for (const sync of Object.values(dialogs)) sync.mockClear();
  // Two hundred paragraphs push the story far below the visible part.
  const above = paragraphs(...Array.from({ length: 200 }, (_, index) => `${index}`));
  await open({ initialData: `${above}\n\n${serialize([story(picture)])}` });
  await expect.poll(() => dialogs.mediaSaveSync.mock.calls.length).toBe(1);
  expect(dialogs.mediaFilesBlockReplaceSync).not.toHaveBeenCalled();
});

test('what is no file in a stored story keeps nobody from writing', async () => {
  // Turning this object into a text throws, since its toString is no function. Each odd file
  // carries it in another field, and the empty list is no file at all, so code that joins or
  // compares these values without a check would fail while the post opens.
  const odd = { toString: 1 };
  const stored = serialize([
    story({ ...picture, url: odd }, { ...picture, id: odd }, { ...picture, alt: odd }, [], picture),
  ]);
  await openPost(stored);
  expect(content()).toMatchObject({ html: stored, changed: false });
  canvas.selectBlock(idAt(0));
  await expect.element(page.getByRole('button', { name: 'Story', exact: true })).toBeVisible();
});

const failedUpload = 'Failed to upload files.';
const failedSave = 'Failed to save files.';

// A row holds its title, the one host call that a tap must cause, the message on the button, and
// the reports for file 7 in their order. In "it is saved" the failed upload [3] comes before the
// save [5], so the later report decides and no failure is shown.
test.for<[string, keyof typeof dialogs, string | undefined, ...(readonly [number, object?])[]]>([
  ['nothing was heard', 'requestMediaFilesEditorLoad', undefined],
  ['it is uploaded', 'requestMediaFilesUploadCancelDialog', undefined, [1, { progress: 0.4 }]],
  ['its upload failed', 'requestMediaFilesFailedRetryDialog', failedUpload, [1], [3]],
  ['it is tried again', 'requestMediaFilesUploadCancelDialog', undefined, [3], [1]],
  ['its upload was called off', 'requestMediaFilesEditorLoad', undefined, [3], [4]],
  ['it is uploaded after all', 'requestMediaFilesUploadCancelDialog', undefined, [4], [1]],
  ['that failed', 'requestMediaFilesFailedRetryDialog', failedUpload, [4], [1], [3]],
  ['it is saved', 'requestMediaFilesSaveCancelDialog', undefined, [3], [5, { progress: 0.4 }]],
  ['its save failed', 'requestMediaFilesEditorLoad', failedSave, [5], [7]],
  ['its save was called off', 'requestMediaFilesEditorLoad', undefined, [7], [8]],
  ['the set was saved', 'requestMediaFilesEditorLoad', undefined, [3], [9, { success: true }]],
  ['the set was not', 'requestMediaFilesEditorLoad', failedSave, [5], [9, { success: false }]],
])('a tap on a story does what is due: %s', async ([, call, message, ...reports]) => {
  // Nothing is ever reported for file 8, so the state of one file has to decide for the whole
  // story.
  await openPost(serialize([story(picture, file(8, 'file:///b.jpg'))]));
  canvas.selectBlock(idAt(0));
  // States below 5 are sent as upload reports, the others as save reports. For [5], [9, { success:
  // false }] that makes two save reports.
  for (const [state, more] of reports) (state < 5 ? upload : save)(7, state, more);
  const button = page.getByRole('button', { name: 'Story', exact: true });
  if (message) await expect.element(button.getByText(message)).toBeInTheDocument();
  else expect(button.getByText('Failed').elements()).toEqual([]);
  // Opening the post and the reports may have called the host too; from here on only the tap
  // counts.
  for (const dialog of Object.values(dialogs)) dialog.mockClear();
  await expect.element(button).toBeInTheDocument();
  // A dispatched event runs its listeners before it returns, so the calls can be read on the next
  // line without polling.
  button.element().dispatchEvent(new MouseEvent('click', { bubbles: true }));
  const called = Object.entries(dialogs).filter(([, dialog]) => dialog.mock.calls.length);
  expect(called.map(([name]) => name)).toEqual([call]);
  // The host gets both files, also the one it has said nothing about.
  expect(dialogs[call].mock.lastCall![0]).toHaveLength(2);
});

test('files that the host saves and uploads are followed wherever their story is', async () => {
  const video = file('8', 'file:///b.mp4');
  await openPost(`${paragraphs('One')}\n\n${serialize([story(picture, video)])}`);
  const id = idAt(1);
  // Only the copy is left, under a client id of its own. The reports can find it by the ids of its
  // files, not by the block that was opened.
  canvas.duplicateBlocks([id]);
  canvas.removeBlock(id);
  // Both end in one tick. The block has texts, the host sends numbers.
  save(7, 6, { mediaUrl: 'file:///a2.jpg' });
  // File 7 is now known as "x7", at its third address. The report just before it must not win,
  // though both arrive before anything is drawn.
  save(7, 10, { newId: 'x7', mediaUrl: 'file:///a3.jpg' });
  save(8, 10, { newId: 1008, mediaUrl: 'file:///b.mp4' });
  const saved = [
    ['x7', 'file:///a3.jpg'],
    [1008, 'file:///b.mp4'],
  ];
  expect(files()).toEqual([saved]);
  // Uploads are reported under the ids that the saves gave. The block holds the number 1008 and
  // the report the text "1008", which have to match.
  upload('1008', 2, { mediaServerId: 42, mediaUrl: `${site}b.mp4` });
  upload('x7', 2, { mediaServerId: '43', mediaUrl: `${site}a.jpg` });
  const uploaded = [
    ['43', `${site}a.jpg`],
    [42, `${site}b.mp4`],
  ];
  expect(files()).toEqual([uploaded]);

  // Late, and once more.
  save(7, 6, { mediaUrl: 'file:///a2.jpg' });
  // Repeats of old reports must not lead a file back from the site to the phone.
  save(7, 10, { newId: 'x7', mediaUrl: 'file:///a3.jpg' });
  for (const state of [1, 3, 4]) upload('x7', state);
  // This brings back the removed story, which was out of the post while its files were saved and
  // uploaded. It must have the site's files all the same.
  editor.undo();
  await expect.poll(files).toEqual([uploaded, uploaded]);
  // The new story still says "7", which leads over "x7" to "43" at once, without another report.
  canvas.insertBlock(story(picture));
  expect(files()).toEqual([uploaded, uploaded, [uploaded[0]]]);
});

test('an edited picture of the site stays edited, but not when the edit is undone', async () => {
  const old = file('18', `${site}old.jpg`);
  const edited = ['1018', 'file:///edited.jpg'];
  await openPost(serialize([story(old)]));
  const clientId = idAt(0);
  // This makes the first step of undo, and the paragraph after it the second. The edited picture
  // arrives after both.
  emit('replaceBlock', { html: serialize([story(old, picture)]), clientId });
  await expect.poll(() => idAt(0)).not.toBe(clientId);
  canvas.insertBlock(createBlock('core/paragraph', { content: 'a' }));
  save('18', 10, { newId: '1018', mediaUrl: 'file:///edited.jpg' });
  expect(files()[0][0]).toEqual(edited);
  // Takes back the paragraph alone; the edited picture is no step of its own and stays.
  editor.undo();
  await expect.poll(() => shown.getBlockCount()).toBe(1);
  expect(files()).toEqual([[edited, ['7', 'file:///a.jpg']]]);
  // Goes back to before the replacement. The old picture is a file of the site, so it may return,
  // unlike a file of the phone that has been uploaded.
  editor.undo();
  await expect.poll(files).toEqual([[['18', `${site}old.jpg`]]]);
});

test('a story waits for the site’s id of a file', async () => {
  await openPost(serialize([story(picture)]));
  // The address alone is not enough: without the site's id the story keeps both its old values.
  upload(7, 2, { mediaUrl: `${site}a.jpg` });
  expect(files()).toEqual([[['7', 'file:///a.jpg']]]);
  upload(7, 2, { mediaServerId: 42, mediaUrl: `${site}a.jpg` });
  expect(files()).toEqual([[[42, `${site}a.jpg`]]]);
});

test('a film that the site knows by its id alone keeps its address in a story, a picture waits', async () => {
  const picture = createBlock('core/image', { id: 7, url: 'file:///a.jpg' });
  await openPost(serialize([story(file(7, 'file:///a.jpg')), picture]));
  upload(7, 2, { mediaServerId: 42 });
  expect(files()).toEqual([[[42, 'file:///a.jpg']]]);
  expect(content().html).toContain(serialize([picture]));
  // The report still says 7, though the story has 42 by now; the picture has kept 7 and waits for
  // this address.
  upload(7, 2, {
    mediaServerId: 42,
    mediaUrl: `${site}a.jpg`,
  } satisfies Partial<MediaProgressEvent>);
  expect(content().html).toContain(`src="${site}a.jpg"`);
});

test('a plug-in’s block has files that end together, and is as high as what it shows', async () => {
  const seen = vi.fn();
  const mediaFiles = [{ id: '12' }, { id: '13' }];
  const Files = () => (
    <BlockMediaUpdateProgress
      mediaFiles={mediaFiles}
      renderContent={({ retryMessage, ...flags }) => {
        // Keeps the names of the flags that are on, so an empty list means that nothing is going
        // on and nothing failed.
        seen(Object.entries(flags).flatMap(([name, isOn]) => (isOn ? [name] : [])));
        return <View style={{ height: 120 }} testID="files" />;
      }}
    />
  );
  registerBlockType('test/files', { title: 'Files', edit: Files, save: () => null });
  await open({ initialData: `<!-- qz:test/files /-->\n\n${paragraphs('Below')}` });
  const flags = () => seen.mock.lastCall![0];
  const saveBoth = () => {
    for (const id of [12, 13]) save(id, 5);
  };
  saveBoth();
  await expect.poll(flags).toEqual(['isSaveInProgress']);
  // A report with state 9 speaks for the whole set: 13 gets no end of its own, yet its progress
  // must be over too.
  save(12, 9, { success: true });
  await expect.poll(flags).toEqual([]);
  saveBoth();
  save(12, 9, { success: false });
  await expect.poll(flags).toEqual(['isSaveFailed']);
  upload(13, 3);
  save(12, 9, { success: true });
  await expect.poll(flags).toEqual([]);

  const { bottom } = page.getByTestId('files').element().getBoundingClientRect();
  const below = page.getByRole('textbox', { name: 'Paragraph' }).element();
  // The content is 120 high, and the next block may not begin before it ends.
  expect(below.getBoundingClientRect().top).toBeGreaterThanOrEqual(bottom);
  unregisterBlockType('test/files');
});
