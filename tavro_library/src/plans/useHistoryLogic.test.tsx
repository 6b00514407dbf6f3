/*
 * Runs the hook inside a real session provider against the sandbox back end, to see which sections
 * a signed-in customer gets and how the selection moves.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { HistoryCategoryEnum } from '../foundation/values/history';
import { useHistoryLogic } from './useHistoryLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

const { USAGE, TRANSACTIONS, PLANS, SIMCARDS } = HistoryCategoryEnum;

test.each([
  ['966500000001', [USAGE, TRANSACTIONS, PLANS]],
  ['966500000004', [TRANSACTIONS]],
])('%s can read the histories %j', async (msisdn, sections) => {
  // Comes before rendering, because the hook reads the role from the session to set its first
  // selection.
  await signIn(backEnd, msisdn);
  const { result } = await renderHook(
    useHistoryLogic,
    { translator: (key: string) => key },
    SessionProvider,
  );
  expect(result().categories.map(({ id }) => id)).toEqual(sections);

  const getSelected = () => result().categories.flatMap((each) => (each.isSelected ? each.id : []));
  expect(getSelected()).toEqual([sections[0]]);
  // The second change asks for a category that is not among the sections for either customer, so
  // the selection has to stay on the transactions.
  for (const category of [TRANSACTIONS, SIMCARDS])
    await act(async () => result().handleChangeCategory(category));
  expect(getSelected()).toEqual([TRANSACTIONS]);
});
