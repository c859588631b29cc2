const Runtime = require('jest-runtime').default;

const KEPT = /[\\/](node_modules|e2e)[\\/]/;

/**
 * Makes `jest.resetModules()` restart the app alone. Packages and the test's own modules stay
 * loaded, because evaluating them again would take most of each stop's time.
 */
module.exports = class RestartRuntime extends Runtime {
  resetModules() {
    for (const registry of [this._moduleRegistry, this._mockRegistry]) {
      for (const path of registry.keys()) if (!KEPT.test(path)) registry.delete(path);
    }
  }

  /** Compiles each file once, however often it is evaluated. */
  createScriptFromCode(source, filename) {
    this.scripts ??= new Map();
    if (!this.scripts.has(filename)) {
      this.scripts.set(filename, super.createScriptFromCode(source, filename));
    }
    return this.scripts.get(filename);
  }
};
