/*
 * Turns a refused identity check into what the form shows: a mark and a translated text at the ID
 * number or the birth date, or a general failure when the error carries no code.
 */
import { getConfigs } from '../foundation/configuration/configs';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { CustomerValidationErrorCodeEnum as Code } from '../foundation/values/internal/identity';
import type { CustomerValidationRequestState } from './customerValidation';

export const getIdentityErrorText = (code: Code) =>
  getConfigs().translate(`checkout.steps.identityValidation.errors.${code}`);

/**
 * These two codes concern the birth date; every other code is shown at the ID number.
 */
const BIRTHDATE_CODES: readonly (Code | undefined)[] = [Code.COJ_E033, Code.COJ_E037];

/** Which field a refused identity concerns, and what to say there. */
export function mapIdentityValidationErrors({
  identityIdValidationRequest: { status, error },
}: {
  identityIdValidationRequest: CustomerValidationRequestState;
}) {
  const hasFailed = status === RequestStatusEnum.Error;
  // Outside the error status a code left in the state is ignored, so no field stays marked.
  const code = hasFailed ? error?.errorCode : undefined;
  const text = code && getIdentityErrorText(code);
  const isBirthdate = BIRTHDATE_CODES.includes(code);
  return {
    errorFlags: {
      customerId: code !== undefined && !isBirthdate,
      birthdate: code !== undefined && isBirthdate,
    },
    errorMessage: {
      customerId: isBirthdate ? undefined : text,
      birthdate: isBirthdate ? text : undefined,
    },
    /** It failed for a reason that no field can show. */
    hasGenericError: hasFailed && !code,
  };
}
