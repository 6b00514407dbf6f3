/*
 * Checks which fields the delivery form shows, what it begins with and which values its validation
 * accepts, all as plain calls without rendering.
 */
import {
  DELIVERY_DETAILS_FORM_VALIDATION,
  getDeliveryDetailsFormFields,
  getDeliveryDetailsFormInitialValues,
} from './deliveryDetailsForm';

test('only the fields that are wanted are shown, in their order', () => {
  const list = (enableEmailAddress: boolean, showAgentReferralCode: boolean) =>
    getDeliveryDetailsFormFields({ enableEmailAddress, showAgentReferralCode });
  expect(list(false, false)).toEqual(['contactName', 'phoneNumber', 'additionalInfo']);
  // The first two fields are the same as above, so only the rest is compared: the optional ones
  // stand before additionalInfo, which stays last.
  expect(list(true, true).slice(2)).toEqual([
    'emailAddress',
    'agentReferralCode',
    'additionalInfo',
  ]);
});

test('the form begins with what was said before, but for how to find another address', () => {
  const earlier = {
    address: 'Olaya Street',
    contactName: 'Noura',
    emailAddress: 'noura@example.com',
    additionalInfo: 'Third floor',
  };
  const begin = (address: string) =>
    getDeliveryDetailsFormInitialValues({
      phoneNumber: '966512345678',
      checkoutSummary: { deliveryDetails: { address: earlier } },
      address,
    });
  // The address is taken out because the form has no such field; it only decides whether
  // additionalInfo is kept.
  const { address, ...details } = earlier;
  expect(begin(address)).toMatchObject({ ...details, phoneNumber: '966512345678' });
  expect(begin('Airport Road')).toMatchObject({ ...details, additionalInfo: '' });
});

test.each([
  [{}, true],
  [{ contactName: undefined, emailAddress: undefined, agentReferralCode: undefined }, true],
  [{ phoneNumber: '' }, false],
  [{ phoneNumber: '0412345678' }, false],
  [{ emailAddress: 'noura@example.com', agentReferralCode: '0512345678' }, true],
  [{ emailAddress: 'noura@example' }, false],
  [{ agentReferralCode: 'Mabc12' }, false],
])('%j is accepted: %s', (changes, isAccepted) => {
  // The optional fields begin as empty strings, so the case {} also proves that an empty email
  // address or referral code passes its pattern, while an empty phone number does not.
  const form = getDeliveryDetailsFormInitialValues({ phoneNumber: '966512345678' });
  expect(DELIVERY_DETAILS_FORM_VALIDATION.isValidSync({ ...form, ...changes })).toBe(isAccepted);
});
