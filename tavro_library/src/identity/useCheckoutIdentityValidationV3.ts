/*
 * Checks ID number, month and year of birth and phone number in a single request, and submits the
 * identity step if they are accepted. The form owns the values: typing goes through
 * onChangeIdNumber, which writes the number and the type that follows from it back with
 * setFormValue, and options and labels are worked out from them on each render. validateCustomer
 * first awaits the check and then submits the step, so nothing is stored for a refused buyer.
 * Errors are read from the state of the request.
 */
import { useCheckoutBasketContext, useCheckoutManagerContext } from '../checkout/checkoutContexts';
import type { IdentityDetails } from '../checkout/checkoutSummary';
import { defaultTypeIdentifiers, IdTypeEnum } from '../checkout/identityRules';
import { matchIdTypeByFirstDigit } from '../checkout/idTypes';
import { getConfigs } from '../foundation/configuration/configs';
import { withLeadingZero } from '../foundation/helpers/dates';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { useContactIdentityValidationRequest } from './customerValidation';
import { mapIdentityValidationErrors } from './identityErrors';
import type { IdentityValidationFormValuesV3 } from './identityForms';

const SAUDI_ID = defaultTypeIdentifiers[IdTypeEnum.SAUDI].id;
const IQAMA_ID = defaultTypeIdentifiers[IdTypeEnum.IQAMA].id;

/** The identity step of the third generation, which has everything checked with one question. */
export function useCheckoutIdentityValidationV3({
  idNumber,
  idNumberType,
  setFormValue,
  onErrorCallback,
  onLoadingStart,
  onLoadingDone,
}: LoadingCallbacks &
  Pick<IdentityValidationFormValuesV3, 'idNumber' | 'idNumberType'> & {
    setFormValue: (field: 'idNumber' | 'idNumberType', value: string) => void;
    /** Hears of a failure that no field can show. */
    onErrorCallback?: () => void;
  }) {
  const { translate } = getConfigs();
  const { submitStep, summary } = useCheckoutManagerContext();
  const { basket } = useCheckoutBasketContext();
  const { identityIdValidationRequest, verifyCustomerIdentity, resetIdentityValidationRequest } =
    useContactIdentityValidationRequest({ onErrorCallback });
  // Covers the check alone; the submitStep that follows it isn't reported as loading here.
  useLoadingCallbacks(identityIdValidationRequest.status === RequestStatusEnum.InProgress, {
    onLoadingStart,
    onLoadingDone,
  });

  const isSaudiId = idNumberType === SAUDI_ID;
  const identityValidationTypeIdOptions = [
    {
      id: SAUDI_ID,
      label: translate('checkout.v2.steps.identityValidation.form.section.id.option.nationaId'),
    },
    {
      id: IQAMA_ID,
      label: translate('checkout.v2.steps.identityValidation.form.section.id.option.iqama'),
    },
  ].map((option) => ({ ...option, selected: option.id === idNumberType }));
  // Used in two ways: with the length check on for the label of the input, and with it off while
  // the buyer types, so that the type needn't wait for the last digit.
  const findType = (selectedIdNumber: string, validateNumberLength: boolean) =>
    matchIdTypeByFirstDigit({
      selectedIdNumber,
      availableIds: identityValidationTypeIdOptions,
      validateNumberLength,
    });

  // An empty number gets the Hijri label, in line with the Saudi type that onChangeIdNumber sets
  // for it. If a number fits neither document, there is no calendar to name and the label is
  // undefined.
  const getBirthdateTypeLabel = () => {
    if (!idNumber || isSaudiId)
      return translate('checkout.v2.steps.identityValidation.form.birthdateType.hijri');
    return idNumberType === IQAMA_ID
      ? translate('checkout.v2.steps.identityValidation.form.birthdateType.gregorian')
      : undefined;
  };
  const knownType = findType(idNumber, true)?.type;
  const { errorMessage, hasGenericError } = mapIdentityValidationErrors({
    identityIdValidationRequest,
  });

  return {
    isSaudiId,
    /** They follow the number; nobody chooses them. */
    identityValidationTypeIdOptions,
    idNumberInputLabel: knownType && translate(`idTypes.options.${knownType}`),
    /** The calendar that the document sets. */
    birthdateTypeLabel: getBirthdateTypeLabel(),
    customErrorMessage: errorMessage,
    hasGenericError,
    onTryAgain: resetIdentityValidationRequest,

    onChangeIdNumber(text: string) {
      setFormValue('idNumber', text);
      // Cleared text goes back to the Saudi type, while text that fits no document gives an empty
      // type, at which validateCustomer stops. The form is written to only if the type differs
      // from the present one.
      const type = text ? (findType(text, false)?.id ?? '') : SAUDI_ID;
      if (type !== idNumberType) setFormValue('idNumberType', type);
    },

    async validateCustomer(values: IdentityValidationFormValuesV3) {
      const { birthdateMonth, birthdateYear, isCustomerRoaming } = values;
      if (!values.idNumberType) return;
      const phoneNumber = values.phoneNumberIndicative + values.phoneNumber;
      // The month is turned into a number and padded again, so "3" and "03" both give 1410-03 for
      // the year 1410.
      const isValid = await verifyCustomerIdentity({
        shoppingCartId: basket.id,
        customerId: values.idNumber,
        customerIdType: values.idNumberType,
        isCustomerRoaming,
        // In the calendar of the document, and without a day.
        customerBirthdate: `${birthdateYear}-${withLeadingZero(Number(birthdateMonth))}`,
        customerPhoneNumber: phoneNumber,
      });
      // The buyer stays on the step, and the reason shows through identityIdValidationRequest.
      if (!isValid) return;
      // The birthdate stays empty because no day was asked for; month and year stand in their own
      // fields, and birthdateIsHijri tells how to read them. isCustomerIdDisabled is carried over
      // from the summary, as submitting the step again would otherwise lose it.
      const payload: IdentityDetails = {
        customerId: values.idNumber,
        customerIdType: values.idNumberType,
        birthdate: '',
        birthdateMonth,
        birthdateYear,
        birthdateIsHijri: values.idNumberType === SAUDI_ID,
        isCustomerRoaming,
        isCustomerIdDisabled: summary?.identityIdValidationDetails?.isCustomerIdDisabled ?? false,
        phoneNumber,
      };
      await submitStep({ id: CheckoutStepIdentifierEnum.IdentityIdValidation, payload });
    },
  };
}
