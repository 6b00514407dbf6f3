/*
 * Runs the wallet hook against a sandbox back end, where a fault told for the path 'buckets'
 * replaces or fails the answer to a read. Each test signs in first, opens the hook, and lets the
 * requests settle before it compares what the hook returns or counts the calls that arrived.
 */
import { act, type ComponentType, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import type { ShopBasketOperations } from '../catalogue/shopBasketOperations';
import { noteOrder } from '../foundation/holders/orderRecords';
import { notePlanChange } from '../foundation/holders/planChanges';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { CheckoutBasketProvider } from './checkoutContexts';
import { useWalletLogic } from './useWalletLogic';

const backEnd = startBackEnd(startSandbox);
beforeEach(() => signIn(backEnd, '966500000001'));
afterEach(signOut);

const WALLET = { id: 'WAL-1001', currency: 'SAR', availableAmount: 145.75, creditAmount: 0 };

async function open(
  options: Parameters<typeof useWalletLogic>[0] = {},
  Providers: ComponentType<{ children: ReactNode }> = SessionProvider,
) {
  const screen = await renderHook(useWalletLogic, options, Providers);
  // Lets the first read end, so a test starts from a settled result and not from the loading
  // state, in which walletInfo is absent anyway.
  await act(backEnd.settle);
  return screen;
}

test('reads the money of the account, and again after a failure', async () => {
  await backEnd.tell('faults', { path: 'buckets', status: 500, times: 1 });
  const { result } = await open();
  expect(result()).toMatchObject({ walletInfo: undefined, hasError: true });
  await act(async () => result().fetchWallet());
  await act(backEnd.settle);
  expect(result()).toMatchObject({ walletInfo: WALLET, hasError: false });
});

test('is right as soon as something was ordered, and once that is carried out', async () => {
  // Faked before the hook opens, so that the timers it sets can be moved on by hand. The
  // exceptions stay real to let promises and requests proceed while the clock stands still.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });
  const { result } = await open();
  // Each amount is served for one read and differs from the one before (145.75, then 45.75, then
  // 40), so seeing it proves that the event itself caused a new read.
  const change = async (availableAmount: number, happen: () => void) => {
    const buckets = [{ id: 'WAL-1001', unit: 'SAR', availableAmount }];
    await backEnd.tell('faults', { path: 'buckets', body: { buckets }, times: 1 });
    await act(async () => happen());
    await act(backEnd.settle);
    expect(result().walletInfo?.availableAmount).toBe(availableAmount);
  };
  await change(45.75, notePlanChange);
  // The second read comes from the delayed reload of useAfterPlanChanges; without moving the clock
  // it would not happen within the test.
  await change(40, () => jest.advanceTimersByTime(10_000));
  jest.useRealTimers();
});

test('stays as it was at the checkout that it has paid for, which leads on', async () => {
  // The hook reads nothing of the shop but basket.id, so the cast record is enough.
  const shop = { basket: { id: 'CART-1' } } as ShopBasketOperations;
  await open({}, ({ children }) => (
    <SessionProvider>
      <CheckoutBasketProvider value={shop}>{children}</CheckoutBasketProvider>
    </SessionProvider>
  ));
  // The id is that of the basket in the context, so isOrdered holds and the immediate reload is
  // skipped. The one call counted is the read made on opening.
  await act(async () => noteOrder('CART-1'));
  await act(backEnd.settle);
  expect(await backEnd.getCalls('buckets')).toHaveLength(1);
});

test('an account without a wallet is no error', async () => {
  await backEnd.tell('faults', { path: 'buckets', body: { buckets: [] } });
  expect((await open()).result()).toMatchObject({ walletInfo: undefined, hasError: false });
});

test('a wallet that can not be read is no other one', async () => {
  // The first bucket has no availableAmount, so the whole list is refused. If only the broken
  // entry were dropped, WAL-2 with its 5 would pass for the wallet.
  const buckets = [{ id: 'WAL-1001' }, { id: 'WAL-2', unit: 'SAR', availableAmount: 5 }];
  await backEnd.tell('faults', { path: 'buckets', body: { buckets } });
  expect((await open()).result()).toMatchObject({ walletInfo: undefined, hasError: true });
});

test('reads and reports nothing where there is no wallet to show', async () => {
  const onLoadingStart = jest.fn();
  // Without a selection no load begins, so isLoading has no start to report.
  await open({ disableWallet: true, onLoadingStart });
  expect(onLoadingStart).not.toHaveBeenCalled();
  expect(await backEnd.getCalls('buckets')).toEqual([]);
});
