/*
 * Brings together the stored addresses, the choice of a city on the map and the load of the
 * basket. The cities pass through the sold-out list before the city choice sees them, so a city
 * marked by keepSoldOut loses its validity on the next render. The stored addresses decide once
 * loaded whether the list or the map is shown, and picking one from the list feeds its city back
 * into the choice. Loading is reported for addresses and basket together, while hasError and retry
 * concern the basket alone.
 */
import { useState } from 'react';
import type { ShopBasketOperations } from '../catalogue/shopBasketOperations';
import type { DeliveryCity } from '../catalogue/stock';
import { useCheckoutBasketUpdateLogic } from '../checkout/useCheckoutBasketUpdateLogic';
import type { SavedAddress } from '../foundation/calls/customerManagement';
import { isNationalAddress } from '../foundation/helpers/addresses';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { findCityOfAddress, isInTownOf } from './deliveryCities';
import { useMapToCity } from './useMapToCity';
import { useSavedAddresses } from './useSavedAddresses';
import { useSoldOutCities } from './useSoldOutCities';

/** The delivery step of the first checkout, whose screen writes the address into the cart itself. */
export function useCheckoutDeliveryToAddress({
  availableDeliveryCities,
  basketId = '',
  language,
  updateBasket,
  onLoadingStart,
  onLoadingDone,
}: LoadingCallbacks &
  Pick<ShopBasketOperations, 'updateBasket'> & {
    availableDeliveryCities: readonly DeliveryCity[];
    basketId?: string;
    language: string;
  }) {
  const soldOut = useSoldOutCities();
  // A sold-out city is copied with its stock turned off instead of being removed, so it can still
  // be found by name and shown as selected.
  const cityChoice = useMapToCity({
    availableDeliveryCities: availableDeliveryCities.map((city) =>
      soldOut.isSoldOutIn(city.id) ? { ...city, hasAvailableStock: false } : city,
    ),
  });
  // Starts on the map because onLoaded isn't called for an empty list; a guest would otherwise
  // face a list with nothing in it.
  const [showMap, setShowMap] = useState(true);
  const [selectedSavedAddress, keepSavedAddress] = useState<SavedAddress>();
  const { basketRequestStatus, loadRecentBasket } = useCheckoutBasketUpdateLogic({
    basketId,
    language,
    updateBasket,
    updateOnMount: true,
  });
  const { savedAddresses, savedAddressesStatus } = useSavedAddresses({
    // One address that isn't national is enough to show the list: a national one plus Home gives
    // false, two national ones give true.
    onLoaded: (addresses) => setShowMap(addresses.every(isNationalAddress)),
  });

  useLoadingCallbacks(
    [savedAddressesStatus, basketRequestStatus].includes(RequestStatusEnum.InProgress),
    { onLoadingStart, onLoadingDone },
  );

  return {
    ...cityChoice,
    ...soldOut,
    deliveryAddresses: savedAddresses.filter((address) => !isNationalAddress(address)),
    deliveryAddressesStatus: savedAddressesStatus,
    showMap,
    setShowMap,
    selectedSavedAddress,
    /** The city that is chosen is still that of the stored address. */
    isInSavedTown:
      selectedSavedAddress !== undefined &&
      isInTownOf(
        selectedSavedAddress.characteristic,
        availableDeliveryCities,
        cityChoice.selectedCity,
      ),
    /** One that is picked from the list opens the map on its city. */
    setSelectedSavedAddress(address?: SavedAddress) {
      keepSavedAddress(address);
      // The address is kept in either case, but with the map already open the city chosen there is
      // left alone.
      if (!address || showMap) return;
      const { characteristic } = address;
      const city = findCityOfAddress(availableDeliveryCities, characteristic);
      // Without a matching city the address's own city text is selected. A name that isn't in the
      // list yields a city without stock, so isValid is false.
      cityChoice.onSelectCity(city?.name ?? characteristic.city ?? '');
      setShowMap(true);
    },
    hasError: basketRequestStatus === RequestStatusEnum.Error,
    retry: loadRecentBasket,
  };
}
