import type { Block } from '@/content';
import type { Registry } from '@/platform';

/** What the caller of a field lets it do with the block around it. */
export interface FieldHandlers {
  /** Puts blocks in the place of this one, and the caret at the start (0) or end (-1) of one. */
  readonly onReplace?: (
    blocks: readonly Block[],
    indexToSelect?: number,
    initialPosition?: 0 | -1,
  ) => void;
  /** Makes the block for one half of a split text. One half goes on as the block that was split. */
  readonly onSplit?: (html: string, isOriginal: boolean) => Block | undefined;
  /** Makes the block between the halves. */
  readonly __unstableOnSplitMiddle?: () => Block;
  /** Enter at the very end of a text that can't be split. */
  readonly __unstableOnSplitAtEnd?: () => void;
  readonly onMerge?: (isForward: boolean) => void;
  readonly onRemove?: (isForward: boolean) => void;
  /** Every Enter, before the field does anything about it; after `true` it does nothing more. */
  readonly onEnter?: () => unknown;
  readonly disableLineBreaks?: boolean;
  /** Takes nothing but the text of what is pasted. */
  readonly __unstablePastePlainText?: boolean;
  /** A lone address pasted into the empty field may become an embed. */
  readonly __unstableEmbedURLOnPaste?: boolean;
  readonly preserveWhiteSpace?: boolean;
  readonly tagName?: string;
}

/** A field, for what happens in it. */
export interface Field extends FieldHandlers {
  /** Of the block around it; none in a text that belongs to no block. */
  readonly clientId?: string;
  /** The attribute that it edits. */
  readonly identifier: string;
  /** The element of each line, in a text of several. */
  readonly multilineTag?: MultilineTag;
  readonly registry: Registry;
}

export type MultilineTag = 'p' | 'li';

export function getMultilineTag(multiline: boolean | string | undefined): MultilineTag | undefined {
  if (multiline === true) return 'p';
  return multiline === 'p' || multiline === 'li' ? multiline : undefined;
}
