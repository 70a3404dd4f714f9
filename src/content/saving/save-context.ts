import type { Attributes } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';

/** The block whose save function runs now. */
export interface SaveContext {
  readonly blockType: BlockType;
  readonly attributes: Attributes;
  readonly innerBlocks: readonly Block[];
  /** The HTML that the block was read from. */
  readonly originalContent?: string;
  /** Stands for the text of the inner blocks, where only the block's own markup is wanted. */
  readonly innerContent?: string;
}

let current: SaveContext | undefined;

export function saveContext(): SaveContext {
  if (!current) throw new Error('No block is being saved.');
  return current;
}

/**
 * A name in saved markup for which the rule has changed: today's, but a former one where the block
 * was read with it. So posts come back as they were, and what is newly chosen gets today's name.
 */
export function nameInMarkup(today: string, ...former: readonly string[]): string {
  const read = current?.originalContent;
  return former.find((name) => name !== today && read?.includes(name)) ?? today;
}

export function setSaveContext(context: SaveContext): void {
  current = context;
}

/**
 * Runs a save from its start to its last piece of markup, and then puts back the context of the
 * block around it, whose save may go on.
 */
export function keepingSaveContext<Result>(run: () => Result): Result {
  const outer = current;
  try {
    return run();
  } finally {
    current = outer;
  }
}
