import { type AttributeSchema, type Attributes, attributeTable } from './attributes';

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

/** Stands before a number that goes through the editor as a text. No character has this code. */
const numberMark = '\uFDD0';

/** By the entries of a comment: the same with such numbers, if there are any. */
const exactEntries = new WeakMap<Attributes, Attributes>();

/**
 * Reads the JSON of a block's comment. Some numbers would be written otherwise than they were, such as
 * one of twenty digits: entries that nobody changes keep them to the letter.
 */
export function readEntries(json: string): Attributes {
  const entries = JSON.parse(json);
  if (/\d{16}|\d[.eE]/.test(json)) {
    const exact = json.replace(/"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g, (token) =>
      token[0] === '"' || String(Number(token)) === token ? token : `"${numberMark}${token}"`,
    );
    if (exact !== json) exactEntries.set(entries, JSON.parse(exact));
  }
  return entries;
}

export const unmarkNumbers = (json: string): string =>
  json.replace(/"\uFDD0(-?\d[\d.eE+-]*)"/g, '$1');

export function getForeignEntries(blockName: string, attributes: Attributes) {
  const foreign = (attributes as Keeper)[key];
  return foreign?.blockName === blockName ? foreign.entries : undefined;
}

/**
 * The attributes with what `entries` has beside those that the type declares. Where it has nothing else, they
 * keep the identical record, by which it is recognised in copies of a block.
 */
export function withForeignEntries<Own extends Attributes>(
  { name, attributes: schema }: { readonly name: string; readonly attributes: AttributeSchema },
  attributes: Own,
  entries: Attributes = {},
): Own {
  const { names } = attributeTable(schema);
  const all = exactEntries.get(entries) ?? entries;
  const foreign = Object.entries(all).filter(([entry]) => !names.has(entry));
  if (!foreign.length) return attributes;
  const isWhole = foreign.length === Object.keys(all).length;
  const kept = isWhole ? all : Object.fromEntries(foreign);
  return { ...attributes, [key]: { blockName: name, entries: kept } };
}
