import type { ShopBasketOperations } from '../../catalogue/shopBasketOperations';
import { defaultTypeIdentifiers, IdTypeEnum } from '../../checkout/identityRules';
import type { LoadingCallbacks } from '../../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { SelfActivationFieldsEnum as Field } from '../../foundation/values/activation';
import { DEFAULT_SAUDI_COUNTRY_ID } from '../../foundation/values/nationalities';
import type { ActivationForm } from '../activation/activationForm';
import { useSelfActivationIdsQuery } from '../useIdTypesLogic';
import { type NationalAddressValues, useNationalAddressLookup } from '../useNationalAddressLookup';
import { usePersonalDataCart } from './usePersonalDataCart';

export interface EsimRegistrationOptions
  extends LoadingCallbacks, Pick<ShopBasketOperations, 'updateBasket'> {
  language: string;
  formValues: ActivationForm;
  shoppingCartId: string;
  /** The data are in the cart. */
  proceedCallback: () => void;
  /** They are not; the step stays. */
  onErrorCallback?: () => void;
  /** Puts the form into the cart, and tells whether that went well. */
  updateBasketPersonalData: (data: ActivationForm) => Promise<boolean>;
}

export interface EsimRegistrationAddress {
  birthdate: string;
  areAddressValuesValid: boolean;
  handleAddressValues?: (values: NationalAddressValues) => void;
}

const ID_NUMBER_LENGTH = 10;
const { InProgress, Error: Failed } = RequestStatusEnum;

function useRegistration(
  {
    language,
    formValues,
    shoppingCartId,
    proceedCallback,
    onErrorCallback,
    updateBasketPersonalData,
    updateBasket,
    ...loadingCallbacks
  }: EsimRegistrationOptions,
  lookup: EsimRegistrationAddress,
) {
  const { idNumber = '', idNumberType = '' } = formValues;
  const ids = useSelfActivationIdsQuery({ language, idNumber, selectedIdType: idNumberType });
  const idType = ids.idType?.id ?? idNumberType;
  const { status, nationalities, fetchCountries } = useNationalAddressLookup({
    ...lookup,
    language,
    selectedIdType: idType,
    idNumber,
  });
  const cart = usePersonalDataCart({
    ...loadingCallbacks,
    shoppingCartId,
    language,
    updateBasket,
    isBusy: [status.countries, status.nationalAddress, ids.status].includes(InProgress),
  });
  const isSaudi = idType === defaultTypeIdentifiers[IdTypeEnum.SAUDI].id;

  return {
    dropdownOptions: {
      [Field.NATIONALITY]: nationalities,
      [Field.ID_NUMBER_TYPE]: ids.idsArray,
    },
    /** The number doesn't tell of which document it is. */
    shouldShowIdTypeDropdown: idNumber.length === ID_NUMBER_LENGTH && !ids.idType,
    idType,
    /** There is nothing to choose for who is Saudi by the identity document. */
    forcedNationality: isSaudi
      ? nationalities.find(({ id }) => id === DEFAULT_SAUDI_COUNTRY_ID)?.id
      : undefined,
    hasError: [status.countries, ids.status, cart.basketRequestStatus].includes(Failed),
    wrongDateOfBirth: status.nationalAddress === Failed,

    async onSubmitForm() {
      if (!shoppingCartId) return;
      const data = { ...formValues, [Field.ID_NUMBER_TYPE]: idType };
      if (await cart.write(() => updateBasketPersonalData(data))) proceedCallback();
      else onErrorCallback?.();
    },

    /** Only what has failed. */
    retry() {
      if (status.countries === Failed) fetchCountries();
      if (ids.status === Failed) ids.fetchAllIdTypes();
      if (cart.basketRequestStatus === Failed) cart.loadRecentBasket();
    },
  };
}

/** The step of the first checkout that puts the buyer's address and nationality into the order. */
export function useCheckoutEsimRegistration({
  handleAddressValues,
  areAddressValuesValid,
  ...options
}: EsimRegistrationOptions & Omit<EsimRegistrationAddress, 'birthdate'>) {
  const { retry: retryFetch, ...registration } = useRegistration(options, {
    birthdate: options.formValues.birthdate ?? '',
    areAddressValuesValid,
    handleAddressValues,
  });
  return { ...registration, retryFetch };
}

const NO_LOOKUP: EsimRegistrationAddress = { birthdate: '', areAddressValuesValid: false };

/** The same for a line that gets an eSIM in place of its SIM: its owner's address is known. */
export function useCheckoutEsimSwapRegistration(options: EsimRegistrationOptions) {
  const { wrongDateOfBirth: _, ...registration } = useRegistration(options, NO_LOOKUP);
  return registration;
}
