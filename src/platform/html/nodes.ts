import { matches, selectAll, selectFirst, walk } from './select';
import { serializeNodes } from './serialize';

export interface HtmlAttribute {
  /** The name, in lower case on HTML elements; with its prefix where it has one ("xlink:href"). */
  readonly name: string;
  readonly value: string;
}

export type HtmlNode = HtmlElement | HtmlText | HtmlComment;

const htmlNamespace = 'http://www.w3.org/1999/xhtml';

const noAttributes: readonly HtmlAttribute[] = [];
const upperCaseNames = new Map<string, string>();

abstract class TreeNode {
  parentNode: HtmlElement | null = null;
  /** The place among the siblings when it was last asked for. */
  private place = 0;

  get nextSibling(): HtmlNode | null {
    return this.parentNode?.childNodes[this.index() + 1] ?? null;
  }

  get previousSibling(): HtmlNode | null {
    return this.parentNode?.childNodes[this.index() - 1] ?? null;
  }

  remove(): void {
    if (!this.parentNode) return;
    (this.parentNode.childNodes as HtmlNode[]).splice(this.index(), 1);
    this.parentNode = null;
  }

  /** Puts nodes in the place of this one; a text among them becomes a text node. */
  replaceWith(...nodes: readonly (HtmlNode | string)[]): void {
    const { parentNode, nextSibling } = this;
    this.remove();
    for (const node of nodes) parentNode?.insertBefore(node, nextSibling);
  }

  /**
   * The place among the siblings. They are counted again only when one has moved, so a walk over
   * them stays linear.
   */
  private index(): number {
    const siblings = this.parentNode!.childNodes as readonly TreeNode[];
    if (siblings[this.place] !== this)
      siblings.forEach((sibling, place) => {
        sibling.place = place;
      });
    return this.place;
  }
}

export class HtmlText extends TreeNode {
  constructor(public nodeValue: string) {
    super();
  }

  get nodeType(): 3 {
    return 3;
  }

  get nodeName(): string {
    return '#text';
  }

  get textContent(): string {
    return this.nodeValue;
  }

  cloneNode(): HtmlText {
    return new HtmlText(this.nodeValue);
  }
}

export class HtmlComment extends TreeNode {
  constructor(public nodeValue: string) {
    super();
  }

  get nodeType(): 8 {
    return 8;
  }

  get nodeName(): string {
    return '#comment';
  }

  get textContent(): string {
    return this.nodeValue;
  }

  cloneNode(): HtmlComment {
    return new HtmlComment(this.nodeValue);
  }
}

export class HtmlElement extends TreeNode {
  /** Changed only through the methods. What a `template` contains stands here too. */
  readonly childNodes: readonly HtmlNode[] = [];

  constructor(
    /** The name in lower case, except for some drawing elements ("linearGradient"). */
    readonly localName: string,
    public attributes: readonly HtmlAttribute[] = noAttributes,
    readonly namespaceURI: string = htmlNamespace,
  ) {
    super();
  }

  get nodeType(): 1 {
    return 1;
  }

  /** The name in upper case, except for drawing and formula elements. */
  get nodeName(): string {
    if (this.namespaceURI !== htmlNamespace) return this.localName;
    let name = upperCaseNames.get(this.localName);
    if (name === undefined) {
      name = this.localName.toUpperCase();
      upperCaseNames.set(this.localName, name);
    }
    return name;
  }

  get nodeValue(): null {
    return null;
  }

  get children(): readonly HtmlElement[] {
    return this.childNodes.filter((node) => node.nodeType === 1);
  }

  get firstChild(): HtmlNode | null {
    return this.childNodes[0] ?? null;
  }

  get lastChild(): HtmlNode | null {
    return this.childNodes[this.childNodes.length - 1] ?? null;
  }

  getAttribute(name: string): string | null {
    for (const attribute of this.attributes) if (attribute.name === name) return attribute.value;
    return null;
  }

  hasAttribute(name: string): boolean {
    return this.getAttribute(name) !== null;
  }

  /** An attribute that is already there keeps its place. */
  setAttribute(name: string, value: string): void {
    const attribute = { name, value };
    this.attributes = this.hasAttribute(name)
      ? this.attributes.map((present) => (present.name === name ? attribute : present))
      : [...this.attributes, attribute];
  }

  removeAttribute(name: string): void {
    this.attributes = this.attributes.filter((attribute) => attribute.name !== name);
  }

  /** Moves the child before `next`, or to the end without `next`; a text becomes a text node. */
  insertBefore(child: HtmlNode | string, next: HtmlNode | null): void {
    const node = typeof child === 'string' ? new HtmlText(child) : child;
    node.remove();
    const siblings = this.childNodes as HtmlNode[];
    if (next) siblings.splice(siblings.indexOf(next), 0, node);
    else siblings.push(node);
    node.parentNode = this;
  }

  append(...nodes: readonly (HtmlNode | string)[]): void {
    for (const node of nodes) this.insertBefore(node, null);
  }

  replaceChildren(...nodes: readonly (HtmlNode | string)[]): void {
    for (const node of this.childNodes) node.parentNode = null;
    (this.childNodes as HtmlNode[]).length = 0;
    this.append(...nodes);
  }

  get textContent(): string {
    let text = '';
    walk(this, (node) => {
      if (node.nodeType === 3) text += node.nodeValue;
    });
    return text;
  }

  get innerHTML(): string {
    return serializeNodes(this.childNodes);
  }

  get outerHTML(): string {
    return serializeNodes([this]);
  }

  /** The first descendant in document order. */
  querySelector(selector: string): HtmlElement | null {
    return selectFirst(this, selector);
  }

  querySelectorAll(selector: string): HtmlElement[] {
    return selectAll(this, selector);
  }

  getElementsByTagName(name: string): HtmlElement[] {
    return selectAll(this, name.toLowerCase());
  }

  matches(selector: string): boolean {
    return matches(this, selector);
  }

  /** This element or the nearest one around it that the selector matches. */
  closest(selector: string): HtmlElement | null {
    let element: HtmlElement | null = this;
    while (element && !element.matches(selector)) element = element.parentNode;
    return element;
  }

  cloneNode(deep = false): HtmlElement {
    const clone = new HtmlElement(this.localName, this.attributes, this.namespaceURI);
    if (deep) for (const node of this.childNodes) clone.append(node.cloneNode(true));
    return clone;
  }
}
