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

const load = (values: Record<string, string>): Record<string, string> =>
  JSON.parse(run(READ, values));

const ownSecrets = Object.fromEntries(
  Object.keys(settings.secret).map((name) => [name, `own ${name}`]),
);

test('a build carries only what its own environment signs payments with', () => {
  const getSigners = (env: string) =>
    Object.keys(load({ ...ownSecrets, ENV: env })).filter((name) => name.includes('SERVICES_'));
  expect(getSigners('SIT')).toContain('PAYFORT_SERVICES_DEV');
  expect(getSigners('UAT')).not.toContain('PAYFORT_SERVICES_DEV');
  expect(load({ ...ownSecrets, ENV: 'PROD' })).toMatchObject({
    PAYFORT_SERVICES_PROD: 'own PAYFORT_SERVICES_PROD',
  });
});

test('a build for production ends where a secret was forgotten', () => {
  const { PAYFORT_ENCRYPTION_KEY } = settings.secret;
  const values = { ...ownSecrets, PAYFORT_ENCRYPTION_KEY };
  expect(() => load({ ...values, ENV: 'PROD' })).toThrow('PAYFORT_ENCRYPTION_KEY');
  expect(load({ ...values, ENV: 'UAT' })).toMatchObject({ PAYFORT_ENCRYPTION_KEY });
});

test('a bundle with other settings is another bundle', () => {
  const read = (values: Record<string, string> = {}) =>
    run("console.log(require('./scripts/buildValues').buildValues())", values);
  const standard = read();
  expect(read()).toBe(standard);
  expect(read({ GATEWAY_SERVICES_API_ENDPOINT: 'https://gateway.example' })).not.toBe(standard);
  expect(read({ EXPO_PUBLIC_SANDBOX_ADDRESS: 'http://example:1' })).not.toBe(standard);
});
