/*
 * Sends a one-time code for a phone number together with an ID number and its type, and hands all
 * three on once the code is accepted. The type comes from useSelfActivationIdsQuery, which also
 * takes the buyer's own choice into account. Sending and checking are left to useCodeStep.
 */
import { useState } from 'react';
import { ID_NUMBER_DIGITS_PATTERN } from '../checkout/identityRules';
import type { LoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { useSession } from '../foundation/session/sessionContext';
import { SelfActivationFieldsEnum } from '../foundation/values/activation';
import { useCodeStep } from './useCodeStep';
import { useSelfActivationIdsQuery } from './useIdTypesLogic';

/** The step that proves that a number belongs to an identity: the code is sent for both. */
export function useCheckoutGovernmentVerification({
  idNumber,
  contactOtpMsisdn,
  proceedCallback,
  ...options
}: LoadingCallbacks & {
  language: string;
  idNumber: string;
  /** The number that an earlier step has proven; else the buyer's own gets the code. */
  contactOtpMsisdn?: string;
  proceedCallback: (proven: { phoneNumber: string; idNumber: string; idType: string }) => void;
}) {
  const sessionMsisdnValue = useSession().session.msisdn;
  // An empty contact number counts as none, too, hence || and not ??.
  const phoneNumber = contactOtpMsisdn || sessionMsisdnValue;
  const [selectedIdType, setSelectedIdType] = useState<string>();
  const { idsArray, idType } = useSelfActivationIdsQuery({
    language: options.language,
    idNumber,
    selectedIdType,
  });
  // No automaticMsisdn is given, so no code goes out until onSubmitIdType is called.
  const { sendCode, submitCode, error, ...step } = useCodeStep(options);
  return {
    dropdownOptions: { [SelfActivationFieldsEnum.ID_NUMBER_TYPE]: idsArray },
    idType,
    setSelectedIdType,
    shouldShowIdTypeDropdown: ID_NUMBER_DIGITS_PATTERN.test(idNumber) && !idType,
    onSubmitIdType: (onCreated?: () => void) =>
      sendCode(
        { msisdn: phoneNumber, customerIdType: idType?.id, customerId: idNumber },
        onCreated,
      ),
    onSubmitOtp: (otp: string) =>
      submitCode({
        otp,
        // The callback gets the values of the render that this onSubmitOtp came from, and a type
        // that isn't known goes on as an empty string.
        successCallback: () => proceedCallback({ phoneNumber, idNumber, idType: idType?.id ?? '' }),
      }),
    sessionMsisdnValue,
    errorType: error,
    customErrorMessage: step.customErrorMessage,
    onResetState: step.onResetState,
    onCloseOtp: step.onCloseOtp,
  };
}
