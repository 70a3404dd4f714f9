import type { Attributes } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import { getForeignEntries, withForeignEntries } from '../blocks/foreign-entries';
import {
  getFreeformContentHandlerName,
  getUnregisteredTypeHandlerName,
  registeredType,
} from '../registry/lookups';

type Blocks = readonly Block[];

const entriesOf = ({ name, attributes }: Block) => getForeignEntries(name, attributes);

const allEntries = (blocks: Blocks): readonly unknown[] =>
  blocks.flatMap((block) => [entriesOf(block), ...allEntries(block.innerBlocks)]);

/** Whether a block is written back as it was read, so that its comment can't say more. */
const isFixed = ({ name, isValid }: Block) =>
  !isValid || name === getUnregisteredTypeHandlerName() || name === getFreeformContentHandlerName();

/**
 * Gives blocks what plug-ins have noted in the comments of those whose place they take, and of all that
 * stood around them there: who may read a text has to hold for its words in any form. Null where a block
 * can't say it.
 */
export function handDownEntries(sources: Blocks, results: Blocks): Blocks | null {
  const kept = new Set(allEntries(results));
  /** By client id, what was said of a block there, by its own comment or one around it, and now isn't. */
  const lost = new Map<string, Attributes>();
  const collect = (blocks: Blocks, around: Attributes) => {
    for (const block of blocks) {
      const entries = entriesOf(block);
      const all = kept.has(entries) ? around : { ...around, ...entries };
      lost.set(block.clientId, all);
      collect(block.innerBlocks, all);
    }
  };
  collect(sources, {});
  const lostInAll: Attributes = Object.assign({}, ...lost.values());
  if (!Object.keys(lostInAll).length) return results;

  const made = results.map((result) => {
    const { name, attributes, clientId } = result;
    // A new block may have the words of any.
    const entries = lost.get(clientId) ?? lostInAll;
    if (!Object.keys(entries).length) return result;
    if (isFixed(result)) return null;
    const all = { ...entries, ...entriesOf(result) };
    return { ...result, attributes: withForeignEntries(registeredType(name), attributes, all) };
  });
  return made.includes(null) ? null : (made as Blocks);
}
