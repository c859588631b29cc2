import { LoggerService } from '#/base/logging/LoggerService';
import { DependencyManager } from '#/realm/DependencyManager';
import { type DynamicFeatures, initialFeatures } from '#/realm/dynamicFeatures';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { RealmDataRaw } from '#/realm/types';
import { setupTestSession } from './setupTestSession';

interface Options {
  features?: Partial<DynamicFeatures>;
  realm?: Partial<RealmDataRaw>;
  appSettings?: object;
}

/** A test session whose analytics calls reach the real services. */
export function setupTestAnalytics({ features, realm = {}, appSettings }: Options = {}) {
  const session = setupTestSession();
  session.tracked.mockRestore();
  Object.assign(session.realmService, { dataRaw: realm });
  Object.assign(DependencyManager.getInstance()?.appSettings ?? {}, appSettings);
  SupportedFeatures.updateConfig({ ...initialFeatures, ...features });
  const logged = jest.spyOn(LoggerService, 'logError').mockImplementation(() => undefined);
  return { ...session, logged };
}
