import { type Attributes, type Block, createBlock } from '@/content';
import { type HtmlElement, type HtmlNode, parseHTML } from '@/platform';
import { isNoise, takeAttribute, takeContent } from '../shared/texts';
import { readWholeNumber } from '../shared/whole-number';

const isBlankText = (node: HtmlNode) => node.nodeType === 3 && !node.nodeValue.trim();

/** The attributes of the element that a list block keeps. */
const keptAttributes = ['class', 'id', 'reversed', 'start', 'type'];

/** The number that the HTML gives an item; only numbered lists show it. */
const getNumber = (item: HtmlElement | undefined) =>
  item?.parentNode?.localName === 'ol' ? readWholeNumber(item.getAttribute('value')) : undefined;

const getStart = (list: HtmlElement) =>
  getNumber(list.children[0]) ?? readWholeNumber(list.getAttribute('start'));

/** Whether each item has the number that follows the one before. */
function isCounted(list: HtmlElement): boolean {
  const { children } = list;
  const isReversed = list.hasAttribute('reversed');
  const start = getStart(list) ?? (isReversed ? children.length : 1);
  return children.every((item, index) => {
    const number = start + (isReversed ? -index : index);
    return (getNumber(item) ?? number) === number;
  });
}

/** What a style sheet calls the marks of a list, and what the attribute `type` does. */
const markTypes: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  ul: { disc: 'disc', circle: 'circle', square: 'square', none: 'none' },
  ol: {
    decimal: '1',
    'lower-alpha': 'a',
    'lower-latin': 'a',
    'upper-alpha': 'A',
    'upper-latin': 'A',
    'lower-roman': 'i',
    'upper-roman': 'I',
  },
};

/** The marks that a list's style gives it, as its `type`; nothing where the style says something else. */
function getMarkType(list: HtmlElement): string | undefined {
  const style = list.getAttribute('style')?.toLowerCase() ?? '';
  const [, marks] = /^\s*list-style(?:-type)?\s*:\s*([\w-]+)\s*;?\s*$/.exec(style) ?? [];
  return markTypes[list.localName][marks];
}

/** Whether blocks can tell all that an `ol` or `ul` element says. */
export const canBecomeBlocks = (list: HtmlElement): boolean =>
  list.childNodes.every((node) => isBlankText(node) || node.nodeName === 'LI') &&
  list.attributes.every(
    (given) =>
      keptAttributes.includes(given.name) ||
      isNoise(given) ||
      (given.name === 'style' && getMarkType(list)),
  ) &&
  isCounted(list);

/** A paragraph that holds the whole text of an item gives way to that text. */
function unwrapParagraph(item: HtmlElement): void {
  const [text, ...others] = item.childNodes.filter((node) => !isBlankText(node));
  if (text?.nodeType === 1 && text.localName === 'p' && !others.length)
    item.replaceChildren(...parseHTML(takeContent(text)).childNodes);
}

/**
 * Makes an item. A list at its end becomes a nested list block. One in the middle of the text, or of
 * which a block would lose something, stays part of the text.
 */
function createItem(item: HtmlElement): Block {
  const className = takeAttribute(item, 'class');
  item.removeAttribute('value');
  const last = item.childNodes.findLast((node) => !isBlankText(node));
  const isList = last?.nodeType === 1 && (last.localName === 'ol' || last.localName === 'ul');
  const list = isList && canBecomeBlocks(last) ? last : undefined;
  list?.remove();
  unwrapParagraph(item);
  const content = takeContent(item);
  return createBlock(
    'core/list-item',
    { content: list ? content.trim() : content, className },
    list && [createListBlockFromDOMElement(list)],
  );
}

/** Turns an `ol` or `ul` element into blocks. Its items lose what goes to these. */
export function createListBlockFromDOMElement(element: HtmlElement): Block {
  return createBlock(
    'core/list',
    {
      ordered: element.localName === 'ol',
      anchor: element.getAttribute('id') || undefined,
      start: getStart(element),
      reversed: element.hasAttribute('reversed') || undefined,
      type: getMarkType(element) ?? element.getAttribute('type') ?? undefined,
      className: element.getAttribute('class') || undefined,
    },
    element.children.map(createItem),
  );
}

/** The element of an older list, whose items stand in one text. */
export function createListElement({ values = '', start, reversed, ordered, type }: Attributes) {
  const tag = ordered ? 'ol' : 'ul';
  const element = parseHTML(`<${tag}>${values}</${tag}>`).children[0];
  if (start !== undefined) element.setAttribute('start', `${start}`);
  if (reversed) element.setAttribute('reversed', '');
  if (type) element.setAttribute('type', type);
  return element;
}

/** Turns the items of an older list into blocks. */
export function migrateToListV2(
  attributes: Attributes,
  element = createListElement(attributes),
): [attributes: Attributes, innerBlocks: readonly Block[]] {
  const { values, start, reversed, ordered, type, ...others } = attributes;
  const list = createListBlockFromDOMElement(element);
  return [{ ...others, ...list.attributes }, list.innerBlocks];
}
