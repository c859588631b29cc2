import { checkProductionSettings, pickSettings, readSettings } from '../../../settings/settings';

test('uses explicit settings and derives the rest from the API origin', () => {
  const settings = readSettings({
    APP_SERVICE_ORIGIN: 'http://127.0.0.1:4711',
    APP_API_ROOT_PRODUCTION: 'https://front.example/api',
    APP_TRUSTED_HOSTS: 'a.example, b.example',
    APP_BUILD_NUMBER: '',
  });
  expect(settings).toMatchObject({
    apiRoots: { production: 'https://front.example/api', staging: 'http://127.0.0.1:4711/api' },
    liveMessages: { origin: 'http://127.0.0.1:4711' },
    trustedHosts: ['a.example', 'b.example'],
    buildNumber: 1300,
    parentCodeVersion: undefined,
  });
});

test.each([
  ['APP_REALM', 'vantor'],
  ['APP_ENVIRONMENT', 'prod'],
  ['APP_ADS', 'yes'],
  ['APP_BUILD_NUMBER', '13.0'],
  ['APP_API_ROOT_QA', 'http://front.example/api'],
  ['APP_API_ROOT_QA', 'https://front.example/api/'],
  ['APP_API_ROOT_QA', 'https://user@front.example/api'],
  ['APP_API_KEY_IOS_PHONE', 'secret'],
  ['APP_ERROR_REPORTS', 'https://reports.example/1'],
])('rejects %s set to "%s" with a one-sentence error that names it', (variable, value) => {
  expect(() => readSettings({ [variable]: value })).toThrow(
    new RegExp(`^The setting ${variable} is not .+\\.$`),
  );
});

test('a production build without a service names what would go to the mock server', () => {
  const production = {
    APP_ENVIRONMENT: 'production',
    APP_API_ROOT_PRODUCTION: 'https://a.example/api',
  };
  const check = (variables: object) => () =>
    checkProductionSettings(variables as typeof production);
  expect(check(production)).toThrow(/APP_SERVICE_ORIGIN.*APP_DOWNLOADS_ORIGIN.*APP_BEACON_ADDRESS/);
  expect(check(production)).not.toThrow(/API_ROOT|STAGING|DEVELOPMENT/);
  expect(check({ ...production, APP_SERVICE_ORIGIN: 'https://a.example' })).not.toThrow();
  expect(check({ APP_ENVIRONMENT: 'staging' })).not.toThrow();
});

test('includes only the app settings from the environment in a build', () => {
  expect(pickSettings({ APP_REALM: 'a.b', APP_ENVIRONMENT: '', HOME: '/root' })).toEqual({
    APP_REALM: 'a.b',
  });
});

test('overrides build settings with page settings key by key on web', () => {
  jest.doMock('./builtSettings', () => ({
    builtSettings: { APP_REALM: 'built.in', APP_ENVIRONMENT: 'staging' },
  }));
  const page = { textContent: '{"APP_REALM":"on.page"}' };
  Object.assign(globalThis, { document: { getElementById: () => page } });
  expect(require('./index.web').settings).toMatchObject({
    realm: 'on.page',
    environment: 'staging',
  });
});
