import { type Block, getBlockType, remove, switchToBlockType } from '@/content';
import { getAttributeDefinition, withText } from '../selected-text';
import type { State } from '../state';
import { type TextPoint, type TextRange, toTextRange } from '../text-range';
import { emptyList } from '../tree/empty-list';
import { getSelectedBlockClientIds, getSelectionEnd, getSelectionStart } from './selection';
import { getBlock, getBlockIndex, getBlockName, getBlockRootClientId } from './tree';

const getTextRange = (state: State): TextRange | undefined =>
  toTextRange(getSelectionStart(state), getSelectionEnd(state), (clientId) => [
    getBlockRootClientId(state, clientId),
    getBlockIndex(state, clientId),
  ]);

/** Whether the blocks at both ends of the selection can become one: the last one, if `isForward`. */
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

/** The first and the last block of such a selection, each with only the selected part of its text. */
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
