import type { ClipboardEvent, KeyboardEvent } from 'react';
import { blockEditorStore } from '@/document';
import { useRegistry } from '@/platform';
import { indentItem } from '../edit/editing';

/** For the element of an item: Space at the start of its text moves it in. */
export function useSpace(clientId: string) {
  const registry = useRegistry();
  return (event: KeyboardEvent) => {
    const { getBlockIndex, getSelectionStart, getSelectionEnd } = registry.select(blockEditorStore);
    const isAlone = !event.shiftKey && !event.altKey && !event.metaKey && !event.ctrlKey;
    // Keys in the items inside come by here, too.
    const isAtStart = [getSelectionStart(), getSelectionEnd()].every(
      (end) => end.clientId === clientId && end.offset === 0,
    );
    if (event.key !== ' ' || !isAlone || event.isDefaultPrevented() || !isAtStart) return;
    if (getBlockIndex(clientId) === 0) return;
    event.preventDefault();
    indentItem(registry, clientId);
  };
}

/** For the element of an item: what is copied there also says which list it comes from. */
export function useCopy(clientId: string) {
  const registry = useRegistry();
  return ({ clipboardData }: ClipboardEvent) => {
    const { getBlock, getBlockRootClientId } = registry.select(blockEditorStore);
    const list = getBlock(getBlockRootClientId(clientId) ?? '');
    const { types } = clipboardData;
    if (!list || !types.length || types.includes('__unstableWrapperBlockName')) return;
    clipboardData.setData('__unstableWrapperBlockName', list.name);
    clipboardData.setData('__unstableWrapperBlockAttributes', JSON.stringify(list.attributes));
  };
}
