import {
  type Attributes,
  type Block,
  createBlock,
  getBlockType,
  getDefaultBlockName,
  keepsContent,
  type RichTextValue,
  remove,
  serialize,
  switchToBlockType,
} from '@/content';
import { attempt } from '@/platform';
import {
  getAttributeDefinition,
  markCaret,
  toTextRange,
  type UnmarkedText,
  unmarkCaret,
  withoutCaretMark,
  withText,
} from '../selected-text';
import { findWhole } from '../split-blocks';
import { accepts, type Procedure, type Select } from './action';
import { insertBlocks, removeBlock, replaceBlocks } from './blocks';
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
    // An invalid block is written back as it was read: what is merged into it would be lost.
    if (!first.isValid || !second.isValid) return;
    dispatch(type.merge ? joinText(first, second) : takeInnerBlocks(first, second));
  };

/** Whether a block stands inside another one: the two can't be merged. */
const isWithin = (select: Select, inner: Block, outer: Block) =>
  inner === outer || select.getBlockParents(inner.clientId).includes(outer.clientId);

const canRemove = (select: Select, { clientId }: Block) =>
  select.canRemoveBlock(clientId, select.getBlockRootClientId(clientId));

/**
 * What the second block holds once it has become a container of the same kind as the first. There
 * may be several such ways: unwrapping makes blocks of a container's own texts as well.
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
    // An empty text goes, rather than lengthen a quote or become an empty button. Only a list takes it:
    // Enter leads out of a list at an empty item.
    const isGone = first.name !== 'core/list' && isEmptyText(second) && keepsContent(before, '');
    const taken = isGone ? [] : blocks;
    registry.batch(() => {
      dispatch(insertBlocks(taken, undefined, first.clientId));
      dispatch(removeBlock(second.clientId));
      dispatch(selectBlock((taken[0] ?? first).clientId));
    });
  };

function reportIdentifier(attributeKey: unknown): void {
  console.error(
    typeof attributeKey === 'number'
      ? 'RichText needs an identifier prop that is the block attribute key of the attribute it controls. Its type is expected to be a string, but was number'
      : 'The RichText identifier prop does not match any attributes defined by the block.',
  );
}

/** The two blocks, with a mark where the caret stands in one of them. */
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

/** Has a type join the attributes of two blocks. Where it fails, both have to stay as they are. */
function join(name: string, first: Attributes, second: Attributes): UnmarkedText | undefined {
  const joined = attempt(() => getBlockType(name)?.merge?.(first, second));
  return joined && unmarkCaret(name, joined);
}

/** Whether nothing is written in a text, however it is formatted: joined with itself, it is still empty. */
function isEmptyText({ name, attributes, innerBlocks }: Block): boolean {
  const twice = join(name, attributes, attributes);
  return !!twice && !innerBlocks.length && Object.values(twice.attributes).every((text) => !text);
}

const joinText =
  (first: Block, second: Block): Procedure =>
  ({ select, dispatch, registry }) => {
    const [markedFirst, markedSecond] = withCaretMark(select, first, second);
    const converted =
      first.name === second.name ? [markedSecond] : switchToBlockType(markedSecond, first.name);
    if (!converted?.length) return;
    const [joined, ...others] = converted;
    const text = join(first.name, markedFirst.attributes, joined.attributes);
    if (!text) return;
    const { attributes, caret } = text;
    const whole = findWhole(first, second);
    const merged: Block = {
      ...(whole ?? { ...first, attributes: { ...first.attributes, ...attributes } }),
      // A type joins only attributes, so what the second block holds moves along here.
      innerBlocks: [...first.innerBlocks, ...joined.innerBlocks],
    };
    const replacements = whole ? [merged] : [merged, ...others.map(withoutCaretMark)];
    const isPossible =
      accepts(select, joined.innerBlocks, first.clientId) &&
      accepts(select, replacements, select.getBlockRootClientId(first.clientId)) &&
      canRemove(select, second);
    if (!isPossible) return;
    registry.batch(() => {
      if (caret)
        dispatch(selectionChange(merged.clientId, caret.attributeKey, caret.offset, caret.offset));
      dispatch(replaceBlocks([first.clientId, second.clientId], replacements, 0));
    });
  };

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
  // An invalid block is written back as it was read, so its text can't be changed.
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

    const head = withText(first.block, first.attributeKey, upTo(first.offset));
    const tail = withText(last.block, last.attributeKey, markCaret(0, last.offset));
    const other = isForward ? head : tail;
    const converted = other.name === target.name ? [other] : switchToBlockType(other, target.name);
    if (!converted?.length) return undefined;
    const joined = isForward ? converted.at(-1)! : converted[0];
    const others = (isForward ? converted.slice(0, -1) : converted.slice(1)).map(withoutCaretMark);
    const [before, after] = isForward ? [joined, tail] : [head, joined];
    const text = join(target.name, before.attributes, after.attributes);
    if (!text) return undefined;
    const { attributes, caret } = text;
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
