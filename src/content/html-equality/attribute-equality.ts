import type { HtmlElement } from '@/platform';

const isEqualSet = (a: ReadonlySet<string>, b: ReadonlySet<string>) =>
  a.size === b.size && [...a].every((item) => b.has(item));

const toWords = (text: string) => new Set(text.split(/\s+/).filter(Boolean));

/** Cuts at semicolons, except for those in quotes and brackets: `url(data:image/png;base64,…)`. */
function splitDeclarations(css: string): string[] {
  const declarations: string[] = [];
  let start = 0;
  let depth = 0;
  let quote = '';
  for (let index = 0; index < css.length; index++) {
    const character = css[index]!;
    if (quote) quote = character === quote ? '' : quote;
    else if (character === '"' || character === "'") quote = character;
    else if (character === '(') depth++;
    else if (character === ')') depth--;
    else if (character === ';' && depth === 0) {
      declarations.push(css.slice(start, index));
      start = index + 1;
    }
  }
  return [...declarations, css.slice(start)];
}

/** Blanks go where they mean nothing; the value itself stays exact, digit by digit. */
function trimDeclaration(declaration: string): string {
  const [property = '', ...value] = declaration.split(':');
  const trimmed = value
    .join(':')
    .trim()
    .replace(/\s+/g, ' ')
    .replace(/ ?([(),]) ?/g, '$1');
  return trimmed && `${property.trim()}:${trimmed}`;
}

const toDeclarations = (css: string) =>
  new Set(splitDeclarations(css).map(trimDeclaration).filter(Boolean));

/** Attributes that say the same empty as missing. */
const emptyIsMissing = new Set(['alt', 'class', 'id', 'rel', 'style', 'target', 'title']);

/** The attributes in which two elements can differ, by name. */
function toRecord({ localName, attributes }: HtmlElement): ReadonlyMap<string, string> {
  const record = new Map<string, string>();
  for (const { name, value } of attributes) {
    if (emptyIsMissing.has(name) && value.trim() === '') continue;
    // The preview of a file is labelled in the language of whoever saved it.
    if (localName === 'object' && name === 'aria-label') continue;
    // `controls="controls"` is an old way to write `controls`.
    record.set(name, value === name ? '' : value);
  }
  return record;
}

function isEqualValue(name: string, stored: string, saved: string): boolean {
  if (stored === saved) return true;
  if (name === 'class') return isEqualSet(toWords(stored), toWords(saved));
  return name === 'style' && isEqualSet(toDeclarations(stored), toDeclarations(saved));
}

export function hasEqualAttributes(stored: HtmlElement, saved: HtmlElement): boolean {
  const storedAttributes = toRecord(stored);
  const savedAttributes = toRecord(saved);
  if (storedAttributes.size !== savedAttributes.size) return false;
  for (const [name, value] of storedAttributes) {
    const other = savedAttributes.get(name);
    if (other === undefined || !isEqualValue(name, value, other)) return false;
  }
  return true;
}

/**
 * The same for the root of an older saved form. Saving puts the type's generated class on every
 * root; posts of that time may lack it.
 */
export function hasEqualOlderRoot(stored: HtmlElement, saved: HtmlElement): boolean {
  const storedWords = toWords(stored.getAttribute('class') ?? '');
  const savedWords = [...toWords(saved.getAttribute('class') ?? '')];
  const isNeeded = (word: string) => storedWords.has(word) || !/^qz-block-[a-z0-9-]+$/.test(word);
  const root = saved.cloneNode();
  root.setAttribute('class', savedWords.filter(isNeeded).join(' '));
  return hasEqualAttributes(stored, root);
}
