/*
 * Keeps one chosen address and lets every way of choosing a place replace it through choose, which
 * numbers the look-ups so that the last one wins. The find functions turn a city, a point or a
 * place id into an address and report trouble as an invalid address instead of throwing. Searching
 * for suggestions has its own numbering, and the position of the device is kept apart from the
 * chosen address. Callers get true for a place that can be delivered to.
 */
import { useState } from 'react';
import type { DeliveryCity } from '../catalogue/stock';
import { hasMaps } from '../foundation/calls/maps';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { useNewest } from '../foundation/newest';
import { useLatest, useLiveState } from '../foundation/useLiveState';
import { hasPosition, type MapPoint, type PlaceSuggestion } from './addressInfo';
import { findDeliveryCityByName } from './deliveryCities';
import { getMapsService } from './mapsService';
import { buildSelectedAddressInfo, type SelectedAddressInfo } from './selectedAddress';

export interface DeviceLocation {
  /** May ask the user. */
  checkLocationPermission: () => Promise<boolean>;
  /** Gives nothing when the phone can't tell. */
  getCurrentLocation: () => Promise<MapPoint | undefined>;
}

interface PointState {
  selectedAddressInfo: SelectedAddressInfo;
  /** The address shown is not yet that of the pin. */
  isUpdatingLocation: boolean;
  /**
   * Turns true with the first choice by point, suggestion or current location, and nothing in this
   * hook sets it back.
   */
  userHasMovedPin: boolean;
}

/** The place that is delivered to: by city, by the pin, by a search or by where the phone is. */
export function useDeliveryPoint({
  language,
  deliveryCities,
  getInitialAddress,
  checkLocationPermission,
  getCurrentLocation,
}: DeviceLocation & {
  language: string;
  deliveryCities: readonly DeliveryCity[];
  getInitialAddress: () => SelectedAddressInfo;
}) {
  const { enableGoogleMapsMock } = useFeatureTogglesContext();
  // Look-ups outlast renders, so the cities are read when an answer arrives and not when the
  // question was asked.
  const getCities = useLatest(deliveryCities);
  const { state, getState, change } = useLiveState((): PointState => ({
    selectedAddressInfo: getInitialAddress(),
    isUpdatingLocation: false,
    userHasMovedPin: false,
  }));
  const [currentLocation, setCurrentLocation] = useState<MapPoint>();
  const [googleSearchValue, onChangeGoogleSearchValue] = useState('');
  const [googleSuggestions, setGoogleSuggestions] = useState<PlaceSuggestion[]>();
  // Two separate counters: typing a search must not cancel a look-up of the pin, nor the other way
  // round.
  const startLookUp = useNewest();
  const startSearch = useNewest();

  /**
   * What was chosen last decides where the parcel goes, however late an earlier answer comes. Gives
   * nothing when the choice was overtaken, else whether the place can be delivered to.
   */
  const choose = async (
    find: (isNewest: () => boolean) => Promise<SelectedAddressInfo | undefined>,
  ) => {
    // Taken before anything is awaited, so the order of the calls counts and not the order of the
    // answers.
    const isNewest = startLookUp();
    change({ isUpdatingLocation: true });
    const found = await find(isNewest);
    // The updating flag is left on here, as it now belongs to the newer look-up, which will clear
    // it.
    if (!isNewest()) return undefined;
    // When nothing was found the former address stays and just the flag is cleared; the result is
    // then false.
    change({ isUpdatingLocation: false, ...(found && { selectedAddressInfo: found }) });
    return found?.isValid ?? false;
  };

  const findAtPoint = async ({ lat, lng }: MapPoint): Promise<SelectedAddressInfo> => {
    change({ userHasMovedPin: true });
    const found = await getMapsService()
      .fetchGooglePlaceDetailsByGeoCode({ lat, lng, language }, enableGoogleMapsMock)
      .catch(() => undefined);
    const city = findDeliveryCityByName(getCities(), found?.city);
    // The details are spread after the pin, so a position that they carry would replace that of
    // the pin.
    if (found && city) return buildSelectedAddressInfo({ lat, lng, ...found }, city);
    // The pin moves but the former city stays selected. The address text is shown only if a city
    // was recognised: a town that isn't delivered to is displayed as invalid, while a failed
    // look-up leaves the bare position.
    return {
      selectedCity: getState().selectedAddressInfo.selectedCity,
      addressInfo: { lat, lng, ...(found?.city && { address: found.address }) },
      isValid: false,
    };
  };

  const findCity = async (city: DeliveryCity): Promise<SelectedAddressInfo> => {
    // Without maps the name of the city has to do as its address.
    if (!hasMaps()) return buildSelectedAddressInfo({ city: city.name }, city);
    const place = await getMapsService()
      .fetchGooglePlaceDetailsByCity(city.name, language, enableGoogleMapsMock)
      .catch(() => undefined);
    return hasPosition(place)
      ? buildSelectedAddressInfo(place, city)
      : { selectedCity: city, isValid: false };
  };

  const findPlace = async (placeId: string, isNewest: () => boolean) => {
    const point = await getMapsService()
      .fetchGooglePlaceGeoLocationById(placeId)
      .catch(() => undefined);
    // Checked between the two requests, because findAtPoint would mark the pin as moved and ask
    // for an address that nobody waits for.
    if (!isNewest()) return undefined;
    if (hasPosition(point)) return findAtPoint(point);
    change({ userHasMovedPin: true });
    const { selectedCity, addressInfo } = getState().selectedAddressInfo;
    // The pin stays. Its address would be taken for what was searched for, and for refused.
    const pin = hasPosition(addressInfo) && { lat: addressInfo.lat, lng: addressInfo.lng };
    return { selectedCity, isValid: false, ...(pin && { addressInfo: pin }) };
  };

  const checkLocation = async () => {
    // Being async, it also turns an error thrown straight away into a rejection, which the catch
    // below treats like a refused permission.
    const locate = async () =>
      (await checkLocationPermission()) ? getCurrentLocation() : undefined;
    const location = await locate().catch(() => undefined);
    // Also set when there is no location, so isLocationPermissionAllowed goes back to false after
    // a later refusal.
    setCurrentLocation(location);
    return location;
  };

  const chooseCurrentLocation = () =>
    choose(async (isNewest) => {
      const location = await checkLocation();
      // With no location, the result is undefined and choose keeps the address as it was.
      return location && isNewest() ? findAtPoint(location) : undefined;
    });

  const onClearGoogleSearchValue = () => {
    startSearch();
    onChangeGoogleSearchValue('');
    setGoogleSuggestions(undefined);
  };

  return {
    ...state,
    getSelectedAddress: () => getState().selectedAddressInfo,
    // Goes through choose though nothing is looked up, so that a look-up still running can't
    // overwrite this address.
    selectAddress: (address: SelectedAddressInfo) => choose(async () => address),

    /** Gives nothing when something else was chosen before the answer came. */
    async chooseCity(city: DeliveryCity) {
      if (city.isCurrentLocation) {
        change({ userHasMovedPin: true });
        return chooseCurrentLocation();
      }
      // The current list decides, by id and name together. A city that isn't in it gives false
      // without starting a look-up, so a running one goes on.
      const known = getCities().find(({ id, name }) => id === city.id && name === city.name);
      return known ? choose(() => findCity(known)) : false;
    },
    // An overtaken choice counts as false here, whereas chooseCity passes the undefined on.
    changeMapCoordinates: async (point: MapPoint) =>
      (await choose(() => findAtPoint(point))) ?? false,
    moveToCurrentLocation: async () => (await chooseCurrentLocation()) ?? false,

    currentLocation,
    isLocationPermissionAllowed: currentLocation !== undefined,
    checkLocation,

    googleSearchValue,
    onChangeGoogleSearchValue,
    googleSuggestions,
    async getGoogleSuggestions(input: string) {
      const isNewest = startSearch();
      const suggestions = await getMapsService()
        .fetchGoogleMapSuggestionsForText({ input, language })
        .catch(() => undefined);
      // A failed search clears the suggestions, so those of an earlier text don't stay under the
      // new one.
      if (isNewest()) setGoogleSuggestions(suggestions);
    },
    onClearGoogleSearchValue,
    async onSelectGoogleSuggestion(placeId: string) {
      // Clearing also overtakes a running search, whose suggestions would otherwise appear again
      // after the choice.
      onClearGoogleSearchValue();
      return (await choose((isNewest) => findPlace(placeId, isNewest))) ?? false;
    },
  };
}
