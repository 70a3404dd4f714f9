import { decodeHTML, decodeHTMLAttribute } from 'entities/decode';
import { type HtmlAttribute, HtmlComment, HtmlElement, type HtmlNode, HtmlText } from './nodes';
import { isVoidElement } from './serialize';

const words = (text: string): ReadonlySet<string> => new Set(text.split(/\s+/));

/** Elements whose start tags end an open paragraph. */
const blocks = words(
  `address article aside blockquote center dd details dialog dir div dl dt fieldset figcaption
  figure footer h1 h2 h3 h4 h5 h6 header hgroup hr li main menu nav ol p pre search section summary
  ul`,
);
/**
 * Elements whose start tags end an open element of the same name, however deep they stand in it.
 */
const alone = words('a button p');
const headings = words('h1 h2 h3 h4 h5 h6');
const items = words('dd dt li');
const lists = words('body dir dl menu ol ul');

/** Elements with rules of their own: tables, forms, drawings, raw text, parts of the page. */
const difficult = words(
  `applet base basefont bgsound body caption col colgroup form frame frameset head html iframe image
  keygen link listing marquee math meta nobr noembed noframes noscript optgroup option param
  plaintext rb rp rt rtc script select style svg table tbody td template textarea tfoot th thead
  title tr xmp`,
);

interface Tag {
  readonly name: string;
  readonly isVoid: boolean;
  readonly isBlock: boolean;
  readonly isAlone: boolean;
  /** Whether a start tag right inside this element would move elements that are already open. */
  readonly isMisplacedIn: (parent: string) => boolean;
}

function describeTag(name: string): Tag | undefined {
  if (difficult.has(name) || !/^[a-z][a-z0-9-]*$/.test(name)) return undefined;
  return {
    name,
    isVoid: isVoidElement(name),
    isBlock: blocks.has(name),
    isAlone: alone.has(name),
    isMisplacedIn: (parent) =>
      (items.has(name) && !lists.has(parent)) || (headings.has(name) && headings.has(parent)),
  };
}

const tags = new Map<string, Tag | undefined>();

function findTag(name: string): Tag | undefined {
  let tag = tags.get(name);
  if (!tag && !tags.has(name)) {
    tag = describeTag(name);
    tags.set(name, tag);
  }
  return tag;
}

/** Each attribute is compared with all before it, which would take long for more. */
const mostAttributes = 30;

const tagName = /[a-z][a-z0-9-]*/y;
const attribute = /[ \n\t]+([a-z][a-z0-9_:-]*)(?:="([^"]*)")?(?=[ \n\t/>])/y;

/** Reads tag by tag; each step answers whether the full parser would do the same here. */
class PlainReader {
  readonly root = new HtmlElement('body');
  private parent = this.root;
  private at = 0;
  /** Names of open elements that may not be opened again inside themselves. */
  private readonly open = new Set<string>();

  constructor(private readonly html: string) {}

  read(): boolean {
    const { html } = this;
    while (this.at < html.length) if (!this.readText() || !this.readMarkup()) return false;
    return this.parent === this.root;
  }

  private add(node: HtmlNode): void {
    (this.parent.childNodes as HtmlNode[]).push(node);
    node.parentNode = this.parent;
  }

  private readText(): boolean {
    const start = this.at;
    const next = this.html.indexOf('<', start);
    this.at = next === -1 ? this.html.length : next;
    if (this.at === start) return true;
    const text = this.html.slice(start, this.at);
    this.add(new HtmlText(text.includes('&') ? decodeHTML(text) : text));
    return true;
  }

  private readMarkup(): boolean {
    switch (this.html[this.at + 1]) {
      case undefined:
        return this.at === this.html.length;
      case '/':
        return this.readEndTag();
      case '!':
        return this.readComment();
      default:
        return this.readStartTag();
    }
  }

  private readEndTag(): boolean {
    const { parent } = this;
    const name = parent.localName;
    if (parent === this.root || !this.html.startsWith(`${name}>`, this.at + 2)) return false;
    this.at += name.length + 3;
    this.parent = parent.parentNode!;
    if (this.open.size > 0) this.open.delete(name);
    return true;
  }

  private readComment(): boolean {
    const start = this.at + 4;
    const end = this.html.indexOf('-->', start);
    if (end === -1 || !this.html.startsWith('<!--', this.at)) return false;
    const text = this.html.slice(start, end);
    this.add(new HtmlComment(text));
    this.at = end + 3;
    return !/^-?>|--!>/.test(text);
  }

  private readStartTag(): boolean {
    tagName.lastIndex = this.at + 1;
    const name = tagName.exec(this.html)?.[0];
    const tag = name && findTag(name);
    if (!tag || !this.fits(tag)) return false;
    this.at = tagName.lastIndex;
    const attributes = this.readAttributes();
    if (!attributes) return false;
    const element = new HtmlElement(tag.name, attributes);
    this.add(element);
    if (tag.isVoid) return true;
    this.parent = element;
    if (tag.isAlone) this.open.add(tag.name);
    // A line feed at this place isn't part of the text.
    return tag.name !== 'pre' || !/[\n&]/.test(this.html[this.at] ?? '');
  }

  private fits(tag: Tag): boolean {
    if (tag.isBlock && this.open.has('p')) return false;
    if (tag.isAlone && this.open.has(tag.name)) return false;
    return !tag.isMisplacedIn(this.parent.localName);
  }

  /** Reads the attributes and moves behind the start tag. */
  private readAttributes(): HtmlAttribute[] | undefined {
    const { html } = this;
    const attributes: HtmlAttribute[] = [];
    while (html[this.at] !== '>') {
      if (html.startsWith('/>', this.at)) {
        this.at++;
        break;
      }
      attribute.lastIndex = this.at;
      const match = attribute.exec(html);
      if (!match || attributes.length > mostAttributes) return undefined;
      this.at = attribute.lastIndex;
      const [, name, value = ''] = match as unknown as [string, string, string?];
      for (const present of attributes) if (present.name === name) return undefined;
      attributes.push({ name, value: value.includes('&') ? decodeHTMLAttribute(value) : value });
    }
    this.at++;
    return attributes;
  }
}

/**
 * Reads the orderly HTML that block editors write, more than ten times faster than the full parser
 * and into the same tree. Gives nothing for any text where the two might differ.
 */
export function readPlainHTML(html: string): HtmlElement | undefined {
  if (html.includes('\0')) return undefined;
  const reader = new PlainReader(html.includes('\r') ? html.replace(/\r\n?/g, '\n') : html);
  return reader.read() ? reader.root : undefined;
}
