import { expect, test, vi } from 'vitest';
import { registerCoreBlocks } from '@/blocks';
import { createBlock, richText } from '@/content';
import { blockEditorStore } from '@/document';
import { getDefaultRegistry } from '@/platform';
import { handleDelete } from './split-and-merge';

registerCoreBlocks();

test('an empty block that Backspace has taken out of its container stays there', () => {
  const registry = getDefaultRegistry();
  const actions = registry.dispatch(blockEditorStore);
  const paragraph = createBlock('core/paragraph');
  const group = createBlock('core/group', {}, [paragraph, createBlock('core/paragraph')]);
  actions.resetBlocks([group]);
  actions.updateBlockListSettings(group.clientId, {});
  const field = {
    clientId: paragraph.clientId,
    identifier: 'content',
    registry,
    onMerge: () => actions.moveBlocksToPosition([paragraph.clientId], group.clientId, '', 0),
    onRemove: vi.fn(),
  };
  const deletion = { value: richText.create(), isReverse: true };
  handleDelete(field, deletion);
  expect(field.onRemove).not.toHaveBeenCalled();
  handleDelete(field, deletion);
  expect(field.onRemove).toHaveBeenCalledWith(false);
});
