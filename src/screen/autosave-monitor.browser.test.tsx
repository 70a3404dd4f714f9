import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { coreStore, getEditedPostTypes } from '@/entities';
import { dispatch } from '@/platform';
import { editorStore } from '@/post';
import { AutosaveMonitor } from './autosave-monitor';

const { editPost, undo, setupEditorState } = dispatch(editorStore);
const post = { id: 1, type: 'post', status: 'draft', title: { raw: '' }, content: { raw: '' } };
const autosave = vi.fn();

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  autosave.mockClear();
  dispatch(coreStore).addEntities(getEditedPostTypes('post'));
  dispatch(editorStore).startEditingSession('post', 1);
  dispatch(coreStore).receiveEntityRecords('postType', 'post', post);
  setupEditorState(post);
});
afterEach(() => void vi.useRealTimers());

test('saves with every step of the history', async () => {
  await render(<AutosaveMonitor autosave={autosave} disableIntervalChecks />);
  for (const title of ['a', 'ab', 'abc']) editPost({ title });
  editPost({ featured_media: 42 }, { undoIgnore: true });
  expect(autosave).toHaveBeenCalledTimes(3);
  undo();
  expect(autosave).toHaveBeenCalledTimes(4);
});

test('saves what is new after each interval', async () => {
  const screen = await render(<AutosaveMonitor autosave={autosave} interval={1} />);
  editPost({ title: 'a' });
  editPost({ title: 'ab' });
  vi.advanceTimersByTime(3000);
  expect(autosave).toHaveBeenCalledTimes(1);
  await screen.rerender(<AutosaveMonitor autosave={autosave} interval={5} />);
  editPost({ title: 'abc' });
  vi.advanceTimersByTime(4999);
  expect(autosave).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(1);
  expect(autosave).toHaveBeenCalledTimes(2);
  await screen.unmount();
  expect(vi.getTimerCount()).toBe(0);
});
