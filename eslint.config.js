const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const prettier = require('eslint-config-prettier');

/** Our scripts are modules of their own kind, which the rules for TypeScript leave out. */
const withScripts = expo.map((rules) =>
  rules.files?.includes('**/*.ts') ? { ...rules, files: [...rules.files, '**/*.mts'] } : rules,
);

module.exports = defineConfig([
  { ignores: ['**/dist/**', 'android/**', 'ios/**', 'node_modules/**', '.expo/**'] },
  withScripts,
  prettier,
  {
    // As TypeScript does, for whom tsconfig.json says so.
    settings: {
      'import/resolver': {
        typescript: { conditionNames: ['tavro-source', 'types', 'import', 'require', 'default'] },
      },
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx', '**/*.mts'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-non-null-assertion': 'error',
      '@typescript-eslint/consistent-type-imports': 'error',
      'react-hooks/exhaustive-deps': 'error',
      'no-console': ['error', { allow: ['warn', 'error'] }],
    },
  },
  {
    // Playwright reads from the pattern which fixtures a fixture needs, and wants one even for none.
    files: ['e2e/**'],
    rules: { 'no-empty-pattern': 'off' },
  },
  {
    files: ['scripts/**', 'sandbox/**', '*.config.*'],
    languageOptions: { globals: { __dirname: 'readonly', jest: 'readonly', process: 'readonly' } },
    rules: { 'no-console': 'off' },
  },
]);
