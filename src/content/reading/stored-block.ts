import { parseHTML } from '@/platform';
import type { Attributes, Block, RawBlock } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import { isEquivalentHTML, isEquivalentOlderHTML } from '../html-equality/is-equivalent-html';
import { saveMarkup } from '../saving/save-element';
import { BlockHtml } from './attributes';

/**
 * Stands for all inner blocks where a container's own markup is looked at: so the cost doesn't grow
 * with depth, and a save that has no place for them doesn't pass for one that has.
 */
const innerMark = '\uE000inner blocks\uE000';

/** What a type writes for a block itself; nothing when its save fails. */
export function ownMarkup(
  blockType: BlockType,
  attributes: Attributes,
  innerBlocks: readonly Block[],
): string | undefined {
  const innerContent = innerBlocks.length ? innerMark : '';
  try {
    return saveMarkup({ blockType, attributes, innerBlocks, innerContent });
  } catch {
    return undefined;
  }
}

export const withoutInnerMark = (markup: string) => markup.replace(innerMark, '');

/** HTML that stops inside a tag or comment, in which a reader loses what follows its start. */
const isBrokenOff = (html: string) => !parseHTML(`${html}.`).textContent.endsWith('.');

/** A block as it was read, for saves to be held against. */
export class StoredBlock {
  readonly html: BlockHtml;
  private readonly markup: string;

  constructor(
    readonly raw: RawBlock,
    readonly innerBlocks: readonly Block[],
  ) {
    const { innerHTML, innerBlocksAt: at } = raw;
    this.html = new BlockHtml(innerHTML);
    this.markup =
      at === undefined ? innerHTML : innerHTML.slice(0, at) + innerMark + innerHTML.slice(at);
  }

  /** Whether the type, or an older form of it, writes these attributes as the HTML that was read. */
  isReproducedBy(type: BlockType, attributes: Attributes): boolean {
    const saved = ownMarkup(type, attributes, this.innerBlocks);
    if (saved === undefined) return false;
    const isEquivalent = 'isDeprecation' in type ? isEquivalentOlderHTML : isEquivalentHTML;
    return saved === this.markup || (isEquivalent(this.markup, saved) && !isBrokenOff(this.markup));
  }
}
