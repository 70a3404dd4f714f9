import type { Block } from '@/content';
import { emptyList } from './empty-list';

type Chunk = readonly Block[];

/** Chunks are made this long, and made anew when they have grown to more than twice as much. */
const chunkLength = 256;

function inChunks(blocks: Chunk): readonly Chunk[] {
  if (blocks.length <= 2 * chunkLength) return blocks.length ? [blocks] : emptyList;
  const chunks: Chunk[] = [];
  for (let start = 0; start < blocks.length; start += chunkLength)
    chunks.push(blocks.slice(start, start + chunkLength));
  return chunks;
}

/**
 * The blocks of the top level, or of a controlled container. They stand in chunks that a changed
 * list shares with the former one: a post of thousands of blocks would else be copied with every
 * letter. The plain list is made when somebody reads it, once.
 */
export class BlockList {
  private plain: readonly Block[] | undefined;

  private constructor(private readonly chunks: readonly Chunk[]) {}

  static readonly empty = new BlockList(emptyList);

  static of(blocks: readonly Block[]): BlockList {
    return new BlockList(inChunks(blocks));
  }

  get innerBlocks(): readonly Block[] {
    const { chunks } = this;
    this.plain ??=
      chunks.length > 1 ? ([] as Chunk).concat(...chunks) : (chunks[0] ?? (emptyList as Chunk));
    return this.plain;
  }

  splice(start: number, deleteCount: number, added: readonly Block[]): BlockList {
    const { chunks } = this;
    let first = 0;
    let before = 0;
    while (first < chunks.length - 1 && before + chunks[first].length <= start)
      before += chunks[first++].length;
    let last = first;
    let after = before + (chunks[last]?.length ?? 0);
    while (after < start + deleteCount) after += chunks[++last].length;
    const changed = (chunks[first] ?? emptyList)
      .slice(0, start - before)
      .concat(
        added,
        chunks[last]?.slice(chunks[last].length - (after - start - deleteCount)) ?? [],
      );
    return new BlockList([
      ...chunks.slice(0, first),
      ...inChunks(changed),
      ...chunks.slice(last + 1),
    ]);
  }
}
