import type { Subscription } from '#/lib/Subscription';
import { eventBus } from './eventBus';

const RETRY = 'retry';

/** The user pressed Retry. If start-up failed, no request can succeed until it is run again. */
export const retryEvent = {
  emit: (): void => eventBus.emit(RETRY),
  on: (listener: () => void): Subscription => eventBus.on(RETRY, listener),
};
