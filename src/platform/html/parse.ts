import { decodeHTML } from 'entities/decode';
import {
  html as names,
  parse,
  parseFragment,
  type Token,
  type TreeAdapter,
  type TreeAdapterTypeMap,
} from 'parse5';
import { HtmlComment, HtmlElement, type HtmlNode, HtmlText } from './nodes';
import { readPlainHTML } from './plain-reader';

const bodyContext = new HtmlElement('body');

/**
 * Reads a piece of HTML into the `body` of a document of its own. Nothing in it runs or loads, and
 * every call gives a new tree.
 */
export function parseHTML(html: string): HtmlElement {
  return readPlainHTML(html) ?? parseFragment<any>(bodyContext, html, { treeAdapter });
}

/** Reads a whole page. `head` and `body` are always there, whatever the text holds. */
export function parseHTMLDocument(html: string): {
  readonly head: HtmlElement;
  readonly body: HtmlElement;
} {
  const page: HtmlElement = parse<any>(html, { treeAdapter });
  const part = (name: string) => page.querySelector(`html > ${name}`) ?? new HtmlElement(name);
  return { head: part('head'), body: part('body') };
}

/**
 * Decodes the character references of a text once, and leaves its markup as it is. Anything but a
 * text comes back unchanged.
 */
export function decodeEntities<T>(value: T): T | string {
  return typeof value === 'string' && value.includes('&') ? decodeHTML(value) : value;
}

/** What a rich text says, in one line and without markup: for names in menus and screen readers. */
export const htmlToText = (html = ''): string =>
  /[<&]/.test(html) ? parseHTML(html.replace(/<br\b[^>]*>/gi, ' ')).textContent : html;

type Attributes = Token.Attribute[];

/**
 * Types for the parser. Nothing of a document type is kept: the node only stands in for one while a
 * page is read.
 */
type NodeTypes = TreeAdapterTypeMap<
  HtmlNode,
  HtmlElement,
  HtmlNode,
  HtmlElement,
  HtmlElement,
  HtmlElement,
  HtmlComment,
  HtmlText,
  HtmlElement,
  HtmlComment
>;

function insertText(parent: HtmlElement, text: string, next: HtmlNode | null): void {
  const previous = next ? next.previousSibling : parent.lastChild;
  if (previous?.nodeType === 3) previous.nodeValue += text;
  else parent.insertBefore(text, next);
}

/** Lets the full HTML parser build our nodes. */
export const treeAdapter: TreeAdapter<NodeTypes> = {
  createDocument: () => new HtmlElement('#document'),
  createDocumentFragment: () => new HtmlElement('body'),
  createElement: (name, namespace, attributes) =>
    new HtmlElement(
      name,
      attributes.map((attribute) =>
        attribute.prefix
          ? { name: `${attribute.prefix}:${attribute.name}`, value: attribute.value }
          : attribute,
      ),
      namespace,
    ),
  createCommentNode: (data) => new HtmlComment(data),
  createTextNode: (value) => new HtmlText(value),

  appendChild: (parent, node) => parent.append(node),
  insertBefore: (parent, node, next) => parent.insertBefore(node, next),
  detachNode: (node) => node.remove(),
  insertText: (parent, text) => insertText(parent, text, null),
  insertTextBefore: insertText,
  adoptAttributes(element, attributes) {
    for (const { name, value } of attributes)
      if (!element.hasAttribute(name)) element.setAttribute(name, value);
  },

  getFirstChild: (node) => node.firstChild,
  getChildNodes: (node) => node.childNodes as HtmlNode[],
  getParentNode: (node) => node.parentNode,
  getAttrList: (element) => element.attributes as Attributes,
  getTagName: (element) => element.localName,
  getNamespaceURI: (element) => element.namespaceURI as names.NS,
  getTextNodeContent: (text) => text.nodeValue,
  getCommentNodeContent: (comment) => comment.nodeValue,
  isTextNode: (node) => node.nodeType === 3,
  isCommentNode: (node) => node.nodeType === 8,
  isElementNode: (node) => node.nodeType === 1,

  // What a template holds stands in the element itself, so that selecting and cleaning reach it.
  getTemplateContent: (template) => template,
  setTemplateContent() {},

  // A page without a document type is read like any other: posts are shown on pages that have one.
  getDocumentMode: () => names.DOCUMENT_MODE.NO_QUIRKS,
  setDocumentMode() {},
  setDocumentType() {},
  isDocumentTypeNode: (node): node is HtmlComment => false,
  getDocumentTypeNodeName: () => '',
  getDocumentTypeNodePublicId: () => '',
  getDocumentTypeNodeSystemId: () => '',

  getNodeSourceCodeLocation: () => null,
  setNodeSourceCodeLocation() {},
  updateNodeSourceCodeLocation() {},
};
