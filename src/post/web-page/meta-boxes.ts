import { combineReducers, type Reducer } from '@/platform';
import type { EditPostAction } from '../edit-post';

export interface MetaBox {
  readonly id: string;
  readonly [extra: string]: unknown;
}

export type MetaBoxesByLocation = Readonly<Record<string, readonly MetaBox[]>>;

export interface MetaBoxesState {
  readonly isSaving: boolean;
  readonly locations: MetaBoxesByLocation;
  readonly initialized: boolean;
}

/** What each action says besides its type. */
export interface MetaBoxContents {
  SET_META_BOXES_PER_LOCATIONS: { readonly metaBoxesPerLocation: MetaBoxesByLocation };
  META_BOXES_INITIALIZED: object;
  REQUEST_META_BOX_UPDATES: object;
  META_BOX_UPDATES_SUCCESS: object;
  META_BOX_UPDATES_FAILURE: object;
}

/** Makes the reducer for a flag that some types of action set and others clear. */
const flag =
  (
    values: Partial<Readonly<Record<EditPostAction['type'], boolean>>>,
  ): Reducer<boolean, EditPostAction> =>
  (state = false, { type }) =>
    values[type] ?? state;

/** Adds boxes to the known ones. A box that is known already keeps its place. */
function mergeBoxes(known: readonly MetaBox[] = [], given: readonly MetaBox[]) {
  const boxes = new Map(known.map((box) => [box.id, box]));
  for (const box of given) boxes.set(box.id, box);
  return [...boxes.values()];
}

export const metaBoxes = combineReducers<MetaBoxesState, EditPostAction>({
  isSaving: flag({
    REQUEST_META_BOX_UPDATES: true,
    META_BOX_UPDATES_SUCCESS: false,
    META_BOX_UPDATES_FAILURE: false,
  }),
  locations(state = {}, action) {
    if (action.type !== 'SET_META_BOXES_PER_LOCATIONS') return state;
    const merged = Object.entries(action.metaBoxesPerLocation).map(([location, boxes]) => [
      location,
      mergeBoxes(state[location], boxes),
    ]);
    return { ...state, ...Object.fromEntries(merged) };
  },
  initialized: flag({ META_BOXES_INITIALIZED: true }),
});
