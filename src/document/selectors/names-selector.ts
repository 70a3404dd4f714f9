import { createSelector } from '@/platform';
import { asList, type OneOrMore } from '../one-or-more';
import type { State } from '../state';
import { emptyList } from '../tree/empty-list';

/** Client ids or block type names: one, or a list of them. */
export type Names = OneOrMore<string>;

/**
 * A memoised selector of some names. Views write their lists anew on each render, so equal lists
 * are the same argument, not only the identical one.
 */
export function createNamesSelector<Args extends readonly unknown[], Result>(
  selector: (state: State, names: readonly string[], ...args: Args) => Result,
  getDependants: (state: State) => readonly unknown[],
) {
  const memoised = createSelector(
    (state: State, joined: string, ...args: Args) =>
      selector(state, joined ? joined.split('\n') : emptyList, ...args),
    getDependants as (...args: any[]) => readonly unknown[],
  );
  return (state: State, names: Names | null | undefined, ...args: Args): Result =>
    memoised(state, asList(names).join('\n'), ...args);
}
