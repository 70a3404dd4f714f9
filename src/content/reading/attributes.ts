import { applyFilters, type HtmlElement, parseHTML } from '@/platform';
import type { AttributeSchema, AttributeSchemas, Attributes } from '../blocks/attributes';
import type { BlockType } from '../blocks/block-type';
import { normalizeBlockType } from '../blocks/create-block';
import { attributeTable } from '../registry/attribute-table';
import { matcherFromSource } from './matchers';
import { isValidByEnum, isValidByType } from './validity';

/**
 * A block's HTML, taken apart at most once whatever is read from it: the current type and its older
 * forms share most of what they look for.
 */
export class BlockHtml {
  private tree?: HtmlElement;
  private readonly values = new Map<AttributeSchema, unknown>();

  constructor(
    readonly text: string,
    tree?: HtmlElement,
  ) {
    this.tree = tree;
  }

  get root(): HtmlElement {
    this.tree ??= parseHTML(this.text);
    return this.tree;
  }

  /** What stands in the HTML for an attribute, whether or not its type allows it. */
  read(schema: AttributeSchema): unknown {
    const { source, selector, multiline } = schema;
    // Through a tree, text that is no attribute of anything would come back in another form.
    if (source === 'raw' || (source === 'html' && selector === undefined && !multiline))
      return this.text;
    if (!this.values.has(schema)) this.values.set(schema, matcherFromSource(schema)?.(this.root));
    return this.values.get(schema);
  }
}

/** Values that the schema refuses count as missing. */
function accepted(value: unknown, schema: AttributeSchema): unknown {
  const isAccepted =
    value !== undefined && isValidByType(value, schema.type) && isValidByEnum(value, schema.enum);
  return isAccepted ? value : schema.default;
}

const attributeValue = (
  name: string,
  schema: AttributeSchema,
  html: BlockHtml,
  comment: Attributes,
) => accepted(schema.source ? html.read(schema) : comment[name], schema);

export function getBlockAttribute(
  name: string,
  schema: AttributeSchema,
  root: HtmlElement,
  commentAttributes: Attributes | undefined,
  innerHTML: string,
): unknown {
  return attributeValue(name, schema, new BlockHtml(innerHTML, root), commentAttributes ?? {});
}

declare module '@/platform/hooks' {
  interface HookTypes {
    /** For the attributes of every block that is read, with its HTML and what its comment says. */
    'blocks.getBlockAttributes': (
      attributes: Attributes,
      type: BlockType,
      html: string,
      comment: Attributes,
    ) => Attributes;
  }
}

export function readAttributes(type: BlockType, html: BlockHtml, comment: Attributes): Attributes {
  const attributes: Record<string, unknown> = {};
  for (const [name, schema] of attributeTable(type.attributes).all) {
    const value = attributeValue(name, schema, html, comment);
    if (value !== undefined) attributes[name] = value;
  }
  return applyFilters('blocks.getBlockAttributes', attributes, type, html.text, comment);
}

/** What was stored, as it stands: the comment's attributes and those of the HTML, no defaults. */
export function readStored(
  schemas: AttributeSchemas,
  html: BlockHtml,
  comment: Attributes,
): Attributes {
  const attributes: Record<string, unknown> = { ...comment };
  for (const [name, schema] of attributeTable(schemas).inHtml) {
    const value = html.read(schema);
    if (value !== undefined) attributes[name] = value;
  }
  return attributes;
}

/** All attributes of a stored block: from its comment, its HTML, and the type's defaults. */
export function getBlockAttributes(
  nameOrType: string | BlockType,
  innerHTML: string,
  commentAttributes: Attributes = {},
): Attributes {
  const type = normalizeBlockType(nameOrType);
  return type ? readAttributes(type, new BlockHtml(innerHTML), commentAttributes) : {};
}

export function parseWithAttributeSchema(
  htmlOrElement: string | HtmlElement,
  schema: AttributeSchema,
): unknown {
  const root = typeof htmlOrElement === 'string' ? parseHTML(htmlOrElement) : htmlOrElement;
  return matcherFromSource(schema)?.(root);
}
