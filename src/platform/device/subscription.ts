import { callListener } from '@/platform';

export interface Subscription {
  remove(): void;
}

/** A list of listeners, which are removed in the way of the phone kit's subscriptions. */
export function createListeners<Payload = void>() {
  const listeners = new Set<{ readonly call: (payload: Payload) => void }>();
  return {
    add(call: (payload: Payload) => void): Subscription {
      const entry = { call };
      listeners.add(entry);
      return { remove: () => void listeners.delete(entry) };
    },
    call(payload: Payload): void {
      for (const listener of [...listeners]) callListener(listener.call, payload);
    },
  };
}
