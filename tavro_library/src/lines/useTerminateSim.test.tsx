/*
 * Runs one rendered hook through a found contact, a replaced answer, a slow answer, an empty
 * record and a server failure, then resets it. The steps share that hook and its back end, so each
 * one starts from the state the step before has left, and their order matters.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { updateConfigs } from '../foundation/configuration/configs';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useTerminateSim } from './useTerminateSim';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

test('shows where a customer can be reached, or why that is not known', async () => {
  // Translation hands back the key itself, so the checks below can tell the two error texts apart
  // by a fragment of their key.
  updateConfigs({ translate: (key) => key });
  await signIn(backEnd, '966500000001');
  const { result } = await renderHook(useTerminateSim, {});
  const load = (ssoId: string) => act(() => result().fetchContactsList(ssoId));

  await load('sso-0001');
  expect(result()).toMatchObject({
    contactsList: [{ type: 'email', value: 'noura@example.com' }, { type: 'phoneNumber' }],
    errorMsg: undefined,
  });
  const characteristic = [{ name: 'alternatePhoneNumber', value: '966500000002' }];
  const body = { contact: [{ characteristic }] };
  await backEnd.tell('faults', { path: 'customer/contacts', body, times: 1 });
  await load('sso-0001');
  expect(result().contactsList).toEqual([{ type: 'alternatePhoneNumber', value: '966500000002' }]);
  await backEnd.tell('faults', { path: 'customer/contacts', delay: 50, times: 1 });
  // The load isn't awaited here, so the next check sees the hook while the answer is on its way:
  // the contacts of sso-0001 must already be gone.
  await act(async () => void result().fetchContactsList('sso-0002'));
  expect(result().contactsList).toEqual([]);
  await load('sso-0002');
  expect(result()).toMatchObject({
    contactsList: [],
    errorMsg: { title: expect.stringContaining('.empty.data.') },
  });
  await backEnd.tell('faults', { path: 'customer/contacts', status: 500 });
  await load('sso-0001');
  expect(result().errorMsg?.title).toContain('.generic.');
  await act(async () => result().resetState());
  expect(result().errorMsg).toBeUndefined();
});
