import { loadAdjust } from '#/platform/adjust';
import type { AdjustSdk } from '#/platform/adjust/types';
import { amplitude } from '#/platform/amplitude';
import type { AmplitudeSdk } from '#/platform/amplitude/types';
import { loadAppsFlyer } from '#/platform/appsFlyer';
import type { AppsFlyerSdk } from '#/platform/appsFlyer/types';
import { loadBatch } from '#/platform/batch';
import type { BatchSdk } from '#/platform/batch/types';
import { loadOneTrust } from '#/platform/consent';
import type { CmSdk, DidomiSdk, OneTrustSdk } from '#/platform/consent/types';
import { loadFacebook } from '#/platform/facebook';
import type { FacebookSdk } from '#/platform/facebook/types';
import { loadFirebase } from '#/platform/firebase';
import type { FirebaseSdk } from '#/platform/firebase/types';
import { loadGoogleSignIn } from '#/platform/googleSignIn';
import type { GoogleSignInSdk } from '#/platform/googleSignIn/types';
import type { MedalliaSdk } from '#/platform/medallia/types';
import type { MParticleSdk } from '#/platform/mParticle/types';
import { tracking } from '#/platform/tracking';
import { getUnityView, type UnityView } from '#/platform/unity';
import { SupportedFeatures } from '#/realm/SupportedFeatures';

interface Sdks {
  facebook: FacebookSdk;
  firebase: FirebaseSdk;
  unity: UnityView;
  batchdotcom: BatchSdk;
  google: GoogleSignInSdk;
  advertisingId: Pick<typeof tracking, 'getAdvertisingId'>;
  adjust: AdjustSdk;
  mParticle: MParticleSdk;
  cmSdk: CmSdk;
  didomi: DidomiSdk;
  oneTrust: OneTrustSdk;
  appsFlyer: AppsFlyerSdk;
  amplitude: AmplitudeSdk;
  medalliaDigital: MedalliaSdk;
}

type SdkName = keyof Sdks;

interface SdkSource<Sdk> {
  isEnabled(): boolean;
  /** Resolves to undefined on a platform that lacks the SDK; absent if no package provides it. */
  load?(): Promise<Sdk | undefined>;
}

/** Loaded sequentially, in this order. */
const SOURCES: { [Name in SdkName]: SdkSource<Sdks[Name]> } = {
  facebook: { isEnabled: () => SupportedFeatures.static.enableFacebook, load: loadFacebook },
  firebase: {
    isEnabled: () =>
      SupportedFeatures.static.enableFirebase || SupportedFeatures.static.enableFirebaseMessaging,
    load() {
      const { enableFirebase, enableFirebaseAbTesting } = SupportedFeatures.static;
      return loadFirebase({
        analytics: enableFirebase,
        remoteConfig: enableFirebase && enableFirebaseAbTesting,
      });
    },
  },
  unity: {
    isEnabled: () => SupportedFeatures.static.enableUnityRevodarud,
    load: async () => getUnityView(),
  },
  batchdotcom: { isEnabled: () => SupportedFeatures.dynamic.enableBatchdotcom, load: loadBatch },
  google: { isEnabled: () => SupportedFeatures.dynamic.enableGoogleLogin, load: loadGoogleSignIn },
  advertisingId: {
    isEnabled: () => SupportedFeatures.dynamic.enableAds,
    load: async () => ({ getAdvertisingId: tracking.getAdvertisingId }),
  },
  adjust: { isEnabled: () => SupportedFeatures.dynamic.enableAdjust, load: loadAdjust },
  mParticle: { isEnabled: () => SupportedFeatures.dynamic.enableMParticle },
  cmSdk: { isEnabled: () => SupportedFeatures.dynamic.enableCmSdk },
  didomi: { isEnabled: () => SupportedFeatures.dynamic.enableDidomi },
  oneTrust: { isEnabled: () => SupportedFeatures.dynamic.enableOneTrust, load: loadOneTrust },
  appsFlyer: { isEnabled: () => SupportedFeatures.dynamic.enableAppsFlyer, load: loadAppsFlyer },
  amplitude: {
    isEnabled: () => SupportedFeatures.dynamic.enableAmplitude,
    load: async () => amplitude,
  },
  medalliaDigital: { isEnabled: () => SupportedFeatures.static.enableMedalliaDigitalInApp },
};

/** Provides the optional third-party SDKs; a disabled or missing one is undefined. */
export class DynamicModules {
  static readonly #modules: Partial<Sdks> = {};

  /** Runs once, after the realm's feature flags have loaded. */
  static async init(): Promise<void> {
    for (const name of Object.keys(SOURCES) as SdkName[]) {
      // The feedback SDK is loaded on first use.
      if (name !== 'medalliaDigital') await DynamicModules.#load(name);
    }
  }

  static facebook(): Partial<FacebookSdk> {
    return DynamicModules.#modules.facebook ?? {};
  }

  static firebase(): FirebaseSdk {
    return DynamicModules.#modules.firebase ?? {};
  }

  static unity(): Sdks['unity'] | undefined {
    return DynamicModules.#modules.unity;
  }

  static batchdotcom(): Sdks['batchdotcom'] | undefined {
    return DynamicModules.#modules.batchdotcom;
  }

  static google(): Sdks['google'] | undefined {
    return DynamicModules.#modules.google;
  }

  static advertisingId(): Sdks['advertisingId'] | undefined {
    return DynamicModules.#modules.advertisingId;
  }

  static adjust(): Sdks['adjust'] | undefined {
    return DynamicModules.#modules.adjust;
  }

  static mParticle(): Sdks['mParticle'] | undefined {
    return DynamicModules.#modules.mParticle;
  }

  static cmSdk(): Sdks['cmSdk'] | undefined {
    return DynamicModules.#modules.cmSdk;
  }

  static didomi(): Sdks['didomi'] | undefined {
    return DynamicModules.#modules.didomi;
  }

  static oneTrust(): Sdks['oneTrust'] | undefined {
    return DynamicModules.#modules.oneTrust;
  }

  static appsFlyer(): Sdks['appsFlyer'] | undefined {
    return DynamicModules.#modules.appsFlyer;
  }

  static amplitude(): Sdks['amplitude'] | undefined {
    return DynamicModules.#modules.amplitude;
  }

  static medalliaDigital(): Sdks['medalliaDigital'] | undefined {
    return DynamicModules.#modules.medalliaDigital;
  }

  static async loadMedalliaDigital(): Promise<MedalliaSdk | undefined> {
    if (!DynamicModules.medalliaDigital()) await DynamicModules.#load('medalliaDigital');
    return DynamicModules.medalliaDigital();
  }

  static async #load<Name extends SdkName>(name: Name): Promise<void> {
    const { isEnabled, load } = SOURCES[name];
    if (isEnabled() && load) DynamicModules.#modules[name] = await load();
  }
}
