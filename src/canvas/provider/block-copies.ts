import type { Block } from '@/content';

type Blocks = readonly Block[];

/**
 * The blocks of another record as one container shows them. Two containers may show the same
 * record, and a client id can't stand in a document twice: each has copies under ids of its own.
 * An unchanged block keeps its copy, and a copy its original.
 */
export class BlockCopies {
  private readonly prefix: string;
  private readonly copies = new WeakMap<Block, Block>();
  private readonly originals = new WeakMap<Block, Block>();

  constructor(container: string) {
    this.prefix = `${container}/`;
  }

  copy = (original: Block): Block => {
    const known = this.copies.get(original);
    if (known) return known;
    const copy = {
      ...original,
      clientId: this.prefix + original.clientId,
      innerBlocks: this.copyAll(original.innerBlocks),
    };
    this.pair(original, copy);
    return copy;
  };

  copyAll = (originals: Blocks): Blocks => originals.map(this.copy);

  /** A block that was made in the container has no original yet: it becomes one. */
  original = (copy: Block): Block => {
    const known = this.originals.get(copy);
    if (known) return known;
    const { clientId } = copy;
    const original = {
      ...copy,
      clientId: clientId.startsWith(this.prefix) ? clientId.slice(this.prefix.length) : clientId,
      innerBlocks: this.originalOfAll(copy.innerBlocks),
    };
    this.pair(original, copy);
    return original;
  };

  originalOfAll = (copies: Blocks): Blocks => copies.map(this.original);

  private pair(original: Block, copy: Block): void {
    this.copies.set(original, copy);
    this.originals.set(copy, original);
  }
}
