import { type HtmlElement, parseHTML } from '@/platform';
import type { Attributes, Block } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import type { OlderForm } from '../registry/prepare-block-type';
import { getCommentAttributes } from '../saving/delimiters';
import { serialize } from '../saving/serialize';
import { BlockHtml, readAttributes, readStored } from './attributes';
import { ownMarkup, type StoredBlock, withoutInnerMark } from './stored-block';

/** The part of a block that reading decides on. */
export interface Content {
  readonly attributes: Attributes;
  readonly innerBlocks: readonly Block[];
}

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

/**
 * What the next opening of the post would read. A migration may leave values that the type refuses,
 * or lack some that are read from any HTML; the post would then change once more without an edit.
 */
function settle(type: BlockType, { attributes, innerBlocks }: Content): Content {
  const markup = ownMarkup(type, attributes, innerBlocks) ?? '';
  const html = new BlockHtml(withoutInnerMark(markup));
  return {
    attributes: readAttributes(type, html, getCommentAttributes(type, attributes)),
    innerBlocks,
  };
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
    return settle(type, migrate(form, { attributes, innerBlocks }));
  };
  for (const form of formsOf(type)) {
    const content = acceptsAnything(form) === anyHTML && attempt(() => readBy(form));
    if (content) return content;
  }
  return undefined;
}

/** The words of a text, and the addresses of its pictures and other media. */
function visibleContent(root: HtmlElement): ReadonlySet<string> {
  const addresses = root.querySelectorAll('[src]').map((media) => media.getAttribute('src')!);
  return new Set([...root.textContent.split(/\s+/), ...addresses]);
}

/** Whether everything that a reader of the post sees in the block is still there. */
function keepsEverything(type: BlockType, stored: StoredBlock, next: Content): boolean {
  const kept = new Set<Block>();
  const open = [...next.innerBlocks];
  for (let block = open.pop(); block; block = open.pop()) {
    kept.add(block);
    if (!stored.innerBlocks.includes(block)) open.push(...block.innerBlocks);
  }
  if (!stored.innerBlocks.every((block) => kept.has(block))) return false;
  const own = ownMarkup(type, next.attributes, next.innerBlocks) ?? '';
  const added = next.innerBlocks === stored.innerBlocks ? '' : serialize(next.innerBlocks);
  const after = visibleContent(parseHTML(withoutInnerMark(own) + added));
  return [...visibleContent(stored.html.root)].every((piece) => after.has(piece));
}

function migrateByForm(
  type: BlockType,
  stored: StoredBlock,
  form: OlderForm,
  { attributes: present, innerBlocks }: Content,
): Content | undefined {
  const { html, raw } = stored;
  const read = readAttributes(form, html, raw.attrs);
  const isReproduced = stored.isReproducedBy(form, read);
  // The comment's own values: the type may have refused them for their older manner.
  const attributes = isReproduced ? read : { ...present, ...raw.attrs };
  const migrated = migrate(form, { attributes, innerBlocks });
  const newer = Object.entries(present).filter(([name]) => !(name in form.attributes));
  const next = {
    attributes: { ...Object.fromEntries(newer), ...migrated.attributes },
    innerBlocks: migrated.innerBlocks,
  };
  return isReproduced || keepsEverything(type, stored, next) ? settle(type, next) : undefined;
}

/**
 * Brings a block up to date that its type does write as it was read, where an older form says that
 * its attributes still are in the older manner. What that form doesn't know stays as it is.
 */
export function migrateEligible(type: BlockType, stored: StoredBlock, block: Block): Content {
  const { html, raw, innerBlocks } = stored;
  let content: Content = block;
  for (const form of formsOf(type)) {
    const { isEligible } = form;
    const isDue =
      isEligible &&
      attempt(() =>
        isEligible(readStored(form.attributes, html, raw.attrs), innerBlocks, { block }),
      );
    if (isDue) content = attempt(() => migrateByForm(type, stored, form, content)) ?? content;
  }
  return content;
}
