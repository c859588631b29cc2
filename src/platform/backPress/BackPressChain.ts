import type { Subscription } from '#/lib/Subscription';
import type { BackPress, BackPressHandler } from './types';

/** Calls the handlers in turn until one consumes the press. */
export class BackPressChain implements BackPress {
  private readonly handlers = new Set<{ handler: BackPressHandler }>();
  private readonly topHandlers = new Set<{ handler: BackPressHandler }>();
  private takeDefault: BackPressHandler = () => false;

  addListener(handler: BackPressHandler): Subscription {
    return this.add(this.handlers, handler);
  }

  addTopListener(handler: BackPressHandler): Subscription {
    return this.add(this.topHandlers, handler);
  }

  setDefault(handler: BackPressHandler): void {
    this.takeDefault = handler;
  }

  /** Returns false if nothing handled the press. */
  readonly press = (): boolean => {
    const newestFirst = [...this.handlers, ...this.topHandlers].reverse();
    return newestFirst.some(({ handler }) => handler()) || this.takeDefault();
  };

  private add(
    handlers: Set<{ handler: BackPressHandler }>,
    handler: BackPressHandler,
  ): Subscription {
    const entry = { handler };
    handlers.add(entry);
    return { remove: () => handlers.delete(entry) };
  }
}
