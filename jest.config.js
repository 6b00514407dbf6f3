const shared = { testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/'] };

/** Platform rooms answer with their web form, which tests can drive. */
const webRooms = { '/platform/([a-zA-Z]+)$': '<rootDir>/src/platform/$1/index.ts' };

module.exports = {
  projects: [
    {
      ...shared,
      displayName: 'library',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{tavro_library,sandbox,scripts}/**/*.test.{ts,tsx}'],
      transform: { '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web' } }] },
      transformIgnorePatterns: ['/node_modules/(?!(@noble|@tabby_ai|flagsmith|axios)/)'],
    },
    {
      ...shared,
      preset: 'jest-expo',
      displayName: 'app',
      testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
      setupFiles: ['<rootDir>/scripts/jestSetup.js'],
      moduleNameMapper: webRooms,
    },
  ],
};
