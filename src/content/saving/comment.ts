import { type Attributes, attributeTable } from '../blocks/attributes';
import type { BlockType } from '../blocks/block-type';
import { getForeignEntries, unmarkNumbers } from '../blocks/foreign-entries';

/**
 * What the opening comment says. Attributes that stand in the HTML or have their default are left out. A
 * list or record is the default only when it is the identical one.
 */
export function getCommentAttributes(
  { name: blockName, attributes: schema }: Pick<BlockType, 'name' | 'attributes'>,
  attributes: Attributes,
): Attributes {
  const kept: Record<string, unknown> = {};
  for (const [name, definition] of attributeTable(schema).inComment) {
    const value = attributes[name];
    if (value !== undefined && !('default' in definition && definition.default === value))
      kept[name] = value;
  }
  return { ...kept, ...getForeignEntries(blockName, attributes) };
}

const troublesome = /--|[<>&\\\uFDD0]/;
const codeOf = (character: string) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`;

/**
 * Writes attributes as JSON that can stand in an HTML comment. Quotes in texts are hidden from
 * readers that count them.
 */
export function serializeAttributes(attributes: Attributes): string {
  const json = JSON.stringify(attributes);
  if (!troublesome.test(json)) return json;
  return (
    unmarkNumbers(json)
      .replace(/--/g, '\\u002d\\u002d')
      .replace(/[<>&]/g, codeOf)
      // This also finds `\\\\`, whose second backslash would else be taken for that of a quote
      // behind it.
      .replace(/\\[\\"]/g, (pair) => (pair === '\\"' ? '\\u0022' : pair))
  );
}

/** Writes a block as it stands in a post, with its delimiters. */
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
