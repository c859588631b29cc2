const { mkdirSync, writeFileSync } = require('node:fs');
const { request } = require('node:http');
const { join } = require('node:path');
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const tsx = require('tsx/cjs/api');

const loadFrom = tsx.register({ namespace: 'smoke' }).require;
const load = path => loadFrom(path, __filename);
const folder = join(__dirname, '..', '..', 'dist', 'screenshots');

/**
 * Loads the mock server and the layout engine outside the sandbox, where they keep Node's globals
 * and real timers.
 */
module.exports = class SmokeEnvironment extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context);
    this.platform = config.projectConfig.displayName.name;
  }

  async setup() {
    await super.setup();
    const variant = process.env.SCREENSHOT_VARIANT;
    const { getDevice } = load('./layout/devices.ts');
    const layout = load('./layout/PhoneLayout.ts');
    await layout.loadEngine();
    this.global.nodeRealm = {
      ...load('../../mock-server/createService.ts'),
      ...load('../../mock-server/presets/presets.ts'),
      ...layout,
      ...load('./layout/checkAccessibility.ts'),
      ...load('./layout/checkLayout.ts'),
      ...load('./layout/drawScreen.ts'),
      ...load('./layout/ImageCache.ts'),
      ...load('./layout/listVisibleViews.ts'),
      getDevice: (option = '') => getDevice(`${variant ?? this.platform}-${option}`),
      request,
      setImmediate,
      now: Date.now,
      save:
        variant &&
        ((name, data) => {
          mkdirSync(folder, { recursive: true });
          writeFileSync(join(folder, `${variant}-${name}`), data);
        }),
    };
  }
};
