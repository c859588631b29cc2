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
    // A cache written after a language was chosen has an underscore locale and is skipped on
    // purpose: the built-in document is then used until the API returns the current one.
    defaultLocale: 'en-US',
    http,
    name,
    storageProvider,
    useDynamicFonts: false,
  });
  const wasHydrated = await realm.hydrate().catch(() => false);
  if (!wasHydrated) {
    // The data applies immediately; only writing the cache may fail.
    realm.processRawData(defaultDataRaw).catch(() => undefined);
  }
  return realm;
}
