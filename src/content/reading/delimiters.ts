import type { Attributes } from '../blocks/attributes';

/** An opening, closing or void block comment. */
export interface Delimiter {
  readonly kind: 'opening' | 'closing' | 'void';
  /** With its namespace. */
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

/** What stands between the name and the end of the comment; nothing when it is no delimiter. */
function readRest(rest: string): Rest | undefined {
  if (rest === '') return { attrs: noAttributes };
  if (rest[0] !== '{') return undefined;
  try {
    const attrs = JSON.parse(rest);
    // Values can nest deeper than those reach who look at each of them or write them again.
    if (rest.length > 2000) JSON.stringify(attrs, (_, value) => value);
    return { attrs };
  } catch {
    // With another comment's start in it, it is an unfinished one that ran into the next.
    const isUnreadable = !rest.includes('<!--') && rest.trimEnd().endsWith('}');
    return isUnreadable ? { attrs: noAttributes, isUnreadable } : undefined;
  }
}

function findDelimiters(text: string): Delimiter[] {
  const delimiters: Delimiter[] = [];
  let close = 0;
  opening.lastIndex = 0;
  for (let match = opening.exec(text); match; match = opening.exec(text)) {
    // Many unfinished comments may run into the same end.
    if (close < opening.lastIndex) close = text.indexOf('-->', opening.lastIndex);
    if (close === -1) break;
    const isVoid = text[close - 1] === '/' && close > opening.lastIndex;
    const rest = readRest(text.slice(opening.lastIndex, isVoid ? close - 1 : close));
    const isClosing = match[1] === '/';
    if (!rest || (isClosing && (isVoid || rest.attrs !== noAttributes))) continue;
    const name = match[2]!;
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
    // Whatever was opened inside and not closed has no partner.
    let partner: number;
    do {
      partner = open.pop()!;
      const partnerName = delimiters[partner]!.name;
      openNames.set(partnerName, openNames.get(partnerName)! - 1);
    } while (delimiters[partner]!.name !== name);
    isPaired[partner] = isPaired[index] = true;
  });
  return delimiters.filter((_, index) => isPaired[index]);
}
