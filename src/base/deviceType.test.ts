import { device } from '#/platform/device';
import { settings } from '#/platform/settings';

const tablet = { ...device, isTablet: true };

/** The modules as they load on another device or in another build. */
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

test('a build for automated runs plays against the development service', () => {
  const environment = load('./environment', {}, { environment: 'e2e' });
  expect(environment.getPlayerEnvironment()).toBe('development');
  expect(environment.isE2E()).toBe(false);
  expect(load('./environment', {}, { buildType: 'E2E' }).isE2E()).toBe(true);
});

test('a device that names no language has no locale', () => {
  expect(load('./DeviceInfo', { locales: [] }, {}).DeviceInfo.deviceLocale).toBe('');
  expect(load('./DeviceInfo', {}, {}).DeviceInfo.deviceLocale).toBe('en_US');
});
