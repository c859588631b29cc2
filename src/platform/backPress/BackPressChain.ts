import type { Subscription } from '#/lib/Subscription';
import type { BackPress, BackPressHandler } from './types';

/** Calls the handlers in turn until one consumes the press. */
export class BackPressChain implements BackPress {
  private readonly handlers = new Set<{ ask: BackPressHandler }>();
  private readonly topHandlers = new Set<{ ask: BackPressHandler }>();
  private takeDefault: BackPressHandler = () => false;

  addListener(ask: BackPressHandler): Subscription {
    return this.add(this.handlers, ask);
  }

  addTopListener(ask: BackPressHandler): Subscription {
    return this.add(this.topHandlers, ask);
  }

  setDefault(handler: BackPressHandler): void {
    this.takeDefault = handler;
  }

  /** Returns false if nothing handled the press. */
  readonly press = (): boolean => {
    const newestFirst = [...this.handlers, ...this.topHandlers].reverse();
    return newestFirst.some(({ ask }) => ask()) || this.takeDefault();
  };

  private add(handlers: Set<{ ask: BackPressHandler }>, ask: BackPressHandler): Subscription {
    const handler = { ask };
    handlers.add(handler);
    return { remove: () => handlers.delete(handler) };
  }
}
