import { addAction } from '@/platform';
import type { Block, RawBlock } from '../blocks/block';
import { registeredType } from '../blocks/create-block';
import { isUnmodifiedDefaultBlock } from '../blocks/unmodified';
import { removep } from '../paste/classic-paragraphs';
import {
  getBlockType,
  getBlockTypes,
  getFreeformContentHandlerName,
  getUnregisteredTypeHandlerName,
} from '../registry/lookups';
import { getCommentAttributes, getCommentDelimitedContent } from './delimiters';
import { forgetOwnMarkup, ownMarkup, putInnerBlocks } from './own-markup';

export interface SerializeOptions {
  /** The blocks stand inside another one. */
  readonly isInnerBlocks?: boolean;
}

/** Writes a block back as it was read. */
export const serializeRawBlock = ({ source }: RawBlock): string => source;

const separator = '\n\n';

/** Adds the texts up one by one: joining a list would copy them again at every depth. */
const joinInner = (texts: readonly string[]) =>
  texts.length ? texts.reduce((html, text) => html + separator + text) : '';

/** The HTML of a block, without its delimiters. */
export function getBlockInnerHTML(block: Block): string {
  const { name, isValid, attributes, innerBlocks, originalContent } = block;
  if (!isValid && !innerBlocks.length) return originalContent ?? '';
  const inner = joinInner(innerBlocks.map(innerBlockText));
  try {
    const markup = ownMarkup(registeredType(name), attributes, innerBlocks, originalContent);
    return innerBlocks.length ? putInnerBlocks(markup, inner) : markup;
  } catch {
    // What was read had the inner blocks cut out: without them they would be lost.
    return [originalContent, inner].filter(Boolean).join(separator);
  }
}

/**
 * What each block record gave as an inner block. Records are never changed in place, so a post of
 * which one block was edited is written by saving that block and the containers around it.
 */
let written = new WeakMap<Block, string>();
let writtenWithTypes: unknown;

/**
 * To be called when saves come to depend on something else than before: a setting that a save
 * function reads. Block types and hooks are watched here.
 */
export function forgetWrittenBlocks(): void {
  written = new WeakMap();
  forgetOwnMarkup();
}
addAction('hookAdded', 'core/blocks/forget-written', forgetWrittenBlocks);
addAction('hookRemoved', 'core/blocks/forget-written', forgetWrittenBlocks);

const isWrittenAsRead = (block: Block) => !block.isValid && block.__unstableBlockSource;

function writeBlock(block: Block): string {
  if (isWrittenAsRead(block)) return serializeRawBlock(block.__unstableBlockSource!);
  const innerHTML = getBlockInnerHTML(block);
  const type = getBlockType(block.name);
  if (!type || block.name === getUnregisteredTypeHandlerName()) return innerHTML;
  return getCommentDelimitedContent(
    block.name,
    getCommentAttributes(type, block.attributes),
    innerHTML,
  );
}

/** Inner blocks are written before their container asks for them: posts may nest very deep. */
function innerBlockText(block: Block): string {
  const known = written.get(block);
  if (known !== undefined) return known;
  const open = [block];
  let text = '';
  while (open.length) {
    const next = open[open.length - 1]!;
    const depth = open.length;
    if (!isWrittenAsRead(next))
      for (const inner of next.innerBlocks) if (!written.has(inner)) open.push(inner);
    if (open.length > depth) continue;
    text = written.get(next) ?? writeBlock(next);
    written.set(next, text);
    open.pop();
  }
  return text;
}

/** The content of a post. */
export function serialize(
  blocks: Block | readonly Block[],
  { isInnerBlocks = false }: SerializeOptions = {},
): string {
  const types = getBlockTypes();
  if (types !== writtenWithTypes) {
    forgetWrittenBlocks();
    writtenWithTypes = types;
  }
  const looseName = isInnerBlocks ? undefined : getFreeformContentHandlerName();
  const list = Array.isArray(blocks) ? (blocks as readonly Block[]) : [blocks as Block];
  return list
    .map((block) =>
      block.name === looseName && !isWrittenAsRead(block)
        ? getBlockInnerHTML(block)
        : innerBlockText(block),
    )
    .join(separator);
}

/** One block as it stands in a post, delimiters included. */
export const serializeBlock = (block: Block, options?: SerializeOptions): string =>
  serialize([block], options);

/** The content of a post as it goes to the site: nothing for a post that nobody has begun. */
export function __unstableSerializeAndClean(blocks: readonly Block[]): string {
  const [only] = blocks;
  if (blocks.length !== 1 || !only) return serialize(blocks);
  if (isUnmodifiedDefaultBlock(only)) return '';
  const content = serialize(blocks);
  return only.name === getFreeformContentHandlerName() ? removep(content) : content;
}
