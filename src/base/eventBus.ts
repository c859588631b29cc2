import type { Subscription } from '#/lib/Subscription';

type Listener = (payload: never) => void;

const listeners = new Map<string, Set<Listener>>();

/** App-wide event bus. */
export const eventBus = {
  emit(name: string, payload?: unknown): void {
    for (const listener of [...(listeners.get(name) ?? [])]) listener(payload as never);
  },

  on<Payload = undefined>(name: string, listener: (payload: Payload) => void): Subscription {
    // Wrapped, so that adding a listener twice creates two independent subscriptions.
    const entry: Listener = payload => listener(payload);
    const set = listeners.get(name) ?? new Set();
    listeners.set(name, set.add(entry));
    return { remove: () => void set.delete(entry) };
  },
};
