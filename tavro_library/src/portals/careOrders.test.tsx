/*
 * Loses the answers to care orders on purpose, loads the page anew and checks that nothing is
 * ordered twice. Each page is a fresh copy of the library's modules, while the sandbox back end
 * and the storage behind getConfigs live on between pages. A test first sets faults, then orders
 * through a hook drawn on one page, and repeats the wish on another. What came of it is read from
 * the callbacks, the checkout status, the wallet, the submit calls and the list stored under
 * CARE_ORDERS.
 */
import { setImmediate } from 'node:timers/promises';
import { startSandbox } from '../../../sandbox/server';
import { getConfigs } from '../foundation/configuration/configs';
import { startBackEnd } from '../foundation/testing/backEnd';
import '../foundation/testing/renderHook';

const backEnd = startBackEnd(startSandbox);

const [NOURA, HUDA] = ['966500000001', '966500000010'];
const CREDIT = 'SRV1110009003';
const language = 'en';

/** A page that was loaded anew: of the one before it has only what that has stored. */
async function loadPage() {
  // Drops the module registry, so the imports below build new module state, such as an empty map
  // of account orders. React has to be imported after this too: the renderer and the library must
  // share one copy of it, or hooks fail.
  jest.resetModules();
  const { act, createElement } = await import('react');
  const { create } = await import('react-test-renderer');
  const library = await import('../index');
  const { actForCustomer } = await import('./testing/agents');
  const { fetchAccount } = await import('../foundation/calls/account');
  library.updateConfigs(getConfigs());

  let shown: { unmount: () => void } | undefined;
  /** Opens the customer, draws the hook, and waits until it is ready. */
  const open = async <Result,>(
    customer: string,
    useHook: () => Result,
    isReady: (result: Result) => boolean = () => true,
  ) => {
    // The screen of the customer before goes first, so it doesn't draw while the customer changes.
    // On the first call nothing is shown yet and this does nothing.
    await act(async () => shown?.unmount());
    await actForCustomer(backEnd, customer);
    const drawn: Result[] = [];
    // Each render adds what the hook returned, and result() reads the newest. Callers must call
    // result() again after an act, as an older result holds the handlers of an older render.
    const Screen = () => void drawn.push(useHook());
    const screen = createElement(library.SessionProvider, null, createElement(Screen));
    shown = await act(async () => create(screen));
    const result = () => drawn.at(-1) as Result;
    const until = async (condition: (now: Result) => boolean) => {
      // Each pass lets pending work run for one turn of the event loop and React apply it. The
      // loop has no limit of its own.
      while (!condition(result())) await act(() => setImmediate());
    };
    await until(isReady);
    return { result, until, act };
  };

  return {
    open,
    library,
    // Reads ACC-1001, which is the account of NOURA, whichever customer is open. So a credit for
    // HUDA must not show here.
    async getWallet() {
      const response = await fetchAccount('ACC-1001/buckets?type=wallet', () => true);
      const { buckets } = (response as { data: { buckets: { availableAmount: number }[] } }).data;
      return buckets[0]?.availableAmount ?? NaN;
    },
    async credit(customer: string, creditValue: string) {
      // Stays empty when neither callback is called, which is how an unclear order shows itself. A
      // success adds its isCredit.
      const told: unknown[] = [];
      const useForm = () =>
        library.useCreditAccount({
          language,
          goBack: () => {},
          handleSubmitError: () => void told.push('error'),
          handleSubmitSuccess: (isCredit) => void told.push(isCredit),
        });
      const { result } = await open(
        customer,
        useForm,
        (form) => form.creditAccountValues.creditType === CREDIT && !form.errorMessage,
      );
      // In an act of its own, so that the submit below is taken from a render that already has the
      // new value.
      await act(async () => result().handleChangeCreditFormValue('creditValue', creditValue));
      await act(async () => result().submitCreditAccountForm());
      return { told, errorMessage: result().errorMessage };
    },
  };
}

/** The answer to an order is lost, and so is that of the look for it. */
async function loseOrder(isCarriedOut: boolean) {
  // The order gets a 504, carried out or not, and the next read of a cart fails as well, so the
  // page can't find out which it was. With times at 1, later calls get through again.
  await backEnd.tell('faults', { path: 'submit', status: 504, isCarriedOut, times: 1 });
  await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/', status: 500, times: 1 });
}

// The last number is what the wallet gains over both pages. '25.0' is the same wish as the stored
// 25, so it stays at 25; '10' is another one, so it comes to 25 + 10 = 35.
test.each([
  ['the same is found, and not made again', '25.0', 25],
  ['another one follows it', '10', 35],
])(
  'after an adjustment that was unclear when the page was loaded anew, %s',
  async (_what, next, sum) => {
    const first = await loadPage();
    await loseOrder(true);
    expect((await first.credit(NOURA, '25')).told).toEqual([]);
    // The 25 is in the wallet already, although the page was told nothing, so it is taken off to
    // get the balance from before.
    const before = (await first.getWallet()) - 25;
    // Whose and what it was, and no more.
    expect(await getConfigs().localStorage.get('CARE_ORDERS')).toEqual([
      {
        account: 'adjust_wallet/ACC-1001',
        cartId: expect.any(String),
        wish: `${CREDIT}/25`,
        askedAt: expect.any(Number),
      },
    ]);

    const second = await loadPage();
    // The new page looks for the remembered cart first. That look fails once, so the order stays
    // unclear and nothing new may be made.
    await backEnd.tell('faults', { method: 'GET', path: 'shopping-carts/', status: 500, times: 1 });
    const unclear = await second.credit(NOURA, next);
    expect(unclear).toEqual({ told: [], errorMessage: 'An unexpected error has ocurred.' });
    // An unclear order holds up its own account only.
    expect((await second.credit(HUDA, '25')).told).toEqual([true]);
    // For '10' the success of the old order is told first and then that of the new one, hence two;
    // for '25.0' the old one is the answer.
    expect((await second.credit(NOURA, next)).told).toEqual(sum > 25 ? [true, true] : [true]);
    expect(await second.getWallet()).toBe(before + sum);

    // What the agent knows of is found out no more: the same is another one by now.
    const third = await loadPage();
    // The order is no longer stored, so the same value counts anew: 25 + 25 = 50 for the first
    // row, 35 + 10 = 45 for the second.
    expect((await third.credit(NOURA, next)).told).toEqual([true]);
    expect(await third.getWallet()).toBe(before + sum + Number(next));
  },
);

test('what one tab has given without an answer, another one doesn’t give again', async () => {
  // Two module copies over one storage stand for two tabs. The second gives 1 first, so it already
  // has a last order of its own and must still find the one that the first tab stored.
  const [first, second] = [await loadPage(), await loadPage()];
  expect((await second.credit(NOURA, '1')).told).toEqual([true]);
  await loseOrder(true);
  expect((await first.credit(NOURA, '25')).told).toEqual([]);
  const given = await first.getWallet();
  expect((await second.credit(NOURA, '25')).told).toEqual([true]);
  expect((await first.credit(NOURA, '25')).told).toEqual([true]);
  expect(await first.getWallet()).toBe(given);
});

type Page = Awaited<ReturnType<typeof loadPage>>;

/**
 * Deletion and checkout are drawn in one hook, so the checkout gets the basket that the deletion
 * holds. The plan must be in the basket before the checkout is reloaded. Returns the status it
 * ends with.
 */
async function endPlan({ library, open }: Page) {
  const useDeletion = () => {
    const deletion = library.useDeletePlanBasket({ language });
    const { basket } = deletion;
    return { ...deletion, checkout: library.useDeletePlanCheckout({ basket, language }) };
  };
  const { result, until, act } = await open(NOURA, useDeletion);
  const plan = { name: 'SRV1110002001', id: 'PRD-1001', isSubscriptionLevel: false };
  await act(() => result().addDeletePlanToBasket(plan));
  await act(() => result().checkout.reload());
  await until(({ checkout }) => ['Complete', 'Error'].includes(checkout.checkoutStatus));
  return result().checkout.checkoutStatus;
}

/**
 * The basket lives outside the hook: the callback replaces it, and the checkout gets the new one
 * at the next render. Offers must have arrived before the first can be chosen.
 */
async function compensate({ library, open }: Page) {
  let basket = library.createEmptyBasket();
  const useCompensation = () => ({
    ...library.useCareCompensationLogic({
      onBasketCreateCallback: (created) => void ({ basket } = created),
    }),
    checkout: library.useCheckoutManager({ basket, language }),
  });
  const { result, until, act } = await open(
    NOURA,
    useCompensation,
    ({ productOffersList }) => productOffersList.length > 0,
  );
  await act(async () => result().handleProductSelection(result().productOffersList[0]));
  await act(() => result().onContinue());
  await until(({ checkout }) => ['Complete', 'Error'].includes(checkout.status));
  return result().checkout.status;
}

test.each([
  ['the end of a plan', endPlan],
  ['a compensation', compensate],
])('%s that was unclear when the page was loaded anew is ordered once', async (_what, order) => {
  await backEnd.tell('faults', { path: 'validate', body: [{ id: 'payment', required: false }] });
  await loseOrder(false);
  expect(await order(await loadPage())).toBe('Error');

  // The cart id is known only from the submit call. With it the sandbox can show that very cart as
  // closed with a product order, which the second page has to find.
  const [submitted] = await backEnd.getCalls('submit');
  const { shoppingCartId: id } = submitted?.body as { shoppingCartId: string };
  const body = { id, status: 'CLOSED', productOrder: { id: 'ORD-1' }, cartItem: [] };
  await backEnd.tell('faults', { method: 'GET', path: `shopping-carts/${id}`, body });
  expect(await order(await loadPage())).toBe('Complete');
  // Still the one call of the first page: the second came to 'Complete' without submitting again.
  expect(await backEnd.getCalls('submit')).toHaveLength(1);
  // The agent knows of it: the same is another one by now.
  expect(await getConfigs().localStorage.get('CARE_ORDERS')).toEqual([]);
});
