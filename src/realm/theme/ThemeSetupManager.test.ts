import { eventBus } from '#/base/eventBus';
import { files } from '#/platform/files';
import { fonts } from '#/platform/fonts';
import { DependencyManager } from '../DependencyManager';
import type { RealmDataRaw } from '../types';
import { ThemeSetupEvent, ThemeSetupManager } from './ThemeSetupManager';

const mockDisk = new Map<string, string>();
const mockStatus = new Map<string, number>();
jest.mock('#/platform/fonts', () => ({ fonts: { load: jest.fn(async () => {}) } }));
jest.mock('#/platform/files', () => ({
  files: {
    folders: { caches: 'caches/', documents: 'documents/', support: 'support/' },
    exists: async (path: string) => mockDisk.has(path),
    read: async (path: string) => mockDisk.get(path),
    write: async (path: string, text: string) => void mockDisk.set(path, text),
    remove: async (path: string) => void mockDisk.delete(path),
    makeFolder: async () => {},
    download: jest.fn(async (url: string, path: string) => {
      mockDisk.set(path, `from ${url}`);
      return mockStatus.get(url) ?? 200;
    }),
  },
}));

const host = 'https://a.example';
const folder = 'documents/norv';
const images = () =>
  ({ logo: 1, largeLogo: 2, landingBg: 3 }) as unknown as Parameters<
    typeof ThemeSetupManager.setup
  >[0];

function serve(settings: Record<string, string>, realmLanguages: object[] = []): void {
  const dataRaw = { settings, realmLanguages } as unknown as RealmDataRaw;
  const realmService = { dataRaw, fetch: async () => undefined };
  DependencyManager.init({ realmService } as unknown as DependencyManager);
}

const readManifest = () => JSON.parse(mockDisk.get(`${folder}/themeSetup.json`) ?? '');

const received: unknown[] = [];
for (const event of Object.values(ThemeSetupEvent)) {
  eventBus.on(event, payload => received.push(payload ? [event, payload] : event));
}

beforeEach(() => {
  mockDisk.clear();
  mockStatus.clear();
  received.length = 0;
  jest.clearAllMocks();
  ThemeSetupManager.clearErrorState();
});

it('downloads and applies the mobile assets of the realm', async () => {
  // Left over from an interrupted run.
  mockDisk.set(`${folder}/logo.png`, 'half a file');
  serve(
    {
      LOGO: `${host}/logo.png?ts=1`,
      LANDING_BG_WEB: `${host}/web.png`,
      CSAI_LIVE_VAST_URL: `${host}/ads`,
      PRIMARY_COLOR: '#111111',
    },
    [{ primaryFontUrl: `${host}/fonts/Old` }, { primaryFontUrl: `${host}/fonts/Kufi` }],
  );
  const registry = images();
  await ThemeSetupManager.setup(registry, 'team');

  expect(readManifest()).toEqual({
    partitionKey: 'team',
    assets: { LOGO: `${host}/logo.png?ts=1`, primaryFontUrl: `${host}/fonts/Kufi` },
  });
  expect(mockDisk.get(`${folder}/logo.png`)).toBe(`from ${host}/logo.png?ts=1`);
  expect(registry).toMatchObject({
    logo: `${folder}/logo.png`,
    largeLogo: `${folder}/logo.png`,
    landingBg: 3,
  });
  expect(files.download).toHaveBeenCalledWith(`${host}/fonts/Kufi.ttf`, `${folder}/Kufi.ttf`);
  expect(fonts.load).toHaveBeenCalledWith('Kufi', `${folder}/Kufi.ttf`);
  expect(received).toEqual([
    'begin',
    ['progress', { progress: 50 }],
    ['progress', { progress: 100 }],
    'success',
  ]);
});

it('updates only the assets that the realm has changed', async () => {
  serve({ LOGO: `${host}/logo.png?ts=1`, LOADER: `${host}/loader.png`, APP_ICON: `${host}/i.png` });
  await ThemeSetupManager.setup(images());
  jest.mocked(files.download).mockClear();
  await ThemeSetupManager.setup(images());
  expect(files.download).not.toHaveBeenCalled();

  serve({ LOGO: `${host}/logo.png?ts=2`, APP_ICON: `${host}/i.png` });
  // A missing file is not downloaded again once the realm has dropped it.
  mockDisk.delete(`${folder}/loader.png`);
  await ThemeSetupManager.setup(images());
  expect(jest.mocked(files.download).mock.calls).toEqual([
    [`${host}/logo.png?ts=2`, `${folder}/logo.png`],
  ]);
  expect(readManifest().assets).toEqual({
    LOGO: `${host}/logo.png?ts=2`,
    APP_ICON: `${host}/i.png`,
  });
});

it('logs a failed download and counts the attempts', async () => {
  serve({ LOGO: `${host}/logo.png` });
  mockStatus.set(`${host}/logo.png`, 404);
  const logMessage = jest.fn(async () => {});
  ThemeSetupManager.loggerService = { logMessage };
  await ThemeSetupManager.setup(images());
  await ThemeSetupManager.setup(images());

  expect(received.filter(event => event === 'success')).toEqual([]);
  expect(received.at(-1)).toEqual(['failure', { error: true, errorCount: 2 }]);
  expect(JSON.stringify(logMessage.mock.calls[0])).toContain('status 404');
  expect(mockDisk.has(`${folder}/logo.png`)).toBe(false);
});

it.each([
  [`${host}/a/logo.png?ts=1/2`, 'logo.png'],
  [`${host}/fonts/Sans-Bold`, 'Sans-Bold.ttf'],
  [`${host}/fonts/`, undefined],
  [undefined, undefined],
])('extracts the file name of %s as %s', (url, name) => {
  expect(ThemeSetupManager.extractFileName(url)).toBe(name);
});
