/*
 * Checks whether an address form can be saved, and copies a place from the map into it, where
 * address becomes street and stateOrProvince becomes district.
 */
import type { AddressInfo, ProfileAddressForm } from 'tavro_library';

const REQUIRED = [
  'title',
  'street',
  'city',
  'district',
  'postalCode',
  'country',
  'lat',
  'lng',
  'locationId',
  'cityCode',
] as const;

export const isComplete = (form: ProfileAddressForm): boolean =>
  REQUIRED.every((name) => Boolean(form[name]));

/** The form with a place from the map; the same form when it has that place already. */
export function takeLocation(
  form: ProfileAddressForm,
  {
    address = '',
    city = '',
    stateOrProvince = '',
    postalCode = '',
    country = '',
    lat,
    lng,
    locationId = '',
    cityCode = '',
  }: AddressInfo,
): ProfileAddressForm {
  // A lat or lng of 0 becomes undefined, which isComplete counts as missing, like the empty
  // strings.
  const location: ProfileAddressForm = {
    street: address,
    city,
    district: stateOrProvince,
    postalCode,
    country,
    lat: lat || undefined,
    lng: lng || undefined,
    locationId,
    cityCode,
  };
  const isTaken = Object.entries(location).every(
    ([name, value]) => form[name as keyof ProfileAddressForm] === value,
  );
  // Returning the same object lets a React state setter skip the update.
  return isTaken ? form : { ...form, ...location };
}
