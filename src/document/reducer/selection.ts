/*
 * Works out the selection after an action. A change is looked up by action type, and then ends in
 * blocks that have left the document are dropped. The order matters: a replacement first moves the
 * ends to the new blocks, so the removal of the old ones doesn't clear them. An equal result gives
 * back the selection object passed in.
 */
import type { Block } from '@/content';
import { type Action, isShallowEqualObjects } from '@/platform';
import type { SelectionPoint, State } from '../state';

type Selection = State['selection'];

const nothing: SelectionPoint = {};

/** Without the fields that the caller left out. */
function point(clientId: string, attributeKey?: string, offset?: number): SelectionPoint {
  return {
    clientId,
    ...(attributeKey !== undefined && { attributeKey }),
    ...(offset !== undefined && { offset }),
  };
}

/**
 * An end that is null or undefined becomes the shared empty point.
 */
const between = (selectionStart: SelectionPoint, selectionEnd: SelectionPoint): Selection => ({
  selectionStart: selectionStart ?? nothing,
  selectionEnd: selectionEnd ?? nothing,
});
const whole = (clientId: string): Selection => between({ clientId }, { clientId });

/** The selection of the first of several new blocks: a caret at their start belongs there. */
const first = (selection: Selection, { updateSelection, blocks }: Action): Selection =>
  updateSelection && blocks.length ? whole(blocks[0].clientId) : selection;

type SelectionChange = (selection: Selection, action: Action) => Selection;

const selectionChanges: Readonly<Record<string, SelectionChange>> = {
  INSERT_BLOCKS: first,
  REPLACE_INNER_BLOCKS: first,

  REPLACE_BLOCKS(selection, { clientIds, blocks, indexToSelect }) {
    // With three new blocks, an index of 1 picks the second; a missing index or one of 5 picks the
    // last. Without new blocks there is nothing to pick, and ends in the replaced blocks are
    // cleared.
    const toSelect: Block | undefined = blocks[indexToSelect] ?? blocks.at(-1);
    const follow = (end: SelectionPoint) => {
      // Each end is followed by itself, so one outside the replaced blocks stays.
      if (!clientIds.includes(end.clientId)) return end;
      if (!toSelect) return nothing;
      // A caret that was set in the block beforehand stays where it is.
      return toSelect.clientId === end.clientId ? end : { clientId: toSelect.clientId };
    };
    return between(follow(selection.selectionStart), follow(selection.selectionEnd));
  },

  SELECT_BLOCK(selection, { clientId }) {
    const { selectionStart, selectionEnd } = selection;
    // If both ends are in this block already, the selection stays, with any offsets in its text.
    const isSelected = selectionStart.clientId === clientId && selectionEnd.clientId === clientId;
    return isSelected ? selection : whole(clientId);
  },

  SELECTION_CHANGE(_, { clientId, attributeKey, startOffset, endOffset, start, end }) {
    // Given ends take precedence over the single-block fields; if just one is given, the other
    // becomes empty.
    return start || end
      ? between(start, end)
      : between(
          point(clientId, attributeKey, startOffset),
          point(clientId, attributeKey, endOffset),
        );
  },

  MULTI_SELECT: (_, { start, end }) => between({ clientId: start }, { clientId: end }),
  RESET_SELECTION: (_, { selectionStart, selectionEnd }) => between(selectionStart, selectionEnd),
  CLEAR_SELECTED_BLOCK: () => between(nothing, nothing),
};

/** A selection never names a block that has left the document. */
function withoutGone({ selectionStart, selectionEnd }: Selection, gone: ReadonlySet<string>) {
  // Losing the start clears everything, while losing just the end collapses the selection onto its
  // start.
  if (gone.has(selectionStart.clientId!)) return between(nothing, nothing);
  return between(selectionStart, gone.has(selectionEnd.clientId!) ? selectionStart : selectionEnd);
}

export function reduceSelection(
  selection: Selection,
  action: Action,
  gone: ReadonlySet<string>,
): Selection {
  // An action without an entry keeps the selection, but blocks that are gone are still taken out
  // of it.
  const changed = selectionChanges[action.type]?.(selection, action) ?? selection;
  const next = gone.size > 0 ? withoutGone(changed, gone) : changed;
  const isSame =
    isShallowEqualObjects(selection.selectionStart, next.selectionStart) &&
    isShallowEqualObjects(selection.selectionEnd, next.selectionEnd);
  return isSame ? selection : next;
}
