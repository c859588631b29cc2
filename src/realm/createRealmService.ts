import type { Http } from './http/Http';
import { Realm } from './Realm';
import type { StorageProvider } from './storage/StorageProvider';
import { clientTheme } from './theme/clientTheme';
import type { RealmDataRaw } from './types';

/** The application's realm service, ready from the copy on the device or the built-in document. */
export async function createRealmService(
  defaultDataRaw: RealmDataRaw,
  name: string,
  http: Http,
  storageProvider: StorageProvider,
): Promise<Realm> {
  const realm = new Realm({
    defaultDataRaw,
    defaultTheme: clientTheme,
    // Copies written after a language was chosen carry an underscore and are passed over on purpose:
    // the built-in document then serves until the web service sends the current one.
    defaultLocale: 'en-US',
    http,
    name,
    storageProvider,
    useDynamicFonts: false,
  });
  const wasHydrated = await realm.hydrate().catch(() => false);
  if (!wasHydrated) {
    // The record is in force at once; only its copy on the device may be missing.
    realm.processRawData(defaultDataRaw).catch(() => undefined);
  }
  return realm;
}
