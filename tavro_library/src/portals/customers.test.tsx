/*
 * Runs the agents' customer hooks and requests against a sandbox back end: account lifecycle
 * flags, customer search and termination, moving a line, message and tag queries, and the identity
 * check of a customer. The tests queue faults with backEnd.tell before they act, then read the
 * hook's state and the calls that arrived. Counting the calls matters as much as the state,
 * because a lost answer or a double press must not change an account twice. Where a hook needs
 * them, Portal or CarePortal supplies its flags and sessions.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import {
  fetchAssociationTags,
  fetchCommunicationMessages,
} from '../foundation/calls/communicationManagement';
import {
  fetchNafathAuthorizationStatus,
  requestNafathAuthorization,
} from '../foundation/calls/governmentAuth';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { getSession } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ManageAccountEnum } from '../foundation/values/accounts';
import { NafathServiceNameEnum } from '../foundation/values/nafath';
import { useManageAccountLogic } from '../lines/useManageAccountLogic';
import { addAccountLifecycleActions } from './accountLifecycle';
import { AgentSessionProvider } from './AgentSessionProvider';
import { actForCustomer, signInAgent, signOutAgent } from './testing/agents';
import {
  getBiometricValidationFormSchema,
  useBiometricCustomerValidation,
} from './useBiometricCustomerValidation';
import { useCustomerManageAccountsLogic } from './useCustomerManageAccountsLogic';
import { useCustomerThreeSixtyLogic } from './useCustomerThreeSixtyLogic';

const backEnd = startBackEnd(startSandbox);
// The agent's session can be read outside React, so unmounting a hook would not end it for the
// next test.
afterEach(signOutAgent);

const Portal = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr864Enabled: true }}>
    {children}
  </FeatureTogglesContext>
);

/**
 * TABLET starts out as a line of NOURA's account and is moved to HUDA's in the transfer test
 * below.
 */
const [NOURA, TABLET, HUDA] = ['966500000001', '966500000003', '966500000010'];

/**
 * Besides its flag, this wrapper supplies both sessions, with the agent's provider inside the
 * customer's.
 */
const CarePortal = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext
    value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, enableCCPTransferOtpSupression: true }}
  >
    <SessionProvider>
      <AgentSessionProvider>{children}</AgentSessionProvider>
    </SessionProvider>
  </FeatureTogglesContext>
);

// Six entries become three. A's own entry gives way to its line, B has no line and may be ended,
// and C is dropped because it comes twice without a line. D keeps its line and gets neither
// action.
test('an account is shown by its lines, and ends only without any', async () => {
  // The capital letter is deliberate input: a line with the status "Terminated" must still be open
  // to reactivation.
  const line = { accountId: 'A', msisdn: '1', status: 'Terminated' };
  const [no, reactivate, end] = [
    { canTerminateAccount: false, canReactivateAccount: false },
    { canTerminateAccount: false, canReactivateAccount: true },
    { canTerminateAccount: true, canReactivateAccount: false },
  ];
  const entries = [
    { accountId: 'A', status: 'TERMINATED' },
    { accountId: 'B' },
    line,
    { accountId: 'C' },
    { accountId: 'C' },
    { accountId: 'D', msisdn: '4' },
  ];
  expect(await addAccountLifecycleActions(entries, true)).toEqual([
    { ...line, ...reactivate },
    { accountId: 'B', ...end },
    { accountId: 'D', msisdn: '4', ...no },
  ]);
  // With false as the second argument even a terminated line gets neither action.
  expect((await addAccountLifecycleActions([line], false))[0]).toEqual({ ...line, ...no });
});

test('the customers of the newest search are shown, and an account without a line is ended', async () => {
  await signInAgent(backEnd);
  // Both hooks run in one component, so a termination and the list that it changes can be watched
  // through the same result.
  const useSearch = (keys: Record<string, string>) => ({
    ...useCustomerThreeSixtyLogic(keys),
    accounts: useCustomerManageAccountsLogic(),
  });
  // Without any search key nothing is looked up, and the status stays at waiting.
  const { result, rerender } = await renderHook(useSearch, {}, Portal);
  await act(backEnd.settle);
  expect(result().customerStatus).toBe('waiting');

  await rerender({ idNumber: '1089012345' });
  await act(backEnd.settle);
  expect(result().customerList).toMatchObject([
    { accountId: 'ACC-1010', msisdn: '966500000010', canTerminateAccount: false },
    { accountId: 'ACC-1015', canTerminateAccount: true, canReactivateAccount: false },
  ]);

  // ACC-1010 still has a line, so its termination is plainly refused. That is a certain failure,
  // hence isUnclear is false.
  await act(() => result().accounts.terminateAccount('ACC-1010'));
  expect(result().accounts).toMatchObject({ status: 'error', isUnclear: false });
  const terminate = () => result().accounts.terminateAccount('ACC-1015');
  // The account is ended although the answer is a 504, and the next look at the customer fails
  // too. With both lost, the hook cannot tell what happened and has to report an unclear error.
  await backEnd.tell('faults', { path: 'terminate', status: 504, isCarriedOut: true, times: 1 });
  await backEnd.tell('faults', { path: 'threesixty', status: 500, times: 1 });
  // Two presses at the same moment must share one request.
  await act(() => Promise.all([terminate(), terminate()]));
  expect(result().accounts).toMatchObject({ status: 'error', isUnclear: true });
  // The next press can look again and finds the account ended. It succeeds without a second
  // request, as the single call below shows.
  await act(terminate);
  expect(result().accounts.status).toBe('success');
  expect(await backEnd.getCalls('ACC-1015/terminate')).toHaveLength(1);

  // The search for the name starts first but is answered last. Its late answer must not replace
  // the result of the newer search, so only ACC-1015 remains, now terminated.
  await backEnd.tell('faults', { path: 'name=noura', delay: 100, times: 1 });
  await act(async () => {
    const slow = result().getCustomerList({ name: 'noura' });
    await Promise.all([slow, result().getCustomerList({ accountId: 'ACC-1015' })]);
  });
  expect(result().customerList).toMatchObject([
    { status: 'terminated', canReactivateAccount: true },
  ]);
  await backEnd.tell('faults', { path: 'threesixty', status: 500 });
  await act(() => result().getCustomerList({ accountId: 'ACC-1001' }));
  // A failed search keeps the one customer shown before and changes only the status.
  expect(result()).toMatchObject({ customerStatus: 'error', customerList: { length: 1 } });
});

// The second column counts the answers that are lost. With 1, the look at the accounts after the
// 504 shows that the line has moved, and no error appears. With 2, that look fails as well, so the
// unclear error stays until a reload finds the move.
test.each([
  ['is found', 1, undefined],
  ['and its check is lost, is found later', 2, 'manage.account.error.unclear'],
])(
  'a line that has moved without a code, and whose answer is lost, %s',
  async (_what, times, error) => {
    await actForCustomer(backEnd, NOURA);
    const options = {
      language: 'en',
      // Returning the key unchanged lets the expected error be compared by its key.
      translator: (key: string) => key,
      showOtpCallback: jest.fn(),
      onRefreshTokenFinish: () => {},
      navigateToMoreOptionsCallback: () => {},
    };
    const { result, until } = await renderHook(useManageAccountLogic, options, CarePortal);
    // Reads the hook's state afresh for each press, since the callbacks of a later step exist only
    // after the earlier one has rendered. It then waits until no entry of loading is true.
    const press = async (action: (shown: ReturnType<typeof result>) => void) => {
      await act(async () => action(result()));
      await until(({ loading }) => !Object.values(loading).includes(true));
    };
    await press((shown) => shown.manageNumberInAccount(TABLET, ManageAccountEnum.MOVE_NUMBER));
    await press((shown) => shown.requestConfirmation?.onConfirm());
    const transfer = 'subscriptions/transfer';
    const isCarriedOut = true;
    // The back end moves the line and only the answer is lost, so sending the transfer again would
    // be wrong.
    await backEnd.tell('faults', { path: transfer, status: 504, isCarriedOut, times: 1 });
    // The path is a pattern, hence the escaped question mark: it hits the account query with its
    // parameters.
    if (times > 1) await backEnd.tell('faults', { path: '/accounts\\?', status: 504, times: 1 });
    await press((shown) => shown.requestNumberPicker?.onChoose(TABLET, HUDA));
    expect(result().errorMessage).toBe(error);
    if (error) await press((shown) => shown.reload());
    expect(result().successModal).toBeDefined();
    // The session has to drop the moved line too, which may come later than the success message.
    await until(() => !getSession().accountSubscriptions.some(({ msisdn }) => msisdn === TABLET));
    expect(await backEnd.getCalls(transfer)).toHaveLength(1);
    expect(options.showOtpCallback).not.toHaveBeenCalledWith();
  },
);

test('messages and tags are asked for with what is known, and nothing else', async () => {
  const phoneNumber = '966500000001';
  const selectedStartDate = new Date(2024, 2, 5);
  await fetchCommunicationMessages({ phoneNumber, page: 2, limit: 10 });
  // A limit of 0 is left out of the query altogether, and the date goes out as 2024-03-05 because
  // months count from 0 in Date.
  await fetchCommunicationMessages({
    phoneNumber,
    page: 1,
    limit: 0,
    dates: { selectedStartDate },
  });
  await fetchAssociationTags();
  await fetchAssociationTags({ queryParams: 'name=VIP' });
  expect((await backEnd.getCalls('communication-management')).map(({ query }) => query)).toEqual([
    `type=SMS&page=2&phoneNumber=${phoneNumber}&limit=10`,
    `type=SMS&page=1&phoneNumber=${phoneNumber}&startDate=2024-03-05`,
    'type=association',
    'type=association&name=VIP',
  ]);
});

test('a customer is checked, approves, and is vouched for', async () => {
  await signInAgent(backEnd);
  const setNafathOpen = jest.fn();
  const customerId = '1023456789';
  const options = { setNafathOpen, language: 'en', customerId };
  const { result, rerender } = await renderHook(useBiometricCustomerValidation, options);
  await act(backEnd.settle);
  // The type of the id is derived from customerId: 1023456789 starts with 1 and gives "saudi" with
  // the id "1".
  expect(result()).toMatchObject({ idType: { type: 'saudi', id: '1' }, hasError: false });

  const form = { idNumber: customerId, phoneNumber: '0500000001', phoneNumberIndicative: '966' };
  // This number is not the customer's, so the check fails and the Nafath dialog must stay closed.
  await act(() => result().validateCustomer({ ...form, phoneNumber: '500000010' }));
  expect(result().validationRequest).toBe('error');
  expect(setNafathOpen).not.toHaveBeenCalled();
  await act(() => result().validateCustomer(form));
  expect(result().validationRequest).toBe('success');
  expect(setNafathOpen).toHaveBeenCalledWith(true);

  // The order counts: the request gives the transaction, the sandbox then approves it for this id,
  // and only then does the status carry the token.
  const { transactionId } = await requireAnswer(
    requestNafathAuthorization({
      customerId,
      serviceName: NafathServiceNameEnum.ISSUE_NEW_SIM_INDIVIDUAL,
    }),
  );
  await backEnd.tell('approvals', { idNumber: customerId, isGiven: true });
  const { iamAppToken = '' } = await requireAnswer(
    fetchNafathAuthorizationStatus({ transactionId }),
  );
  // Both simultaneous checks report true, yet only one call reaches the back end.
  const validate = () => result().validateBiometricData(form, iamAppToken);
  expect(await Promise.all([validate(), validate()])).toEqual([true, true]);
  // Leaving out the first letter matches the path whether it is written with a capital or not.
  expect(await backEnd.getCalls('iometric')).toHaveLength(1);
  expect(await result().validateBiometricData(form, 'nobody')).toBe(false);

  // The next one has yet to say who they are.
  await rerender({ ...options, customerId: '1098765432' });
  expect(result().validationRequest).toBe('waiting');
});

// A phone number passes with nine digits starting with 5, or with a 0 before them; 0412345678
// fails on its 4. The id may hold letters but nine characters are too few, and the indicative 966
// may not be written as 00966.
test.each([
  ['1023456789', '0512345678', '966', true],
  ['AB12345678', '512345678', '966', true],
  ['102345678', '512345678', '966', false],
  ['1023456789', '0412345678', '966', false],
  ['1023456789', '512345678', '00966', false],
  ['', '512345678', '966', false],
])('the check of "%s", "%s" and "%s"', async (idNumber, phoneNumber, indicative, isValid) => {
  const form = { idNumber, phoneNumber, phoneNumberIndicative: indicative };
  expect(await getBiometricValidationFormSchema().isValid(form)).toBe(isValid);
});
