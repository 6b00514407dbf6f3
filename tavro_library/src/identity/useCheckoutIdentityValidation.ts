/*
 * Checks a buyer's identity and phone number, and turns the outcome into flags and messages for a
 * form. useSelfActivationIdsQuery finds the ID type that fits the number, and validateCustomer
 * adds it and a Hijri birth date to the form's values. useIdentityStages takes these, holds the
 * requests and is given submitStep. Failures are read back from its state and tied to a field
 * where one fits.
 */
import type { CheckoutManager } from '../checkout/checkoutContexts';
import { IdTypeEnum, SELF_ACTIVATION_DIGIT_VALIDATION } from '../checkout/identityRules';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { toHijriIsoDate } from '../foundation/helpers/birthDates';
import type { LoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import type { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { CustomerValidationErrorCodeEnum as Code } from '../foundation/values/internal/identity';
import { mapIdentityValidationErrors } from './identityErrors';
import type { IdentityValidationFormValues } from './identityForms';
import { useIdentityStages } from './useIdentityStages';
import { useSelfActivationIdsQuery } from './useIdTypesLogic';

const ACCEPTED_ID_TYPES = [IdTypeEnum.SAUDI, IdTypeEnum.IQAMA];

/** The identity steps of the first generation, which asks for a whole birth date. */
export function useCheckoutIdentityValidation({
  submitStep,
  language,
  customerId,
  currentStepId,
  ...callbacks
}: LoadingCallbacks &
  Pick<CheckoutManager, 'submitStep'> & {
    language: string;
    customerId: string;
    currentStepId?: CheckoutStepIdentifierEnum;
  }) {
  const { isTvr2637Enabled } = useFeatureTogglesContext();
  const { idType, idsArray, status, fetchAllIdTypes } = useSelfActivationIdsQuery({
    language,
    idNumber: customerId,
    acceptedIdTypes: ACCEPTED_ID_TYPES,
  });
  const stages = useIdentityStages({
    ...callbacks,
    submitStep,
    currentStepId,
    isLoadingIdTypes: status === RequestStatusEnum.InProgress,
  });
  const { errorFlags, errorMessage } = mapIdentityValidationErrors(stages);
  const code = stages.identityIdValidationRequest.error?.errorCode;
  // A missing type counts as an error once the number has its full length, so that a half-typed
  // number isn't marked.
  const errors = {
    // This code concerns both fields here.
    customerId: errorFlags.customerId || code === Code.COJ_E037,
    birthdate: errorFlags.birthdate,
    msisdn: stages.hasNumberFailed,
    idType: customerId.length >= SELF_ACTIVATION_DIGIT_VALIDATION.idNumberDigits && !idType,
  };
  const hasListFailed = status === RequestStatusEnum.Error;

  // A failed list of ID types is a generic error in any case. A failed identity check is one only
  // while no flag in errors is true: COJ_E037, for example, sets customerId and so stays with the
  // field. A failed phone number sets errors.msisdn and has its own message, which gives way to
  // one about the ID number or birth date.
  return {
    errors,
    isCustomerIdValidated: stages.isCustomerIdValidated,
    customerIdTypeLabel: idsArray.find(({ id }) => id === idType?.id)?.name,
    idType: idType?.id,
    hasAllValidInformation: idType !== undefined && !errors.idType,
    customErrorMessage:
      errorMessage.customerId ??
      errorMessage.birthdate ??
      (errors.msisdn
        ? getConfigs().translate('checkout.steps.identityValidation.errors.msisdn')
        : undefined),
    hasGenericError:
      hasListFailed || (stages.hasIdentityFailed && !Object.values(errors).includes(true)),
    resetIdentityIdValidationRequest: stages.resetIdentityIdValidationRequest,
    resetMsisdnValdationRequest: stages.resetMsisdnValdationRequest,

    // Resets the requests that have failed and leaves the others alone; a failed list is fetched
    // again.
    handleResetGenericError() {
      if (stages.hasIdentityFailed) stages.resetIdentityIdValidationRequest();
      if (stages.hasNumberFailed) stages.resetMsisdnValdationRequest();
      if (hasListFailed) fetchAllIdTypes();
    },

    async validateCustomer(shoppingCartId: string, values: IdentityValidationFormValues) {
      if (!idType) return;
      const { birthdate } = values;
      const hijri = toHijriIsoDate(birthdate);
      // A date such as 1410-05-23 is cut at its last hyphen to 1410-05. With the toggle on, the
      // configured day takes the place of 23; with it off, the whole date is sent.
      const yearAndMonth = hijri.slice(0, hijri.lastIndexOf('-'));
      await stages.validateStage({
        shoppingCartId,
        values,
        customerIdType: idType.id,
        customerBirthdate: isTvr2637Enabled
          ? `${yearAndMonth}-${getConfigs().defaultBirthDayFor2Fa}`
          : hijri,
        birthDateDetails: { birthdate },
      });
    },
  };
}
