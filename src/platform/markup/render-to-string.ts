import { isValidElement, type ReactNode } from 'react';
import { writeAttribute } from './attributes';
import { type Contexts, callComponent, noContexts } from './components';
import { escapeHTML } from './escape';
import { RawHTML } from './raw-html';

type Props = Readonly<Record<string, any>>;

const voidElements = new Set(
  'area base br col embed hr img input link meta param source track wbr'.split(' '),
);
/** A reader drops a line feed that directly follows their start tag. */
const lineFeedEaters = new Set(['listing', 'pre', 'textarea']);
const elementName = /^[a-z][\w:.-]*$/i;

function writeElement(name: string, props: Props, contexts: Contexts): string {
  let tag = `<${name}`;
  for (const prop in props) tag += writeAttribute(prop, props[prop]);
  if (voidElements.has(name)) return `${tag}/>`;
  // A name may come from stored content: markup in it must not get through.
  if (!elementName.test(name)) throw new Error(`"${name}" is no element name.`);
  const content = props.dangerouslySetInnerHTML?.__html ?? write(props.children, contexts);
  if (lineFeedEaters.has(name) && content.startsWith('\n')) tag += '>\n';
  else tag += '>';
  return `${tag}${content}</${name}>`;
}

function write(node: any, contexts: Contexts): string {
  if (node === undefined || node === null || typeof node === 'boolean') return '';
  if (typeof node === 'string') return escapeHTML(node);
  if (typeof node === 'number' || typeof node === 'bigint') return String(node);
  if (isValidElement<Props>(node)) {
    const { type, props } = node;
    if (typeof type === 'string') return writeElement(type, props, contexts);
    if (type === RawHTML) return [props.children].flat().join('');
    return callComponent(type, props, contexts, write);
  }
  if (typeof node[Symbol.iterator] !== 'function')
    throw new Error(`${Object.prototype.toString.call(node)} can't be written as markup.`);
  let html = '';
  for (const child of node) html += write(child, contexts);
  return html;
}

/**
 * The markup of an element tree. Posts are stored in this form and compared with it, so a change
 * here changes every post: attributes in the order of the properties, no blanks of its own, `/>`
 * on elements without content.
 */
export function renderToString(node: ReactNode): string {
  return write(node, noContexts);
}
