import { HtmlElement, type HtmlNode, HtmlText } from '@/platform';
import { blockTags, inlineTags } from './tags';
import { createElement, fill, isBlank, isElement } from './tree';

/** What an element may carry and hold. Everything else is unwrapped or moved out, never deleted. */
export interface ElementSchema {
  readonly attributes?: readonly string[];
  /** The class names that stay; "*" keeps them all. */
  readonly classes?: readonly (string | RegExp)[];
  /** Selectors of which each must match something inside. */
  readonly require?: readonly string[];
  /** What may stand inside. "*" allows anything; absent, only text and its formatting. */
  readonly children?: ContentSchema | '*';
}

/** Elements that are allowed, by tag name; "#text" stands for text. */
export type ContentSchema = Readonly<Record<string, ElementSchema>>;

/** What the schema of a raw transform can depend on. */
export interface RawSchemaOptions {
  readonly phrasingContentSchema: ContentSchema;
  readonly isPaste: boolean;
}

const formatting: ContentSchema = {
  a: { attributes: ['href', 'target', 'rel', 'id'] },
  abbr: { attributes: ['title'] },
  bdi: { attributes: ['dir'] },
  bdo: { attributes: ['dir'] },
  br: {},
  cite: {},
  code: {},
  del: { attributes: ['datetime'] },
  dfn: { attributes: ['title'] },
  em: {},
  ins: { attributes: ['datetime'] },
  kbd: {},
  mark: { attributes: ['style'], classes: [/^has-/] },
  q: { attributes: ['cite'] },
  ruby: {},
  rt: {},
  s: {},
  samp: {},
  small: {},
  strong: {},
  sub: {},
  sup: {},
  time: { attributes: ['datetime'] },
  u: {},
  var: {},
  '#text': {},
};

/** What may stand in a text. The site's own content keeps the styles of its own pieces. */
export function getPhrasingContentSchema(isPaste: boolean): ContentSchema {
  return isPaste
    ? formatting
    : { ...formatting, span: { attributes: ['style', 'lang', 'dir', 'id'], classes: ['*'] } };
}

function keptAttributes(element: HtmlElement, { attributes = [], classes = [] }: ElementSchema) {
  return element.attributes.flatMap((attribute) => {
    if (attribute.name !== 'class') return attributes.includes(attribute.name) ? [attribute] : [];
    const names = attribute.value
      .split(/\s+/)
      .filter((name) =>
        classes.some((kept) =>
          typeof kept === 'string' ? kept === '*' || kept === name : kept.test(name),
        ),
      );
    const value = names.filter(Boolean).join(' ');
    return value ? [{ name: 'class', value }] : [];
  });
}

const takesText = (schema: ContentSchema) => '#text' in schema || 'strong' in schema;

/** Whether an element formats no text, or is a link that leads nowhere. */
function saysNothing(element: HtmlElement): boolean {
  const { localName, attributes } = element;
  if (!inlineTags.has(localName) || localName === 'br' || localName === 'img') return false;
  return (localName === 'a' && attributes.length === 0) || isBlank([element]);
}

/** Builds the part of a tree that a schema allows. */
export class SchemaCleaner {
  /** Text and pictures that the schema has no place for. They become blocks after this one. */
  readonly rest: HtmlNode[] = [];

  constructor(private readonly phrasingContentSchema: ContentSchema) {}

  cleanElement(element: HtmlElement, schema: ElementSchema, around: readonly string[] = []) {
    const children =
      schema.children === '*'
        ? element.childNodes.map((node) => node.cloneNode(true))
        : this.clean(element.childNodes, schema.children, [...around, element.localName]);
    return fill(new HtmlElement(element.localName, keptAttributes(element, schema)), children);
  }

  clean(
    nodes: readonly HtmlNode[],
    schema: ContentSchema = this.phrasingContentSchema,
    around: readonly string[] = [],
  ): HtmlNode[] {
    const kept: HtmlNode[] = [];
    let hasText = false;
    let lineEnded = false;
    const keep = (parts: readonly HtmlNode[], isLine = false) => {
      if (!isBlank(parts)) {
        if (hasText && (isLine || lineEnded)) kept.push(createElement('br'));
        hasText = true;
        lineEnded = isLine;
      } else if (isLine) lineEnded = true;
      for (const part of parts) kept.push(part);
    };
    for (const node of nodes) {
      if (!isElement(node)) {
        if (node.nodeType === 8) continue;
        if (takesText(schema)) keep([new HtmlText(node.nodeValue)]);
        else if (!isBlank([node])) this.rest.push(new HtmlText(node.nodeValue));
        continue;
      }
      const { localName } = node;
      const allowed = Object.hasOwn(schema, localName) ? schema[localName] : undefined;
      const isInline = inlineTags.has(localName);
      // Bold within bold says nothing more.
      if (allowed && !(isInline && around.includes(localName))) {
        const element = this.cleanElement(node, allowed, around);
        keep(saysNothing(element) ? [...element.childNodes] : [element]);
      } else if (localName === 'img') {
        const link = node.closest('a')?.cloneNode();
        this.rest.push(link ? fill(link, [node.cloneNode()]) : node.cloneNode());
      } else {
        const isLine = blockTags.has(localName) && takesText(schema);
        keep(this.clean(node.childNodes, schema, around), isLine);
      }
    }
    return kept;
  }
}
