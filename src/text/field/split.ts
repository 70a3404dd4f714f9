import { type Block, type RichTextValue, richText } from '@/content';
import { store as blockEditorStore } from '@/document';
import type { Field } from './field';

/**
 * Makes blocks of the text before and after the selection, with the pasted ones between them. What
 * is selected goes.
 */
export function split(
  field: Field,
  value: RichTextValue,
  pastedBlocks: readonly Block[] = [],
): void {
  const { onReplace, onSplit, __unstableOnSplitMiddle: onSplitMiddle, multilineTag } = field;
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
  registry.batch(() => {
    // The selected block keeps its selection, of which a part has just gone.
    if (clientId && blocks[1].clientId === clientId)
      registry.dispatch(blockEditorStore).selectionChange(clientId, identifier, 0, 0);
    onReplace(blocks, 1, 0);
  });
}
