import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createBlock, parse, registerBlockType, serialize } from '@/content';
import { store as canvasStore } from '@/packages/block-editor/state';
import { editorStore, editPostStore } from '@/packages/editor/state';
import { addAction, addFilter, dispatch, removeAction, removeFilter, select } from '@/platform';
import { getPreferredColorScheme } from '@/platform/device';
import { bridge, content, emit, start } from './played-host.fixture';
import '.';

const P = (text: string) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;
const posts = (...texts: readonly string[]) => texts.map(P).join('\n\n');

const canvas = dispatch(canvasStore);
const shown = select(canvasStore);
const editor = dispatch(editorStore);
const post = select(editorStore);

const idAt = (index: number) => shown.getBlockOrder()[index];
/** As the text field of that block reports it. */
const type = (text: string, index = 0) =>
  canvas.updateBlockAttributes(idAt(index), { content: text });

let end = () => {};
const open = async (...props: Parameters<typeof start>) => {
  end = await start(...props);
};
beforeEach(() => bridge.provideToNative_Html.mockClear());
afterEach(() => {
  end();
  removeAction('native.render', 'test');
  removeFilter('native.persist-html', 'test');
});

test('the host gets the post as it came, then what was typed, and hears once that it changed', async () => {
  await open({ initialData: posts('One', 'Two'), initialTitle: 'T' });
  const counts = { characterCount: 6, wordCount: 2, paragraphCount: 2, blockCount: 2 };
  const opened = { html: posts('One', 'Two'), title: 'T', changed: false };
  expect(content()).toMatchObject({ ...opened, counts });
  type('One!');
  expect(content()).toMatchObject({ html: posts('One!', 'Two'), changed: true });
  expect(content()).toMatchObject({ html: posts('One!', 'Two'), changed: false });
  editor.editPost({ title: 'T2' });
  expect(content()).toMatchObject({ title: 'T2', changed: true });
  editor.editPost({ title: 'T3' });
  editor.editPost({ title: 'T2' });
  expect(content().changed).toBe(false);
});

test('a block that is not as it should be stays as it was while others are edited', async () => {
  const odd =
    '<!-- qz:heading {"level":3} -->\n<h4 class="qz-block-heading">Odd</h4>\n<!-- /qz:heading -->';
  await open({ initialData: `${P('One')}\n\n${odd}` });
  expect(shown.isBlockValid(idAt(1))).toBe(false);
  type('Edited');
  expect(content()).toMatchObject({ html: `${P('Edited')}\n\n${odd}`, changed: true });
});

test('blocks that a plug-in registers with the first draw are known, others are reported', async () => {
  const initialData = ['known', 'unknown', 'known']
    .map((name) => `<!-- qz:test/${name} {"size":2} /-->`)
    .join('\n\n');
  addAction('native.render', 'test', () =>
    registerBlockType('test/known', {
      title: 'Known',
      attributes: { size: { type: 'number' } },
      save: () => null,
    }),
  );
  await open({ initialData });
  expect(bridge.editorDidMount.mock.lastCall).toEqual([['test/unknown']]);
  expect(shown.getBlocks().map(({ name }) => name)).toEqual([
    'test/known',
    'core/missing',
    'test/known',
  ]);
  expect(content()).toMatchObject({ html: initialData, changed: false });
});

test('a request that comes before the post is open gets it as it came', async () => {
  const early = vi.fn(() => {
    expect(content()).toMatchObject({ html: P('One'), title: 'T', changed: false });
    emit('setTitle', { title: 'From the host' });
    emit('mediaAppend', { mediaType: 'image', mediaId: 7, mediaUrl: 'https://x.test/a.png' });
  });
  addAction('native.render', 'test', early);
  await open({ initialData: P('One'), initialTitle: 'T' });
  expect(early).toHaveBeenCalledTimes(1);
  const { title, html, changed } = content();
  expect([title, changed, parse(html)[1]?.attributes]).toMatchObject([
    'From the host',
    true,
    { id: 7, url: 'https://x.test/a.png' },
  ]);
});

test('a run of typing is one undo step, a pause ends it, and the caret goes back, too', async () => {
  await open({ initialData: posts('', 'Two') });
  const write = (text: string) => {
    type(text);
    canvas.selectionChange(idAt(0), 'content', text.length, text.length);
  };
  canvas.selectionChange(idAt(0), 'content', 0, 0);
  for (const text of ['a', 'ab', 'abc']) write(text);
  canvas.__unstableMarkLastChangeAsPersistent();
  for (const text of ['abcd', 'abcde']) write(text);
  const [first] = shown.getBlockOrder();
  canvas.replaceBlocks(first, [], 0);
  expect([shown.getBlockCount(), post.hasEditorUndo()]).toEqual([1, true]);

  const seen = [];
  for (let step = 0; step < 3; step++) {
    editor.undo();
    await expect.poll(() => shown.getBlocks()).toEqual(post.getEditorBlocks());
    seen.push([shown.getBlocks()[0].attributes.content, shown.getSelectionStart().offset]);
  }
  expect(seen).toEqual([
    ['abcde', 5],
    ['abc', 3],
    ['', 0],
  ]);
  expect([post.hasEditorUndo(), content().changed]).toEqual([false, false]);
  editor.redo();
  editor.redo();
  expect(content().html).toBe(posts('abcde', 'Two'));
});

test('a letter that is taken back before anything was drawn is gone from the canvas, too', async () => {
  await open({ initialData: P('') });
  type('a');
  canvas.__unstableMarkLastChangeAsPersistent();
  await expect.poll(() => post.hasEditorUndo()).toBe(true);
  type('ab');
  editor.undo();
  await expect.poll(() => shown.getBlocks()[0].attributes.content).toBe('a');
  expect(content().html).toBe(P('a'));
});

test('the post is handed over before it is shown as text, and before it is shown as blocks', async () => {
  await open({ initialData: P('One'), initialTitle: 'T' });
  emit('toggleHTMLMode');
  expect(bridge.provideToNative_Html.mock.lastCall!.slice(0, 3)).toEqual([P('One'), 'T', false]);
  expect(select(editPostStore).getEditorMode()).toBe('text');
  // Nobody answers for the text between two screens.
  expect(content()).toMatchObject({ html: P('One'), changed: false });

  addFilter('native.persist-html', 'test', () => '<p>loose</p>');
  expect(content()).toMatchObject({ html: '<p>loose</p>', changed: true });
  emit('toggleHTMLMode');
  removeFilter('native.persist-html', 'test');
  editor.resetEditorBlocks(parse('<p>loose</p>'));
  expect(bridge.provideToNative_Html.mock.lastCall![2]).toBe(false);
  await expect.poll(() => shown.getBlocks()[0]?.name).toBe('core/freeform');
  expect(content()).toMatchObject({ html: '<p>loose</p>', changed: false });
});

test('what the host wants is done; what it leaves out does no harm', async () => {
  await open({ initialData: posts('One', 'Two'), initialTitle: 'T', postType: 'product' });
  for (const event of ['setTitle', 'updateHtml', 'replaceBlock', 'mediaAppend'] as const) {
    emit(event);
    emit(event, {} as any);
  }
  emit('mediaAppend', { mediaType: 'hologram', mediaId: 7, mediaUrl: '' });
  expect(content()).toMatchObject({ html: posts('One', 'Two'), title: 'T', changed: false });

  emit('replaceBlock', { html: posts('a', 'b'), clientId: idAt(0) });
  expect(content().html).toBe(posts('a', 'b', 'Two'));
  emit('updateHtml', { html: '' });
  emit('setTitle', { title: '' });
  expect(content()).toMatchObject({ html: '', title: '', changed: true });
});

test('media land after the selected block, or after the one that holds it', async () => {
  const quote = `<!-- qz:quote -->\n<blockquote class="qz-block-quote">${posts('a', 'b')}</blockquote>\n<!-- /qz:quote -->`;
  await open({ initialData: [quote, P('One')].join('\n\n') });
  const image = { mediaType: 'image', mediaId: 7, mediaUrl: 'https://x.test/a.png' };
  const names = () => shown.getBlocks().map(({ name }) => name.slice('core/'.length));
  canvas.clearSelectedBlock();
  emit('mediaAppend', { ...image, mediaType: 'video' });
  canvas.selectBlock(shown.getBlocks(idAt(0))[1].clientId);
  emit('mediaAppend', image);
  expect(names()).toEqual(['quote', 'image', 'paragraph', 'video']);
});

test('the latest capabilities count, whatever else changes', async () => {
  await open({ capabilities: { mentions: true, xposts: true } });
  emit('updateCapabilities', { xposts: true });
  dispatch(editPostStore).hideBlockTypes('core/quote');
  const settings = () => shown.getSettings();
  await expect.poll(() => settings().allowedBlockTypes).not.toContain('core/quote');
  expect(settings().capabilities).toEqual({ xposts: true });
  dispatch(editPostStore).showBlockTypes('core/quote');
  await expect.poll(() => settings().allowedBlockTypes).toBe(true);
});

test('the canvas knows what the host can do, and where a new block goes', async () => {
  const records = [{ id: 31, title: { raw: 'Sign-off' } }];
  bridge.fetchRequest.mockResolvedValue(records as never);
  await open({ capabilities: { reusableBlock: true }, hostAppNamespace: 'app', locale: 'de' });
  const settings = () => shown.getSettings();
  expect(settings()).toMatchObject({ locale: 'de', __experimentalShouldInsertAtTheTop: false });
  expect(settings().hostAppNamespace).toBeUndefined();
  await expect.poll(() => settings().__experimentalReusableBlocks).toMatchObject(records);
  editor.togglePostTitleSelection();
  await expect.poll(() => settings().__experimentalShouldInsertAtTheTop).toBe(true);
});

test('the theme is known before the post is read, and the host may change it', async () => {
  const theme = (color: string) => ({
    rawStyles: '{}',
    rawFeatures: JSON.stringify({ color: { palette: { theme: [{ slug: 'sea', color }] } } }),
  });
  const palette = () => shown.getSettings().__experimentalFeatures?.color.palette;
  const save = vi.fn(() => palette().theme[0].color);
  addAction('native.render', 'test', () =>
    registerBlockType('test/themed', { title: 'Themed', save } as any),
  );
  await open({
    initialData: '<!-- qz:test/themed -->#00f<!-- /qz:test/themed -->',
    ...theme('#00f'),
  });
  expect(shown.isBlockValid(idAt(0))).toBe(true);
  emit('updateEditorSettings', theme('#08f'));
  await expect.poll(() => palette().theme[0].color).toBe('#08f');
  emit('updateEditorSettings', { rawStyles: '{', rawFeatures: '{' });
  await expect.poll(() => palette().default[0].slug).toBe('black');
});

test('the host chooses the colours', async () => {
  await open();
  emit('preferredColorScheme', 'dark');
  expect(getPreferredColorScheme()).toBe('dark');
  emit('preferredColorScheme');
  expect(getPreferredColorScheme()).toBe('light');
});

test('a second post starts clean, even while the first is still there', async () => {
  await open({
    initialData: posts('First', 'x'),
    initialTitle: 'First',
    initialHtmlModeEnabled: true,
  });
  expect(select(editPostStore).getEditorMode()).toBe('text');
  type('First edited');
  canvas.selectBlock(idAt(0));
  const endFirst = end;
  const mounted = vi.fn();
  await open({ initialData: P('Second') });
  endFirst();
  mounted();
  expect(select(editPostStore).getEditorMode()).toBe('visual');
  expect([post.hasEditorUndo(), shown.getSelectedBlockClientId()]).toEqual([false, null]);
  expect(content()).toMatchObject({
    html: P('Second'),
    title: 'Welcome to Folianter!',
    changed: false,
  });
  expect(bridge.provideToNative_Html).toHaveBeenCalledTimes(1);
  type('Second edited');
  expect(content()).toMatchObject({ html: P('Second edited'), changed: true });
  expect(serialize(createBlock('core/paragraph'))).toBe(P(''));
});
