import { type AttributeSchemas, type Attributes, attributeTable } from './attributes';

/** What a block's opening comment holds beside the attributes that its type declares. */
interface ForeignEntries {
  /** Another type would take them for something else. */
  readonly blockName: string;
  readonly entries: Attributes;
}

/**
 * Where a record of attributes keeps them. Sites' plug-ins note in such entries who may read a block, so
 * they have to go wherever the attributes are copied to. A symbol does, and nobody who lists or compares
 * attributes comes upon it.
 */
const key = Symbol('foreign entries');

type Keeper = Attributes & { readonly [key]?: ForeignEntries };

export function getForeignEntries(blockName: string, attributes: Attributes) {
  const foreign = (attributes as Keeper)[key];
  return foreign?.blockName === blockName ? foreign.entries : undefined;
}

/** The attributes with what `entries` has beside those that the type declares. */
export function withForeignEntries<Own extends Attributes>(
  { name, attributes: schemas }: { readonly name: string; readonly attributes: AttributeSchemas },
  attributes: Own,
  entries: Attributes = {},
): Own {
  const { names } = attributeTable(schemas);
  const foreign = Object.entries(entries).filter(([entry]) => !names.has(entry));
  if (!foreign.length) return attributes;
  return { ...attributes, [key]: { blockName: name, entries: Object.fromEntries(foreign) } };
}
