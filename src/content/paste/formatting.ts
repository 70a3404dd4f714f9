import { HtmlElement, type HtmlNode } from '@/platform';
import { blockTags } from './tags';
import {
  createElement,
  fill,
  isBlank,
  isElement,
  joinTexts,
  readStyle,
  rewrite,
  takeChildren,
} from './tree';

/** Older and presentational elements, and the ones that say the same today. */
const modernTags = new Map([
  ['acronym', 'abbr'],
  ['b', 'strong'],
  ['i', 'em'],
  ['listing', 'pre'],
  ['strike', 's'],
  ['tt', 'code'],
  ['xmp', 'pre'],
]);

/** Code editors copy each line as an element, in one that shows all blanks. */
const isCode = (element: HtmlElement) =>
  element.localName === 'div' &&
  readStyle(element).get('white-space') === 'pre' &&
  element.querySelector('div,br') !== null;

/** Some pages and documents say what is a heading to screen readers alone. */
function headingTag(element: HtmlElement): string | undefined {
  if (!/^(?:p|div)$/.test(element.localName) || element.getAttribute('role') !== 'heading')
    return undefined;
  const level = element.getAttribute('aria-level') ?? '';
  return /^[1-6]$/.test(level) ? `h${level}` : 'h2';
}

/** Pages give a piece of text a line of its own by its style. */
const isLine = (element: HtmlElement) =>
  !blockTags.has(element.localName) &&
  element.localName !== 'br' &&
  /^(?:block|flex|grid|list-item|table|table-row)$/.test(readStyle(element).get('display') ?? '');

/** Puts the elements of today in the place of older ones, and of others that mean the same. */
export function modernizeTags(root: HtmlElement): void {
  rewrite(root, (node) => {
    if (!isElement(node)) return undefined;
    const tag = isCode(node) ? 'pre' : (headingTag(node) ?? modernTags.get(node.localName));
    const isOwnLine = isLine(node);
    if (!tag && !isOwnLine) return undefined;
    const element = fill(
      new HtmlElement(tag ?? node.localName, node.attributes),
      takeChildren(node),
    );
    return [isOwnLine ? createElement('div', {}, [element]) : element];
  });
}

/** What a declaration on a piece of text means, and the declaration that takes it back. */
const styledTags = [
  {
    tag: 'strong',
    property: 'font-weight',
    on: /^(?:bold|bolder|[6-9]00)$/,
    off: /^(?:normal|[1-5]00)$/,
  },
  { tag: 'em', property: 'font-style', on: /^(?:italic|oblique)/, off: /^normal$/ },
  { tag: 's', property: 'text-decoration', on: /line-through/, off: /^none$/ },
  { tag: 's', property: 'text-decoration-line', on: /line-through/, off: /^none$/ },
  { tag: 'sup', property: 'vertical-align', on: /^super$/, off: /^baseline$/ },
  { tag: 'sub', property: 'vertical-align', on: /^sub$/, off: /^baseline$/ },
] as const;

/** Where bold is how the text looks anyway. */
const isHeading = ({ localName }: HtmlElement) => /^(?:h[1-6]|th)$/.test(localName);

function isInHeading(element: HtmlElement): boolean {
  for (let parent = element.parentNode; parent; parent = parent.parentNode)
    if (isHeading(parent)) return true;
  return false;
}

function formatted(element: HtmlElement): readonly HtmlNode[] | undefined {
  const { localName: tag } = element;
  const style = readStyle(element);
  const value = (property: string) => style.get(property) ?? '';
  // Some documents wrap all that is copied in a bold element that isn't bold.
  if (styledTags.some((rule) => rule.tag === tag && rule.off.test(value(rule.property))))
    return takeChildren(element);
  // The editor's own text colours stay; those of another page don't suit the post.
  if (tag === 'mark' && !/\bhas-inline-color\b/.test(element.getAttribute('class') ?? ''))
    return takeChildren(element);

  // The marks of list items are still to be read. What a page's links and paragraphs look like is
  // its own affair, while somebody chose the looks of a cell.
  const isCell = tag === 'td';
  if (!(isCell || tag === 'span' || tag === 'font') || style.has('mso-list')) return undefined;
  const tags = new Set(
    styledTags.filter((rule) => rule.on.test(value(rule.property))).map((rule) => rule.tag),
  );
  if (isInHeading(element)) tags.delete('strong');
  let content = takeChildren(element);
  if (!isBlank(content)) for (const name of tags) content = [createElement(name, {}, content)];
  return isCell ? [fill(element.cloneNode(), content)] : content;
}

/** Turns the ways in which documents, mails and pages say "bold" and the like into elements. */
export function readFormatting(root: HtmlElement): void {
  rewrite(root, (node) => (isElement(node) ? formatted(node) : undefined));
  joinTexts(root);
}
