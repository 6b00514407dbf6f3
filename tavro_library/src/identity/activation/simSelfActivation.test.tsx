/*
 * Runs the hooks for choosing a plan and activating a SIM card against one sandbox back end that
 * the tests share. A test first tells the back end which paths shall fail, wait or answer with a
 * given body, then calls the hook inside `act` and reads its latest result. What reached the
 * server is checked through the recorded calls, so a test can also prove that nothing was sent.
 * The person is signed out after each test.
 */
import { act } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { startBackEnd } from '../../foundation/testing/backEnd';
import { renderHook } from '../../foundation/testing/renderHook';
import { signIn, signOut } from '../../foundation/testing/signIn';
import type { ActivationForm } from './activationForm';
import { useSimSelectionStep } from './useSimSelectionStep';
import { useSimSelfActivation } from './useSimSelfActivation';
import { useSimSelfActivationLogic } from './useSimSelfActivationLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

test('a card from a shop goes on to its plan, any other number stays', async () => {
  const { result } = await renderHook(useSimSelfActivation, {});
  // The fault is good for one request. The first try with `123` therefore fails as a call and
  // leaves `isSimRefused` false, while the second gets the sandbox's own answer, which refuses the
  // number.
  await backEnd.tell('faults', { path: 'offlineSim', status: 500, times: 1 });
  for (const isSimRefused of [false, true]) {
    await act(() => result().validateSimSelfActivation('123'));
    expect(result()).toMatchObject({
      hasEligibilityError: true,
      isSimRefused,
      isConfirmSimActivationModalOpen: false,
    });
  }
  await act(() => result().validateSimSelfActivation('8996600123456789012'));
  expect(result().isConfirmSimActivationModalOpen).toBe(true);
  await act(async () => result().handleConfirmSimActivationModalContinue());
  expect(result()).toMatchObject({
    currentProcessStep: 'packageSelection',
    isConfirmSimActivationModalOpen: false,
  });
});

test('the chosen plan gets a basket of its own, unless its offer has gone', async () => {
  await signIn(backEnd, '966500000001');
  const { result, until } = await renderHook(useSimSelectionStep, { language: 'en' });
  await until(({ plansList }) => plansList.length > 0);
  const outcome = { onSuccess: jest.fn(), onError: jest.fn() };
  const confirm = () => result().handleConfirmingPlan(outcome);
  // No plan is chosen yet, so confirming has to end in `onError`.
  await act(confirm);
  expect(outcome.onError).toHaveBeenCalledTimes(1);

  const [plan] = result().plansList;
  await act(async () => result().handlePlanSelection(plan?.id ?? ''));
  // The plan is chosen but its offer answers 404 once. That has to stop the confirmation before a
  // basket is made, hence the empty list of calls below.
  await backEnd.tell('faults', { path: `offers/${plan?.id}`, status: 404, times: 1 });
  await act(confirm);
  expect(outcome.onError).toHaveBeenCalledTimes(2);
  expect(await backEnd.getCalls('shopping-carts')).toEqual([]);

  // The delay keeps the creation of the basket open long enough to clear the choice in between.
  // The late answer then belongs to no chosen plan and must not reach `onSuccess`.
  await backEnd.tell('faults', { method: 'POST', path: 'shopping-carts', delay: 50, times: 1 });
  // Not awaited, because the choice has to change while this confirmation is still running.
  await act(async () => void confirm());
  await act(() => backEnd.waitForCall('shopping-carts'));
  await act(async () => result().handlePlanSelection(''));
  await act(backEnd.settle);
  expect(outcome.onSuccess).not.toHaveBeenCalled();

  await act(async () => result().handlePlanSelection(plan?.id ?? ''));
  // Two confirmations at once must end in a single `onSuccess`. The error count stays at 2, so the
  // one that was dropped earlier wasn't reported as an error either.
  await act(() => Promise.all([confirm(), confirm()]));
  expect(outcome.onError).toHaveBeenCalledTimes(2);
  const basket = {
    basket: expect.objectContaining({ basketItems: [expect.anything()] }),
    basketFromServer: expect.objectContaining({ id: expect.any(String), type: 'basket' }),
  };
  expect(outcome.onSuccess.mock.calls).toEqual([[basket]]);
});

const sim = {
  phoneNumber: '966512345678',
  iccid: '8996',
  orderType: 'NEWSIM_ACTIVATION',
  productDetails: [
    { product: { id: 'unknown', name: 'Smart', productOrderItem: [{ productOrderId: 'ORD-1' }] } },
  ],
};

test('what one SIM says of its customer is forgotten with the next', async () => {
  const describe = (recipientIdType: string) => ({
    ...sim,
    contactMedium: [{ mediumType: 'personal_address', mediumCharacteristic: { recipientIdType } }],
  });
  await backEnd.tell('faults', { path: 'resource/8996', body: describe('1') });
  await backEnd.tell('faults', { path: 'resource/8997', body: describe('2') });
  const { result } = await renderHook(useSimSelfActivationLogic, {
    language: 'en',
    formData: {},
    updateFormData: () => {},
    biometricSuccessCallback: () => {},
  });
  // The order of the two cards matters: an empty nationality after `113` shows that the first
  // card's value was cleared, not just that the second has none.
  for (const [iccid = '', nationality] of [
    ['8996', '113'],
    ['8997', ''],
  ]) {
    await act(() => result().validateICCID(iccid));
    expect(result().forcedNationality).toBe(nationality);
  }
});

test.each([
  ['1', '113'],
  ['2', ''],
])('the order of a SIM fills in who it is for, document %s', async (idType, nationality) => {
  const customer = { recipientId: '1012345678', recipientIdType: idType, birthdate: '1990-03-07' };
  await backEnd.tell('faults', {
    path: 'resource/8996',
    body: {
      ...sim,
      contactMedium: [{ mediumType: 'personal_address', mediumCharacteristic: customer }],
    },
  });
  // The hook gets this first object. Its callback then replaces the variable, so the checks below
  // see what the hook handed back.
  let formData: ActivationForm = { city: 'Riyadh' };
  const biometricSuccessCallback = jest.fn();
  const { result } = await renderHook(useSimSelfActivationLogic, {
    language: 'en',
    formData,
    updateFormData: (form: ActivationForm) => void (formData = form),
    biometricSuccessCallback,
  });
  await act(backEnd.settle);
  // No SIM has been validated so far, so there is no order to send the identity to and no call may
  // go out.
  await act(() => result().handleValidateBiometricData({ iamToken: 'token' }));
  expect(await backEnd.getCalls('order/')).toEqual([]);

  await act(() => result().validateICCID('8996'));
  expect(result()).toMatchObject({
    orderDetails: { name: 'Smart', orderId: 'ORD-1' },
    forcedNationality: nationality,
  });
  // The city that was typed in survives, and the birth date `1990-03-07` arrives as `07/03/1990`.
  expect(formData).toMatchObject({ city: 'Riyadh', birthdate: '07/03/1990', nationality });

  await backEnd.tell('faults', {
    path: 'order/ORD-1',
    status: 400,
    body: { errorCode: 'PersonIdExpired' },
    times: 2,
  });
  await act(() => result().handleValidateBiometricData({ iamToken: 'token' }));
  expect(result().genericError).toEqual({ hasError: true, error: 'PersonIdExpired' });
  await backEnd.tell('faults', { path: 'order/ORD-1', body: { status: 'success' } });
  // The test doesn't call `handleValidateBiometricData` again: the one success counted below has
  // to follow from the reset alone, now that the order's path answers with success.
  await act(async () => {
    result().reset();
    await backEnd.settle();
  });
  expect(biometricSuccessCallback).toHaveBeenCalledTimes(1);
});
