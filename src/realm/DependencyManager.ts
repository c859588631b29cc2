import { buildConfig, type Environment } from '#/base/buildConfig';
import { DeviceInfo } from '#/base/DeviceInfo';
import { isAmazon, isAndroid, isIos } from '#/base/deviceType';
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { baseUrls } from './baseUrls';
import { createRealmService } from './createRealmService';
import { builtInRealm } from './documents/builtInRealm';
import { apiKey } from './http/apiKey';
import { createURL, defaultApiVersion } from './http/createURL';
import type { Http } from './http/Http';
import type { Realm } from './Realm';
import { createStorageProviderService } from './storage/createStorageProviderService';
import type { StorageProvider } from './storage/StorageProvider';
import type { AppSettings, RealmData } from './types';

export const DependencyManagerEvents = { LOADING: 'loading' } as const;
export type DependencyManagerEvents =
  (typeof DependencyManagerEvents)[keyof typeof DependencyManagerEvents];

export type LoadingCallback = (isLoading: boolean) => void;

export interface Services {
  storageProviderService: StorageProvider;
  httpService: Http;
  url: string;
}

/** Owns the shared services: device storage, the HTTP client and the realm. */
export class DependencyManager {
  static instance: DependencyManager | undefined;
  static readonly eventCallbacks: Record<DependencyManagerEvents, Set<LoadingCallback>> = {
    [DependencyManagerEvents.LOADING]: new Set(),
  };

  constructor(
    readonly httpService: Http,
    readonly realmService: Realm,
    readonly storageService: StorageProvider,
  ) {}

  /** The realm's app settings for this platform; the browser is treated as Android. */
  get appSettings(): AppSettings {
    const settings = this.realmService.data?.appSettings;
    return (isIos ? settings?.ios : settings?.android) ?? {};
  }

  get preferredDomain(): string | undefined {
    const realm = this.realmService.data;
    return realm?.preferredDomain || realm?.domains?.[0];
  }

  get appStoreId(): string {
    const settings = DependencyManager.getRealmData()?.appSettings;
    if (isAmazon) return settings?.fire_tablet.appStoreId ?? '';
    if (isAndroid) return DeviceInfo.bundleId;
    if (isIos) return settings?.ios.appleId ?? '';
    return '';
  }

  static get searchClient(): Record<string, never> {
    return {};
  }

  static getInstance(): DependencyManager | undefined {
    return DependencyManager.instance;
  }

  static getRealmData(): RealmData | undefined {
    return DependencyManager.instance?.realmService.data ?? undefined;
  }

  static addEventListener(event: DependencyManagerEvents, callback: LoadingCallback): void {
    DependencyManager.eventCallbacks[event].add(callback);
  }

  static removeEventListener(event: DependencyManagerEvents, callback: LoadingCallback): void {
    DependencyManager.eventCallbacks[event].delete(callback);
  }

  /** Runs once per process, before any API request. */
  static async setup(environment: Environment): Promise<void> {
    const callbacks = DependencyManager.eventCallbacks[DependencyManagerEvents.LOADING];
    for (const callback of callbacks) callback(true);
    DependencyManager.init(await DependencyManager.instantiate(environment));
    for (const callback of callbacks) callback(false);
  }

  static init(instance: DependencyManager): void {
    DependencyManager.instance = instance;
  }

  static async instantiate(environment: Environment): Promise<DependencyManager> {
    const { httpService, storageProviderService } =
      await DependencyManager.createServices(environment);
    const realmService = await createRealmService(
      builtInRealm,
      buildConfig.NORV_REALM,
      httpService,
      storageProviderService,
    );
    return new DependencyManager(httpService, realmService, storageProviderService);
  }

  static async createServices(environment: Environment): Promise<Services> {
    const storageProviderService = await createStorageProviderService(
      buildConfig.NORV_REALM,
      apiKey(),
    );
    const url = createURL(baseUrls, environment, defaultApiVersion, '');
    // The client's middlewares import this class for the realm, so a plain import would be a cycle.
    const httpService = lateImports.createHttpService(storageProviderService, url);
    return { storageProviderService, httpService, url };
  }

  /** Updates the theme's fonts for a language; fire and forget. */
  static updateRealmFonts(languageCode: string, languageRegion: string): void {
    DependencyManager.instance?.realmService
      .updateFonts(languageCode, languageRegion)
      .catch(payload =>
        LoggerService.logError({ message: 'DependencyManager:updateRealmFonts', payload }),
      );
  }
}

/** The HTTP client, for code outside the API objects; throws before the services are set up. */
export function http(): Http {
  const { instance } = DependencyManager;
  if (!instance) throw new Error('The HTTP client is used before the services were set up');
  return instance.httpService;
}
