/*
 * Answers which meta boxes exist, where they are, and whether their contents are being sent. The
 * derived lists are remembered for as long as the locations object stays the same, so a reducer
 * must replace that object to have a change noticed.
 */
import { createSelector } from '@/platform';
import type { EditPostState as State } from '../edit-post';
import type { MetaBox } from './meta-boxes';
import { isEditorPanelEnabled } from './screen-selectors';

export const getMetaBoxesPerLocation = (
  state: State,
  location: string,
): readonly MetaBox[] | undefined => state.metaBoxes.locations[location];

/**
 * A location known with an empty list isn't active: side with one box and top with none gives just
 * "side".
 */
export const getActiveMetaBoxLocations = createSelector(
  ({ metaBoxes }: State): readonly string[] =>
    Object.keys(metaBoxes.locations).filter((name) => metaBoxes.locations[name].length > 0),
  (state) => [state.metaBoxes.locations],
);

export const isMetaBoxLocationActive = (state: State, location: string): boolean =>
  Boolean(getMetaBoxesPerLocation(state, location)?.length);

/**
 * One enabled box is enough, and an unknown location counts as not visible.
 */
export const isMetaBoxLocationVisible = (state: State, location: string): boolean =>
  getMetaBoxesPerLocation(state, location)?.some(({ id }) =>
    isEditorPanelEnabled(state, `meta-box-${id}`),
  ) ?? false;

export const getAllMetaBoxes = createSelector(
  ({ metaBoxes }: State): readonly MetaBox[] => Object.values(metaBoxes.locations).flat(),
  (state) => [state.metaBoxes.locations],
);

export const hasMetaBoxes = (state: State): boolean => getActiveMetaBoxLocations(state).length > 0;
export const isSavingMetaBoxes = (state: State): boolean => state.metaBoxes.isSaving;
export const areMetaBoxesInitialized = (state: State): boolean => state.metaBoxes.initialized;
