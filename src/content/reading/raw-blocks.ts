import type { Attributes } from '../blocks/attributes';
import type { RawBlock } from '../blocks/block';
import { readEntries } from '../blocks/foreign-entries';

/** An opening, closing or void block comment. */
interface Delimiter {
  readonly kind: 'opening' | 'closing' | 'void';
  /** The block type's name with its namespace. */
  readonly name: string;
  readonly attrs: Attributes;
  readonly isUnreadable: true | undefined;
  readonly start: number;
  readonly end: number;
}

const opening = /<!--\s+(\/?)qz:([a-z][a-z0-9_-]*(?:\/[a-z][a-z0-9_-]*)?)\s+/g;
const noAttributes: Attributes = {};

interface Rest {
  readonly attrs: Attributes;
  readonly isUnreadable?: true;
}

/**
 * Reads what stands between the name and the end of the comment; gives nothing when it is no
 * delimiter.
 */
function readRest(rest: string): Rest | undefined {
  if (rest === '') return { attrs: noAttributes };
  if (rest[0] !== '{') return undefined;
  try {
    const attrs = readEntries(rest);
    // Attributes that nest too deep to be written again fail here, so they count as unreadable.
    if (rest.length > 2000) JSON.stringify(attrs, (_, value) => value);
    return { attrs };
  } catch {
    // An unfinished comment runs into the next one, and so holds that one's start.
    const isUnreadable = !rest.includes('<!--') && rest.trimEnd().endsWith('}');
    return isUnreadable ? { attrs: noAttributes, isUnreadable } : undefined;
  }
}

function findDelimiters(text: string): Delimiter[] {
  const delimiters: Delimiter[] = [];
  let close = 0;
  opening.lastIndex = 0;
  for (let match = opening.exec(text); match; match = opening.exec(text)) {
    // One search finds the end for all unfinished comments that run into it.
    if (close < opening.lastIndex) close = text.indexOf('-->', opening.lastIndex);
    if (close === -1) break;
    const isVoid = text[close - 1] === '/' && close > opening.lastIndex;
    const rest = readRest(text.slice(opening.lastIndex, isVoid ? close - 1 : close));
    const isClosing = match[1] === '/';
    if (!rest || (isClosing && (isVoid || rest.attrs !== noAttributes))) continue;
    const name = match[2];
    const end = close + '-->'.length;
    // No spread here: it alone would take a third of the time that opening a post takes.
    delimiters.push({
      attrs: rest.attrs,
      isUnreadable: rest.isUnreadable,
      kind: isClosing ? 'closing' : isVoid ? 'void' : 'opening',
      name: name.includes('/') ? name : `core/${name}`,
      start: match.index,
      end,
    });
    opening.lastIndex = end;
  }
  return delimiters;
}

/**
 * The delimiters of a text, each opening one with its closing one. A delimiter without a partner
 * is left out: it is a comment like any other, and stays in the text as it is.
 */
export function readDelimiters(text: string): Delimiter[] {
  const delimiters = findDelimiters(text);
  const open: number[] = [];
  const openNames = new Map<string, number>();
  const isPaired = delimiters.map(({ kind }) => kind === 'void');
  delimiters.forEach(({ kind, name }, index) => {
    const count = openNames.get(name) ?? 0;
    if (kind === 'opening') {
      open.push(index);
      openNames.set(name, count + 1);
    }
    if (kind !== 'closing' || count === 0) return;
    // What was opened inside and not closed has no partner.
    let partner: number;
    do {
      partner = open.pop()!;
      const partnerName = delimiters[partner].name;
      openNames.set(partnerName, openNames.get(partnerName)! - 1);
    } while (delimiters[partner].name !== name);
    isPaired[partner] = isPaired[index] = true;
  });
  return delimiters.filter((_, index) => isPaired[index]);
}

const isBlank = (text: string) => !/\S/.test(text);

function withoutLeadingBreak(text: string): string {
  if (text[0] === '\n') return text.slice(1);
  return text.startsWith('\r\n') ? text.slice(2) : text;
}

function withoutTrailingBreak(text: string): string {
  let end = text.endsWith('\n') ? text.length - 1 : text.length;
  // A line feed is written after the text: a "\r" that stayed would be read as a part of it.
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

  /** Takes the text up to the next delimiter as a part of the block's HTML. */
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
