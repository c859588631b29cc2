import { whenIdle } from '#/platform/idle/whenIdle';

/** Subscribing isn't urgent. */
export const waitToConnect = (): Promise<void> => new Promise(whenIdle);
