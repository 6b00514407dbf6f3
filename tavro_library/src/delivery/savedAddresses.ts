import type { SavedAddress } from '../foundation/calls/customerManagement';
import { toCoordinate } from '../foundation/helpers/addresses';
import type { AddressInfo } from './addressInfo';

/** The fields of an address on the profile that its stored record is made of. */
export interface ProfileAddressItem {
  id: string;
  default: boolean;
  title?: string;
  city?: string;
  district?: string;
  street?: string;
  postalCode?: string;
  country?: string;
  latitude?: string;
  longitude?: string;
  locationId?: string;
  cityCode?: string;
}

export const mapLocalInterfaceToMap = ({
  id,
  default: preferred,
  title: description,
  district: stateOrProvince,
  street: street1,
  postalCode: postCode,
  city,
  country,
  latitude,
  longitude,
  locationId,
  cityCode,
}: ProfileAddressItem): SavedAddress => ({
  id,
  preferred,
  characteristic: {
    city,
    description,
    stateOrProvince,
    street1,
    postCode,
    country,
    latitude,
    longitude,
    locationId,
    cityCode,
  },
});

/** Maps take numbers only, while the back end keeps the position as texts. */
export const mapAddressToForm = ({
  characteristic: { latitude, longitude, postCode, street1, ...characteristic },
}: SavedAddress): AddressInfo => ({
  lat: toCoordinate(latitude),
  lng: toCoordinate(longitude),
  stateOrProvince: characteristic.stateOrProvince,
  postalCode: postCode,
  address: street1,
  city: characteristic.city,
  country: characteristic.country,
  locationId: characteristic.locationId,
  description: characteristic.description,
  cityCode: characteristic.cityCode,
});

/** The stored address with the place that was chosen for it on the map; it keeps its name. */
export const moveSavedAddress = (
  { id, preferred, characteristic }: SavedAddress,
  place: AddressInfo,
): SavedAddress => ({
  id,
  preferred,
  characteristic: {
    latitude: String(place.lat ?? ''),
    longitude: String(place.lng ?? ''),
    stateOrProvince: place.stateOrProvince ?? '',
    postCode: place.postalCode ?? '',
    street1: place.address ?? '',
    city: place.city ?? '',
    country: place.country ?? '',
    locationId: place.locationId ?? '',
    description: place.description ?? characteristic.description ?? '',
    cityCode: place.cityCode,
  },
});
