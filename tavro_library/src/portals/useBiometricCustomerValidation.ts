/*
 * Checks a customer in two ways: whether a phone number and an identity number belong together,
 * and whether biometric data confirms the person. The hook gets the identity type for customerId,
 * which the biometric check sends along. validateCustomer opens the approval step once the first
 * check has passed, and validateBiometricData takes a token and answers with true or false. The
 * schema covers the form values that both use.
 */
import { object, string } from 'yup';
import { ID_NUMBER_ALPHANUMERIC_PATTERN, IdTypeEnum } from '../checkout/identityRules';
import { validateTelcoCustomer } from '../foundation/calls/customerManagement';
import { validateBiometricData } from '../foundation/calls/user';
import {
  NATIONAL_MOBILE_REGEX,
  numberCleanup,
  SAUDI_INDICATIVE_REGEX,
} from '../foundation/helpers/phoneNumbers';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';
import type { BiometricValidationFormFieldsEnum } from '../foundation/values/activation';
import { useSelfActivationIdsQuery } from '../identity/useIdTypesLogic';

/**
 * The template type turns the enum's members into their string values, so plain field names serve
 * as keys.
 */
export type BiometricValidationFormValues = Record<`${BiometricValidationFormFieldsEnum}`, string>;

export const getBiometricValidationFormSchema = () =>
  object({
    idNumber: string().required().matches(ID_NUMBER_ALPHANUMERIC_PATTERN),
    phoneNumber: string().required().matches(NATIONAL_MOBILE_REGEX),
    phoneNumberIndicative: string().required().matches(SAUDI_INDICATIVE_REGEX),
  });

/**
 * Kept outside the hook, so each render passes the same array and not a new one.
 */
const ACCEPTED_ID_TYPES = [IdTypeEnum.SAUDI, IdTypeEnum.IQAMA];

/** The zero of a number as written at home goes with the country's code. */
const getMsisdn = ({ phoneNumber, phoneNumberIndicative }: BiometricValidationFormValues) =>
  numberCleanup({ msisdn: phoneNumberIndicative + phoneNumber });

/** Checks that a number is that of the person who asks for help, by their national identity. */
export function useBiometricCustomerValidation({
  setNafathOpen,
  language,
  customerId,
  ...callbacks
}: LoadingCallbacks & {
  /** Shows the step in which the customer approves. */
  setNafathOpen: (isOpen: boolean) => void;
  language: string;
  /** The number of the customer's identity document. */
  customerId: string;
}) {
  const ids = useSelfActivationIdsQuery({
    language,
    idNumber: customerId,
    acceptedIdTypes: ACCEPTED_ID_TYPES,
  });
  const { status: validationRequest, run } = useRequest<true>(undefined, customerId);
  const oneAtATime = useOneAtATime(customerId);
  // Covers the identity types and validateCustomer. The biometric check changes neither status, so
  // its caller has to show that wait.
  useLoadingCallbacks(
    [ids.status, validationRequest].includes(RequestStatusEnum.InProgress),
    callbacks,
  );

  // Concerns the identity types alone. A failed validateCustomer shows in validationRequest.
  const hasError = ids.status === RequestStatusEnum.Error;
  return {
    validationRequest,
    idType: ids.idType,
    hasError,
    retryFetch: () => {
      // Does nothing unless the fetch has failed, so a stray call starts no second one.
      if (hasError) ids.fetchAllIdTypes();
    },

    async validateCustomer(form: BiometricValidationFormValues) {
      // Resolves to true because the answer's content isn't needed, only that there was one. The
      // approval step opens on that value.
      const check = async (): Promise<true> => {
        await requireAnswer(
          validateTelcoCustomer({ phoneNumber: getMsisdn(form), nationalId: form.idNumber }),
        );
        return true;
      };
      await run(check, (isValid) => isValid && setNafathOpen(true));
    },

    /** Tells whether the customer is who they say. */
    validateBiometricData: (form: BiometricValidationFormValues, iamAppToken: string) =>
      oneAtATime(async () => {
        // The type is undefined until the identity types are there, and the request would go out
        // without it.
        const { status } = await validateBiometricData({
          customerIdNumber: form.idNumber,
          customerIdType: ids.idType?.id,
          iamAppToken,
          msisdn: getMsisdn(form),
        });
        // Any status but success gives false, so a failed request and a refusal look the same to
        // the caller.
        return status === ResponseStatusEnum.SUCCESS;
      }, iamAppToken),
  };
}
