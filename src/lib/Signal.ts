import type { Subscription } from './Subscription';

/** Tells its listeners, in the order in which they came. */
export class Signal<Payload = void> {
  private readonly listeners = new Set<{ hear: (payload: Payload) => void }>();

  on(hear: (payload: Payload) => void): Subscription {
    const listener = { hear };
    this.listeners.add(listener);
    return { remove: () => this.listeners.delete(listener) };
  }

  emit(payload: Payload): void {
    for (const { hear } of [...this.listeners]) {
      try {
        hear(payload);
      } catch (error) {
        // A listener's fault must not undo a move: it goes to the runtime's handler of uncaught errors.
        setTimeout(() => {
          throw error;
        }, 0);
      }
    }
  }
}
