import type { Attributes } from './blocks/attributes';
import type { Block, Template, TemplateEntry } from './blocks/block';
import { cloneBlock, createBlock, isUnmodifiedBlock } from './blocks/create-block';
import { getBlockType } from './registry/lookups';

/** An example or a copied block, given in place of a template. */
type BlockRecord = Pick<Block, 'name'> & {
  readonly attributes?: Attributes;
  readonly innerBlocks?: readonly BlockRecord[];
};
type Entry = TemplateEntry | BlockRecord;

const isRecord = (entry: Entry): entry is BlockRecord =>
  typeof entry === 'object' && !Array.isArray(entry);

function readEntry(entry: Entry): readonly [string, Attributes?, (readonly Entry[])?] {
  if (typeof entry === 'string') return [entry];
  return isRecord(entry) ? [entry.name, entry.attributes, entry.innerBlocks] : entry;
}

/** Leaves out what this site has no type for: a template may name types of a plug-in. */
const known = (template: readonly Entry[]): readonly Entry[] =>
  template.filter((entry) => getBlockType(readEntry(entry)[0]));

function createFromEntry(entry: Entry): Block {
  if (isRecord(entry) && 'clientId' in entry) return cloneBlock(entry as Block);
  const [name, attributes, inner] = readEntry(entry);
  return createBlock(name, attributes, createBlocksFromInnerBlocksTemplate(inner));
}

/** One new block for each entry, at every depth. */
export function createBlocksFromInnerBlocksTemplate(template: readonly Entry[] = []): Block[] {
  return known(template).map(createFromEntry);
}

/** Whether the blocks have the types that the template names, in order and at every depth. */
export function doBlocksMatchTemplate(blocks: readonly Block[], template?: Template): boolean {
  if (!template) return true;
  const entries = known(template);
  return (
    blocks.length === entries.length &&
    entries.every((entry, index) => {
      const [name, , inner] = readEntry(entry);
      return (
        blocks[index].name === name &&
        doBlocksMatchTemplate(blocks[index].innerBlocks, inner as Template | undefined)
      );
    })
  );
}

/**
 * Puts the blocks into the order of the template and makes those that are missing. Blocks that it
 * has no place for go last unless they are untouched, so that no content is lost. The very same
 * list comes back when nothing has to change.
 */
export function synchronizeBlocksWithTemplate(
  blocks: readonly Block[] = [],
  template?: Template,
): readonly Block[] {
  if (!template || doBlocksMatchTemplate(blocks, template)) return blocks;
  const rest = [...blocks];
  const placed = known(template).map((entry) => {
    const [name, , inner] = readEntry(entry);
    const place = rest.findIndex((block) => block.name === name);
    if (place < 0) return createFromEntry(entry);
    const [block] = rest.splice(place, 1);
    const innerBlocks = synchronizeBlocksWithTemplate(
      block.innerBlocks,
      inner as Template | undefined,
    );
    return innerBlocks === block.innerBlocks ? block : { ...block, innerBlocks };
  });
  const result = [...placed, ...rest.filter((block) => !isUnmodifiedBlock(block))];
  const isSame =
    result.length === blocks.length && result.every((block, index) => block === blocks[index]);
  return isSame ? blocks : result;
}
