const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const tsx = require('tsx/cjs/api');

const { pickSettings } = tsx.require('./settings/settings.ts', __filename);

// The bundle carries its settings, not the installed application around it: code that arrives over
// the air brings its own.
process.env.EXPO_PUBLIC_SETTINGS = JSON.stringify(pickSettings(process.env));

const { exp } = getConfig(__dirname, { isPublicConfig: true });
const config = getDefaultConfig(__dirname);

// Both are written into modules, and the cache must not hand out those of an earlier build.
config.cacheVersion = JSON.stringify([exp, process.env.EXPO_PUBLIC_SETTINGS]);

// A module runs when it is first used, so that the first screen doesn't wait for the others.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
