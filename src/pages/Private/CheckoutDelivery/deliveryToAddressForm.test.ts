/*
 * Checks the rules of the delivery form without drawing it: which phone number it starts with,
 * when that number needs no code, and which values pass validation. The cases build on one valid
 * form made by a shared helper and change just what they are about.
 */
import type { DeliveryMethodOption } from 'tavro_library';
import {
  generateFormValidationSchema,
  getDeliveryToAddressInitialValues,
  getFullNumber,
  verifyNumber,
} from './deliveryToAddressForm';

const METHOD: DeliveryMethodOption = { id: 'STANDARD', name: 'To your door', price: {} };
const BUYER = { isUserAuthenticated: true, msisdn: '966500000001' };
const GUEST = { isUserAuthenticated: false, msisdn: '' };
/**
 * Starts from a signed-in buyer and a method without a known receiver; what a case gives replaces
 * these defaults.
 */
const start = (given: Partial<Parameters<typeof getDeliveryToAddressInitialValues>[0]> = {}) =>
  getDeliveryToAddressInitialValues({
    session: BUYER,
    userPhoneNumber: '',
    availableDeliveryMethods: [METHOD],
    ...given,
  });

test('the number to start with is the one submitted before, the known receiver, or the buyer', () => {
  const deliveryInformation = { phoneNumber: '966511111111', email: '' };
  const known = { availableDeliveryMethods: [{ ...METHOD, deliveryInformation }] };
  const submitted = { phoneNumber: '966522222222', contactName: 'Noura' };
  expect(start({ ...known, submitted })).toMatchObject(submitted);
  expect(getFullNumber(start({ ...known, submitted }))).toBe('966522222222');
  expect(start(known).phoneNumber).toBe('966511111111');
  expect(start().phoneNumber).toBe('966500000001');
  // A guest has no number in the session, so the one known to the checkout is used, exactly as it
  // was typed.
  expect(start({ session: GUEST, userPhoneNumber: '0533333333' }).phoneNumber).toBe('0533333333');
});

test("only the buyer's own number needs no code", () => {
  const known = { session: BUYER, userPhoneNumber: '966533333333' };
  // Joined, 966 and 500000001 give 966500000001, the buyer's msisdn. For a guest the comparison is
  // with userPhoneNumber instead, which is why 533333333 passes below once the session is the
  // guest's.
  const typed = { ...start(), phoneNumber: '500000001', phoneNumberIndicative: '966' };
  expect(verifyNumber(typed, known)).toBe(true);
  expect(verifyNumber({ ...typed, phoneNumber: '533333333' }, known)).toBe(false);
  expect(verifyNumber({ ...typed, phoneNumber: '533333333' }, { ...known, session: GUEST })).toBe(
    true,
  );
});

/**
 * Both checks are on here; rows that switch one off show that the same value then passes.
 */
const RULES = { validateSaudi: true, emailAddressEnabled: true };

test.each([
  [{}, true, RULES],
  [{ deliveryMethodId: '' }, false, RULES],
  [{ phoneNumber: '' }, false, RULES],
  [{ phoneNumber: '491701234567' }, false, RULES],
  [{ phoneNumber: '491701234567' }, true, { ...RULES, validateSaudi: false }],
  [{ emailAddress: 'noura@' }, false, RULES],
  [{ emailAddress: 'noura@' }, true, { ...RULES, emailAddressEnabled: false }],
])('%j can be sent: %s', (changes, isRight, rules) => {
  const schema = generateFormValidationSchema(rules);
  expect(schema.isValidSync({ ...start(), ...changes })).toBe(isRight);
});
