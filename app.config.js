// Node 20 can't load TypeScript natively, and the build shares its settings module with the app.
const tsx = require('tsx/cjs/api');
const { checkSdkSettings, withSdks } = require('./settings/sdks');

const { readSettings } = tsx.require('./settings/settings.ts', __filename);

/** Fails the build early on an invalid setting. */
function checkedSettings() {
  try {
    checkSdkSettings(process.env);
    return readSettings(process.env);
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
}

const settings = checkedSettings();
const night = '#0b0c10';

/** @type {import('expo/config').ExpoConfig} */
const config = {
  name: 'Vantor',
  slug: 'vantor',
  scheme: 'vantor',
  version: '13.0.0',
  orientation: 'default',
  ios: {
    bundleIdentifier: 'com.qor.vantor',
    buildNumber: String(settings.buildNumber),
    supportsTablet: true,
    userInterfaceStyle: 'dark',
  },
  android: { package: 'com.qor.vantor', versionCode: settings.buildNumber },
  web: { bundler: 'metro', output: 'single', backgroundColor: night, themeColor: night },
  plugins: [
    ['expo-splash-screen', { backgroundColor: night }],
    [
      'expo-build-properties',
      { android: { usesCleartextTraffic: settings.serviceOrigin.startsWith('http:') } },
    ],
    [
      'expo-calendar',
      {
        calendarPermission: 'Adds the events that you choose to your calendar.',
        remindersPermission: false,
      },
    ],
    [
      'expo-tracking-transparency',
      { userTrackingPermission: 'Lets us show you content and advertisements that suit you.' },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    // Lock screen controls require background playback.
    ['expo-video', { supportsBackgroundPlayback: true, supportsPictureInPicture: true }],
    'expo-asset',
    'expo-font',
    'expo-image',
    'expo-localization',
    'expo-notifications',
    'expo-screen-orientation',
    'expo-web-browser',
  ],
  experiments: { reactCompiler: true, tsconfigPaths: true },
};

module.exports = withSdks(config, process.env);
