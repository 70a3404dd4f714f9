import { createSelector } from '@/platform';
import type { State } from './state';

/**
 * The one empty list. Whatever has nothing to give gives this, so that no view is drawn anew for
 * it.
 */
export const emptyList: readonly never[] = [];

export type OneOrMore<Item> = Item | readonly Item[];

export function asList<Item>(items: OneOrMore<Item> | null | undefined): readonly Item[] {
  if (items === null || items === undefined) return emptyList;
  return Array.isArray(items) ? items : [items as Item];
}

/** Client ids or block type names: one, or a list of them. */
export type Names = OneOrMore<string>;

/**
 * Makes a memoised selector of some names. Views write their lists anew at each drawing, so equal
 * lists are the same argument, not only the identical one.
 */
export function createNamesSelector<Args extends readonly unknown[], Result>(
  selector: (state: State, names: readonly string[], ...args: Args) => Result,
  getDependants: (state: State) => readonly unknown[],
) {
  const memoised = createSelector(
    (state: State, joined: string, ...args: Args) =>
      selector(state, joined ? joined.split('\n') : emptyList, ...args),
    (state: State, ..._names: readonly unknown[]) => getDependants(state),
  );
  return (state: State, names: Names | null | undefined, ...args: Args): Result =>
    memoised(state, asList(names).join('\n'), ...args);
}
