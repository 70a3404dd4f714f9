import { escapeText } from 'entities/escape';
import { isValidElement, type ReactNode } from 'react';
import { isVoidElement, lineFeedBefore } from '../html/serialize';
import { writeAttribute } from './attributes';
import { type Contexts, callComponent, noContexts } from './components';

/** Markup that `renderToString` writes as it stands, with no element around it. */
export function RawHTML(_props: { readonly children?: string | readonly string[] }): null {
  return null;
}

type Props = Readonly<Record<string, any>>;

const elementName = /^[a-z][\w:.-]*$/i;

/** Styles and scripts have no character references; only their own end tag ends them. */
const writeRawText = (text: string) => text.replace(/<\/(?=script|style)/gi, '<\\/');

function writeContent(name: string, props: Props, contexts: Contexts): string {
  const { children, dangerouslySetInnerHTML } = props;
  if (dangerouslySetInnerHTML) return String(dangerouslySetInnerHTML.__html ?? '');
  if (typeof children === 'string' && (name === 'style' || name === 'script'))
    return writeRawText(children);
  return write(children, contexts);
}

function writeElement(name: string, props: Props, contexts: Contexts): string {
  let tag = `<${name}`;
  for (const prop in props) tag += writeAttribute(prop, props[prop]);
  if (isVoidElement(name)) return `${tag}/>`;
  // A name may come from stored content: markup in it must not get through.
  if (!elementName.test(name)) throw new Error(`"${name}" is no element name.`);
  const content = writeContent(name, props, contexts);
  return `${tag}>${lineFeedBefore(content, name)}${content}</${name}>`;
}

function write(node: any, contexts: Contexts): string {
  if (node === undefined || node === null || typeof node === 'boolean') return '';
  if (typeof node === 'string') return escapeText(node);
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
