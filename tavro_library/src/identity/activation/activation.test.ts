/*
 * Follows a SIM activation through its parts: the order read from the SIM look-up, the form with
 * its rules, and the identity proof sent for the order. The mapping and form tests are plain
 * calls, while the proof and look-up tests run against a sandbox back end whose answers are set by
 * `faults` and whose received calls are read back.
 */
import { startSandbox } from '../../../../sandbox/server';
import { fetchIccidResource, fetchOfflineSimResource } from '../../foundation/calls/resource';
import { startBackEnd } from '../../foundation/testing/backEnd';
import { SelfActivationFieldsEnum } from '../../foundation/values/activation';
import {
  getCustomerInformationValidationSchema,
  getSelfActivationFields,
  getSelfActivationValidationSchema,
  resolveSelfActivationInputErrorMessage,
} from './activationForm';
import { mapRegionOptions, mapSelfActivationOrder } from './activationOrder';
import { submitBiometricValidation } from './biometricValidation';

const backEnd = startBackEnd(startSandbox);

const order = { orderId: 'ORD-1', msisdn: '966512345678', iccid: '8996', imsi: '420' };
const form = { idNumber: '1012345678', idNumberType: '1', nationality: '113' };
/**
 * Sends the same complete proof unless a test overrides parts of it. The form has no address
 * field, so by default no national address goes out.
 */
const validate = (more: object = {}) =>
  submitBiometricValidation({ iamToken: 'token', order, form, isNafath: true, ...more });

// Letter case of the status doesn't matter. A refusal carries an `errorType` only when its code is
// a known one: EOC_ERROR_0801 becomes missingOrder, while "something else" leaves just `success:
// false`.
test.each([
  [{ status: 'SUCCESS' }, undefined, { success: true }],
  [{ status: 'failed' }, undefined, { success: false }],
  [
    { status: 'failed', errorCode: 'PersonUnderAge' },
    undefined,
    { success: false, errorType: 'PersonUnderAge' },
  ],
  [{ errorCode: 'EOC_ERROR_0801' }, 404, { success: false, errorType: 'missingOrder' }],
  [{ errorCode: 'something else' }, 400, { success: false }],
])('%j %s to an identity means %j', async (body, status, result) => {
  await backEnd.tell('faults', { path: 'validateBiometricData', body, status });
  expect(await validate()).toEqual(result);
});

// The 502 leaves open whether the proof was taken, so the order is read and its
// `authenticationStatus` decides.
test('an identity whose answer was lost counts when the order has taken it', async () => {
  await backEnd.tell('faults', { path: 'validateBiometricData', status: 502 });
  await backEnd.tell('faults', {
    path: 'order/ORD-1',
    body: { attrs: [{ name: 'authenticationStatus', value: 'SUCCESS' }] },
  });
  expect(await validate()).toEqual({ success: true });
});

// The token goes under `iamAppToken` for a login in the app and under `iamToken` otherwise, never
// under both. The top-level region keeps the code R1, whereas the address has the name Riyadh.
test('the proof names its kind of login, and an address only where there is one', async () => {
  const address = { region: 'R1', district: 'Al Olaya' };
  await backEnd.tell('faults', { path: 'validateBiometricData', body: { status: 'success' } });
  await validate();
  await validate({ isNafath: false, form: { ...form, ...address }, regionName: 'Riyadh' });
  const [first, second] = (await backEnd.getCalls('order/ORD-1')).map(({ body }) => body as object);
  expect(first).toMatchObject({ iamAppToken: 'token', exceptionFlag: '11', clientIP: '8996' });
  expect(first).not.toHaveProperty('nationalAddress');
  expect(second).toMatchObject({
    iamToken: 'token',
    exceptionFlag: '9',
    region: 'R1',
    nationalAddress: { region: 'Riyadh', district: 'Al Olaya' },
  });
  expect(second).not.toHaveProperty('iamAppToken');
});

// A slash or question mark in the typed text must be escaped, or "../order?x=1" would lead to
// another path with a query of its own. In the query a space becomes a plus sign.
test('what is typed as a serial number stays one step of the path', async () => {
  await fetchOfflineSimResource('../order?x=1');
  await fetchIccidResource('8996', 'ORD-1', '', '10 12');
  expect((await backEnd.getCalls('resource')).map(({ path, query }) => `${path}?${query}`)).toEqual(
    [
      expect.stringMatching(/\/resource\/\.\.%2Forder%3Fx%3D1\?type=offlineSim$/),
      expect.stringMatching(
        /\/resource\/8996\?type=ICCID&deliveryOrderId=ORD-1&details=true&idNumber=10\+12$/,
      ),
    ],
  );
});

// Numeric ids become text and the price text "95" becomes the number 95. The birth date is
// midnight UTC, which a local date west of Greenwich would show as 6 March.
test('an order is read from its SIM, its birth date on the same day everywhere', () => {
  const sim = {
    phoneNumber: '966512345678',
    productDetails: [
      {
        product: { id: 'P', productOrderItem: [{ productOrderId: 7, orderItemId: 8 }] },
        itemPrice: [{ id: 'unitPrice', price: { taxIncludedAmount: { value: '95' } } }],
      },
    ],
  };
  const customer = { recipientId: '1', recipientIdType: '1', birthdate: '1990-03-07T00:00:00Z' };
  const contactMedium = [{ mediumType: 'personal_address', mediumCharacteristic: customer }];
  expect(mapSelfActivationOrder({ ...sim, contactMedium }, 'Smart', (key) => key)).toMatchObject({
    name: 'Smart',
    orderId: '7',
    orderItemId: '8',
    price: { value: 95, unit: 'currency.SAR' },
    customerInfo: { birthDate: '07/03/1990' },
  });
  // Without a contact medium the key is left out altogether, not set to undefined.
  expect(mapSelfActivationOrder(sim, '', String)).not.toHaveProperty('customerInfo');
});

// Asir comes before Riyadh although it is listed second. In Arabic the localized name replaces the
// general value, and an entry without one keeps its value.
test('regions are sorted by what is read', () => {
  const regions = [
    { code: '1', value: 'Riyadh', localizedContent: [{ language: 'ar', value: 'الرياض' }] },
    { code: '2', value: 'Asir' },
  ];
  expect(mapRegionOptions(regions, 'en').map(({ id }) => id)).toEqual(['2', '1']);
  expect(mapRegionOptions(regions, 'ar')).toContainEqual({ id: '1', name: 'الرياض' });
});

test('the form wants a whole identity and address', async () => {
  const values = {
    ...form,
    city: ' Riyadh ',
    district: 'Al Olaya',
    streetName: 'Tahlia',
    buildingNumber: '1234',
    zipCode: '12345',
    additionalNumber: '1234',
    unitNumber: '0001',
  };
  const schema = getCustomerInformationValidationSchema();
  // Casting trims the typed spaces, so the cast values are the ones to send.
  expect(schema.cast(values).city).toBe('Riyadh');
  const accepts = (changes: object) => schema.isValid({ ...values, ...changes });
  // An identity number may hold a letter; the nine digits tried below are too short.
  expect(await accepts({ idNumber: 'A123456789' })).toBe(true);
  for (const wrong of [{ idNumber: '101234567' }, { zipCode: '1234' }, { emailAddress: 'a@' }])
    expect(await accepts(wrong)).toBe(false);
  // The values have no region, which only this stricter schema insists on.
  expect(await getSelfActivationValidationSchema().isValid(values)).toBe(false);

  const [, address] = getSelfActivationFields({ regionFieldEnabled: true });
  expect(address?.sectionFields[0]).toBe('region');
  // Stands in for the translations: with options it shows the name and the digits, without them
  // the last seven letters of the key, which for the zip code's label are "zipCode".
  const explain = (field: SelfActivationFieldsEnum) =>
    resolveSelfActivationInputErrorMessage(field, (key, options) =>
      options ? `${options.fieldName} ${options.numDigits}` : key.slice(-7),
    );
  expect(explain(SelfActivationFieldsEnum.ZIP_CODE)).toBe('zipCode 5');
  // A city has no fixed number of digits, so there is no message for it.
  expect(explain(SelfActivationFieldsEnum.CITY)).toBe('');
});
