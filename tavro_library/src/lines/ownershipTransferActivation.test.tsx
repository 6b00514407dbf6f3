/*
 * Follows a line's change of owner from the new owner's side, with the real hooks running against
 * a sandbox back end. First the new owner is identified and sees the requests, then declines or
 * accepts one; an accepted request yields a basket that the plan selection hook fills. Faults are
 * set on the back end just before the step they should hit, so their order relative to the calls
 * matters. The tests check the step and error flags that the screens rely on, and that repeated
 * presses or lost answers don't repeat a change.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { buildInvoiceDetails } from '../checkout/invoice';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { updateOwnerTransferRequest } from '../foundation/calls/subscriptionManagement';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { PlanListTypeEnum } from '../foundation/values/catalogue';
import { mapOwnershipTransferRequests } from './ownershipTransferRequests';
import { useTransferOwnershipActivation } from './useTransferOwnershipActivation';
import { useTransferOwnershipPlanSelection } from './useTransferOwnershipPlanSelection';

const backEnd = startBackEnd(startSandbox);
const HUDA = { idNumber: '1089012345', idNumberType: '1' };
/**
 * The number whose request is still open; the one ending in 42 has an expired request.
 */
const RAKAN = '966500000041';
beforeEach(() => signIn(backEnd, '966500000010'));
afterEach(signOut);

/**
 * Brings a fresh hook to the point where the requests have been asked for. The form has to accept
 * the number before confirming, hence the wait. Without an argument, the person to whom the two
 * requests are offered is used.
 */
async function identify({ idNumber, idNumberType } = HUDA) {
  const navigateBackCallback = jest.fn();
  const hook = await renderHook(useTransferOwnershipActivation, { navigateBackCallback });
  const { result, until } = hook;
  await act(async () => result().identificationForm.handleChangeIdNumber(idNumber));
  await until(({ identificationForm }) => identificationForm.isConfirmButtonEnabled);
  await act(() => result().onConfirmIdentification({ idNumber, idNumberType }));
  // Reads the latest result at each call, so it also works after the list has been loaded again.
  // An unknown number gives an empty id.
  const findId = (number: string) =>
    result().tooRequests.data?.find(({ requesterNumber }) => requesterNumber === number)?.id ?? '';
  return { ...hook, navigateBackCallback, findId };
}

test('a new owner finds what is offered to them, and nobody else does', async () => {
  // Another id number finds no request and stays on step 0.
  const { result, navigateBackCallback } = await identify({ ...HUDA, idNumber: '1012345671' });
  expect(result()).toMatchObject({ activeStep: 0, tooRequestsErrors: { noOpenTooRequests: true } });

  await act(async () => result().handleResetTooErrors());
  await act(() => result().onConfirmIdentification(HUDA));
  expect(result()).toMatchObject({ activeStep: 1, tooRequestsErrors: {} });
  // The expired request is still listed, marked as such, rather than hidden.
  expect(result().tooRequests.data).toEqual([
    expect.objectContaining({ requesterNumber: RAKAN, daysRemaining: 1, isExpired: false }),
    expect.objectContaining({ requesterNumber: '966500000042', isExpired: true }),
  ]);

  await act(async () => result().onGoBackStep());
  // The list was loaded before, so this also shows that a failed request clears the old data
  // instead of leaving it on view.
  await backEnd.tell('faults', { path: 'owner-transfer', status: 500, times: 1 });
  await act(() => result().onConfirmIdentification(HUDA));
  expect(result()).toMatchObject({ activeStep: 0, tooRequestsErrors: { requestError: true } });
  expect(result().tooRequests.data).toBeUndefined();
  await act(async () => result().onGoBackStep());
  // Going back was pressed twice: from step 1 it only led to step 0, and from step 0 it left the
  // screen.
  expect(navigateBackCallback).toHaveBeenCalledTimes(1);
});

test('a request that does not say which line it is about is left out', () => {
  const cart = { id: 'C1', type: 'manage_subscription' };
  const relatedParty = [{ id: RAKAN, type: 'msisdn' }];
  // Only T1 has a cart of the right type that names a line. T2 names no line, T3 has a cart of
  // another type and T4 has no cart at all. T1 carries no dates, and its remaining days come out
  // as 0.
  const records = [
    { id: 'T1', shoppingCart: [{ ...cart, relatedParty }] },
    { id: 'T2', shoppingCart: [cart] },
    { id: 'T3', shoppingCart: [{ ...cart, type: 'activation', relatedParty }] },
    { id: 'T4' },
  ];
  expect(mapOwnershipTransferRequests(records, new Date())).toEqual([
    expect.objectContaining({ id: 'T1', requesterNumber: RAKAN, daysRemaining: 0 }),
  ]);
});

test('a line is declined once, though the answer is lost', async () => {
  const { result, findId } = await identify();
  await act(async () => result().onDeclineRequest(findId(RAKAN)));
  expect(result().cancellationConfirmationModal.isOpen).toBe(true);
  // A refusal: the line isn't declined, the modal closes and the user can try again.
  await backEnd.tell('faults', { method: 'PATCH', path: 'owner-transfer', status: 400, times: 1 });
  await act(() => result().cancellationConfirmationModal.onConfirm());
  expect(result().tooRequestsErrors).toEqual({ errorDeclining: true });
  expect(result().cancellationConfirmationModal.isOpen).toBe(false);

  await act(async () => result().onDeclineRequest(findId(RAKAN)));
  // The back end carries the change out but answers with 504, so the hook can't take the status as
  // proof of failure.
  const lost = { method: 'PATCH', path: 'owner-transfer', status: 504, isCarriedOut: true };
  await backEnd.tell('faults', lost);
  // Taken once, so that both presses run the same handler from the same render, as a quick double
  // tap would.
  const { onConfirm } = result().cancellationConfirmationModal;
  await act(() => Promise.all([onConfirm(), onConfirm()]));
  expect(result().isShowingTerminationScreen).toBe(true);
  const answers = await backEnd.getCalls('owner-transfer/');
  // One for the refused attempt and one for the double press; a third would mean that the second
  // press was sent as well.
  expect(answers.filter(({ method }) => method === 'PATCH')).toHaveLength(2);
});

test.each(['accepted', 'declined'])(
  'a line that is %s after an answer from another phone is said to be offered no more',
  async (answer) => {
    const { result, findId } = await identify();
    const id = findId(RAKAN);
    // Sent past the hook, as another phone would do it, so the hook's list still shows the request
    // as open.
    await requireAnswer(updateOwnerTransferRequest(id, { state: 'canceled' }));
    if (answer === 'accepted') await act(() => result().onConfirmRequest(id));
    else {
      await act(async () => result().onDeclineRequest(id));
      await act(() => result().cancellationConfirmationModal.onConfirm());
    }
    expect(result().tooRequestsErrors).toEqual({ requestClosed: true });
    expect(result().isShowingTerminationScreen).toBe(false);
    await act(async () => result().handleResetTooErrors());
    // Resetting the error leads back to identification, since the list on view is out of date.
    expect(result()).toMatchObject({ activeStep: 0, tooRequestsErrors: {} });
  },
);

test('whether a line was declined is found out, when nobody can tell at first', async () => {
  const { result, findId } = await identify();
  const id = findId(RAKAN);
  const decline = async () => {
    await act(async () => result().onDeclineRequest(id));
    await act(() => result().cancellationConfirmationModal.onConfirm());
  };
  // No method is named, so the fault isn't limited to the PATCH. With two requests to this path
  // lost, the outcome stays unclear, and the user is told neither success nor failure. The second
  // attempt then ends on the termination screen.
  const lost = { path: 'owner-transfer', status: 504, isCarriedOut: true, times: 2 };
  await backEnd.tell('faults', lost);
  await decline();
  expect(result().tooRequestsErrors).toEqual({ decliningUnclear: true });
  await decline();
  expect(result().isShowingTerminationScreen).toBe(true);
});

test('a line that is accepted too late stays, as its new owner is told', async () => {
  const { result, findId } = await identify();
  await act(() => result().onConfirmRequest(findId('966500000042')));
  // The user stays on the list, with the reason shown.
  expect(result()).toMatchObject({ activeStep: 1, tooRequestsErrors: { requestExpired: true } });

  // A successful status alone isn't enough: an answer without the expected content counts as a
  // failed acceptance, and no basket is handed on.
  await backEnd.tell('faults', { method: 'PATCH', path: 'owner-transfer', body: {}, times: 1 });
  await act(() => result().onConfirmRequest(findId(RAKAN)));
  expect(result()).toMatchObject({ activeStep: 1, tooRequestsErrors: { errorAccepting: true } });
  expect(result().basketData).toBeUndefined();
});

/** Chooses a plan for the accepted cart, and tells which outcome was told. */
async function takePlan(basketData: ChangedBasket | undefined, name: string, isLeft = false) {
  // Each call mounts the plan selection anew, so nothing chosen in an earlier call survives except
  // what the back end keeps in the cart.
  const { result, until, unmount } = await renderHook(useTransferOwnershipPlanSelection, {
    basketData,
    selectedNumber: RAKAN,
    language: 'en',
  });
  const open = (type: PlanListTypeEnum) =>
    act(async () => result().handleChangingSelectedPlanType(type));
  await open(PlanListTypeEnum.ESIM);
  await until(({ plansList }) => plansList.length > 0);
  const plan = result().plansList.find((each) => each.name === name);
  // A name that isn't in the list selects an empty id, which is how the case of no valid plan is
  // played.
  await act(async () => result().handlePlanSelection(plan?.id ?? ''));
  const outcome = { onSuccess: jest.fn(), onError: jest.fn(), onNonEligibleError: jest.fn() };
  const press = () => result().handleConfirmingPlan(outcome);
  const presses: Promise<void>[] = [];
  // Two presses in a row. Their promises are collected and not awaited here, so that the screen
  // can be left while they are still running.
  await act(async () => void presses.push(press(), press()));
  if (isLeft) await unmount();
  await act(async () => void (await Promise.all(presses)));
  // Gives one entry per call, so a double press that reported twice would show up as two names.
  const told = Object.entries(outcome).flatMap(([key, { mock }]) => mock.calls.map(() => key));
  const [filled]: [ChangedBasket?] = outcome.onSuccess.mock.lastCall ?? [];
  return { told, filled, items: filled?.basketFromServer.cartItem ?? [] };
}

test('an accepted line comes with one plan and its number, whatever was chosen before', async () => {
  const { result, findId } = await identify();
  const accept = async () => {
    await act(() => result().onConfirmRequest(findId(RAKAN)));
    expect(result()).toMatchObject({ activeStep: 2, selectedNumber: RAKAN });
    return result().basketData;
  };
  const accepted = await accept();
  // A 400 from the eligibility check means that the plan isn't allowed, while a 500 is an ordinary
  // error; the two are told apart.
  await backEnd.tell('faults', { path: 'eligibility', status: 400, times: 1 });
  expect((await takePlan(accepted, 'Smart 30')).told).toEqual(['onNonEligibleError']);
  await backEnd.tell('faults', { path: 'eligibility', status: 500, times: 1 });
  expect((await takePlan(accepted, 'Smart 30')).told).toEqual(['onError']);
  expect((await takePlan(accepted, 'none')).told).toEqual(['onError']);
  // The screen is left before the answers arrive, so no outcome may be told. The same cart can
  // still be filled afterwards.
  expect((await takePlan(accepted, 'Smart 30', true)).told).toEqual([]);
  expect((await takePlan(accepted, 'Smart 30')).told).toEqual(['onSuccess']);

  await act(async () => result().onGoBackStep());
  // Smart 30 was already taken for this line, so the new choice has to replace it rather than be
  // added.
  const { told, filled, items } = await takePlan(await accept(), 'Student 20');
  expect(told).toEqual(['onSuccess']);
  if (!filled) throw new Error('The cart was not handed over');
  const invoice = buildInvoiceDetails(filled, LanguageEnum.EN);
  expect(invoice.itemRows).toContainEqual(
    expect.objectContaining({ label: 'Transfer of a line', priceFormatted: '25' }),
  );
  // The item rows, shipping and VAT must add up to the total shown. A missing row or price counts
  // as 0, and the comparison allows for rounding of decimal fractions.
  const rows = [...invoice.itemRows, invoice.totalShipping, invoice.totalVat];
  const sum = rows.reduce((total, row) => total + Number(row?.priceFormatted ?? 0), 0);
  expect(sum).toBeCloseTo(Number(invoice.total.priceFormatted));
  // Other kinds of cart item are left aside; exactly one plan and one number must remain, in that
  // order.
  const bought = items.filter(({ product }) => product?.['@type'] === 'product');
  expect(bought.map(({ product }) => product?.name)).toEqual(['Student 20', 'New number']);
  const [plan, number] = bought;
  expect(JSON.stringify(plan)).toContain('SRV1110005546');
  expect(number?.product?.productCharacteristic).toContainEqual(
    expect.objectContaining({ name: 'msisdnNumber', value: RAKAN }),
  );
  // The number has to point to the plan now in the cart, not to the one chosen earlier.
  expect(number?.cartItemRelationship).toEqual([{ id: plan?.id, relationshipType: 'depends_on' }]);
});
