/*
 * Tests the unread badge against a sandbox back end: which line it counts for, and which late
 * answers it must ignore. The hook shares its number through a context, so it is rendered inside
 * the message providers. The tests start a count without awaiting it and let the back end settle,
 * which leaves room to sign out or mark messages read in between.
 */
import { act, useContext } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionContext } from '../foundation/session/sessionContext';
import { startBackEnd } from '../foundation/testing/backEnd';
import { MessageProviders } from '../foundation/testing/messageProviders';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useInboxBadge } from './useInboxBadge';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

/**
 * Joined with the session context, so that a test can switch lines and read the badge from one
 * result.
 */
const useBadge = () => ({ ...useInboxBadge(), ...useContext(SessionContext) });

test('counts the unread messages of the line in view, and never shows those of another', async () => {
  await signIn(backEnd, '966500000001');
  const screen = await renderHook(useBadge, undefined, MessageProviders);
  const { accountId, accountSubscriptions } = screen.result().session;
  // Selecting and counting are separate `act` steps: `countAgain` has to come from the render that
  // already knows the new line.
  const view = async (id = '') => {
    await act(async () => screen.result().selectAccountOrSubscription(id));
    await act(async () => {
      void screen.result().countAgain('en');
      await backEnd.settle();
    });
    return screen.result().badgeNumber;
  };
  const lineOf = (msisdn: string) =>
    accountSubscriptions.find((line) => line.msisdn === msisdn)?.id;

  // A third can't be shown, and so never be read.
  expect(await view(lineOf('966500000001'))).toBe(2);
  // Both views that follow fail. The first is of the same line and keeps its 2; the second is of
  // another line, so the badge falls to 0 rather than show a foreign number.
  await backEnd.tell('faults', { path: '/messages', status: 500, times: 2 });
  expect(await view(lineOf('966500000001'))).toBe(2);
  expect(await view(lineOf('966500000002'))).toBe(0);
  expect(await view(lineOf('966500000002'))).toBe(1);
  // The account itself has no number to count for.
  expect(await view(accountId)).toBe(0);
});

test('ends with the session, also where the answer comes later', async () => {
  await signIn(backEnd, '966500000001');
  const screen = await renderHook(useBadge, undefined, MessageProviders);
  const countAgain = async () => {
    void screen.result().countAgain('en');
    await backEnd.settle();
  };
  await act(countAgain);
  await backEnd.tell('faults', { path: '/messages', delay: 200 });
  await act(async () => {
    const counting = countAgain();
    // Signed out while the delayed answer is still on its way, so the count finishes for a user
    // who is gone.
    signOut();
    await counting;
  });
  expect(screen.result().badgeNumber).toBe(0);
});

test('what was read in the meantime is not counted by an answer that comes late', async () => {
  await signIn(backEnd, '966500000001');
  const screen = await renderHook(useBadge, undefined, MessageProviders);
  // The question mark limits the delay to the listing, which has a query, so that marking the
  // messages read can overtake it.
  await backEnd.tell('faults', { path: '/messages\\?', delay: 300 });
  await act(async () => {
    void screen.result().countAgain('en');
    // The count must be under way before the messages are marked. Marking begins a newer count
    // that ends at 0, and the older answer no longer applies.
    await backEnd.waitForCall('/messages');
    await screen.result().markNotificationsRead([{ id: 'MSG-1' }, { id: 'MSG-2' }]);
    await backEnd.settle();
  });
  expect(screen.result().badgeNumber).toBe(0);
});
