/*
 * Runs the rewards hook against the sandbox back end inside a real session provider, and checks
 * the ordering of invitations without any hook. The request counts show which of the two reads,
 * the list or the code, is repeated when the line changes or when one of them has failed.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { mapReferrals, useRewardsLogic } from './useRewardsLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

/**
 * Settling inside act lets the reads that the hook starts on mount finish before a test looks at
 * the result.
 */
const open = async () => {
  const screen = await renderHook(
    () => useRewardsLogic({ translator: (key) => key, language: 'ar' }),
    undefined,
    SessionProvider,
  );
  await act(backEnd.settle);
  return screen;
};

test('tells the code and the invitations, and reads only these for another line', async () => {
  await signIn(backEnd, '966500000001');
  const rewards = await open();
  expect(rewards.result().mgmCode?.referralCode).toMatch(/^\w{6}$/);
  const [invite] = rewards.result().categories;
  expect(invite?.content).toMatchObject([
    { referralStatus: 'Activated', referrerRewardMessage: '300 نقطة' },
    { referralStatus: 'Available', refereeRewardMessage: '5 جيجابايت' },
  ]);

  // The first count takes in both reads, the second the code alone. From [2, 1] to [3, 1] means
  // that another line has its list read while the code is kept.
  const count = async () => [
    (await backEnd.getCalls('/referral')).length,
    (await backEnd.getCalls('/referral/')).length,
  ];
  expect(await count()).toEqual([2, 1]);
  await act(async () => selectAccountOrSubscription('SUB-0002'));
  await act(backEnd.settle);
  expect(await count()).toEqual([3, 1]);
});

test.each([
  ['a failure', { status: 500 }],
  ['an answer without a code', { body: {} }],
])('after %s each part is read again on its own', async (_, fault) => {
  // With times set to 1 the fault is used up by the first read of the code, so the read asked for
  // below succeeds.
  await backEnd.tell('faults', { path: '/referral/', ...fault, times: 1 });
  await signIn(backEnd, '966500000001');
  const rewards = await open();
  expect(rewards.result()).toMatchObject({
    mgmCode: undefined,
    mgmStatus: { hasError: true },
    rewardStatus: { hasError: false },
  });
  await act(async () => rewards.result().getMgmCode());
  await act(backEnd.settle);
  // All three flags false is how success shows, since toFlags has no flag for it.
  expect(rewards.result().mgmStatus).toEqual({
    hasError: false,
    isLoading: false,
    isWaiting: false,
  });
});

// The error flag here comes from a fixed status for the signed-out state, not from a failed
// request.
test('asks for nothing while nobody is signed in', async () => {
  expect((await open()).result()).toMatchObject({
    categories: [],
    rewardStatus: { hasError: true },
  });
  expect(await backEnd.getCalls('/referral')).toEqual([]);
});

test('invitations that have brought their rewards come first, otherwise in their order', () => {
  const referrals = ['Available', 'Activated', 'Other', 'Activated'].map((status, index) => ({
    status,
    phoneNumber: String(index),
  }));
  expect(mapReferrals(referrals).map(({ msisdn }) => msisdn)).toEqual(['1', '3', '0', '2']);
});
