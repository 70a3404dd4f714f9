import { type Block, getBlockType, keepsContent, serialize, switchToBlockType } from '@/content';
import {
  getAttributeDefinition,
  markCaret,
  unmarkCaret,
  withoutCaretMark,
  withText,
} from '../selected-text';
import { accepts, insertBlocks, removeBlock, replaceBlocks } from './blocks';
import type { Procedure, Select } from './procedure';
import { selectBlock, selectionChange } from './records';

/** Merges the second block into the first, and keeps the caret where the two texts meet. */
export const mergeBlocks =
  (firstClientId: string, secondClientId: string): Procedure =>
  ({ select, dispatch }) => {
    dispatch({ type: 'MERGE_BLOCKS', blocks: [firstClientId, secondClientId] });
    const first = select.getBlock(firstClientId);
    const second = select.getBlock(secondClientId);
    const type = first && getBlockType(first.name);
    if (!type || !second || isWithin(select, first, second) || isWithin(select, second, first))
      return;
    // Such a block is written back as it was read, without what it has taken since.
    if (!first.isValid || !second.isValid) return;
    dispatch(type.merge ? joinText(first, second) : takeInnerBlocks(first, second));
  };

/** A block can't be merged with what it holds. */
const isWithin = (select: Select, inner: Block, outer: Block) =>
  inner === outer || select.getBlockParents(inner.clientId).includes(outer.clientId);

const canRemove = (select: Select, { clientId }: Block) =>
  select.canRemoveBlock(clientId, select.getBlockRootClientId(clientId));

/**
 * What the second block holds once it has become the same kind of container, each way in which it
 * can come out: unwrapping makes blocks of a container's own texts as well.
 */
function getContents(second: Block, containerName: string): readonly (readonly Block[])[] {
  const converted = switchToBlockType(second, containerName);
  if (converted?.length !== 1) return [];
  const [container] = converted;
  return [container.innerBlocks, switchToBlockType(container, '*') ?? []];
}

const takeInnerBlocks =
  (first: Block, second: Block): Procedure =>
  ({ select, dispatch, registry }) => {
    const before = serialize(second);
    const blocks = getContents(second, first.name).find(
      (contents) =>
        accepts(select, contents, first.clientId) && keepsContent(before, serialize(contents)),
    );
    const isPossible = blocks?.length && canRemove(select, second);
    if (!isPossible) {
      dispatch(selectBlock(first.clientId));
      return;
    }
    registry.batch(() => {
      dispatch(insertBlocks(blocks, undefined, first.clientId));
      dispatch(removeBlock(second.clientId));
      dispatch(selectBlock(blocks[0].clientId));
    });
  };

function reportIdentifier(attributeKey: unknown): void {
  console.error(
    typeof attributeKey === 'number'
      ? 'RichText needs an identifier prop that is the block attribute key of the attribute it controls. Its type is expected to be a string, but was number'
      : 'The RichText identifier prop does not match any attributes defined by the block.',
  );
}

/** The blocks with a mark where the caret stands in one of them. */
function withCaretMark(select: Select, first: Block, second: Block): readonly [Block, Block] {
  const { clientId, attributeKey, offset } = select.getSelectionStart();
  const holder = clientId === first.clientId ? first : second;
  if (!getAttributeDefinition(holder.name, attributeKey)) {
    reportIdentifier(attributeKey);
    return [first, second];
  }
  if (clientId !== holder.clientId || offset === undefined) return [first, second];
  const marked = withText(holder, attributeKey!, markCaret(offset));
  return holder === first ? [marked, second] : [first, marked];
}

const joinText =
  (first: Block, second: Block): Procedure =>
  ({ select, dispatch, registry }) => {
    const [markedFirst, markedSecond] = withCaretMark(select, first, second);
    const converted =
      first.name === second.name ? [markedSecond] : switchToBlockType(markedSecond, first.name);
    if (!converted?.length) return;
    const [joined, ...others] = converted;
    const { attributes, caret } = unmarkCaret(
      first.name,
      getBlockType(first.name)!.merge!(markedFirst.attributes, joined.attributes),
    );
    const merged: Block = {
      ...first,
      attributes: { ...first.attributes, ...attributes },
      // A type joins attributes alone; what the second block holds moves along.
      innerBlocks: [...first.innerBlocks, ...joined.innerBlocks],
    };
    const replacements = [merged, ...others.map(withoutCaretMark)];
    const isPossible =
      accepts(select, joined.innerBlocks, first.clientId) &&
      accepts(select, replacements, select.getBlockRootClientId(first.clientId)) &&
      canRemove(select, second);
    if (!isPossible) return;
    registry.batch(() => {
      if (caret)
        dispatch(selectionChange(first.clientId, caret.attributeKey, caret.offset, caret.offset));
      dispatch(replaceBlocks([first.clientId, second.clientId], replacements, 0));
    });
  };
