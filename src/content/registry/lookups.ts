import { dispatch, select } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type { BlockStyle, BlockType, BlockVariation, VariationScope } from '../blocks/block-type';
import { type BlockCategory, type BlockCollection, type Feature, store, supportOf } from './store';

type NameOrType = string | Pick<BlockType, 'supports'>;

export const getBlockType = (name: string): BlockType | undefined =>
  select(store)?.getBlockType(name);
export const getBlockTypes = () => select(store).getBlockTypes();

/** Takes a name, or the record of a type that may not be registered yet. */
export const getBlockSupport = (type: NameOrType, feature: Feature, defaultValue?: unknown): any =>
  supportOf(typeof type === 'string' ? getBlockType(type) : type, feature, defaultValue);
export const hasBlockSupport = (
  type: NameOrType,
  feature: Feature,
  defaultValue?: unknown,
): boolean => Boolean(getBlockSupport(type, feature, defaultValue));

export const getBlockVariations = (name: string, scope?: VariationScope) =>
  select(store).getBlockVariations(name, scope);
export const getChildBlockNames = (name: string) => select(store).getChildBlockNames(name);
export const hasChildBlocks = (name: string) => select(store).hasChildBlocks(name);
export const hasChildBlocksWithInserterSupport = (name: string) =>
  select(store).hasChildBlocksWithInserterSupport(name);

export const getDefaultBlockName = () => select(store).getDefaultBlockName();
export const getFreeformContentHandlerName = () => select(store).getFreeformFallbackBlockName();
export const getUnregisteredTypeHandlerName = () =>
  select(store).getUnregisteredFallbackBlockName();
export const getGroupingBlockName = () => select(store).getGroupingBlockName();
export const setDefaultBlockName = (name: string): void =>
  void dispatch(store).setDefaultBlockName(name);
export const setFreeformContentHandlerName = (name: string): void =>
  void dispatch(store).setFreeformFallbackBlockName(name);
export const setUnregisteredTypeHandlerName = (name: string): void =>
  void dispatch(store).setUnregisteredFallbackBlockName(name);
export const setGroupingBlockName = (name: string): void =>
  void dispatch(store).setGroupingBlockName(name);

export const getCategories = () => select(store).getCategories();
export const setCategories = (categories: readonly BlockCategory[]): void =>
  void dispatch(store).setCategories(categories);
export const registerBlockCollection = (
  namespace: string,
  { title, icon }: BlockCollection,
): void => void dispatch(store).addBlockCollection(namespace, title, icon);
export const unregisterBlockCollection = (namespace: string): void =>
  void dispatch(store).removeBlockCollection(namespace);

/** Styles and variations may be given before their block type is registered. */
export const registerBlockStyle = (name: string, style: BlockStyle): void =>
  void dispatch(store).addBlockStyles(name, style);
export const unregisterBlockStyle = (name: string, styleName: string): void =>
  void dispatch(store).removeBlockStyles(name, styleName);
export const registerBlockVariation = (name: string, variation: BlockVariation): void =>
  void dispatch(store).addBlockVariations(name, variation);
export const unregisterBlockVariation = (name: string, variationName: string): void =>
  void dispatch(store).removeBlockVariations(name, variationName);

/** Whether a value has all that is wanted of it; there may be more. */
function matches(value: unknown, wanted: unknown): boolean {
  if (typeof wanted !== 'object' || typeof value !== 'object' || !wanted || !value)
    return value === wanted;
  return Object.entries(wanted).every(([key, item]) => matches((value as Attributes)[key], item));
}

/** The one variation whose attributes the block has; nothing when several fit. */
export function __experimentalGetMatchingVariation(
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
