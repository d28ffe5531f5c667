module.exports = {
  preset: 'jest-expo/android',
  globalSetup: './scripts/lib/noonZone.ts',
  setupFiles: ['./jest.setup.ts'],
  // The first test of a file waits while all that the file imports is compiled.
  testTimeout: 30_000,
  testMatch: ['<rootDir>/(app|backend|scripts)/**/*.test.(ts|tsx)'],
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native|@react-native|expo|@expo|@react-navigation|react-redux|@noble|pinyin-pro|hono|@hono|nitro-core))',
  ],
};
