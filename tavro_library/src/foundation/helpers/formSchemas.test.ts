/*
 * Checks the form schemas through their results and their error keys.
 */
import {
  getCustomerEmailValidationSchema,
  getTOOEligibilityConfirmedSchema,
  simSelfActivationValidationSchema,
} from './formSchemas';

test('keeps every digit of a serial number', async () => {
  // 19 digits are more than a JavaScript number holds exactly, so a conversion would change the
  // last ones.
  const form = { simSerialNumber: '8996612345678901234' };
  expect(await simSelfActivationValidationSchema.validate(form)).toEqual(form);
});

// The empty text fails as required and the other for its hyphen, yet both give the same key.
test.each(['', '89966-1'])('explains what is wrong with the serial number "%s"', async (serial) => {
  await expect(
    simSelfActivationValidationSchema.validate({ simSerialNumber: serial }),
  ).rejects.toThrow('simSelfActivation.simSerialNumber.error');
});

test('asks for all that the other forms need', () => {
  const email = getCustomerEmailValidationSchema();
  // "huda@tavro" fails for want of a dot and an ending; the empty text fails only because the
  // field is required.
  expect(
    ['huda@tavro.com', 'huda', 'huda@tavro', ''].map((value) =>
      email.isValidSync({ email: value }),
    ),
  ).toEqual([true, false, false, false]);
  const phoneNumber = { phoneNumber: '512345678', phoneNumberIndicative: '' };
  expect(getTOOEligibilityConfirmedSchema().isValidSync(phoneNumber)).toBe(false);
});
