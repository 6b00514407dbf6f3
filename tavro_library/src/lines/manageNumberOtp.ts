import type { OtpGenerateRequest } from '../foundation/calls/user';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { getConfigs } from '../foundation/configuration/configs';
import { formatQueryDate, withLeadingZero } from '../foundation/helpers/dates';
import { numberCleanup } from '../foundation/helpers/phoneNumbers';
import { CustomerContactsEnum } from '../foundation/values/customers';
import { OtpTemplatePurposeEnum } from '../foundation/values/oneTimeCodes';
import { buildOtpGenerateRequest } from '../identity/buildOtpGenerateRequest';

/** Where a customer can be reached in place of the line. */
export interface CustomerContact {
  /** One of `CustomerContactsEnum`, or another name that the back end has for a number. */
  type: string;
  value: string;
}

/** "2026-03-09 08:05:00", by the user's clock. */
const formatTimeStamp = (date: Date) =>
  `${formatQueryDate(date)} ${[date.getHours(), date.getMinutes(), date.getSeconds()]
    .map(withLeadingZero)
    .join(':')}`;

/** Asks for the code that confirms a change of a line; nothing when there is no message for it. */
export function buildManageNumberOtpRequest({
  msisdn,
  language,
  isTermination,
  contact,
}: {
  msisdn: string;
  language: string;
  isTermination: boolean;
  contact: CustomerContact | undefined;
}): OtpGenerateRequest | undefined {
  const isEmail = contact?.type === CustomerContactsEnum.EMAIL;
  const receiver = isEmail ? contact.value : numberCleanup({ msisdn: contact?.value });
  const { termsAndConditionsLink = {} } = getConfigs();
  const link = termsAndConditionsLink[language === LanguageEnum.AR ? 'ar' : 'en'] ?? '';
  return buildOtpGenerateRequest({
    contactOtp: receiver || msisdn,
    language,
    payloadContent: {
      placeholder1: msisdn,
      placeholder2: link,
      ...(isTermination && { placeholder3: formatTimeStamp(new Date()) }),
    },
    isEmail,
    template: isTermination
      ? OtpTemplatePurposeEnum.SIM_TERMINATION
      : OtpTemplatePurposeEnum.MANAGE_NUMBER,
  });
}
