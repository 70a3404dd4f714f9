import type { Block } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import { __experimentalSanitizeBlockAttributes, registeredType } from '../blocks/create-block';
import { getCommentAttributes } from '../saving/delimiters';
import { serialize } from '../saving/serialize';
import { BlockHtml, readAttributes } from './attributes';
import { keepsContent } from './keeps-content';
import { type Content, ownHtml, type StoredBlock } from './stored-block';

/** Whether the inner blocks are all there still, be it inside of others. */
function keepsInnerBlocks(innerBlocks: readonly Block[], stored: StoredBlock): boolean {
  const kept = new Set<Block>();
  const open = [...innerBlocks];
  for (let block = open.pop(); block; block = open.pop()) {
    kept.add(block);
    if (!stored.holds(block)) open.push(...block.innerBlocks);
  }
  return stored.innerBlocks.every((block) => kept.has(block));
}

/**
 * What the next opening of the post would read. A migration may leave values that the type refuses,
 * or lack some that are read from any HTML; the post would then change once more without an edit.
 */
function readBack(type: BlockType, migrated: Content, stored: StoredBlock): Content {
  let { innerBlocks } = migrated;
  if (innerBlocks !== stored.innerBlocks)
    innerBlocks = innerBlocks.map((block) =>
      // Those that the migration made are as new as the attributes that it gave.
      stored.holds(block)
        ? block
        : { ...block, ...readBack(registeredType(block.name), block, stored) },
    );
  const attributes = __experimentalSanitizeBlockAttributes(type.name, migrated.attributes);
  const html = new BlockHtml(ownHtml(type, attributes, innerBlocks));
  const comment = getCommentAttributes(type, attributes);
  return { attributes: readAttributes(type, html, comment), innerBlocks };
}

/**
 * What a migration gave, as the type keeps it. Nothing when text, pictures or inner blocks would be
 * lost: the migration wasn't made for this block, or the type can't hold what is in it.
 */
export function settle(
  type: BlockType,
  migrated: Content,
  stored: StoredBlock,
): Content | undefined {
  const content = readBack(type, migrated, stored);
  const { attributes, innerBlocks } = content;
  let after = ownHtml(type, attributes, innerBlocks);
  if (innerBlocks !== stored.innerBlocks) {
    if (!keepsInnerBlocks(innerBlocks, stored)) return undefined;
    after += serialize(innerBlocks);
  }
  return keepsContent(stored.html.text, after) ? content : undefined;
}
