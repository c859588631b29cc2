/** Unit tests run on the phone's flavour of the modules, with the phone itself replaced in jest.setup.ts. */
module.exports = {
  preset: 'jest-expo/android',
  roots: ['<rootDir>/src', '<rootDir>/service'],
  setupFiles: ['<rootDir>/jest.setup.ts'],
  // The first drawing loads the whole kit, which takes a while on a machine that does so for the first time.
  testTimeout: 30_000,
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|@expo-google-fonts|react-navigation|@sentry/react-native|native-base|react-redux|@shopify/flash-list|hono|@hono)/?)',
  ],
};
