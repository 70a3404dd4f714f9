import { dispatch, select } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type { BlockStyle, BlockType, BlockVariation, VariationScope } from '../blocks/block-type';
import {
  type BlockCategory,
  type BlockCollection,
  blocksStore,
  type Feature,
  supportOf,
} from './store';

type NameOrType = string | Pick<BlockType, 'supports'>;

export const getBlockType = (name: string): BlockType | undefined =>
  select(blocksStore).getBlockType(name);

/** The registered type of a name; a type comes back as it is. */
export function normalizeBlockType(nameOrType: string | BlockType): BlockType | undefined {
  return typeof nameOrType === 'string' ? getBlockType(nameOrType) : nameOrType;
}

/** The registered type of a name. Throws when there is none. */
export function registeredType(name: string): BlockType {
  const type = getBlockType(name);
  if (!type) throw new Error(`No block type is registered as "${name}".`);
  return type;
}

export const getBlockTypes = () => select(blocksStore).getBlockTypes();

/**
 * What a type declares for a feature. The type is given by its name, or as a record that needn't be
 * registered yet.
 */
export const getBlockSupport = (type: NameOrType, feature: Feature, defaultValue?: unknown): any =>
  supportOf(typeof type === 'string' ? getBlockType(type) : type, feature, defaultValue);
export const hasBlockSupport = (
  type: NameOrType,
  feature: Feature,
  defaultValue?: unknown,
): boolean => Boolean(getBlockSupport(type, feature, defaultValue));

export const getBlockVariations = (name: string, scope?: VariationScope) =>
  select(blocksStore).getBlockVariations(name, scope);
export const getChildBlockNames = (name: string) => select(blocksStore).getChildBlockNames(name);
export const hasChildBlocks = (name: string) => select(blocksStore).hasChildBlocks(name);
export const hasChildBlocksWithInserterSupport = (name: string) =>
  select(blocksStore).hasChildBlocksWithInserterSupport(name);

export const getDefaultBlockName = () => select(blocksStore).getDefaultBlockName();
export const getFreeformContentHandlerName = () =>
  select(blocksStore).getFreeformFallbackBlockName();
export const getUnregisteredTypeHandlerName = () =>
  select(blocksStore).getUnregisteredFallbackBlockName();
export const getGroupingBlockName = () => select(blocksStore).getGroupingBlockName();
export const setDefaultBlockName = (name: string): void =>
  void dispatch(blocksStore).setDefaultBlockName(name);
export const setFreeformContentHandlerName = (name: string): void =>
  void dispatch(blocksStore).setFreeformFallbackBlockName(name);
export const setUnregisteredTypeHandlerName = (name: string): void =>
  void dispatch(blocksStore).setUnregisteredFallbackBlockName(name);
export const setGroupingBlockName = (name: string): void =>
  void dispatch(blocksStore).setGroupingBlockName(name);

export const getCategories = () => select(blocksStore).getCategories();
export const setCategories = (categories: readonly BlockCategory[]): void =>
  void dispatch(blocksStore).setCategories(categories);
export const registerBlockCollection = (
  namespace: string,
  { title, icon }: BlockCollection,
): void => void dispatch(blocksStore).addBlockCollection(namespace, title, icon);
export const unregisterBlockCollection = (namespace: string): void =>
  void dispatch(blocksStore).removeBlockCollection(namespace);

/** Adds a style to a block type, which may be registered later. */
export const registerBlockStyle = (name: string, style: BlockStyle): void =>
  void dispatch(blocksStore).addBlockStyles(name, style);
export const unregisterBlockStyle = (name: string, styleName: string): void =>
  void dispatch(blocksStore).removeBlockStyles(name, styleName);
export const registerBlockVariation = (name: string, variation: BlockVariation): void =>
  void dispatch(blocksStore).addBlockVariations(name, variation);
export const unregisterBlockVariation = (name: string, variationName: string): void =>
  void dispatch(blocksStore).removeBlockVariations(name, variationName);

/** Whether a value has all that is wanted of it; there may be more. */
function matches(value: unknown, wanted: unknown): boolean {
  if (typeof wanted !== 'object' || typeof value !== 'object' || !wanted || !value)
    return value === wanted;
  return Object.entries(wanted).every(([key, item]) => matches((value as Attributes)[key], item));
}

/** The one variation whose attributes the block has; nothing when several fit. */
export function getMatchingVariation(
  attributes: Attributes | undefined,
  variations: readonly BlockVariation[] | undefined,
): BlockVariation | undefined {
  if (!attributes || !variations) return undefined;
  const matching = variations.filter(
    (variation) =>
      Object.keys(variation.attributes ?? {}).length && matches(attributes, variation.attributes),
  );
  return matching.length === 1 ? matching[0] : undefined;
}

type Named = { readonly name: string } | null | undefined;
export const isReusableBlock = (blockOrType: Named) => blockOrType?.name === 'core/block';
export const isTemplatePart = (blockOrType: Named) => blockOrType?.name === 'core/template-part';
