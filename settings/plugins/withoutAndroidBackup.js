const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const EXCLUSIONS = ['root', 'file', 'database', 'sharedpref', 'external']
  .map(domain => `<exclude domain="${domain}" path="."/>`)
  .join('');
const RESOURCES = {
  // Up to Android 11.
  backup_rules: `<full-backup-content>${EXCLUSIONS}</full-backup-content>`,
  // Some phones copy an app to a new one even if its manifest forbids backups.
  data_extraction_rules:
    `<data-extraction-rules><cloud-backup>${EXCLUSIONS}</cloud-backup>` +
    `<device-transfer>${EXCLUSIONS}</device-transfer></data-extraction-rules>`,
};
const ATTRIBUTES = {
  'android:fullBackupContent': '@xml/backup_rules',
  'android:dataExtractionRules': '@xml/data_extraction_rules',
};

/**
 * Keeps all files out of Android's backups. Downloads exceed their size limit, secrets can't be
 * decrypted on another phone, and restored preferences would carry over the SDKs' installation ids
 * and the permissions that count as refused for good.
 */
module.exports = function withoutAndroidBackup(config) {
  const withRules = withDangerousMod(config, [
    'android',
    mod => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      for (const [name, rules] of Object.entries(RESOURCES)) {
        writeFileSync(join(folder, `${name}.xml`), `${rules}\n`);
      }
      return mod;
    },
  ]);
  return withAndroidManifest(withRules, manifest => {
    const { $ } = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    // AppsFlyer's own manifest names other rules, which would stop the build.
    Object.assign($, ATTRIBUTES, { 'tools:replace': Object.keys(ATTRIBUTES).join() });
    return manifest;
  });
};
