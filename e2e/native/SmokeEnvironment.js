const { request } = require('node:http');
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const tsx = require('tsx/cjs/api');

const load = tsx.register({ namespace: 'smoke' }).require;

/** Loads the mock server outside the sandbox, where it keeps Node's globals and real timers. */
module.exports = class SmokeEnvironment extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    this.global.nodeRealm = {
      ...load('../../mock-server/createService.ts', __filename),
      ...load('../../mock-server/presets/presets.ts', __filename),
      request,
      setImmediate,
      now: Date.now,
    };
  }
};
