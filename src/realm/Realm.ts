import { StorageKeys } from '#/base/StorageKeys';
import { getLanguageFont } from './getLanguageFont';
import type { Http } from './http/Http';
import { HTTPHeaders } from './http/vocabulary';
import { sanitizeRealm } from './sanitizeRealm';
import type { StorageProvider } from './storage/StorageProvider';
import { transform } from './transformRealm';
import type { RealmData, RealmDataRaw, RealmTheme } from './types';

export interface RealmListener {
  notifyRealmChange(): void;
}

export interface RealmOptions {
  /** The realm's id; takes precedence over `hostname`. */
  name?: string;
  hostname?: string;
  storageProvider: StorageProvider;
  http: Http;
  defaultDataRaw?: RealmDataRaw;
  defaultTheme: RealmTheme;
  /** If false, keeps the initial fonts and languages regardless of later documents. */
  useDynamicFonts?: boolean;
  defaultLocale?: string;
  shouldBypassStorageService?: boolean;
}

/** Holds the current realm config, caches it on the device and notifies listeners of changes. */
export class Realm {
  static readonly KEY_ROOT = '_REALM_SERVICE';
  static readonly KEY_DATA = 'KEY_DATA';
  static readonly KEY_DATA_RAW = 'KEY_DATA_RAW';
  static readonly KEY_LAST_UPDATED = 'KEY_LAST_UPDATED';
  static readonly KEY_LOCALE = 'KEY_LOCALE';

  http: Http;
  readonly listeners = new Set<RealmListener>();
  private _data: RealmData | null = null;
  private _dataRaw: RealmDataRaw | null = null;
  private _lastUpdated: number | null = null;
  private activeLocale: string;
  private readonly defaultRealmData: RealmDataRaw | undefined;
  private readonly defaultTheme: RealmTheme;
  private readonly path: string;
  private readonly shouldBypassStorageService: boolean;
  private readonly storageProvider: StorageProvider;
  private readonly useDynamicFonts: boolean;

  constructor(options: RealmOptions) {
    if (!options.name && !options.hostname) {
      throw new Error('Either realm name or app hostname must be provided.');
    }
    this.path = options.name ? `realm/${options.name}` : `domain/${options.hostname}`;
    this.http = options.http;
    this.storageProvider = options.storageProvider;
    this.defaultTheme = options.defaultTheme;
    this.useDynamicFonts = options.useDynamicFonts ?? true;
    this.activeLocale = options.defaultLocale ?? 'en_US';
    this.shouldBypassStorageService = options.shouldBypassStorageService ?? false;
    this.defaultRealmData = options.defaultDataRaw;
    if (options.defaultDataRaw) {
      this._dataRaw = options.defaultDataRaw;
      this._data = transform(options.defaultDataRaw, this.defaultTheme, this.activeLocale);
    }
  }

  get data(): RealmData | null {
    return this._data;
  }

  get dataRaw(): RealmDataRaw | null {
    return this._dataRaw;
  }

  /** When the hydrated cache was written; null if none was loaded. */
  get lastUpdated(): number | null {
    return this._lastUpdated;
  }

  addListener(listener: RealmListener): void {
    this.listeners.add(listener);
  }

  removeListener(listener: RealmListener): void {
    this.listeners.delete(listener);
  }

  /** Fetches the current document from the API and applies it. */
  async fetch(): Promise<RealmData> {
    const token = await this.storageProvider.get(StorageKeys.AUTH_TOKEN);
    const { parsedData } = await this.http.get<RealmDataRaw>(`/realm-settings/${this.path}`, {
      useAuth: Boolean(token),
      headers: { [HTTPHeaders.ACCEPT_LANGUAGE]: this.activeLocale },
    });
    return this.processRawData(parsedData);
  }

  /** Rejects on an invalid document, leaving the current data unchanged. */
  async processRawData(response: RealmDataRaw, force = false): Promise<RealmData> {
    const document = sanitizeRealm(response);
    return this.update(transform(document, this.defaultTheme, this.activeLocale), document, force);
  }

  async update(record: RealmData, document: RealmDataRaw, force = false): Promise<RealmData> {
    const held = this._data;
    this._dataRaw = document;
    const current =
      this.useDynamicFonts || !held || force
        ? record
        : {
            ...record,
            languages: held.languages,
            theme: { ...record.theme, fonts: held.theme.fonts },
          };
    this._data = current;
    await this.refreshCache();
    return current;
  }

  /** Mutates the fonts of the current data in place, so that existing references see the change. */
  async updateFonts(languageCode: string, languageRegion: string): Promise<void> {
    const locale = `${languageCode}_${languageRegion}`;
    // Every screen calls this when it opens; skip if the locale's fonts are already applied.
    if (!this._data || !this._dataRaw || locale === this.activeLocale) return;
    this.activeLocale = locale;
    this._data.theme.fonts = getLanguageFont({
      realmDataRaw: this.useDynamicFonts ? this._dataRaw : this.defaultRealmData,
      languageCode,
      languageRegion,
      theme: this.defaultTheme,
    });
    await this.refreshCache();
  }

  /** The value at a dotted path in the document, or the first falsy value along that path. */
  getDataRawForKey(path: string): unknown {
    let value: unknown = this._dataRaw;
    for (const part of path.split('.')) {
      if (!value) return value;
      value = (value as Record<string, unknown>)[part];
    }
    return value;
  }

  /** Loads the device cache if it was written for the active locale. */
  async hydrate(): Promise<boolean> {
    const stored = await this.storageProvider.get(Realm.KEY_ROOT);
    if (!stored) return false;
    const cache = JSON.parse(stored);
    if (cache[Realm.KEY_LOCALE] !== this.activeLocale) return false;
    this._data = cache[Realm.KEY_DATA] || this._data;
    this._lastUpdated = cache[Realm.KEY_LAST_UPDATED] || this._lastUpdated;
    this._dataRaw = cache[Realm.KEY_DATA_RAW] || this._dataRaw;
    this.notifyListeners();
    return true;
  }

  async refreshCache(): Promise<void> {
    if (!this.shouldBypassStorageService) {
      const cache = {
        [Realm.KEY_DATA]: this._data,
        [Realm.KEY_LAST_UPDATED]: Date.now(),
        [Realm.KEY_DATA_RAW]: this._dataRaw,
        [Realm.KEY_LOCALE]: this.activeLocale,
      };
      await this.storageProvider.set(Realm.KEY_ROOT, JSON.stringify(cache));
    }
    this.notifyListeners();
  }

  private notifyListeners(): void {
    for (const listener of this.listeners) listener.notifyRealmChange();
  }
}
