import { mediaBlocks } from './media-blocks';
import { otherBlocks } from './other-blocks';
import { textBlocks } from './text-blocks';

export { mediaBlocks, otherBlocks, textBlocks };

/** A post to try the editor with: nearly every kind of block, with what it is mostly used for. */
export const initialHtmlFolianter = textBlocks + mediaBlocks + otherBlocks;
