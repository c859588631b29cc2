// Node 20 reads no TypeScript by itself, and the build reads its settings where the application does.
const tsx = require('tsx/cjs/api');

const { readSettings } = tsx.require('./settings/settings.ts', __filename);

/** A wrong setting ends the build here, before anything is made of it. */
function checkedSettings() {
  try {
    return readSettings(process.env);
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
}

const settings = checkedSettings();
const night = '#0b0c10';

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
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
    // The controls of the lock screen belong to playing in the background.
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
