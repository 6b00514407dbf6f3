/*
 * Tests three hooks of single checkout steps without an engine: the session and the basket work
 * against the sandbox back end, while the checkout manager is a fixed object with a mocked
 * `submitStep`. Each test lays out the server's answers, drives one hook, and then checks its
 * state, the requests that arrived and what was handed on. Actions are called twice at once to
 * show that a double press has a single effect.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { useShopBasket } from '../catalogue/useShopBasket';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { CheckoutJourneyStatus } from '../foundation/values/checkout';
import {
  CheckoutBasketProvider,
  type CheckoutManager,
  CheckoutManagerProvider,
} from './checkoutContexts';
import { useCheckoutAdminSelection } from './useCheckoutAdminSelection';
import { useCheckoutSubmitSummary } from './useCheckoutSubmitSummary';
import { useSubscriptionDesignation } from './useSubscriptionDesignation';

const backEnd = startBackEnd(startSandbox);
const [ADMIN, OTHER] = ['966500000001', '966500000002'];
// Every test starts signed in as the present admin, whose number the hooks get as the selected
// one.
beforeEach(() => signIn(backEnd, ADMIN));
afterEach(signOut);

/**
 * Resolves at once, so a hook that waits for the step isn't held up; cleared before each test
 * because the manager below is shared.
 */
const submitStep = jest.fn(async () => {});
beforeEach(() => submitStep.mockClear());
/**
 * Stays the same throughout: submitting a step moves nothing on, so whatever changes in a test is
 * the hook's own doing.
 */
const checkout: CheckoutManager = {
  steps: [],
  status: CheckoutJourneyStatus.Steps,
  currentStepIndex: 0,
  numberOfSteps: 0,
  submitStep,
  forgetBuyer: () => {},
  validateCheckout: async () => {},
  reopenStep: async () => false,
  goBack: () => {},
  leave: () => {},
  completeCheckout: () => {},
  errorsInfo: { hasPendingOrdersError: false },
};
/**
 * A component of its own, so that `useShopBasket` runs below the session provider and not beside
 * it.
 */
const Basket = ({ children }: { children: ReactNode }) => (
  <CheckoutBasketProvider value={useShopBasket('en')}>{children}</CheckoutBasketProvider>
);
const Providers = ({ children }: { children: ReactNode }) => (
  <SessionProvider>
    <CheckoutManagerProvider value={checkout}>
      <Basket>{children}</Basket>
    </CheckoutManagerProvider>
  </SessionProvider>
);

test('another line becomes the admin before the step is done', async () => {
  await backEnd.tell('faults', { path: 'shopping-carts$', method: 'PATCH', body: {} });
  const { result } = await renderHook(
    useCheckoutAdminSelection,
    { selectedNumber: ADMIN },
    Providers,
  );
  await act(backEnd.settle);
  // Nobody has been chosen yet: this must end in an error before any request for a cart goes out.
  await act(() => result().onConfirmNewAdministrator());
  expect(result().hasError).toBe(true);
  expect(await backEnd.getCalls('shopping-carts')).toEqual([]);

  // Has an `act` of its own, so that the choice is rendered before the confirming function is
  // read; an older one would not know of it.
  await act(async () => result().setSelectedSubscription(OTHER));
  await act(async () => {
    const { onConfirmNewAdministrator: confirm } = result();
    await Promise.all([confirm(), confirm()]);
  });
  expect(submitStep).toHaveBeenCalledWith({
    id: 'account_admin_selection',
    payload: { selectedAdmins: [OTHER] },
  });
  const [call, ...others] = await backEnd.getCalls('shopping-carts');
  expect(others).toEqual([]);
  // The item modifies the line of the present admin, and the new one is named by `ssoId`.
  // `toMatchObject` leaves the value of `offerInstanceId` open, but the number and order of the
  // characteristics must fit.
  expect(call?.body).toMatchObject({
    cartItem: [
      {
        action: 'modify',
        product: {
          relatedEntity: [{ id: ADMIN, type: 'msisdn' }],
          productCharacteristic: [
            { name: 'offerInstanceId' },
            { name: 'isNewAdmin', value: 'true', configValue: true },
            { name: 'ssoId', value: 'sso-0002', configValue: true },
          ],
        },
      },
    ],
  });
});

test('a line is offered once, however often the button is pressed, and a refusal is told', async () => {
  const navigationCallbackForSuccess = jest.fn();
  const navigationCallbackForCancel = jest.fn();
  const { result } = await renderHook(
    useCheckoutSubmitSummary,
    {
      shoppingCartId: 'CART',
      selectedNumber: ADMIN,
      summaryDetails: undefined,
      language: 'en',
      navigationCallbackForSuccess,
      navigationCallbackForCancel,
    },
    Providers,
  );
  await act(backEnd.settle);
  await backEnd.tell('faults', {
    path: 'owner-transfer',
    status: 400,
    body: { errorCode: 'SUM-001' },
    times: 1,
  });
  // A plain refusal is a clear answer, so the hook reports an error but nothing unclear.
  await act(() => result().onAcceptOwnershipTransfer());
  expect(result()).toMatchObject({ hasError: true, isUnclear: false, isOfferedAlready: false });

  const refusal = { method: 'POST', path: 'owner-transfer', status: 409, times: 1 };
  await backEnd.tell('faults', { ...refusal, body: { errorCode: '409' } });
  // After the conflict the hook looks for existing offers; the one entry found here is what makes
  // it say that the line is offered already.
  await backEnd.tell('faults', { method: 'GET', path: 'owner-transfer', body: [{}], times: 1 });
  await act(() => result().onAcceptOwnershipTransfer());
  expect(result()).toMatchObject({ hasError: true, isOfferedAlready: true });

  // The answer is lost, and so is that to the question what became of it.
  await backEnd.tell('faults', { path: 'owner-transfer', status: 502 });
  await backEnd.tell('faults', { path: 'shopping-carts/CART', status: 502, times: 1 });
  await act(() => result().onAcceptOwnershipTransfer());
  expect(result()).toMatchObject({ hasError: true, isUnclear: true });

  // The closed cart shows that the lost offer went through. Trying again therefore succeeds
  // without sending another.
  const ordered = { id: 'CART', status: 'closed' };
  await backEnd.tell('faults', { path: 'shopping-carts/CART', method: 'GET', body: ordered });
  await act(async () => {
    const { onAcceptOwnershipTransfer: accept } = result();
    await Promise.all([accept(), accept()]);
  });
  expect(navigationCallbackForSuccess).toHaveBeenCalledTimes(1);
  const offers = (await backEnd.getCalls('owner-transfer')).filter(
    ({ method }) => method === 'POST',
  );
  // The refused one, the one in conflict and the one whose answer was lost; the last two presses
  // added none.
  expect(offers).toHaveLength(3);

  // Cancelling only asks at first. The caller is told after the confirmation, and the last request
  // for the cart deletes it.
  await act(async () => result().onCancelOwnershipTransfer());
  expect(result().isShowingConfirmationModal).toBe(true);
  await act(async () => result().onConfirmationModalButtonPress(true));
  expect(navigationCallbackForCancel).toHaveBeenCalledTimes(1);
  await act(backEnd.settle);
  expect((await backEnd.getCalls('shopping-carts/CART')).at(-1)?.method).toBe('DELETE');
});

// For each error code: whether the error fills the screen, and whether it comes with a message.
test.each([
  ['COJ-E039', false, true],
  ['CCC-E002', true, true],
  ['COJ-E034', true, false],
])('a number refused with %s', async (errorCode, fullScreen, hasTexts) => {
  const { result } = await renderHook(
    useSubscriptionDesignation,
    { shoppingCartId: 'CART', translator: (key: string) => key },
    Providers,
  );
  await act(backEnd.settle);
  await backEnd.tell('faults', { path: 'subscription/target', status: 400, body: { errorCode } });
  const onError = jest.fn();
  const submit = () => result().stepSubmit(OTHER, onError);
  // Both presses meet the refusal, yet `onError` may be called only once.
  await act(() => Promise.all([submit(), submit()]));
  const [[error], ...others] = onError.mock.calls;
  expect(others).toEqual([]);
  expect([error.fullScreen, Boolean(error.errorMessage)]).toEqual([fullScreen, hasTexts]);
  // After a refusal the step must stay open, so nothing is handed to the checkout.
  expect(submitStep).not.toHaveBeenCalled();
});
