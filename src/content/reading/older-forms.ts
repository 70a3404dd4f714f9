import equal from 'fast-deep-equal';
import { attempt } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import { sanitizeBlockAttributes } from '../blocks/create-block';
import { withForeignEntries } from '../blocks/foreign-entries';
import { registeredType } from '../registry/lookups';
import type { OlderForm } from '../registry/prepare-block-type';
import { getCommentAttributes } from '../saving/comment';
import { serialize } from '../saving/serialize';
import { BlockHtml, readAttributes, readStored } from './read-attributes';
import { type Content, ownHtml, type StoredBlock } from './stored-block';
import { keepsContent } from './visible-content';

const formsOf = (type: BlockType) => (type.deprecated ?? []) as readonly OlderForm[];

function migrate(
  form: OlderForm,
  attributes: Attributes,
  { raw, innerBlocks }: StoredBlock,
): Content {
  const migrated = form.migrate?.(attributes, innerBlocks) ?? attributes;
  const [own, inner] = Array.isArray(migrated) ? migrated : [migrated, innerBlocks];
  return { attributes: withForeignEntries(form, own, raw.attrs), innerBlocks: inner };
}

/** Whether a form keeps the whole HTML of a block as one value, and so reproduces any HTML. */
const acceptsAnything = ({ attributes }: OlderForm) =>
  Object.values(attributes).some(
    ({ source, selector }) => (source === 'html' || source === 'raw') && selector === undefined,
  );

/**
 * Finds the first older form that reproduces a block's HTML, and gives what its migration makes of the
 * block. `anyHTML` asks for the forms that reproduce any HTML: they come last, after other repairs.
 */
export function readByOlderForm(
  type: BlockType,
  stored: StoredBlock,
  { anyHTML }: { readonly anyHTML: boolean },
): Content | undefined {
  const { html, raw } = stored;
  const readBy = (form: OlderForm) => {
    const attributes = readAttributes(form, html, raw.attrs);
    if (!stored.isReproducedBy(form, attributes)) return undefined;
    return settle(type, migrate(form, attributes, stored), stored, attributes);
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
  const { html, raw } = stored;
  const read = readAttributes(form, html, raw.attrs);
  const isReproduced = stored.isReproducedBy(form, read);
  const attributes = isReproduced ? read : readStored(type.attributes, html, raw.attrs);
  const migrated = migrate(form, attributes, stored);
  const newer = Object.entries(present).filter(([name]) => !(name in form.attributes));
  const next = { ...Object.fromEntries(newer), ...migrated.attributes };
  return settle(type, { attributes: next, innerBlocks: migrated.innerBlocks }, stored);
}

/**
 * Migrates a block that the current save function reproduces, but whose attributes are still in an
 * older manner, by the forms that say so. Attributes that such a form doesn't know stay.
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
    // The next form gets the result: several may have something to migrate.
    block = { ...block, ...content };
    stored = stored.rewritten(type, content);
  }
  return block;
}

/** Whether a migration has kept all inner blocks, perhaps inside of new ones. */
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
 * The content as the next opening of the post would read it. A migration may give values that the
 * type refuses, or leave out some that it reads from any HTML. Without this the post would change
 * once more, and nobody edited it.
 */
function readBack(type: BlockType, migrated: Content, stored: StoredBlock): Content {
  let { innerBlocks } = migrated;
  if (innerBlocks !== stored.innerBlocks)
    innerBlocks = innerBlocks.map((block) =>
      // Blocks that the migration made have to be read in the same way.
      stored.holds(block)
        ? block
        : { ...block, ...readBack(registeredType(block.name), block, stored) },
    );
  const attributes = sanitizeBlockAttributes(type.name, migrated.attributes);
  const html = new BlockHtml(ownHtml(type, attributes, innerBlocks));
  const comment = getCommentAttributes(type, attributes);
  return { attributes: readAttributes(type, html, comment), innerBlocks };
}

/**
 * The result of a migration, as the type keeps it. Undefined when text, pictures or inner blocks
 * would be lost: then the migration wasn't made for this block. `source` are attributes from which
 * an older form writes the whole HTML: while they are there, nothing of it is lost, though the type
 * may write none.
 */
function settle(
  type: BlockType,
  migrated: Content,
  stored: StoredBlock,
  source?: Attributes,
): Content | undefined {
  const content = readBack(type, migrated, stored);
  const { attributes, innerBlocks } = content;
  let after = ownHtml(type, attributes, innerBlocks, stored.raw.innerHTML);
  if (innerBlocks !== stored.innerBlocks) {
    if (!keepsInnerBlocks(innerBlocks, stored)) return undefined;
    after += serialize(innerBlocks);
  }
  const isSourceKept = source && equal(attributes, { ...attributes, ...source });
  return isSourceKept || keepsContent(stored.html.text, after) ? content : undefined;
}
