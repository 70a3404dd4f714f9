import { useCallback, useSyncExternalStore } from 'react';
import { type Block, richText } from '@/content';
import { blockEditorStore, type InsertionMeta } from '@/document';
import { type Registry, useRegistry, useSelect } from '@/platform';
import type { MultilineTag } from '../native-text/native-html';

/** What the caller of a field lets it do with the block around it. */
export interface FieldHandlers {
  /** Puts blocks in the place of this one, and the caret at the start (0) or end (-1) of one. */
  readonly onReplace?: (
    blocks: readonly Block[],
    indexToSelect?: number,
    initialPosition?: 0 | -1,
    meta?: InsertionMeta,
  ) => void;
  /** Makes the block for one half of a split text. One half goes on as the block that was split. */
  readonly onSplit?: (html: string, isOriginal: boolean) => Block | undefined;
  /** Makes the block between the halves. */
  readonly onSplitMiddle?: () => Block;
  /** Enter at the very end of a text that can't be split. */
  readonly onSplitAtEnd?: () => void;
  readonly onMerge?: (isForward: boolean) => void;
  readonly onRemove?: (isForward: boolean) => void;
  /** Every Enter, before the field does anything about it; after `true` it does nothing more. */
  readonly onEnter?: () => unknown;
  readonly disableLineBreaks?: boolean;
  /** Takes nothing but the text of what is pasted. */
  readonly pastePlainText?: boolean;
  /** A lone address pasted into the empty field may become an embed. */
  readonly embedPastedURL?: boolean;
  readonly preserveWhiteSpace?: boolean;
  readonly tagName?: string;
}

/** A field, for what happens in it. */
export interface Field extends FieldHandlers {
  /** The block around it; none for a text that belongs to no block. */
  readonly clientId?: string;
  /** The attribute that it edits. */
  readonly identifier: string;
  /** The element of each line, in a text of several. */
  readonly multilineTag?: MultilineTag;
  readonly registry: Registry;
}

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
      const caret = store.getSelectedBlocksInitialCaretPosition();
      if (!isWhole || !isMainText || caret === null) return undefined;
      return caret === -1 ? { isAtEnd: true } : { start: 0, end: 0 };
    },
    [isInBlock, identifier, isSelected, isMainText],
  );
  if (!found || 'start' in found) return found;
  const { length } = richText.create(field).text;
  return { start: length, end: length };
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
