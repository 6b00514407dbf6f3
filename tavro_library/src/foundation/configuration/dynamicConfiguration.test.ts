/*
 * Sends real requests to a sandbox back end and checks that an answer which can't be read ends as
 * undefined, not as a rejection.
 */
import { startSandbox } from '../../../../sandbox/server';
import { startBackEnd } from '../testing/backEnd';
import { getDynamicConfiguration } from './dynamicConfiguration';

const { tell } = startBackEnd(startSandbox);

test('reads what the back end enciphered', async () => {
  expect(await getDynamicConfiguration()).toEqual({ defaultBirthDayFor2Fa: '15' });
});

// 'fifteen' passes as Base64 but gives 5 bytes, not a whole 16-byte block, so decrypting throws.
test.each([
  ['fails', { status: 500 }],
  ['answers nothing', { status: 204 }],
  ['leaves the day out', { body: {} }],
  [
    'sends what was enciphered otherwise',
    { body: { defaultBirthDayFor2Fa: 'AAAAAAAAAAAAAAAAAAAAAA==' } },
  ],
  ['sends something else', { body: { defaultBirthDayFor2Fa: 'fifteen' } }],
])('tells nothing when the back end %s', async (_what, fault) => {
  await tell('faults', { path: 'configurations', ...fault });
  expect(await getDynamicConfiguration()).toBeUndefined();
});
