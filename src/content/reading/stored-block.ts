import { parseHTML } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type { Block, RawBlock } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import { isEquivalentHTML, isEquivalentOlderHTML } from '../html-equality/is-equivalent-html';
import { getCommentAttributes } from '../saving/delimiters';
import { innerMark, ownMarkup, putInnerBlocks } from '../saving/own-markup';
import { BlockHtml } from './attributes';

/** The part of a block that reading decides on. */
export interface Content {
  readonly attributes: Attributes;
  readonly innerBlocks: readonly Block[];
}

/** What a type writes for a block itself, with a mark for its inner blocks; nothing when it fails. */
function trySave(...block: Parameters<typeof ownMarkup>) {
  try {
    return ownMarkup(...block);
  } catch {
    return undefined;
  }
}

/** The same with the inner blocks cut out, the form in which a block's HTML is read. */
export const ownHtml = (...block: Parameters<typeof ownMarkup>) =>
  putInnerBlocks(trySave(...block) ?? '', '');

/**
 * Whether HTML reads the same amid other HTML. A tag or comment without an end would swallow what
 * follows, and a delimiter without a partner might find one.
 */
const isComplete = (html: string) =>
  parseHTML(`${html}.`).textContent.endsWith('.') && !/<!--\s+\/?qz:/.test(html);

/** A block as it was read, for saves to be held against. */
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

  /** The block with other content, as the next opening of the post would find it. */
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
