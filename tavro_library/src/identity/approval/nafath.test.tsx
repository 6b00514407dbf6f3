/*
 * Runs the approval hooks against a sandbox back end under a fake clock, and checks the choice of
 * service names by tables. Most hook tests go the same way: ask renders the hook and lets its
 * first request and first question finish, tell changes what the back end will answer, and pass or
 * spendInTheOtherApp moves the time. The order matters, because a fault or approval told before
 * ask already meets the first calls, while one told afterwards meets only the later questions.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import type { ShopBasketOperations } from '../../catalogue/shopBasketOperations';
import {
  CheckoutBasketProvider,
  type CheckoutManager,
  CheckoutManagerProvider,
} from '../../checkout/checkoutContexts';
import type { CheckoutSummary, NumberToSelect } from '../../checkout/checkoutSummary';
import {
  type BasketProduct,
  type ClientBasket,
  createEmptyBasket,
} from '../../foundation/holders/clientBasket';
import { startBackEnd } from '../../foundation/testing/backEnd';
import { renderHook } from '../../foundation/testing/renderHook';
import { getNafathServiceNameForPurchase, resolveNafathServiceName } from './nafathServiceNames';
import { useNafathAuth } from './useNafathAuth';
import { useNafathAuthOnCheckout } from './useNafathAuthOnCheckout';

/**
 * One back end serves the whole file; the tests read its recorded calls and steer its answers.
 */
const backEnd = startBackEnd(startSandbox);
const CUSTOMER = '1023456789';
const approval = { customerId: CUSTOMER, nafathServiceName: 'IssueNewMobileIndividual' } as const;
/**
 * The request for an approval and the questions about it share this path and differ by method:
 * POST and GET.
 */
const PATH = 'identityAuthorization';

// These three stay real, so that pending answers can still arrive while the faked clock stands
// still.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

/** Lets time pass as on a phone in use: each answer comes before the next second. */
const pass = async (seconds: number) => {
  for (let second = 0; second < seconds; second += 1)
    await act(async () => {
      // Going second by second lets an answer set the next timer before the clock moves on; one
      // big jump would run the timers without the answers between them.
      jest.advanceTimersByTime(1000);
      await backEnd.settle();
    });
};

/** The app stands still in the background; what is overdue runs when it comes back. */
const spendInTheOtherApp = (seconds: number) =>
  act(async () => {
    // Setting the system time moves the date without running a timer. The ten seconds after it
    // then run the overdue ones, which find that much more time gone: 60 seconds away make 70 in
    // all.
    jest.setSystemTime(Date.now() + seconds * 1000);
    jest.advanceTimersByTime(10_000);
    await backEnd.settle();
  });

/**
 * When this returns, one question has already been asked, so the counts of polls in the tests
 * start from 1.
 */
const ask = async (options: Partial<Parameters<typeof useNafathAuth>[0]> = {}) => {
  const { result, unmount } = await renderHook(useNafathAuth, { ...approval, ...options });
  await act(backEnd.settle);
  return { result, unmount };
};

/**
 * Leaves out the POST that asks for the approval.
 */
const countPolls = async () =>
  (await backEnd.getCalls(PATH)).filter(({ method }) => method === 'GET').length;

test('what the person approves in the other app is known here at the next question', async () => {
  const onSuccessCallback = jest.fn();
  const { result } = await ask({ onSuccessCallback });
  // The first call is the POST; the question that follows it on the same path is not looked at
  // here.
  const [request] = await backEnd.getCalls(PATH);
  expect(request?.body).toEqual({
    action: 'nafath',
    channel: 'Tavro RUX Portal',
    id: CUSTOMER,
    characteristic: [
      { name: 'sourceTransactionId', value: expect.stringMatching(/^[\da-f-]{36}$/) },
      { name: 'service', value: 'IssueNewMobileIndividual' },
    ],
  });
  expect(result()).toMatchObject({
    nafathStatus: 'in_progress',
    nafathNumber: expect.any(Number),
    minutesAndSeconds: '03:00',
  });
  // The first question has been answered by now, so the approval can only be learned from the
  // second, which comes at the third second.
  await backEnd.tell('approvals', { idNumber: CUSTOMER, isGiven: true });
  await pass(2);
  expect(result()).toMatchObject({ nafathStatus: 'in_progress', minutesAndSeconds: '02:58' });
  await pass(1);
  expect(result()).toMatchObject({
    nafathStatus: 'success',
    nafathAuthData: { iamToken: expect.any(String), iamTransactionId: expect.any(String) },
    descriptionMessage: { text: 'nafath.response.success', isSuccess: true },
  });
  // 200 seconds are more than the three minutes of the countdown, so this also shows that a
  // success neither expires nor is asked about again.
  await pass(200);
  expect(onSuccessCallback).toHaveBeenCalledTimes(1);
  expect(await countPolls()).toBe(2);
});

test('a refusal ends it, and another approval can be asked for', async () => {
  const { result } = await ask();
  await backEnd.tell('approvals', { idNumber: CUSTOMER, isGiven: false });
  await pass(3);
  expect(result()).toMatchObject({ nafathStatus: 'auth_failed', requestStatus: 'error' });
  expect(result().nafathAuthData).toBeUndefined();
  // Long enough for several more questions; the count stays at the two asked before the refusal
  // was known.
  await pass(20);
  expect(await countPolls()).toBe(2);

  // Trying again starts a new approval with the full three minutes, and the old refusal no longer
  // shows.
  await act(async () => {
    result().onTryAgain();
    await backEnd.settle();
  });
  expect(result()).toMatchObject({
    nafathStatus: 'in_progress',
    minutesAndSeconds: '03:00',
    numberOfCalls: 3,
  });
});

test('without an answer it runs out, through failures of the server too', async () => {
  const { result } = await ask();
  // Told after ask, so the first question was still answered well and only the later ones meet the
  // 500.
  await backEnd.tell('faults', { path: PATH, method: 'GET', status: 500 });
  // 180 seconds use up the 03:00 exactly. At 00:00 the approval is still in progress, and it
  // expires one second later.
  await pass(180);
  expect(result()).toMatchObject({ nafathStatus: 'in_progress', minutesAndSeconds: '00:00' });
  await pass(1);
  expect(result().nafathStatus).toBe('expired');
  // How many questions were asked doesn't matter here, only that none is added after the expiry.
  const polls = await countPolls();
  await pass(20);
  expect(await countPolls()).toBe(polls);
});

test('nobody is asked any more once the screen has gone', async () => {
  const { unmount } = await ask();
  await unmount();
  await pass(20);
  // The one question is that of ask; unmounting has to stop the next.
  expect(await countPolls()).toBe(1);
});

// 400 seconds are well past the 180 allowed. The last two cases differ only in the approval, so
// the hook has to ask once more before it may call the time over.
test.each([
  ['a minute', 60, true, 'success'],
  ['longer than the time to approve, having approved', 400, true, 'success'],
  ['longer than the time to approve, for nothing', 400, false, 'expired'],
])('who was in the other app for %s finds the truth', async (_, seconds, isGiven, status) => {
  const { result } = await ask();
  // Told before the time jumps, as the person approves while this app stands still.
  if (isGiven) await backEnd.tell('approvals', { idNumber: CUSTOMER, isGiven });
  await spendInTheOtherApp(seconds);
  expect(result().nafathStatus).toBe(status);
});

// The header counts in whole seconds, so 2.5 becomes 2. Zero, a negative number and a word are no
// usable wait and give 10.
test.each([
  ['5', 5],
  ['2.5', 2],
  ['0', 10],
  ['-3', 10],
  ['soon', 10],
])('after "retry-after: %s" the next question comes %i seconds later', async (header, seconds) => {
  // Told before ask, because the header has to be on the answer to the very first question.
  await backEnd.tell('faults', {
    path: PATH,
    method: 'GET',
    headers: { 'retry-after': header },
  });
  await ask();
  // One second early there must still be a single question; the pair of checks pins the wait to
  // the exact second.
  await pass(seconds - 1);
  expect(await countPolls()).toBe(1);
  await pass(1);
  expect(await countPolls()).toBe(2);
});

// The empty fault leaves the sandbox to answer for the order NONE by itself; the second case
// replaces that answer with a 500. The two have to end in different statuses.
test.each([
  ['that waits for none', {}, 'auth_request_order_error'],
  ['on a bad day', { status: 500, body: {} }, 'auth_request_failed'],
])('an approval for an order %s is told apart', async (_, fault, status) => {
  await backEnd.tell('faults', { path: PATH, method: 'POST', ...fault });
  const onErrorInitiatingNafath = jest.fn();
  const { result } = await ask({ deliverOrderId: 'NONE', onErrorInitiatingNafath });
  expect(result().nafathStatus).toBe(status);
  expect(onErrorInitiatingNafath).toHaveBeenCalledTimes(1);
});

test('a purchase gets its approval, at the second try if need be', async () => {
  // The first update of the basket resolves to undefined, which counts as a failure; later ones
  // get their value further down.
  const updateBasketIamAuthentication = jest.fn().mockResolvedValueOnce(undefined);
  const submitStep = jest.fn();
  // The casts let the contexts carry only the few members this test supplies.
  const Providers = ({ children }: { children: ReactNode }) => (
    <CheckoutManagerProvider value={{ submitStep } as unknown as CheckoutManager}>
      <CheckoutBasketProvider
        value={
          {
            basket: createEmptyBasket(),
            updateBasketIamAuthentication,
          } as unknown as ShopBasketOperations
        }
      >
        {children}
      </CheckoutBasketProvider>
    </CheckoutManagerProvider>
  );
  const { result } = await renderHook(useNafathAuthOnCheckout, approval, Providers);
  await act(backEnd.settle);
  const [onSuccess, onError] = [jest.fn(), jest.fn()];
  const submit = () => act(() => result().handleSubmitStep({ onSuccess, onError }));
  // Nothing is approved yet, so this submit ends in onError without touching the basket.
  await submit();
  expect(updateBasketIamAuthentication).not.toHaveBeenCalled();

  await backEnd.tell('approvals', { idNumber: CUSTOMER, isGiven: true });
  await pass(3);
  await submit();
  // One error comes from the submit before the approval and one from the basket update that gave
  // nothing.
  expect(onError).toHaveBeenCalledTimes(2);
  expect(submitStep).not.toHaveBeenCalled();
  // The failed update doesn't cost the approval, so the next submit can use the same token.
  expect(result().nafathStatus).toBe('success');

  updateBasketIamAuthentication.mockResolvedValue({});
  await submit();
  const { iamToken, iamTransactionId } = result().nafathAuthData ?? {};
  expect(updateBasketIamAuthentication).toHaveBeenLastCalledWith(iamToken, iamTransactionId);
  expect(submitStep).toHaveBeenCalledWith({
    id: 'iam_authentication',
    payload: { iamAppToken: iamToken },
  });
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

// A swap decides before any number does: the first case has a foreign operator and still gets the
// service for a new SIM. Likewise a new number wins over its operator.
test.each<[string, Partial<BasketProduct>, Partial<NumberToSelect> | undefined, string]>([
  ['a new SIM for a line', { isSimSwap: true }, { operator: 'RABT' }, 'IssueNewSimIndividual'],
  ['a new eSIM for a line', { isESimSwap: true }, undefined, 'IssueNewSimIndividual'],
  ['a new number', {}, { isNewNumber: true, operator: 'RABT' }, 'IssueNewMobileIndividual'],
  ['no number yet', {}, undefined, 'IssueNewMobileIndividual'],
  ['a number of the own brand', {}, { operator: 'A', isVEK: true }, 'IssueNewSimIndividual'],
  ['any other number', {}, { operator: 'RABT' }, 'TransferMobileOwnershipBetweenNetworks'],
])('a purchase with %s is approved as what it is', (_, product, number, serviceName) => {
  const basket = { basketItems: [{ product }] } as unknown as ClientBasket;
  const summary = number && {
    numberSelectionDetails: { selectedNumbers: [number as NumberToSelect] },
  };
  expect(
    getNafathServiceNameForPurchase(basket, summary satisfies CheckoutSummary | undefined),
  ).toBe(serviceName);
});

// The donor is compared by exact spelling, so alcorvel in small letters counts as another
// operator. It matters only for MNP_PORTIN, as the cases of SIMSWAP and TOO show.
test.each([
  ['MNP_PORTIN', 'ALCORVEL', 'IssueNewSimIndividual'],
  ['MNP_PORTIN', undefined, 'IssueNewSimIndividual'],
  ['SIMSWAP', 'RABT', 'IssueNewSimIndividual'],
  ['MNP_PORTIN', 'alcorvel', 'TransferMobileOwnershipBetweenNetworks'],
  ['TOO', 'ALCORVEL', 'IssueNewMobileIndividual'],
  [undefined, undefined, 'IssueNewMobileIndividual'],
])('an order of type %s from %s is approved as %s', (orderType, donor, serviceName) => {
  expect(resolveNafathServiceName(orderType, donor)).toBe(serviceName);
});
