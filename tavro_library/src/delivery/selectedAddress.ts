import type { DeliveryCity } from '../catalogue/stock';
import type { SavedAddress } from '../foundation/calls/customerManagement';
import { type AddressInfo, hasPosition } from './addressInfo';
import { findCityOfAddress } from './deliveryCities';
import { mapAddressToForm } from './savedAddresses';

/** The address that is being chosen, as far as it is known. */
export interface SelectedAddressInfo {
  /** It can be delivered to. */
  isValid: boolean;
  addressInfo?: AddressInfo;
  selectedCity?: DeliveryCity;
  isOutOfStock?: boolean;
  isSavedAddress?: boolean;
}

export const buildSelectedAddressInfo = (
  address: AddressInfo,
  city: DeliveryCity,
): SelectedAddressInfo => ({
  addressInfo: { ...address, locationId: city.id, cityCode: city.code },
  selectedCity: city,
  isOutOfStock: !city.hasAvailableStock,
  isValid: true,
});

/** Nothing is chosen by an address that nobody could deliver to: it has to be found on the map. */
export function selectSavedAddress(
  saved: SavedAddress | undefined,
  cities: readonly DeliveryCity[],
  needsPosition: boolean,
): SelectedAddressInfo {
  const address = saved && mapAddressToForm(saved);
  const city = address && findCityOfAddress(cities, address);
  const isComplete = !needsPosition || Boolean(city?.id && city.code && hasPosition(address));
  return {
    ...(address && city && isComplete
      ? buildSelectedAddressInfo(address, city)
      : { isValid: false }),
    isSavedAddress: true,
  };
}
