/*
 * Drives the contact choice against a sandbox back end and counts the look-ups by number that
 * reach it. The user is signed in before the hook is rendered, so the own line can be there from
 * the start.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSelectContactLogic } from './useSelectContactLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

const [OWN, OTHER, THIRD] = ['966500000002', '966500000001', '966500000003'];
const LOOK_UP = 'account-v1/accounts';

async function open(canBeContactFromAccount = true) {
  await signIn(backEnd, OWN);
  const screen = await renderHook(
    useSelectContactLogic,
    { translator: (key: string) => key, canBeContactFromAccount },
    SessionProvider,
  );
  // The filter leaves out calls to the same path that do not ask by number.
  const countChecks = async () =>
    (await backEnd.getCalls(LOOK_UP)).filter(({ query }) => query.includes('msisdn=')).length;
  const choose = (msisdn?: string, staysEmpty?: boolean) =>
    act(() => screen.result().onSelectContact(msisdn ? { msisdn } : undefined, staysEmpty));
  return { ...screen, choose, countChecks };
}

test('starts with the own line, asks once about another, and comes back to the own one', async () => {
  const { result, choose, countChecks } = await open();
  expect(result()).toMatchObject({ selectedContact: { msisdn: OWN }, sameAccountUser: true });
  expect(await countChecks()).toBe(0);

  // The spaces are stripped before the check, so this is the same number as OTHER. Choosing OTHER
  // next reuses the verdict, and the count stays at 1.
  await choose('966 500 000 001');
  const checked = { msisdn: OTHER, isTavro: true, accountId: 'ACC-1001', id: expect.any(String) };
  expect(result()).toMatchObject({ selectedContact: checked, sameAccountUser: false });
  await choose(OTHER);
  expect(result().selectedContact).toEqual(checked);
  expect(result().accountStatus).toBe(RequestStatusEnum.Success);
  expect(await countChecks()).toBe(1);

  await choose();
  expect(result().selectedContact?.msisdn).toBe(OWN);
  await choose(undefined, true);
  expect([result().selectedContact, result().searchValue]).toEqual([undefined, '']);
});

test('an answer about an earlier number does not bring it back', async () => {
  const { result } = await open();
  await backEnd.tell('faults', { path: LOOK_UP, delay: 100, times: 1 });
  await act(async () => {
    const earlier = result().onSelectContact({ msisdn: OTHER });
    // The first request must have arrived before the second is sent, or the delay could fall on
    // the wrong one. As it is, the answer about OTHER comes after THIRD was chosen.
    await backEnd.waitForCall(LOOK_UP);
    await Promise.all([earlier, result().onSelectContact({ msisdn: THIRD })]);
  });
  expect(result().selectedContact).toMatchObject({ msisdn: THIRD, isTavro: true });
});

test('a number of nobody stays chosen, marked as not ours, and can be asked about again', async () => {
  const { result, choose, countChecks } = await open(false);
  expect(result().selectedContact).toBeUndefined();
  await choose('966599999999');
  expect(result()).toMatchObject({
    selectedContact: { msisdn: '966599999999', isTavro: false },
    accountStatus: RequestStatusEnum.Error,
  });
  // A failed check is forgotten, so the same number is asked about again and the count goes from 1
  // to 2. The text below is no valid number and adds no look-up.
  await choose('966599999999');
  expect(await countChecks()).toBe(2);
  await choose('no number');
  expect(await countChecks()).toBe(2);
  expect(result().selectedContact).toEqual({ msisdn: 'nonumber' });
});
