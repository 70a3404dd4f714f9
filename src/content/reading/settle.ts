import { parseHTML } from '@/platform';
import type { Block } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import { registeredType } from '../blocks/create-block';
import { getCommentAttributes } from '../saving/delimiters';
import { BlockHtml, readAttributes } from './attributes';
import { type Content, ownHtml, type StoredBlock } from './stored-block';

/** The words of a text, and the addresses of its pictures and other media. */
function visibleContent(html: string): ReadonlySet<string> {
  const root = parseHTML(html);
  const addresses = root.querySelectorAll('[src]').map((media) => media.getAttribute('src')!);
  return new Set([...root.textContent.split(/\s+/), ...addresses]);
}

/** Whether a reader of the post finds in `after` all that there was to see in `before`. */
export function keepsContent(before: string, after: string): boolean {
  if (before === after) return true;
  const kept = visibleContent(after);
  return [...visibleContent(before)].every((piece) => kept.has(piece));
}

/**
 * What the next opening of the post would read. A migration may leave values that the type refuses,
 * or lack some that are read from any HTML; the post would then change once more without an edit.
 * Fails when the type can't hold the content: text that ends its element, for one.
 */
export function settle(type: BlockType, migrated: Content, stored: StoredBlock): Content {
  let { innerBlocks } = migrated;
  if (innerBlocks !== stored.innerBlocks)
    innerBlocks = innerBlocks.map((block) => settleInner(block, stored));
  const written = ownHtml(type, migrated.attributes, innerBlocks);
  const comment = getCommentAttributes(type, migrated.attributes);
  const attributes = readAttributes(type, new BlockHtml(written), comment);
  if (!keepsContent(written, ownHtml(type, attributes, innerBlocks)))
    throw new Error(`"${type.name}" can't hold the content of its older form.`);
  return { attributes, innerBlocks };
}

/** Inner blocks that the migration made are as new as the attributes that it gave. */
function settleInner(block: Block, stored: StoredBlock): Block {
  if (stored.holds(block)) return block;
  return { ...block, ...settle(registeredType(block.name), block, stored) };
}
