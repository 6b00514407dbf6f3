/*
 * Lets the customer choose a place on a map, through a search or by the phone's location, and
 * confirm it in the footer. The address, the search text and the suggestions come from the parent;
 * held here are whether the search is open, the text last answered and a place that still waits
 * for its lookup. A place reported by the map goes through choosePoint, which looks it up once the
 * map has been left alone for a moment. The search and the location button drop a waiting place
 * before they start, so that it cannot replace their result.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { hasPosition, type MapPoint, type useCheckoutDeliveryLogic } from 'tavro_library';
import { Map } from '../../../../components/Map';
import {
  TextField,
  TextFieldSizeEnum,
  TextFieldVariantsEnum,
} from '../../../../components/UI-V2/TextField/TextField';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { GoogleSearchModal } from './GoogleSearchModal';
import { SelectDeliveryAddressFooter } from './SelectDeliveryAddressFooter';
import { usePendingRun } from './usePendingRun';

type DeliveryLogic = ReturnType<typeof useCheckoutDeliveryLogic>;

/**
 * Picked from what the hook returns, so a prop that is renamed or changes its type there shows up
 * as a type error here.
 */
type DeliverySelectFromMapProps = Pick<
  DeliveryLogic['deliverToAddressResult'],
  | 'selectedAddressInfo'
  | 'confirmAddressButtonEnabled'
  | 'userHasMovedPin'
  | 'isUpdatingLocation'
  | 'currentLocation'
  | 'changeMapCoordinates'
  | 'moveToCurrentLocation'
  | 'googleSearchValue'
  | 'googleSuggestions'
  | 'onChangeGoogleSearchValue'
  | 'getGoogleSuggestions'
  | 'onSelectGoogleSuggestion'
  | 'onClearGoogleSearchValue'
> &
  Pick<DeliveryLogic, 'confirmDeliveryAddress' | 'openCityList'>;

/**
 * The pause starts anew with each place, so three quick moves cost one lookup, 500 ms after the
 * last. The search pause does the same for typed letters.
 */
const PIN_PAUSE_MS = 500;
const SEARCH_PAUSE_MS = 200;

/** The place that is delivered to, under a pin: by the finger, by a search or by where the phone is. */
export function DeliverySelectFromMap({
  selectedAddressInfo: { addressInfo, selectedCity, isOutOfStock, isValid },
  confirmAddressButtonEnabled,
  userHasMovedPin,
  isUpdatingLocation,
  currentLocation,
  changeMapCoordinates,
  moveToCurrentLocation,
  confirmDeliveryAddress,
  openCityList,
  googleSearchValue,
  googleSuggestions,
  onChangeGoogleSearchValue,
  getGoogleSuggestions,
  onSelectGoogleSuggestion,
  onClearGoogleSearchValue,
}: DeliverySelectFromMapProps) {
  const { t } = useTranslation();
  const [isSearchOpen, setIsSearchOpen] = useState(false);
  // The text of the last finished request, against which the field is compared before a notice is
  // shown.
  const [searched, setSearched] = useState('');
  /** The pin no longer shows the chosen place, or soon may not. */
  const [isMapTouched, setIsMapTouched] = useState(false);
  const pinRun = usePendingRun(PIN_PAUSE_MS);
  const searchRun = usePendingRun(SEARCH_PAUSE_MS);
  // Outlives the run that a touch drops, so that the place can be scheduled again if the touch
  // changes nothing. It is a ref because only handlers read it and a change needs no new render.
  const pendingPoint = useRef<MapPoint>(undefined);

  // Blocks confirming at once and looks the place up after the pause. schedule drops the run
  // before it, so the last place wins.
  const choosePoint = (point: MapPoint) => {
    pendingPoint.current = point;
    setIsMapTouched(true);
    pinRun.schedule(() => {
      // Clears the waiting place and the touched mark before the lookup starts; from then on the
      // props alone decide whether the map is choosing and the button is enabled.
      dropPoint();
      void changeMapCoordinates(point);
    });
  };
  const dropPoint = () => {
    pinRun.drop();
    pendingPoint.current = undefined;
    setIsMapTouched(false);
  };

  const search = async (text: string) => {
    await getGoogleSuggestions(text);
    // Set after the await, so no notice about this text can show before its answer is there.
    setSearched(text);
  };

  const getSearchNotice = () => {
    // With Olaya answered and "Olaya S" in the field the two differ, so the old count disappears
    // as soon as typing goes on.
    if (!searched || searched !== googleSearchValue) return undefined;
    if (googleSuggestions?.length)
      return t('checkout.delivery.addressesFound', { count: googleSuggestions.length });
    // An undefined list stands for a failed request, an empty one for a search without a match.
    return googleSuggestions ? t('checkout.delivery.addressNotFound') : t('map.searchFailed');
  };

  // The order matters: an unmoved pin comes before any complaint about the address. The last case
  // is also returned for a valid address, but the tooltip is closed then.
  const getHint = () => {
    if (!userHasMovedPin)
      return { title: t('checkout.delivery.subSteps.selectAddress.movePin'), description: '' };
    if (!addressInfo?.address)
      return { title: t('map.noAddress.title'), description: t('map.noAddress.description') };
    return {
      title: t('checkout.delivery.subSteps.selectAddress.unsupportedLocation.title'),
      description: t('checkout.delivery.subSteps.selectAddress.unsupportedLocation.description'),
    };
  };

  const closeSearch = () => {
    setIsSearchOpen(false);
    Keyboard.dismiss();
  };

  const searchHint = t('checkout.delivery.subSteps.selectLocation.input.placeholder');
  return (
    <View style={styles.screen}>
      <GoogleSearchModal
        isOpen={isSearchOpen}
        inputValue={googleSearchValue}
        onChangeInput={(text) => {
          onChangeGoogleSearchValue(text);
          searchRun.schedule(() => void search(text));
        }}
        onClearInput={() => {
          // Otherwise the text typed just before would still be searched for after the field has
          // been cleared.
          searchRun.drop();
          onClearGoogleSearchValue();
        }}
        googleSuggestions={googleSuggestions ?? []}
        notice={getSearchNotice()}
        handleSelectGoogleSuggestion={(placeId) => {
          // Both waiting runs have to go before the choice is passed on: a late search would ask
          // for suggestions again, and a late pin lookup would follow the chosen place.
          searchRun.drop();
          dropPoint();
          void onSelectGoogleSuggestion(placeId);
          closeSearch();
        }}
        handleClose={closeSearch}
      >
        <View style={styles.trigger}>
          <View aria-hidden style={styles.untouchable}>
            <TextField
              variant={TextFieldVariantsEnum.Search}
              size={TextFieldSizeEnum.Small}
              placeholder={searchHint}
              tabIndex={-1}
            />
          </View>
          {/* Above the field, not around it: a button holds no field. */}
          <Touchable
            label={searchHint}
            onPress={() => setIsSearchOpen(true)}
            style={StyleSheet.absoluteFill}
          />
        </View>
      </GoogleSearchModal>
      <Map
        center={
          hasPosition(addressInfo)
            ? { latitude: addressInfo.lat, longitude: addressInfo.lng }
            : undefined
        }
        isChoosing={isMapTouched || isUpdatingLocation}
        currentLocation={currentLocation}
        showCurrentLocationButton={currentLocation !== undefined}
        moveToCurrentLocation={() => {
          // A place pressed less than 500 ms ago would otherwise still be looked up after this.
          dropPoint();
          void moveToCurrentLocation();
        }}
        onTouchStart={() => {
          // Drops only the run and keeps pendingPoint, since onTouchCancel needs it to take the
          // lookup up again.
          pinRun.drop();
          setIsMapTouched(true);
        }}
        onTouchCancel={() => {
          // Nothing was moved: a place that was waiting gets a full new pause, and without one the
          // chosen place stands and may be confirmed again.
          if (pendingPoint.current) choosePoint(pendingPoint.current);
          else setIsMapTouched(false);
        }}
        onPress={choosePoint}
        onTouchEnd={choosePoint}
        tooltipConfig={{
          isOpen: (!userHasMovedPin || !isValid) && !isMapTouched && !isUpdatingLocation,
          ...getHint(),
        }}
      />
      <SelectDeliveryAddressFooter
        location={selectedCity?.name ?? ''}
        address={addressInfo?.address ?? ''}
        isOutOfStock={isValid && isOutOfStock}
        isConfirmButtonDisabled={!confirmAddressButtonEnabled || isMapTouched}
        onLocationPress={openCityList}
        onConfirmAddress={() => void confirmDeliveryAddress()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  trigger: { paddingVertical: scale(8), paddingHorizontal: scale(16) },
  untouchable: { pointerEvents: 'none' },
});
