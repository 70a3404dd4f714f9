import type { Block, BlockType } from '@/content';
import { fixCustomClassname } from '@/content/reading/stored-block';

/** The block with the classes that somebody added to its stored HTML in `className`. */
export const applyBuiltInValidationFixes = (block: Block, type: BlockType): Block => ({
  ...block,
  attributes: fixCustomClassname({ ...block.attributes }, type, block.originalContent ?? ''),
});
