import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { lateImports } from '#/base/lateImports';
import { StorageKeys } from '#/base/StorageKeys';
import { dialog } from '#/platform/dialog';
import { files } from '#/platform/files';
import { keyValueStore } from '#/platform/keyValueStore';
import { transport } from '#/platform/transport';
import { updates } from '#/platform/updates';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { OTAManager } from './OTAManager';

jest.mock('#/platform/dialog', () => ({ dialog: { alert: jest.fn() } }));
jest.mock('#/platform/transport', () => ({ transport: jest.fn() }));
jest.mock('#/platform/crypto', () => ({ crypto: { sha256OfFile: async () => 'abc123' } }));
jest.mock('#/realm/SupportedFeatures', () => ({ SupportedFeatures: { dynamic: {} } }));
jest.mock('#/platform/updates', () => ({
  updates: {
    isSupported: true,
    getCurrentVersion: jest.fn(),
    download: jest.fn(),
    install: jest.fn(),
    removeInstalled: jest.fn(),
    restart: jest.fn(),
  },
}));

const track = jest.spyOn(AnalyticsManager, 'track').mockImplementation();
const askForSelection = jest.fn();
const showToast = jest.fn();
const removeFile = jest.spyOn(files, 'remove');

const entry = {
  build_number: 12,
  bundle_path: 'android/12.bundle',
  delivery_status: 'RELEASED',
  store_version: '13.0.0',
  code_version: '13.0.1',
  bundle_sha256: 'ABC123',
};

function publish(manifest: unknown): void {
  jest.mocked(transport).mockResolvedValue({ ok: true, json: async () => manifest } as never);
}

async function store(lastApplied?: string, crashing?: string): Promise<void> {
  if (lastApplied) await keyValueStore.set(StorageKeys.LAST_APPLIED_OTA_VERSION, lastApplied);
  if (crashing) await keyValueStore.set(StorageKeys.CRASHING_OTA_VERSIONS, crashing);
}

beforeEach(async () => {
  jest.clearAllMocks();
  for (const key of ['LAST_APPLIED_OTA_VERSION', 'CRASHING_OTA_VERSIONS', 'ENABLE_QA'] as const) {
    await keyValueStore.remove(StorageKeys[key]);
  }
  Object.assign(lateImports, {
    sheets: { askForSelection },
    overlays: { showToast },
  });
  Object.assign(SupportedFeatures.dynamic, { enableOTAUpdates: true });
  jest.mocked(updates.getCurrentVersion).mockResolvedValue(0);
  jest.mocked(updates.download).mockResolvedValue('download.bundle');
  publish([entry]);
});

test('downloads, verifies, installs and records a new bundle', async () => {
  await OTAManager.checkUpdate();
  expect(jest.mocked(transport).mock.lastCall?.[0]).toBe(
    'http://127.0.0.1:4700/updates/android/qor.vantor/development/13.0.0/prod.json?alt=media',
  );
  expect(updates.install).toHaveBeenCalledWith('download.bundle', 12);
  expect(updates.restart).not.toHaveBeenCalled();
  expect(await keyValueStore.get(StorageKeys.LAST_APPLIED_OTA_VERSION)).toBe('12');
  expect(track.mock.calls.map(([name]) => name)).toEqual([
    'ota.update.start',
    'ota.update.success',
  ]);
});

test('restarts the app for a bundle with force_restart', async () => {
  publish([{ ...entry, force_restart: true }]);
  await OTAManager.checkUpdate();
  expect(updates.restart).toHaveBeenCalled();
});

test('never reinstalls a bundle that was rolled back', async () => {
  await store('12');
  await OTAManager.checkUpdate();
  expect(track).toHaveBeenCalledWith('ota.rollback', { crashedVersion: 12 });
  expect(await keyValueStore.get(StorageKeys.CRASHING_OTA_VERSIONS)).toBe(',12');
  expect(await keyValueStore.get(StorageKeys.LAST_APPLIED_OTA_VERSION)).toBe('0');
  await OTAManager.checkUpdate();
  expect(updates.download).not.toHaveBeenCalled();
  expect(track).toHaveBeenCalledTimes(1);
});

test('offers a bundle again after the connection was lost, without an alert', async () => {
  jest.mocked(updates.download).mockRejectedValueOnce(new Error('The connection was lost'));
  await OTAManager.checkUpdate();
  expect(updates.install).not.toHaveBeenCalled();
  expect(dialog.alert).not.toHaveBeenCalled();
  await OTAManager.checkUpdate();
  expect(updates.install).toHaveBeenCalledWith('download.bundle', 12);
  expect(track).not.toHaveBeenCalledWith('ota.rollback', expect.anything());
});

test.each([
  ['is not released yet', [{ ...entry, delivery_status: 'TESTING' }, entry]],
  ['has no bundle', [{ ...entry, bundle_path: '' }]],
  ['is no list', { message: 'sorry' }],
  ['is empty', []],
  ['holds no records', [null]],
])('installs nothing from a manifest that %s', async (_name, manifest) => {
  publish(manifest);
  await OTAManager.checkUpdate();
  expect(updates.download).not.toHaveBeenCalled();
});

test('does not download the running bundle again', async () => {
  jest.mocked(updates.getCurrentVersion).mockResolvedValue(12);
  await store('12');
  await OTAManager.checkUpdate();
  expect(updates.download).not.toHaveBeenCalled();
  expect(track).not.toHaveBeenCalled();
});

test('skips the check in QA mode and when the realm disables updates', async () => {
  await keyValueStore.set(StorageKeys.ENABLE_QA, 'true');
  await OTAManager.checkUpdate();
  await keyValueStore.remove(StorageKeys.ENABLE_QA);
  Object.assign(SupportedFeatures.dynamic, { enableOTAUpdates: false });
  await OTAManager.checkUpdate();
  expect(transport).not.toHaveBeenCalled();
});

test.each([
  ['another digest', 'ffff'],
  ['no digest', undefined],
])('discards a bundle with %s, alerts the user and never tries it again', async (_name, digest) => {
  publish([{ ...entry, bundle_sha256: digest }]);
  await OTAManager.checkUpdate();
  expect(track).toHaveBeenLastCalledWith('ota.update.failure', expect.anything());
  await OTAManager.checkUpdate();
  expect(updates.download).toHaveBeenCalledTimes(1);
  expect(dialog.alert).toHaveBeenCalledTimes(1);
  expect(updates.install).not.toHaveBeenCalled();
  expect(removeFile).toHaveBeenCalledWith('download.bundle');
  expect(dialog.alert).toHaveBeenCalledWith(
    expect.objectContaining({
      title: 'Update failed!',
      message: 'The downloaded bundle does not match its digest',
    }),
  );
});

test('lets a tester choose any bundle, even an unreleased or failed one', async () => {
  await store('12', ',12');
  publish([entry, { ...entry, build_number: 13, delivery_status: 'TESTING' }]);
  askForSelection.mockResolvedValueOnce({ value: '13' });
  await OTAManager.checkQABuilds();
  expect(updates.install).toHaveBeenCalledWith('download.bundle', undefined);
  expect(await keyValueStore.get(StorageKeys.LAST_APPLIED_OTA_VERSION)).toBe('12');

  askForSelection.mockResolvedValueOnce({ value: '13' });
  jest.mocked(updates.download).mockRejectedValueOnce(new Error('The connection was lost'));
  await OTAManager.checkQABuilds();
  expect(dialog.alert).toHaveBeenCalledTimes(1);

  askForSelection.mockRejectedValueOnce(new Error('The sheet was closed'));
  await OTAManager.checkQABuilds();
  expect(updates.install).toHaveBeenCalledTimes(1);

  publish([]);
  await OTAManager.checkQABuilds();
  expect(showToast).toHaveBeenCalledWith({ message: 'QA JSON not found' });
});
