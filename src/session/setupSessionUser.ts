import { lateImports } from '#/base/lateImports';
import { store } from '#/base/store';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { ThemeSetupManager } from '#/realm/theme/ThemeSetupManager';
import { getPartitionKey } from './partitions/selectors';
import { UserSegmentManager } from './partitions/UserSegmentManager';
import type { SessionUser } from './types';

/** Updates the segments and theme from the user's partitions. */
export async function setupSessionUser(user: SessionUser | undefined): Promise<void> {
  const choices = Object.entries(user?.rpd ?? {});
  if (choices.length === 0) return;
  for (const [key, values] of choices) UserSegmentManager.setUserSegment(key, values);
  if (SupportedFeatures.static.enableThemeSetup) {
    await ThemeSetupManager.setup(lateImports.images, getPartitionKey(store.getState(), user?.rpd));
  }
}
