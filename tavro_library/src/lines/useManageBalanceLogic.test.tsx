/*
 * Runs the balance hook against a sandbox back end. Each test signs a number in through open(),
 * which renders the hook and waits for its first loads, and then presses switches as a screen
 * would. Faults and the clock of the sandbox are set with backEnd.tell, and the requests it has
 * received are counted to show what was really sent. An order takes effect only after the clock
 * has moved on, so tests that need its result forward the clock before they reload.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { getSession, setSession } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { ManageBalanceOptionsId } from '../foundation/values/accounts';
import { useManageBalanceLogic } from './useManageBalanceLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

const ADMIN = '966500000001';
const USER = '966500000002';
const { ACCOUNT_BALANCE, PAYG_LOCAL, PAYG_ROAMING } = ManageBalanceOptionsId;

async function open(msisdn = ADMIN) {
  await signIn(backEnd, msisdn);
  const screen = await renderHook(useManageBalanceLogic, {}, SessionProvider);
  // Both the options and the orders load after the first render; read earlier, the list would
  // still be empty.
  await act(backEnd.settle);
  // Reads result() at each call, so it shows the latest render and not the one that open() saw.
  const getSwitches = () =>
    screen.result().availableOptions.map(({ id, isActive }) => [id, isActive]);
  const findOption = (id: ManageBalanceOptionsId) =>
    screen.result().availableOptions.find((option) => option.id === id);
  const selectLine = async (line: string) => {
    await act(async () => screen.result().changeSelectedMsisdn(line));
    await act(backEnd.settle);
  };
  // Hands the feedback's own dismissAction back to the hook. After a success that is the reload,
  // so the second act waits for the lists to be read again.
  const closeFeedback = async () => {
    const { closeFeedback: close, actionFeedback } = screen.result();
    await act(async () => close(actionFeedback?.dismissAction));
    await act(backEnd.settle);
  };
  return { ...screen, getSwitches, findOption, selectLine, closeFeedback };
}

test('shows an admin what each line may use, and asks for the orders of a line only once', async () => {
  const { getSwitches, selectLine } = await open();
  // The same pair is expected for both lines; the user's line has the account's balance in front
  // of it.
  const own = [
    [PAYG_LOCAL, true],
    [PAYG_ROAMING, false],
  ];
  expect(getSwitches()).toEqual(own);
  await selectLine(USER);
  expect(getSwitches()).toEqual([[ACCOUNT_BALANCE, true], ...own]);
  await selectLine(ADMIN);
  expect(getSwitches()).toEqual(own);
  // Three selections, ADMIN, USER and ADMIN again, but two requests: the orders found for the
  // first line are remembered when it is selected again.
  expect(await backEnd.getCalls('shopping-carts')).toHaveLength(2);
});

test('shows other users nothing, without an error', async () => {
  const { result } = await open(USER);
  expect(result()).toMatchObject({ availableOptions: [], hasError: false });
});

test('a balance is switched by an order, which the list then knows', async () => {
  const { result, findOption, closeFeedback } = await open();
  const toggle = () => result().onToggleClick(PAYG_ROAMING);
  // Both presses come from the same render, where nothing is in progress yet. The hook itself has
  // to hold the second one back, and a single PATCH shows that it does.
  await act(() => Promise.all([toggle(), toggle()]));
  const isChange = ({ method }: { method: string }) => method === 'PATCH';
  expect((await backEnd.getCalls('buckets')).filter(isChange)).toHaveLength(1);
  expect(result().actionFeedback).toMatchObject({ type: 'success' });
  // The orders were loaded before the press and are not read again until the feedback is closed,
  // hence no order yet.
  expect(findOption(PAYG_ROAMING)).toMatchObject({ status: 'success', hasOrderInProgress: false });

  await closeFeedback();
  expect(result().actionFeedback).toBeUndefined();
  // The reload has dropped the local success and found the order. The balance itself is still off,
  // as the order hasn't been carried out.
  expect(findOption(PAYG_ROAMING)).toMatchObject({
    status: 'waiting',
    isActive: false,
    hasOrderInProgress: true,
  });

  // Moves the sandbox past the time the order takes; the reload then finds the balance on and the
  // order gone.
  await backEnd.tell('clock', { forward: 60 });
  await act(async () => result().reload());
  await act(backEnd.settle);
  expect(findOption(PAYG_ROAMING)).toMatchObject({ isActive: true, hasOrderInProgress: false });
});

test("takes the account's balance from a line, and gives it back", async () => {
  const { result, selectLine, findOption, closeFeedback } = await open();
  await selectLine(USER);
  // The balance starts switched on, so the first round takes it away and the second gives it back.
  // The clock moves before the feedback is closed, because closing reloads the list and would
  // otherwise find the order still open.
  for (const isActive of [false, true]) {
    await act(() => result().onToggleClick(ACCOUNT_BALANCE));
    await backEnd.tell('clock', { forward: 60 });
    await closeFeedback();
    expect(findOption(ACCOUNT_BALANCE)?.isActive).toBe(isActive);
  }
});

// Both are refusals with status 400 and mark the switch as failed, but only the first code has a
// feedback of its own.
test.each([
  [{ errorCode: 'SUM-E012' }, 'error'],
  [{ errorCode: 'APIM-500' }, undefined],
])('the refusal %j gives the feedback %s', async (body, type) => {
  const { result, findOption, closeFeedback } = await open();
  await backEnd.tell('faults', { method: 'PATCH', path: 'buckets', status: 400, body });
  await act(() => result().onToggleClick(PAYG_LOCAL));
  expect(result().actionFeedback?.type).toBe(type);
  expect(findOption(PAYG_LOCAL)).toMatchObject({ status: 'error', isActive: true });
  // Without a feedback there is nothing to close, and the error stays on the switch.
  if (!type) return;
  await closeFeedback();
  expect(findOption(PAYG_LOCAL)?.status).toBe('waiting');
});

test('a balance is switched once, though the answer is lost', async () => {
  const { result } = await open();
  // The sandbox carries the change out and still answers 504, so the hook must find the new order
  // to call it a success.
  const lost = { method: 'PATCH', path: 'buckets', status: 504, isCarriedOut: true, times: 1 };
  await backEnd.tell('faults', lost);
  await act(() => result().onToggleClick(PAYG_ROAMING));
  expect(result().actionFeedback).toMatchObject({ type: 'success' });
});

test('an order that somebody else has placed before is not the own one', async () => {
  const { result, findOption } = await open();
  const other = await open();
  // In the first round the other screen switches roaming on, and 60 seconds complete that order.
  // In the second it switches roaming off again, and with 0 seconds that order stays open. The
  // first screen has not reloaded and still wants it on, so the open order it finds wants the
  // opposite.
  for (const seconds of [60, 0]) {
    await act(() => other.result().onToggleClick(PAYG_ROAMING));
    await backEnd.tell('clock', { forward: seconds });
    await other.closeFeedback();
  }
  // The own request fails once and leaves just the other screen's order to be found, which must
  // not count as success.
  await backEnd.tell('faults', { method: 'PATCH', path: 'buckets', status: 500, times: 1 });
  await act(() => result().onToggleClick(PAYG_ROAMING));
  expect(findOption(PAYG_ROAMING)?.status).toBe('error');
});

test('a balance is switched also while nobody can tell of its orders', async () => {
  const { result } = await open();
  // Set after open(), so only the question asked before the change fails, not the first load.
  await backEnd.tell('faults', { path: 'shopping-carts', status: 500 });
  await act(() => result().onToggleClick(PAYG_LOCAL));
  expect(result().actionFeedback).toMatchObject({ type: 'success' });
});

test('sends nothing without a token', async () => {
  const { result, findOption } = await open();
  await act(async () => setSession({ ...getSession(), requestsToken: { token: '', auth: '' } }));
  await act(() => result().onToggleClick(PAYG_LOCAL));
  expect(findOption(PAYG_LOCAL)?.status).toBe('error');
  expect((await backEnd.getCalls('buckets')).length).toBe(0);
});
