const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const NAME = 'com.asterinet.react.bgactions.RNBackgroundActionsTask';
const SERVICE = { $: { 'android:name': NAME, 'android:foregroundServiceType': 'dataSync' } };

/** Declares what the service of react-native-background-actions needs to transfer downloads. */
module.exports = function withDownloadService(config) {
  const permitted = AndroidConfig.Permissions.withPermissions(config, [
    'android.permission.FOREGROUND_SERVICE_DATA_SYNC',
    'android.permission.POST_NOTIFICATIONS',
    'android.permission.WAKE_LOCK',
  ]);
  return withAndroidManifest(permitted, manifest => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const others = (application.service ?? []).filter(({ $ }) => $['android:name'] !== NAME);
    application.service = [...others, SERVICE];
    return manifest;
  });
};
