import type { RegistryPlugin } from './registry';
import type { Store } from './store';

/** Keeps texts. A phone's storage answers with promises, a browser's at once. */
export interface KeyValueStorage {
  getItem(key: string): string | null | Promise<string | null>;
  setItem(key: string, value: string): unknown;
}

export interface PersistenceOptions {
  readonly storageKey: string;
  readonly storage: KeyValueStorage;
}

type Slices = Record<string, unknown>;

const isRecord = (value: unknown): value is Slices =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The saved value with everything laid over it that the present state holds by now. */
function mergeUnder(saved: unknown, present: unknown): unknown {
  if (!isRecord(saved) || !isRecord(present)) return present;
  const merged: Slices = { ...saved };
  for (const [key, value] of Object.entries(present))
    merged[key] = key in saved ? mergeUnder(saved[key], value) : value;
  return merged;
}

function readSaved(text: string | null): Slices {
  try {
    const saved = JSON.parse(text ?? '{}');
    return isRecord(saved) ? saved : {};
  } catch {
    return {};
  }
}

/**
 * Saves the slices of state that stores declare with `persist`, and restores them at the next
 * start. Stores that are registered already take part, too.
 */
export const persistence: RegistryPlugin<PersistenceOptions> = (registry, options) => {
  const { storageKey, storage } = options;
  let saved: Slices | undefined;

  function restore(store: Store): void {
    const keys = store.descriptor.config.persist ?? [];
    const slices = saved?.[store.descriptor.name];
    if (isRecord(slices))
      store.restore((state) =>
        Object.fromEntries(
          keys
            .filter((key) => key in slices)
            .map((key) => [key, mergeUnder(slices[key], state[key])]),
        ),
      );
  }

  function keep(store: Store): void {
    const { name, config } = store.descriptor;
    if (!config.persist) return;
    const read = () => (config.persist ?? []).map((key) => (store.state as Slices)[key]);
    restore(store);
    let kept = read();
    const save = () => {
      const present = read();
      // Nothing is written before the saved slices have arrived: they would be lost.
      if (!saved || present.every((slice, index) => slice === kept[index])) return;
      kept = present;
      saved[name] = Object.fromEntries(config.persist!.map((key, index) => [key, present[index]]));
      storage.setItem(storageKey, JSON.stringify(saved));
    };
    registry.subscribe(save, name);
  }

  function arrive(text: string | null): void {
    saved = readSaved(text);
    for (const store of registry.stores.values()) restore(store);
  }

  for (const store of registry.stores.values()) keep(store);
  const answer = storage.getItem(storageKey);
  if (answer === null || typeof answer === 'string') arrive(answer);
  else answer.then(arrive, () => arrive(null));

  return {
    register(descriptor) {
      const isNew = !registry.stores.has(descriptor.name);
      registry.register(descriptor);
      if (isNew) keep(registry.stores.get(descriptor.name)!);
    },
  };
};

export const plugins = { persistence };
