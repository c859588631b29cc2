const { join } = require('node:path');
const { createTransformer } = require('babel-jest').default;

module.exports = {
  createTransformer({ platform }) {
    const transformer = createTransformer({
      // Compiles the code as it ships: the React compiler changes what worklets capture.
      caller: { name: 'metro', bundler: 'metro', platform, supportsReactCompiler: true },
      plugins: [join(__dirname, 'dynamicImportPlugin.js')],
    });
    return {
      ...transformer,
      // Jest's own key contains all its options: with --silent it would compile everything again.
      getCacheKey: (source, path, options) =>
        transformer.getCacheKey(source, path, { ...options, configString: platform }),
    };
  },
};
