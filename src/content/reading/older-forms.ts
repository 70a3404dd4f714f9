import type { Attributes } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import type { OlderForm } from '../registry/prepare-block-type';
import { readAttributes, readStored } from './attributes';
import { settle } from './settle';
import type { Content, StoredBlock } from './stored-block';

const formsOf = (type: BlockType) => (type.deprecated ?? []) as readonly OlderForm[];

/** A form that fails on a block, be it by its save, its test or its migration, isn't the block's. */
function attempt<Result>(run: () => Result): Result | undefined {
  try {
    return run();
  } catch {
    return undefined;
  }
}

function migrate(form: OlderForm, { attributes, innerBlocks }: Content): Content {
  const migrated = form.migrate?.(attributes, innerBlocks);
  if (!migrated) return { attributes, innerBlocks };
  return Array.isArray(migrated)
    ? { attributes: migrated[0], innerBlocks: migrated[1] }
    : { attributes: migrated as Attributes, innerBlocks };
}

/** Forms that take a block's whole HTML as a value, and so write any HTML back. */
const acceptsAnything = ({ attributes }: OlderForm) =>
  Object.values(attributes).some(
    ({ source, selector }) => (source === 'html' || source === 'raw') && selector === undefined,
  );

/**
 * The content of a block that its type doesn't write as it was read, by the first older form that
 * does. Forms that accept anything come last, after other repairs, so they are asked for apart.
 */
export function readByOlderForm(
  type: BlockType,
  stored: StoredBlock,
  { anyHTML }: { readonly anyHTML: boolean },
): Content | undefined {
  const { html, raw, innerBlocks } = stored;
  const readBy = (form: OlderForm) => {
    const attributes = readAttributes(form, html, raw.attrs);
    if (!stored.isReproducedBy(form, attributes)) return undefined;
    return settle(type, migrate(form, { attributes, innerBlocks }), stored);
  };
  for (const form of formsOf(type)) {
    const content = acceptsAnything(form) === anyHTML && attempt(() => readBy(form));
    if (content) return content;
  }
  return undefined;
}

function migrateByForm(
  type: BlockType,
  stored: StoredBlock,
  form: OlderForm,
  present: Attributes,
): Content | undefined {
  const { html, raw, innerBlocks } = stored;
  const read = readAttributes(form, html, raw.attrs);
  const isReproduced = stored.isReproducedBy(form, read);
  const attributes = isReproduced ? read : readStored(type.attributes, html, raw.attrs);
  const migrated = migrate(form, { attributes, innerBlocks });
  const newer = Object.entries(present).filter(([name]) => !(name in form.attributes));
  const next = { ...Object.fromEntries(newer), ...migrated.attributes };
  return settle(type, { attributes: next, innerBlocks: migrated.innerBlocks }, stored);
}

/**
 * Brings a block up to date that its type does write as it was read, where an older form says that
 * its attributes still are in the older manner. What that form doesn't know stays as it is.
 */
export function migrateEligible(type: BlockType, stored: StoredBlock, block: Block): Block {
  for (const form of formsOf(type)) {
    const { isEligible } = form;
    if (!isEligible) continue;
    const { html, raw, innerBlocks } = stored;
    const content = attempt(
      () =>
        isEligible(readStored(form.attributes, html, raw.attrs), innerBlocks, block) &&
        migrateByForm(type, stored, form, block.attributes),
    );
    if (!content) continue;
    // The next form finds what this one leaves: several may have something to do.
    block = { ...block, ...content };
    stored = stored.rewritten(type, content);
  }
  return block;
}
