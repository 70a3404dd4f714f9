import { expect, test } from 'vitest';
import { type Block, createBlock, registerBlockType } from '@/content';
import { type BlockEditorSettings, blockEditorStore } from '@/document';
import { createRegistry } from '@/platform';
import { getBlockToDrag } from './block-drag';

registerBlockType('test/text', { title: 'Text', save: () => null });

const block = (clientId: string, ...innerBlocks: readonly Block[]): Block => ({
  ...createBlock('test/text', {}, innerBlocks),
  clientId,
});

interface Case {
  readonly touched: string;
  readonly selected?: string;
  readonly isWriting?: true;
  readonly settings?: BlockEditorSettings;
  readonly dragged?: string;
}

test.for<Case>([
  { touched: 'text', dragged: 'text' },
  { touched: 'item', dragged: 'list' },
  // The finger selects words, in the text and around it.
  { touched: 'item', selected: 'item', isWriting: true },
  { touched: 'list', selected: 'item', isWriting: true },
  { touched: 'item', selected: 'item', dragged: 'list' },
  { touched: 'other', selected: 'item', isWriting: true, dragged: 'list' },
  { touched: 'text', selected: 'item', isWriting: true, dragged: 'text' },
  // What can't land anywhere isn't taken along.
  { touched: 'text', settings: { templateLock: 'all' } },
  { touched: 'text', settings: { readOnly: true } },
])('$touched, with $selected selected, takes along $dragged', (sample) => {
  const registry = createRegistry([blockEditorStore]);
  const { resetBlocks, selectBlock, updateSettings } = registry.dispatch(blockEditorStore);
  resetBlocks([block('text'), block('list', block('item'), block('other'))]);
  updateSettings(sample.settings ?? {});
  if (sample.selected) selectBlock(sample.selected);
  expect(getBlockToDrag(registry, sample.touched, Boolean(sample.isWriting))).toBe(sample.dragged);
});
