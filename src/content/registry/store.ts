/*
 * Keeps the registered block types and what belongs to them: styles, variations, categories,
 * collections and the names with a special role. Actions pass through one combined reducer, in
 * which adding or removing a type also changes the separate lists of styles and variations; the
 * selectors read those lists, not the ones inside the type. Cached selectors take an unchanged
 * slice object as the sign that nothing changed, so state must be replaced and not altered in
 * place. Importing the module registers the store.
 */
import { mapValues } from 'es-toolkit';
import equal from 'fast-deep-equal';
import {
  __,
  type ActionsOf,
  attempt,
  combineReducers,
  createReduxStore,
  createSelector,
  register,
  type StoreContext,
} from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type {
  BlockStyle,
  BlockType,
  BlockVariation,
  IconRecord,
  IconSource,
  VariationScope,
} from '../blocks/block-type';
import { prepareBlockType } from './prepare-block-type';

export interface BlockCategory {
  readonly slug: string;
  readonly title: string;
  readonly icon?: IconSource | IconRecord;
}

/** Titles are translated at each reading: this module loads before the language is known. */
const category = (slug: string, title: () => string): BlockCategory => ({
  slug,
  // A getter, so the text is looked up when it is read. Copying a category by spread would read it
  // once and fix the language of that moment.
  get title() {
    return title();
  },
});

const defaultCategories: readonly BlockCategory[] = [
  category('text', () => __('Text')),
  category('media', () => __('Media')),
  category('design', () => __('Design')),
  category('widgets', () => __('Widgets')),
  category('theme', () => __('Theme')),
  category('embed', () => __('Embeds')),
  category('reusable', () => __('Reusable blocks')),
];

/** A key of a type's supports, a dotted path into them, or the path as a list of keys. */
export type Feature = string | readonly string[];

/**
 * A dotted string is split once and its list shared by later calls, so a path from here mustn't be
 * altered.
 */
const splitPaths = new Map<string, readonly string[]>();

function pathOf(feature: Feature): readonly string[] {
  if (typeof feature !== 'string') return feature;
  let path = splitPaths.get(feature);
  if (!path) {
    path = feature.split('.');
    splitPaths.set(feature, path);
  }
  return path;
}

/** What a type, registered or still being registered, declares for a feature. */
export function supportOf(
  type: Pick<BlockType, 'supports'> | undefined,
  feature: Feature,
  defaultValue?: unknown,
): any {
  let value: any = type?.supports;
  // `?.` lets the walk pass a missing level: with supports of `{ color: true }`, the path
  // `color.link` reads `link` of true, gets undefined and ends in the default. A `false` or `null`
  // at the end of the path is returned as it is.
  for (const key of pathOf(feature)) value = value?.[key];
  return value === undefined ? defaultValue : value;
}

export interface BlockCollection {
  readonly title: string;
  readonly icon?: IconSource | IconRecord;
}

type ByName<Value> = Readonly<Record<string, Value>>;

interface State {
  readonly blockTypes: ByName<BlockType>;
  /** Styles by type name; kept also for types that register later. */
  readonly blockStyles: ByName<readonly BlockStyle[]>;
  readonly blockVariations: ByName<readonly BlockVariation[]>;
  /**
   * From a role, such as `default` or `grouping`, to a type's name. Removing that type doesn't
   * clear the entry.
   */
  readonly specialNames: ByName<string | undefined>;
  readonly categories: readonly BlockCategory[];
  readonly collections: ByName<BlockCollection>;
}

type Named = { readonly name: string };
/** The lists of a type in which each entry has a name, and to which others may add. */
type NamedList = 'styles' | 'variations';

type BlocksAction = ActionsOf<{
  ADD_BLOCK_TYPE: { readonly blockType: BlockType };
  REMOVE_BLOCK_TYPES: { readonly names: readonly string[] };
  REPLACE_TEXTS: {
    readonly blockTypes: ByName<BlockType>;
    /**
     * Keyed by the style objects now in the state, not by their names, so a copy of a style
     * wouldn't be found.
     */
    readonly styles: ReadonlyMap<Named, BlockStyle>;
  };
  ADD_NAMED_ITEMS: {
    readonly field: NamedList;
    readonly blockName: string;
    readonly items: readonly Named[];
  };
  REMOVE_NAMED_ITEMS: {
    readonly field: NamedList;
    readonly blockName: string;
    readonly names: readonly string[];
  };
  SET_SPECIAL_NAME: { readonly role: string; readonly name: string };
  SET_CATEGORIES: { readonly categories?: readonly BlockCategory[] };
  ADD_COLLECTION: { readonly namespace: string } & BlockCollection;
  REMOVE_COLLECTION: { readonly namespace: string };
}>;

/**
 * One shared list, so that asking twice for a name without entries gives the identical result.
 */
const emptyList: readonly never[] = [];
const asList = <Item>(items: Item | readonly Item[]): readonly Item[] =>
  Array.isArray(items) ? items : [items as Item];

/** Adds items to a list. The first of a name wins, so adding something twice changes nothing. */
function addNamed<Item extends Named>(
  present: readonly Item[] = emptyList,
  added: readonly Item[],
): readonly Item[] {
  const names = new Set(present.map(({ name }) => name));
  // `names.add` returns the set, which is truthy, so the filter records a name as it lets it
  // through and also drops repeats within `added`. Present `[a]` and added `[b, b, a]` give `[a,
  // b]`. Without fresh items the old list itself comes back, which tells the caller that nothing
  // changed.
  const fresh = added.filter(({ name }) => !names.has(name) && names.add(name));
  return fresh.length ? [...present, ...fresh] : present;
}

function omit<Value>(record: ByName<Value>, names: readonly string[]): ByName<Value> {
  // Returning the same record when there is nothing to remove keeps the cached results that depend
  // on it.
  if (!names.some((name) => name in record)) return record;
  return Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name)));
}

/** Styles or variations by type name: a type's own come before those that were added for it. */
function namedItems<Item extends Named>(field: NamedList) {
  type Lists = ByName<readonly Item[]>;
  return (state: Lists = {}, action: BlocksAction): Lists => {
    const change = (blockName: string, items: readonly Item[]) =>
      items === state[blockName] ? state : { ...state, [blockName]: items };
    if (action.type === 'ADD_BLOCK_TYPE') {
      const own = (action.blockType[field] ?? emptyList) as readonly Named[] as readonly Item[];
      // The type's own items are passed as the present ones, so they come first and win over an
      // earlier addition of the same name. With `loom` added before and `own` declared by the
      // type, the list becomes `own`, `loom`.
      return own.length
        ? change(action.blockType.name, addNamed(own, state[action.blockType.name] ?? emptyList))
        : state;
    }
    if (action.type === 'REMOVE_BLOCK_TYPES') return omit(state, action.names);
    // Styles without a successor in the map stay as they are. The lists of variations aren't
    // touched by this action.
    if (action.type === 'REPLACE_TEXTS' && field === 'styles')
      return mapValues(state, (items) =>
        items.map((item) => (action.styles.get(item) as Named | undefined as Item) ?? item),
      );
    const isAdded = action.type === 'ADD_NAMED_ITEMS';
    if (!(isAdded || action.type === 'REMOVE_NAMED_ITEMS') || action.field !== field) return state;
    const present = state[action.blockName] ?? emptyList;
    return change(
      action.blockName,
      isAdded
        ? addNamed(present, action.items as readonly Item[])
        : present.filter(({ name }) => !action.names.includes(name)),
    );
  };
}

const reducer = combineReducers<State, BlocksAction>({
  blockTypes(state = {}, action) {
    if (action.type === 'ADD_BLOCK_TYPE')
      return { ...state, [action.blockType.name]: action.blockType };
    // Spreading over a key that is present keeps its place, so the order of registration survives
    // new texts.
    if (action.type === 'REPLACE_TEXTS') return { ...state, ...action.blockTypes };
    if (action.type === 'REMOVE_BLOCK_TYPES') return omit(state, action.names);
    return state;
  },
  blockStyles: namedItems<BlockStyle>('styles'),
  blockVariations: namedItems<BlockVariation>('variations'),
  specialNames(state = {}, action) {
    if (action.type !== 'SET_SPECIAL_NAME' || state[action.role] === action.name) return state;
    return { ...state, [action.role]: action.name };
  },
  categories(state = defaultCategories, action) {
    // An action without categories empties the list; it doesn't bring the defaults back.
    return action.type === 'SET_CATEGORIES' ? (action.categories ?? emptyList) : state;
  },
  collections(state = {}, action) {
    if (action.type === 'ADD_COLLECTION')
      return { ...state, [action.namespace]: { title: action.title, icon: action.icon } };
    if (action.type === 'REMOVE_COLLECTION') return omit(state, [action.namespace]);
    return state;
  },
});

const specialName =
  (role: string) =>
  (name: string): BlocksAction => ({ type: 'SET_SPECIAL_NAME', role, name });
const addItems =
  <Item extends Named>(field: NamedList) =>
  (blockName: string, items: Item | readonly Item[]): BlocksAction => ({
    type: 'ADD_NAMED_ITEMS',
    field,
    blockName,
    items: asList(items),
  });
const removeItems =
  (field: NamedList) =>
  (blockName: string, names: string | readonly string[]): BlocksAction => ({
    type: 'REMOVE_NAMED_ITEMS',
    field,
    blockName,
    names: asList(names),
  });

const actions = {
  /** Registers a type as it stands after the filter "blocks.registerBlockType". */
  __experimentalRegisterBlockType:
    (settings: BlockType) =>
    ({ dispatch }: StoreContext<object, BlocksAction>) => {
      const blockType = prepareBlockType(settings);
      // When preparing gives no type, nothing is dispatched and the state stays as it was.
      if (blockType) dispatch({ type: 'ADD_BLOCK_TYPE', blockType });
    },
  /** Replaces types by those of the same names, and each style by the one that it leads to. */
  replaceTexts: (
    blockTypes: ByName<BlockType>,
    styles: ReadonlyMap<BlockStyle, BlockStyle>,
  ): BlocksAction => ({ type: 'REPLACE_TEXTS', blockTypes, styles }),
  removeBlockTypes: (names: string | readonly string[]): BlocksAction => ({
    type: 'REMOVE_BLOCK_TYPES',
    names: asList(names),
  }),
  addBlockStyles: addItems<BlockStyle>('styles'),
  removeBlockStyles: removeItems('styles'),
  addBlockVariations: addItems<BlockVariation>('variations'),
  removeBlockVariations: removeItems('variations'),
  addBlockCollection: (
    namespace: string,
    title: string,
    icon?: IconSource | IconRecord,
  ): BlocksAction => ({
    type: 'ADD_COLLECTION',
    namespace,
    title,
    icon,
  }),
  removeBlockCollection: (namespace: string): BlocksAction => ({
    type: 'REMOVE_COLLECTION',
    namespace,
  }),
  setCategories: (categories: readonly BlockCategory[]): BlocksAction => ({
    type: 'SET_CATEGORIES',
    categories,
  }),
  setDefaultBlockName: specialName('default'),
  setFreeformFallbackBlockName: specialName('freeform'),
  setUnregisteredFallbackBlockName: specialName('unregistered'),
  setGroupingBlockName: specialName('grouping'),
};

const getBlockType = (state: State, name: string): BlockType | undefined => state.blockTypes[name];

/**
 * `Object.values` makes a new array at each run, so the result is cached until `blockTypes` is
 * replaced, and callers can compare lists by identity. Adding a style or variation doesn't renew
 * it.
 */
const getBlockTypes = createSelector(
  (state: State): readonly BlockType[] => Object.values(state.blockTypes),
  (state) => [state.blockTypes],
);

const getBlockSupport = (
  state: State,
  nameOrType: string | Pick<BlockType, 'supports'>,
  feature: Feature,
  defaultValue?: unknown,
): any =>
  supportOf(
    typeof nameOrType === 'string' ? state.blockTypes[nameOrType] : nameOrType,
    feature,
    defaultValue,
  );

/**
 * Any truthy value counts as support, such as `['wide']` or an object. The default decides where
 * nothing is declared: `inserter` with a default of true holds until a type says false.
 */
const hasBlockSupport = (
  state: State,
  nameOrType: string | Pick<BlockType, 'supports'>,
  feature: Feature,
  defaultValue?: unknown,
): boolean => Boolean(getBlockSupport(state, nameOrType, feature, defaultValue));

/** Where a variation that names no scope is offered. */
const defaultScopes: readonly VariationScope[] = ['block', 'inserter'];

const getBlockVariations = createSelector(
  (state: State, blockName: string, scope?: VariationScope): readonly BlockVariation[] => {
    const variations = state.blockVariations[blockName] ?? emptyList;
    if (!scope) return variations;
    // To be found for `transform`, a variation must name it in its own `scope`. Filtering builds a
    // new array, hence the cache.
    return variations.filter((variation) => (variation.scope ?? defaultScopes).includes(scope));
  },
  (state) => [state.blockVariations],
);

/**
 * A function decides from the block's attributes and the variation's. A list names attributes that
 * must all be deeply equal in both: `['provider']` with `loom` fits a block whose provider is
 * `loom`. An empty list would pass `every`, so its length is checked first, and a variation
 * without `isActive` is never active.
 */
function isActive({ isActive, attributes = {} }: BlockVariation, present: Attributes): boolean {
  if (typeof isActive === 'function') return Boolean(attempt(() => isActive(present, attributes)));
  return (
    Boolean(isActive?.length) && isActive!.every((key) => equal(present[key], attributes[key]))
  );
}

/**
 * The first match wins. As a type's own variations stand before those added for it, they are
 * preferred when several are active.
 */
const getActiveBlockVariation = (
  state: State,
  blockName: string,
  attributes: Attributes,
  scope?: VariationScope,
): BlockVariation | undefined =>
  getBlockVariations(state, blockName, scope).find((variation) => isActive(variation, attributes));

/**
 * Reads nothing but the types, so adding styles or variations keeps the cached names. A type
 * without `parent` is nobody's child here.
 */
const getChildBlockNames = createSelector(
  (state: State, blockName: string): readonly string[] =>
    getBlockTypes(state)
      .filter(({ parent }) => parent?.includes(blockName))
      .map(({ name }) => name),
  (state) => [state.blockTypes],
);

const selectors = {
  getBlockType,
  /** All types in the order of registration. */
  getBlockTypes,
  getBlockSupport,
  hasBlockSupport,
  // Undefined when nothing is stored for the name, unlike `getBlockVariations`, which falls back
  // to an empty list.
  getBlockStyles: (state: State, blockName: string): readonly BlockStyle[] | undefined =>
    state.blockStyles[blockName],
  getBlockVariations,
  /** The variations of all types: another record after any change. */
  getBlockVariationsByType: (state: State) => state.blockVariations,
  getActiveBlockVariation,
  getChildBlockNames,
  hasChildBlocks: (state: State, blockName: string) =>
    getChildBlockNames(state, blockName).length > 0,
  // A child counts unless it turns `inserter` off, so one that declares nothing about it is
  // enough.
  hasChildBlocksWithInserterSupport: (state: State, blockName: string) =>
    getChildBlockNames(state, blockName).some((name) =>
      hasBlockSupport(state, name, 'inserter', true),
    ),
  getDefaultBlockName: (state: State) => state.specialNames.default,
  getFreeformFallbackBlockName: (state: State) => state.specialNames.freeform,
  getUnregisteredFallbackBlockName: (state: State) => state.specialNames.unregistered,
  getGroupingBlockName: (state: State) => state.specialNames.grouping,
  getCategories: (state: State) => state.categories,
  /** The collections by namespace, in the order of registration. */
  getCollections: (state: State) => state.collections,
};

/** Which kinds of block there are, and what goes with them. */
export const blocksStore = createReduxStore('core/blocks', { reducer, actions, selectors });
// Runs on import, so code that looks the store up by its name needs this module loaded first.
register(blocksStore);
