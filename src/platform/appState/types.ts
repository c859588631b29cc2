import type { Subscription } from '#/lib/Subscription';

/** "inactive" is an iPhone's state between the two others, as while its notifications are pulled down. */
export type DeviceAppState = 'active' | 'background' | 'inactive';

export interface AppStateFacility {
  readonly current: DeviceAppState;
  addListener(listener: (state: DeviceAppState) => void): Subscription;
}
