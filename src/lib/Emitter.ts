import type { Subscription } from './Subscription';

/** Notifies listeners in subscription order. */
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
        // A listener's error must not abort navigation, so it is rethrown as an uncaught error.
        setTimeout(() => {
          throw error;
        }, 0);
      }
    }
  }
}
