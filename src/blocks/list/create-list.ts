import { type Attributes, type Block, createBlock } from '@/content';
import { type HtmlElement, type HtmlNode, parseHTML } from '@/platform';
import { readWholeNumber } from '../shared/whole-number';

const isList = (node: HtmlNode | undefined): node is HtmlElement =>
  node?.nodeType === 1 && (node.localName === 'ol' || node.localName === 'ul');

const isBlankText = (node: HtmlNode) => node.nodeType === 3 && !node.nodeValue.trim();

/**
 * Makes an item. A list at its end becomes a nested list block; one in the middle of the text stays
 * part of the text.
 */
function createItem(item: HtmlElement): Block {
  const className = item.getAttribute('class') || undefined;
  const last = item.childNodes.findLast((node) => !isBlankText(node));
  if (!isList(last)) return createBlock('core/list-item', { content: item.innerHTML, className });
  last.remove();
  return createBlock('core/list-item', { content: item.innerHTML.trim(), className }, [
    createListBlockFromDOMElement(last),
  ]);
}

/** Turns an `ol` or `ul` element into blocks. The element loses its nested lists. */
export function createListBlockFromDOMElement(element: HtmlElement): Block {
  return createBlock(
    'core/list',
    {
      ordered: element.localName === 'ol',
      anchor: element.getAttribute('id') || undefined,
      start: readWholeNumber(element.getAttribute('start')),
      reversed: element.hasAttribute('reversed') || undefined,
      type: element.getAttribute('type') ?? undefined,
      className: element.getAttribute('class') || undefined,
    },
    element.children.map(createItem),
  );
}

/** Turns the items of an older list, which stand in one text, into blocks. */
export function migrateToListV2({
  values = '',
  start,
  reversed,
  ordered,
  type,
  ...others
}: Attributes): [attributes: Attributes, innerBlocks: readonly Block[]] {
  const tag = ordered ? 'ol' : 'ul';
  const element = parseHTML(`<${tag}>${values}</${tag}>`).children[0];
  if (start !== undefined) element.setAttribute('start', `${start}`);
  if (reversed) element.setAttribute('reversed', '');
  if (type) element.setAttribute('type', type);
  const list = createListBlockFromDOMElement(element);
  return [{ ...others, ...list.attributes }, list.innerBlocks];
}
