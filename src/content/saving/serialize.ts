import { addAction, attempt } from '@/platform';
import type { Block, RawBlock } from '../blocks/block';
import { isUnmodifiedDefaultBlock } from '../blocks/create-block';
import { removep } from '../paste/classic-paragraphs';
import {
  getBlockType,
  getBlockTypes,
  getFreeformContentHandlerName,
  getUnregisteredTypeHandlerName,
  registeredType,
} from '../registry/lookups';
import { getCommentAttributes, getCommentDelimitedContent } from './comment';
import { getLastForm, getReadMarkup } from './last-forms';
import { forgetOwnMarkup, ownMarkup, putInnerBlocks } from './save-markup';

export interface SerializeOptions {
  /** Whether the blocks stand inside another one. */
  readonly isInnerBlocks?: boolean;
}

/** Writes a block back as it was read. */
export const serializeRawBlock = ({ source }: RawBlock): string => source;

const separator = '\n\n';

/** Joins the texts of inner blocks. `join` would copy them, again at every level of nesting. */
const joinInner = (texts: readonly string[]) =>
  texts.length ? texts.reduce((html, text) => html + separator + text) : '';

/** A text with the inner blocks of a block in the place of the mark for them. */
const withInner = (text: string, { innerBlocks }: Block): string =>
  innerBlocks.length ? putInnerBlocks(text, joinInner(innerBlocks.map(innerBlockText))) : text;

/** What a block's type writes for the block itself. */
const writeMarkup = ({ name, isValid, attributes, innerBlocks, originalContent }: Block) =>
  isValid || innerBlocks.length
    ? ownMarkup(registeredType(name), attributes, innerBlocks, originalContent)
    : (originalContent ?? '');

/** The HTML of a block, without its delimiters. */
export const getBlockInnerHTML = (block: Block): string =>
  withInner(attempt(() => writeMarkup(block)) ?? getReadMarkup(block), block);

/**
 * The text of each block that was written. Records are never changed in place, so after an edit only
 * that block and the containers around it are saved again.
 */
let written = new WeakMap<Block, string>();
let writtenWithTypes: unknown;

/**
 * Forgets what blocks were written as. To be called when a setting changes that save functions
 * read; changes of block types and hooks are noticed here.
 */
export function forgetWrittenBlocks(): void {
  written = new WeakMap();
  forgetOwnMarkup();
}
addAction('hookAdded', 'core/blocks/forget-written', forgetWrittenBlocks);
addAction('hookRemoved', 'core/blocks/forget-written', forgetWrittenBlocks);

const isWrittenAsRead = (block: Block) => !block.isValid && block.__unstableBlockSource;

/** A block as it stands in a post, with a mark in the place of its inner blocks. */
function writeForm(block: Block, markup = writeMarkup(block)): string {
  const { name, attributes, innerBlocks, originalContent } = block;
  const type = registeredType(name);
  const described =
    type.describeInnerBlocks && markup !== originalContent?.trim()
      ? type.describeInnerBlocks(attributes, innerBlocks)
      : undefined;
  const all = described ? { ...attributes, ...described } : attributes;
  return getCommentDelimitedContent(name, getCommentAttributes(type, all), markup);
}

const tryForm = (block: Block, markup?: string) => attempt(() => writeForm(block, markup));

function writeBlock(block: Block): string {
  if (isWrittenAsRead(block)) return serializeRawBlock(block.__unstableBlockSource!);
  const { name } = block;
  if (!getBlockType(name) || name === getUnregisteredTypeHandlerName())
    return getBlockInnerHTML(block);
  return withInner(tryForm(block) ?? getLastForm(block, tryForm), block);
}

/**
 * The text of a block's inner blocks. A loop writes the deepest first, since posts may nest deeper
 * than a call stack reaches.
 */
function innerBlockText(block: Block): string {
  const known = written.get(block);
  if (known !== undefined) return known;
  const open = [block];
  let text = '';
  while (open.length) {
    const next = open[open.length - 1];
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

/** Writes one block as it stands in a post, delimiters included. */
export const serializeBlock = (block: Block, options?: SerializeOptions): string =>
  serialize([block], options);

/** The content of a post as it goes to the site: nothing for a post that nobody has begun. */
export function serializeAndClean(blocks: readonly Block[]): string {
  const [only] = blocks;
  if (blocks.length !== 1 || !only) return serialize(blocks);
  if (isUnmodifiedDefaultBlock(only)) return '';
  const content = serialize(blocks);
  return only.name === getFreeformContentHandlerName() ? removep(content) : content;
}
