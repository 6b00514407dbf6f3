/*
 * Drives the hook for managing an account's lines against a sandbox back end, the way a user
 * would: begin a journey, answer what it asks, and check the state shown and the calls made. A
 * journey begins with `manageNumberInAccount` and passes through questions, a successor, a code or
 * a destination, as its action and the toggles demand. Faults make answers late, failed or lost
 * after the work was done, to prove that nothing is done twice and that an abandoned journey
 * leaves no trace in the next. The session lives in a store that all tests share, so each test
 * signs in anew.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { updateConfigs } from '../foundation/configuration/configs';
import { requestAccountTransfer } from '../foundation/calls/account';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { SessionProvider } from '../foundation/session/SessionProvider';
import {
  getSession,
  selectAccountOrSubscription,
  setSession,
} from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { ManageAccountEnum, TransferAccountTargetTypeEnum } from '../foundation/values/accounts';
import { CustomerContactsEnum } from '../foundation/values/customers';
import {
  AgentSessionContext,
  agentSessionOperations,
  emptyAgentSession,
} from '../foundation/session/agentSession';
import { changeAccount, findAccountChange } from './changeAccount';
import { useManageAccountLogic } from './useManageAccountLogic';

const backEnd = startBackEnd(startSandbox);
// The session store outlives a test, so without this the next one would begin with somebody signed
// in.
afterEach(signOut);

const { REMOVE_NUMBER, MOVE_NUMBER, TRANSFER_NUMBER, MORE_OPTIONS } = ManageAccountEnum;
/** The admin of three lines, those of her account, and the owner of another one. */
const [NOURA, FAISAL, TABLET, HUDA] = [1, 2, 3, 10].map(
  (line) => `9665000000${line < 10 ? 0 : ''}${line}`,
) as [string, string, string, string];

/**
 * Signs in before rendering, so that the hook finds the lines of the account in its first render.
 * `flags` come last among the toggles and can therefore also switch off what is switched on here.
 */
async function openScreen(flags = {}, isAgentAuthenticated = false, msisdn = NOURA) {
  updateConfigs({ otpTemplateIds: { simTermination: 'T1' } });
  await signIn(backEnd, msisdn);
  const toggles = {
    ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
    enableTransferToOtherAccount: true,
    enableTransferToNewAccount: true,
    enableTerminateSubscription: true,
    enableSSOIDIntegrations: true,
    ...flags,
  };
  const Providers = ({ children }: { children: ReactNode }) => (
    <FeatureTogglesContext value={toggles}>
      <AgentSessionContext
        value={{
          ...agentSessionOperations,
          agentSession: { ...emptyAgentSession, isAgentAuthenticated },
        }}
      >
        <SessionProvider>{children}</SessionProvider>
      </AgentSessionContext>
    </FeatureTogglesContext>
  );
  const options = {
    language: 'en',
    // Gives the key itself, with the context behind an underscore, so that tests can compare keys
    // instead of texts: a key `a.b` with the context `onlyLine` becomes `a.b_onlyLine`.
    translator: (key: string, { context }: { context?: unknown } = {}) =>
      context ? `${key}_${context}` : key,
    showOtpCallback: jest.fn(),
    onRefreshTokenFinish: jest.fn(),
    navigateToMoreOptionsCallback: jest.fn(),
    onTerminateAsAgent: jest.fn(),
  };
  const screen = await renderHook(useManageAccountLogic, options, Providers);
  const { result, until } = screen;
  return {
    ...screen,
    ...options,
    /** Acts, and waits until nothing is under way any more. */
    press: async (action: (shown: ReturnType<typeof result>) => unknown) => {
      // `void` drops the promise of the action, so the end is told by the loading flags alone. An
      // action that calls a missing dialog by `?.` does nothing and passes quietly; tests for
      // several journeys rely on that.
      await act(async () => void action(result()));
      await until(({ loading }) => !Object.values(loading).includes(true));
    },
    // The callback gets no argument when the entry opens and one when it closes, so its last call
    // tells the state.
    isCodeEntryOpen: () => options.showOtpCallback.mock.lastCall?.[0] === undefined,
  };
}

const linesOf = () => getSession().accountSubscriptions.map(({ msisdn }) => msisdn);
const countCalls = async (path: string) => (await backEnd.getCalls(path)).length;

test('a line is removed once, after a question and a code', async () => {
  const { result, press, isCodeEntryOpen } = await openScreen();
  const logEvent = jest.fn();
  updateConfigs({ analytics: { logEvent } });
  // Beginning only asks the question. A code is sent after the answer, which is why no call to
  // `/otp` is expected before it.
  await press(({ manageNumberInAccount }) => manageNumberInAccount(FAISAL, REMOVE_NUMBER));
  expect(result().requestConfirmation?.confirmation).toBe('modals.buttons.delete');
  expect(await countCalls('/otp')).toBe(0);

  await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
  expect(isCodeEntryOpen()).toBe(true);
  // A wrong code keeps the entry open and sets only its own error, so that another try is possible
  // without starting anew.
  await press(({ onSubmitOtp }) => onSubmitOtp('nope'));
  expect(isCodeEntryOpen()).toBe(true);
  expect(result()).toMatchObject({ hasError: { confirmOtp: true }, hasGenericError: false });

  // The order is placed, and its answer lost.
  await backEnd.tell('faults', { path: 'checkout/submit', status: 502, isCarriedOut: true });
  const code = await backEnd.getCode(FAISAL);
  // Both submissions come from the same render, before any loading state could hold back the
  // second. Exactly one order may come of them, which the count of `checkout/submit` proves.
  await press(({ onSubmitOtp }) => [code, code].forEach(onSubmitOtp));
  expect(isCodeEntryOpen()).toBe(false);
  // The submission was answered with 502 although it was carried out. Success can be shown only
  // because the hook finds out what became of the line instead of trusting the answer.
  expect(result().successModal?.subTitle).toBe('manage.account.success.remove.subTitle');
  expect(linesOf()).toEqual([NOURA, TABLET]);
  expect(await countCalls('checkout/submit')).toBe(1);
  // The event names the line and the account by their ids, not by a phone number.
  const names = { user_id: 'SUB-0002', account_name: 'ACC-1001' };
  expect(logEvent).toHaveBeenCalledWith('removed_number_from_account', names, expect.anything());
});

test.each([
  ['stays with those who are left', NOURA, ''],
  ['goes with the only line', HUDA, '_onlyLine'],
])('what the account holds %s, which is said before', async (_what, msisdn, ending) => {
  const { result, press } = await openScreen({}, false, msisdn);
  await press(({ manageNumberInAccount }) => manageNumberInAccount(msisdn, REMOVE_NUMBER));
  // Noura's account has other lines and gives the plain key; Huda's has only hers, and the
  // translator appends `_onlyLine`.
  const text = 'manage.account.numberActions.remove.confirm.description';
  expect(result().requestConfirmation?.description).toBe(text + ending);
});

test('a new code is not refused for what becomes of the one before', async () => {
  const { result, press } = await openScreen();
  await press(({ manageNumberInAccount }) => manageNumberInAccount(FAISAL, REMOVE_NUMBER));
  await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
  await backEnd.tell('faults', { path: 'action=submit', delay: 50, times: 1 });
  // `act` instead of `press`, which would wait for the refusal. Here it must still be on its way
  // when the new code is asked for.
  await act(async () => result().onSubmitOtp('0'));
  await press(({ onResendOtp }) => onResendOtp());
  // Lets the late refusal of the first code arrive. It must neither mark the new code as wrong nor
  // end the journey for Faisal.
  await act(() => backEnd.settle());
  expect(result()).toMatchObject({ selectedNumber: FAISAL, hasError: { confirmOtp: false } });
});

test('who closes the entry of a code goes no further with it', async () => {
  const { result, press } = await openScreen();
  await press(({ manageNumberInAccount }) => manageNumberInAccount(FAISAL, REMOVE_NUMBER));
  await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
  // The code is the right one, so nothing but the closing can keep the removal from going on.
  const code = await backEnd.getCode(FAISAL);
  await backEnd.tell('faults', { path: 'action=submit', delay: 50 });
  await act(async () => result().onSubmitOtp(code));
  await press(({ onCloseOtp }) => onCloseOtp());
  await act(() => backEnd.settle());
  expect(result().selectedNumber).toBeUndefined();
  // Not even a cart was made: the removal stops before its first lasting step when the entry is
  // closed while the code is checked.
  expect(await countCalls('shopping-carts')).toBe(0);
});

test.each([
  ['an open order', [{ state: 'OPEN.PROCESSING' }], 200],
  // Nothing is known of any, so that it can be tried again.
  ['orders that can not be read', {}, 500],
])('%s keeps a line in its account', async (_what, body, status) => {
  const { result, press } = await openScreen({ enableSimTerminationAlternateContact: true });
  await backEnd.tell('faults', { path: '/order', status, body });
  await press(({ manageNumberInAccount }) => manageNumberInAccount(FAISAL, REMOVE_NUMBER));
  // With the alternate contact enabled, no question comes first: the code is sent as soon as the
  // journey begins.
  expect(result().requestConfirmation).toBeUndefined();
  const code = await backEnd.getCode(FAISAL);
  await press(({ onSubmitOtp }) => onSubmitOtp(code));
  // Exactly one of two errors shows. Orders that were read and are open give `pendingOrders`;
  // orders that couldn't be read give the generic error, which allows a retry.
  const isRead = status === 200;
  expect(result()).toMatchObject({ hasError: { pendingOrders: isRead }, hasGenericError: !isRead });
  expect(await countCalls('shopping-carts')).toBe(0);

  // The next journey knows nothing of it.
  await press(({ manageNumberInAccount }) => manageNumberInAccount(TABLET, REMOVE_NUMBER));
  expect(result().hasError.pendingOrders).toBe(false);
});

test('the only admin leaves a successor behind only with the line, and then the app', async () => {
  const { result, press } = await openScreen({ enableSimTerminationAlternateContact: true });
  const promotions = '/users/sso-0002';
  const removeFor = (contact: string) =>
    press(({ alternateContactInformation }) =>
      alternateContactInformation.confirmationCallback?.(contact),
    );
  await press(({ manageNumberInAccount }) => manageNumberInAccount(NOURA, REMOVE_NUMBER));
  const code = await backEnd.getCode(NOURA);
  await press(({ onSubmitOtp }) => onSubmitOtp(code));
  const { eligibleNumbers = [], onSelectSubscription } = result().requestChangeUserRoles ?? {};
  // Those who can succeed her are the other lines of the account, never the one that is leaving.
  expect(eligibleNumbers.map(({ msisdn }) => msisdn)).toEqual([FAISAL, TABLET]);
  await press(() => eligibleNumbers[0] && onSelectSubscription?.(eligibleNumbers[0]));
  expect(result().requestChangeUserRoles).toBeUndefined();

  await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
  expect(result().alternateContactInformation.isShowingAlternateContactModal).toBe(true);
  // Choosing and confirming a successor changes nothing yet. The promotion waits until the contact
  // is given too, so that giving up before then leaves the roles as they were.
  expect(await countCalls(promotions)).toBe(0);

  // What has happened is told, also when its answer is lost.
  await backEnd.tell('faults', { path: promotions, status: 502, isCarriedOut: true, times: 1 });
  // This is Huda's number, used merely as a contact. The numbers are built from their index: 1 is
  // padded to 966500000001, while 10 gives 966500000010 without a padding zero.
  await removeFor('966500000010');
  expect(result().errorMessage).toBe('manage.account.error.remove.newAdmin');
  // The second try fails further on, at the checkout. The message must still tell of the new
  // admin, since the promotion of the first try stands.
  await backEnd.tell('faults', { path: 'checkout/validate', status: 500, times: 1 });
  await press(({ reload }) => reload());
  expect(result().errorMessage).toBe('manage.account.error.remove.newAdmin');
  expect(getSession().accountSubscriptions[1]).toMatchObject({ msisdn: FAISAL, isAdmin: true });

  await press(({ reload }) => reload());
  // Three tries have been made by now, and one promotion must have been sent: a retry goes on from
  // what is already done.
  const [promotion, ...others] = await backEnd.getCalls(promotions);
  expect(promotion?.body).toEqual({ groups: ['/admin'], targetSystem: 'MS' });
  expect(others).toEqual([]);
  expect(result().successModal?.alternateDescription).toBeDefined();
  await press(({ successModal }) => successModal?.onClose());
  // The line that signed in is gone, so closing the result ends the session.
  expect(getSession().isUserAuthenticated).toBe(false);
});

test('who leaves the page that tells of the end of the own line is signed out, too', async () => {
  const { result, press } = await openScreen({}, false, HUDA);
  await press(({ manageNumberInAccount }) => manageNumberInAccount(HUDA, REMOVE_NUMBER));
  await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
  const code = await backEnd.getCode(HUDA);
  await press(({ onSubmitOtp }) => onSubmitOtp(code));
  expect(result().successModal).toBeDefined();
  // The other way out of the result, past the dialog's own `onClose`. It must sign out just the
  // same.
  await press(({ leaveResult }) => leaveResult());
  expect(getSession().isUserAuthenticated).toBe(false);
});

test('a line moves to the account that agrees by a code, and takes the successor along', async () => {
  const { result, press, until, isCodeEntryOpen, onRefreshTokenFinish } = await openScreen();
  await press(({ manageNumberInAccount }) => manageNumberInAccount(NOURA, MOVE_NUMBER));
  await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
  // The eligible lines are Faisal and Tablet, so `slice(1)` chooses Tablet.
  await press(({ requestChangeUserRoles: request }) =>
    request?.eligibleNumbers.slice(1).forEach(request.onSelectSubscription),
  );
  await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());

  // The first argument is the line that moves, the second a number of the account it is to join.
  const moveTo = (number: string) =>
    press(({ requestNumberPicker: request }) => request?.onChoose(request.msisdn, number));
  // Faisal is in the same account as the line that moves, which the back end refuses. `reload`
  // then brings back the choice of a number, with the successor still known.
  await moveTo(FAISAL);
  expect(result().errorMessage).toBe('manage.account.error.ACM-E011.coExistence');
  await press(({ reload }) => reload());
  await moveTo(HUDA);
  expect(isCodeEntryOpen()).toBe(true);
  await press(({ onResendOtp }) => onResendOtp());
  const requests = await backEnd.getCalls('subscriptions/transfer');
  // Three requests: the refused one for Faisal, the one for Huda, and one more for Huda because
  // sending a new code repeats the request. Each carries the successor chosen once at the start.
  expect(requests.map(({ body }) => body)).toEqual(
    [FAISAL, HUDA, HUDA].map((phoneNumber) => ({
      source: { phoneNumber: NOURA, accountNewAdmin: TABLET },
      target: { accountType: 'existing', phoneNumber },
    })),
  );

  // The line sets off with the code, whose answer is lost, and for a while nobody can tell.
  await backEnd.tell('faults', { path: '/submit', status: 502, isCarriedOut: true, times: 1 });
  // The path is a pattern, hence the escaped question mark. This makes the first look at where the
  // line is fail too, so that the outcome stays unclear.
  await backEnd.tell('faults', { path: '/accounts\\?', status: 502, times: 1 });
  const code = await backEnd.getCode(HUDA);
  await act(async () => result().onSubmitOtp(code));
  // Closing the entry stops a removal, but here the code itself sets the line off. What came of it
  // must be told even though the entry was closed meanwhile.
  await press(({ onCloseOtp }) => onCloseOtp());
  expect(result().errorMessage).toBe('manage.account.error.unclear');
  // After an unclear outcome, `reload` looks again where the line is. It finds the move done and
  // shows success.
  await press(({ reload }) => reload());
  expect(result().successModal?.subTitle).toBe('manage.account.success.move.you.subTitle');
  // However the result is left.
  await until(() => getSession().accountId === 'ACC-1010');
  await press(({ successModal }) => successModal?.onClose());
  expect(result().successModal).toBeUndefined();
  // The token is refreshed apart from the result and may end later than any loading flag shows, so
  // this goes on settling until the callback has come.
  while (onRefreshTokenFinish.mock.calls.length === 0) await act(() => backEnd.settle());
});

test('a line gets an account of its own, and only one, also when the answer is lost', async () => {
  const { result, press, until } = await openScreen();
  // Shows Tablet's line in the app before it leaves, so that the end of the test can check that
  // the selection falls back to the own line.
  await act(async () => selectAccountOrSubscription('SUB-0003'));
  const path = 'subscriptions/transfer';
  await backEnd.tell('faults', { path, status: 502, isCarriedOut: true, times: 1 });
  // Loses the answer to the transfer and then the first look at the accounts, so the hook can't
  // know whether the line has gone.
  await backEnd.tell('faults', { path: '/accounts', status: 502, times: 1 });
  await press(({ manageNumberInAccount }) => manageNumberInAccount(TABLET, TRANSFER_NUMBER));
  await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
  expect(result().errorMessage).toBe('manage.account.error.unclear');
  await press(({ reload }) => reload());
  expect(result().successModal).toMatchObject({ isNewNumber: true });
  // The retry must look before it sends: a second transfer would ask for another new account.
  expect(await countCalls(path)).toBe(1);
  await until(({ accountNumbers }) => accountNumbers.length === 2);
  expect(linesOf()).toEqual([NOURA, FAISAL]);
  // The app showed the line that has left.
  expect(getSession().selectedAccountOrSubscription.id).toBe('SUB-0001');
});

test('a line that has got an account of its own has not moved to another', async () => {
  await signIn(backEnd, NOURA);
  const { NEW, EXISTING } = TransferAccountTargetTypeEnum;
  // Keeps the account the line was in at the start. Whether it has left can only be judged against
  // that, so it must be read before the transfer.
  const line = { msisdn: TABLET, accountId: getSession().accountId };
  await backEnd.tell('faults', { path: 'transfer', status: 502, isCarriedOut: true, times: 1 });
  await backEnd.tell('faults', { path: '/accounts', status: 502, times: 1 });
  const left = await changeAccount(line, () =>
    requestAccountTransfer(TABLET, { accountType: NEW }),
  );
  // Neither the transfer nor the look afterwards gave an answer, so neither success nor failure
  // may be claimed.
  expect(left.outcome).toBe('unknown');
  const target = { accountType: EXISTING, phoneNumber: HUDA };
  const moved = await changeAccount({ ...line, destination: HUDA }, () =>
    requestAccountTransfer(TABLET, target),
  );
  expect(moved).toMatchObject({ outcome: 'done', refusal: {} });
  // Without a destination it is enough that the line has left its account, and so the first
  // transfer is now found to be done.
  expect(await findAccountChange(line)).toEqual({ outcome: 'done', data: true });
});

test.each([
  ['A line gets an account of its own', TRANSFER_NUMBER, TABLET, ''],
  ['A line moves', MOVE_NUMBER, TABLET, ''],
  ['A line is removed', REMOVE_NUMBER, TABLET, ''],
  ['The own line gets an account', TRANSFER_NUMBER, NOURA, '.you'],
])(
  '%s, but somebody else has taken the line away already',
  async (_what, action, msisdn, whose) => {
    const { result, press } = await openScreen();
    const logEvent = jest.fn();
    updateConfigs({ analytics: { logEvent } });
    await press(({ manageNumberInAccount }) => manageNumberInAccount(msisdn, action));
    const target = { accountType: TransferAccountTargetTypeEnum.NEW } as const;
    // Takes the line away behind the screen's back, after the journey has begun. From here on the
    // hook works with lines that are out of date.
    await requireAnswer(requestAccountTransfer(msisdn, target, FAISAL));

    // One sequence serves all four cases. A press whose dialog isn't shown does nothing: only the
    // admin's own line asks for a successor, for example.
    await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
    await press(({ requestChangeUserRoles: request }) =>
      request?.eligibleNumbers.slice(1).forEach(request.onSelectSubscription),
    );
    await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
    if (action === MOVE_NUMBER)
      await press(({ requestNumberPicker: request }) => request?.onChoose(msisdn, HUDA));
    if (action === REMOVE_NUMBER) {
      const code = await backEnd.getCode(msisdn);
      await press(({ onSubmitOtp }) => onSubmitOtp(code));
    }
    // Shown as a line that has left, not as a success of this journey. For the own line the key
    // becomes `manage.account.left.you.subTitle`.
    expect(result().successModal).toMatchObject({
      title: 'manage.account.left.title',
      subTitle: `manage.account.left${whose}.subTitle`,
      isNewNumber: false,
    });
    // The change was somebody else's doing, so it must not be counted as one made here.
    expect(logEvent).not.toHaveBeenCalled();
    await press(({ leaveResult }) => leaveResult());
    expect(result()).toMatchObject({ successModal: undefined, hasGenericError: false });
    // Unlike after a removal, the own line lives on in another account, so its user stays signed
    // in.
    expect(getSession().isUserAuthenticated).toBe(true);
  },
);

test.each([TRANSFER_NUMBER, MOVE_NUMBER, REMOVE_NUMBER])(
  'another successor is asked for when the chosen one has left meanwhile (%s)',
  async (action) => {
    const { result, press } = await openScreen({ enableSimTerminationAlternateContact: true });
    // Chooses a successor by alias, confirms, and then answers whichever step follows: the
    // destination for a move, the contact for a removal, nothing for a new account.
    const appoint = async (name: string) => {
      await press(({ requestChangeUserRoles: request }) =>
        request?.eligibleNumbers
          .filter(({ alias }) => alias === name)
          .forEach(request.onSelectSubscription),
      );
      await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
      await press(({ requestNumberPicker }) => requestNumberPicker?.onChoose(NOURA, HUDA));
      await press(({ alternateContactInformation }) =>
        alternateContactInformation.confirmationCallback?.(''),
      );
    };
    await press(({ manageNumberInAccount }) => manageNumberInAccount(NOURA, action));
    await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
    // A removal checks the code before it asks for a successor. It is entered once here, and the
    // second successor needs no new one.
    if (action === REMOVE_NUMBER) {
      const code = await backEnd.getCode(NOURA);
      await press(({ onSubmitOtp }) => onSubmitOtp(code));
    }
    const target = { accountType: TransferAccountTargetTypeEnum.NEW } as const;
    // Faisal leaves for an account of his own but is still offered by the screen, so choosing him
    // fails only when the change is carried out.
    await requireAnswer(requestAccountTransfer(FAISAL, target));
    await appoint('Faisal');
    expect(result().hasGenericError).toBe(true);

    // Trying again must begin with the choice of a successor. Repeating the last step would fail
    // with the same person, so the contact dialog has to be closed.
    await press(({ reload }) => reload());
    expect(result()).toMatchObject({
      hasGenericError: false,
      alternateContactInformation: { isShowingAlternateContactModal: false },
    });
    await appoint('Tablet');
    expect(result().hasGenericError).toBe(false);
    // A new account and a removal end in success. A move has by now got as far as its destination,
    // whose code is still to come.
    expect(result().successModal ?? result().destinationNumber).toBeDefined();
  },
);

test('what comes of a journey after it was left is not shown in the next one', async () => {
  const { result, press, navigateToMoreOptionsCallback } = await openScreen();
  await backEnd.tell('faults', { path: 'subscriptions/transfer', status: 500, delay: 50 });
  await press(({ manageNumberInAccount }) => manageNumberInAccount(TABLET, TRANSFER_NUMBER));
  // Doesn't wait for the answer, which is delayed and will be a failure. The next journey begins
  // while it is still out.
  await act(async () => result().requestConfirmation?.onConfirm());
  await press(({ manageNumberInAccount }) => manageNumberInAccount(FAISAL, MORE_OPTIONS));
  await act(() => backEnd.settle());
  // The failure has arrived by now, but it belongs to a journey that was left and must not show.
  expect(result()).toMatchObject({ hasGenericError: false, selectedNumber: undefined });
  expect(navigateToMoreOptionsCallback).toHaveBeenCalledWith(FAISAL);
});

test('what an agent has begun for one customer is nothing to the next', async () => {
  const { result, press, isCodeEntryOpen } = await openScreen({}, true);
  await press(({ manageNumberInAccount }) => manageNumberInAccount(FAISAL, REMOVE_NUMBER));
  await backEnd.tell('faults', { path: 'action=generate', delay: 300, times: 1 });
  await act(async () => result().requestConfirmation?.onConfirm());
  expect(result().loading.initiateOtp).toBe(true);
  // Another customer signs in while the code for the first is still being made. The flag checked
  // above proves that the request was under way at that moment.
  await act(() => signIn(backEnd, HUDA));
  await act(() => backEnd.settle());
  // The late answer must not open the entry, and the loading flag of the first customer must not
  // stay set for the second.
  expect(isCodeEntryOpen()).toBe(false);
  expect(result()).toMatchObject({ selectedNumber: undefined, loading: { initiateOtp: false } });
});

test('an account that stands for itself is no line to do anything with', async () => {
  const { result } = await openScreen();
  const { accountId, accountSubscriptions } = getSession();
  const countActions = () => result().accountNumbers.map(({ actions }) => actions.length);
  expect(countActions()).toEqual([3, 3, 3]);
  // A line whose id equals that of its account stands for the account itself. The three real lines
  // offer three actions each, this one none.
  const [line] = accountSubscriptions.map((each) => ({ ...each, id: accountId }));
  await act(async () => setSession({ ...getSession(), accountSubscriptions: line ? [line] : [] }));
  expect(countActions()).toEqual([0]);
});

test('a care agent has the code sent elsewhere, and moves a line without one', async () => {
  const flags = {
    enableSimTerminationAlternateContact: true,
    enableCCPTransferOtpSupression: true,
    isTvr1632Enabled: true,
  };
  const { result, press, onTerminateAsAgent } = await openScreen(flags, true);
  await press(({ manageNumberInAccount }) => manageNumberInAccount(FAISAL, REMOVE_NUMBER));
  await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
  expect(onTerminateAsAgent).toHaveBeenCalledTimes(1);
  expect(result().requestConfirmation?.confirmation).toBe('modals.buttons.continue');
  // For an agent, confirming calls `onTerminateAsAgent` and sends no code yet, as the place to
  // send it to has still to be chosen.
  expect(await countCalls('/otp')).toBe(0);

  const contact = { type: CustomerContactsEnum.EMAIL, value: 'faisal@example.com' };
  // Beginning again with a contact skips the question and sends the code there, here by email
  // instead of to the line.
  await press(({ manageNumberInAccount }) => manageNumberInAccount(FAISAL, REMOVE_NUMBER, contact));
  const [{ body } = {}] = await backEnd.getCalls('/otp');
  expect(body).toMatchObject({ email: contact.value, templateType: 'EMAIL' });

  await backEnd.tell('faults', { path: 'subscriptions/transfer', status: 200, body: {} });
  await press(({ manageNumberInAccount }) => manageNumberInAccount(TABLET, MOVE_NUMBER));
  await press(({ requestConfirmation }) => requestConfirmation?.onConfirm());
  const lines = `${getSession().accountId}/products`;
  // Counted before the move, so that only the reading it causes is measured.
  const earlier = await countCalls(lines);
  await press(({ requestNumberPicker }) => requestNumberPicker?.onChoose(TABLET, HUDA));
  // Success follows the choice of the number directly, with no code between. The lines are then
  // read exactly once more.
  expect(result().successModal).toBeDefined();
  expect(await countCalls(lines)).toBe(earlier + 1);
});
