import type { Http } from './http/Http';
import { Realm } from './Realm';
import type { StorageProvider } from './storage/StorageProvider';
import { clientTheme } from './theme/clientTheme';
import type { RealmDataRaw } from './types';

/** Creates the realm service, initialised from the device cache or the built-in document. */
export async function createRealmService(
  defaultDataRaw: RealmDataRaw,
  name: string,
  http: Http,
  storageProvider: StorageProvider,
): Promise<Realm> {
  const realm = new Realm({
    defaultDataRaw,
    defaultTheme: clientTheme,
    defaultLocale: 'en-US',
    http,
    name,
    storageProvider,
    useDynamicFonts: false,
  });
  const wasHydrated = await realm.hydrate().catch(() => false);
  if (!wasHydrated) {
    // A cache written after a language was chosen has another locale, but its document still applies:
    // offline, the built-in one may lack what the viewer uses, such as downloads.
    const { cachedDocument } = realm;
    const isOwn = cachedDocument?.realm === defaultDataRaw.realm;
    // The data applies immediately; only writing the cache may fail.
    realm.processRawData((isOwn && cachedDocument) || defaultDataRaw).catch(() => undefined);
  }
  return realm;
}
