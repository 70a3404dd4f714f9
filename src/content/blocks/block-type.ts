import type { ReactNode } from 'react';
import type { Attributes, Block, Template } from './block';

export type AttributeType =
  'string' | 'boolean' | 'object' | 'null' | 'array' | 'integer' | 'number';

/** Where and how a block's attribute is kept. Without a `source` it stands in the opening comment. */
export interface AttributeSchema {
  readonly type?: AttributeType | readonly AttributeType[];
  readonly default?: unknown;
  readonly enum?: readonly unknown[];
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
  readonly query?: AttributeSchemas;
  readonly __experimentalRole?: 'content';
  readonly __unstablePreserveWhiteSpace?: boolean;
  readonly [extra: string]: unknown;
}
export type AttributeSchemas = Readonly<Record<string, AttributeSchema>>;

export type Supports = Readonly<Record<string, any>>;

export interface SaveProps {
  readonly attributes: Attributes;
  readonly innerBlocks: readonly Block[];
}
export type Save = (props: SaveProps) => ReactNode;

export type Migrated = Attributes | readonly [Attributes, readonly Block[]];

/** An older saved form of a block type. */
export interface DeprecatedForm {
  readonly attributes?: AttributeSchemas;
  /** Of this form alone; absent means none. */
  readonly supports?: Supports;
  readonly save: Save;
  readonly migrate?: (attributes: Attributes, innerBlocks: readonly Block[]) => Migrated;
  /**
   * Offers the form to blocks that the current save reproduces too. Gets the comment's attributes
   * as they stand and those read from the HTML, no defaults filled in.
   */
  readonly isEligible?: (
    attributes: Attributes,
    innerBlocks: readonly Block[],
    block: Block,
  ) => boolean;
}

export interface BlockStyle {
  readonly name: string;
  readonly label: string;
  readonly isDefault?: boolean;
}

export type VariationScope = 'inserter' | 'block' | 'transform';

export interface BlockVariation {
  readonly name: string;
  readonly title?: string;
  readonly description?: string;
  readonly icon?: any;
  readonly category?: string;
  readonly keywords?: readonly string[];
  readonly attributes?: Attributes;
  readonly innerBlocks?: Template;
  readonly example?: unknown;
  readonly scope?: readonly VariationScope[];
  readonly isDefault?: boolean;
  /** A test, or the names of the attributes that must be equal. */
  readonly isActive?:
    | readonly string[]
    | ((attributes: Attributes, variationAttributes: Attributes) => boolean);
  readonly [extra: string]: unknown;
}

/** One way to make this type from something else, or something else from it. */
export interface BlockTransform {
  readonly type: 'block' | 'enter' | 'files' | 'prefix' | 'raw' | 'shortcode';
  /** Lower goes first; 10 when absent. */
  readonly priority?: number;
  /** The other types; "*" stands for any. */
  readonly blocks?: readonly string[];
  readonly isMultiBlock?: boolean;
  readonly isMatch?: (...args: any[]) => boolean;
  readonly transform?: (...args: any[]) => any;
  /** Gets whole blocks in place of their attributes. */
  readonly __experimentalConvert?: (blocks: any) => Block | readonly Block[];
  readonly regExp?: RegExp;
  readonly prefix?: string;
  readonly tag?: string | readonly string[];
  readonly attributes?: Readonly<Record<string, unknown>>;
  readonly selector?: string;
  readonly schema?: unknown;
  readonly [extra: string]: unknown;
}

export interface BlockTransforms {
  readonly from?: readonly BlockTransform[];
  readonly to?: readonly BlockTransform[];
  readonly supportedMobileTransforms?: readonly string[];
  readonly ungroup?: (attributes: Attributes, innerBlocks: readonly Block[]) => readonly Block[];
}

/** The declarative half of a block type. Texts are in the source language of `textdomain`. */
export interface BlockMetadata {
  readonly name: string;
  readonly apiVersion?: number;
  readonly title: string;
  readonly category?: string;
  readonly parent?: readonly string[];
  readonly ancestor?: readonly string[];
  readonly icon?: any;
  readonly description?: string;
  readonly keywords?: readonly string[];
  readonly textdomain?: string;
  readonly attributes?: AttributeSchemas;
  readonly providesContext?: Readonly<Record<string, string>>;
  readonly usesContext?: readonly string[];
  readonly selectors?: Readonly<Record<string, unknown>>;
  readonly supports?: Supports;
  readonly styles?: readonly BlockStyle[];
  readonly example?: unknown;
  readonly variations?: readonly BlockVariation[];
}

/** The other half, in code. A field given here replaces the metadata's. */
export interface BlockSettings extends Partial<Omit<BlockMetadata, 'name' | 'textdomain'>> {
  /** The view of the block; a type without one still reads and writes its content. */
  readonly edit?: any;
  readonly save?: Save;
  readonly transforms?: BlockTransforms;
  readonly deprecated?: readonly DeprecatedForm[];
  readonly merge?: (attributes: Attributes, attributesToMerge: Attributes) => Attributes;
  readonly getEditWrapperProps?: (attributes: Attributes) => Readonly<Record<string, unknown>>;
  readonly __experimentalLabel?: (
    attributes: Attributes,
    options: { readonly context: string },
  ) => string | undefined;
  readonly [extra: string]: any;
}

/** A registered kind of block. */
export interface BlockType extends BlockSettings {
  readonly name: string;
  readonly title: string;
  readonly icon: any;
  readonly keywords: readonly string[];
  readonly attributes: AttributeSchemas;
  readonly providesContext: Readonly<Record<string, string>>;
  readonly usesContext: readonly string[];
  readonly selectors: Readonly<Record<string, unknown>>;
  readonly supports: Supports;
  readonly styles: readonly BlockStyle[];
  readonly variations: readonly BlockVariation[];
  readonly save: Save;
}

/** A block type as its folder in the block library gives it, without its view. */
export interface BlockDefinition {
  readonly name: string;
  readonly metadata: BlockMetadata;
  readonly settings: BlockSettings;
}
