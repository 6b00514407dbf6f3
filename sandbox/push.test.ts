/*
 * Follows a push from the sandbox to the event stream of a registered device, and checks that the
 * device belongs to whoever signed in on it last, even when the previous user's session ends
 * afterwards.
 */
import { signIn } from './signIn';
import { startTestClient } from './testClient';

const MSISDN = '966500000001';
const DEVICES = '/gateway/tvr-exp-communication-management-v1/devices';

test('a push reaches the page that is signed in with the number', async () => {
  const client = await startTestClient();
  const { token } = (await client.call<{ token: string }>('POST', '/outside/push/tokens')).body;
  const { id } = (await client.call<{ id: string }>('POST', DEVICES, { token })).body;
  const stream = await fetch(`${client.address}/outside/push/${token}/events`);
  const reader = stream.body?.getReader();

  const push = () =>
    client.call('POST', '/_sandbox/push', { msisdn: MSISDN, data: { inAppId: 'PUSH-1' } });
  // The device is registered but nobody has signed in on it, so the number can't be reached yet.
  expect((await push()).status).toBe(404);
  expect((await client.call('POST', '/_sandbox/push', { data: {} })).status).toBe(400);
  // This other number has to sign in first, so that the next sign-in takes the device over from
  // it.
  const { authToken } = await signIn(client.address, '966500000002', id);
  await client.signIn(MSISDN, { 'device-key': id });
  // Who had the phone before is signed out late.
  await fetch(`${client.address}/gateway/tvr-exp-user-v1/users/session`, {
    method: 'DELETE',
    headers: { authorization: authToken, 'device-key': id },
  });
  // The late sign-out must not have detached the device from its new user.
  expect((await push()).status).toBe(204);

  const { value } = (await reader?.read()) ?? {};
  expect(new TextDecoder().decode(value)).toContain('data: {"inAppId":"PUSH-1"}');
  await client.close();
});
