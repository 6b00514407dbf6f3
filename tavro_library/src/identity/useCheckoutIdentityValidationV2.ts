/*
 * Checks a buyer's identity from an ID number and the month and year of birth, with basket and
 * current step taken from the checkout contexts. useIdTypesLogic ties the number to a document,
 * and useIdentityStages holds the requests and is given submitStep. validateCustomer joins the
 * two, and the state of both is boiled down to messages, one generic flag and one way to try
 * again.
 */
import { useCheckoutBasketContext, useCheckoutManagerContext } from '../checkout/checkoutContexts';
import { IdTypeEnum } from '../checkout/identityRules';
import { getConfigs } from '../foundation/configuration/configs';
import { formatHijriBirthDateV2 } from '../foundation/helpers/birthDates';
import type { LoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { mapIdentityValidationErrors } from './identityErrors';
import type { IdentityValidationFormValuesV2 } from './identityForms';
import { useIdentityStages } from './useIdentityStages';
import { useIdTypesLogic } from './useIdTypesLogic';

const ACCEPTED_ID_TYPES = [IdTypeEnum.SAUDI, IdTypeEnum.IQAMA];

/** The identity steps of the second generation, which asks for month and year of birth. */
export function useCheckoutIdentityValidationV2({
  customerId,
  onCustomerIdChange,
  ...callbacks
}: LoadingCallbacks & {
  customerId: string;
  /** Gets the document that the number belongs to. */
  onCustomerIdChange?: (type?: IdTypeEnum) => void;
  /** Hears of a failure that no field can show. */
  onErrorCallback?: () => void;
}) {
  const { currentStep, submitStep } = useCheckoutManagerContext();
  const { basket } = useCheckoutBasketContext();
  const idTypes = useIdTypesLogic({
    idNumber: customerId,
    limitedAcceptedIdTypes: ACCEPTED_ID_TYPES,
    onCustomerIdChange,
  });
  const stages = useIdentityStages({
    ...callbacks,
    submitStep,
    currentStepId: currentStep?.id,
    isLoadingIdTypes: idTypes.isLoading,
  });
  const identity = mapIdentityValidationErrors(stages);
  // A refused phone number has no entry of its own in customErrorMessage. Its text stands at the
  // ID number, unless that has a message already, and it sets hasGenericError as well.
  const numberMessage = stages.hasNumberFailed
    ? getConfigs().translate('checkout.steps.identityValidation.errors.msisdn')
    : undefined;

  return {
    customerIdTypeLabel: idTypes.associatedIdType?.label,
    isSaudiId: idTypes.isSaudiId,
    isCustomerIdValidated: stages.isCustomerIdValidated,
    hasIdTypesError: idTypes.hasError,
    customErrorMessage: {
      customerId: identity.errorMessage.customerId ?? numberMessage,
      birthdate: identity.errorMessage.birthdate,
    },
    hasGenericError: identity.hasGenericError || stages.hasNumberFailed || idTypes.hasError,

    onTryAgain() {
      if (stages.hasIdentityFailed) stages.resetIdentityIdValidationRequest();
      if (stages.hasNumberFailed) stages.resetMsisdnValdationRequest();
      if (idTypes.hasError) idTypes.onTryAgain();
    },

    async validateCustomer(values: IdentityValidationFormValuesV2) {
      // Looked up from the submitted number, since associatedIdType follows the customerId of the
      // last render. If no type fits, the call ends without a request.
      const idType = idTypes.getIdTypeFromIdNumber(values.idNumber);
      if (!idType) return;
      const { birthdateMonth, birthdateYear } = values;
      // The check gets the birth date as one formatted text; birthDateDetails carries month and
      // year as they were entered.
      await stages.validateStage({
        shoppingCartId: basket.id,
        values,
        customerIdType: idType.id,
        customerBirthdate: formatHijriBirthDateV2(values),
        birthDateDetails: { birthdateMonth, birthdateYear },
      });
    },
  };
}
