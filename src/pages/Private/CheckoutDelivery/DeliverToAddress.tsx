/*
 * Takes the buyer from choosing an address to submitting it with contact details. An address
 * enters through the saved list or the map, both ending in confirmAddress, which fills the address
 * state and parts of the form. Once it is confirmed, complete and not sold out, the details panel
 * opens over the map. Proceeding submits at once if the number is verified; otherwise the code
 * dialog comes first and submits afterwards. The address state and the live form stay separate
 * until submitAddress merges them.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  hasPosition,
  mapAddressToForm,
  RequestStatusEnum,
  useFeatureTogglesContext,
  useSession,
  type AddressInfo,
  type CheckoutSummary,
  type DeliveryAddressRecord,
  type DeliveryMethodOption,
  type SavedAddress,
  type useCheckoutDeliveryToAddress,
} from 'tavro_library';
import { useLiveForm } from '../../../components/Forms/useLiveForm';
import { MapToAddress } from '../../../components/MapToAddress';
import { useReach } from '../../../components/overlay/reach';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { useKeyboardShown } from '../../../components/UI/useKeyboardShown';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { DeliveryDetailsContainer } from './DeliveryDetailsContainer';
import { DeliveryForm } from './DeliveryForm';
import { DeliveryMethodsList } from './DeliveryMethodsList';
import {
  generateFormValidationSchema,
  getDeliveryToAddressInitialValues,
  getFullNumber,
  verifyNumber,
} from './deliveryToAddressForm';
import { SavedAddresses } from './SavedAddresses';
import { VerifyCheckoutOtp } from './VerifyCheckoutOtp';

const { Waiting, InProgress } = RequestStatusEnum;

interface DeliverToAddressProps {
  /**
   * The first entry has a special part: it is preselected when an address is confirmed, and its
   * phone number, if any, locks the contact field.
   */
  availableDeliveryMethods?: readonly DeliveryMethodOption[];
  submitDeliveryAddress: (address: DeliveryAddressRecord) => void;
  /** The step was done before. */
  isComplete: boolean;
  deliveryDetails: CheckoutSummary['deliveryDetails'];
  userPhoneNumber: string;
  /**
   * Made by the parent, which also reads its error and calls its retry. Calling the hook again
   * here would give a second, separate state.
   */
  deliveryToAddressResult: ReturnType<typeof useCheckoutDeliveryToAddress>;
}

/** A stored address or a place on the map, and then, above it, how the purchase comes and to whom. */
export function DeliverToAddress({
  availableDeliveryMethods = [],
  submitDeliveryAddress,
  isComplete,
  deliveryDetails,
  userPhoneNumber,
  deliveryToAddressResult: delivery,
}: DeliverToAddressProps) {
  const { t } = useTranslation();
  const { session } = useSession();
  const { enableSaudiNumbersRestriction, enableSendContractCopyToEmail } =
    useFeatureTogglesContext();
  const isKeyboardOpen = useKeyboardShown();
  const [firstMethod] = availableDeliveryMethods;

  // The initializer runs on the first render only, so a later change of session, summary or
  // methods does not overwrite what has been typed. The submitted address counts only if the step
  // was completed.
  const [initialValues] = useState(() =>
    getDeliveryToAddressInitialValues({
      submitted: isComplete ? deliveryDetails?.address : undefined,
      session,
      userPhoneNumber,
      availableDeliveryMethods,
    }),
  );
  const form = useLiveForm(
    generateFormValidationSchema({
      validateSaudi: enableSaudiNumbersRestriction,
      emailAddressEnabled: enableSendContractCopyToEmail,
    }),
    initialValues,
  );
  const [address, setAddress] = useState<DeliveryAddressRecord>({});
  // Confirmed means the buyer has picked the address; complete means enough is known about it.
  // They are separate because the map reports completeness through its own callback, and the back
  // button withdraws only the confirmation.
  const [isAddressConfirmed, setIsAddressConfirmed] = useState(false);
  const [isAddressComplete, setIsAddressComplete] = useState(false);
  /** The stored address needs nothing from the map. */
  const [isFromList, setIsFromList] = useState(false);
  const [extraPadding, setExtraPadding] = useState(true);
  const [isCodeVisible, setIsCodeVisible] = useState(false);
  // The number last proved by a code in this mounted component, in the full form of getFullNumber.
  // Changing the number makes the comparison fail, and returning to it makes it hold again.
  const [provenNumber, setProvenNumber] = useState('');

  // A sold-out city is told of on the map, where another one can be chosen.
  const map = useRef<View>(null);
  // All three conditions are needed. A map address without a saved id is confirmed first and opens
  // the panel only after onComplete has reported it as known.
  const isPanelOpen =
    isAddressConfirmed && isAddressComplete && !delivery.isSoldOutIn(address.locationId);
  // A number delivered with the first method cannot be edited here, so it also counts as verified
  // below and no code is asked for.
  const disableContactField = Boolean(firstMethod?.deliveryInformation?.phoneNumber);
  // Outside the locked case an empty number is ruled out first, so it can never match the initial
  // empty provenNumber. After that either a code proved in this component or verifyNumber's check
  // against the session and user number is enough.
  const isNumberVerified =
    disableContactField ||
    (form.values.phoneNumber !== '' &&
      (getFullNumber(form.values) === provenNumber ||
        verifyNumber(form.values, { session, userPhoneNumber })));

  // Shared by both sources. Only a call with savedAddressId marks the address complete here;
  // without one, completeness is left as onComplete sets it.
  const confirmAddress = (found: AddressInfo, savedAddressId?: string) => {
    // The address state starts as an empty object, so on the first confirmation the comparison
    // falls back to the one in the summary. Going from street A to street B clears the note, while
    // confirming A again keeps it.
    const earlier = address.address ?? deliveryDetails?.address.address;
    // How to find one address says nothing of another.
    if (earlier && earlier !== found.address) form.change('additionalInfo', '');
    // The selected city fills the gaps: a place found with a street but no city takes the city's
    // name, id and code, while values it does carry win. The locationId matters beyond submission,
    // as the sold-out test uses it.
    const { id, code, name } = delivery.selectedCity;
    setAddress({
      ...found,
      city: found.city ?? name,
      country: found.country ?? '',
      locationId: found.locationId ?? id,
      cityCode: found.cityCode ?? code,
      id: savedAddressId,
    });
    setIsAddressConfirmed(true);
    if (savedAddressId) setIsAddressComplete(true);
    // Runs on each confirmation, so a method picked earlier goes back to the first one. With no
    // methods the form keeps its value.
    if (firstMethod) form.change('deliveryMethodId', firstMethod.id);
  };

  // An address with an id, a position, a location and a city code is confirmed at once and skips
  // the map's completion. One lacking any of these is only recorded as the selection, and
  // confirming it is left to the map.
  const chooseSavedAddress = (saved: SavedAddress) => {
    const { latitude, longitude, locationId, cityCode } = saved.characteristic;
    const isDeliverable = Boolean(saved.id && latitude && longitude && locationId && cityCode);
    setIsFromList(isDeliverable);
    delivery.setSelectedSavedAddress(saved);
    if (isDeliverable) confirmAddress(mapAddressToForm(saved), saved.id);
  };

  // The map stays mounted under the panel, so it is taken out of reach here as well as through
  // aria-hidden and the untouchable style. All three follow isPanelOpen and have to change
  // together.
  useReach(map, !isPanelOpen);

  // The order of the spreads matters: form fields override address fields of the same name, and
  // the full number comes last so that it replaces the bare one. The indicative is dropped because
  // getFullNumber has already used it.
  const submitAddress = () => {
    const { phoneNumberIndicative, ...contact } = form.getValues();
    submitDeliveryAddress({ ...address, ...contact, phoneNumber: getFullNumber(form.getValues()) });
  };

  // Only a signed-in buyer is waited for; a guest gets the map or list whatever the status. While
  // this is true neither is drawn, so the list does not appear before its request has settled.
  const areAddressesOnTheirWay =
    session.isUserAuthenticated && [Waiting, InProgress].includes(delivery.deliveryAddressesStatus);

  return (
    <View style={styles.page}>
      {!areAddressesOnTheirWay &&
        (delivery.showMap ? (
          <View
            ref={map}
            aria-hidden={isPanelOpen}
            style={[styles.page, isPanelOpen && styles.untouchable]}
          >
            <MapToAddress
              availableDeliveryCities={delivery.filteredDeliveryCities}
              searchValue={delivery.searchValue}
              onChangeSearchValue={delivery.onChangeSearchValue}
              selectedCity={delivery.selectedCity}
              onSelectCity={delivery.onSelectCity}
              isValid={delivery.isValid}
              previousSelectedLocation={getDeliveryDetailsCoordinates(deliveryDetails)}
              hasSavedAddresses={delivery.deliveryAddresses.length > 0}
              selectedSavedAddress={delivery.selectedSavedAddress}
              selectedAddressFromList={isFromList}
              isKeyboardOpen={isKeyboardOpen}
              addressSelected={isPanelOpen}
              buttonLabel={t('checkout.delivery.confirmAddress')}
              // Who leaves a complete address for another place, or its town, doesn't mean it any more.
              onSelectAddress={(found, id) =>
                confirmAddress(found, isFromList || !delivery.isInSavedTown ? undefined : id)
              }
              onComplete={(isKnown) => {
                // For a stored address the map's answer is ignored: with isFromList true and
                // isKnown false the address remains complete. For a place from the map, isKnown
                // decides.
                setIsAddressComplete(isFromList || isKnown);
                // An unknown place also loses its confirmation. Otherwise a later report of true
                // would open the panel without the buyer confirming again.
                if (!isFromList && !isKnown) setIsAddressConfirmed(false);
              }}
              buttonCancelLabel={t('checkout.delivery.savedAddress')}
              onCancel={() => {
                // Back to the list, so the from-list mark must go too; if it stayed, onComplete
                // would treat the next map place as complete.
                setIsFromList(false);
                delivery.setShowMap(false);
                delivery.setSelectedSavedAddress(undefined);
              }}
            />
          </View>
        ) : (
          <SavedAddresses
            data={delivery.deliveryAddresses}
            onSelectSavedAddress={chooseSavedAddress}
            onSelectNewAddress={() => delivery.setShowMap(true)}
          />
        ))}
      <DeliveryDetailsContainer
        show={isPanelOpen}
        showContactInformation={form.values.deliveryMethodId !== ''}
        extraPadding={extraPadding}
        onBack={() => setIsAddressConfirmed(false)}
      >
        <DeliveryMethodsList
          availableDeliveryMethods={availableDeliveryMethods}
          selectedItem={form.values.deliveryMethodId}
          onPressItem={(id) => form.change('deliveryMethodId', id)}
        />
        {form.values.deliveryMethodId !== '' && (
          <>
            <DeliveryForm
              form={form}
              setExtraPadding={setExtraPadding}
              isNumberVerified={isNumberVerified}
              disableContactField={disableContactField}
            />
            <Button
              title={t('checkout.buttons.proceed')}
              disabled={!form.isValid || !address.address}
              onPress={() => {
                Keyboard.dismiss();
                // An unverified number only opens the dialog. The address is sent from the
                // dialog's submitAddress callback instead, so each press leads to one of the two
                // paths.
                if (isNumberVerified) submitAddress();
                else setIsCodeVisible(true);
              }}
              style={styles.proceed}
            />
          </>
        )}
      </DeliveryDetailsContainer>
      <VerifyCheckoutOtp
        completePhoneNumber={getFullNumber(form.values)}
        isVisible={isCodeVisible}
        changeVisibleStatus={setIsCodeVisible}
        submitAddress={() => {
          // Remembered so that proceeding again with the same number needs no second code. The new
          // state arrives with the next render, but submitAddress does not read it and can run
          // straight away.
          setProvenNumber(getFullNumber(form.getValues()));
          submitAddress();
        }}
      />
    </View>
  );
}

/** Nothing for a place that isn't known. */
function getDeliveryDetailsCoordinates(details: CheckoutSummary['deliveryDetails']) {
  const address = details?.address;
  return hasPosition(address) ? { coordinates: { lat: address.lat, lng: address.lng } } : undefined;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
  proceed: { width: '100%', marginTop: scale(30) },
});
