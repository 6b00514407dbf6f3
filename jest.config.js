const expoPreset = require('jest-expo/jest-preset');

const shared = { testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/'] };

/** Packages that come as modules only, which Jest has to translate first. */
const modulePackages = '@noble|@tabby_ai|flagsmith|axios|htmlparser2|entities|dom[a-z-]+';

const moduleNameMapper = {
  // Platform rooms answer with their web form, which tests can drive.
  '/platform/([a-zA-Z]+)$': '<rootDir>/src/platform/$1/index.ts',
  // The preset would take the browser's form, which comes as a module only.
  '^uuid$': require.resolve('uuid'),
};

module.exports = {
  // Machines that build at the same time are slow, most of all on a clone's first run.
  testTimeout: 60_000,
  projects: [
    {
      ...shared,
      displayName: 'library',
      testEnvironment: 'node',
      moduleNameMapper: { '^tavro_library$': '<rootDir>/tavro_library/src/index.ts' },
      testMatch: ['<rootDir>/{tavro_library,sandbox,scripts}/**/*.test.{ts,tsx}'],
      transform: { '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web' } }] },
      transformIgnorePatterns: [`/node_modules/(?!(${modulePackages})/)`],
    },
    {
      ...shared,
      preset: 'jest-expo',
      displayName: 'app',
      testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
      setupFiles: ['<rootDir>/scripts/jestSetup.js'],
      moduleNameMapper,
      transformIgnorePatterns: expoPreset.transformIgnorePatterns.map((pattern) =>
        pattern.replace('(?!(', `(?!(${modulePackages}|`),
      ),
    },
  ],
};
