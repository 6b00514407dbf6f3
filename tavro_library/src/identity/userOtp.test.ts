/*
 * Tests one-time codes and nationalities against the sandbox back end. The code tests set the
 * template ids in the shared configuration first, because the request is built from them. The
 * accepted code is read from the back end, as a customer would read it from the message.
 */
import { startSandbox } from '../../../sandbox/server';
import { fetchNationalities } from '../foundation/calls/deliveryContent';
import { generateUserOtp, submitUserOtp } from '../foundation/calls/user';
import { updateConfigs } from '../foundation/configuration/configs';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { startBackEnd } from '../foundation/testing/backEnd';
import { DEFAULT_SAUDI_COUNTRY_ID } from '../foundation/values/nationalities';
import { OtpTemplatePurposeEnum } from '../foundation/values/oneTimeCodes';
import { buildOtpGenerateRequest } from './buildOtpGenerateRequest';
import { mapNationalityOptions } from './nationalities';

const backEnd = startBackEnd(startSandbox);
/**
 * Serves as the contact for email as well: the builder puts it under email without changing it.
 */
const NUMBER = '966512345678';
const { CHECKOUT, DELIVERY_CONTACT, SIM_REACTIVATION } = OtpTemplatePurposeEnum;

const build = (template: OtpTemplatePurposeEnum, isEmail = false) =>
  buildOtpGenerateRequest({ contactOtp: NUMBER, language: 'ar', template, isEmail });

// Without any template ids there is no request. Once they are configured, SIM reactivation gets
// 'T1055' although it has no entry of its own, while a delivery contact uses the configured 'T1'.
test('a code can only be asked for where there is a message for it', () => {
  updateConfigs({ otpTemplateIds: undefined });
  expect(build(SIM_REACTIVATION)).toBeUndefined();
  updateConfigs({ otpTemplateIds: { checkout: '', deliveryContact: 'T1' } });
  expect(build(CHECKOUT)).toBeUndefined();
  expect(build(SIM_REACTIVATION)?.templateId).toBe('T1055');
  expect(build(DELIVERY_CONTACT, true)).toEqual({
    action: 'generate',
    content: {},
    email: NUMBER,
    otpType: 'otp',
    preferredLng: 'ar',
    templateId: 'T1',
    templateType: 'EMAIL',
  });
});

test('only the code that was sent is accepted', async () => {
  updateConfigs({ otpTemplateIds: { deliveryContact: 'T1' } });
  const request = build(DELIVERY_CONTACT);
  // Besides failing early, this narrows the type, as the builder may return undefined.
  if (!request) throw new Error('No request');
  const { otpTransactionId } = await requireAnswer(generateUserOtp(request));
  const code = await backEnd.getCode(NUMBER);
  // Has to differ from the real code: if that happens to be '0000', '1111' is sent instead.
  const wrong = code === '0000' ? '1111' : '0000';
  expect(await submitUserOtp({ otp: wrong, otpTransactionId })).toMatchObject({
    status: 'error',
    error: { errorReference: 'invalid', remainingAttempts: 2 },
  });
  // The same transaction is used again, which shows that one wrong attempt, with 2 remaining,
  // doesn't end it.
  expect((await submitUserOtp({ otp: code, otpTransactionId })).status).toBe('success');
});

// The first entry has to be Saudi Arabia under its default id, so sorting the list or renumbering
// it would fail here. The entry with a number and no name has to be left out.
test('nationalities keep the order and the numbers of the server', async () => {
  const [first] = mapNationalityOptions(await requireAnswer(fetchNationalities('ar')));
  expect(first).toEqual({
    id: DEFAULT_SAUDI_COUNTRY_ID,
    name: 'المملكة العربية السعودية',
    line: '1',
    isoCode: 'SA',
  });
  // Lists are searched by name.
  expect(mapNationalityOptions([{ isoNumber: '999' }])).toEqual([]);
});
