import type { Variables } from '../../settings/settings';

let mockVariables: Variables;
const mockLoaded: string[] = [];
const mockGoogleSignIn = jest.fn();

function mockSdk(name: string, members: object) {
  mockLoaded.push(name);
  return { __esModule: true, ...members };
}

jest.mock('#/platform/settings', () => ({
  settings: require('../../settings/settings').readSettings(mockVariables),
}));
jest.mock('react-native-fbsdk-next', () =>
  mockSdk('facebook', { Settings: { initializeSDK() {} }, LoginManager: {} }),
);
jest.mock('@react-native-google-signin/google-signin', () =>
  mockSdk('google', {
    GoogleSignin: {
      signIn: mockGoogleSignIn,
      signOut: async () => null,
      hasPlayServices: async () => true,
    },
    statusCodes: { SIGN_IN_CANCELLED: '12501' },
  }),
);
jest.mock('@react-native-firebase/analytics', () => mockSdk('analytics', { getAnalytics() {} }));
jest.mock('@react-native-firebase/messaging', () =>
  mockSdk('messaging', {
    getMessaging: () => 'instance',
    getToken: async (instance: string) => `token of ${instance}`,
  }),
);
jest.mock('@react-native-firebase/remote-config', () =>
  mockSdk('remoteConfig', {
    getRemoteConfig() {},
    fetchAndActivate: async () => true,
    getAll: () => ({ greeting: { asString: () => 'Hello' } }),
  }),
);

async function launch(switches: string[], features = {}) {
  jest.resetModules();
  mockLoaded.length = 0;
  mockVariables = Object.fromEntries(switches.map(name => [name, 'true']));
  require('#/realm/SupportedFeatures').SupportedFeatures.updateConfig(features);
  const { DynamicModules }: typeof import('./DynamicModules') = require('./DynamicModules');
  await DynamicModules.init();
  return DynamicModules;
}

it.each([
  [[], []],
  [['APP_FACEBOOK'], ['facebook']],
  [['APP_FIREBASE_MESSAGING'], ['messaging']],
  [['APP_FIREBASE'], ['messaging', 'analytics']],
  [
    ['APP_FIREBASE', 'APP_FIREBASE_AB_TESTING'],
    ['messaging', 'analytics', 'remoteConfig'],
  ],
])('with %j loads only %j', async (switches, loaded) => {
  await launch(switches);
  expect(mockLoaded).toEqual(loaded);
});

it('reads the push token from the default messaging instance', async () => {
  const modules = await launch(['APP_FIREBASE_MESSAGING']);
  await expect(modules.firebase().messaging?.getToken()).resolves.toBe('token of instance');
});

it('signs in with Google, and reports a closed dialog as a cancellation', async () => {
  await launch(['APP_GOOGLE_LOGIN'], { enableGoogleLogin: true });
  const { AuthApi } = require('#/session/social/AuthApi');
  mockGoogleSignIn.mockResolvedValue({
    type: 'success',
    data: { idToken: 'a', user: { id: '7' } },
  });
  await expect(AuthApi.signInWithGoogle()).resolves.toEqual({ idToken: 'a', userId: '7' });
  mockGoogleSignIn.mockResolvedValue({ type: 'cancelled', data: null });
  await expect(AuthApi.signInWithGoogle()).rejects.toMatchObject({ code: '12501' });
});

it('provides the remote parameters to a screen that was shown before they arrived', async () => {
  await launch(['APP_FIREBASE', 'APP_FIREBASE_AB_TESTING']);
  const { act, render } = require('@testing-library/react-native/pure');
  const remote: typeof import('./RemoteConfigContext') = require('./RemoteConfigContext');
  const read = jest.fn();
  render(
    <remote.RemoteConfigProvider>
      <remote.RemoteConfigContext.Consumer>
        {({ greeting }) => read(greeting?.asString())}
      </remote.RemoteConfigContext.Consumer>
    </remote.RemoteConfigProvider>,
  );
  await act(remote.fetchRemoteConfig);
  expect(read.mock.calls).toEqual([[undefined], ['Hello']]);
});
