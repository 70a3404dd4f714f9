import type { AttributeSchema, Attributes, Block, BlockType } from '@/content';

/** The properties of a saved root element. The record is the save's own, completed in place. */
export interface RootProps {
  className?: string;
  id?: string | null;
  style?: Record<string, string | number>;
  [property: string]: unknown;
}

export type AddProps = (props: RootProps, type: BlockType, attributes: Attributes) => RootProps;

/**
 * What a support does without a view. Each callback has the namespace under which it is found on
 * its hook.
 */
export interface BlockSupport {
  /**
   * "blocks.registerBlockType": the attributes that a type gains, and its wrapper in the editor.
   * Older saved forms pass here too, each with its own supports.
   */
  readonly registration?: Readonly<Record<string, (type: BlockType, name: string) => BlockType>>;
  /** "blocks.getSaveContent.extraProps" */
  readonly saveProps?: Readonly<Record<string, AddProps>>;
  /** "blocks.switchToBlockType.transformedBlock" */
  readonly transforms?: Readonly<
    Record<
      string,
      (result: Block, source: readonly Block[], index: number, results: readonly Block[]) => Block
    >
  >;
}

type DeclareAttribute = (type: BlockType, name: string, schema: AttributeSchema) => BlockType;

const withAttribute: DeclareAttribute = (type, name, schema) => ({
  ...type,
  attributes: { ...type.attributes, [name]: schema },
});

/** Declares an attribute unless the type has one of its own under the name. */
export const declareAttribute: DeclareAttribute = (type, name, schema) =>
  type.attributes[name] ? type : withAttribute(type, name, schema);

/**
 * The same, but an own one that names no `type` gives way, with its default: posts are stored
 * without that default, and would no longer match with it.
 */
export const declareTypedAttribute: DeclareAttribute = (type, name, schema) =>
  type.attributes[name]?.type ? type : withAttribute(type, name, schema);

/** Gives the block's wrapper in the editor what the saved element gets. */
export function withEditProps(type: BlockType, addProps: AddProps): BlockType {
  const { getEditWrapperProps } = type;
  return {
    ...type,
    getEditWrapperProps: (attributes) =>
      addProps({ ...getEditWrapperProps?.(attributes) }, type, attributes),
  };
}

/** Each class once, where it stands first. */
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
