import { type HtmlComment, HtmlElement, type HtmlNode, parseHTML } from '@/platform';
import { scriptToFormat, toFormat } from './format-element';
import { addRun, createPositions, type Run, toPositions } from './runs';
import {
  type FormatList,
  LINE_SEPARATOR,
  OBJECT_REPLACEMENT_CHARACTER,
  type RichTextFormat,
  type RichTextValue,
  removeReservedCharacters,
} from './value';

/** A selection in a tree. Offsets count characters in a text node, children in an element. */
export interface TreeRange {
  readonly startContainer: HtmlNode;
  readonly startOffset: number;
  readonly endContainer: HtmlNode;
  readonly endOffset: number;
}

/** How HTML is read, and has to be written to be read in the same way. */
export interface ReadingOptions {
  /** Name of the elements that are a line each; what stands between them is left out. */
  readonly multilineTag?: string;
  /** Names of the elements inside a line that hold lines of their own. */
  readonly multilineWrapperTags?: readonly string[];
  /**
   * Whether line feeds and tabs in the HTML count; else they are blanks, as a browser shows them.
   */
  readonly preserveWhiteSpace?: boolean;
}

export interface CreateOptions extends ReadingOptions {
  /** Plain text, taken as it is. The other sources are read only without it. */
  readonly text?: string;
  readonly html?: string;
  readonly element?: HtmlElement;
  readonly range?: TreeRange;
  /**
   * Whether the element is an editor's own, with placeholders and padding that aren't part of the
   * text.
   */
  readonly __unstableIsEditableTree?: boolean;
}

/**
 * Elements that hold something else than formatted text, such as a drawing or a table. Each becomes
 * one object, with all that is in it.
 */
const sealedElements = new Set(
  `iframe math noembed noframes noscript select style svg table template textarea title
  xmp`.split(/\s+/),
);

/**
 * Reads a comment that means something to the site, as the end of an excerpt or a page: its name, and what
 * follows that.
 */
export const readSiteMark = ({ nodeValue }: HtmlComment) =>
  /^(more|nextpage|noteaser)(?:\s+([\s\S]*))?$/.exec(nodeValue.trim())?.slice(1);

/**
 * Formats that may stand in one another; what lies deeper becomes one object. Nobody writes that,
 * but posts may hold it.
 */
const deepestNesting = 100;

/**
 * Whether elements of this name never have content. Such an element, as `wbr`, means something
 * although it is empty.
 */
const isVoid = ({ localName }: HtmlElement) => !new HtmlElement(localName).outerHTML.includes('/');

/** Parses HTML. Older callers pass a document first, which isn't needed. */
export const __unstableCreateElement = (_document: unknown, html: string): HtmlElement =>
  parseHTML(html);

/**
 * Makes a value of a plain text, of HTML or of an element; an empty one when there is none of them.
 */
export function create(options: CreateOptions = {}): RichTextValue {
  const { text, html, element } = options;
  if (text && typeof text === 'string')
    return {
      text,
      formats: toPositions([{ end: text.length, formats: undefined }]),
      replacements: createPositions(text.length),
    };
  return new Reader(options).read(html && typeof html === 'string' ? parseHTML(html) : element);
}

class Reader {
  private text = '';
  private readonly runs: Run[] = [];
  private readonly replacements = new Map<number, RichTextFormat | FormatList>();
  private start: number | undefined;
  private end: number | undefined;
  private keepsWhiteSpace: boolean | undefined;

  constructor(private readonly options: CreateOptions) {
    this.keepsWhiteSpace = options.preserveWhiteSpace;
  }

  read(source: HtmlElement | undefined): RichTextValue {
    if (source)
      this.place(source, () => {
        if (this.options.multilineTag) this.readLines(source, undefined, []);
        else this.readContent(source, undefined, []);
      });
    const { text, start, end } = this;
    const replacements = createPositions<RichTextFormat | FormatList>(text.length);
    for (const [index, replacement] of this.replacements) replacements[index] = replacement;
    return {
      text,
      formats: toPositions(this.runs),
      replacements,
      ...(start !== undefined && { start }),
      ...(end !== undefined && { end }),
    };
  }

  /** Reads the lines in an element; `wrappers` are the formats of the lists around a line. */
  private readLines(parent: HtmlElement, formats: FormatList | undefined, wrappers: FormatList) {
    parent.children.forEach((line, index) => {
      if (line.localName !== this.options.multilineTag) return;
      if (index > 0 || wrappers.length > 0)
        this.append(LINE_SEPARATOR, undefined, wrappers.length > 0 ? wrappers : undefined);
      this.place(line, () => this.readContent(line, formats, wrappers));
    });
  }

  private readContent(parent: HtmlElement, formats: FormatList | undefined, wrappers: FormatList) {
    for (const node of parent.childNodes) {
      if (node.nodeType === 3) this.place(node, () => this.append(this.clean(node), formats));
      else if (node.nodeType === 1) this.readElement(node, formats, wrappers);
      else if (readSiteMark(node))
        this.appendObject({ type: '#comment', outerHTML: `<!--${node.nodeValue}-->` }, formats);
    }
  }

  private readElement(element: HtmlElement, formats: FormatList | undefined, wrappers: FormatList) {
    if (element.localName !== 'br' && !this.isForEditing(element)) {
      this.place(element, () => this.readFormat(element, formats, wrappers));
      return;
    }
    this.place(element, () => {});
    if (!this.isForEditing(element)) this.append('\n', formats);
  }

  /**
   * Whether an element is there only for editing: a placeholder, or the line break that gives an
   * empty line its height.
   */
  private isForEditing(element: HtmlElement): boolean {
    if (!this.options.__unstableIsEditableTree) return false;
    if (element.getAttribute('data-rich-text-placeholder')) return true;
    return element.localName === 'br' && !element.getAttribute('data-rich-text-line-break');
  }

  private readFormat(element: HtmlElement, formats: FormatList | undefined, wrappers: FormatList) {
    const { localName } = element;
    if (localName === 'script') return this.appendObject(scriptToFormat(element), formats);
    const format = toFormat(element);
    const depth = (formats?.length ?? 0) + wrappers.length;
    if (format && element.firstChild && (sealedElements.has(localName) || depth > deepestNesting))
      return this.appendObject({ ...format, outerHTML: element.outerHTML }, formats);
    const { multilineTag, multilineWrapperTags } = this.options;
    if (multilineTag && multilineWrapperTags?.includes(localName))
      return this.readLines(element, formats, format ? [...wrappers, format] : wrappers);
    if (!format) return this.readContent(element, formats, wrappers);

    const { keepsWhiteSpace } = this;
    const { length } = this.text;
    this.keepsWhiteSpace ||= localName === 'pre';
    this.readContent(element, formats ? [...formats, format] : [format], wrappers);
    this.keepsWhiteSpace = keepsWhiteSpace;
    const isEmpty = this.text.length === length;
    if (isEmpty && (format.attributes || isVoid(element))) this.appendObject(format, formats);
  }

  private clean({ nodeValue }: { readonly nodeValue: string }): string {
    return removeReservedCharacters(
      this.keepsWhiteSpace ? nodeValue : nodeValue.replace(/[\n\r\t]+/g, ' '),
    );
  }

  private append(
    text: string,
    formats: FormatList | undefined,
    replacement?: RichTextFormat | FormatList,
  ) {
    if (replacement) this.replacements.set(this.text.length, replacement);
    addRun(this.runs, text.length, formats);
    this.text += text;
  }

  private appendObject(format: RichTextFormat, formats: FormatList | undefined) {
    this.append(OBJECT_REPLACEMENT_CHARACTER, formats, format);
  }

  /** Reads a node, and finds the ends of the range that lie in it or beside it. */
  private place(node: HtmlNode, read: () => void): void {
    const { range } = this.options;
    if (!range) {
      read();
      return;
    }
    const { start, end } = this;
    const offset = this.text.length;
    this.start = undefined;
    this.end = undefined;
    read();
    const find = (container: HtmlNode, index: number) => {
      if (node === container)
        return node.nodeType === 3
          ? offset + this.clean({ nodeValue: node.nodeValue.slice(0, index) }).length
          : offset;
      if (node.parentNode !== container) return undefined;
      if (node.parentNode.childNodes[index] === node) return offset;
      return node.parentNode.childNodes[index - 1] === node ? this.text.length : undefined;
    };
    this.start ??= find(range.startContainer, range.startOffset) ?? start;
    this.end ??= find(range.endContainer, range.endOffset) ?? end;
  }
}
