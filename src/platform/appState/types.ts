import type { Subscription } from '#/lib/Subscription';

/** "inactive" is the transitional iOS state, e.g. while Notification Center is open. */
export type DeviceAppState = 'active' | 'background' | 'inactive';

export interface AppStateModule {
  readonly current: DeviceAppState;
  addListener(listener: (state: DeviceAppState) => void): Subscription;
}
