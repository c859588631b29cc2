import { tracking } from '#/platform/tracking';
import { SupportedFeatures } from '#/realm/SupportedFeatures';

/** A third-party SDK module; callers narrow the parts they use. */
// biome-ignore lint/suspicious/noExplicitAny: these SDKs are optional, so their types may not be installed.
export type ThirdPartySdk = any;

type SdkName =
  | 'facebook'
  | 'firebase'
  | 'unity'
  | 'batchdotcom'
  | 'google'
  | 'advertisingId'
  | 'adjust'
  | 'mParticle'
  | 'cmSdk'
  | 'didomi'
  | 'oneTrust'
  | 'appsFlyer'
  | 'amplitude'
  | 'medalliaDigital';

interface SdkSource {
  isEnabled(): boolean;
  /** Imports the SDK on demand; undefined in builds that don't include it. */
  load?(): Promise<ThirdPartySdk>;
}

/** Loaded sequentially at start-up, in this order. */
const START_UP_SDKS: Record<Exclude<SdkName, 'medalliaDigital'>, SdkSource> = {
  facebook: { isEnabled: () => SupportedFeatures.static.enableFacebook },
  firebase: {
    isEnabled: () =>
      SupportedFeatures.static.enableFirebase || SupportedFeatures.static.enableFirebaseMessaging,
  },
  unity: { isEnabled: () => SupportedFeatures.static.enableUnityRevodarud },
  batchdotcom: { isEnabled: () => SupportedFeatures.dynamic.enableBatchdotcom },
  google: { isEnabled: () => SupportedFeatures.dynamic.enableGoogleLogin },
  advertisingId: {
    isEnabled: () => SupportedFeatures.dynamic.enableAds,
    load: async () => ({ getAdvertisingId: tracking.getAdvertisingId }),
  },
  adjust: { isEnabled: () => SupportedFeatures.dynamic.enableAdjust },
  mParticle: { isEnabled: () => SupportedFeatures.dynamic.enableMParticle },
  cmSdk: { isEnabled: () => SupportedFeatures.dynamic.enableCmSdk },
  didomi: { isEnabled: () => SupportedFeatures.dynamic.enableDidomi },
  oneTrust: { isEnabled: () => SupportedFeatures.dynamic.enableOneTrust },
  appsFlyer: { isEnabled: () => SupportedFeatures.dynamic.enableAppsFlyer },
  amplitude: { isEnabled: () => SupportedFeatures.dynamic.enableAmplitude },
};

/** Loaded when the first form is shown. */
const MEDALLIA_DIGITAL: SdkSource = {
  isEnabled: () => SupportedFeatures.static.enableMedalliaDigitalInApp,
};

/** Provides the optional third-party SDKs; a disabled or missing one is undefined. */
export class DynamicModules {
  static readonly #modules: Partial<Record<SdkName, ThirdPartySdk>> = {};

  /** Runs once, after the realm's feature flags have loaded. */
  static async init(): Promise<void> {
    for (const [name, source] of Object.entries(START_UP_SDKS)) {
      await DynamicModules.#load(name as SdkName, source);
    }
  }

  static facebook(): Record<string, ThirdPartySdk> {
    return DynamicModules.#modules.facebook ?? {};
  }

  /**
   * The default instance of each available Firebase module: analytics, links, messaging,
   * remoteConfig.
   */
  static firebase(): Record<string, ThirdPartySdk> {
    const entryPoints: Record<string, () => ThirdPartySdk> = DynamicModules.#modules.firebase ?? {};
    return Object.fromEntries(Object.entries(entryPoints).map(([name, open]) => [name, open()]));
  }

  static unity(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.unity;
  }

  static batchdotcom(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.batchdotcom;
  }

  static google(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.google;
  }

  static advertisingId(): Pick<typeof tracking, 'getAdvertisingId'> | undefined {
    return DynamicModules.#modules.advertisingId;
  }

  static adjust(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.adjust;
  }

  static mParticle(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.mParticle;
  }

  static cmSdk(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.cmSdk;
  }

  static didomi(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.didomi;
  }

  static oneTrust(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.oneTrust;
  }

  static appsFlyer(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.appsFlyer;
  }

  static amplitude(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.amplitude;
  }

  static medalliaDigital(): ThirdPartySdk | undefined {
    return DynamicModules.#modules.medalliaDigital;
  }

  static async loadMedalliaDigital(): Promise<ThirdPartySdk | undefined> {
    if (!DynamicModules.medalliaDigital()) {
      await DynamicModules.#load('medalliaDigital', MEDALLIA_DIGITAL);
    }
    return DynamicModules.medalliaDigital();
  }

  static async #load(name: SdkName, { isEnabled, load }: SdkSource): Promise<void> {
    if (isEnabled() && load) DynamicModules.#modules[name] = await load();
  }
}
