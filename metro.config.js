const { join } = require('node:path');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const tsx = require('tsx/cjs/api');
const { createLaunchStyle } = require('./settings/launchStyle');
const { getAbsentPackages } = require('./settings/sdks');
const { checkUnusedModules, isUnusedModule, shareCopy } = require('./settings/unusedModules');
const { optimizeWebChunks } = require('./settings/webChunks');

const { pickSettings } = tsx.require('./settings/settings.ts', __filename);

// Settings are embedded in the JS bundle rather than the native app, so an OTA update brings its
// own.
process.env.EXPO_PUBLIC_SETTINGS = JSON.stringify(pickSettings(process.env));

const { exp } = getConfig(__dirname, { isPublicConfig: true });
const config = getDefaultConfig(__dirname);

// Both are inlined into modules, so the cache must not serve values from an earlier build.
config.cacheVersion = JSON.stringify([exp, process.env.EXPO_PUBLIC_SETTINGS]);

// Inline requires evaluate a module on first use, so the first screen doesn't wait for the others.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// An SDK that is switched off resolves to an empty module, so none of its code is bundled.
const absentOnPhones = getAbsentPackages(process.env);
const absentOnWeb = getAbsentPackages(process.env, 'web');
config.resolver.resolveRequest = (context, moduleName, platform) => {
  const absent = platform === 'web' ? absentOnWeb : absentOnPhones;
  const isAbsent = absent.some(name => moduleName === name || moduleName.startsWith(`${name}/`));
  if (isAbsent || isUnusedModule(context, moduleName, platform)) return { type: 'empty' };
  const shared = shareCopy(context, moduleName);
  return context.resolveRequest(shared.context, shared.moduleName, platform);
};

const { customSerializer } = config.serializer;
config.serializer.customSerializer = async (entryPoint, preModules, graph, options) => {
  const output = await customSerializer(entryPoint, preModules, graph, options);
  const { platform } = graph.transformOptions;
  // The benchmarks bundle scripts that need only a few of the packages.
  const isApp = entryPoint === join(__dirname, 'index.ts');
  if (isApp && !options.dev) checkUnusedModules(platform);
  const isWebExport = platform === 'web' && !options.dev && output.artifacts;
  if (!isWebExport) return output;
  const launchStyle = createLaunchStyle(exp.web.splash);
  return { ...output, artifacts: [launchStyle, ...optimizeWebChunks(output.artifacts)] };
};

module.exports = config;
