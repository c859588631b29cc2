import type { Subscription } from '#/platform/navigation/types';

/** "inactive" is an iPhone's state between the two others, as while its notifications are pulled down. */
export type AppStateName = 'active' | 'background' | 'inactive';

export interface AppStateFacility {
  readonly current: AppStateName;
  addListener(listener: (state: AppStateName) => void): Subscription;
}
