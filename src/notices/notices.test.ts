/*
 * Drives the notices store through a registry of its own and follows a handful of notices from
 * creation to removal. Numbers for made-up ids come from a counter that the whole module shares,
 * so the test reads the first one instead of expecting 1.
 */
import { expect, test } from 'vitest';
import { createRegistry } from '@/platform';
import { noticesStore } from './notices';

test('notices are kept by context, newest last, one for each id', () => {
  const registry = createRegistry([noticesStore]);
  const { createSuccessNotice, createWarningNotice, createErrorNotice, removeNotice } =
    registry.dispatch(noticesStore);
  const { getNotices } = registry.select(noticesStore);
  // Contexts without notices share one empty list, so the result is the same object.
  expect(getNotices()).toBe(getNotices('elsewhere'));

  createWarningNotice('Old', { id: 'autosave-exists' });
  createSuccessNotice('Saved');
  createErrorNotice(404, { speak: false });
  // An undefined context falls back to the default, so this replaces "Old" and moves to the end.
  createWarningNotice('New', { id: 'autosave-exists', context: undefined });
  createSuccessNotice('Private', { context: 'gallery' });
  const first = Number(getNotices()[0].id.replace('global', ''));
  expect(getNotices()).toMatchObject([
    { id: `global${first}`, status: 'success', content: 'Saved', spokenMessage: 'Saved' },
    { id: `global${first + 1}`, status: 'error', content: '404', spokenMessage: null },
    { id: 'autosave-exists', content: 'New', type: 'default', isDismissible: true },
  ]);
  expect(getNotices('gallery')).toMatchObject([{ id: `gallery${first + 2}` }]);

  removeNotice('autosave-exists');
  // Without a context the removal looks in "global", so the gallery keeps its notice.
  removeNotice(`gallery${first + 2}`);
  expect(getNotices().map(({ content }) => content)).toEqual(['Saved', '404']);
  expect(getNotices('gallery')).toHaveLength(1);
});
