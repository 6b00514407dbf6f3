/*
 * Lets somebody pick a delivery address on a map: by touching or moving it, by searching, typing,
 * choosing a city or using the phone's position. Most ways set the selected place, whose
 * coordinates or place id go to the lookup hook; a chosen city is looked up by its name instead.
 * The address that comes back is shown on the map, fills the text field and may change the city.
 * The button and the automatic handover send the same computed address, and both wait until pin,
 * address and city agree.
 */
import { memo, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import {
  ButtonStyleEnum,
  hasPosition,
  useMapOperations,
  useNewest,
  type AddressInfo,
  type DeliveryCity,
  type SavedAddress,
} from 'tavro_library';
import { getCurrentLocation } from '../../platform/location';
import type { MapEvent, MapHandle } from '../../platform/map';
import { useTranslation } from '../../texts';
import {
  createStyles,
  getColorWithOpacity,
  Metrics,
  scale,
  useStyles,
  useTheme,
} from '../../theme';
import { DEFAULT_ADDRESS, handleMapClick, hasMap, INITIAL_CAMERA, MapStyled } from '../Map';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { GradientContainer } from '../UI/GradientContainer/GradientContainer';
import { OptionsItem } from '../UI/OptionsItem/OptionsItem';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';
import { AutoCompleteMap } from './AutoCompleteMap';
import { DeliveryEmptyStocks } from './DeliveryEmptyStocks';
import { FakeCustomMarker } from './FakeCustomMarker';
import { handleRequestUserLocation } from './handleRequestUserLocation';
import { computeAddressInfoToSubmit, isTyped, type SelectedPlace } from './selectedPlace';

interface MapToAddressProps {
  /** Those that fit the caller's search. */
  availableDeliveryCities: readonly DeliveryCity[];
  searchValue: string;
  onChangeSearchValue: (text: string) => void;
  selectedCity: DeliveryCity;
  /** The chosen city has stock. */
  isValid: boolean;
  onSelectCity: (name: string) => void;
  /** Where to start when there is no saved address. */
  previousSelectedLocation?: SelectedPlace | undefined;
  /** The saved address that is used or changed. */
  selectedSavedAddress?: SavedAddress | undefined;
  /** The saved address needs no search. */
  selectedAddressFromList?: boolean;
  buttonLabel: string;
  /**
   * Called by the button alone. The second argument is the id of the saved address that was passed
   * in, and undefined without one.
   */
  onSelectAddress: (address: AddressInfo, savedAddressId?: string) => void;
  buttonCancelLabel?: string;
  /** Back to the saved addresses. */
  onCancel?: () => void;
  /**
   * The cancel button needs this as well as onCancel and buttonCancelLabel.
   */
  hasSavedAddresses?: boolean;
  /** Told again and again whether an address is known. */
  onComplete?: (isComplete: boolean) => void;
  /** Hands the address over as soon as it is known, and again after every change. */
  selectOnComplete?: boolean;
  onCompleteAction?: (address: AddressInfo) => void;
  /** Offers to make this the preferred address. */
  setPreferred?: () => void;
  preferredValue?: boolean;
  /** One more condition of the button. */
  extraButtonValidation?: boolean;
  isKeyboardOpen?: boolean;
  hideStockValidation?: boolean;
  /** Leaves out what the pin says of its place. */
  addressSelected?: boolean;
}

/**
 * Case is ignored, so "RIYADH" from the lookup and "Riyadh" from the city list do not set off a
 * change of city.
 */
const isSameName = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** Without a place chosen before, the one that the map opens on; nobody could see it without a map. */
function getFirstPlace(previous?: SelectedPlace): SelectedPlace | undefined {
  // Only a place with coordinates has to pass hasPosition; a suggestion or a typed address counts
  // as known as it is.
  const isKnown = previous && (!('coordinates' in previous) || hasPosition(previous.coordinates));
  if (isKnown) return previous;
  return hasMap() ? DEFAULT_ADDRESS : undefined;
}

/** An address under a pin: by the finger, by a search, by its city or by where the phone is. */
export function MapToAddress({
  availableDeliveryCities,
  searchValue,
  onChangeSearchValue,
  selectedCity,
  isValid,
  onSelectCity,
  previousSelectedLocation,
  selectedSavedAddress,
  selectedAddressFromList = false,
  buttonLabel,
  onSelectAddress,
  buttonCancelLabel,
  onCancel,
  hasSavedAddresses = false,
  onComplete,
  selectOnComplete = false,
  onCompleteAction,
  setPreferred,
  preferredValue = false,
  extraButtonValidation = true,
  isKeyboardOpen = false,
  hideStockValidation = false,
  addressSelected = false,
}: MapToAddressProps) {
  const { t, i18n } = useTranslation();
  const { theme } = useTheme();
  const { bottom } = useInsets();
  const drawn = useStyles(styles);
  const map = useRef<MapHandle>(null);

  // With a saved address nothing is selected at first: the lookup gets neither coordinates nor a
  // place id, the field shows the saved street, and the button stays disabled until something is
  // chosen.
  const [selectedPlace, setSelectedPlace] = useState(() =>
    selectedSavedAddress ? undefined : getFirstPlace(previousSelectedLocation),
  );
  const [addressByMap, setAddressByMap] = useState(
    selectedSavedAddress?.characteristic.street1 ?? '',
  );
  const [isMapReady, setIsMapReady] = useState(false);
  /** The pin no longer shows the chosen place. */
  const [isMoving, setIsMoving] = useState(false);
  /** The map shows the chosen city, whatever place was chosen before. */
  const [isCityShown, setIsCityShown] = useState(false);
  const startChoice = useNewest();

  // A chosen city leaves selectedPlace as it was but keeps it from the lookup, which would
  // otherwise still be asked for the earlier place.
  const searched = isCityShown ? undefined : selectedPlace;
  const { addressInfo, isUpdatingAddress, updateAddressInfoForCoordinatesBySelectedCity } =
    useMapOperations({
      language: i18n.language || 'en',
      coordinates: searched && 'coordinates' in searched ? searched.coordinates : undefined,
      placeId: searched && 'suggestion' in searched ? searched.suggestion.placeId : undefined,
    });
  // Typed text goes out alone, without the ids of the city; a found address gets the id and code
  // of the selected city.
  const addressToSubmit = computeAddressInfoToSubmit(selectedPlace, addressInfo, selectedCity);
  // Without an address, or with one that names no city, there is nothing to contradict the
  // selected city, so it counts as known.
  const isCityKnown = !addressInfo?.city || isSameName(addressInfo.city, selectedCity.name);
  /** Pin, address and city belong together. */
  const isSettled = !isUpdatingAddress && !isMoving && (isCityKnown || isTyped(selectedPlace));

  // The only way to change selectedPlace after the first draw. Starting a new choice makes a
  // position request that is still pending outdated, and leaving the city view lets the lookup
  // follow the place again. With undefined it clears the choice.
  const choosePlace = (place: SelectedPlace | undefined) => {
    startChoice();
    setIsCityShown(false);
    setSelectedPlace(place);
  };

  // The choice starts before permission is asked for, so whatever is chosen while that question is
  // open also wins over the phone's position. If no coordinates come back, nothing changes.
  const handleUserGeolocation = () => {
    // Who has chosen something else meanwhile stays there.
    const isNewest = startChoice();
    const choosePosition = async () => {
      const coordinates = await getCurrentLocation();
      if (coordinates && isNewest()) choosePlace({ coordinates });
    };
    return handleRequestUserLocation(() => void choosePosition());
  };

  // DEFAULT_ADDRESS is compared by identity: the place that the map merely opens on does not count
  // as chosen, so the phone's position may replace it. A saved address or any other place prevents
  // that.
  const startAtUser = useEffectEvent(() => {
    const isChosen = selectedPlace !== undefined && selectedPlace !== DEFAULT_ADDRESS;
    if (!selectedSavedAddress && !isChosen) void handleUserGeolocation();
  });
  // With a map this waits until it is ready; without one it runs right after mounting. The event
  // reads the state of that moment, so a place chosen before the map was ready is kept.
  useEffect(() => {
    if (isMapReady || !hasMap()) startAtUser();
  }, [isMapReady]);

  // Runs for a new address, and again once the map is ready, as the address may have arrived
  // earlier. During a move it does nothing, or the map would be pulled from under the finger; the
  // end of the move chooses a new point, whose address then comes through here.
  const showAddress = useEffectEvent(() => {
    if (isMoving || !hasPosition(addressInfo)) return;
    const { lat: latitude, lng: longitude } = addressInfo;
    handleMapClick({ coordinate: { latitude, longitude } }, map);
  });
  useEffect(() => showAddress(), [addressInfo, isMapReady]);

  // What is being typed stays.
  const isFollowed = isCityShown || (selectedPlace !== undefined && !isTyped(selectedPlace));
  // Setting state while drawing makes React draw again at once with the new text. Remembering the
  // address object limits this to once per address; without it the component would draw in an
  // endless loop, and later edits would be overwritten.
  const [followed, setFollowed] = useState<AddressInfo>();
  if (addressInfo !== followed) {
    setFollowed(addressInfo);
    if (isFollowed && addressInfo?.address && addressInfo.city)
      setAddressByMap(addressInfo.address);
  }
  // Asks the caller to change to the city of the found address. With Riyadh selected and the pin
  // set down in Jeddah, isCityKnown is false and onSelectCity gets "Jeddah"; once selectedCity has
  // followed, the names match and the calls stop. An address still being updated is skipped, as it
  // may belong to the earlier choice.
  const followCity = useEffectEvent(() => {
    if (isFollowed && !isUpdatingAddress && !isCityKnown && addressInfo?.city)
      onSelectCity(addressInfo.city);
  });
  useEffect(() => followCity(), [addressInfo, isUpdatingAddress, selectedCity.name]);

  // A place that is still being looked up reports nothing, so the caller's last value stands.
  // Without a place but with an address both calls are made, false first, so true is the last
  // word.
  const report = useEffectEvent(() => {
    if (!selectedPlace) onComplete?.(false);
    else if (isTyped(selectedPlace)) onComplete?.(true);
    if (addressInfo) onComplete?.(true);
  });
  useEffect(() => report(), [selectedPlace, addressByMap, isMapReady, addressInfo]);

  // The id and code of the city are part of the address handed over, so a change of either is
  // enough to hand it over again.
  const handOver = useEffectEvent(() => {
    if (selectOnComplete && isSettled && addressToSubmit) onCompleteAction?.(addressToSubmit);
  });
  useEffect(
    () => handOver(),
    [selectOnComplete, isSettled, selectedPlace, addressInfo, selectedCity.id, selectedCity.code],
  );

  /** Why nothing can be delivered to the place that is shown. */
  const getObstacle = () => {
    // The order matters: a missing address is told before missing stock. A city without a name
    // gives no notice; one without stock is told apart by whether it has an id.
    if (isFollowed && !isUpdatingAddress && !addressInfo) return t('map.noAddress.title');
    if (!selectedCity.name || selectedCity.hasAvailableStock) return undefined;
    return selectedCity.id
      ? t('checkout.delivery.stocks.noLocation')
      : t('checkout.delivery.subSteps.selectAddress.unsupportedLocation.title');
  };
  const obstacle = hideStockValidation ? undefined : getObstacle();

  // Serves touches and the end of a move alike, so both lead to a lookup by coordinates.
  const choosePoint = (event: MapEvent) => {
    Keyboard.dismiss();
    choosePlace({ coordinates: handleMapClick(event, map) });
  };

  const pageColor = theme.background;
  return (
    <View style={drawn.screen}>
      <MapStyled
        ref={map}
        initialCamera={INITIAL_CAMERA}
        minZoomLevel={0}
        maxZoomLevel={20}
        onMapReady={() => setIsMapReady(true)}
        onPress={choosePoint}
        onMoveStart={() => setIsMoving(true)}
        onMoveEnd={(event) => {
          // Until this is reset isSettled stays false, which disables the button and holds back
          // the handover while the map moves.
          setIsMoving(false);
          choosePoint(event);
        }}
      />
      {hasMap() && (
        <Marker
          isValid={isValid && (isUpdatingAddress || addressInfo !== undefined)}
          mapReady={isMapReady && isFollowed && !addressSelected}
        />
      )}
      <View style={drawn.band}>
        <GradientContainer colors={[pageColor, getColorWithOpacity(pageColor, 0)]} />
      </View>

      <View style={drawn.top}>
        <View style={drawn.panel}>
          <AutoCompleteMap
            addressByMap={addressByMap}
            availableDeliveryCities={availableDeliveryCities}
            selectedCity={selectedCity}
            searchValue={searchValue}
            onChangeSearchValue={onChangeSearchValue}
            onSelectCity={(name) => {
              // choosePlace is not used, as there is no place to set; the choice is still started
              // anew, so a phone position that arrives late cannot replace the city.
              startChoice();
              setIsCityShown(true);
              onSelectCity(name);
              updateAddressInfoForCoordinatesBySelectedCity(name);
            }}
            isComplete={selectedPlace !== undefined}
            isValid={isValid && addressByMap !== ''}
            showSuggestions={selectedSavedAddress !== undefined && !selectedAddressFromList}
            selectedSuggestionAddress={(suggestion) => choosePlace({ suggestion })}
            selectedManualAddress={(address) => {
              // A typed place is not followed, so its text has to be set here.
              setAddressByMap(address);
              choosePlace({ addressManualSelection: address });
            }}
            onTextChangedByUser={(text) => {
              // Dropping the place first means that no address found for it is followed any more
              // and replaces what is being typed.
              choosePlace(undefined);
              setAddressByMap(text);
            }}
            onReset={() => setAddressByMap('')}
            onKeyBoardClose={() => {
              // If a place is still chosen, as after onReset has emptied the field, its text comes
              // back. After typing no place is left, and the text stays as typed.
              if (isTyped(selectedPlace)) setAddressByMap(selectedPlace.addressManualSelection);
              else if (selectedPlace && addressInfo?.address) setAddressByMap(addressInfo.address);
            }}
            onUserLocation={handleUserGeolocation}
          />
        </View>
        {obstacle && <DeliveryEmptyStocks title={obstacle} />}
      </View>

      {!isKeyboardOpen && (
        <View style={[drawn.bottom, { bottom: bottom + scale(20) }]}>
          {setPreferred && (
            <View style={drawn.preferred}>
              <OptionsItem
                hasTopRadius
                hasBottomRadius
                optionData={{
                  title: t('profile.delivery.preferred.title'),
                  description: t('profile.delivery.preferred.description'),
                  isActive: preferredValue,
                }}
                switchAction={setPreferred}
              />
            </View>
          )}
          <Button
            title={buttonLabel}
            disabled={
              !isValid ||
              !addressByMap ||
              !addressToSubmit ||
              !selectedCity.hasAvailableStock ||
              !extraButtonValidation ||
              !isSettled
            }
            onPress={() => {
              if (addressToSubmit) onSelectAddress(addressToSubmit, selectedSavedAddress?.id);
            }}
          />
          {hasSavedAddresses && onCancel && buttonCancelLabel && (
            <Button title={buttonCancelLabel} variant={ButtonStyleEnum.Link} onPress={onCancel} />
          )}
        </View>
      )}
    </View>
  );
}

/** Draws again only when it changes itself, however often the map does. */
const Marker = memo(FakeCustomMarker);

/**
 * Worked out once when the module loads: a screen 400 wide gives 360, and a later change of size
 * is not followed.
 */
const WIDTH = Metrics.screen.width * 0.9;

const styles = createStyles(() => ({
  screen: { flex: 1 },
  band: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: scale(40),
    pointerEvents: 'none',
  },
  // On small phones the suggestions reach down to the buttons.
  top: { position: 'absolute', zIndex: 1, top: scale(20), alignSelf: 'center', width: WIDTH },
  // The notice below comes out from under it.
  panel: { zIndex: 1 },
  bottom: { position: 'absolute', alignSelf: 'center', alignItems: 'center', width: WIDTH },
  preferred: { width: '100%', marginBottom: scale(12) },
}));
