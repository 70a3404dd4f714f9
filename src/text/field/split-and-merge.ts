import {
  type Block,
  findTransform,
  getActiveFormats,
  getBlockTransforms,
  getBlockType,
  type RichTextValue,
  richText,
} from '@/content';
import { blockEditorStore, noteSplit } from '@/document';
import { attempt, createPostMemory, type Registry } from '@/platform';
import type { Field } from './field';

export interface Enter {
  readonly value: RichTextValue;
  readonly onChange: (value: RichTextValue) => void;
  readonly shiftKey?: boolean;
}

interface Caption {
  readonly clientId: string;
  readonly identifier: string;
}

/** The caption or citation behind which Enter has made a paragraph, by that paragraph. */
const captions = createPostMemory<string, Caption>();

/** Splits the block, begins a line, or makes another block of a text such as "---". */
export function handleEnter(field: Field, { value, onChange, shiftKey }: Enter): void {
  const { onReplace, onSplit, onEnter, disableLineBreaks, multilineTag } = field;
  if (transformBlock(field, value)) return;
  if (onEnter?.() === true) return;

  const canSplit = onReplace !== undefined && onSplit !== undefined;
  const isAtEnd = richText.isCollapsed(value) && value.end === value.text.length;
  const onSplitAtEnd = isAtEnd ? field.onSplitAtEnd : undefined;
  const isLineBreak = shiftKey || !(canSplit || multilineTag || onSplitAtEnd);
  if (isLineBreak) {
    // What is typed next goes on as before.
    const activeFormats = getActiveFormats(value);
    if (!disableLineBreaks) onChange({ ...richText.insertLineBreak(value), activeFormats });
  } else if (multilineTag && !(canSplit && richText.isEmptyLine(value))) {
    onChange(richText.insertLineSeparator(value));
  } else if (canSplit) {
    split(field, value);
  } else {
    onSplitAtEnd?.();
    const { clientId, identifier, registry } = field;
    const added = registry.select(blockEditorStore).getSelectedBlockClientId();
    if (clientId && added) captions.set(added, { clientId, identifier });
  }
}

/** Gives whether the text was one that stands for another block. */
function transformBlock(field: Field, { text }: RichTextValue): boolean {
  const { clientId, onReplace, registry } = field;
  if (!onReplace) return false;
  const { canInsertBlockType, getBlockRootClientId } = registry.select(blockEditorStore);
  const transform = findTransform(
    getBlockTransforms('from').filter((transform) => transform.type === 'enter'),
    // Where the other block can't stand, the text stays what it is.
    ({ regExp, blockName }) =>
      regExp.test(text) &&
      canInsertBlockType(blockName, clientId && getBlockRootClientId(clientId)),
  );
  const block = transform && attempt(() => transform.transform({ content: text }));
  if (!block) return false;
  onReplace([block]);
  const { continueStep, insertAfterBlock, __unstableMarkAutomaticChange } =
    registry.dispatch(blockEditorStore);
  // Writing goes on below a block that has no text.
  if (!findText(registry, block.clientId, 0)) continueStep(() => insertAfterBlock(block.clientId));
  __unstableMarkAutomaticChange();
  return true;
}

/**
 * Makes blocks of the text before and after the selection, with the pasted ones between them. What
 * is selected goes.
 */
export function split(
  field: Field,
  value: RichTextValue,
  pastedBlocks: readonly Block[] = [],
): void {
  const { onReplace, onSplit, onSplitMiddle, multilineTag } = field;
  const halves = richText.split(value);
  if (!onReplace || !onSplit || !halves) return;
  const [before, after] = halves;
  const isPaste = pastedBlocks.length > 0;
  const hasBefore = !richText.isEmpty(before);
  const hasAfter = !richText.isEmpty(after);
  // An empty line that Enter puts before a text leaves the text in its block.
  const isSecondOriginal = !hasBefore && hasAfter;
  const toBlock = (half: RichTextValue, isOriginal: boolean) =>
    onSplit(richText.toHTMLString({ value: half, multilineTag }), isOriginal);

  const blocks: (Block | undefined)[] = [];
  if (!isPaste || hasBefore) blocks.push(toBlock(before, !isSecondOriginal));
  blocks.push(...pastedBlocks);
  const lastPasted = blocks.length - 1;
  if (!isPaste && onSplitMiddle) blocks.push(onSplitMiddle());
  if (hasAfter || !(isPaste || onSplitMiddle)) blocks.push(toBlock(after, isSecondOriginal));

  // Without a block for each half, text would be lost.
  if (!blocks.every((block) => block !== undefined)) return;
  if (isPaste) {
    onReplace(blocks, lastPasted, -1);
    return;
  }
  const { clientId, identifier, registry } = field;
  const whole = clientId && registry.select(blockEditorStore).getBlock(clientId);
  if (whole && blocks.length === 2 && richText.isCollapsed(value)) noteSplit(whole, blocks);
  registry.batch(() => {
    // The selected block keeps its selection, of which a part has just gone.
    if (clientId && blocks[1].clientId === clientId)
      registry.dispatch(blockEditorStore).selectionChange(clientId, identifier, 0, 0);
    onReplace(blocks, 1, 0);
  });
}

export interface Deletion {
  readonly value: RichTextValue;
  /** Backspace at the start of the text; else Delete at its end. */
  readonly isReverse: boolean;
}

/** Merges the block with its neighbour; an empty one that stays where it was is removed. */
export function handleDelete(field: Field, { value, isReverse }: Deletion): void {
  const { clientId, registry, onMerge, onRemove } = field;
  const { getBlockParents, getBlockRootClientId, getNextBlockClientId, getSelectedBlockClientId } =
    registry.select(blockEditorStore);
  const getContainer = () => clientId && getBlockRootClientId(clientId);
  const container = getContainer();
  // An emptied container may go, too.
  const next =
    clientId &&
    [clientId, ...getBlockParents(clientId, true)].map(getNextBlockClientId).find(Boolean);
  const caption = clientId ? findCaption(registry, clientId) : undefined;
  onMerge?.(!isReverse);
  if (!isReverse || !richText.isEmpty(value)) return;
  if (getContainer() === container && onRemove) {
    // Where no text is near, one still sees where one is.
    if (clientId) registry.dispatch(blockEditorStore).selectPreviousBlock(clientId);
    onRemove(false);
  }

  // Whoever goes on typing does so in the text before, or in the one that comes next now.
  const selected = getSelectedBlockClientId();
  if (selected && selected === clientId) return;
  if (caption) {
    selectEnd(registry, caption);
    return;
  }
  const before = selected && findText(registry, selected, -1);
  const text = before || (next && findText(registry, next, 0));
  if (text && text !== selected)
    registry.dispatch(blockEditorStore).selectBlock(text, before ? -1 : 0);
}

/** The caption or citation from which Enter has led to a paragraph that still stands behind it. */
function findCaption(registry: Registry, paragraph: string): Caption | undefined {
  const { getBlockParents, getPreviousBlockClientId } = registry.select(blockEditorStore);
  const caption = captions.get(paragraph);
  const before = getPreviousBlockClientId(paragraph);
  if (!caption || !before) return undefined;
  // Enter in the caption of a gallery's picture leads behind the gallery.
  const places = [caption.clientId, ...getBlockParents(caption.clientId)];
  return places.includes(before) ? caption : undefined;
}

function selectEnd(registry: Registry, { clientId, identifier }: Caption): void {
  const html = registry.select(blockEditorStore).getBlockAttributes(clientId)?.[identifier];
  const { length } = richText.create({ html }).text;
  registry.dispatch(blockEditorStore).selectionChange(clientId, identifier, length, length);
}

/** A block with a text: this one or, of a container without one, that at its end (-1) or start (0). */
function findText(registry: Registry, clientId: string, place: -1 | 0): string | undefined {
  let block = registry.select(blockEditorStore).getBlock(clientId) ?? undefined;
  while (block && !getBlockType(block.name)?.merge) block = block.innerBlocks.at(place);
  return block?.clientId;
}
