import { type Block, getBlockType, remove, switchToBlockType } from '@/content';
import { createSelector } from '@/platform';
import { emptyList } from '../lists';
import {
  getAttributeDefinition,
  type TextPoint,
  type TextRange,
  toTextRange,
  withText,
} from '../selected-text';
import type { SelectionPoint, State } from '../state';
import {
  getBlock,
  getBlockIndex,
  getBlockName,
  getBlockOrder,
  getBlockParents,
  getBlockRootClientId,
  getBlocksByClientId,
} from './tree';

/** Whether a block lies directly in the container or, `deep`, anywhere below it. */
function isHolderOf(
  state: State,
  container: string,
  clientId: string | null | undefined,
  deep: boolean,
): boolean {
  if (!clientId) return false;
  return deep
    ? getBlockParents(state, clientId).includes(container)
    : getBlockRootClientId(state, clientId) === container;
}

export const getSelectionStart = ({ selection }: State): SelectionPoint => selection.selectionStart;
export const getSelectionEnd = ({ selection }: State): SelectionPoint => selection.selectionEnd;
export const getBlockSelectionStart = ({ selection }: State): string | undefined =>
  selection.selectionStart.clientId;
export const getBlockSelectionEnd = ({ selection }: State): string | undefined =>
  selection.selectionEnd.clientId;

export function getSelectedBlockClientId({ selection }: State): string | null {
  const { clientId } = selection.selectionStart;
  return clientId && clientId === selection.selectionEnd.clientId ? clientId : null;
}
export const getSelectedBlock = (state: State): Block | null =>
  getBlock(state, getSelectedBlockClientId(state));
export const hasSelectedBlock = (state: State): boolean => getSelectedBlockClientId(state) !== null;
export const hasMultiSelection = ({ selection }: State): boolean =>
  selection.selectionStart.clientId !== selection.selectionEnd.clientId;

/** The container of a selection of siblings, and the places of its first and last block in it. */
interface Run {
  readonly container: string;
  readonly first: number;
  readonly last: number;
}

function getMultiSelection(state: State): Run | undefined {
  const start = getBlockSelectionStart(state);
  const end = getBlockSelectionEnd(state);
  if (start === end || !start || !end) return undefined;
  const container = getBlockRootClientId(state, start);
  if (container === null || container !== getBlockRootClientId(state, end)) return undefined;
  const [from, to] = [getBlockIndex(state, start), getBlockIndex(state, end)];
  return { container, first: Math.min(from, to), last: Math.max(from, to) };
}

const collectMultiSelected = createSelector(
  (state: State, _start?: string, _end?: string): readonly string[] => {
    const run = getMultiSelection(state);
    return run
      ? getBlockOrder(state, run.container).slice(run.first, run.last + 1)
      : (emptyList as readonly string[]);
  },
  ({ blocks }) => [blocks.order],
);

/**
 * The blocks of a multi-selection, in the order of the document, however the selection was made.
 */
export const getMultiSelectedBlockClientIds = (state: State): readonly string[] =>
  hasMultiSelection(state)
    ? collectMultiSelected(state, getBlockSelectionStart(state), getBlockSelectionEnd(state))
    : emptyList;

const listOfOne = createSelector(
  (_: State, clientId: string): readonly string[] => [clientId],
  ({ blocks }) => [blocks.order],
);

export function getSelectedBlockClientIds(state: State): readonly string[] {
  const clientId = getSelectedBlockClientId(state);
  return clientId ? listOfOne(state, clientId) : getMultiSelectedBlockClientIds(state);
}

export function getMultiSelectedBlocks(state: State): readonly Block[] {
  const clientIds = getMultiSelectedBlockClientIds(state);
  return clientIds.length
    ? (getBlocksByClientId(state, clientIds) as readonly Block[])
    : (emptyList as readonly Block[]);
}

export const getFirstMultiSelectedBlockClientId = (state: State): string | null =>
  getMultiSelectedBlockClientIds(state)[0] ?? null;
export const getLastMultiSelectedBlockClientId = (state: State): string | null =>
  getMultiSelectedBlockClientIds(state).at(-1) ?? null;
export const isFirstMultiSelectedBlock = (state: State, clientId: string): boolean =>
  getFirstMultiSelectedBlockClientId(state) === clientId;

export function isBlockMultiSelected(state: State, clientId: string): boolean {
  const run = getMultiSelection(state);
  if (!run || getBlockRootClientId(state, clientId) !== run.container) return false;
  const index = getBlockIndex(state, clientId);
  return index >= run.first && index <= run.last;
}

export const isAncestorMultiSelected = (state: State, clientId: string): boolean =>
  hasMultiSelection(state) &&
  getBlockParents(state, clientId).some((parent) => isBlockMultiSelected(state, parent));

export const getMultiSelectedBlocksStartClientId = (state: State): string | null =>
  (hasMultiSelection(state) && getBlockSelectionStart(state)) || null;
export const getMultiSelectedBlocksEndClientId = (state: State): string | null =>
  (hasMultiSelection(state) && getBlockSelectionEnd(state)) || null;

export const isBlockSelected = ({ selection }: State, clientId: string): boolean =>
  selection.selectionStart.clientId === clientId && selection.selectionEnd.clientId === clientId;

/**
 * Whether a block that this one holds is selected. Looks up from the selection, which is the
 * shorter way.
 */
export const hasSelectedInnerBlock = (state: State, clientId: string, deep = false): boolean =>
  isHolderOf(state, clientId, getSelectedBlockClientId(state), deep) ||
  (getMultiSelection(state) !== undefined &&
    isHolderOf(state, clientId, getBlockSelectionStart(state), deep));

/** Whether a block belongs to a multi-selection, and isn't its last. */
export const isBlockWithinSelection = (state: State, clientId: string): boolean =>
  isBlockMultiSelected(state, clientId) && getLastMultiSelectedBlockClientId(state) !== clientId;

export const getSelectedBlockCount = (state: State): number =>
  getMultiSelectedBlockClientIds(state).length || (getBlockSelectionStart(state) ? 1 : 0);

export const __unstableIsFullySelected = ({ selection }: State): boolean =>
  [selection.selectionStart, selection.selectionEnd].every(
    ({ attributeKey, offset }) => attributeKey === undefined && offset === undefined,
  );
export function __unstableIsSelectionCollapsed({ selection }: State): boolean {
  const { selectionStart: start, selectionEnd: end } = selection;
  return (
    start.clientId === end.clientId &&
    start.attributeKey === end.attributeKey &&
    start.offset === end.offset
  );
}

/** The sibling before or after the given block, or beside what is selected. */
export function getAdjacentBlockClientId(
  state: State,
  startClientId?: string | null,
  modifier: 1 | -1 = 1,
): string | null {
  const start =
    startClientId ??
    getSelectedBlockClientId(state) ??
    (modifier < 0
      ? getFirstMultiSelectedBlockClientId(state)
      : getLastMultiSelectedBlockClientId(state));
  const container = start && getBlockRootClientId(state, start);
  if (!start || container === null) return null;
  return state.blocks.order.get(container!)?.at(getBlockIndex(state, start) + modifier) ?? null;
}
export const getPreviousBlockClientId = (state: State, startClientId?: string | null) =>
  getAdjacentBlockClientId(state, startClientId, -1);
export const getNextBlockClientId = (state: State, startClientId?: string | null) =>
  getAdjacentBlockClientId(state, startClientId, 1);

export function getLowestCommonAncestorWithSelectedBlock(
  state: State,
  clientId: string,
): string | undefined {
  const selected = getSelectedBlockClientId(state);
  if (!selected) return undefined;
  const path = [...getBlockParents(state, clientId), clientId];
  const selectedPath = [...getBlockParents(state, selected), selected];
  let common: string | undefined;
  for (let depth = 0; depth < path.length && path[depth] === selectedPath[depth]; depth++)
    common = path[depth];
  return common;
}

/** The selected block when its type is among the names, else its nearest ancestor of such a type. */
export function __experimentalGetActiveBlockIdByBlockNames(
  state: State,
  validBlockNames: readonly string[],
): string | null | undefined {
  if (!validBlockNames.length) return null;
  const isNamed = (clientId: string | null) =>
    clientId !== null && validBlockNames.includes(getBlockName(state, clientId)!);
  const selected = getSelectedBlockClientId(state);
  if (isNamed(selected)) return selected;
  const start = selected ?? getFirstMultiSelectedBlockClientId(state);
  return getBlockParents(state, start, true).find(isNamed);
}

const getTextRange = (state: State): TextRange | undefined =>
  toTextRange(getSelectionStart(state), getSelectionEnd(state), (clientId) => [
    getBlockRootClientId(state, clientId),
    getBlockIndex(state, clientId),
  ]);

/**
 * Whether the blocks at both ends of the selection can become one: the last one, with `isForward`.
 */
export function __unstableIsSelectionMergeable(state: State, isForward?: boolean): boolean {
  const range = getTextRange(state);
  if (!range) return false;
  const [target, merged] = isForward ? [range[1], range[0]] : range;
  const targetName = getBlockName(state, target.clientId)!;
  if (!getBlockType(targetName)?.merge) return false;
  if (getBlockName(state, merged.clientId) === targetName) return true;
  return Boolean(switchToBlockType(getBlock(state, merged.clientId)!, targetName)?.length);
}

export const __unstableSelectionHasUnmergeableBlock = (state: State): boolean =>
  getSelectedBlockClientIds(state).some(
    (clientId) => !getBlockType(getBlockName(state, clientId)!)?.merge,
  );

/**
 * The first and the last block of a selection from text to text, each with only the selected part
 * of its text.
 */
export function __unstableGetSelectedBlocksWithPartialSelection(state: State): readonly Block[] {
  const range = getTextRange(state);
  if (!range) return emptyList;
  const [first, last] = range;
  const firstBlock = getBlock(state, first.clientId)!;
  const lastBlock = getBlock(state, last.clientId)!;
  const isKnown = ({ name }: Block, { attributeKey }: TextPoint) =>
    getAttributeDefinition(name, attributeKey) !== undefined;
  if (!isKnown(firstBlock, first) || !isKnown(lastBlock, last)) return emptyList;
  return [
    withText(firstBlock, first.attributeKey, (value) => remove(value, 0, first.offset)),
    withText(lastBlock, last.attributeKey, (value) =>
      remove(value, last.offset, value.text.length),
    ),
  ];
}

export const getDraggedBlockClientIds = (state: State): readonly string[] => state.draggedBlocks;
export const isDraggingBlocks = ({ draggedBlocks }: State): boolean => draggedBlocks.length > 0;
export const isBlockBeingDragged = ({ draggedBlocks }: State, clientId: string): boolean =>
  draggedBlocks.includes(clientId);
export const isAncestorBeingDragged = (state: State, clientId: string): boolean =>
  isDraggingBlocks(state) &&
  getBlockParents(state, clientId).some((parent) => isBlockBeingDragged(state, parent));
export const hasDraggedInnerBlock = (state: State, clientId: string, deep = false): boolean =>
  state.draggedBlocks.some((dragged) => isHolderOf(state, clientId, dragged, deep));
