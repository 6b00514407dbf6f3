/*
 * Runs the hooks for international barring and for line baskets against a sandbox back end, and
 * checks both what the hooks show and which requests arrived. Each test signs in with the same
 * number first and signs out afterwards. Faults are injected through the back end to play lost
 * answers and failed calls. The transfer test goes on past the basket into the checkout calls,
 * using the id that the basket callback received.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { buildNewAdminCartUpdate } from '../checkout/useCheckoutAdminSelection';
import { buildOwnershipTransferSubmitBody } from '../checkout/useCheckoutSubmitSummary';
import { requestCheckoutValidation } from '../foundation/calls/checkoutManagement';
import { patchShoppingCarts } from '../foundation/calls/shoppingCart';
import { createOwnerTransferRequest } from '../foundation/calls/subscriptionManagement';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { getSession, selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { CorvelActionsType, ProductActionEnum } from '../foundation/values/lineServices';
import type { CorvelAction } from './corvelActions';
import { TOO_INITIAL_VALUES } from './ownershipTransferForm';
import { useInternationalBarringService } from './useInternationalBarringService';
import { useLineServiceBasket } from './useLineServiceBasket';

const backEnd = startBackEnd(startSandbox);
const OWN = '966500000001';
// One test selects another line in the session store, so every test begins with a sign-in of its
// own.
beforeEach(() => signIn(backEnd, OWN));
afterEach(signOut);

/**
 * The switches in these tests differ only in their payload id and in whether they are active; the
 * other fields are fillers.
 */
const toSwitch = (payloadId: 'voice' | 'sms', isActive: boolean): CorvelAction => ({
  id: ProductActionEnum.INTERNATIONAL_CALLS,
  type: CorvelActionsType.SWITCH,
  text: '',
  payloadId,
  isActive,
  offerInstanceId: '',
});

test('only what was switched is barred, once the code is right', async () => {
  const { result } = await renderHook(useInternationalBarringService, { selectedNumber: OWN });
  const loaded = [toSwitch('voice', false), toSwitch('sms', false)];
  // Confirms twice at the same moment, as a double tap would. The checks that follow rely on this
  // to show that only one validation request goes out.
  const change = (productActions: CorvelAction[]) =>
    act(() =>
      Promise.all([
        result().onConfirmInternationalUsage({ productActions }, loaded),
        result().onConfirmInternationalUsage({ productActions }, loaded),
      ]),
    );

  // The switches equal the loaded ones, so there is nothing to change: the hook reports an error
  // and sends no request.
  await change(loaded);
  expect(result()).toMatchObject({ hasError: true, isShowingOtp: false });
  expect(await backEnd.getCalls('service/validate')).toHaveLength(0);

  await change([toSwitch('voice', true), toSwitch('sms', false)]);
  expect(result()).toMatchObject({ hasError: false, isShowingOtp: true });
  // The empty rest proves that the double confirmation led to one request. Its body holds voice
  // alone, because sms was left as it was loaded.
  const [{ body } = {}, ...others] = await backEnd.getCalls('service/validate');
  expect(others).toEqual([]);
  expect(body).toEqual({
    feature: [
      {
        id: 'voice',
        featureCharacteristic: [{ id: 'international', value: [{ incomingBarring: 'enabled' }] }],
      },
    ],
  });

  // A wrong code closes the code step as well as giving an error, so the change has to be
  // confirmed again before another code can be tried.
  await act(() => result().onConfirmOtp('nope'));
  expect(result()).toMatchObject({
    hasError: true,
    isShowingOtp: false,
    errorMessage: 'otp.v2.errors.remainingAttempts.description',
  });

  await change([toSwitch('voice', true), toSwitch('sms', false)]);
  const code = await backEnd.getCode(OWN);
  // The answer gets lost, and for a while nobody can tell.
  const lost = { path: 'service/submit', status: 504, isCarriedOut: true, times: 1 };
  // The submission is carried out but answered with 504, and the lookup of barring carts fails
  // once too, so the hook can't find out how it ended. Both faults are used up after one call,
  // which lets the next confirmation succeed.
  await backEnd.tell('faults', lost);
  await backEnd.tell('faults', { path: 'type=manage_barring', status: 504, times: 1 });
  await act(() => result().onConfirmOtp(code));
  const errorMessage = 'manage.account.corvel.error.unclear';
  expect(result()).toMatchObject({ hasError: true, isProcessFinished: false, errorMessage });
  // The line knows better.
  await act(() => result().onConfirmOtp(code));
  expect(result()).toMatchObject({ hasError: false, isProcessFinished: true });
  // Three codes were confirmed but only two submissions arrived, so one confirmation was settled
  // without submitting again.
  expect(await backEnd.getCalls('service/submit')).toHaveLength(2);
});

test('a service is bought for the line that signed in, whatever the header shows', async () => {
  // Another line is now selected, while the session still belongs to the number that signed in.
  selectAccountOrSubscription('SUB-0002');
  const onBasketCreateCallback = jest.fn();
  const { result } = await renderHook(
    useLineServiceBasket,
    { language: 'en', onBasketCreateCallback },
    SessionProvider,
  );
  await act(() => result().onConfirmCorvelSubscription());
  expect(onBasketCreateCallback).toHaveBeenCalledWith(
    expect.objectContaining({ basket: expect.objectContaining({ id: expect.any(String) }) }),
    undefined,
    undefined,
  );
  const [{ body } = {}] = await backEnd.getCalls('shopping-carts');
  expect(body).toMatchObject({
    type: 'manage_barring',
    cartItem: [{ action: 'add', product: { relatedEntity: [{ id: OWN }] } }],
  });
  // A cart gets a target only when its line differs from the one that signed in, so its absence
  // confirms that the selection was ignored.
  expect(body).not.toHaveProperty('target');
});

test('the only admin names the next one before the own line is offered to somebody', async () => {
  const onBasketCreateCallback = jest.fn();
  const { result } = await renderHook(
    useLineServiceBasket,
    { language: 'en', onBasketCreateCallback },
    SessionProvider,
  );
  await act(() =>
    result().onConfirmTransferOwnership('966500000008', {
      ...TOO_INITIAL_VALUES,
      idNumber: '1089012345',
      idNumberType: '1',
    }),
  );
  // The same basket id serves the validation, which lists the open steps, and the offer itself.
  const shoppingCartId: string = onBasketCreateCallback.mock.lastCall?.[0].basket.id;
  // Asks anew on each call, because naming the next admin changes which steps are still open.
  const findOpenSteps = async () => {
    const steps = await requireAnswer(
      requestCheckoutValidation({ shoppingCartId, language: 'en' }),
    );
    return steps.filter((step) => step.required && !step.completed).map(({ id }) => id);
  };
  const offer = () =>
    createOwnerTransferRequest(
      buildOwnershipTransferSubmitBody({
        shoppingCartId,
        selectedNumber: OWN,
        summaryDetails: {
          idNumber: '1089012345',
          idNumberType: '1',
          phoneNumber: '966500000010',
          country: '113',
          alternatePhoneNumber: '',
        },
      }),
    );
  // While the admin step is open, the offer is refused.
  expect(await findOpenSteps()).toEqual(['account_admin_selection', 'submit_summary']);
  expect((await offer()).status).toBe('error');

  // Skips the first subscription and takes the second as the next admin.
  const [, successor] = getSession().accountSubscriptions;
  if (successor) await patchShoppingCarts(buildNewAdminCartUpdate(successor, OWN));
  // With only the summary left the offer goes through once; repeating it for the same cart is an
  // error.
  expect(await findOpenSteps()).toEqual(['submit_summary']);
  expect((await offer()).status).toBe('success');
  expect((await offer()).status).toBe('error');
});

test('a basket that can not be made says so, and opens no checkout', async () => {
  await backEnd.tell('faults', { path: 'shopping-carts', status: 500 });
  const onBasketCreateCallback = jest.fn();
  const { result } = await renderHook(
    useLineServiceBasket,
    { language: 'en', onBasketCreateCallback },
    SessionProvider,
  );
  await act(() => result().onConfirmCorvelSubscription());
  expect(result().hasError).toBe(true);
  // The callback is what hands a basket on, so without a basket it must stay silent.
  expect(onBasketCreateCallback).not.toHaveBeenCalled();
  await act(async () => result().clearError());
  expect(result().hasError).toBe(false);
});
