import { type HtmlNode, parseHTML } from '@/platform';
import { hasEqualAttributes, hasEqualOlderRoot } from './attribute-equality';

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

/** Two lists of nodes that are still to be compared. */
type Pair = readonly [stored: readonly HtmlNode[], saved: readonly HtmlNode[], isExact: boolean];

function isEqualTree(stored: string, saved: string, hasEqualRoots = hasEqualAttributes): boolean {
  // No recursion: stored HTML may nest deeper than a phone's call stack reaches.
  const pairs: Pair[] = [[parseHTML(stored).childNodes, parseHTML(saved).childNodes, false]];
  let isEqualTag = hasEqualRoots;
  for (let pair = pairs.pop(); pair; pair = pairs.pop()) {
    const isExact = pair[2];
    const left = significant(pair[0], isExact);
    const right = significant(pair[1], isExact);
    if (left.length !== right.length) return false;
    for (let index = 0; index < left.length; index++) {
      const [a, b] = [left[index]!, right[index]!];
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

/** The same for what an older saved form of a block gives. */
export function isEquivalentOlderHTML(stored: string, saved: string): boolean {
  return stored === saved || isEqualTree(stored, saved, hasEqualOlderRoot);
}
