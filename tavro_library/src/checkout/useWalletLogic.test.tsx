import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { notePlanChange } from '../foundation/holders/planChanges';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useWalletLogic } from './useWalletLogic';

const backEnd = startBackEnd(startSandbox);
beforeEach(() => signIn(backEnd, '966500000001'));
afterEach(signOut);

const WALLET = { id: 'WAL-1001', currency: 'SAR', availableAmount: 145.75, creditAmount: 0 };

async function open(options: Parameters<typeof useWalletLogic>[0] = {}) {
  const screen = await renderHook(useWalletLogic, options, SessionProvider);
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

test('is right again once something was paid from it', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });
  const { result } = await open();
  const buckets = [{ id: 'WAL-1001', unit: 'SAR', availableAmount: 45.75 }];
  await backEnd.tell('faults', { path: 'buckets', body: { buckets }, times: 1 });
  await act(async () => notePlanChange());
  await act(async () => jest.advanceTimersByTime(10_000));
  jest.useRealTimers();
  await act(backEnd.settle);
  expect(result().walletInfo?.availableAmount).toBe(45.75);
});

test('an account without a wallet is no error', async () => {
  await backEnd.tell('faults', { path: 'buckets', body: { buckets: [] } });
  expect((await open()).result()).toMatchObject({ walletInfo: undefined, hasError: false });
});

test('a wallet that can not be read is no other one', async () => {
  const buckets = [{ id: 'WAL-1001' }, { id: 'WAL-2', unit: 'SAR', availableAmount: 5 }];
  await backEnd.tell('faults', { path: 'buckets', body: { buckets } });
  expect((await open()).result()).toMatchObject({ walletInfo: undefined, hasError: true });
});

test('reads and reports nothing where there is no wallet to show', async () => {
  const onLoadingStart = jest.fn();
  await open({ disableWallet: true, onLoadingStart });
  expect(onLoadingStart).not.toHaveBeenCalled();
  expect(await backEnd.getCalls('buckets')).toEqual([]);
});
