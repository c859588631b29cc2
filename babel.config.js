module.exports = api => {
  const isWeb = api.caller(caller => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { reanimated: false, worklets: false }]],
    // Browsers run worklets in place; only native builds need the serialized copy.
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: isWeb }]],
    // Lets unit tests load the platform modules' SDKs.
    overrides: api.env('test')
      ? [{ test: './src/platform', plugins: ['./e2e/native/dynamicImportPlugin.js'] }]
      : [],
  };
};
