import {
  type Attributes,
  type Block,
  type BlockAttributeDefinition,
  type BlockType,
  getBlockSupport,
  getEditWrapperProps,
} from '@/content';
import { type BlockStyleObject, getAtPath, setImmutably } from '@/document';
import type { BlockLayout } from './layout';

/**
 * What the supports keep in a block beside its own attributes, and the lock that any block may have.
 * Which of them there are, the type says under `supports`. Colours, gradients, fonts and sizes are
 * presets, by slug; values of the block's own stand in `style`.
 */
export interface SupportAttributes {
  readonly align?: string;
  /** The id of the block's root element. */
  readonly anchor?: string | null;
  readonly ariaLabel?: string;
  readonly className?: string;
  readonly backgroundColor?: string;
  readonly textColor?: string;
  readonly borderColor?: string;
  readonly gradient?: string;
  readonly fontFamily?: string;
  readonly fontSize?: string;
  readonly style?: BlockStyleObject;
  readonly layout?: BlockLayout;
  readonly lock?: { readonly move?: boolean; readonly remove?: boolean };
}

/** The properties of a saved root element: the save's own record, completed in place. */
export interface RootProps {
  className?: string;
  id?: string | null;
  style?: Record<string, string | number>;
  [property: string]: unknown;
}

export type AddProps = (
  props: RootProps,
  type: BlockType,
  attributes: SupportAttributes,
) => RootProps;

/**
 * What a support does without a view. Each callback has the namespace under which it is found on
 * its hook.
 */
export interface BlockSupport {
  /**
   * For the hook "blocks.registerBlockType": the attributes that a type gains, and its wrapper in
   * the editor. Older saved forms pass here too, each with its own supports.
   */
  readonly registration?: Readonly<Record<string, (type: BlockType, name: string) => BlockType>>;
  /** For the hook "blocks.getSaveContent.extraProps". */
  readonly saveProps?: Readonly<Record<string, AddProps>>;
  /** For the hook "blocks.switchToBlockType.transformedBlock". */
  readonly transforms?: Readonly<
    Record<
      string,
      (result: Block, source: readonly Block[], index: number, results: readonly Block[]) => Block
    >
  >;
}

type DeclareAttribute = (
  type: BlockType,
  name: string,
  definition: BlockAttributeDefinition,
) => BlockType;

const withAttribute: DeclareAttribute = (type, name, definition) => ({
  ...type,
  attributes: { ...type.attributes, [name]: definition },
});

/** Declares an attribute unless the type has one of its own under the name. */
export const declareAttribute: DeclareAttribute = (type, name, definition) =>
  type.attributes[name] ? type : withAttribute(type, name, definition);

/**
 * Declares an attribute like `declareAttribute`, but in place of one that the type has without a
 * `type`: posts are stored without that one's default, and would no longer match with it.
 */
export const declareTypedAttribute: DeclareAttribute = (type, name, definition) =>
  type.attributes[name]?.type ? type : withAttribute(type, name, definition);

/** Gives the block's wrapper in the editor what the saved element gets. */
export function withEditProps(type: BlockType, addProps: AddProps): BlockType {
  return {
    ...type,
    getEditWrapperProps: (attributes) =>
      addProps({ ...getEditWrapperProps(type, attributes) }, type, attributes),
  };
}

/** The classes of a text, each once, where it stands first. */
export const uniqueClasses = (classes: string): string =>
  classes.includes(' ') ? [...new Set(classes.split(' '))].join(' ') : classes;

/**
 * Works something out once for each block type: the save callbacks run for every block at every
 * reading and writing of a post. The records are replaced, never changed, so they serve as keys.
 */
export function perBlockType<Result>(
  work: (type: BlockType) => Result,
): (type: BlockType) => Result {
  const known = new WeakMap<BlockType, Result>();
  return (type) => {
    if (!known.has(type)) known.set(type, work(type));
    return known.get(type)!;
  };
}

/**
 * Whether the values of a support stay out of the saved element: the block's own save then writes
 * them where it needs them.
 */
export function shouldSkipSerialization(
  blockType: BlockType | string,
  support: string,
  feature?: string,
): boolean | undefined {
  const skipped = getBlockSupport(blockType, support)?.__experimentalSkipSerialization;
  return Array.isArray(skipped) ? skipped.includes(feature) : skipped;
}

/**
 * Carries style attributes over to a block that a transform made: those at the paths of every
 * active support.
 */
export function transformStyles(
  activeSupports: Readonly<Record<string, boolean>>,
  migrationPaths: Readonly<Record<string, readonly (readonly string[])[]>>,
  result: Block,
  source: readonly Block[],
  index: number,
  results: readonly Block[],
): Block {
  const wrapsTheSources = results.length === 1 && result.innerBlocks.length === source.length;
  if (wrapsTheSources) return result;
  const reference = source[results.length > 1 && source.length > 1 ? index : 0]?.attributes;
  if (!reference) return result;

  let attributes: Attributes = result.attributes;
  for (const support of Object.keys(activeSupports))
    for (const path of activeSupports[support] ? migrationPaths[support] : []) {
      const value = getAtPath(reference, path);
      if (value) attributes = setImmutably(attributes, path, value);
    }
  return attributes === result.attributes ? result : { ...result, attributes };
}
