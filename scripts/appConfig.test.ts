/*
 * Checks what the app's config lets into a build and when it refuses to make one. Each reading
 * runs in a Node process of its own, with the given values laid over the current environment, so
 * one case leaves nothing behind for the next. The tests then judge the printed text or the error.
 */
import { execFileSync } from 'node:child_process';
import settings from '../settings.json';

const READ = `const { exp } = require('expo/config').getConfig('.');
console.log(JSON.stringify(exp.extra.secret));`;

/** As a build does it, which is not by way of the tests' compiler. */
const run = (code: string, values: Record<string, string>) =>
  execFileSync(process.execPath, ['-e', code], {
    env: { ...process.env, ...values },
    stdio: 'pipe',
  }).toString();

/**
 * A config that throws ends the child with an error; `execFileSync` then throws too, with the
 * child's error output in its message, which `toThrow` can search.
 */
const load = (values: Record<string, string>): Record<string, string> =>
  JSON.parse(run(READ, values));

const sandbox = { ...settings.public, ...settings.secret };

/** What whoever builds for customers sets: everything but what may be as it is. */
const production = {
  ...Object.fromEntries(Object.keys(sandbox).map((name) => [name, `own ${name}`])),
  ENV: 'PROD',
  ADJUST_SANDBOX: 'false',
  GOOGLE_MAPS_KEY_ANDROID: '',
  GOOGLE_MAPS_KEY_IOS: '',
  PAYFORT_API_TEST_ENDPOINT: '',
  PAYFORT_SERVICES_DEV: sandbox.PAYFORT_SERVICES_DEV,
  PAYFORT_SERVICES_UAT: '',
  TIMEOUT_IN_MILLISECONDS: sandbox.TIMEOUT_IN_MILLISECONDS,
};

test('a build carries only what its own environment signs payments with', () => {
  const getSigners = (env: string) =>
    Object.keys(load({ ...production, ENV: env })).filter((name) => name.includes('SERVICES_'));
  expect(getSigners('SIT')).toContain('PAYFORT_SERVICES_DEV');
  expect(getSigners('UAT')).not.toContain('PAYFORT_SERVICES_DEV');
  expect(load(production)).toMatchObject({ PAYFORT_SERVICES_PROD: 'own PAYFORT_SERVICES_PROD' });
});

test("there is no build for production with a value that is empty or the sandbox's", () => {
  // The order counts: the expected message lists these names as they stand here.
  const mistakes = {
    I18N_URL: sandbox.I18N_URL,
    ADJUST_SANDBOX: 'true',
    PAYFORT_SERVICES_PROD: '',
    PAYFORT_ENCRYPTION_KEY: sandbox.PAYFORT_ENCRYPTION_KEY,
    GATEWAY_SERVICES_API_KEY: '',
  };
  const values = { ...production, ...mistakes };
  expect(() => load(values)).toThrow(`of its own: ${Object.keys(mistakes).join(', ')}\n`);
  // The very same values pass outside production, so the refusal hangs on `ENV` alone.
  expect(() => load({ ...values, ENV: 'UAT' })).not.toThrow();
});

test('there is no build for an environment that nobody knows', () => {
  // Case matters: `PROD` is known, `prod` is not.
  expect(() => load({ ENV: 'prod' })).toThrow('ENV is "prod"');
});

test('a bundle with other settings is another bundle', () => {
  const read = (values: Record<string, string> = {}) =>
    run("console.log(require('./scripts/buildValues').buildValues())", values);
  const standard = read();
  // Two processes must agree on equal settings, or the differences below would prove nothing.
  expect(read()).toBe(standard);
  expect(read({ GATEWAY_SERVICES_API_ENDPOINT: 'https://gateway.example' })).not.toBe(standard);
  expect(read({ EXPO_PUBLIC_SANDBOX_ADDRESS: 'http://example:1' })).not.toBe(standard);
});
