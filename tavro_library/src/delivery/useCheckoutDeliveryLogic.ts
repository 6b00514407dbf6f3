/*
 * Runs the delivery step of a checkout, from choosing an address to handing it over with the
 * contact details. A live state holds the shown step, the history for going back and the status of
 * the two writes, while the selected address lives in the delivery point and the picked stored
 * address in a state of its own. Stored addresses, once loaded, put their own step in front of the
 * others. A submission checks the agent code, builds the record from the selected address, writes
 * it to the cart and only then completes the step. Handlers that may run late read live values,
 * because those of their render can be out of date.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { DeliveryAddressRecord } from '../catalogue/cartUpdateRecords';
import { useCheckoutBasketContext, useCheckoutManagerContext } from '../checkout/checkoutContexts';
import type { DeliveryCity } from '../catalogue/stock';
import { useCheckoutBasketUpdateLogic } from '../checkout/useCheckoutBasketUpdateLogic';
import { type SavedAddress, updateCustomerAddress } from '../foundation/calls/customerManagement';
import { hasMaps } from '../foundation/calls/maps';
import { validateAgentReferralCode } from '../foundation/calls/user';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useLiveState } from '../foundation/useLiveState';
import { BasketShippingTypesEnum } from '../foundation/values/basket';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { filterCities, isInTownOf } from './deliveryCities';
import { type DeliveryDetailsForm, DeliveryDetailsFormFieldsEnum } from './deliveryDetailsForm';
import { TVR_3814_mock_location, TVR_69_default_location } from './sampleLocations';
import { moveSavedAddress } from './savedAddresses';
import { selectSavedAddress } from './selectedAddress';
import { useDeliveryCities } from './useDeliveryCities';
import { type DeviceLocation, useDeliveryPoint } from './useDeliveryPoint';
import { useSavedAddresses } from './useSavedAddresses';
import { useSoldOutCities } from './useSoldOutCities';

/**
 * Which of these a customer can go through is decided by the history: the stored addresses join it
 * once they are loaded, and the map only where maps are configured.
 */
export enum DeliveryStepsEnum {
  SelectSavedAddress = 'SelectSavedAddress',
  SelectCityList = 'SelectCityList',
  SelectAddress = 'SelectAddress',
  DeliveryDetails = 'DeliveryDetails',
}

export enum DeliveryMethodsEnum {
  Address = 'Address',
  PickUpInStore = 'PickUpInStore',
}

/** The stored address that is picked. */
export interface SelectedSavedAddressInfo {
  id?: string;
  /** It has to be found on the map before anything can be delivered there. */
  wasSavedAddressInvalid?: boolean;
  /** As it was last corrected. */
  updatedAddress?: SavedAddress;
}

/**
 * Error is renamed so that it doesn't hide the global Error.
 */
const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;
const Step = DeliveryStepsEnum;

/**
 * Compares the JSON texts, so the order of the keys matters; both sides are built by
 * moveSavedAddress, which keeps it the same. Without a former correction the other side is
 * undefined and never equal.
 */
const isSame = (one: SavedAddress, other?: SavedAddress) =>
  JSON.stringify(one) === JSON.stringify(other);

/**
 * The code is optional: an empty or missing one is valid without a request. Any status other than
 * SUCCESS counts as invalid.
 */
async function isAgentCodeValid(agentReferralCode = '') {
  if (!agentReferralCode) return true;
  const { status } = await validateAgentReferralCode({ agentReferralCode });
  return status === ResponseStatusEnum.SUCCESS;
}

/** The address that is there from the start, where none is to be chosen. */
function useFixedAddress(isCCP: boolean) {
  const { summary } = useCheckoutManagerContext();
  const { enableGoogleMapsMock, isTvr69Enabled } = useFeatureTogglesContext();
  const { isESimSwap, isSimSwap } = summary?.invoiceDetails ?? {};
  const isRoaming = summary?.identityIdValidationDetails?.isCustomerRoaming;
  // Comes before the mock location, so a roaming SIM swap in the care portal gets its own address
  // even with the mock switched on.
  if (isTvr69Enabled && isCCP && isRoaming && (isESimSwap || isSimSwap))
    return TVR_69_default_location;
  return enableGoogleMapsMock ? TVR_3814_mock_location : undefined;
}

/** The contact number that the form starts with. A number that the server knows can't be changed. */
function useContactNumber() {
  // The first number that isn't empty wins, from the delivery method down to the session. Only one
  // that comes with the first delivery method locks the field.
  const { currentStep, summary } = useCheckoutManagerContext();
  const { sessionMsisdn } = useSession();
  const { isTvr8727Enabled } = useFeatureTogglesContext();
  const method = currentStep?.availableDeliveryMethods?.[0];
  const knownNumber = method?.deliveryInformation?.phoneNumber;
  return {
    initialDeliveryPhoneNumber:
      knownNumber ||
      summary?.deliveryDetails?.address.phoneNumber ||
      summary?.serviceConfigurationDetails?.phoneNumber ||
      summary?.contactOtpDetails?.phoneNumber ||
      sessionMsisdn,
    disablePhoneNumberEdition: Boolean(knownNumber),
    showAgentReferralCodefield: Boolean(isTvr8727Enabled && method?.showAgentReferralCodefield),
  };
}

/**
 * The delivery step of a checkout: a stored address or a city, the place on the map, and whom to ask
 * for there.
 */
export function useCheckoutDeliveryLogic({
  language,
  checkoutGoBack,
  isCCP = false,
  onLoadingStart,
  onLoadingDone,
  ...device
}: LoadingCallbacks &
  DeviceLocation & {
    language: string;
    checkoutGoBack: () => void;
    /** The caller is the care portal. */
    isCCP?: boolean;
  }) {
  const { submitStep } = useCheckoutManagerContext();
  const checkoutBasket = useCheckoutBasketContext();
  const { session } = useSession();
  const { isTvr6728Enabled } = useFeatureTogglesContext();
  const fixedAddress = useFixedAddress(isCCP);

  /** Without a map the city will do, and the rest is said with the details. */
  const mapSteps = hasMaps() ? [Step.SelectAddress] : [];
  // getState gives the current values even to a handler from an older render, which state can't
  // do. The handlers below depend on this after each await and against double submission.
  const { state, getState, change } = useLiveState(() => ({
    deliveryStep: fixedAddress ? Step.DeliveryDetails : Step.SelectCityList,
    /** What "back" goes through, whichever way the customer came. */
    history: fixedAddress
      ? [Step.DeliveryDetails]
      : [Step.SelectCityList, ...mapSteps, Step.DeliveryDetails],
    submission: Waiting,
    addressUpdate: Waiting,
  }));
  const { deliveryStep } = state;
  const showStep = (next: DeliveryStepsEnum) => change({ deliveryStep: next });

  const { basketRequestStatus, loadRecentBasket } = useCheckoutBasketUpdateLogic({
    basketId: checkoutBasket.basket.id,
    language,
    updateBasket: checkoutBasket.updateBasket,
    updateOnMount: true,
  });
  const { deliveryCities, citiesStatus, reloadCities } = useDeliveryCities(language);
  const [searchValue, onChangeSearchValue] = useState('');

  const point = useDeliveryPoint({
    ...device,
    language,
    deliveryCities,
    // A fixed address is valid from the start, without any city being selected, so the details can
    // be submitted at once.
    getInitialAddress: () => ({ isValid: Boolean(fixedAddress), addressInfo: fixedAddress }),
  });
  const { isUpdatingLocation, userHasMovedPin, checkLocation } = point;
  // A shortage found while submitting is laid over the selection by the id of its city. It
  // therefore holds when the same city is chosen again, even if the city list still reports stock.
  const { isSoldOutIn, keepSoldOut } = useSoldOutCities();
  const selectedAddressInfo = isSoldOutIn(point.selectedAddressInfo.selectedCity?.id)
    ? { ...point.selectedAddressInfo, isOutOfStock: true }
    : point.selectedAddressInfo;
  // The effect event lets the check run once on mount and still call the latest checkLocation,
  // without making it a dependency that would repeat the check.
  const checkLocationFirst = useEffectEvent(checkLocation);
  useEffect(() => void checkLocationFirst(), []);

  const [selectedSavedAddressInfo, setSelectedSavedAddressInfo] =
    useState<SelectedSavedAddressInfo>({});
  const { savedAddresses, savedAddressesStatus, fetchSavedAddresses } = useSavedAddresses({
    isWanted: !fixedAddress,
    // Runs after each load, so the step is first taken out of the history and then put in front.
    // City list, map and details become stored addresses, city list, map and details, and a second
    // load leaves it at that. Whatever step is shown, the customer is taken to the stored
    // addresses, with the preferred one picked or else the first.
    onLoaded: (addresses) => {
      const picked = addresses.find(({ preferred }) => preferred) ?? addresses[0];
      setSelectedSavedAddressInfo({ id: picked?.id });
      const later = getState().history.filter((step) => step !== Step.SelectSavedAddress);
      change({
        deliveryStep: Step.SelectSavedAddress,
        history: [Step.SelectSavedAddress, ...later],
      });
    },
  });
  // Looked up by id on each render, so it follows a reloaded list and is undefined when the id
  // isn't in it.
  const pickedAddress = savedAddresses.find(({ id }) => id === selectedSavedAddressInfo.id);

  // A stored address that can be delivered to leads straight to the details. Any other is marked
  // as invalid, which later allows its correction, and leads to the map, or to the city list where
  // there are no maps.
  const confirmSavedAddressSelection = async () => {
    const selected = selectSavedAddress(pickedAddress, deliveryCities, isTvr6728Enabled);
    await point.selectAddress(selected);
    if (!selected.isValid)
      setSelectedSavedAddressInfo((previous) => ({ ...previous, wasSavedAddressInvalid: true }));
    const [elsewhere = Step.SelectCityList] = mapSteps;
    showStep(selected.isValid ? Step.DeliveryDetails : elsewhere);
  };

  /** An address that could not be delivered to is stored with the place that was found for it. */
  const updateInvalidSavedAddressIfNeeded = async () => {
    // Read from the point and not from the render, as the pin may have moved since.
    const { addressInfo, isValid, selectedCity } = point.getSelectedAddress();
    const { wasSavedAddressInvalid, updatedAddress } = selectedSavedAddressInfo;
    if (!isTvr6728Enabled || !pickedAddress || !wasSavedAddressInvalid) return;
    // Outside the cities little more than the position is known, which would wipe out the rest.
    if (!addressInfo || !isValid) return;
    // A place in another town is a different address and must not replace the stored one.
    if (!isInTownOf(pickedAddress.characteristic, deliveryCities, selectedCity)) return;
    const contactMedium = moveSavedAddress(pickedAddress, addressInfo);
    // Confirming the same place again sends no second request.
    if (isSame(contactMedium, updatedAddress)) return;
    change({ addressUpdate: InProgress });
    const { status } = await updateCustomerAddress({ id: session.SSOId, contactMedium });
    const isUpdated = status === ResponseStatusEnum.SUCCESS;
    if (isUpdated)
      setSelectedSavedAddressInfo((previous) => ({ ...previous, updatedAddress: contactMedium }));
    // A failed correction shows in this status only. It isn't part of hasError and doesn't keep
    // the customer from going on.
    change({ addressUpdate: isUpdated ? Success : Failed });
  };

  const buildAddressRecord = (values: DeliveryDetailsForm): DeliveryAddressRecord => {
    // Called inside the try block of submitDeliveryDetails, so an error thrown here ends as a
    // failed submission.
    const { addressInfo, isValid, isSavedAddress } = point.getSelectedAddress();
    if (!addressInfo || !isValid) return raise();
    const { address = '', city = '', country = '' } = addressInfo;
    // Later entries win: the place overrides form values of the same name, and the three defaults
    // replace undefined with an empty text. The id goes along only for a stored address, so that a
    // new one isn't taken for it.
    return {
      ...values,
      ...addressInfo,
      address,
      city,
      country,
      ...(isSavedAddress && { id: selectedSavedAddressInfo.id }),
      deliveryMethodId: BasketShippingTypesEnum.STANDARD,
    };
  };

  const submitDeliveryDetails = async (
    values: DeliveryDetailsForm,
    onFieldError: (problem: { field: DeliveryDetailsFormFieldsEnum; error: string }) => void,
  ) => {
    // Two quick taps can call the same handler of one render. The live status is set before the
    // first await, so the second call already finds it InProgress and returns.
    if (getState().submission === InProgress) return;
    change({ submission: InProgress });
    if (!(await isAgentCodeValid(values.agentReferralCode))) {
      // Back to Waiting and not Failed: the customer corrects the field and submits again, without
      // a general error.
      change({ submission: Waiting });
      onFieldError({
        field: DeliveryDetailsFormFieldsEnum.AgentReferralCode,
        error: getConfigs().translate('checkout.delivery.agentCode.invalid'),
      });
      return;
    }
    try {
      const address = buildAddressRecord(values);
      // Starts as Failed, so a write that is refused without a reason shows as an error. If the
      // callback reports the city as sold out, it becomes Waiting, and selectedAddressInfo tells
      // about the shortage instead. Only a written cart leads to submitStep and Success; if
      // submitStep throws, the catch block makes it Failed.
      let next = Failed;
      const isWritten = await checkoutBasket.updateDeliveryInfo({ addressDetails: address }, () => {
        keepSoldOut(address.locationId);
        next = Waiting;
      });
      if (isWritten) {
        await submitStep({ id: CheckoutStepIdentifierEnum.Delivery, payload: { address } });
        next = Success;
      }
      change({ submission: next });
    } catch {
      change({ submission: Failed });
    }
  };

  const requests = [
    basketRequestStatus,
    savedAddressesStatus,
    citiesStatus,
    state.submission,
    state.addressUpdate,
  ];
  // Loading lasts while at least one of these requests runs. Moving the pin isn't among them and
  // has isUpdatingLocation for itself.
  useLoadingCallbacks(requests.includes(InProgress), { onLoadingStart, onLoadingDone });

  const { translate } = getConfigs();
  // Stands in the list like a city but isn't one. It is told apart by isCurrentLocation, and
  // choosing it selects the real city around the device.
  const currentLocationCity: DeliveryCity = {
    id: 'CURRENT_LOCATION',
    name: translate('checkout.delivery.subSteps.selectAddress.currentLocation'),
    isCurrentLocation: true,
    code: '',
    hasAvailableStock: false,
  };

  return {
    deliveryStep,
    deliveryMethodsList: [
      {
        id: DeliveryMethodsEnum.Address,
        title: translate('checkout.steps.deliver.deliveryMethod.address'),
      },
    ],
    ...useContactNumber(),

    hasError:
      [basketRequestStatus, citiesStatus, state.submission].includes(Failed) ||
      Boolean(checkoutBasket.hasError),
    // Each failed part is taken up separately, so what has already arrived isn't loaded again. A
    // failed submission is only reset, and the form has to be submitted anew.
    retry() {
      if (basketRequestStatus === Failed) loadRecentBasket();
      if (checkoutBasket.hasError) checkoutBasket.tryAgain();
      if (state.submission === Failed) change({ submission: Waiting });
      if (citiesStatus === Failed) reloadCities();
      // Later they would take the customer back to the beginning.
      if (savedAddressesStatus === Failed && deliveryStep === Step.SelectCityList)
        void fetchSavedAddresses();
    },

    handleGoBack() {
      const { history, deliveryStep: shown } = getState();
      // The first step has no predecessor: its index 0 gives history[-1], which is undefined, and
      // the customer leaves the delivery step. From the details in a history of city list, map and
      // details, index 2 leads to the map.
      const previous = history[history.indexOf(shown) - 1];
      if (previous) showStep(previous);
      else checkoutGoBack();
    },
    selectDeliveryNewAddress() {
      // Keeps the picked id but drops the mark of an invalid address, so that the new address
      // isn't written over the stored one later.
      setSelectedSavedAddressInfo(({ id }) => ({ id }));
      showStep(Step.SelectCityList);
    },
    openCityList: () => showStep(Step.SelectCityList),
    /** Begins anew, from a sold-out city. */
    selectOtherAddress: () => showStep(state.history[0] ?? Step.SelectCityList),
    async confirmDeliveryAddress() {
      // Waits for the correction, so the details appear after it, but goes on whether or not it
      // succeeded.
      await updateInvalidSavedAddressIfNeeded();
      showStep(Step.DeliveryDetails);
    },
    submitDeliveryDetails,

    deliverToAddressResult: {
      availableDeliveryCities: [
        ...(point.isLocationPermissionAllowed && hasMaps() ? [currentLocationCity] : []),
        ...filterCities(deliveryCities, searchValue),
      ],
      searchValue,
      onChangeSearchValue,
      async onSelectCity(city: DeliveryCity) {
        // Empties the search, so that the whole list is there when the customer comes back to it.
        onChangeSearchValue('');
        // undefined means that a later choice has taken over. The deliveryStep compared below is
        // the one shown when this handler was rendered, against the live one.
        const isDeliverable = await point.chooseCity(city);
        // Who has chosen something else or gone elsewhere since isn't called back.
        if (isDeliverable === undefined || getState().deliveryStep !== deliveryStep) return;
        // A city whose place wasn't found leads on as well, since the map is where the place can
        // be set. Without maps the details come next.
        const [next = Step.DeliveryDetails] = mapSteps;
        showStep(next);
      },

      savedAddresses,
      savedAddressesStatus,
      fetchSavedAddresses,
      selectedSavedAddressInfo,
      setSelectedSavedAddressInfo,
      // Replaces the whole object, so the invalid mark and the last correction of the address
      // picked before don't pass to this one.
      handleChangeSelectedSavedAddress: (id: string) => setSelectedSavedAddressInfo({ id }),
      confirmSavedAddressSelection,
      updateInvalidSavedAddressIfNeeded,
      updateAddressInfoRequestStatus: state.addressUpdate,

      selectedAddressInfo,
      userHasMovedPin,
      isUpdatingLocation,
      confirmAddressButtonEnabled: Boolean(
        selectedAddressInfo.isValid &&
        !selectedAddressInfo.isOutOfStock &&
        selectedAddressInfo.selectedCity &&
        selectedAddressInfo.addressInfo &&
        !isUpdatingLocation &&
        userHasMovedPin,
      ),
      changeMapCoordinates: point.changeMapCoordinates,
      moveToCurrentLocation: point.moveToCurrentLocation,
      currentLocation: point.currentLocation,
      isLocationPermissionAllowed: point.isLocationPermissionAllowed,
      checkLocation,
      googleSearchValue: point.googleSearchValue,
      onChangeGoogleSearchValue: point.onChangeGoogleSearchValue,
      googleSuggestions: point.googleSuggestions,
      getGoogleSuggestions: point.getGoogleSuggestions,
      onSelectGoogleSuggestion: point.onSelectGoogleSuggestion,
      onClearGoogleSearchValue: point.onClearGoogleSearchValue,
    },
  };
}
