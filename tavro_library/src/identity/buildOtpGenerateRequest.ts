/*
 * Builds the request that has a one-time code sent by text message or email. The purpose picks a
 * template id out of the host's configuration, and without an id the result is undefined, so
 * callers must handle having nothing to send.
 */
import type { OtpGenerateRequest } from '../foundation/calls/user';
import { getConfigs } from '../foundation/configuration/configs';
import type { OtpTemplateIds } from '../foundation/configuration/libraryConfig';
import { warnOnce } from '../foundation/configuration/warnings';
import { OtpTemplatePurposeEnum, OtpTypeEnum } from '../foundation/values/oneTimeCodes';

const SIM_REACTIVATION_TEMPLATE = 'T1055';

/**
 * The Record type demands an entry for each purpose, so a new one can't compile until its template
 * is chosen here.
 */
const templates: Readonly<
  Record<OtpTemplatePurposeEnum, (ids: OtpTemplateIds) => string | undefined>
> = {
  [OtpTemplatePurposeEnum.PORT_IN]: ({ mnp }) => mnp,
  [OtpTemplatePurposeEnum.PORT_IN_VEK]: ({ mnpVek }) => mnpVek,
  [OtpTemplatePurposeEnum.CHECKOUT]: ({ checkout }) => checkout,
  [OtpTemplatePurposeEnum.MANAGE_NUMBER]: ({ manageNumber }) => manageNumber,
  [OtpTemplatePurposeEnum.DELIVERY_CONTACT]: ({ deliveryContact }) => deliveryContact,
  [OtpTemplatePurposeEnum.SIM_TERMINATION]: ({ simTermination }) => simTermination,
  // This id is fixed, but otpTemplateIds must still be configured as a whole, because the lookup
  // is skipped without it.
  [OtpTemplatePurposeEnum.SIM_REACTIVATION]: () => SIM_REACTIVATION_TEMPLATE,
};

interface OtpReceiver {
  /** A number, or an address with `isEmail`. */
  contactOtp: string;
  language: string;
  /** What the message says beside the code. */
  payloadContent?: Record<string, string>;
  isEmail?: boolean;
  template: OtpTemplatePurposeEnum;
}

/** Gives nothing when the host has no message for the purpose: no code can be sent then. */
export function buildOtpGenerateRequest({
  contactOtp,
  language,
  payloadContent = {},
  isEmail = false,
  template,
}: OtpReceiver): OtpGenerateRequest | undefined {
  const { otpTemplateIds } = getConfigs();
  const templateId = otpTemplateIds && templates[template](otpTemplateIds);
  // Catches a missing otpTemplateIds as well as a missing or empty id for this purpose.
  if (!templateId) {
    warnOnce(
      `\`otpTemplateIds.${template}\` is not configured, and no code can be sent without it.`,
    );
    return undefined;
  }
  // The receiver goes out under one key only: `email` with template type EMAIL, or else `msisdn`
  // with SMS.
  return {
    action: 'generate',
    content: payloadContent,
    ...(isEmail ? { email: contactOtp } : { msisdn: contactOtp }),
    otpType: OtpTypeEnum.OTP,
    preferredLng: language,
    templateId,
    templateType: isEmail ? 'EMAIL' : 'SMS',
  };
}
