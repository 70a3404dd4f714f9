import type { ComponentType, ReactElement, ReactNode } from 'react';
import { __, attempt, htmlToText, sprintf } from '@/platform';
import type { BlockTransforms } from '../transforms/transform';
import type { AttributeSchema, Attributes } from './attributes';
import type { Block, Template } from './block';
import type { KeptFiles } from './kept-files';

/** A name, a component, or an element: most often a glyph of the icon set. */
export type IconSource = string | ComponentType<any> | ReactElement<any> | null;

export interface IconRecord {
  readonly src?: IconSource;
  readonly foreground?: string;
  readonly background?: string;
}

/** What a type declares for its features: settings of the block supports and of plug-ins. */
export type BlockSupports = Readonly<Record<string, any>>;

export interface SaveProps<Own = Attributes> {
  readonly attributes: Own;
  readonly innerBlocks: readonly Block[];
}
export type Save<Own = Attributes> = (props: SaveProps<Own>) => ReactNode;

/** The attributes as the newer form has them, alone or with the inner blocks. */
export type Migrated = Attributes | readonly [Attributes, readonly Block[]];

// In the following, functions that get a block's attributes are written as methods: so the
// compiler takes a record for one type where those of any type are expected.

/** An older saved form of a block type. */
export interface BlockDeprecation<Old = Attributes> {
  readonly attributes?: AttributeSchema;
  /** The supports of this form alone; absent means none. */
  readonly supports?: BlockSupports;
  save(props: SaveProps<Old>): ReactNode;
  migrate?(attributes: Old, innerBlocks: readonly Block[]): Migrated;
  /**
   * Whether the form is to change a block that the current save reproduces, too. Gets the comment's
   * attributes as they stand and those read from the HTML, no defaults filled in.
   */
  isEligible?(attributes: Partial<Old>, innerBlocks: readonly Block[], block: Block): boolean;
}

export interface BlockStyle {
  readonly name: string;
  readonly label: string;
  readonly isDefault?: boolean;
}

export type VariationScope = 'inserter' | 'block' | 'transform';

export interface BlockVariation<Own = Attributes> {
  readonly name: string;
  readonly title?: string;
  readonly description?: string;
  readonly icon?: IconSource | IconRecord;
  readonly category?: string;
  readonly keywords?: readonly string[];
  readonly attributes?: Partial<Own>;
  readonly innerBlocks?: Template;
  readonly example?: unknown;
  readonly scope?: readonly VariationScope[];
  readonly isDefault?: boolean;
  /**
   * Tells whether a block is of this variation: a test, or the names of the attributes that must be
   * equal.
   */
  readonly isActive?:
    | readonly string[]
    | ((attributes: Attributes, variationAttributes: Attributes) => boolean);
  /** The addresses that a variation of the embed is for. */
  readonly patterns?: readonly RegExp[];
}

/** The declarative half of a block type. Texts are in the source language of `textdomain`. */
export interface BlockMetadata {
  readonly name: string;
  readonly apiVersion?: number;
  readonly title: string;
  /** The slug of one of the block categories, such as "text". */
  readonly category?: string;
  readonly parent?: readonly string[];
  readonly ancestor?: readonly string[];
  readonly icon?: IconSource | IconRecord;
  readonly description?: string;
  readonly keywords?: readonly string[];
  readonly textdomain?: string;
  readonly attributes?: AttributeSchema;
  readonly providesContext?: Readonly<Record<string, string>>;
  readonly usesContext?: readonly string[];
  readonly selectors?: Readonly<Record<string, unknown>>;
  readonly supports?: BlockSupports;
  readonly styles?: readonly BlockStyle[];
  readonly example?: unknown;
  readonly variations?: readonly BlockVariation[];
}

/** The half of a block type that needs code. A field given here replaces the metadata's. */
export interface BlockSettings<Own = Attributes>
  extends Partial<Omit<BlockMetadata, 'name' | 'textdomain'>> {
  /** The view of the block; a type without one still reads and writes its content. */
  readonly edit?: ComponentType<any>;
  readonly transforms?: BlockTransforms<Own>;
  readonly deprecated?: readonly BlockDeprecation[];
  /** How the type keeps pictures, films or other files; absent for types that have none. */
  readonly files?: KeptFiles<Own>;
  save?(props: SaveProps<Own>): ReactNode;
  /**
   * For types whose comment tells of the blocks inside: what it has to say once the block isn't written
   * as it was read.
   */
  describeInnerBlocks?(attributes: Own, innerBlocks: readonly Block[]): Partial<Own>;
  /** Joins two blocks: gives what changes in the first. */
  merge?(attributes: Own, attributesToMerge: Own): Partial<Own>;
  getEditWrapperProps?(attributes: Own): Readonly<Record<string, unknown>>;
  __experimentalLabel?(attributes: Own, options: { readonly context: string }): string | undefined;
}

/** A registered kind of block. */
export interface BlockType extends BlockSettings {
  readonly name: string;
  readonly title: string;
  readonly icon: IconRecord;
  readonly keywords: readonly string[];
  readonly attributes: AttributeSchema;
  readonly providesContext: Readonly<Record<string, string>>;
  readonly usesContext: readonly string[];
  readonly selectors: Readonly<Record<string, unknown>>;
  readonly supports: BlockSupports;
  readonly styles: readonly BlockStyle[];
  readonly variations: readonly BlockVariation[];
  save(props: SaveProps): ReactNode;
}

/** A block type as its folder gives it, without its view. */
export interface BlockDefinition<Own = Attributes> {
  readonly name: string;
  readonly metadata: BlockMetadata;
  readonly settings: BlockSettings<Own>;
}

/** Stands for the default block glyph, which views draw. */
export const BLOCK_ICON_DEFAULT = { src: 'block-default' };

const isElement = (icon: object) => '$$typeof' in icon;

/** A block type's icon, in whatever form it was given, as a record. */
export function normalizeIconObject(icon: unknown): IconRecord {
  if (!icon) return BLOCK_ICON_DEFAULT;
  const isRecord = typeof icon === 'object' && !isElement(icon);
  return isRecord ? (icon as IconRecord) : { src: icon as IconSource };
}

const noProps: Readonly<Record<string, any>> = {};

/** What a type wants of the view around a block. */
export const getEditWrapperProps = (type: BlockType | undefined, attributes: Attributes) =>
  attempt(() => type?.getEditWrapperProps?.(attributes)) ?? noProps;

/** What a block is called: the text that its type makes of its content, else the type's title. */
export function getBlockLabel(type: BlockType, attributes: Attributes, context = 'visual'): string {
  const label = attempt(() => type.__experimentalLabel?.(attributes, { context }));
  return label ? htmlToText(label) : type.title;
}

/** The spoken name of a block. `position` counts from 1 among its siblings. */
export function getAccessibleBlockLabel(
  type: BlockType,
  attributes: Attributes,
  position?: number,
  direction: 'vertical' | 'horizontal' = 'vertical',
): string {
  const { title } = type;
  const label = getBlockLabel(type, attributes, 'accessibility');
  const content = label === title ? '' : label;
  if (position === undefined)
    return content
      ? sprintf(__('%1$s Block. %2$s'), title, content)
      : sprintf(__('%s Block'), title);
  if (direction === 'vertical')
    return content
      ? sprintf(__('%1$s Block. Row %2$d. %3$s'), title, position, content)
      : sprintf(__('%1$s Block. Row %2$d'), title, position);
  return content
    ? sprintf(__('%1$s Block. Column %2$d. %3$s'), title, position, content)
    : sprintf(__('%1$s Block. Column %2$d'), title, position);
}
