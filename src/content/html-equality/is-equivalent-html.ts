import { type HtmlElement, type HtmlNode, parseHTML } from '@/platform';
import { hasEqualAttributes, hasEqualOlderRoot } from './attribute-equality';

type ElementTest = (stored: HtmlElement, saved: HtmlElement) => boolean;

/** Elements whose blanks and line breaks are text like any other. */
const keepsBlanks = (name: string) => name === 'pre' || name === 'textarea';

const trimBlanks = (text: string) => text.replace(/[ \t\n\f\r]+/g, ' ').replace(/^ | $/g, '');

function isEqualText(stored: string, saved: string, isExact: boolean): boolean {
  return stored === saved || (!isExact && trimBlanks(stored) === trimBlanks(saved));
}

/** Without the blanks between tags. */
const significant = (nodes: readonly HtmlNode[], isExact: boolean) =>
  isExact
    ? nodes
    : nodes.filter((node) => node.nodeType !== 3 || /[^ \t\n\f\r]/.test(node.nodeValue));

/** Pairs of lists of nodes that are still to be compared. */
type Pair = readonly [stored: readonly HtmlNode[], saved: readonly HtmlNode[], isExact: boolean];

function hasEqualNodes(pair: Pair, hasEqualRoots: ElementTest): boolean {
  // No recursion: stored HTML may nest deeper than a phone's call stack reaches.
  const pairs = [pair];
  let isEqualElement = hasEqualRoots;
  for (let next = pairs.pop(); next; next = pairs.pop()) {
    const isExact = next[2];
    const stored = significant(next[0], isExact);
    const saved = significant(next[1], isExact);
    if (stored.length !== saved.length) return false;
    for (let index = 0; index < stored.length; index++) {
      const a = stored[index]!;
      const b = saved[index]!;
      if (a.nodeType === 1 && b.nodeType === 1) {
        if (a.localName !== b.localName || !isEqualElement(a, b)) return false;
        pairs.push([a.childNodes, b.childNodes, isExact || keepsBlanks(a.localName)]);
      } else if (a.nodeType !== b.nodeType || !isEqualText(a.textContent, b.textContent, isExact))
        return false;
    }
    isEqualElement = hasEqualAttributes;
  }
  return true;
}

function compare(stored: string, saved: string, hasEqualRoots: ElementTest): boolean {
  if (stored === saved) return true;
  return hasEqualNodes(
    [parseHTML(stored).childNodes, parseHTML(saved).childNodes, false],
    hasEqualRoots,
  );
}

/**
 * Whether a save says the same as the HTML that was stored. Posts come from many editors, so what
 * has no meaning may differ: the order of attributes, classes and style declarations, blanks
 * between tags, the way characters are written.
 */
export function isEquivalentHTML(stored: string, saved: string): boolean {
  return compare(stored, saved, hasEqualAttributes);
}

/** The same for what an older saved form of a block gives. */
export function isEquivalentOlderHTML(stored: string, saved: string): boolean {
  return compare(stored, saved, hasEqualOlderRoot);
}
