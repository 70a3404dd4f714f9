import type { RawBlock } from '../blocks/block';
import { type Delimiter, readDelimiters } from './delimiters';

const isBlank = (text: string) => !/\S/.test(text);

function withoutLeadingBreak(text: string): string {
  if (text[0] === '\n') return text.slice(1);
  return text.startsWith('\r\n') ? text.slice(2) : text;
}

function withoutTrailingBreak(text: string): string {
  let end = text.endsWith('\n') ? text.length - 1 : text.length;
  // Any that stayed would be read as a part of the line feed that is written after it.
  while (text[end - 1] === '\r') end--;
  return text.slice(0, end);
}

/** A block whose closing delimiter hasn't come yet. */
class OpenBlock<Made> {
  private html = '';
  private innerBlocksAt?: number;
  private readonly innerBlocks: RawBlock[] = [];
  readonly made: Made[] = [];

  constructor(private readonly opening: Delimiter) {}

  /** Takes the text up to the next delimiter. */
  addText(text: string, next: Delimiter): void {
    const isFirst = this.innerBlocksAt === undefined;
    const isLast = next.kind === 'closing';
    // Writing sets a block's HTML on lines of its own, and inner blocks apart.
    const html = isFirst ? withoutLeadingBreak(text) : text;
    if (isLast) this.html += withoutTrailingBreak(html);
    else if (isFirst || !isBlank(html)) this.html += html;
    if (!isLast) this.innerBlocksAt ??= this.html.length;
  }

  addBlock(raw: RawBlock, made: Made): void {
    this.innerBlocks.push(raw);
    this.made.push(made);
  }

  close(text: string, end: number): RawBlock {
    const { name: blockName, attrs, isUnreadable, start } = this.opening;
    return {
      blockName,
      attrs,
      isUnreadable,
      innerBlocks: this.innerBlocks,
      innerHTML: this.html,
      innerBlocksAt: this.innerBlocksAt,
      source: text.slice(start, end),
    };
  }
}

/** The HTML between two top-level blocks, less the blank line that writing puts beside a block. */
function readLoose(text: string, from: number, to: number): RawBlock | undefined {
  let html = text.slice(from, to);
  if (isBlank(html)) return undefined;
  if (from > 0) html = withoutLeadingBreak(withoutLeadingBreak(html));
  if (to < text.length) html = withoutTrailingBreak(withoutTrailingBreak(html));
  return { attrs: {}, innerBlocks: [], innerHTML: html, source: html };
}

/**
 * Takes a post apart into blocks and the loose HTML between them, nothing changed and nothing left
 * out. `make` gets each block after its inner blocks, with what it made of those and the number of
 * blocks around it: posts may nest deeper than a call stack reaches.
 */
export function readRawBlocks<Made>(
  text: string,
  make: (raw: RawBlock, made: readonly Made[], level: number) => Made,
): Made[] {
  const top: Made[] = [];
  const open: OpenBlock<Made>[] = [];
  let at = 0;

  const add = (raw: RawBlock, made: readonly Made[]) => {
    const parent = open[open.length - 1];
    const block = make(raw, made, open.length);
    if (parent) parent.addBlock(raw, block);
    else top.push(block);
  };
  const addLoose = (to: number) => {
    const raw = readLoose(text, at, to);
    if (raw) add(raw, []);
  };

  for (const delimiter of readDelimiters(text)) {
    const parent = open[open.length - 1];
    if (parent) parent.addText(text.slice(at, delimiter.start), delimiter);
    else addLoose(delimiter.start);
    at = delimiter.end;

    if (delimiter.kind === 'closing') {
      open.pop();
      add(parent!.close(text, at), parent!.made);
      continue;
    }
    const block = new OpenBlock<Made>(delimiter);
    if (delimiter.kind === 'opening') open.push(block);
    else add(block.close(text, at), []);
  }
  addLoose(text.length);
  return top;
}
