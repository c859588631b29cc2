import { device } from '#/platform/device';
import { settings } from '#/platform/settings';

const tablet = { ...device, isTablet: true };

/** Reloads a module with mocked device and build settings. */
function load(path: string, phone: object, build: object) {
  jest.resetModules();
  jest.doMock('#/platform/device', () => ({ device: { ...device, ...phone } }));
  jest.doMock('#/platform/settings', () => ({ settings: { ...settings, ...build } }));
  return require(path);
}

test.each([
  ['Amazon tablet', tablet, { isAmazonDevice: true }, { isAmazon: true, isGoogle: false }],
  ['Galaxy phone', {}, { deviceFlavour: 'galaxy' }, { isGalaxy: true, isGoogle: false }],
  ['Android phone', {}, {}, { isAndroid: true, isGoogle: true }],
  [
    'iPad of an Amazon build',
    { platform: 'ios' },
    { isAmazonDevice: true },
    { isIos: true, isAmazon: false, isGoogle: false },
  ],
])('%s', (_name, phone, build, expected) => {
  const types = load('./deviceType', phone, build);
  expect(types).toMatchObject(expected);
  expect(types.getDeviceType()).toBe('isTablet' in phone && phone.isTablet ? 'tablet' : 'mobile');
});

test('the e2e environment uses the development player environment', () => {
  const environment = load('./environment', {}, { environment: 'e2e' });
  expect(environment.getPlayerEnvironment()).toBe('development');
  expect(environment.isE2E()).toBe(false);
  expect(load('./environment', {}, { buildType: 'E2E' }).isE2E()).toBe(true);
});

test('the locale is empty when the device reports no language', () => {
  expect(load('./DeviceInfo', { locales: [] }, {}).DeviceInfo.deviceLocale).toBe('');
  expect(load('./DeviceInfo', {}, {}).DeviceInfo.deviceLocale).toBe('en_US');
});
