import { expect, test } from 'vitest';
import { createBlock, registerBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { createRegistry } from '@/platform';
import { cpuTime } from '@/testing';
import { keepWriting } from './keep-writing';

test('writing goes on soon in a long post that the host has sent anew', () => {
  registerBlockType('test/text', {
    attributes: { content: { type: 'string' } },
    merge: () => ({}),
  });
  const registry = createRegistry([blockEditorStore]);
  const blocks = Array.from({ length: 40_000 }, () => createBlock('test/text', { content: 'One' }));
  registry.dispatch(blockEditorStore).resetBlocks(blocks);
  const clientIds = blocks.map(({ clientId }) => `former ${clientId}`);
  const point = { clientId: clientIds[7], attributeKey: 'content', offset: 2 };
  const selection = { selectionStart: point, selectionEnd: point, initialPosition: null };
  const time = cpuTime(() => keepWriting(registry, true, { selection, clientIds }));
  expect(time).toBeLessThan(1000);
  expect(registry.select(blockEditorStore).getSelectionStart()).toMatchObject({ offset: 2 });
});
