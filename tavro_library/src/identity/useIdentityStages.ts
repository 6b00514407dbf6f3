/*
 * Checks a customer with the server in two passes and submits the matching checkout step after
 * each. The current step decides the pass: the identity document is validated first, and the phone
 * number once the checkout stands at the number step. Both passes go through validateStage, which
 * asks the server, stops on a refusal and otherwise hands the collected details to submitStep. The
 * state of the two requests also drives the loading callbacks and the failure flags.
 */
import { useCheckoutManagerContext } from '../checkout/checkoutContexts';
import type { CheckoutManager } from '../checkout/checkoutContexts';
import type { IdentityDetails } from '../checkout/checkoutSummary';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { CheckoutStepIdentifierEnum as Step } from '../foundation/values/checkout';
import { useCustomerIdentityValidation } from './customerValidation';

/** What the forms of both generations have in common. */
interface IdentityFormValues {
  idNumber: string;
  birthdateIsHijri: boolean;
  phoneNumber: string;
  /**
   * Goes in front of phoneNumber with nothing between them: '966' and '512345678' become
   * '966512345678'.
   */
  phoneNumberIndicative: string;
  isCustomerRoaming: boolean;
}

type BirthDateDetails = Pick<IdentityDetails, 'birthdate' | 'birthdateMonth' | 'birthdateYear'>;

/** The identity in two steps: first who it is, then how to reach them. */
export function useIdentityStages({
  currentStepId,
  submitStep,
  isLoadingIdTypes,
  onErrorCallback,
  onLoadingStart,
  onLoadingDone,
}: LoadingCallbacks &
  Pick<CheckoutManager, 'submitStep'> & {
    currentStepId: Step | undefined;
    isLoadingIdTypes: boolean;
    onErrorCallback?: () => void;
  }) {
  const { summary } = useCheckoutManagerContext();
  const validation = useCustomerIdentityValidation({ onErrorCallback });
  const { identityIdValidationRequest, msisdnValidationRequest } = validation;
  // Any other step, or none at all, counts as the first pass.
  const isCustomerIdValidated = currentStepId === Step.IdentityMsisdnValidation;

  const isAsking = [identityIdValidationRequest, msisdnValidationRequest].some(
    ({ status }) => status === RequestStatusEnum.InProgress,
  );
  // Loading the id types counts as well, so the caller gets one loading state for the list and
  // both validations.
  useLoadingCallbacks(isAsking || isLoadingIdTypes, { onLoadingStart, onLoadingDone });

  return {
    ...validation,
    isCustomerIdValidated,
    hasIdentityFailed: identityIdValidationRequest.status === RequestStatusEnum.Error,
    hasNumberFailed: msisdnValidationRequest.status === RequestStatusEnum.Error,

    /** Ends the step when the server accepts what it is about. */
    async validateStage({
      shoppingCartId,
      values,
      customerIdType,
      customerBirthdate,
      birthDateDetails,
    }: {
      shoppingCartId: string;
      values: IdentityFormValues;
      customerIdType: string;
      /** As the server takes it. */
      customerBirthdate: string;
      /** As the form holds it. */
      birthDateDetails: Partial<BirthDateDetails>;
    }) {
      const { idNumber: customerId, isCustomerRoaming, birthdateIsHijri } = values;
      // Both validations take these fields; the second adds the phone number to them.
      const customer = {
        shoppingCartId,
        customerId,
        customerIdType,
        isCustomerRoaming,
        customerBirthdate,
      };
      const phoneNumber = values.phoneNumberIndicative + values.phoneNumber;
      const isValid = isCustomerIdValidated
        ? await validation.validateCustomerMsisdn({ ...customer, customerPhoneNumber: phoneNumber })
        : await validation.validateCustomerIdentity(customer);
      // After a refusal the checkout stays where it is, since submitStep isn't reached.
      if (!isValid) return;
      // The three birth date defaults come before the spread, so that the parts in
      // birthDateDetails replace them and missing ones keep the default. The phone number joins
      // the payload in the second pass, the one that has validated it.
      const payload: IdentityDetails = {
        customerId,
        customerIdType,
        birthdate: '',
        birthdateMonth: '',
        birthdateYear: '',
        ...birthDateDetails,
        birthdateIsHijri,
        isCustomerRoaming,
        isCustomerIdDisabled: summary?.identityIdValidationDetails?.isCustomerIdDisabled ?? false,
        ...(isCustomerIdValidated && { phoneNumber }),
      };
      // The flag that chose the validation also chooses the step. It belongs to the render that
      // made this function, so both agree even if the checkout moves on during the wait.
      const id = isCustomerIdValidated ? Step.IdentityMsisdnValidation : Step.IdentityIdValidation;
      await submitStep({ id, payload });
    },
  };
}
