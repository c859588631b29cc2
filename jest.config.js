const shared = {
  roots: ['<rootDir>/src', '<rootDir>/mock-server'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|@expo-google-fonts|react-navigation|@sentry/react-native|native-base|react-redux|@shopify/flash-list|marked|hono|@hono)/?)',
  ],
};

module.exports = {
  // The first drawing loads the whole kit, which takes a while on a machine that does so for the first time.
  testTimeout: 30_000,
  projects: [
    /** Unit tests run on the phone's flavour of the modules, with the phone itself replaced in jest.setup.ts. */
    { ...shared, preset: 'jest-expo/android', setupFiles: ['<rootDir>/jest.setup.ts'] },
    /** `name.test.web.tsx` tests what is different in a browser, on a document without a picture. */
    { ...shared, preset: 'jest-expo/web', testMatch: ['**/*.test.web.ts?(x)'] },
  ],
};
