import type { EditProps } from '@/canvas';
import { createBlock } from '@/content';
import { blockEditorStore } from '@/document';
import { __, useRegistry } from '@/platform';
import { leaveList, mergeItem } from '../../list/edit/editing';
import { takePlace } from '../../list/edit/items';
import type { ListItemAttributes } from '..';

/** The text of an item, and what its keys do to the list. */
export function useItemField(props: EditProps<ListItemAttributes>) {
  const { clientId, attributes, setAttributes, mergeBlocks, onReplace } = props;
  const registry = useRegistry();
  return {
    identifier: 'content',
    value: attributes.content,
    placeholder: attributes.placeholder || __('List'),
    onChange: (html: string) => setAttributes({ content: html }),
    onEnter: () => leaveList(registry, clientId),
    onSplit(html: string, isOriginal: boolean) {
      const item = createBlock('core/list-item', { ...attributes, content: html });
      return isOriginal ? { ...item, clientId } : item;
    },
    onMerge: (isForward: boolean) => mergeItem(registry, clientId, isForward, mergeBlocks),
    onReplace:
      onReplace &&
      ((...[blocks, indexToSelect, initialPosition]: Parameters<typeof onReplace>) => {
        const item = registry.select(blockEditorStore).getBlock(clientId);
        const taken = item && takePlace(item, blocks, indexToSelect);
        if (taken) onReplace(taken.items, taken.selected, initialPosition);
      }),
  } as const;
}
