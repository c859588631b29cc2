const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const NAME = 'android:configChanges';

/**
 * React Native applies a new font size by itself. Otherwise Android would start the activity again,
 * which closes an open video.
 */
module.exports = function withFontScaleChanges(config) {
  return withAndroidManifest(config, manifest => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    const changes = new Set($[NAME]?.split('|')).add('fontScale');
    $[NAME] = [...changes].join('|');
    return manifest;
  });
};
