export interface Subscription {
  remove(): void;
}

/** Who wants to hear of something, in the form in which the phone kit gives subscriptions. */
export function createListeners<Payload = void>() {
  const listeners = new Set<{ readonly call: (payload: Payload) => void }>();
  return {
    add(call: (payload: Payload) => void): Subscription {
      const entry = { call };
      listeners.add(entry);
      return { remove: () => void listeners.delete(entry) };
    },
    call(payload: Payload): void {
      for (const listener of [...listeners]) listener.call(payload);
    },
  };
}
