import type { NewAddress, SavedAddress } from '../foundation/calls/customerManagement';
import { ProfileCategoryContentTypeEnum } from '../foundation/values/profile';
import type { ProfileAddress, ProfileAddressForm } from './profileRecords';

export function mapProfileAddress(
  { id, preferred, characteristic }: SavedAddress,
  isEditable = true,
): ProfileAddress {
  const { description, street1, stateOrProvince, postCode, ...place } = characteristic;
  return {
    id,
    isEditable,
    title: description,
    text: [street1, place.city, postCode].filter(Boolean).join(' '),
    type: ProfileCategoryContentTypeEnum.ADDRESS,
    default: Boolean(preferred),
    street: street1,
    district: stateOrProvince,
    postalCode: postCode,
    ...place,
  };
}

/** The stored address with what was entered. It keeps its place on the map unless another was picked. */
export function buildContactAddressBody(
  form: ProfileAddressForm,
  stored: SavedAddress,
): SavedAddress;
export function buildContactAddressBody(form: ProfileAddressForm): NewAddress;
export function buildContactAddressBody(
  {
    title = '',
    street = '',
    city = '',
    district = '',
    postalCode = '',
    country = '',
    lat,
    lng,
    locationId,
    cityCode,
    preferred,
  }: ProfileAddressForm,
  stored?: SavedAddress,
): NewAddress {
  const hasPlace = Boolean(lat && lng && locationId);
  return {
    ...stored,
    characteristic: {
      ...stored?.characteristic,
      description: title,
      city,
      country,
      postCode: postalCode,
      stateOrProvince: district,
      street1: street,
      ...(hasPlace && { latitude: String(lat), longitude: String(lng), locationId, cityCode }),
    },
    ...(preferred !== undefined && { preferred }),
  };
}

/** Puts an address in the place of the one with its id, or first; only one can be preferred. */
export function mergeAddress(
  addresses: readonly SavedAddress[],
  changed: SavedAddress,
): SavedAddress[] {
  const merged = addresses.map((address) => {
    if (address.id === changed.id) return changed;
    return changed.preferred ? { ...address, preferred: false } : address;
  });
  return merged.includes(changed) ? merged : [changed, ...merged];
}

/** Whether the server has stored what was sent, whichever way it writes numbers. */
export function isStoredAs(stored: SavedAddress, sent: NewAddress): boolean {
  const kept: Record<string, unknown> = stored.characteristic;
  return (
    Boolean(stored.preferred) === Boolean(sent.preferred) &&
    Object.entries(sent.characteristic).every(
      ([name, value]) => String(kept[name] ?? '') === String(value ?? ''),
    )
  );
}
