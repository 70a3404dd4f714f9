import { attempt, type HtmlElement, parseHTML } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type { Block, RawBlock } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import { hasBlockSupport } from '../registry/lookups';
import { getCommentAttributes } from '../saving/comment';
import { getSaveContent, innerMark, ownMarkup, putInnerBlocks } from '../saving/save-markup';
import { isEquivalentHTML, isEquivalentOlderHTML } from './html-equality';
import { BlockHtml } from './read-attributes';

/** What reading finds out about a block. */
export interface Content {
  readonly attributes: Attributes;
  readonly innerBlocks: readonly Block[];
}

/**
 * What a type writes for a block itself, with a mark for its inner blocks; nothing when its code
 * fails.
 */
export const trySave = (...block: Parameters<typeof ownMarkup>) =>
  attempt(() => ownMarkup(...block));

/**
 * What a type writes for a block itself, without its inner blocks: the form in which a block's HTML
 * is read.
 */
export const ownHtml = (...block: Parameters<typeof ownMarkup>) =>
  putInnerBlocks(trySave(...block) ?? '', '');

/**
 * Whether HTML means the same when more HTML follows. A tag or comment without an end would swallow
 * that, and a delimiter without a partner might find one in it.
 */
const isComplete = (html: string) =>
  parseHTML(`${html}.`).textContent.endsWith('.') && !/<!--\s+\/?qz:/.test(html);

/** A block as it is stored, to be compared with what its type would write. */
export class StoredBlock {
  readonly html: BlockHtml;
  private readonly markup: string;
  private innerBlockSet?: ReadonlySet<Block>;

  constructor(
    readonly raw: RawBlock,
    readonly innerBlocks: readonly Block[],
  ) {
    const { innerHTML, innerBlocksAt: at } = raw;
    this.html = new BlockHtml(innerHTML);
    this.markup =
      at === undefined ? innerHTML : innerHTML.slice(0, at) + innerMark + innerHTML.slice(at);
  }

  /** Gives the block with other content, as the next opening of the post would find it. */
  rewritten(type: BlockType, { attributes, innerBlocks }: Content): StoredBlock {
    const markup = ownMarkup(type, attributes, innerBlocks, this.raw.innerHTML);
    const at = markup.indexOf(innerMark);
    return new StoredBlock(
      {
        attrs: getCommentAttributes(type, attributes),
        innerBlocks: [],
        innerHTML: putInnerBlocks(markup, ''),
        innerBlocksAt: at < 0 ? undefined : at,
        source: '',
      },
      innerBlocks,
    );
  }

  holds(innerBlock: Block): boolean {
    this.innerBlockSet ??= new Set(this.innerBlocks);
    return this.innerBlockSet.has(innerBlock);
  }

  /** Whether the type, or an older form of it, writes these attributes as the HTML that was read. */
  isReproducedBy(type: BlockType, attributes: Attributes): boolean {
    const saved = trySave(type, attributes, this.innerBlocks, this.raw.innerHTML);
    if (saved === undefined) return false;
    const isOlder = 'isDeprecation' in type;
    if (saved === this.markup && !isOlder) return true;
    const isEquivalent = isOlder ? isEquivalentOlderHTML : isEquivalentHTML;
    return isEquivalent(this.markup, saved) && isComplete(this.markup);
  }
}

export function rootElementClasses(root: HtmlElement): readonly string[] {
  const classes = root.children[0]?.getAttribute('class')?.trim();
  return classes ? classes.split(/\s+/) : [];
}

export const getHTMLRootElementClasses = (html: string): readonly string[] =>
  rootElementClasses(parseHTML(html));

/** What to store as `className`: the classes that were read and that the type doesn't write itself. */
export function withCustomClasses(
  attributes: Attributes,
  present: readonly string[],
  savedWithout: string,
): Attributes {
  const own = getHTMLRootElementClasses(savedWithout);
  const custom = present.filter((name) => !own.includes(name));
  if (custom.length) return { ...attributes, className: custom.join(' ') };
  if (!savedWithout) return attributes;
  const { className, ...others } = attributes;
  return others;
}

/**
 * Puts the classes that somebody added to the stored HTML into `className`. Changes the record that
 * it is given.
 */
export function fixCustomClassname(
  attributes: Record<string, unknown>,
  type: BlockType,
  innerHTML: string,
): Record<string, unknown> {
  if (!hasBlockSupport(type, 'customClassName', true)) return attributes;
  const { className, ...others } = attributes;
  const present = getHTMLRootElementClasses(innerHTML);
  const fixed = withCustomClasses(attributes, present, getSaveContent(type, others));
  if (fixed.className === undefined) delete attributes.className;
  else attributes.className = fixed.className;
  return attributes;
}
