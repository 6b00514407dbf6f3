import { mapExternalTargetNumberError } from '../checkout/targetNumberErrors';
import { getConfigs } from '../foundation/configuration/configs';
import { toIdentityValidationErrorCode } from '../foundation/helpers/errorCodes';
import type { OtpErrorInfo } from '../foundation/session/otpErrors';
import { getIdentityErrorText } from './identityErrors';

/**
 * The server says why it is locked, and what is wrong with the number or the identity that the code is
 * for; its other refusals would read as those of a typed code.
 */
export function describeUnsentCode(error: OtpErrorInfo): OtpErrorInfo {
  if (error.errorReference) return error;
  const { translate } = getConfigs();
  const identityCode = toIdentityValidationErrorCode(String(error.errorCode));
  const number = mapExternalTargetNumberError(error.errorCode, translate);
  return {
    ...error,
    customTitle: number.errorMessage || translate('checkout.v2.toast.error.title'),
    customDescription:
      number.errorDescription ||
      (identityCode
        ? getIdentityErrorText(identityCode)
        : translate('checkout.v2.steps.contactVerification.toast.error.description')),
  };
}
