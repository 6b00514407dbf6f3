/*
 * Tests the inbox hook against a sandbox back end: the grouping of messages into unread and read,
 * opening and closing, marking as read, categories, change of line, and incomplete messages. Each
 * test starts from `openInbox`, which signs in, renders the hook and makes the first load. Actions
 * go through `settle`, so that the expectations see the state after the requests have come back.
 * What was sent is checked through the calls that the back end recorded.
 */
import { act, useContext } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionContext } from '../foundation/session/sessionContext';
import { startBackEnd } from '../foundation/testing/backEnd';
import { MessageProviders } from '../foundation/testing/messageProviders';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { InboxNotificationType } from '../foundation/values/inbox';
import { useInboxLogic } from './useInboxLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

/**
 * The translator returns its key, which is why a day is expected as "weekDays.monday".
 */
const useInbox = () => ({
  ...useInboxLogic({ language: 'en', translator: (key) => key }),
  ...useContext(SessionContext),
});

async function openInbox() {
  await signIn(backEnd, '966500000001');
  const screen = await renderHook(useInbox, undefined, MessageProviders);
  const settle = async (work: () => unknown) => {
    await act(async () => void work());
    // The products are asked for once the messages have come.
    await act(() => backEnd.settle());
    await act(() => backEnd.settle());
  };
  await settle(() => screen.result().loadNotifications());
  // Flattens each group to its open or closed status followed by its titles, so an empty closed
  // group is just `['closed']`.
  const titles = () =>
    screen
      .result()
      .notificationList.map(({ status, notificationItems }) => [
        status,
        ...notificationItems.map(({ title }) => title),
      ]);
  return { screen, settle, titles };
}

test('shows what a message offers and where it leads, and reads each once', async () => {
  const { screen, settle, titles } = await openInbox();
  expect(titles()).toEqual([
    ['open', 'Off to the Gulf?', 'Weekend data ends today'],
    ['closed', 'Your Family plan was renewed'],
  ]);
  expect(screen.result().notificationList[0]?.notificationItems[0]).toMatchObject({
    description: 'Take Gulf roaming data with you.',
    target: { productId: 'SRV1110003001' },
    availability: { isAvailable: true, daysAvailable: 2 },
    campaignParams: { campaignId: 'GULF-1', campaignSegment: 'TRAVEL' },
    details: { actionButtons: [{ name: 'All travel add-ons' }] },
  });
  expect(screen.result().notificationBadge).toBe(2);

  await settle(() => screen.result().onReadNotifications());
  expect(screen.result().notificationBadge).toBe(0);
  await settle(() => screen.result().onChangeSelectedCategory('1'));
  expect(titles()[0]).toEqual(['closed']);
  // The status and three titles: the two messages just read have joined the one that was read
  // before.
  expect(titles()[1]).toHaveLength(4);
  // With nothing left unread this must send nothing, so the back end has seen a single change that
  // names both messages.
  await settle(() => screen.result().onReadNotifications());
  const changes = await backEnd.getCalls('/messages/inbox');
  expect(changes.map(({ body }) => body)).toEqual([
    ['MSG-1', 'MSG-2'].map((id) => ({ id, state: 'read' })),
  ]);
});

test('a message and a group open and close by themselves, until the next load', async () => {
  const { screen, settle } = await openInbox();
  const { UNREAD, READ } = InboxNotificationType;
  // Lists a group's status, then those of its messages, group after group.
  const statuses = () =>
    screen
      .result()
      .notificationList.flatMap(({ status, notificationItems }) => [
        status,
        ...notificationItems.map((item) => item.status),
      ]);
  await settle(() => screen.result().onChangeNotificationIsOpen(READ));
  await settle(() => screen.result().onChangeNotificationItemDetailsIsOpen(UNREAD, 'MSG-2'));
  // In order: the unread group, MSG-1, MSG-2 just opened, the read group just opened, and its one
  // message.
  expect(statuses()).toEqual(['open', 'closed', 'open', 'open', 'closed']);
  await settle(() => screen.result().onChangeSelectedCategory('1'));
  // The new load brings back the initial state: only the unread group is open.
  expect(statuses()).toEqual(['open', 'closed', 'closed', 'closed', 'closed']);
});

test('follows the category and the line; a failure says so and keeps the badge', async () => {
  const { screen, settle, titles } = await openInbox();
  await settle(() => screen.result().onChangeSelectedCategory('3'));
  expect(titles()).toEqual([['open', 'Weekend data ends today'], ['closed']]);
  // The first load sends no category at all; category "3" goes out as "Alerts".
  expect((await backEnd.getCalls('/messages')).map(({ query }) => query)).toEqual([
    'phoneNumber=966500000001',
    'phoneNumber=966500000001&category=Alerts',
  ]);

  await backEnd.tell('faults', { path: '/messages', status: 500, times: 1 });
  await settle(() => screen.result().onChangeSelectedCategory('1'));
  expect(screen.result().notificationStatus.hasError).toBe(true);
  expect(titles()).toEqual([]);
  // The Alerts listing held one unread message, and the failed load leaves that count alone.
  expect(screen.result().notificationBadge).toBe(1);

  const { accountId, accountSubscriptions } = screen.result().session;
  const other = accountSubscriptions.find(({ msisdn }) => msisdn === '966500000002');
  // Selecting another line is enough to load its messages; `loadNotifications` isn't called again.
  await settle(() => screen.result().selectAccountOrSubscription(other?.id ?? ''));
  expect(titles()[0]).toEqual(['open', 'Student 20 has started']);
  await settle(() => screen.result().selectAccountOrSubscription(accountId));
  // The account has no messages of its own, so the list is empty, and the earlier error is gone
  // too.
  expect(titles()).toEqual([]);
  expect(screen.result().notificationStatus).toMatchObject({ hasError: false, isLoading: false });
});

test('names each day once in a group, and lists what lacks nearly everything', async () => {
  // The duration ended in 2020, so the offer is over. The title contains a raw line break, which
  // strict JSON doesn't allow inside a string; it is expected as a space.
  const at = (created: string) => ({
    timestamp: { created, duration: '2020-01-01' },
    messageList: [{ content: '{"title": "Two\nlines"}' }],
  });
  // Told before the inbox opens, as `openInbox` already makes the first load. E, whose title is an
  // object, and F, which has no message list, are expected to be left out, while A stays although
  // it has neither title nor time.
  await backEnd.tell('faults', {
    path: '/messages',
    body: [
      { id: 'A', characteristic: null, messageList: [{ content: '{"actionButtons": null}' }] },
      { id: 'B', state: 'archived', ...at('2025-03-03T09:05:00') },
      { id: 'C', state: 'unread', ...at('2025-03-03T21:15:00') },
      { id: 'D', state: 'read', ...at('2025-03-03T12:00:00') },
      { id: 'E', messageList: [{ content: '{"title": {"en": "No text"}}' }] },
      { id: 'F', characteristic: 'none' },
    ],
  });
  const { screen } = await openInbox();
  const day = 'weekDays.monday, 03.03.25';
  // Within a group the newest comes first and the one without a time last. The day stands only on
  // the first message of that day, so B has none after C, but D shows it again in the other group.
  // The unknown state "archived" is listed with the unread.
  expect(
    screen
      .result()
      .notificationList.map(({ notificationItems }) =>
        notificationItems.map(({ id, title, time, period }) => [id, title, time, period]),
      ),
  ).toEqual([
    [
      ['C', 'Two lines', '21:15', day],
      ['B', 'Two lines', '09:05', ''],
      ['A', '', '', ''],
    ],
    [['D', 'Two lines', '12:00', day]],
  ]);
  // For an offer that has ended there is no number of days.
  expect(screen.result().notificationList[0]?.notificationItems[0]?.availability).toEqual({
    isAvailable: false,
  });
});
