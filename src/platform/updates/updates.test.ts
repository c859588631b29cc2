import type { Updates } from './types';

const mockSdk = {
  getCurrentVersion: jest.fn(async () => 12),
  setCurrentVersion: jest.fn(),
  setupExactBundlePath: jest.fn(async () => true),
  resetApp: jest.fn(),
};
const mockFiles = {
  folders: { documents: 'file:///My%20App/' },
  download: jest.fn(async () => 200),
  makeFolder: jest.fn(),
  remove: jest.fn(),
};

jest.mock('react-native-ota-hot-update', () => ({ default: mockSdk }));
jest.mock('#/platform/files', () => ({ files: mockFiles }));
jest.mock('#/platform/settings', () => ({ settings: { switches: { OTA_UPDATES_ENABLED: true } } }));

const BUILT_IN = 'assets://index.android.bundle';
const INSTALLED = '/My App/ota-bundles/100/main.bundle';

function launch(scriptURL: string): Updates {
  jest.resetModules();
  jest.clearAllMocks();
  require('react-native').NativeModules.SourceCode = { getConstants: () => ({ scriptURL }) };
  return require('./index').updates;
}

it("reports version 0 after a rollback, although the SDK still has the bundle's", async () => {
  await expect(launch(INSTALLED).getCurrentVersion()).resolves.toBe(12);
  await expect(launch(BUILT_IN).getCurrentVersion()).resolves.toBe(0);
});

it('installs a download beside the running bundle, and only then removes that one', async () => {
  const updates = launch(INSTALLED);
  const file = await updates.download('https://updates.test/13', () => {});
  expect(mockFiles.remove).not.toHaveBeenCalled();
  await updates.install(file, 13);
  expect(mockSdk.setupExactBundlePath).toHaveBeenCalledWith(
    expect.stringMatching(/^\/My App\/ota-bundles\/\d{13}\/main\.bundle$/),
  );
  expect(mockSdk.setCurrentVersion).toHaveBeenCalledWith(13);
  expect(mockFiles.remove.mock.calls).toEqual([['file:///My%20App/ota-bundles/100/']]);
  await updates.restart();
  expect(mockSdk.resetApp).toHaveBeenCalled();
});

it('keeps the running bundle and its version when the download or the installation fails', async () => {
  const updates = launch(INSTALLED);
  mockFiles.download.mockRejectedValueOnce(new Error('Offline'));
  await expect(updates.download('https://updates.test/13', () => {})).rejects.toThrow('Offline');
  mockSdk.setupExactBundlePath.mockResolvedValueOnce(false);
  await expect(updates.install('file:///missing', 13)).rejects.toThrow('could not be installed');
  expect(mockSdk.setCurrentVersion).not.toHaveBeenCalled();
  expect(mockFiles.remove).not.toHaveBeenCalledWith('file:///My%20App/ota-bundles/100/');
});

it('returns to the built-in bundle', async () => {
  const updates = launch(INSTALLED);
  await updates.removeInstalled();
  expect(mockFiles.remove).toHaveBeenCalledWith('file:///My%20App/ota-bundles/');
  await expect(updates.getCurrentVersion()).resolves.toBe(0);
});

it("resolves a downloaded bundle's images to those of the store build", () => {
  launch(INSTALLED);
  const { Image } = require('react-native');
  const addCustomSourceTransformer = jest.fn();
  Image.resolveAssetSource = { addCustomSourceTransformer };
  require('./prepareBundle').prepareBundle();
  // biome-ignore lint/suspicious/noReactNativeDeepImports: an upgrade that changes it must fail here.
  const Resolver = require('react-native/Libraries/Image/AssetSourceResolver').default;
  const asset = { httpServerLocation: '/assets/icons', name: 'home', type: 'png', scales: [1] };
  const resolver = new Resolver(null, 'file:///My App/ota-bundles/100/', asset);
  expect(addCustomSourceTransformer.mock.lastCall[0](resolver).uri).toBe('icons_home');
});
