/** What a block of any type keeps. `AttributesOf` gives the record of a certain type. */
export type Attributes = Readonly<Record<string, any>>;

/** The types of values that a definition can name, and what they are in the code. */
interface ValueTypes {
  readonly string: string;
  readonly boolean: boolean;
  readonly object: Readonly<Record<string, any>>;
  readonly null: null;
  readonly array: readonly any[];
  readonly integer: number;
  readonly number: number;
}
export type AttributeType = keyof ValueTypes;

/** Where and how a block's attribute is kept. Without a `source` it stands in the opening comment. */
export interface BlockAttributeDefinition {
  readonly type?: AttributeType | readonly AttributeType[];
  readonly default?: unknown;
  readonly enum?: readonly unknown[];
  /** That of each item in a list. Reading checks neither this nor `minimum` and `maximum`. */
  readonly items?: Pick<BlockAttributeDefinition, 'type' | 'items'>;
  readonly minimum?: number;
  readonly maximum?: number;
  readonly source?:
    | 'attribute'
    | 'property'
    | 'html'
    | 'text'
    | 'children'
    | 'node'
    | 'tag'
    | 'query'
    | 'raw';
  readonly selector?: string;
  readonly attribute?: string;
  readonly property?: string;
  readonly multiline?: string;
  readonly query?: AttributeSchema;
  readonly __experimentalRole?: 'content';
  readonly __unstableMultilineWrapperTags?: readonly string[];
  readonly __unstablePreserveWhiteSpace?: boolean;
}
/** The attributes of a block type, by their names. */
export type AttributeSchema = Readonly<Record<string, BlockAttributeDefinition>>;

type ValueOf<Definition> = Definition extends { readonly enum: readonly (infer Value)[] }
  ? Value
  : Definition extends { readonly query: infer Query }
    ? readonly Partial<AttributesOf<Query>>[]
    : Definition extends { readonly type: 'array'; readonly items: infer Item }
      ? readonly ValueOf<Item>[]
      : Definition extends { readonly type: infer Type }
        ? ValueTypes[Extract<Type extends readonly (infer Each)[] ? Each : Type, AttributeType>]
        : Definition extends { readonly source: 'attribute' | 'html' | 'raw' | 'tag' | 'text' }
          ? string
          : any;

type WithDefault<Schema> = {
  [Name in keyof Schema]: Schema[Name] extends { readonly default: unknown } ? Name : never;
}[keyof Schema];

/**
 * What a block of a certain type keeps, worked out from the schema by which it is read:
 *
 *     const metadata = {
 *       name: 'core/heading',
 *       attributes: { level: { type: 'number', default: 2 }, textAlign: { type: 'string' } },
 *     } satisfies BlockMetadata;
 *     type HeadingAttributes = AttributesOf<typeof metadata.attributes>;
 *     // { readonly level: number; readonly textAlign?: string }
 *
 * It holds because reading refuses a value of another type. `BlockDefinition`, `Save`, `Block` and
 * the like take such a record in angle brackets; without one they are those of any type. What the
 * block supports add (`align`, `style` …) is no part of it.
 */
export type AttributesOf<Schema> = {
  readonly [Name in WithDefault<Schema>]: ValueOf<Schema[Name]>;
} & {
  readonly [Name in Exclude<keyof Schema, WithDefault<Schema>>]?: ValueOf<Schema[Name]>;
};

const typeTests: Readonly<Record<string, (value: unknown) => boolean>> = {
  string: (value) => typeof value === 'string',
  boolean: (value) => typeof value === 'boolean',
  object: (value) => typeof value === 'object' && value !== null && !Array.isArray(value),
  null: (value) => value === null,
  array: Array.isArray,
  // Old posts hold fractions where whole numbers were declared.
  integer: (value) => typeof value === 'number',
  number: (value) => typeof value === 'number',
};

/** Whether a value has the type that a definition names. An unknown type accepts everything. */
export const isOfType = (value: unknown, type: string): boolean => typeTests[type]?.(value) ?? true;

export const isOfTypes = (value: unknown, types: readonly string[]): boolean =>
  types.some((type) => isOfType(value, type));

export function isValidByType(value: unknown, type: BlockAttributeDefinition['type']): boolean {
  if (type === undefined) return true;
  return typeof type === 'string' ? isOfType(value, type) : isOfTypes(value, type);
}

export const isValidByEnum = (value: unknown, allowed: BlockAttributeDefinition['enum']): boolean =>
  !Array.isArray(allowed) || allowed.includes(value);

type Entry = readonly [name: string, definition: BlockAttributeDefinition];

interface AttributeTable {
  readonly names: ReadonlySet<string>;
  readonly all: readonly Entry[];
  /** The attributes that stand in the opening comment. */
  readonly inComment: readonly Entry[];
  readonly inHtml: readonly Entry[];
}

const tables = new WeakMap<AttributeSchema, AttributeTable>();

/** A type's attributes sorted by where they are kept; made once per type. */
export function attributeTable(attributes: AttributeSchema): AttributeTable {
  let table = tables.get(attributes);
  if (!table) {
    const all = Object.entries(attributes);
    table = {
      names: new Set(Object.keys(attributes)),
      all,
      inComment: all.filter(([, { source }]) => !source),
      inHtml: all.filter(([, { source }]) => source),
    };
    tables.set(attributes, table);
  }
  return table;
}
