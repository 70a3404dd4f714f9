import type { HtmlElement } from '@/platform';
import type { AttributeSchema } from '../blocks/attributes';
import { nodeToChildren, nodeToElement } from './children';

/** Reads one value out of an element; undefined when there is nothing to read. */
type Matcher = (element: HtmlElement) => unknown;

const select = (element: HtmlElement, selector: string | undefined) =>
  selector === undefined ? element : element.querySelector(selector);

const onSelected =
  (selector: string | undefined, read: (element: HtmlElement) => unknown): Matcher =>
  (element) => {
    const selected = select(element, selector);
    return selected ? (read(selected) ?? undefined) : undefined;
  };

/** The lines of a text that is kept as a sequence of elements, with their tags. */
const linesOf = (element: HtmlElement, lineTag: string) =>
  element.children
    .filter(({ localName }) => localName === lineTag)
    .map(({ outerHTML }) => outerHTML)
    .join('');

const queryMatcher = (
  selector: string | undefined,
  matchers: readonly (readonly [string, Matcher | undefined])[],
): Matcher => {
  const readAll = (element: HtmlElement) =>
    Object.fromEntries(matchers.map(([key, matcher]) => [key, matcher?.(element)]));
  return (element) =>
    (selector === undefined ? [element] : element.querySelectorAll(selector)).map(readAll);
};

export const toBooleanAttributeMatcher =
  (matcher: Matcher): Matcher =>
  (element) =>
    matcher(element) !== undefined;

function makeMatcher(schema: AttributeSchema): Matcher | undefined {
  const { source, selector, attribute = '', property = '', multiline, query = {} } = schema;
  switch (source) {
    case 'attribute': {
      const matcher = onSelected(selector, (element) => element.getAttribute(attribute));
      return schema.type === 'boolean' ? toBooleanAttributeMatcher(matcher) : matcher;
    }
    case 'property':
      return onSelected(selector, (element) => element[property as 'innerHTML']);
    case 'html':
      return onSelected(selector, (element) =>
        multiline ? linesOf(element, multiline) : element.innerHTML,
      );
    case 'text':
      return onSelected(selector, (element) => element.textContent);
    case 'children':
      return onSelected(selector, nodeToChildren);
    case 'node':
      return onSelected(selector, nodeToElement);
    case 'tag':
      return onSelected(selector, (element) => element.nodeName.toLowerCase());
    case 'query':
      return queryMatcher(
        selector,
        Object.entries(query).map(([key, nested]) => [key, matcherFromSource(nested)]),
      );
    default:
      return undefined;
  }
}

const matchers = new WeakMap<AttributeSchema, Matcher | undefined>();

/** How an attribute that is kept in the HTML is read; made once per schema. */
export function matcherFromSource(schema: AttributeSchema): Matcher | undefined {
  let matcher = matchers.get(schema);
  if (!matcher && !matchers.has(schema)) {
    matcher = makeMatcher(schema);
    matchers.set(schema, matcher);
  }
  return matcher;
}
