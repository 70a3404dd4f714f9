import type { FormatList, RichTextFormat, RichTextValue } from '@/content';
import { HtmlElement } from '@/platform';

const objectCharacter = '\uFFFC';

/**
 * The elements that a browser itself makes for these formats, so that typed text already stands as
 * it would be drawn.
 */
const ownElements: Readonly<Record<string, string>> = {
  'core/bold': 'b',
  'core/italic': 'i',
  'core/strikethrough': 'strike',
};

/** Elements that do nothing but look different. Everything else in a text is drawn as a `span`. */
const harmlessElements = new Set(
  `a abbr b bdi bdo big cite code del dfn em i ins kbd mark q s samp small strike strong sub sup tt
  u var`.split(/\s+/),
);

/** An address without a scheme is one of the site. */
const pictureAddress = /^(?:https?:|blob:|file:|data:image\/|(?![a-z][\w+.-]*:))/i;

const emptyPicture = 'data:image/gif;base64,R0lGODlhAQABAAAAACw=';

const attributesOf = ({ attributes, unregisteredAttributes }: RichTextFormat) => ({
  ...unregisteredAttributes,
  ...attributes,
});

/** Only colours: nothing in a post may reach further into the page. */
function colorsOf(style: unknown): string {
  return String(style ?? '')
    .split(';')
    .filter((declaration) => /^\s*(?:background-)?color\s*:/i.test(declaration))
    .join(';');
}

function drawFormat(format: RichTextFormat): HtmlElement {
  const name = ownElements[format.type] ?? format.tagName ?? format.type;
  const element = new HtmlElement(harmlessElements.has(name) ? name : 'span');
  if (element.localName === 'span') element.setAttribute('data-tag', name);
  const { style, dir, lang } = attributesOf(format);
  const colors = colorsOf(style);
  if (colors) element.setAttribute('style', colors);
  if (dir) element.setAttribute('dir', String(dir));
  if (lang) element.setAttribute('lang', String(lang));
  return element;
}

/** All as pictures: those are what a caret passes, and what a key deletes, like a character. */
function drawObject(format: RichTextFormat | undefined): HtmlElement {
  const { src, alt } = format ? attributesOf(format) : {};
  const isPicture = format?.type === 'img' && src && pictureAddress.test(String(src));
  const element = new HtmlElement('img');
  element.setAttribute('src', isPicture ? String(src) : emptyPicture);
  element.setAttribute('alt', isPicture && alt ? String(alt) : '');
  if (!isPicture) element.setAttribute('data-hidden', '');
  element.setAttribute('contenteditable', 'false');
  return element;
}

/**
 * The text as elements of the page, which run, load and open nothing that the post asks for. Line
 * breaks are characters; a `br` only makes room for the caret in a last line without text.
 */
export function draw({ text, formats, replacements }: RichTextValue): string {
  const root = new HtmlElement('div');
  /** The elements that the last character stands in, the outermost first. */
  const open: { readonly format: RichTextFormat; readonly element: HtmlElement }[] = [];
  const add = (content: HtmlElement | string, list: FormatList = []) => {
    let depth = 0;
    while (depth < open.length && open[depth].format === list[depth]) depth++;
    open.length = depth;
    for (const format of list.slice(depth)) {
      const element = drawFormat(format);
      (open.at(-1)?.element ?? root).append(element);
      open.push({ format, element });
    }
    (open.at(-1)?.element ?? root).append(content);
  };

  for (let start = 0, end = 1; start < text.length; start = end++) {
    if (text[start] === objectCharacter) {
      add(drawObject(replacements[start] as RichTextFormat), formats[start]);
      continue;
    }
    while (end < text.length && formats[end] === formats[start] && text[end] !== objectCharacter)
      end++;
    add(text.slice(start, end).replaceAll('\u2028', '\n'), formats[start]);
  }
  if (text === '' || /[\n\u2028]$/.test(text)) root.append(new HtmlElement('br'));
  return root.innerHTML;
}

/** Tells the style sheet of a text without characters, and of one whose characters have no direction. */
export function markText(element: HTMLElement, text: string): void {
  element.toggleAttribute('data-empty', text === '');
  element.toggleAttribute('data-neutral', !/\p{L}/u.test(text));
}

const isObject = (node: Node) => (node as HTMLElement).contentEditable === 'false';

/** Calls for each text and object in their order, until a call gives true. */
function visit(node: Node, call: (leaf: Text | HTMLElement) => boolean | undefined): boolean {
  if (node.nodeType === Node.TEXT_NODE || isObject(node))
    return call(node as Text | HTMLElement) === true;
  for (let child = node.firstChild; child; child = child.nextSibling)
    if (visit(child, call)) return true;
  return false;
}

const textOf = (leaf: Text | HTMLElement) =>
  leaf.nodeType === Node.TEXT_NODE ? (leaf as Text).data : objectCharacter;

/** The drawn text, whatever elements the browser has put around it. */
export function readDrawn(root: HTMLElement): string {
  let text = '';
  visit(root, (leaf) => {
    text += textOf(leaf);
    return false;
  });
  return text;
}

/** A place in the page as an offset in the text. */
export function toOffset(root: HTMLElement, container: Node, index: number): number {
  const target = container.nodeType === Node.TEXT_NODE ? container : container.childNodes[index];
  let offset = 0;
  const count = (node: Node): boolean => {
    if (node === target) return true;
    if (node.nodeType === Node.TEXT_NODE || isObject(node)) {
      offset += textOf(node as Text).length;
      return node === container;
    }
    for (let child = node.firstChild; child; child = child.nextSibling)
      if (count(child)) return true;
    return node === container;
  };
  count(root);
  return target === container ? offset + index : offset;
}

/** An offset as a place in the page: at the end of what stands before it, where there is such. */
export function toPlace(root: HTMLElement, offset: number): [container: Node, index: number] {
  let rest = offset;
  let place: [Node, number] = [root, 0];
  visit(root, (leaf) => {
    const { length } = textOf(leaf);
    const isText = leaf.nodeType === Node.TEXT_NODE;
    if (isText) place = [leaf, Math.min(rest, length)];
    else {
      const siblings = [...leaf.parentNode!.childNodes];
      place = [leaf.parentNode!, siblings.indexOf(leaf) + Math.min(rest, 1)];
    }
    rest -= length;
    return rest <= 0;
  });
  return place;
}
