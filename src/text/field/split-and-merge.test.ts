import { expect, test, vi } from 'vitest';
import { registerCoreBlocks } from '@/blocks';
import { createBlock, registerBlockType, richText } from '@/content';
import { blockEditorStore } from '@/document';
import { getDefaultRegistry } from '@/platform';
import { handleDelete, handleEnter } from './split-and-merge';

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

test('Enter works where types of plug-ins fail on it', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const fail = () => {
    throw new Error('No');
  };
  registerBlockType('test/faulty', {
    transforms: {
      from: [
        { type: 'enter', transform: fail } as never,
        { type: 'enter', regExp: /One/, transform: fail },
      ],
    },
  });
  const registry = getDefaultRegistry();
  const paragraph = createBlock('core/paragraph', { content: 'One' });
  registry.dispatch(blockEditorStore).resetBlocks([paragraph]);
  const onChange = vi.fn();
  const field = { clientId: paragraph.clientId, identifier: 'content', registry };
  const value = { ...richText.create({ text: 'One' }), start: 3, end: 3 };
  handleEnter({ ...field, onReplace: fail }, { value, onChange });
  expect(onChange.mock.lastCall?.[0].text).toBe('One\n');
  expect(report).toHaveBeenCalledTimes(2);
});
