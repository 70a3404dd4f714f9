import { expect, test } from 'vitest';
import { shouldOverwriteState } from './editor-edits';

type Change = Parameters<typeof shouldOverwriteState>[0];

const edit = (edits: object): Change => ({ type: 'EDIT_POST', edits });

test.each<[Change, Change | undefined, boolean]>([
  [edit({ title: 'Ti' }), edit({ title: 'T' }), true],
  [edit({ title: 'T' }), edit({ excerpt: 'E' }), false],
  [edit({ title: 'T' }), edit({ title: 'T', excerpt: 'E' }), false],
  [edit({ title: 'T' }), undefined, false],
  [{ type: 'RESET_EDITOR_BLOCKS' }, undefined, true],
  [{ type: 'RESET_EDITOR_BLOCKS', shouldCreateUndoLevel: true }, undefined, false],
])('%j after %j belongs to its step: %s', (action, previous, expected) => {
  expect(shouldOverwriteState(action, previous)).toBe(expected);
});
