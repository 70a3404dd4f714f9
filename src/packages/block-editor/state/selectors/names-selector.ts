import { createSelector } from '@/platform';
import { emptyList } from '../document/empty-list';
import type { State } from '../state';

/** Client ids or block type names: one, or a list of them. */
export type Names = string | readonly string[];

export const asList = (names: Names | null | undefined): readonly string[] =>
  typeof names === 'string' ? [names] : (names ?? emptyList);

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
    memoised(state, typeof names === 'string' ? names : (names ?? emptyList).join('\n'), ...args);
}
