import { saveE2EJsonData } from '#/base/e2eData';
import { store } from '#/base/store';
import { getProviders } from '#/session/providers/getProviders';
import { DependencyManager } from './DependencyManager';
import { computeFeatures, type DynamicFeatures, initialFeatures } from './dynamicFeatures';
import { type StaticFeatures, staticFeatures } from './staticFeatures';
import { CardStyle } from './vocabulary';

/** The flags that a tester can override. */
const LAB_KEYS = [
  'cardStyle',
  'enableConvivaDebug',
  'enableDebugPlayer',
  'enableDownloadToGo',
  'enableLiveActionSheet',
  'enableMiniPlayer',
  'enableTabletRotation',
  'enableUserProfiles',
] as const satisfies (keyof DynamicFeatures)[];

/** The app's feature flags. The dynamic ones change, so read them at the point of use. */
export class SupportedFeatures {
  static isSetupCompleted = false;
  private static dynamicConfig: Readonly<DynamicFeatures> = initialFeatures;

  static get static(): Readonly<StaticFeatures> {
    return staticFeatures;
  }

  static get dynamic(): Readonly<DynamicFeatures> {
    return SupportedFeatures.dynamicConfig;
  }

  /** For code that runs while the app is loading, and so gets the values from before `setup`. */
  static get UNSAFE_dynamic(): Readonly<DynamicFeatures> {
    return SupportedFeatures.dynamicConfig;
  }

  static get enableSmallCards(): boolean {
    return SupportedFeatures.dynamic.cardStyle === CardStyle.SMALL;
  }

  /** Runs when the realm is first loaded; later realm changes take effect on the next start. */
  static setup(): void {
    const services = DependencyManager.getInstance();
    SupportedFeatures.updateConfig(
      computeFeatures({
        realm: services?.realmService.dataRaw ?? {},
        app: services?.appSettings ?? {},
        providers: getProviders(),
      }),
    );
    SupportedFeatures.applyLabConfig();
    SupportedFeatures.isSetupCompleted = true;
    saveE2EJsonData('SUPPORTED_FEATURES', {
      ...SupportedFeatures.dynamic,
      ...SupportedFeatures.static,
    });
  }

  static applyLabConfig(): void {
    const { lab } = store.getState();
    if (lab.enableLabs !== true) return;
    const chosen = LAB_KEYS.filter(key => lab[key] !== undefined && lab[key] !== null);
    SupportedFeatures.updateConfig(Object.fromEntries(chosen.map(key => [key, lab[key]])));
  }

  /** Replaces the whole object, so that existing references never see a partial update. */
  static updateConfig(partial: Partial<DynamicFeatures>): void {
    SupportedFeatures.dynamicConfig = { ...SupportedFeatures.dynamicConfig, ...partial };
  }
}
