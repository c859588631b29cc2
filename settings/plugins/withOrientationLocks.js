const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const NAME = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
const PROPERTY = { $: { 'android:name': NAME, 'android:value': 'true' } };

/** Without it, Android 16 ignores orientation locks on tablets and unfolded phones. */
module.exports = function withOrientationLocks(config) {
  return withAndroidManifest(config, manifest => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const others = (application.property ?? []).filter(({ $ }) => $['android:name'] !== NAME);
    application.property = [...others, PROPERTY];
    return manifest;
  });
};
