import type { ReactNode } from 'react';

/** A view of the host that covers the editor. */
export interface Presented {
  readonly id: number;
  readonly view: ReactNode;
}

let presented: readonly Presented[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function setPresented(views: readonly Presented[]) {
  presented = views;
  for (const listener of listeners) listener();
}

export const getPresented = () => presented;

export function subscribePresented(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Shows a view until it calls `close`, and settles with what it gave: nothing when dismissed. */
export const present = <Result>(view: (close: (result?: Result) => void) => ReactNode) =>
  new Promise<Result | undefined>((resolve) => {
    const id = ++lastId;
    const close = (result?: Result) => {
      setPresented(presented.filter((other) => other.id !== id));
      resolve(result);
    };
    setPresented([...presented, { id, view: view(close) }]);
  });

export const dismissAll = () => setPresented([]);
