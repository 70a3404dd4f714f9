import type { BoundActions, Registry, RegistryPlugin } from '@/platform';

type AnyFunction = (...args: any[]) => any;

/** Store names to action names to functions that are told of each such action, with its arguments. */
export type TrackedActions = Readonly<Record<string, Readonly<Record<string, AnyFunction>>>>;

/** Tells the trackers before the action runs; a tracker that fails changes nothing. */
const withTracker =
  (action: AnyFunction, track: AnyFunction): AnyFunction =>
  (...args) => {
    try {
      track(...args);
    } catch {}
    return action(...args);
  };

/** A plug-in of the store registry that counts what is done. */
export const trackActions: RegistryPlugin<TrackedActions> = (registry, tracked) => {
  const tracking = new Map<string, BoundActions<any>>();
  const dispatch = (store: Parameters<Registry['dispatch']>[0]) => {
    const name = typeof store === 'string' ? store : store.name;
    const actions = registry.dispatch(store);
    if (!actions || !Object.hasOwn(tracked, name)) return actions;
    if (!tracking.has(name)) {
      const copy: Record<string, AnyFunction> = { ...actions };
      for (const [action, track] of Object.entries(tracked[name]))
        if (copy[action]) copy[action] = withTracker(copy[action], track);
      tracking.set(name, copy);
    }
    return tracking.get(name);
  };
  return { dispatch: dispatch as Registry['dispatch'] };
};
