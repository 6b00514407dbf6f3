/*
 * Joins three things for the form that hands a line over: the transfer itself, the id type that
 * follows from the typed id number, and the nationality. The form values enter on each render and
 * settle the id type, which in turn decides whether a nationality is asked for and whether the
 * form can be sent. Loading and errors of both inner hooks are reported as one.
 */
import { resolveTransferNationality } from '../foundation/helpers/ownershipTransfers';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useIdTypesLogic } from '../identity/useIdTypesLogic';
import type { TOOFormValues } from './ownershipTransferForm';
import type { OnLineServiceBasket } from './useLineServiceBasket';
import { useTransferOwnershipEligibility } from './useTransferOwnershipEligibility';

/** Offers the own line to a new owner: who that is, another number to reach them by, and the basket. */
export function useTransferOfOwnership({
  formValues,
  selectedNumber,
  language,
  onBasketCreateCallback,
  ...callbacks
}: LoadingCallbacks & {
  formValues: TOOFormValues;
  selectedNumber: string;
  language: string;
  onBasketCreateCallback: OnLineServiceBasket;
}) {
  const transfer = useTransferOwnershipEligibility({
    selectedNumber,
    language,
    onBasketCreateCallback,
  });
  const idTypes = useIdTypesLogic({ idNumber: formValues.idNumber });
  const { associatedIdType, isSaudiId } = idTypes;
  useLoadingCallbacks(transfer.isLoading || idTypes.isLoading, callbacks);

  // Both submissions pass through here, so the nationality is worked out the same way for the form
  // and for the alternative number.
  const withNationality = (values: TOOFormValues) => ({
    ...values,
    nationality: resolveTransferNationality(values, isSaudiId),
  });

  return {
    nationalities: transfer.nationalities,
    errorMessage: transfer.errorMessage,
    hasError: transfer.hasError || idTypes.hasError,
    isEligibilityConfirmed: transfer.isEligibilityConfirmed,
    idType: associatedIdType?.id,
    idTypeLabel: associatedIdType?.label,
    shouldShowNationalityDropdown: associatedIdType !== undefined && !isSaudiId,
    getIdTypeFromIdNumber: idTypes.getIdTypeFromIdNumber,
    onSubmitForm: async (values: TOOFormValues) => {
      // Without a known id type nothing is sent and no error is set. The type comes from the
      // formValues of the last render, not from the values passed in, so both must hold the same
      // id number.
      if (!associatedIdType) return;
      await transfer.onSubmitForm({
        ...withNationality(values),
        idNumberType: associatedIdType.id,
      });
    },
    onSubmitAlternativeNumber: (alternateNumber: string, values: TOOFormValues) =>
      transfer.onSubmitAlternativeNumber(alternateNumber, withNationality(values)),
  };
}
