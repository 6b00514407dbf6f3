/*
 * Checks the form rules of the personal data step and the two checkout hooks that send its data.
 * The schemas are called directly, while the hooks are rendered inside the session, checkout and
 * basket providers against a sandbox back end. Basket writes and step submission are mocks, so a
 * test decides whether a write succeeds and then looks at which callbacks ran. Loads go through
 * the back end, where a test can plant a fault before it renders the hook.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import type { ShopBasketOperations } from '../../catalogue/shopBasketOperations';
import {
  CheckoutBasketProvider,
  type CheckoutManager,
  CheckoutManagerProvider,
} from '../../checkout/checkoutContexts';
import type { CheckoutSummary, IdentityDetails } from '../../checkout/checkoutSummary';
import { SessionProvider } from '../../foundation/session/SessionProvider';
import { startBackEnd } from '../../foundation/testing/backEnd';
import { renderHook } from '../../foundation/testing/renderHook';
import {
  getPersonalDataEsimSwapInitialValues,
  getPersonalDataEsimSwapValidationSchema,
  getPersonalDataValidationSchema,
} from './personalDataForm';
import { useCheckoutEsimRegistration } from './useCheckoutEsimRegistration';
import { useCheckoutPersonalData } from './useCheckoutPersonalData';

const backEnd = startBackEnd(startSandbox);
const NATIONALITIES = 'content/nationalities';

/**
 * Passes the full address schema as it stands, even with its empty email, so each case below
 * changes one field and tests only that rule.
 */
const complete = {
  nationality: '224',
  emailAddress: '',
  city: 'Riyadh',
  district: 'Olaya',
  streetName: 'King Fahd Road',
  buildingNumber: '1234',
  zipCode: '12345',
  additionalNumber: '4321',
  unitNumber: '1111',
};

// A building number of 3 or 5 digits fails where the 4 of "1234" pass, so the length is exact. A
// city of blanks is trimmed to nothing and then counts as not given, and digits of another script
// are refused although there are four of them.
test.each([
  [{}, true],
  [{ emailAddress: 'noura@example.com' }, true],
  [{ emailAddress: 'noura' }, false],
  [{ nationality: '' }, false],
  [{ city: '  ' }, false],
  [{ buildingNumber: '123' }, false],
  [{ buildingNumber: '12345' }, false],
  [{ zipCode: '1234' }, false],
  [{ unitNumber: '١١١١' }, false],
])('an address with %j is taken: %s', async (changes, isValid) => {
  const form = { ...complete, ...changes };
  expect(await getPersonalDataValidationSchema().isValid(form)).toBe(isValid);
});

test('for a new eSIM only who is abroad has to give an email', async () => {
  // The form differs from the empty one only in its nationality, so the email alone decides
  // between the two schema results below.
  const form = getPersonalDataEsimSwapInitialValues({ isSaudiNational: true });
  expect(form.nationality).toBe('113');
  expect(await getPersonalDataEsimSwapValidationSchema(false).isValid(form)).toBe(true);
  expect(await getPersonalDataEsimSwapValidationSchema(true).isValid(form)).toBe(false);
  expect(getPersonalDataEsimSwapInitialValues({ isSaudiNational: false }).nationality).toBe('');
});

const submitStep = jest.fn();
const updatePersonalData = jest.fn();
const callbacks = { proceedCallback: jest.fn(), onErrorCallback: jest.fn() };
// Clearing forgets the recorded calls but not the implementations, so the successful write is set
// again here as the default that a single test overrides once.
beforeEach(() => {
  jest.clearAllMocks();
  updatePersonalData.mockResolvedValue(true);
});

/** The identity was checked together with the contact number, in one step. */
const summary: CheckoutSummary = {
  identityIdValidationDetails: { customerId: '2123456789', customerIdType: '2' } as IdentityDetails,
  contactOtpDetails: { phoneNumber: '966512345678' },
};
/**
 * The casts let the contexts hold only the members that these tests need; a hook that starts to
 * read another one finds it undefined here.
 */
const Providers = ({ children }: { children: ReactNode }) => (
  <SessionProvider>
    <CheckoutManagerProvider value={{ summary, submitStep } as unknown as CheckoutManager}>
      <CheckoutBasketProvider
        value={{ basket: { id: '' }, updatePersonalData } as unknown as ShopBasketOperations}
      >
        {children}
      </CheckoutBasketProvider>
    </CheckoutManagerProvider>
  </SessionProvider>
);

/**
 * Settling the back end inside act lets the loads begun on mounting finish, so that a test starts
 * from their result and not from a loading state.
 */
const openForm = async (isSaudiNational = false) => {
  const options = { ...callbacks, formValues: complete, isEsimSwap: false, isSaudiNational };
  const { result } = await renderHook(useCheckoutPersonalData, options, Providers);
  await act(backEnd.settle);
  return result;
};

test('the data go into the order with who was checked, and then the step is done', async () => {
  const result = await openForm();
  // Holds for one write only: the first submit is refused and must not complete the step, and the
  // second falls back to the default and goes through.
  updatePersonalData.mockResolvedValueOnce(false);
  await act(() => result().onSubmitForm());
  expect(callbacks.onErrorCallback).toHaveBeenCalledTimes(1);
  expect(submitStep).not.toHaveBeenCalled();

  await act(() => result().onSubmitForm());
  const personalData = {
    ...complete,
    idNumber: '2123456789',
    idNumberType: '2',
    phoneNumber: '966512345678',
    phoneNumberIndicative: '',
    region: '',
  };
  // The phone number is the one of the contact code, since the summary has no service
  // configuration that would come before it.
  expect(updatePersonalData).toHaveBeenLastCalledWith(personalData, false);
  expect(submitStep).toHaveBeenCalledWith({ id: 'personal_data', payload: { personalData } });
  expect(callbacks.proceedCallback).toHaveBeenCalledTimes(1);
});

test('nationalities are there to choose from, at the second try if need be', async () => {
  // The fault is used up by the first load, so the second try gets the real list.
  await backEnd.tell('faults', { path: NATIONALITIES, status: 500, times: 1 });
  const result = await openForm();
  expect(result().hasError).toBe(true);
  await act(async () => result().tryAgain());
  await act(backEnd.settle);
  expect(result().hasError).toBe(false);
  expect(result().dropdownOptions.nationality).toContainEqual(
    expect.objectContaining({ id: '113', name: 'Saudi Arabia' }),
  );
});

test('who is Saudi has none to choose from', async () => {
  await openForm(true);
  // Not even a request goes out, which an empty list of options alone would not prove.
  expect(await backEnd.getCalls(NATIONALITIES)).toEqual([]);
});

test('the first checkout reads document and nationality from the id number', async () => {
  // The first write rejects instead of giving false; the hook has to report both in the same way,
  // through the error callback.
  const updateBasketPersonalData = jest.fn().mockRejectedValueOnce(new Error());
  const options = {
    ...callbacks,
    language: 'en',
    formValues: { idNumber: '1023456789', idNumberType: '' },
    shoppingCartId: 'CART',
    updateBasket: jest.fn(),
    updateBasketPersonalData,
    areAddressValuesValid: true,
  };
  await backEnd.tell('faults', { path: 'shopping-carts/CART', body: { id: 'CART' } });
  const { result } = await renderHook(useCheckoutEsimRegistration, options, Providers);
  await act(backEnd.settle);
  // The form leaves the type empty, so "1" can only come from the id number. As the type is known,
  // its dropdown stays hidden although the number has its full 10 characters.
  expect(result()).toMatchObject({
    idType: '1',
    forcedNationality: '113',
    shouldShowIdTypeDropdown: false,
  });
  await act(() => result().onSubmitForm());
  expect(callbacks.proceedCallback).not.toHaveBeenCalled();
  expect(callbacks.onErrorCallback).toHaveBeenCalledTimes(1);

  updateBasketPersonalData.mockResolvedValue(true);
  await act(() => result().onSubmitForm());
  // What is written carries the type that was found, not the empty one of the form.
  expect(updateBasketPersonalData).toHaveBeenLastCalledWith({
    idNumber: '1023456789',
    idNumberType: '1',
  });
  expect(callbacks.proceedCallback).toHaveBeenCalledTimes(1);
});
