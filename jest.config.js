module.exports = {
  preset: 'jest-expo/android',
  setupFiles: ['./jest.setup.ts'],
  testMatch: ['<rootDir>/(app|backend|scripts)/**/*.test.(ts|tsx)'],
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native|@react-native|expo|@expo|@react-navigation|react-redux|@noble|pinyin-pro|hono|@hono|nitro-core))',
  ],
};
