/*
 * Tries the form rules by themselves, then drives the two transfer hooks against a sandbox back
 * end that keeps the calls it gets. Each hook test signs in before it renders, acts through the
 * hook's handlers, and reads the hook's state and the recorded calls. Faults told beforehand
 * decide how a submit ends.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import {
  getTOOValidationSchema,
  TOO_INITIAL_VALUES,
  type TOOFormValues,
} from './ownershipTransferForm';
import { useTransferOfOwnership } from './useTransferOfOwnership';
import { useTransferOwnershipEligibility } from './useTransferOwnershipEligibility';

const backEnd = startBackEnd(startSandbox);
const OWN = '966500000001';
afterEach(signOut);

/**
 * The type is the first digit when that is 1 or 2, and empty otherwise: 2123456789 gets type 2,
 * 3123456789 gets none. What is passed in "more" is spread last and so wins over the defaults.
 */
const owner = (idNumber: string, more: Partial<TOOFormValues> = {}): TOOFormValues => ({
  ...TOO_INITIAL_VALUES,
  idNumber,
  idNumberType: /^[12]/.test(idNumber) ? idNumber.slice(0, 1) : '',
  phoneNumber: '500000010',
  phoneNumberIndicative: '966',
  ...more,
});
const huda = owner('1089012345');
/**
 * This phone number goes with this ID: the same number next to the other ID is refused further
 * down.
 */
const amal = owner('2123456789', { phoneNumber: '500000009', nationality: '301' });

// The two rows for a resident differ in the nationality alone. The unknown document fails although
// its nationality is filled in, because 3123456789 gets no type, and the schema wants one and
// allows no number without it.
test.each<[string, TOOFormValues, boolean]>([
  ['a citizen', huda, true],
  ['a resident', amal, true],
  ['a resident without a nationality', { ...amal, nationality: '' }, false],
  ['a document that nobody knows', owner('3123456789', { nationality: '301' }), false],
  ['an id number that is too short', owner('108901234'), false],
  ['nobody to reach', { ...huda, phoneNumber: '' }, false],
])('a line can be offered to %s: %#', (_, values, isValid) => {
  expect(getTOOValidationSchema().isValidSync(values)).toBe(isValid);
});

async function openForm(formValues: TOOFormValues) {
  await signIn(backEnd, OWN);
  const onBasketCreateCallback = jest.fn();
  const hook = await renderHook(
    useTransferOfOwnership,
    { formValues, selectedNumber: OWN, language: 'en', onBasketCreateCallback },
    SessionProvider,
  );
  await hook.until(({ idTypeLabel, nationalities }) => Boolean(idTypeLabel && nationalities));
  return { ...hook, onBasketCreateCallback };
}

// The first form leaves the nationality empty, yet 113 and SA must reach the back end, so the hook
// has to supply them. The same country goes out in two codes: the ISO one to the validation, the
// numeric one to the eligibility check and the basket.
test.each([
  ['1', huda, '113', 'SA'],
  ['2', amal, '301', 'PK'],
])(
  'the new owner is checked, and then a basket offers them the line: document %s',
  async (idNumberType, form, nationality, isoCode) => {
    const { result, onBasketCreateCallback } = await openForm(form);
    expect(result().shouldShowNationalityDropdown).toBe(idNumberType === '2');
    await act(() => result().onSubmitForm(form));
    expect(result()).toMatchObject({ isEligibilityConfirmed: true, hasError: false });
    // Without a recorded call the default leaves the query undefined, so the comparison fails on
    // an empty object instead of the destructuring throwing.
    const [{ query } = {}] = await backEnd.getCalls('/validate');
    expect(Object.fromEntries(new URLSearchParams(query))).toEqual({
      type: 'validateMsisdn',
      id: form.idNumber,
      idType: idNumberType,
      nationality: isoCode,
    });
    const [{ body } = {}] = await backEnd.getCalls('eligibility');
    expect(body).toEqual({
      type: 'TOO',
      nationality,
      customerIdNumber: form.idNumber,
      customerIdType: idNumberType,
    });

    // The handler isn't awaited, so the test waits for the cart call and lets the rest settle
    // inside act before it looks at the callback.
    await act(async () => {
      result().onSubmitAlternativeNumber('966500000002', form);
      await backEnd.waitForCall('shopping-carts');
      await backEnd.settle();
    });
    const [basketData, managingService] = onBasketCreateCallback.mock.lastCall ?? [];
    expect(managingService).toBeUndefined();
    expect(basketData.basketFromServer.contactMedium[0].mediumCharacteristic).toMatchObject({
      recipientId: form.idNumber,
      country: nationality,
    });
  },
);

test('what speaks against the new owner is told', async () => {
  const { result } = await openForm(huda);
  await act(() => result().onSubmitForm({ ...huda, phoneNumber: '500000009' }));
  expect(result()).toMatchObject({
    hasError: true,
    errorMessage: 'manage.account.too.error.transfer.validation.failed',
  });
  // The failed validation ends the submit before eligibility is asked. This has to be checked
  // before the next submit, which does make that call.
  expect(await backEnd.getCalls('eligibility')).toEqual([]);

  await backEnd.tell('faults', { path: 'eligibility', status: 400, times: 1 });
  await act(() => result().onSubmitForm(huda));
  expect(result().errorMessage).toBe('manage.account.too.error.transfer.no.requirements');
  expect(result().isEligibilityConfirmed).toBe(false);

  // Nothing speaks against anybody where the back end fails.
  await backEnd.tell('faults', { path: '/validate', status: 500, times: 1 });
  await act(() => result().onSubmitForm(huda));
  expect(result()).toMatchObject({ hasError: true, errorMessage: '' });
});

const withOffers = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr7071Enabled: true }}>
    {children}
  </FeatureTogglesContext>
);
const RAKAN = '966500000041';

// An empty reason means that the transfer may go on. The last two rows share the toggle and differ
// in the line alone.
test.each([
  ['has no open order', OWN, undefined, undefined, ''],
  ['is being ported out', OWN, undefined, [{ state: 'OPEN.SCHEDULED' }], 'no.requirements'],
  ['is offered to nobody', OWN, withOffers, undefined, ''],
  ['is offered to somebody', RAKAN, withOffers, undefined, 'offered'],
])('a line that %s', async (_, selectedNumber, Providers, orders, reason) => {
  await signIn(backEnd, selectedNumber);
  if (orders) await backEnd.tell('faults', { path: 'orderType=', status: 200, body: orders });
  const { result } = await renderHook(
    useTransferOwnershipEligibility,
    {
      selectedNumber,
      language: 'en',
      shouldFetchCountries: false,
      onBasketCreateCallback: jest.fn(),
    },
    Providers,
  );
  const onConfirmed = jest.fn();
  await act(() => result().onConfirmTransferOfOwnership(onConfirmed));
  expect(onConfirmed).toHaveBeenCalledTimes(reason ? 0 : 1);
  expect(result()).toMatchObject({
    hasError: reason !== '',
    errorMessage: reason && `manage.account.too.error.transfer.${reason}`,
  });
  expect(await backEnd.getCalls('nationalities')).toEqual([]);
});
