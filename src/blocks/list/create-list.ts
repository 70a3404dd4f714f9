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

/** Whether blocks can tell all that an `ol` or `ul` element says. */
export const canBecomeBlocks = (list: HtmlElement): boolean =>
  list.childNodes.every((node) => isBlankText(node) || node.nodeName === 'LI') &&
  list.attributes.every((given) => keptAttributes.includes(given.name) || isNoise(given)) &&
  isCounted(list);

/**
 * Makes an item. A list at its end becomes a nested list block. One in the middle of the text, or of
 * which a block would lose something, stays part of the text.
 */
function createItem(item: HtmlElement): Block {
  const className = takeAttribute(item, 'class');
  item.removeAttribute('value');
  const last = item.childNodes.findLast((node) => !isBlankText(node));
  const isList = last?.nodeType === 1 && (last.localName === 'ol' || last.localName === 'ul');
  if (!isList || !canBecomeBlocks(last))
    return createBlock('core/list-item', { content: takeContent(item), className });
  last.remove();
  return createBlock('core/list-item', { content: takeContent(item).trim(), className }, [
    createListBlockFromDOMElement(last),
  ]);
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
      type: element.getAttribute('type') ?? undefined,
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
