import type { Attributes } from '../blocks/attributes';
import type { BlockType } from '../blocks/block-type';
import { attributeTable } from '../registry/attribute-table';

/**
 * The attributes that a reader can't get back from the HTML or from the type. A list or record is
 * the default only when it is the very same one.
 */
export function getCommentAttributes(
  { attributes: schemas }: Pick<BlockType, 'attributes'>,
  attributes: Attributes,
): Attributes {
  const kept: Record<string, unknown> = {};
  for (const [name, schema] of attributeTable(schemas).inComment) {
    const value = attributes[name];
    if (value !== undefined && !('default' in schema && schema.default === value))
      kept[name] = value;
  }
  return kept;
}

const troublesome = /--|[<>&\\]/;
const codeOf = (character: string) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`;

/** JSON that can stand in an HTML comment, and that careless readers of quotes survive. */
export function serializeAttributes(attributes: Attributes): string {
  const json = JSON.stringify(attributes);
  if (!troublesome.test(json)) return json;
  return (
    json
      .replace(/--/g, '\\u002d\\u002d')
      .replace(/[<>&]/g, codeOf)
      // Escapes are taken in pairs: the backslash before a closing quote may belong to another one.
      .replace(/\\[\\"]/g, (pair) => (pair === '\\"' ? '\\u0022' : pair))
  );
}

/** A block as it stands in a post. */
export function getCommentDelimitedContent(
  blockName: string,
  attributes?: Attributes,
  innerHTML?: string,
): string {
  const name = blockName.startsWith('core/') ? blockName.slice('core/'.length) : blockName;
  let opening = `<!-- qz:${name} `;
  for (const _ in attributes) {
    opening += `${serializeAttributes(attributes)} `;
    break;
  }
  return innerHTML ? `${opening}-->\n${innerHTML}\n<!-- /qz:${name} -->` : `${opening}/-->`;
}
