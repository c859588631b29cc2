import type { Subscription } from './Subscription';

/** Tells its listeners, in the order in which they came. */
export class Emitter<Payload = void> {
  private readonly listeners = new Set<{ callback: (payload: Payload) => void }>();

  on(callback: (payload: Payload) => void): Subscription {
    const listener = { callback };
    this.listeners.add(listener);
    return { remove: () => this.listeners.delete(listener) };
  }

  emit(payload: Payload): void {
    for (const { callback } of [...this.listeners]) {
      try {
        callback(payload);
      } catch (error) {
        // A listener's fault must not undo a move: it goes to the runtime's handler of uncaught errors.
        setTimeout(() => {
          throw error;
        }, 0);
      }
    }
  }
}
