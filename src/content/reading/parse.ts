import { attempt, parseHTML } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import { type Block, createClientId, deepestNesting, type RawBlock } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import {
  getBlockType,
  getFreeformContentHandlerName,
  getUnregisteredTypeHandlerName,
  hasBlockSupport,
} from '../registry/lookups';
import { migrateEligible, readByOlderForm } from './older-forms';
import { readRawBlocks } from './raw-blocks';
import { readAttributes } from './read-attributes';
import {
  type Content,
  ownHtml,
  rootElementClasses,
  StoredBlock,
  withCustomClasses,
} from './stored-block';

/** Makes a block that is written back as it was read, until somebody recovers it. */
function invalidBlock(raw: RawBlock, name: string, { attributes, innerBlocks }: Content): Block {
  return {
    clientId: createClientId(),
    name,
    isValid: false,
    attributes,
    innerBlocks,
    originalContent: raw.innerHTML,
    __unstableBlockSource: raw,
  };
}

/** The whole text of a block without its outermost delimiters. */
function undelimited({ source }: RawBlock): string {
  const start = source.indexOf('-->') + '-->'.length;
  return source.slice(start, Math.max(start, source.lastIndexOf('<!--'))).trim();
}

/**
 * Makes a block of one that can't be edited here: the type that stands in for its own keeps the
 * whole text.
 */
export function unregisteredBlock(raw: RawBlock): Block {
  const { blockName: originalName = '', attrs, source } = raw;
  const name = getUnregisteredTypeHandlerName();
  if (!name || !getBlockType(name))
    return invalidBlock(raw, originalName, { attributes: attrs, innerBlocks: [] });
  return {
    clientId: createClientId(),
    name,
    isValid: true,
    attributes: {
      originalName,
      originalUndelimitedContent: undelimited(raw),
      originalContent: source,
    },
    innerBlocks: [],
    originalContent: source,
  };
}

/** Takes over classes that somebody gave the root element in the HTML and not in the comment. */
function repairClasses(type: BlockType, stored: StoredBlock, attributes: Attributes) {
  if (!hasBlockSupport(type, 'customClassName', true)) return undefined;
  const { className, ...others } = attributes;
  const saved = ownHtml(type, others, stored.innerBlocks, stored.raw.innerHTML);
  const present = rootElementClasses(stored.html.root);
  const repaired = withCustomClasses(attributes, present, saved);
  return stored.isReproducedBy(type, repaired) ? repaired : undefined;
}

/**
 * Tries the ways to read a block, and takes the first that reproduces its HTML. Gives the content, and
 * the block as it would be stored with that.
 */
function recognise(
  type: BlockType,
  stored: StoredBlock,
  attributes: Attributes,
): readonly [Content, StoredBlock] | undefined {
  const { innerBlocks, raw } = stored;
  if (stored.isReproducedBy(type, attributes)) return [{ attributes, innerBlocks }, stored];
  const older = readByOlderForm(type, stored, { anyHTML: false });
  if (older) return [older, stored.rewritten(type, older)];
  const repaired = repairClasses(type, stored, attributes);
  if (repaired) {
    const attrs = { ...raw.attrs, className: repaired.className };
    return [{ attributes: repaired, innerBlocks }, new StoredBlock({ ...raw, attrs }, innerBlocks)];
  }
  const loose = readByOlderForm(type, stored, { anyHTML: true });
  return loose && [loose, stored.rewritten(type, loose)];
}

function readKnownBlock(type: BlockType, raw: RawBlock, innerBlocks: readonly Block[]): Block {
  const stored = new StoredBlock(raw, innerBlocks);
  const attributes = readAttributes(type, stored.html, raw.attrs);
  // When the comment can't be read, the attributes in the HTML are kept for a recovery.
  const recognised = raw.isUnreadable ? undefined : recognise(type, stored, attributes);
  if (!recognised) return invalidBlock(raw, type.name, { attributes, innerBlocks });
  const [content, upToDate] = recognised;
  const block: Block = {
    clientId: createClientId(),
    name: type.name,
    isValid: true,
    attributes: content.attributes,
    innerBlocks: content.innerBlocks,
    originalContent: raw.innerHTML,
  };
  return migrateEligible(type, upToDate, block);
}

/** Whether a tree has more levels than `levels`. */
function nestsDeeper<Node>(
  top: readonly Node[],
  innerOf: (node: Node) => readonly Node[],
  levels = deepestNesting,
): boolean {
  let level = top;
  for (let count = 0; level.length > 0; count++) {
    if (count === levels) return true;
    level = level.flatMap(innerOf);
  }
  return false;
}

/**
 * Whether a block has become too deep by its conversion, or would when somebody recovers it: older
 * versions kept a list with all that is in it as one piece of HTML.
 */
function isTooDeep(block: Block, raw: RawBlock, levels: number): boolean {
  if (!block.isValid)
    return nestsDeeper(parseHTML(raw.innerHTML).children, ({ children }) => children, levels);
  return nestsDeeper(block.innerBlocks, ({ innerBlocks }) => innerBlocks, levels - 1);
}

/** Makes a block of what was read; `level` is the number of blocks around it. */
function readBlock(raw: RawBlock, innerBlocks: readonly Block[], level: number): Block {
  const name = raw.blockName ?? getFreeformContentHandlerName() ?? 'core/freeform';
  const type = getBlockType(name);
  // The stand-in type writes no delimiters. If a stored block of that type has some, another block
  // has to stand in for it.
  const isStandIn = name === getUnregisteredTypeHandlerName();
  const levels = deepestNesting - level;
  // The block around this one keeps it as a part of its own text.
  if (levels <= 0) return invalidBlock(raw, name, { attributes: raw.attrs, innerBlocks: [] });
  const isDeepest = levels === 1 && innerBlocks.length > 0;
  if (raw.blockName && (!type || isStandIn || isDeepest)) return unregisteredBlock(raw);
  // A type's own code may fail on what it finds in a post. The post must open all the same.
  const block = type && attempt(() => readKnownBlock(type, raw, innerBlocks));
  if (!block) return invalidBlock(raw, name, { attributes: raw.attrs, innerBlocks });
  const isAsStored = block.isValid && block.innerBlocks === innerBlocks;
  return isAsStored || !isTooDeep(block, raw, levels) ? block : unregisteredBlock(raw);
}

export interface ParseOptions {
  readonly __unstableSkipMigrationLogs?: boolean;
}

/**
 * Reads the content of a post. Nothing is refused: what is damaged, unknown or no block at all becomes
 * a block that is written back as it was.
 */
export function parse(content: string, _options?: ParseOptions): Block[] {
  const freeform = getFreeformContentHandlerName();
  const isNothing = ({ name, originalContent }: Block) =>
    // Written back, it would be one more blank line between its neighbours.
    name === freeform && !/\S/.test(originalContent ?? '');
  // Files may begin with a byte order mark, which a site would make a paragraph of.
  const text = content.replace(/^\uFEFF/, '');
  return readRawBlocks(text, readBlock).filter((block) => !isNothing(block));
}
