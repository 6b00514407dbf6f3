/*
 * Exercises three hooks against a sandbox back end: bulk messages to the numbers of a file, tags
 * on customers, and the activation of a SIM from a link. The first two need a signed-in agent,
 * while the link works without one. Files are uploaded first, and the id that comes back is what
 * messages and tag links refer to. Many steps are sent twice at once or lose their answer on
 * purpose, and the recorded calls or the resulting lists show that nothing was done twice.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { updateConfigs } from '../foundation/configuration/configs';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
  FeatureTogglesProvider,
  useFeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { FEATURE_FLAG_KEYS } from '../foundation/flags/featureFlags';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { AgentSessionProvider } from './AgentSessionProvider';
import { actForCustomer, signInAgent, signOutAgent } from './testing/agents';
import { useMyActivationLogic } from './useMyActivationLogic';
import { useNotificationManagementLogic } from './useNotificationManagementLogic';
import { useTagManagementLogic } from './useTagManagementLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOutAgent);

const NOURA = '966500000001';
const HUDA = '966500000010';

const Portal = ({ children }: { children: ReactNode }) => (
  <SessionProvider>
    <AgentSessionProvider>{children}</AgentSessionProvider>
  </SessionProvider>
);

/**
 * Two numbers, one on each line, which is where the totals of 2 below come from.
 */
const numbers = new Blob(['966500000001\n966500000002\n']);

test('a message goes to all numbers of a file, and the list says how many have it', async () => {
  await signInAgent(backEnd);
  const { result, until } = await renderHook(useNotificationManagementLogic, undefined);
  await until(({ isLoading }) => !isLoading);
  expect(result()).toMatchObject({ status: 'success', notifications: [] });

  const { id: bulkFileId } = await act(() => result().uploadFile(numbers));
  const message = { title: 'Offer', messageType: 'SMS', category: 'Offers', templateId: 'T1' };
  const send = () => result().createNotification({ ...message, bulkFileId });
  // Two sends at once must lead to a single POST. The new message does not enter the list by
  // itself; it appears only once the list is fetched.
  await act(() => Promise.all([send(), send()]));
  expect(result()).toMatchObject({ status: 'success', notifications: [] });
  const calls = await backEnd.getCalls('messages/bulk');
  const created = calls.filter(({ method }) => method === 'POST');
  expect(created).toHaveLength(1);
  // The title travels as the subject, and the receivers stay empty because the file names them.
  expect(created[0]?.body).toEqual({
    messageType: 'SMS',
    category: 'Offers',
    bulkFileId,
    subject: 'Offer',
    templateId: 'T1',
    trigger: { name: 'bulk comunications', source: 'CHANNELS' },
    characteristic: [{}],
    receiver: [],
  });

  // A nested filter is flattened to sent.by, and its ampersand is encoded so that it cannot split
  // the query.
  await act(() => result().getNotifications({ category: 'Offers', sent: { by: 'A&B' } }));
  expect((await backEnd.getCalls('messages/bulk')).at(-1)?.query).toBe(
    'category=Offers&sent.by=A%26B',
  );
  expect(result().notifications).toEqual([
    expect.objectContaining({ ...message, bulkFileId, sent: { sent: 2, total: 2 } }),
  ]);

  // A lost answer sends nobody the message twice.
  const { id: nextFileId } = await act(() => result().uploadFile(numbers));
  const sendNext = () => result().createNotification({ ...message, bulkFileId: nextFileId });
  const path = 'messages/bulk';
  // The message is created although its answer is a 504, and the listings that could prove it are
  // disturbed too. The first try therefore rejects, while the second finds the message and
  // resolves with it. The list then holds two messages, not three.
  await backEnd.tell('faults', { method: 'POST', path, status: 504, isCarriedOut: true, times: 1 });
  await backEnd.tell('faults', { method: 'GET', path, times: 1 });
  await backEnd.tell('faults', { method: 'GET', path, status: 504, times: 1 });
  await act(() => expect(sendNext()).rejects.toBeDefined());
  await act(() => expect(sendNext()).resolves.toMatchObject({ bulkFileId: nextFileId }));
  expect(await act(() => result().getNotifications())).toHaveLength(2);

  // The same text by another way is another message.
  await backEnd.tell('faults', { method: 'POST', path, status: 500, times: 1 });
  // Only the messageType differs from the message already sent. Had it been taken for the same
  // one, the call would resolve despite the failing POST, so the rejection shows that it was
  // really sent.
  const push = { ...message, bulkFileId, messageType: 'PUSH' };
  await act(() => expect(result().createNotification(push)).rejects.toBeDefined());

  await act(() =>
    expect(result().createNotification({ bulkFileId: 'none' })).rejects.toMatchObject({
      errorMessage: 'File not found',
    }),
  );
  // A failed creation also empties the list, which held two messages just before.
  expect(result()).toMatchObject({ hasError: true, notifications: [] });
});

test('only what came whole counts as sent', async () => {
  // Completed counts are added up whatever their case: 40 + 10 gives 50, and the 5 failed ones
  // stay out. A message without counters gets undefined rather than 0, as nothing is known about
  // it yet.
  const counter = [
    { name: 'Completed', amount: 40 },
    { name: 'completed', amount: 10 },
    { name: 'failed', amount: 5 },
  ];
  const body = [
    { id: '1', counter, bulkFileTotalRecords: 60 },
    { id: '2', bulkFileTotalRecords: 7 },
  ];
  await backEnd.tell('faults', { path: 'messages/bulk', body });
  const { result, until } = await renderHook(useNotificationManagementLogic, undefined);
  await until(({ isLoading }) => !isLoading);
  expect(result().notifications.map(({ sent }) => sent)).toEqual([
    { sent: 50, total: 60 },
    { sent: undefined, total: 7 },
  ]);
});

test('an agent marks customers with tags, and may do to them only what they are open for', async () => {
  const { result } = await renderHook(useTagManagementLogic, undefined, Portal);
  // Without an agent the hook offers a status and no functions at all.
  expect(result()).toEqual({ status: 'error' });

  await act(() => signInAgent(backEnd));
  expect(result()).toMatchObject({ status: 'waiting' });
  // The functions offered depend on who is known: with an agent but no customer, getTagById is
  // absent. That is why the calls in this test use optional chaining.
  expect(result()).not.toHaveProperty('getTagById');
  const create = async () => result().createTag?.({ name: 'VIP' });
  // The list fetched next holds one VIP tag, so the two simultaneous creations made only one.
  await act(() => Promise.all([create(), create()]));
  const { id: tagId } = result().tag as { id: string };
  await act(async () => result().findAllTags?.());
  expect(result().tagsList).toEqual([{ id: tagId, name: 'VIP' }]);
  // An id that looks like a path is answered as an unknown tag instead of reaching the list of
  // tags.
  await act(async () => result().updateTagById?.('../tags', { name: 'Lost' }));
  expect(result()).toMatchObject({ status: 'error', error: { errorMessage: 'Tag not found' } });

  const { id: fileId } = (await act(async () => result().uploadFile?.(numbers))) as { id: string };
  expect(result().error).toBeUndefined();
  await act(async () => result().bulkTagLinks?.({ tagId, fileId }));
  expect(await act(async () => result().getAllBulkTagLinks?.({ tagId }))).toHaveLength(1);
  // Without a file the linking fails with a 404 that goes to the caller; the hook's state turns to
  // error but carries no message of its own.
  await act(() =>
    expect(result().bulkTagLinks?.({ tagId })).rejects.toMatchObject({ errorCode: '404' }),
  );
  expect(result()).toMatchObject({ status: 'error', error: undefined });

  await act(() => actForCustomer(backEnd, NOURA));
  // Taking the tag off twice at once still ends in success. Of the two numbers in the file only
  // the second keeps its link.
  const takeOff = () => result().tagDissociation?.({ tagId, msisdn: NOURA });
  await act(() => Promise.all([takeOff(), takeOff()]));
  expect(result().status).toBe('success');
  await act(async () => result().getTagLinks?.({ tagId }));
  expect(result().tagAssociationObjList).toMatchObject([{ msisdn: '966500000002' }]);
  await act(() => actForCustomer(backEnd, HUDA));
  // Changing the customer resets the status and drops the links that were shown, while the list of
  // tags stays because it does not belong to a customer.
  expect(result()).toMatchObject({ status: 'waiting', tagsList: [{ id: tagId }] });
  expect(result().tagAssociationObjList).toBeUndefined();
  // A second removal at the same moment must not turn the success into a "Tag not found".
  const remove = () => result().deleteTagById?.(tagId);
  await act(() => Promise.all([remove(), remove()]));
  expect(result().status).toBe('success');
  await act(async () => result().getTagLinks?.());
  expect(result().tagAssociationObjList).toEqual([]);
  // Keeps only reads of the list itself and leaves out the paths of single tags.
  const lists = (await backEnd.getCalls('/tags')).filter(
    ({ method, path }) => method === 'GET' && path.endsWith('/tags'),
  );
  expect(lists.map(({ query }) => query)).toEqual([
    '',
    `type=association&tagId=${tagId}`,
    'type=association',
  ]);
});

const SIM = { oid: 'ORD-5016', sid: '8996600000000005016' };

/**
 * Opens the hook as a link would and returns once its first requests have settled, so a test can
 * look at the outcome at once.
 */
async function openLink(paramsData: Partial<typeof SIM>, isTvr8722Enabled = false) {
  const onValidateInfoSuccess = jest.fn();
  const hook = await renderHook(
    useMyActivationLogic,
    { language: 'en', paramsData, onValidateInfoSuccess },
    ({ children }) => (
      <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr8722Enabled }}>
        {children}
      </FeatureTogglesContext>
    ),
  );
  await act(backEnd.settle);
  return { ...hook, onValidateInfoSuccess };
}

test('a link shows the SIM that it came with', async () => {
  const { result, onValidateInfoSuccess } = await openLink(SIM);
  expect(result()).toMatchObject({
    error: undefined,
    orderDetails: {
      msisdn: '966500000016',
      iccid: SIM.sid,
      clientId: '1055500016',
      orderType: 'NEWSIM_ACTIVATION',
      price: { unit: 'currency.SAR' },
    },
    nafathServiceName: 'IssueNewMobileIndividual',
  });
  // Nobody had to prove who they are here, so the callback for a passed check stays silent.
  expect(onValidateInfoSuccess).not.toHaveBeenCalled();
});

// The last column counts the requests. A link without its order fails before anything is sent,
// whereas a wrong order or a malformed SIM number is only found out by one request.
test.each([
  [{ sid: SIM.sid }, 'generic', 0],
  [{ ...SIM, oid: 'ORD-1' }, 'invalidLink', 1],
  [{ ...SIM, sid: '../order/ORD-5016?x=' }, 'invalidLink', 1],
])('the link %j tells that it is %s', async (link, type, calls) => {
  const { result } = await openLink(link);
  expect(result()).toMatchObject({ error: { type }, orderDetails: undefined });
  expect(await backEnd.getCalls('/resource/')).toHaveLength(calls);
  await act(async () => result().reset());
  expect(result().error).toBeUndefined();
});

test('a SIM whose price has another shape can be asked for again', async () => {
  const productDetails = [{ product: { id: 'BND1000001' }, itemPrice: {} }];
  // The price is an empty object here and the fault holds for one answer, so trying again gets the
  // real SIM.
  await backEnd.tell('faults', { path: '/resource/', body: { productDetails }, times: 1 });
  const { result } = await openLink(SIM);
  expect(result()).toMatchObject({ error: { type: 'generic' }, orderDetails: undefined });
  await act(() => result().tryAgain());
  expect(result()).toMatchObject({ error: undefined, orderDetails: { iccid: SIM.sid } });
});

test('no SIM is shown while the flags are on their way', async () => {
  updateConfigs({ featureTogglesKey: 'environment' });
  await backEnd.tell('flags', { [FEATURE_FLAG_KEYS.isTvr8722Enabled]: true });
  // Delaying the flags opens a gap in which a hasty hook would ask for the SIM under the wrong
  // flag.
  await backEnd.tell('faults', { path: 'feature-toggle', delay: 100 });
  // Reading the flags in the same component lets the test wait until they have arrived.
  const { result, until } = await renderHook(
    () => ({
      ...useMyActivationLogic({ language: 'en', paramsData: SIM }),
      flags: useFeatureTogglesContext(),
    }),
    undefined,
    ({ children }) => <FeatureTogglesProvider isConfigLoaded>{children}</FeatureTogglesProvider>,
  );
  await until(({ flags }) => !flags.isInitiating);
  await act(backEnd.settle);
  expect(result()).toMatchObject({ flags: { isTvr8722Enabled: true }, orderDetails: undefined });
  // Neither the time before the flags came nor the time after may have led to a request, since
  // with this flag on the customer has to be checked first.
  expect(await backEnd.getCalls('/resource/')).toEqual([]);
});

test('where the customer has to be known first, the SIM shows only to them', async () => {
  const { result, onValidateInfoSuccess } = await openLink(SIM, true);
  expect(await backEnd.getCalls('/resource/')).toEqual([]);
  // The number is right but the id is not, so the SIM stays hidden and the error points to the
  // form.
  await act(() => result().onValidateInfo('1000000000', '966500000016'));
  expect(result()).toMatchObject({
    error: { type: 'verificationFrom' },
    orderDetails: undefined,
  });
  // Trying again takes the corrected id along. The callback runs once in all, which shows that the
  // failed check did not trigger it.
  await act(() => result().tryAgain('1055500016', '966500000016'));
  expect(result()).toMatchObject({ error: undefined, orderDetails: { iccid: SIM.sid } });
  expect(onValidateInfoSuccess).toHaveBeenCalledTimes(1);
});
