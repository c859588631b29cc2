module.exports = api => {
  const isWeb = api.caller(caller => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { reanimated: false, worklets: false }]],
    // Browsers run worklets in place; only native builds need the serialized copy.
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: isWeb }]],
    overrides: [
      {
        // Expo also loads this configuration without a file, which a plain pattern refuses.
        test: file => /[\\/]@sentry[\\/]conventions[\\/]/.test(file),
        plugins: ['./settings/emptyObjectsPlugin.js'],
      },
      // Lets unit tests load the platform modules' SDKs.
      ...(api.env('test')
        ? [{ test: './src/platform', plugins: ['./e2e/native/dynamicImportPlugin.js'] }]
        : []),
    ],
  };
};
