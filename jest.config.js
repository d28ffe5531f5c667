module.exports = {
  preset: 'jest-expo/android',
  globalSetup: './scripts/lib/noonZone.ts',
  setupFiles: ['./jest.setup.ts'],
  // No test measures speed: this only ends those that never would. The first one of a file waits while all that it opens
  // is compiled, which takes a busy machine more than half a minute.
  testTimeout: 120_000,
  testMatch: ['<rootDir>/(app|backend|scripts)/**/*.test.(ts|tsx)'],
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native|@react-native|expo|@expo|@react-navigation|react-redux|@noble|pinyin-pro|hono|@hono|nitro-core))',
  ],
};
