/*
 * Runs the delivery part of the checkout, showing one screen at a time. The step, the chosen
 * address and the error state come from a single hook; this component maps the step to a screen
 * and a title and passes the hook's actions down. It keeps just one thing itself, the details last
 * submitted, so that the form can be filled again after a change of address. Loading, location and
 * leaving the checkout are handed to the hook as callbacks.
 */
import { useState } from 'react';
import {
  DeliveryStepsEnum,
  isNationalAddress,
  useCheckoutDeliveryLogic,
  useFeedbackOperations,
  type DeliveryAddressRecord,
  type LanguageEnum,
} from 'tavro_library';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { GenericErrorModal } from '../../../components/UI-V2/GenericError/GenericError';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { useBackButton } from '../../../navigation';
import { getCurrentLocation, requestUserLocation } from '../../../platform/location';
import { useTranslation } from '../../../texts';
import { useTheme } from '../../../theme';
import { DeliveryDetailsForm } from './DeliveryDetailsForm';
import { DeliverySelectAddress } from './DeliverySelectAddress';
import { DeliverySelectFromMap } from './MapDeliveryPoint/DeliverySelectFromMap';
import { SelectDeliveryCity } from './SelectDeliveryCity';

const Step = DeliveryStepsEnum;

/** Where a purchase goes, and who receives it: one screen after the other. */
export function DeliveryManager({ goBack }: { goBack: () => void }) {
  const { t, i18n } = useTranslation();
  const { theme } = useTheme();
  const { showLoading, hideLoading } = useFeedbackOperations();
  // goBack is used in two ways: the hook gets it as the way out of the checkout, and the error
  // dialog below calls it directly.
  const delivery = useCheckoutDeliveryLogic({
    language: i18n.language as LanguageEnum,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    checkoutGoBack: goBack,
    checkLocationPermission: requestUserLocation,
    getCurrentLocation,
  });
  const { deliveryStep, deliverToAddressResult: place } = delivery;
  // Undefined as long as no address information is there. The details form gets it as well, to
  // compare with the address that the sent details belong to.
  const address = place.selectedAddressInfo.addressInfo?.address;
  /** For who has to choose another address after that. */
  const [sentDetails, setSentDetails] = useState<DeliveryAddressRecord>();
  // The system's back button and the arrow in the top bar share one handler, so both move through
  // the steps alike.
  useBackButton(delivery.handleGoBack);

  // Functions rather than elements, so that only the current step's screen is built. The Record
  // type makes a new step fail to compile until it has a screen here.
  const draw: Record<DeliveryStepsEnum, () => React.ReactNode> = {
    // Reduces the stored records to what the list draws. A national address gets a translated name
    // in place of its description; missing texts become empty strings, and a missing preference
    // counts as not default.
    [Step.SelectSavedAddress]: () => (
      <DeliverySelectAddress
        addresses={place.savedAddresses.map(({ id = '', preferred, characteristic }) => ({
          id,
          name: isNationalAddress({ characteristic })
            ? t('National Address')
            : (characteristic.description ?? ''),
          text: characteristic.street1 ?? '',
          isDefault: preferred ?? false,
        }))}
        selectedAddressId={place.selectedSavedAddressInfo.id}
        onAddNewAddress={delivery.selectDeliveryNewAddress}
        onSelectAddress={place.handleChangeSelectedSavedAddress}
        onConfirmAddressSelection={() => void place.confirmSavedAddressSelection()}
      />
    ),
    // The hook's results are spread first, so the props named after them win; onSelectCity, for
    // one, is wrapped to drop its promise.
    [Step.SelectCityList]: () => (
      <SelectDeliveryCity
        {...place}
        onSelectCity={(city) => void place.onSelectCity(city)}
        hasAccessToLocation={place.isLocationPermissionAllowed}
        checkLocation={() => void place.checkLocation()}
      />
    ),
    [Step.SelectAddress]: () => (
      <DeliverySelectFromMap
        {...place}
        confirmDeliveryAddress={delivery.confirmDeliveryAddress}
        openCityList={delivery.openCityList}
      />
    ),
    // The form reads its starting values when it mounts. On a return from choosing another address
    // it is mounted anew, which is why the sent details have to be kept up here.
    [Step.DeliveryDetails]: () => (
      <DeliveryDetailsForm
        submitDeliveryDetails={(details, onFieldError) => {
          // Stored before the submission and whatever its outcome, together with the address they
          // were typed for; details of a failed attempt are kept too.
          setSentDetails({ ...details, address });
          return delivery.submitDeliveryDetails(details, onFieldError);
        }}
        sentDetails={sentDetails}
        address={address}
        isOutOfStock={place.selectedAddressInfo.isOutOfStock}
        selectOtherAddress={delivery.selectOtherAddress}
        deliveryPhoneNumber={delivery.initialDeliveryPhoneNumber}
        disablePhoneNumberInput={delivery.disablePhoneNumberEdition}
        showAgentReferralCodefield={delivery.showAgentReferralCodefield}
      />
    ),
  };

  // The error dialog is a sibling of the screen, so showing or closing it leaves the form mounted.
  return (
    <>
      <SafeArea
        // The panel below the map runs down to the edge by itself.
        insets={deliveryStep === Step.SelectAddress ? ['top', 'left', 'right'] : ALL_EDGES}
        color={theme.V2.background.surface.primary}
      >
        <TopNavigation title={t(titles[deliveryStep])} onBackPress={delivery.handleGoBack} />
        {draw[deliveryStep]()}
      </SafeArea>
      {/* Above the screen, not in its place: what was typed is there again when it is tried again. */}
      {delivery.hasError && (
        <GenericErrorModal
          onTryAgain={delivery.retry}
          // To try again brings back the form, which leads on to everything else.
          onBack={deliveryStep === Step.DeliveryDetails ? undefined : goBack}
        />
      )}
    </>
  );
}

/**
 * Translation keys, looked up by step when drawing. City list and map share one title, as two
 * views of choosing a location.
 */
const titles: Record<DeliveryStepsEnum, string> = {
  [Step.SelectSavedAddress]: 'checkout.delivery.subSteps.selectSavedAddress.title',
  [Step.SelectCityList]: 'checkout.delivery.subSteps.selectLocation.title',
  [Step.SelectAddress]: 'checkout.delivery.subSteps.selectLocation.title',
  [Step.DeliveryDetails]: 'checkout.delivery.subSteps.deliveryDetails.title',
};
