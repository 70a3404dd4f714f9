import type { ReactNode } from 'react';

/** What a fill puts into a place; a function gets the properties of the slot that draws it. */
export type FillContent<Props = any> = ReactNode | ((fillProps: Props) => ReactNode);

export interface FillRecord {
  readonly id: number;
  readonly content: FillContent;
}

type Listener = () => void;

const none: readonly FillRecord[] = [];

/** Knows what fills each place by its name, the oldest first. */
export function createFills() {
  const places = new Map<string, readonly FillRecord[]>();
  const listeners = new Map<string, Set<Listener>>();
  let lastId = 0;

  const get = (name: string) => places.get(name) ?? none;

  function set(name: string, fills: readonly FillRecord[]) {
    places.set(name, fills);
    for (const listener of listeners.get(name) ?? []) listener();
  }

  return {
    get,
    createId: () => ++lastId,
    put(name: string, id: number, content: FillContent) {
      const fills = get(name);
      const index = fills.findIndex((fill) => fill.id === id);
      if (index < 0) set(name, [...fills, { id, content }]);
      else if (fills[index].content !== content) set(name, fills.with(index, { id, content }));
    },
    remove: (name: string, id: number) =>
      set(
        name,
        get(name).filter((fill) => fill.id !== id),
      ),
    subscribe(name: string, listener: Listener) {
      const ofName = listeners.get(name) ?? new Set();
      listeners.set(name, ofName.add(listener));
      return () => void ofName.delete(listener);
    },
  };
}
