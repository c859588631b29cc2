import { buildConfig } from '#/base/buildConfig';
import type { RootState } from '#/base/store';
import { type AppStore, setStore } from '#/base/store';
import { getProviders } from '#/session/providers/getProviders';
import type { AuthenticationProvider } from '#/session/types';
import { DependencyManager } from './DependencyManager';
import { initialFeatures } from './dynamicFeatures';
import { SupportedFeatures } from './SupportedFeatures';
import type { AppSettings } from './types';

jest.mock('#/session/providers/getProviders');

interface Situation {
  dataRaw?: Record<string, unknown>;
  appSettings?: AppSettings;
  providers?: Partial<AuthenticationProvider>[];
  lab?: Record<string, unknown>;
}

function setUp({ dataRaw = {}, appSettings = {}, providers = [], lab = {} }: Situation) {
  DependencyManager.instance = {
    appSettings,
    realmService: { dataRaw },
  } as unknown as DependencyManager;
  jest.mocked(getProviders).mockReturnValue(providers as AuthenticationProvider[]);
  setStore({ getState: () => ({ lab }) as unknown as RootState } as AppStore);
  SupportedFeatures.updateConfig(initialFeatures);
  SupportedFeatures.setup();
  return SupportedFeatures.dynamic;
}

const apple = {
  dataRaw: { allowSelfregistration: true },
  appSettings: { enableAppleLogin: 'ENABLED' },
  providers: [{ name: 'FIREBASE', providers: ['APPLE'] }],
};

beforeAll(() => Object.assign(buildConfig, { APPLE_LOGIN_ENABLED: true }));

test.each<[string, Situation, Partial<typeof SupportedFeatures.dynamic>]>([
  [
    'an empty realm',
    {},
    {
      enableLiveActionSheet: true,
      enableMyList: true,
      enableHeartbeatTracking: true,
      enableSignInOnTV: false,
      cardStyle: 'REGULAR',
    },
  ],
  ['Apple inside the Firebase group', apple, { enableAppleLogin: true }],
  ['Apple without registration', { ...apple, dataRaw: {} }, { enableAppleLogin: false }],
  ['Apple that nobody offers', { ...apple, providers: [] }, { enableAppleLogin: false }],
  [
    'a switch that is built in only',
    { appSettings: { enableDownloadToGo: 'ENABLED_BUILD_ONLY' } },
    { enableDownloadToGo: false },
  ],
  [
    'a marketing switch that is no text',
    { dataRaw: { marketingProviders: [{ provider: 'AMPLITUDE', settings: { enabled: true } }] } },
    { enableAmplitude: false },
  ],
  [
    'a notice period',
    { dataRaw: { downloadExpiryNoticePeriod: 'P7D' } },
    { downloadExpiryNoticePeriod: expect.objectContaining({ days: 7 }) },
  ],
  [
    'an unreadable notice period',
    { dataRaw: { downloadExpiryNoticePeriod: 'a week' } },
    { downloadExpiryNoticePeriod: expect.objectContaining({ days: 30 }) },
  ],
])('computes the flags for %s', (_name, situation, expected) => {
  expect(setUp(situation)).toMatchObject(expected);
});

test('lab settings override the realm once labs are enabled', () => {
  const appSettings = { enableDownloadToGo: 'ENABLED' };
  const lab = { enableDownloadToGo: false, enableUserProfiles: null, enablePlugins: false };
  expect(setUp({ appSettings, lab }).enableDownloadToGo).toBe(true);
  expect(setUp({ appSettings, lab: { ...lab, enableLabs: true } })).toMatchObject({
    enableDownloadToGo: false,
    enableUserProfiles: false,
    enablePlugins: true,
  });
  SupportedFeatures.updateConfig({ cardStyle: 'SMALL' });
  expect(SupportedFeatures.enableSmallCards).toBe(true);
});
