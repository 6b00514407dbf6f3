import { useCheckoutBasketContext, useCheckoutManagerContext } from '../checkout/checkoutContexts';
import type { IdentityDetails } from '../checkout/checkoutSummary';
import { IdTypeEnum } from '../checkout/identityRules';
import { getConfigs } from '../foundation/configuration/configs';
import { formatHijriBirthDateV2 } from '../foundation/helpers/birthDates';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { CheckoutStepIdentifierEnum as Step } from '../foundation/values/checkout';
import { useCustomerIdentityValidation } from './customerValidation';
import { mapIdentityValidationErrors } from './identityErrors';
import type { IdentityValidationFormValuesV2 } from './identityForms';
import { useIdTypesLogic } from './useIdTypesLogic';

const ACCEPTED_ID_TYPES = [IdTypeEnum.SAUDI, IdTypeEnum.IQAMA];

/** The identity steps of the second generation: first who it is, then how to reach them. */
export function useCheckoutIdentityValidationV2({
  customerId,
  onCustomerIdChange,
  onErrorCallback,
  onLoadingStart,
  onLoadingDone,
}: LoadingCallbacks & {
  customerId: string;
  /** Gets the document that the number belongs to. */
  onCustomerIdChange?: (type?: IdTypeEnum) => void;
  /** Hears of a failure that no field can show. */
  onErrorCallback?: () => void;
}) {
  const { currentStep, submitStep, summary } = useCheckoutManagerContext();
  const { basket } = useCheckoutBasketContext();
  const idTypes = useIdTypesLogic({
    idNumber: customerId,
    limitedAcceptedIdTypes: ACCEPTED_ID_TYPES,
    onCustomerIdChange,
  });
  const validation = useCustomerIdentityValidation({ onErrorCallback });
  const { identityIdValidationRequest, msisdnValidationRequest } = validation;
  const isCustomerIdValidated = currentStep?.id === Step.IdentityMsisdnValidation;

  const isAsking = [identityIdValidationRequest, msisdnValidationRequest].some(
    ({ status }) => status === RequestStatusEnum.InProgress,
  );
  useLoadingCallbacks(isAsking || idTypes.isLoading, { onLoadingStart, onLoadingDone });

  const identity = mapIdentityValidationErrors({ identityIdValidationRequest });
  const isNumberRefused = msisdnValidationRequest.status === RequestStatusEnum.Error;
  const numberMessage = isNumberRefused
    ? getConfigs().translate('checkout.steps.identityValidation.errors.msisdn')
    : undefined;

  return {
    customerIdTypeLabel: idTypes.associatedIdType?.label,
    isSaudiId: idTypes.isSaudiId,
    isCustomerIdValidated,
    hasIdTypesError: idTypes.hasError,
    customErrorMessage: {
      customerId: identity.errorMessage.customerId ?? numberMessage,
      birthdate: identity.errorMessage.birthdate,
    },
    hasGenericError: identity.hasGenericError || isNumberRefused || idTypes.hasError,

    onTryAgain() {
      if (identityIdValidationRequest.status === RequestStatusEnum.Error)
        validation.resetIdentityIdValidationRequest();
      if (isNumberRefused) validation.resetMsisdnValdationRequest();
      if (idTypes.hasError) idTypes.onTryAgain();
    },

    async validateCustomer(values: IdentityValidationFormValuesV2) {
      const { birthdateMonth, birthdateYear, birthdateIsHijri, isCustomerRoaming } = values;
      const idType = idTypes.getIdTypeFromIdNumber(values.idNumber);
      if (!idType) return;
      const customer = {
        shoppingCartId: basket.id,
        customerId: values.idNumber,
        customerIdType: idType.id,
        isCustomerRoaming,
        customerBirthdate: formatHijriBirthDateV2(values),
      };
      const phoneNumber = values.phoneNumberIndicative + values.phoneNumber;
      const isValid = isCustomerIdValidated
        ? await validation.validateCustomerMsisdn({ ...customer, customerPhoneNumber: phoneNumber })
        : await validation.validateCustomerIdentity(customer);
      if (!isValid) return;
      const payload: IdentityDetails = {
        customerId: values.idNumber,
        customerIdType: idType.id,
        birthdate: '',
        birthdateMonth,
        birthdateYear,
        birthdateIsHijri,
        isCustomerRoaming,
        isCustomerIdDisabled: summary?.identityIdValidationDetails?.isCustomerIdDisabled ?? false,
        ...(isCustomerIdValidated && { phoneNumber }),
      };
      const id = isCustomerIdValidated ? Step.IdentityMsisdnValidation : Step.IdentityIdValidation;
      await submitStep({ id, payload });
    },
  };
}
