import {
  findTransform,
  getActiveFormats,
  getBlockTransforms,
  type RichTextValue,
  richText,
} from '@/content';
import { store as blockEditorStore } from '@/document';
import type { Field } from './field';
import { split } from './split';

export interface Enter {
  readonly value: RichTextValue;
  readonly onChange: (value: RichTextValue) => void;
  readonly shiftKey?: boolean;
}

/** Splits the block, begins a line, or makes another block of a text such as "---". */
export function handleEnter(field: Field, { value, onChange, shiftKey }: Enter): void {
  const { onReplace, onSplit, onEnter, disableLineBreaks, multilineTag } = field;
  if (transformBlock(field, value)) return;
  if (onEnter?.() === true) return;

  const canSplit = onReplace !== undefined && onSplit !== undefined;
  const isAtEnd = richText.isCollapsed(value) && value.end === value.text.length;
  const onSplitAtEnd = isAtEnd ? field.__unstableOnSplitAtEnd : undefined;
  const isLineBreak = shiftKey || !(canSplit || multilineTag || onSplitAtEnd);
  if (isLineBreak) {
    // What is typed next goes on as before.
    const activeFormats = getActiveFormats(value);
    if (!disableLineBreaks) onChange({ ...richText.insert(value, '\n'), activeFormats });
  } else if (multilineTag && !(canSplit && richText.isEmptyLine(value))) {
    onChange(richText.insertLineSeparator(value));
  } else if (canSplit) {
    split(field, value);
  } else {
    onSplitAtEnd?.();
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
  if (!transform) return false;
  onReplace([transform.transform({ content: text })]);
  registry.dispatch(blockEditorStore).__unstableMarkAutomaticChange();
  return true;
}
