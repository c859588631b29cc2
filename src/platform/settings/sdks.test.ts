const { checkSdkSettings, getAbsentPackages, withSdks } = require('../../../settings/sdks');

jest.mock('tsx/cjs/api', () => ({ require: () => require('../../../settings/settings') }));
jest.mock('expo/config-plugins', () => ({ withPodfile: (config: object) => config }));

const firebase = { APP_FIREBASE: 'true', APP_FIREBASE_ANDROID_FILE: 'package.json' };

it.each([
  [{ APP_GOOGLE_LOGIN: 'true' }, 'APP_GOOGLE_IOS_URL_SCHEME is required'],
  [
    { APP_FACEBOOK: 'true', APP_FACEBOOK_APP_ID: '123456' },
    'APP_FACEBOOK_CLIENT_TOKEN is required',
  ],
  [{ APP_FACEBOOK: 'true', APP_FACEBOOK_APP_ID: 'fb1' }, 'APP_FACEBOOK_APP_ID is not a numeric'],
  [{ APP_FIREBASE_AB_TESTING: 'true' }, 'APP_FIREBASE must be true'],
  [firebase, 'APP_FIREBASE_IOS_FILE is required'],
  [{ ...firebase, APP_FIREBASE_IOS_FILE: 'missing.plist' }, 'APP_FIREBASE_IOS_FILE names a file'],
])('stops a build with %j', (variables, message) => {
  expect(() => checkSdkSettings(variables)).toThrow(message);
});

it.each([
  ['APP_FACEBOOK', ['react-native-fbsdk-next']],
  ['APP_FIREBASE_MESSAGING', ['@react-native-firebase/app', '@react-native-firebase/messaging']],
])('%s adds only its own packages, and none on web', (name, packages) => {
  const absent: string[] = getAbsentPackages({ [name]: 'true' });
  expect(getAbsentPackages({}).filter((each: string) => !absent.includes(each))).toEqual(packages);
  expect(getAbsentPackages({ [name]: 'true' }, 'web')).toEqual(expect.arrayContaining(packages));
});

it.each([
  [{}, false],
  [{ APP_ADS: 'false' }, true],
  [{ APP_ADS: 'false', APP_WIDGET: 'true' }, true],
  [{ APP_ADS: 'false', APP_ADJUST: 'true' }, false],
])('with %j, Android blocks the advertising id: %s', (variables, isBlocked) => {
  const appConfig = { android: { blockedPermissions: ['other'] }, ios: {}, plugins: [] };
  const { blockedPermissions } = withSdks(appConfig, variables).android;
  expect(blockedPermissions).toContain('other');
  expect(blockedPermissions.includes('com.google.android.gms.permission.AD_ID')).toBe(isBlocked);
});
