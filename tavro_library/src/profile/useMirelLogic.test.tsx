/*
 * Tests the loyalty home against a sandbox back end: joining, waiting for the account, giving up
 * on one that doesn't appear, and failed looks. The hook takes its standing from two sources, the
 * account at the back end and a record of the request in local storage, and the tests set up
 * either one before or after opening the page. `open` signs in, renders and waits for the first
 * look to settle; `join` and `refresh` then act as the user would.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { getConfigs } from '../foundation/configuration/configs';
import { getMirelEnrollmentStorageKey } from '../foundation/helpers/mirelEnrollment';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useMirelLogic } from './useMirelLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

const MEMBER = '966500000001';
const OTHER = '966500000002';
const WITH_DATA_LINE = '966500000003';

/**
 * Null once the record has been deleted, and also when none was ever saved.
 */
const getRecord = (msisdn: string) =>
  getConfigs().localStorage.get(getMirelEnrollmentStorageKey(msisdn));

/** The number asked to join some seconds ago. */
const remember = (msisdn: string, seconds: number) =>
  getConfigs().localStorage.set(getMirelEnrollmentStorageKey(msisdn), {
    requestedAt: new Date(Date.now() - seconds * 1000).toISOString(),
  });

const open = async (msisdn: string, language = 'en') => {
  await signIn(backEnd, msisdn);
  const onErrorEnrollingCallback = jest.fn();
  const onErrorCallback = jest.fn();
  const screen = await renderHook(
    () => useMirelLogic({ language, onErrorEnrollingCallback, shouldFetchJoinData: true }),
    undefined,
    SessionProvider,
  );
  await act(backEnd.settle);
  return {
    ...screen,
    onErrorCallback,
    onErrorEnrollingCallback,
    // Waits for the whole joining, including the record that is saved on success.
    join: () => act(() => screen.result().onJoinMirelLoyalty({ onErrorCallback })),
    refresh: () => act(() => screen.result().onRefreshData()),
  };
};

/**
 * How somebody without an account or a request looks after the first look. toMatchObject compares
 * these fields only, so the points and the content may differ.
 */
const STRANGER = {
  isFirstLoading: false,
  hasMountError: false,
  isMirelEnrolled: false,
  isMirelNewComer: false,
  isMirelEnrollmentPending: false,
};

test('who joins waits for the account, and is greeted once when it is there', async () => {
  const home = await open(OTHER, 'ar');
  expect(home.result()).toMatchObject(STRANGER);
  expect(home.result().mirelCarouselData?.loyaltyItems?.[0]?.image?.renditions?.[0]?.path).toMatch(
    /^http/,
  );

  await home.join();
  const [joined] = (await backEnd.getCalls('loyaltyAccount')).filter(
    ({ method }) => method === 'POST',
  );
  // The page was opened in "ar", which is sent as "ARA".
  expect(joined?.body).toEqual({
    phoneNumber: OTHER,
    relatedEntity: [{ '@type': 'lang', id: 'ARA' }],
  });
  // The account isn't there yet, so the saved record is what keeps the request pending.
  await home.refresh();
  expect(home.result()).toMatchObject({ ...STRANGER, isMirelEnrollmentPending: true });

  // The back end moves on by 20 seconds, and the next look finds the account while the record is
  // still there. That pair makes a newcomer.
  await backEnd.tell('clock', { forward: 20 });
  await home.refresh();
  expect(home.result()).toMatchObject({
    isMirelEnrolled: true,
    isMirelNewComer: true,
    mirelPointsData: { balanceRewardPoints: '0' },
  });
  // With the record gone, a later visit has nothing to greet the member for.
  expect(await getRecord(OTHER)).toBeNull();
  expect(home.onErrorCallback).not.toHaveBeenCalled();
});

// The first case needs no fault, since the back end itself refuses this number. The second shows
// that a 200 isn't taken for acceptance.
test.each([
  ['refused', WITH_DATA_LINE, undefined],
  ['answered with anything but 204', OTHER, { status: 200, body: {} }],
  ['not answered', OTHER, { status: 504 }],
])('a request to join that is %s can be made again', async (_, msisdn, fault) => {
  const home = await open(msisdn);
  if (fault) await backEnd.tell('faults', { method: 'POST', path: 'loyaltyAccount', ...fault });
  await home.join();
  expect(home.onErrorCallback).toHaveBeenCalledTimes(1);
  expect(home.result()).toMatchObject(STRANGER);
  expect(await getRecord(msisdn)).toBeNull();
});

// A record of 16 seconds is too old to be pending. One from the future or with an unreadable time
// is given up in the same way, instead of blocking the button.
test.each([
  ['16 seconds ago', 16],
  ['in the future', -60],
  ['nobody knows when', NaN],
])(
  'an account that never appeared, asked for %s, is told of and can be asked for again',
  async (_, seconds) => {
    // toISOString throws for an invalid date, so the unreadable time is written directly.
    if (Number.isNaN(seconds))
      await getConfigs().localStorage.set(getMirelEnrollmentStorageKey(OTHER), {
        requestedAt: '?',
      });
    else await remember(OTHER, seconds);
    const home = await open(OTHER);
    expect(home.onErrorEnrollingCallback).toHaveBeenCalledTimes(1);
    expect(home.result()).toMatchObject(STRANGER);
    expect(await getRecord(OTHER)).toBeNull();
  },
);

test('a pending request that runs out while the page is open frees the button', async () => {
  await remember(OTHER, 1);
  const home = await open(OTHER);
  expect(home.result().isMirelEnrollmentPending).toBe(true);
  // Ages the record in storage in place of waiting: 1 second was pending, 20 seconds is not.
  await remember(OTHER, 20);
  await home.refresh();
  expect(home.result()).toMatchObject(STRANGER);
  expect(home.onErrorEnrollingCallback).toHaveBeenCalledTimes(1);
});

test('a member keeps the points when they can’t be read again', async () => {
  const home = await open(MEMBER);
  const known = { isMirelEnrolled: true, mirelPointsData: { balanceRewardPoints: '2450' } };
  expect(home.result()).toMatchObject({ ...known, isMirelNewComer: false });
  // Told after opening, so the fault hits the refresh, when the points are already known.
  await backEnd.tell('faults', { path: 'loyaltyAccount', status: 500, times: 1 });
  await home.refresh();
  expect(home.result()).toMatchObject({ ...known, hasMountError: false });
});

test('a first look that fails says so, until one succeeds', async () => {
  // The two faults are used up by the first look and the first refresh, so the second refresh
  // succeeds.
  await backEnd.tell('faults', { path: 'loyaltyAccount', status: 500, times: 2 });
  const home = await open(MEMBER);
  const failed = { ...STRANGER, hasMountError: true };
  expect(home.result()).toMatchObject(failed);
  await home.refresh();
  expect(home.result()).toMatchObject(failed);
  await home.refresh();
  expect(home.result()).toMatchObject({ hasMountError: false, isMirelEnrolled: true });
});
