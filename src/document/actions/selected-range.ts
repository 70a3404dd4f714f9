import {
  type Block,
  createBlock,
  getBlockType,
  getDefaultBlockName,
  type RichTextValue,
  remove,
  switchToBlockType,
} from '@/content';
import { markCaret, unmarkCaret, withoutCaretMark, withText } from '../selected-text';
import { toTextRange } from '../text-range';
import { accepts, replaceBlocks } from './blocks';
import type { Procedure, Select } from './procedure';
import { selectionChange } from './records';

/** The two blocks in which a selection from text to text begins and ends. */
function getEnds(select: Select) {
  const range = toTextRange(select.getSelectionStart(), select.getSelectionEnd(), (clientId) => [
    select.getBlockRootClientId(clientId),
    select.getBlockIndex(clientId),
  ]);
  if (!range) return undefined;
  const [first, last] = range.map((point) => ({
    ...point,
    block: select.getBlock(point.clientId)!,
  }));
  // Such a block is written back as it was read, whatever its text has become.
  if (!first.block.isValid || !last.block.isValid) return undefined;
  return { first, last, container: select.getBlockRootClientId(first.clientId) };
}

const upTo = (offset: number) => (value: RichTextValue) => remove(value, offset, value.text.length);
const from = (offset: number) => (value: RichTextValue) => remove(value, 0, offset);

/**
 * Deletes a selection from text to text and joins what is left: into the last block when deleting
 * forward, else into the first. False when an end of the selection isn't in a text.
 */
export const __unstableDeleteSelection =
  (isForward?: boolean): Procedure<false | undefined> =>
  ({ select, dispatch, registry }) => {
    const [start, end] = [select.getSelectionStart(), select.getSelectionEnd()];
    if (start.clientId === end.clientId) return undefined;
    if (
      [start, end].some((point) => point.attributeKey === undefined || point.offset === undefined)
    )
      return false;
    const ends = getEnds(select);
    if (!ends) return undefined;
    const { first, last, container } = ends;
    const target = isForward ? last.block : first.block;
    const merge = getBlockType(target.name)?.merge;
    if (!merge) return undefined;

    const head = withText(first.block, first.attributeKey, upTo(first.offset));
    const tail = withText(last.block, last.attributeKey, markCaret(0, last.offset));
    const other = isForward ? head : tail;
    const converted = other.name === target.name ? [other] : switchToBlockType(other, target.name);
    if (!converted?.length) return undefined;
    const joined = isForward ? converted.at(-1)! : converted[0];
    const others = (isForward ? converted.slice(0, -1) : converted.slice(1)).map(withoutCaretMark);
    const { attributes, caret } = unmarkCaret(
      target.name,
      isForward
        ? merge(joined.attributes, tail.attributes)
        : merge(head.attributes, joined.attributes),
    );
    // What the last block holds comes after its text, so it wasn't selected.
    const kept: readonly Block[] = isForward ? [] : joined.innerBlocks;
    const merged = {
      ...target,
      attributes: { ...target.attributes, ...attributes },
      innerBlocks: [...target.innerBlocks, ...kept],
    };
    const replacements = isForward ? [...others, merged] : [merged, ...others];

    const selected = select.getSelectedBlockClientIds();
    const removed = selected.filter((clientId) => clientId !== target.clientId);
    const isPossible =
      accepts(select, kept, target.clientId) &&
      accepts(select, replacements, container) &&
      select.canRemoveBlocks(removed, container);
    if (!isPossible) return undefined;
    registry.batch(() => {
      if (caret)
        dispatch(selectionChange(target.clientId, caret.attributeKey, caret.offset, caret.offset));
      const index = replacements.indexOf(merged);
      const position = select.getSelectedBlocksInitialCaretPosition();
      dispatch(replaceBlocks(selected, replacements, index, position));
    });
    return undefined;
  };

/** Replaces a selection from text to text by a new empty block between the two rests. */
export const __unstableSplitSelection =
  (): Procedure =>
  ({ select, dispatch }) => {
    const ends = getEnds(select);
    const name = getDefaultBlockName();
    if (!ends || !name) return;
    const { first, last } = ends;
    dispatch(
      replaceBlocks(
        select.getSelectedBlockClientIds(),
        [
          withText(first.block, first.attributeKey, upTo(first.offset)),
          createBlock(name),
          withText(last.block, last.attributeKey, from(last.offset)),
        ],
        1,
        select.getSelectedBlocksInitialCaretPosition(),
      ),
    );
  };
