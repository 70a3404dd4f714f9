/*
 * Builds the menus of what can be put at a place in the tree and what given blocks can turn into.
 * Registered types pass through isOfferedIn, become plain items and, for the inserter, fan out
 * into their variations, with reusable blocks appended last. The lists are memoised on arrays of
 * dependants, so a computation that starts to read another part of the state or registry needs it
 * added there, or callers get a stale list. Scores also read the clock, which is no dependant: a
 * cached list keeps the scores of the moment it was built.
 */
import { orderBy } from 'es-toolkit';
import {
  type Attributes,
  type Block,
  type BlockType,
  type BlockVariation,
  blocksStore,
  getBlockTypes,
  getBlockVariations,
  getPossibleBlockTransformations,
  hasBlockSupport,
  type Template,
} from '@/content';
import { __, createSelector, deprecated, select } from '@/platform';
import { asList, emptyList, type OneOrMore } from '../lists';
import type { ReusableBlockRecord } from '../settings/settings';
import type { BlockListSettings, InsertUsage, State } from '../state';
import { canInsertBlockType } from './insertion-rules';
import { getBlockListSettings } from './interaction';
import { getBlock, getGlobalBlockCount } from './tree';

/** An entry of the transform menu. */
export interface TransformItem {
  /**
   * Doubles as the key for usage counts: "core/embed" for a type, "core/embed/song" for a
   * variation, "core/block/7" for a reusable block.
   */
  readonly id: string;
  /** The block type's name. */
  readonly name: string;
  readonly title: string;
  readonly icon: BlockVariation['icon'];
  /**
   * A disabled item stays in the list; nothing here filters on this flag.
   */
  readonly isDisabled: boolean;
  /** How often and how lately the item was inserted; higher comes first. */
  readonly frecency: number;
}

/** An entry of the inserter: a block type, a variation of one, or a reusable block. */
export interface InserterItem extends TransformItem {
  readonly initialAttributes: Attributes;
  readonly description?: string;
  readonly category?: string;
  readonly keywords?: readonly string[];
  readonly variations?: readonly BlockVariation[];
  readonly example?: unknown;
  readonly utility: number;
  /**
   * Comes from a variation; items of plain types and reusable blocks leave it unset.
   */
  readonly innerBlocks?: Template;
}

/**
 * The flag defaults to true, so it takes an explicit false to hide a type that could otherwise be
 * inserted.
 */
const isOfferedIn = (state: State, blockType: BlockType, rootClientId: string | null): boolean =>
  hasBlockSupport(blockType, 'inserter', true) &&
  canInsertBlockType(state, blockType.name, rootClientId);

const hour = 3_600_000;
const day = 24 * hour;
const week = 7 * day;

/**
 * Weighs the count by age: 4 insertions score 16 within the hour, 8 within the day, 2 within the
 * week and 1 after that. A missing or zero count scores 0, and a count without a time is returned
 * unweighted. The bounds are exclusive, so an age of exactly one hour falls into the day's band.
 */
function frecency({ time, count }: Partial<InsertUsage> = {}): number {
  if (!count) return 0;
  const age = time ? Date.now() - time : undefined;
  if (age === undefined) return count;
  if (age < hour) return count * 4;
  if (age < day) return count * 2;
  return age < week ? count / 2 : count / 4;
}

/**
 * An id without a usage entry yields undefined, which the parameter default of frecency turns into
 * a score of 0.
 */
const frecencyOf = ({ preferences }: State, id: string) => frecency(preferences.insertUsage[id]);

/**
 * A type that may occur once is disabled as soon as the post holds one anywhere, not just in this
 * container. canInsertBlockType doesn't look at that count, so the flag is the sign of it.
 */
const transformItemOf = (state: State, blockType: BlockType): TransformItem => ({
  id: blockType.name,
  name: blockType.name,
  title: blockType.title,
  icon: blockType.icon,
  isDisabled:
    !hasBlockSupport(blockType, 'multiple', true) && getGlobalBlockCount(state, blockType.name) > 0,
  frecency: frecencyOf(state, blockType.name),
});

const inserterItemOf = (state: State, blockType: BlockType): InserterItem => ({
  ...transformItemOf(state, blockType),
  initialAttributes: {},
  description: blockType.description,
  category: blockType.category,
  keywords: blockType.keywords,
  variations: getBlockVariations(blockType.name, 'inserter'),
  example: blockType.example,
  utility: 1,
});

/**
 * Overlays a variation on its type's item. Most fields fall back when empty, so a blank title
 * shows the type's, while an empty keywords array is truthy and does replace the type's. The
 * example goes by presence instead: a variation can drop the inherited one by setting it to
 * undefined. The name and isDisabled stay those of the type.
 */
function variationItemOf(
  state: State,
  item: InserterItem,
  variation: BlockVariation,
): InserterItem {
  const id = `${item.id}/${variation.name}`;
  return {
    ...item,
    id,
    icon: variation.icon || item.icon,
    title: variation.title || item.title,
    description: variation.description || item.description,
    category: variation.category || item.category,
    example: Object.hasOwn(variation, 'example') ? variation.example : item.example,
    initialAttributes: { ...item.initialAttributes, ...variation.attributes },
    innerBlocks: variation.innerBlocks,
    keywords: variation.keywords || item.keywords,
    frecency: frecencyOf(state, id),
  };
}

/**
 * The items of a type and its variations. A default variation stands for the type, which then has
 * no item of its own.
 */
function withVariations(state: State, item: InserterItem): readonly InserterItem[] {
  // With a default variation "row", "core/group" gives just "core/group/row"; "core/embed", which
  // has no default, gives its own item followed by one for each variation.
  const { variations = emptyList as readonly BlockVariation[] } = item;
  const items = variations.map((variation) => variationItemOf(state, item, variation));
  return variations.some(({ isDefault }) => isDefault) ? items : [item, ...items];
}

/**
 * The ref attribute ties the new block to its record. Record 7 becomes "core/block/7" and is
 * scored under that id, apart from other reusable blocks.
 */
function reusableItemOf(state: State, { id: ref, title }: ReusableBlockRecord): InserterItem {
  const id = `core/block/${ref}`;
  return {
    id,
    name: 'core/block',
    initialAttributes: { ref },
    title: title?.raw ?? '',
    icon: 'symbol',
    category: 'reusable',
    keywords: emptyList,
    isDisabled: false,
    utility: 1,
    frecency: frecencyOf(state, id),
  };
}

/**
 * The shared empty list keeps the reference stable. A new array on each call would look like a
 * changed dependant and defeat the memoised selectors below.
 */
const getReusableBlocks = ({ settings }: State): readonly ReusableBlockRecord[] =>
  settings.__experimentalReusableBlocks ?? emptyList;

/** The parts of the state on which it depends what may be inserted somewhere. */
const insertionDependants = (state: State, rootClientId?: string | null): readonly unknown[] => [
  state.blocks.byClientId,
  state.blocks.parents,
  getBlockListSettings(state, rootClientId),
  state.settings.allowedBlockTypes,
  state.settings.templateLock,
  getBlockTypes(),
];

/**
 * Variations are a dependant of their own because registering one later has to refresh the list
 * even when the block types stay the same.
 */
export const getInserterItems = createSelector(
  (state: State, rootClientId: string | null = null): readonly InserterItem[] => {
    const items = getBlockTypes()
      .filter((blockType) => isOfferedIn(state, blockType, rootClientId))
      .flatMap((blockType) => withVariations(state, inserterItemOf(state, blockType)));
    // Splitting with two filters puts core items first and keeps the existing order within both
    // groups.
    const isCore = ({ name }: InserterItem) => name.startsWith('core/');
    // Asks canInsertBlockType directly: "core/block" can be hidden from the inserter as a type
    // while its records are still offered.
    const reusable = canInsertBlockType(state, 'core/block', rootClientId)
      ? getReusableBlocks(state).map((record) => reusableItemOf(state, record))
      : [];
    return [...items.filter(isCore), ...items.filter((item) => !isCore(item)), ...reusable];
  },
  (state, rootClientId) => [
    ...insertionDependants(state, rootClientId),
    state.preferences.insertUsage,
    getReusableBlocks(state),
    select(blocksStore).getBlockVariationsByType(),
  ],
);

/**
 * Answers without building items. Usage and variations are left out of the dependants since they
 * can't turn an empty list into a filled one or the reverse.
 */
export const hasInserterItems = createSelector(
  (state: State, rootClientId: string | null = null): boolean =>
    getBlockTypes().some((blockType) => isOfferedIn(state, blockType, rootClientId)) ||
    (getReusableBlocks(state).length > 0 && canInsertBlockType(state, 'core/block', rootClientId)),
  (state, rootClientId) => [...insertionDependants(state, rootClientId), getReusableBlocks(state)],
);

/** The block types that a container accepts; nothing without a container. */
export const getAllowedBlocks = createSelector(
  (state: State, rootClientId: string | null = null): readonly BlockType[] | undefined =>
    rootClientId
      ? getBlockTypes().filter((blockType) => isOfferedIn(state, blockType, rootClientId))
      : undefined,
  insertionDependants,
);

export function __experimentalGetAllowedBlocks(state: State, rootClientId: string | null = null) {
  deprecated('qz.data.select( "core/block-editor" ).__experimentalGetAllowedBlocks', {
    alternative: 'qz.data.select( "core/block-editor" ).getAllowedBlocks',
    since: '6.2',
    version: '6.4',
  });
  return getAllowedBlocks(state, rootClientId);
}

/**
 * Travels as the selector's first argument, which isn't compared between calls. The blocks are
 * compared one by one as dependants instead, so a new array of the same blocks still hits the
 * cache.
 */
interface Transformed {
  readonly state: State;
  readonly blocks: readonly Block[];
}

const transformItems = createSelector(
  ({ state, blocks }: Transformed, rootClientId: string | null): readonly TransformItem[] => {
    // Holds what the container accepts, by name, so that the possible targets can be looked up in
    // it.
    const items = new Map<string, TransformItem>();
    for (const blockType of getBlockTypes())
      if (isOfferedIn(state, blockType, rootClientId))
        items.set(blockType.name, transformItemOf(state, blockType));
    // Added whatever the container accepts, but offered only if the transformations name "*". The
    // infinite score sorts it to the front. Its icon is the first block's, or undefined if that
    // type isn't offered here.
    items.set('*', {
      id: '*',
      name: '*',
      title: __('Unwrap'),
      icon: items.get(blocks[0]?.name)?.icon,
      isDisabled: false,
      frecency: Number.POSITIVE_INFINITY,
    });
    // A target without an entry isn't accepted by the container; the empty array makes flatMap
    // drop it.
    const offered = getPossibleBlockTransformations(blocks).flatMap(
      (target) => items.get(typeof target === 'string' ? target : target.name) ?? [],
    );
    return orderBy(offered, ['frecency'], ['desc']);
  },
  ({ state, blocks }, rootClientId) => [
    ...blocks,
    ...insertionDependants(state, rootClientId),
    state.preferences.insertUsage,
  ],
);

/** What the blocks can be turned into; "*" takes them out of their container. */
export const getBlockTransformItems = (
  state: State,
  blocks: OneOrMore<Block> | null,
  rootClientId: string | null = null,
): readonly TransformItem[] => transformItems({ state, blocks: asList(blocks) }, rootClientId);

/** The block that the container inserts without asking, as its settings describe it. */
export function __experimentalGetDirectInsertBlock(
  state: State,
  rootClientId: string | null = null,
): BlockListSettings['__experimentalDefaultBlock'] | null {
  const { __experimentalDefaultBlock: block, __experimentalDirectInsert: isDirect } =
    (rootClientId && getBlockListSettings(state, rootClientId)) || ({} as BlockListSettings);
  // Undefined says that no direct insertion is set up, while the null below says that the
  // container's function declined for now.
  if (!block || !isDirect) return undefined;
  return typeof isDirect !== 'function' || isDirect(getBlock(state, rootClientId)) ? block : null;
}

export const __experimentalGetReusableBlockTitle = (
  state: State,
  ref: number | string,
): string | undefined | null => {
  // Ids are compared strictly, so the string "7" doesn't find record 7. Null means no such record,
  // undefined a record without a title.
  const record = getReusableBlocks(state).find(({ id }) => id === ref);
  return record ? record.title?.raw : null;
};
