import { flushPromises } from '#/testing/flushPromises';
import { createRealmService } from './createRealmService';
import { createSecondDocument } from './documents/second';
import { createVantorDocument } from './documents/vantor';
import type { Http } from './http/Http';
import { Realm } from './Realm';
import { MemoryStorageProvider } from './storage/MemoryStorageProvider';
import { clientTheme } from './theme/clientTheme';
import type { RealmDataRaw } from './types';

const assetsRoot = 'https://assets.vantor.example';
const builtIn = createVantorDocument({ assetsRoot });

function createServerDocument(changes: Partial<RealmDataRaw> = {}): RealmDataRaw {
  return {
    ...builtIn,
    preferredDomain: 'new.vantor.example',
    realmLanguages: [{ language: 'de', region: 'DE', primaryFontUrl: 'https://a.example/New.ttf' }],
    ...changes,
  };
}

function createServices() {
  const storageProvider = new MemoryStorageProvider();
  const get = jest.fn(async () => ({ parsedData: createServerDocument() }));
  return { storageProvider, get, http: { get } as unknown as Http };
}

it('fetches the realm document as the signed-in user, and keeps languages and fonts', async () => {
  const { get, http, storageProvider } = createServices();
  const realm = await createRealmService(builtIn, 'qor.vantor', http, storageProvider);
  const { fonts } = clientTheme;
  await storageProvider.set('authToken', 'token');
  await realm.fetch();

  expect(get).toHaveBeenCalledWith('/realm-settings/realm/qor.vantor', {
    headers: { 'Accept-Language': 'en-US' },
    useAuth: true,
  });
  expect(realm.data?.preferredDomain).toBe('new.vantor.example');
  expect(realm.data?.languages).toBe(builtIn.realmLanguages);
  expect(realm.data?.theme.fonts).toMatchObject({
    primaryName: 'VantorSans-Bold',
    primaryBoldUrl: fonts.primaryBoldUrl,
    secondaryName: 'Roboto-Medium',
  });

  await realm.processRawData(createServerDocument(), true);
  expect(realm.data?.languages[0]?.language).toBe('de');
});

it('restores its cache on the next start, unless a language was chosen since', async () => {
  const { http, storageProvider } = createServices();
  const start = () => createRealmService(builtIn, 'qor.vantor', http, storageProvider);
  const first = await start();
  await first.processRawData(createServerDocument());
  expect((await start()).data?.preferredDomain).toBe('new.vantor.example');

  await first.updateFonts('en', 'US');
  const next = await start();
  expect(next.data?.preferredDomain).toBe('www.vantor.example');
  expect(next.lastUpdated).toBeNull();
});

it.each(['not JSON', 'null'])(
  'starts from the built-in document when its cache contains %s',
  async text => {
    const { http, storageProvider } = createServices();
    await storageProvider.set(Realm.KEY_ROOT, text);
    const realm = await createRealmService(builtIn, 'qor.vantor', http, storageProvider);
    expect(realm.data?.name).toBe('qor.vantor');
    await flushPromises();
    expect(await storageProvider.get(Realm.KEY_ROOT)).toContain('"KEY_LOCALE":"en-US"');
  },
);

it.each([
  ['no settings', { settings: undefined }],
  ['no languages', { realmLanguages: undefined }],
])('keeps the current data when a document has %s', async (_, damage) => {
  const { http, storageProvider } = createServices();
  const realm = await createRealmService(builtIn, 'qor.vantor', http, storageProvider);
  const before = realm.data;
  const broken = createServerDocument(damage as Partial<RealmDataRaw>);
  await expect(realm.processRawData(broken)).rejects.toThrow('no settings or no languages');
  expect(realm.data).toBe(before);
  expect(realm.dataRaw).toEqual(builtIn);
});

it.each([null, 7, {}])('treats %j as a missing list or colour', async value => {
  const { http, storageProvider } = createServices();
  const realm = await createRealmService(builtIn, 'qor.vantor', http, storageProvider);
  const damage = { artworkPriority: value, settings: { PRIMARY_COLOR: value } };
  const { settings, theme } = await realm.processRawData(createServerDocument(damage as never));
  expect(settings.artworkPriority).toBeUndefined();
  expect(theme.colors.primary).toBe(clientTheme.colors.primary);
});

it.each([
  ['d20a0a', undefined],
  ['Red', undefined],
  ['', undefined],
  [' #1e88e5 ', '#1e88e5'],
  ['tomato', 'tomato'],
  ['rgb(30, 136, 229)', 'rgb(30, 136, 229)'],
])('reads the colour "%s" as %s', async (value, color) => {
  const { http, storageProvider } = createServices();
  const realm = await createRealmService(builtIn, 'qor.vantor', http, storageProvider);
  const interval = { forward: 30, backward: 30 };
  const { theme } = await realm.processRawData(
    createServerDocument({
      settings: { PRIMARY_COLOR: value },
      iosSettings: { PRIMARY_CTA_DEFAULT_COLOUR: value, SEEK_INTERVAL_FOR_VOD: interval },
    }),
  );
  const { mobileColors, primary } = clientTheme.colors;
  expect(theme.colors.primary).toBe(color ?? primary);
  expect(theme.colors.mobileColors.primaryCtaDefault).toBe(color ?? mobileColors.primaryCtaDefault);
  expect(realm.dataRaw?.iosSettings?.SEEK_INTERVAL_FOR_VOD).toEqual(interval);
});

it('updates the fonts when the language changes, and notifies listeners', async () => {
  const { http, storageProvider } = createServices();
  const defaultDataRaw = createSecondDocument({ assetsRoot });
  defaultDataRaw.realmLanguages = [
    { language: 'ar', region: 'AE', primaryFontUrl: 'https://a.example/Kufi.ttf' },
  ];
  const realm = new Realm({
    defaultDataRaw,
    defaultTheme: clientTheme,
    hostname: 'www.second.example',
    http,
    shouldBypassStorageService: true,
    storageProvider,
  });
  const notifyRealmChange = jest.fn();
  realm.addListener({ notifyRealmChange });
  await realm.updateFonts('ar', 'AE');

  const { primaryName, secondaryBoldName, tertiaryUrl } = realm.data?.theme.fonts ?? {};
  expect([primaryName, secondaryBoldName, tertiaryUrl]).toEqual([
    'Kufi',
    'Kufi',
    'https://a.example/Kufi.ttf',
  ]);
  expect(notifyRealmChange).toHaveBeenCalledTimes(1);
  expect(await storageProvider.get(Realm.KEY_ROOT)).toBeNull();
});

it('reads values of the document by path', () => {
  const { http, storageProvider } = createServices();
  const realm = new Realm({
    defaultDataRaw: builtIn,
    defaultTheme: clientTheme,
    http,
    name: 'qor.vantor',
    storageProvider,
  });
  expect(realm.getDataRawForKey('settings.CARD_STYLE')).toBe('SMALL');
  expect(realm.getDataRawForKey('missing.CARD_STYLE')).toBeUndefined();
});
