import type { HtmlElement } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import type { ContentSchema, RawSchemaOptions } from '../paste/schema';

/**
 * What a transform has made; nothing when the source turns out not to be what the transform is for.
 */
export type Made = Block | readonly Block[] | null | undefined | false;

interface AnyTransform {
  /** A transform with a lower number is tried first; 10 when absent. */
  readonly priority?: number;
  /** Whether the transform makes something of several blocks at once. */
  readonly isMultiBlock?: boolean;
}

/** Makes blocks of one other block. */
interface SingleBlockTransform<Source> extends AnyTransform {
  readonly type: 'block';
  readonly isMultiBlock?: false;
  /** Names of the other types; "*" stands for any. */
  readonly blocks: readonly string[];
  isMatch?(attributes: Source, block: Block): boolean;
  transform?(attributes: Source, innerBlocks: readonly Block[]): Made;
  /** Takes the place of `transform` and gets the whole block. */
  __experimentalConvert?(block: Block): Made;
}

/** Makes blocks of several at once, or of a single one, which comes as a list, too. */
interface MultiBlockTransform<Source> extends AnyTransform {
  readonly type: 'block';
  readonly isMultiBlock: true;
  readonly blocks: readonly string[];
  isMatch?(attributes: readonly Source[], blocks: readonly Block[]): boolean;
  transform?(attributes: readonly Source[], innerBlocks: readonly (readonly Block[])[]): Made;
  __experimentalConvert?(blocks: readonly Block[]): Made;
}

/** Makes a block of a paragraph's whole text when Enter is pressed in it. */
interface EnterTransform extends AnyTransform {
  readonly type: 'enter';
  readonly regExp: RegExp;
  transform(text: { readonly content: string }): Block;
}

/** Makes a block of a paragraph that begins with a prefix and a blank. Phones don't ask for these. */
interface PrefixTransform extends AnyTransform {
  readonly type: 'prefix';
  readonly prefix: string;
  /** Makes the block; gets the text behind the prefix. */
  transform(content: string): Block;
}

interface FilesTransform extends AnyTransform {
  readonly type: 'files';
  isMatch?(files: readonly File[]): boolean;
  transform(files: readonly File[]): Made;
}

/** Makes blocks of a piece of HTML that somebody pastes. */
interface RawTransform extends AnyTransform {
  readonly type: 'raw';
  isMatch?(element: HtmlElement): boolean;
  /**
   * Selects the elements that the transform is for, when there is no `isMatch`. Without both, these
   * are the elements of the schema.
   */
  readonly selector?: string;
  /** What of the element may stay. */
  readonly schema?: ContentSchema | ((options: RawSchemaOptions) => ContentSchema);
  /**
   * Makes the blocks. When absent, the type's attributes are read from the element as from a stored
   * post.
   */
  transform?(element: HtmlElement): Made;
}

export interface ShortcodeAttributes {
  /** The values that have a name, by that name in lower case. */
  readonly named: Readonly<Record<string, string>>;
  /** The values without a name, in order. */
  readonly numeric: readonly string[];
}

interface Shortcode {
  readonly tag: string;
  readonly attrs: ShortcodeAttributes;
  /** The HTML between the opening and the closing tag; absent without a closing tag. */
  readonly content?: string;
}

export interface ShortcodeMatch {
  readonly shortcode: Shortcode;
  /** The whole shortcode as it stands in the text. */
  readonly content: string;
  readonly index: number;
}

type ShortcodeReader = (attributes: ShortcodeAttributes, match: ShortcodeMatch) => unknown;

interface ShortcodeTransform extends AnyTransform {
  readonly type: 'shortcode';
  readonly tag: string | readonly string[];
  isMatch?(attributes: ShortcodeAttributes): boolean;
  transform?(attributes: ShortcodeAttributes, match: ShortcodeMatch): Made;
  /** What reads each attribute when there is no `transform`. */
  readonly attributes?: Readonly<
    Record<string, ShortcodeReader | { readonly shortcode?: ShortcodeReader }>
  >;
}

/** One way to make blocks of something else. `Source` are the attributes of the other blocks. */
export type BlockTransform<Source = Attributes> =
  | SingleBlockTransform<Source>
  | MultiBlockTransform<Source>
  | EnterTransform
  | PrefixTransform
  | FilesTransform
  | RawTransform
  | ShortcodeTransform;

export interface BlockTransforms<Own = Attributes> {
  /** What can become this type. */
  readonly from?: readonly BlockTransform[];
  /** What this type can become. */
  readonly to?: readonly BlockTransform<Own>[];
  readonly supportedMobileTransforms?: readonly string[];
  ungroup?(attributes: Own, innerBlocks: readonly Block[]): readonly Block[];
}
