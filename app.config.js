const { existsSync } = require('node:fs');
const { join } = require('node:path');
// The build shares modules with the app, whose imports Node can't resolve by itself.
const tsx = require('tsx/cjs/api');
const englishTexts = require('./settings/permissionTexts/en.json');
const { checkSdkSettings, withSdks } = require('./settings/sdks');

const { checkProductionSettings, readSettings } = tsx.require('./settings/settings.ts', __filename);
const { createRealmDocument } = tsx.require(
  './src/realm/documents/createRealmDocument.ts',
  __filename,
);
const { transform } = tsx.require('./src/realm/transformRealm.ts', __filename);
const { clientTheme } = tsx.require('./src/realm/theme/clientTheme.ts', __filename);
const { getRoutes } = tsx.require('./src/navigation/links/routeNames.ts', __filename);

/** Fails the build early on an invalid setting. */
function checkedSettings() {
  try {
    checkSdkSettings(process.env);
    checkProductionSettings(process.env);
    const settings = readSettings(process.env);
    return { settings, realm: createRealmDocument(settings) };
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
}

const { settings, realm } = checkedSettings();
const { IOS: iosApp, ANDROID: androidApp } = realm.appSettings;
const backgroundColor = realm.settings.BG_COLOR ?? '#0b0c10';
const { splashBackground } = transform(realm, clientTheme, 'en_US').theme.colors;
const icon = `./src/assets/images/appIcons/${settings.realm}-icon.png`;
const logo = `./src/assets/images/appIcons/${settings.realm}-logo.png`;
/** The hosts of shared links. Each must serve the systems' association files. */
const linkDomains = [realm.preferredDomain, ...(realm.dynamicLinks?.supportedLinkDomains ?? [])];

/** The website's other pages, such as its help and its sign-in, must keep opening in the browser. */
function getLinkPatterns(host) {
  if (host !== realm.preferredDomain) return [{ scheme: 'https', host }];
  const routes = [...getRoutes(realm.settings.URL_LANGUAGE).keys()].filter(
    route => !/login|logout/i.test(route),
  );
  return routes.map(route => ({ scheme: 'https', host, pathPrefix: `/${route}` }));
}

/** Without them, iOS takes the app for English only, with English system views. */
const languages = [...new Set(realm.realmLanguages.map(({ language }) => language))];

/**
 * What iOS says when it requests a permission; in English where a translation is missing. Without a text,
 * it ends the app when a web page opens the camera or saves an image. Apple also refuses an app that lacks
 * one for what its packages could access, such as expo-sensors' step counter or expo-file-system's photos.
 */
const permissionTexts = languages
  .map(language => [language, `./settings/permissionTexts/${language}.json`])
  .filter(([, file]) => existsSync(join(__dirname, file)));

/** @type {import('expo/config').ExpoConfig} */
const config = {
  name: androidApp.displayName,
  slug: androidApp.deepLinkUrlPrefix,
  scheme: [...new Set([androidApp.deepLinkUrlPrefix, iosApp.deepLinkUrlPrefix])],
  version: settings.codeVersion,
  orientation: 'default',
  icon,
  userInterfaceStyle: 'dark',
  locales: Object.fromEntries(permissionTexts),
  backgroundColor,
  ios: {
    bundleIdentifier: iosApp.id,
    buildNumber: String(settings.buildNumber),
    supportsTablet: true,
    infoPlist: englishTexts.ios,
    // Apple exempts HTTPS, the keychain and digests.
    config: { usesNonExemptEncryption: false },
    // An iPad ignores orientation locks in an app that can share the screen.
    requireFullScreen: true,
    associatedDomains: linkDomains.map(host => `applinks:${host}`),
  },
  android: {
    package: androidApp.id,
    versionCode: settings.buildNumber,
    adaptiveIcon: { foregroundImage: logo, monochromeImage: logo, backgroundColor },
    intentFilters: linkDomains.map(host => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: getLinkPatterns(host),
    })),
    // Expo's template and expo-sensors' step counter request these; the app uses neither.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.ACTIVITY_RECOGNITION',
    ],
  },
  web: {
    bundler: 'metro',
    output: 'single',
    backgroundColor,
    themeColor: backgroundColor,
    splash: {
      backgroundColor: splashBackground,
      image: `./src/assets/images/brands/${settings.realm}/largeLogo@2x.png`,
    },
  },
  plugins: [
    // Without an image, Android's theme names a drawable that doesn't exist and the build fails.
    ['expo-splash-screen', { backgroundColor, image: logo, imageWidth: 240 }],
    [
      'expo-build-properties',
      { android: { usesCleartextTraffic: settings.serviceOrigin.startsWith('http:') } },
    ],
    ['expo-calendar', { remindersPermission: false }],
    'expo-tracking-transparency',
    ['expo-secure-store', { faceIDPermission: false, configureAndroidBackup: false }],
    // Lock screen controls require background playback.
    ['expo-video', { supportsBackgroundPlayback: true, supportsPictureInPicture: true }],
    'expo-asset',
    'expo-font',
    'expo-image',
    ['expo-localization', { supportedLocales: { ios: languages } }],
    // Android shows only the icon's silhouette, and an opaque one as a square.
    ['expo-notifications', { icon: logo }],
    './settings/plugins/withCurrentIntent',
    './settings/plugins/withDownloadService',
    './settings/plugins/withFewerRestarts',
    './settings/plugins/withOrientationLocks',
    './settings/plugins/withPauseOnUnplug',
    './settings/plugins/withSwitchControl',
    './settings/plugins/withVideoActivity',
    './settings/plugins/withoutAndroidBackup',
    './settings/plugins/withoutDownloadsInBackup',
    'expo-screen-orientation',
    'expo-system-ui',
    'expo-web-browser',
  ],
  experiments: { reactCompiler: true, tsconfigPaths: true },
};

module.exports = withSdks(config, process.env);
