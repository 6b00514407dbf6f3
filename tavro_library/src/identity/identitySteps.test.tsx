/*
 * Tests the three generations of the identity step at two levels. The form schemas and starting
 * values are called directly, and the complete error maps of the schemas are compared. The hooks
 * run against a sandbox back end started for the whole file, whose calls are read back to see what
 * was sent and which can be told to fail or answer late. Mutable variables stand for the
 * checkout's state: `Providers` reads them on each render and `beforeEach` resets them, so a test
 * sets them before it renders or rerenders. The last test covers the address lookup.
 */
import { act, type ReactNode } from 'react';
import type { ObjectSchema, ValidationError } from 'yup';
import { startSandbox } from '../../../sandbox/server';
import type { ShopBasketOperations } from '../catalogue/shopBasketOperations';
import {
  CheckoutBasketProvider,
  type CheckoutManager,
  CheckoutManagerProvider,
} from '../checkout/checkoutContexts';
import type { CheckoutSummary } from '../checkout/checkoutSummary';
import { createShoppingCart } from '../foundation/calls/shoppingCart';
import { updateConfigs } from '../foundation/configuration/configs';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { getTodayIn } from '../foundation/helpers/calendars';
import { IDENTITY_VALIDATION_FORM_INITIAL_VALUES } from '../foundation/helpers/formValues';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { BasketTypeEnum } from '../foundation/values/basket';
import { CheckoutStepIdentifierEnum as Step } from '../foundation/values/checkout';
import {
  getIdentityValidationFormInitialValuesV3,
  getIdentityValidationFormSchema,
  getIdentityValidationFormSchemaV2,
  getIdentityValidationFormSchemaV3,
  IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V2,
  IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V3,
} from './identityForms';
import { useCheckoutIdentityValidation } from './useCheckoutIdentityValidation';
import { useCheckoutIdentityValidationV2 } from './useCheckoutIdentityValidationV2';
import { useCheckoutIdentityValidationV3 } from './useCheckoutIdentityValidationV3';
import { useNationalAddressLookup } from './useNationalAddressLookup';

const backEnd = startBackEnd(startSandbox);
const BOUGHT = '966512345678';

/**
 * `abortEarly: false` collects the errors of all fields into `inner`, so a test sees the complete
 * map of path to message, and {} for valid values.
 */
const findErrors = async (schema: ObjectSchema<object>, values: object) => {
  const toErrors = ({ inner }: ValidationError) =>
    Object.fromEntries(inner.map(({ path, message }) => [path, message]));
  return schema.validate(values, { abortEarly: false }).then(() => ({}), toErrors);
};

const contact = { phoneNumber: '587654321', phoneNumberIndicative: '966' };
const SAUDI = {
  ...IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V3,
  ...contact,
  idNumber: '1023456789',
  birthdateMonth: '8',
  birthdateYear: '1408',
};
const IQAMA = { ...SAUDI, idNumber: '2023456789', idNumberType: '2', birthdateYear: '1988' };
/**
 * Taken from the clock: the 'this month' case needs the running month of the running year, which a
 * fixed date would soon cease to be.
 */
const hijri = getTodayIn(true);

// Each row lists all the errors it expects. With no document type the calendar falls to Gregorian,
// which is why 1408 is refused in the row of no document.
test.each<[string, object, object]>([
  ['a national id', SAUDI, {}],
  ['an iqama', IQAMA, {}],
  [
    'the year of the other calendar',
    { ...SAUDI, birthdateYear: '1988' },
    { birthdateYear: 'Year must be in the past' },
  ],
  [
    'the same for an iqama',
    { ...IQAMA, birthdateYear: '1408' },
    { birthdateYear: 'Year must be in the past' },
  ],
  [
    'this month',
    { ...SAUDI, birthdateMonth: String(hijri.month), birthdateYear: String(hijri.year) },
    { birthdateMonth: 'Month must be in the past' },
  ],
  ['an empty number', { ...SAUDI, idNumber: '' }, { idNumber: 'ID number is required' }],
  [
    'a number of the other document',
    { ...SAUDI, idNumber: '2023456789' },
    { idNumber: 'Invalid ID number format' },
  ],
  [
    'a number of no document',
    { ...SAUDI, idNumber: '3023456789', idNumberType: '' },
    {
      idNumber: 'ID type is required',
      idNumberType: 'invalid',
      birthdateYear: 'Year must be in the past',
    },
  ],
  [
    'the number that is bought',
    { ...SAUDI, phoneNumber: '512345678' },
    { phoneNumber: 'CANT_USE_CONTACT_NUMBER' },
  ],
])('third form: %s', async (_what, values, errors) => {
  const schema = getIdentityValidationFormSchemaV3({
    purchasingMsisdn: BOUGHT,
    shouldValidatePurchasedMsisdn: true,
  });
  expect(await findErrors(schema, values)).toEqual(errors);
});

test('second form: the contact number is asked for only in its own step', async () => {
  // The contact fields stay empty. 'saudi' passes since this schema only wants the type to be
  // non-empty, and '08' shows that a leading zero is accepted.
  const values = {
    ...IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V2,
    idNumber: '1023456789',
    idNumberType: 'saudi',
    birthdateMonth: '08',
    birthdateYear: '1408',
    birthdateIsHijri: true,
  };
  const judge = (idValidated: boolean) =>
    findErrors(
      getIdentityValidationFormSchemaV2({ idValidated, shouldValidatePurchasedMsisdn: false }),
      values,
    );
  expect(await judge(false)).toEqual({});
  expect(await judge(true)).toEqual({ phoneNumber: 'invalid', phoneNumberIndicative: 'invalid' });
});

const WHOLE_DATE = { ...IDENTITY_VALIDATION_FORM_INITIAL_VALUES, idNumber: '1023456789' };

// The last column is the expected message, undefined for a valid date. 31-2-1988 would roll over
// to 2 March in `Date`, and 15-4-1988 read as Hijri gets no Gregorian day, so both end as 'invalid
// date'.
test.each<[string, string, boolean, string | undefined]>([
  ['a date', '15-4-1988', false, undefined],
  ['a Hijri date', '28-8-1408', true, undefined],
  ['a month that is none', '15-13-1988', false, 'invalidMonth'],
  ['half a date', '-4-1988', false, 'invalid'],
  ['a day that is none', '31-2-1988', false, 'invalid date'],
  ['a Hijri day that is none', '30-13-1408', true, 'invalidMonth'],
  ['a date to come', '1-1-2999', false, 'Date must be in the past'],
  ['a Gregorian date in the Hijri calendar', '15-4-1988', true, 'invalid date'],
])('first form: %s', async (_what, birthdate, birthdateIsHijri, error) => {
  const schema = getIdentityValidationFormSchema({
    idValidated: false,
    enableContactNumberValidation: true,
    isTvr2637Enabled: false,
  });
  const errors = await findErrors(schema, { ...WHOLE_DATE, birthdate, birthdateIsHijri });
  expect(errors).toEqual(error ? { birthdate: error } : {});
});

test('a locked iqama number brings its own type', () => {
  // The type is an empty string and not undefined, so the fallback must treat empty as missing.
  // `as never` spares the test the other details.
  const identityIdValidationDetails = { customerId: '2023456789', customerIdType: '' } as never;
  expect(
    getIdentityValidationFormInitialValuesV3({
      summary: { identityIdValidationDetails },
      shouldPrefillForm: true,
      phoneNumber: BOUGHT,
    }),
  ).toMatchObject({ idNumberType: '2', phoneNumber: '512345678', phoneNumberIndicative: '966' });
});

const submitStep = jest.fn(async () => {});
const onErrorCallback = jest.fn();
const forgetBuyer = jest.fn();
const NOBODY: CheckoutSummary = {};
/**
 * `Providers` reads these three at render time; a change made later shows only after a rerender.
 */
let summary = NOBODY;
let cartId = '';
let currentStepId = Step.IdentityIdValidation;
beforeEach(async () => {
  submitStep.mockClear();
  onErrorCallback.mockClear();
  forgetBuyer.mockClear();
  summary = NOBODY;
  currentStepId = Step.IdentityIdValidation;
  // Echoing the keys lets tests compare messages without real texts. The '15' completes a birth
  // date whose day isn't asked for, as in '1408-08-15'.
  updateConfigs({ translate: (key) => key, defaultBirthDayFor2Fa: '15' });
  const postData = { type: BasketTypeEnum.BASKET, cartItem: [] };
  cartId = (await requireAnswer(createShoppingCart({ postData, context: {} }))).id ?? '';
});

const Providers = ({ children }: { children: ReactNode }) => (
  <CheckoutManagerProvider
    value={
      {
        submitStep,
        forgetBuyer,
        summary,
        currentStep: { id: currentStepId },
      } as unknown as CheckoutManager
    }
  >
    <CheckoutBasketProvider value={{ basket: { id: cartId } } as ShopBasketOperations}>
      {children}
    </CheckoutBasketProvider>
  </CheckoutManagerProvider>
);

const getUsers = async () =>
  (await backEnd.getCalls('/user/')).map(({ body }) => (body as { user: object }).user);

test('third generation: identity and number are checked at once, and a refusal stands at its field', async () => {
  const setFormValue = jest.fn();
  const { result } = await renderHook(
    useCheckoutIdentityValidationV3,
    { idNumber: '', idNumberType: '1', setFormValue, onErrorCallback },
    Providers,
  );
  // No document starts with 3, so the change also empties the type, which was '1'.
  result().onChangeIdNumber('3');
  expect(setFormValue.mock.calls).toEqual([
    ['idNumber', '3'],
    ['idNumberType', ''],
  ]);

  // The sandbox refuses this birth year with COJ-E033, which belongs to the birth date and leaves
  // the ID number without a message.
  await act(() => result().validateCustomer({ ...SAUDI, birthdateYear: '1410' }));
  expect(result().customErrorMessage).toEqual({
    customerId: undefined,
    birthdate: 'checkout.steps.identityValidation.errors.COJ-E033',
  });
  // The fault lasts for one call. That the callback ran once in all shows that the refusal above
  // didn't trigger it, as that one was shown at its field.
  await backEnd.tell('faults', { path: 'user/validate', status: 500, times: 1 });
  await act(() => result().validateCustomer(SAUDI));
  expect(onErrorCallback).toHaveBeenCalledTimes(1);
  expect(submitStep).not.toHaveBeenCalled();

  // The same values now go through. Month '8' is padded to '08' with no day added, and the contact
  // number is joined to its calling code.
  await act(() => result().validateCustomer(SAUDI));
  expect((await getUsers()).at(-1)).toEqual({
    id: '1023456789',
    idType: '1',
    birthDate: '1408-08',
    contactNumber: '966587654321',
    type: 'customer',
  });
  expect(submitStep).toHaveBeenCalledWith({
    id: 'identity_id_validation',
    payload: expect.objectContaining({ birthdateIsHijri: true, phoneNumber: '966587654321' }),
  });
});

test('a check of somebody else whose answer was lost leaves nobody as the buyer', async () => {
  summary = { personalDataDetails: { personalData: { idNumber: SAUDI.idNumber } } };
  const { result } = await renderHook(
    useCheckoutIdentityValidationV3,
    { idNumber: '', idNumberType: '1', setFormValue: jest.fn(), onErrorCallback },
    Providers,
  );
  const check = async (idNumber: string, fault: object) => {
    forgetBuyer.mockClear();
    await backEnd.tell('faults', { path: 'user/validate', times: 1, ...fault });
    await act(() => result().validateCustomer({ ...SAUDI, idNumber }));
    return forgetBuyer.mock.calls.length;
  };
  // A 502 leaves open whether the server took the new person, so the old buyer can't be relied on.
  // With the same ID number either outcome leaves the same buyer.
  expect(await check('1089012345', { status: 502 })).toBe(1);
  expect(await check(SAUDI.idNumber, { status: 502 })).toBe(0);
  // They were refused, so the buyer is the one before.
  expect(await check('1089012345', { status: 400, body: { errorCode: 'COJ-E036' } })).toBe(0);
});

test('second generation: a person is the same in both calendars, and gives a number next', async () => {
  const { result, rerender } = await renderHook(
    useCheckoutIdentityValidationV2,
    { customerId: '1023456789', onErrorCallback },
    Providers,
  );
  await act(backEnd.settle);
  expect(result().customerIdTypeLabel).toBe('National ID');
  const values = { ...IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V2, ...SAUDI, ...contact };
  await act(() => result().validateCustomer({ ...values, birthdateIsHijri: true }));
  await act(() =>
    result().validateCustomer({ ...values, birthdateMonth: '4', birthdateYear: '1988' }),
  );
  // 15-4-1988 is 28-8-1408, yet both calls must carry day 15: only the month and year come from
  // the conversion, and the configured day is used in the Hijri date as well.
  const [inHijri, inGregorian] = await getUsers();
  expect(inHijri).toMatchObject({ birthDate: '1408-08-15' });
  expect(inGregorian).toEqual(inHijri);
  expect(submitStep).toHaveBeenCalledTimes(2);

  // In the next step the same call sends the phone number and submits under that step's id. The
  // rerender is needed for the hook to see the new step.
  currentStepId = Step.IdentityMsisdnValidation;
  await rerender({ customerId: '1023456789', onErrorCallback });
  await act(() => result().validateCustomer(values));
  expect((await getUsers()).at(-1)).toMatchObject({ phoneNumber: '966587654321' });
  expect(submitStep).toHaveBeenLastCalledWith(
    expect.objectContaining({ id: 'identity_msisdn_validation' }),
  );
});

// 15-4-1988 and 28-8-1408 are the same day. With the toggle on, its day is replaced by the
// configured 15; otherwise 28 is kept.
test.each([
  [false, '1408-08-28'],
  [true, '1408-08-15'],
])(
  'first generation: the birth date goes out as Hijri (without its day: %s)',
  async (isOn, sent) => {
    const flags = { ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr2637Enabled: isOn };
    const { result } = await renderHook(
      useCheckoutIdentityValidation,
      { submitStep, language: 'en', customerId: '1023456789', currentStepId },
      ({ children }) => (
        <FeatureTogglesContext value={flags}>
          <Providers>{children}</Providers>
        </FeatureTogglesContext>
      ),
    );
    await act(backEnd.settle);
    // Only the first check is refused, which is why two calls lead to a single submission below.
    await backEnd.tell('faults', {
      path: 'user/validate',
      status: 400,
      body: { errorCode: 'COJ-E037' },
      times: 1,
    });
    // `birthdateIsHijri` is the same for both dates, so the calendar has to be told from the text.
    const validate = (birthdate: string) =>
      act(() => result().validateCustomer(cartId, { ...WHOLE_DATE, birthdate }));
    await validate('15-4-1988');
    expect(result().errors).toMatchObject({ customerId: true, birthdate: true, msisdn: false });
    expect(result().hasGenericError).toBe(false);
    await validate('28-8-1408');
    const dates = (await getUsers()).map((user) => (user as { birthDate: string }).birthDate);
    expect(dates).toEqual([sent, sent]);
    expect(submitStep).toHaveBeenCalledTimes(1);
  },
);

test('the address of an earlier id number is not filled in', async () => {
  const handleAddressValues = jest.fn();
  const props = {
    language: 'en',
    selectedIdType: '1',
    birthdate: '15/04/1988',
    areAddressValuesValid: true,
    handleAddressValues,
  };
  const body = { address: [{ city: 'Early' }] };
  // Holds back the answer for the first ID number, so that the second number can be set before it
  // arrives.
  await backEnd.tell('faults', { path: '/address', delay: 200, times: 1, body });
  const { rerender } = await renderHook(useNationalAddressLookup, {
    ...props,
    idNumber: '1023456780',
  });
  // Waiting until the first request is out makes it take the single fault; otherwise the second
  // could get it.
  await act(() => backEnd.waitForCall('/address'));
  await rerender({ ...props, idNumber: '1023456789' });
  await act(backEnd.settle);
  // One call in all: the address in 'Early' is dropped and only that of the current number is
  // handed over.
  expect(handleAddressValues.mock.calls).toEqual([
    [expect.objectContaining({ buildingNumber: '2841', city: 'Riyadh' })],
  ]);
  const [call] = await backEnd.getCalls('/address');
  expect(call?.query).toContain('idType=NATIONAL_ID&birthDate=15-04-1988&language=E');
});
