const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const NAME = 'android:configChanges';

/**
 * Keeps the activity when the font size changes, which React Native applies by itself, or when a
 * keyboard or gamepad is connected. Otherwise Android starts it again, and all screens are mounted
 * again.
 */
module.exports = function withFewerRestarts(config) {
  return withAndroidManifest(config, manifest => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    const changes = new Set($[NAME]?.split('|')).add('fontScale').add('navigation');
    $[NAME] = [...changes].join('|');
    return manifest;
  });
};
