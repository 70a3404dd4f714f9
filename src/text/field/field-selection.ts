import { useCallback, useSyncExternalStore } from 'react';
import { richText } from '@/content';
import { store as blockEditorStore } from '@/document';
import { useRegistry, useSelect } from '@/platform';
import type { Field } from './field';

/** As much of the selection as lies in a field that has the caret. */
export interface FieldSelection {
  readonly start?: number;
  readonly end?: number;
}

interface FieldSelectionOptions
  extends Pick<Field, 'clientId' | 'identifier' | 'multilineTag' | 'preserveWhiteSpace'> {
  readonly html: string;
  /** Given by callers that keep track of the focus themselves. */
  readonly isSelected?: boolean;
  /** Takes the caret when the block is selected as a whole. */
  readonly isMainText: boolean;
}

/** Nothing while the caret is elsewhere. */
export function useFieldSelection(field: FieldSelectionOptions): FieldSelection | undefined {
  const { clientId, identifier, isSelected, isMainText } = field;
  const isInBlock = useIsSelectionIn(clientId) && isSelected !== false;
  const found = useSelect(
    (select) => {
      if (!isInBlock) return undefined;
      const store = select(blockEditorStore);
      const start = store.getSelectionStart();
      const end = store.getSelectionEnd();
      if (isSelected || start.attributeKey === identifier)
        return { start: start.offset, end: end.offset };
      const isWhole = start.attributeKey === undefined && end.clientId === start.clientId;
      return isWhole && isMainText
        ? { isCaretAtEnd: store.getSelectedBlocksInitialCaretPosition() === -1 }
        : undefined;
    },
    [isInBlock, identifier, isSelected, isMainText],
  );
  if (!found || 'start' in found) return found;
  const offset = found.isCaretAtEnd ? richText.create(field).text.length : 0;
  return { start: offset, end: offset };
}

/** All that a field asks with every change of the post, while the selection is elsewhere. */
function useIsSelectionIn(clientId: string | undefined): boolean {
  const registry = useRegistry();
  const subscribe = useCallback(
    (listener: () => void) => registry.subscribe(listener, blockEditorStore),
    [registry],
  );
  const { getBlockSelectionStart } = registry.select(blockEditorStore);
  return useSyncExternalStore(
    subscribe,
    () => clientId !== undefined && getBlockSelectionStart() === clientId,
  );
}
