import { type HtmlElement, type HtmlNode, parseHTML } from '@/platform';

/** Whether the element shows all blanks and line breaks. */
const keepsBlanks = (name: string) => name === 'pre' || name === 'textarea';

const trimBlanks = (text: string) => text.replace(/[ \t\n\f\r]+/g, ' ').replace(/^ | $/g, '');

function isEqualText(stored: string, saved: string, isExact: boolean): boolean {
  return stored === saved || (!isExact && trimBlanks(stored) === trimBlanks(saved));
}

/** Leaves out the blanks between tags, unless `isExact`. */
const significant = (nodes: readonly HtmlNode[], isExact: boolean) =>
  isExact
    ? nodes
    : nodes.filter((node) => node.nodeType !== 3 || /[^ \t\n\f\r]/.test(node.nodeValue));

/** Two lists of nodes that are still to be compared. */
type Pair = readonly [stored: readonly HtmlNode[], saved: readonly HtmlNode[], isExact: boolean];

function isEqualTree(stored: string, saved: string, hasEqualRoots = hasEqualAttributes): boolean {
  // There is no recursion, because stored HTML may nest deeper than a phone's call stack reaches.
  const pairs: Pair[] = [[parseHTML(stored).childNodes, parseHTML(saved).childNodes, false]];
  let isEqualTag = hasEqualRoots;
  for (let pair = pairs.pop(); pair; pair = pairs.pop()) {
    const isExact = pair[2];
    const left = significant(pair[0], isExact);
    const right = significant(pair[1], isExact);
    if (left.length !== right.length) return false;
    for (let index = 0; index < left.length; index++) {
      const [a, b] = [left[index], right[index]];
      if (a.nodeType === 1 && b.nodeType === 1) {
        if (a.localName !== b.localName || !isEqualTag(a, b)) return false;
        pairs.push([a.childNodes, b.childNodes, isExact || keepsBlanks(a.localName)]);
      } else if (a.nodeType !== b.nodeType || !isEqualText(a.textContent, b.textContent, isExact))
        return false;
    }
    isEqualTag = hasEqualAttributes;
  }
  return true;
}

/**
 * Whether a save says the same as the HTML that was stored. Posts come from many editors, so what
 * has no meaning may differ: the order of attributes, classes and style declarations, blanks
 * between tags, the way characters are written.
 */
export function isEquivalentHTML(stored: string, saved: string): boolean {
  return stored === saved || isEqualTree(stored, saved);
}

/** Whether an older saved form of a block says the same as the HTML that was stored. */
export function isEquivalentOlderHTML(stored: string, saved: string): boolean {
  return stored === saved || isEqualTree(stored, saved, hasEqualOlderRoot);
}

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
    const character = css[index];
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

/** Takes out blanks that have no meaning. Values have to be equal digit by digit. */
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

function hasEqualAttributes(stored: HtmlElement, saved: HtmlElement): boolean {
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
 * Whether the root elements of the stored HTML and of an older form say the same. Saving puts the
 * type's generated class on every root; posts of that time may lack it.
 */
function hasEqualOlderRoot(stored: HtmlElement, saved: HtmlElement): boolean {
  const storedWords = toWords(stored.getAttribute('class') ?? '');
  const savedWords = [...toWords(saved.getAttribute('class') ?? '')];
  const isNeeded = (word: string) => storedWords.has(word) || !/^qz-block-[a-z0-9-]+$/.test(word);
  const root = saved.cloneNode();
  root.setAttribute('class', savedWords.filter(isNeeded).join(' '));
  return hasEqualAttributes(stored, root);
}
