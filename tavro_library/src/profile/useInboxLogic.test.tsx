import { act, type ReactNode, useContext } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { InboxNotificationContext, InboxProvider } from '../foundation/holders/inboxBadge';
import { SessionContext } from '../foundation/session/sessionContext';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useInboxLogic } from './useInboxLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

const Providers = ({ children }: { children: ReactNode }) => (
  <SessionProvider>
    <InboxProvider>{children}</InboxProvider>
  </SessionProvider>
);

test('counts the unread messages of the line in view, and never shows those of another', async () => {
  await signIn(backEnd, '966500000001');
  const useInbox = () => ({
    ...useInboxLogic({ language: 'en' }),
    ...useContext(SessionContext),
    badge: useContext(InboxNotificationContext).inbox.badgeNumber,
  });
  const screen = await renderHook(useInbox, undefined, Providers);
  const { accountId, accountSubscriptions } = screen.result().session;
  const view = async (id = '') => {
    await act(async () => screen.result().selectAccountOrSubscription(id));
    await act(async () => {
      void screen.result().onChangeSelectedCategory('1');
      await backEnd.settle();
    });
    return screen.result().badge;
  };
  const lineOf = (msisdn: string) =>
    accountSubscriptions.find((line) => line.msisdn === msisdn)?.id;

  expect(await view(lineOf('966500000001'))).toBe(2);
  await backEnd.tell('faults', { path: '/messages', status: 500, times: 2 });
  expect(await view(lineOf('966500000001'))).toBe(2);
  expect(await view(lineOf('966500000002'))).toBe(0);
  expect(await view(lineOf('966500000002'))).toBe(1);
  expect(await view(accountId)).toBe(0);
});
