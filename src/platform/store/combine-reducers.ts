import type { Action, Reducer } from './descriptor';

/** One reducer for a record of slices. Gives the same record when no slice changed. */
export function combineReducers<State extends object, Known = Action>(
  reducers: {
    readonly [Key in keyof State]: Reducer<State[Key], Known>;
  },
): Reducer<State, Known> {
  const keys = Object.keys(reducers) as (keyof State)[];
  return (state, action) => {
    let changed: State | undefined = state ? undefined : ({} as State);
    for (const key of keys) {
      const slice = state?.[key];
      const next = reducers[key](slice, action);
      if (next === slice && !changed) continue;
      changed ??= { ...state! };
      changed[key] = next;
    }
    return changed ?? state!;
  };
}
