import type { AttributeSchema, AttributeSchemas } from '../blocks/attributes';

type Entry = readonly [name: string, schema: AttributeSchema];

interface AttributeTable {
  readonly all: readonly Entry[];
  /** Those that stand in the opening comment. */
  readonly inComment: readonly Entry[];
  readonly inHtml: readonly Entry[];
}

const tables = new WeakMap<AttributeSchemas, AttributeTable>();

/** A type's attributes sorted by where they are kept; made once per type. */
export function attributeTable(attributes: AttributeSchemas): AttributeTable {
  let table = tables.get(attributes);
  if (!table) {
    const all = Object.entries(attributes);
    table = {
      all,
      inComment: all.filter(([, { source }]) => !source),
      inHtml: all.filter(([, { source }]) => source),
    };
    tables.set(attributes, table);
  }
  return table;
}
