import { type AddressInfo, mapGooglePlaceToAddress } from './addressInfo';

const SAMPLE_POINT = { lat: 24.7436071, lng: 46.6815018 };

/** From the door to the country: type, name, how far it reaches in degrees, and the whole address. */
const SAMPLE_PLACES = [
  ['street_address', '509', 0.001, '509, King Fahd, Riyadh 12272, Saudi Arabia'],
  ['neighborhood', 'King Fahd', 0.02, 'King Fahd, Riyadh 12272, Saudi Arabia'],
  ['postal_code', '12272', 0.03, 'Riyadh 12272, Saudi Arabia'],
  ['locality', 'Riyadh', 0.5, 'Riyadh, Saudi Arabia'],
  ['administrative_area_level_2', 'Riyadh Governorate', 0.8, 'Riyadh Governorate, Saudi Arabia'],
  ['administrative_area_level_1', 'Riyadh Province', 3, 'Riyadh Province, Saudi Arabia'],
  ['country', 'Saudi Arabia', 9, 'Saudi Arabia'],
] as const;

const around = (reach: number) => ({
  northeast: { lat: SAMPLE_POINT.lat + reach, lng: SAMPLE_POINT.lng + reach },
  southwest: { lat: SAMPLE_POINT.lat - reach, lng: SAMPLE_POINT.lng - reach },
});

/** What the geocoder says of one address in Riyadh, for tests that must not ask it. */
export const mockedGooglePlace = {
  status: 'OK',
  results: SAMPLE_PLACES.map(([type, , reach, formattedAddress], position) => ({
    address_components: SAMPLE_PLACES.slice(position).map(([componentType, name]) => ({
      long_name: name,
      short_name: name,
      types: [componentType],
    })),
    formatted_address: formattedAddress,
    geometry: {
      bounds: around(reach),
      location: SAMPLE_POINT,
      location_type: position === 0 ? 'ROOFTOP' : 'APPROXIMATE',
      viewport: around(reach),
    },
    place_id: `sample-${type}`,
    types: [type],
  })),
};

export const TVR_3814_mock_location: AddressInfo = {
  ...mapGooglePlaceToAddress(mockedGooglePlace.results[0] ?? {}),
  locationId: 'LMD01',
  cityCode: '3',
};

/** Where the SIM of a customer goes who swaps it while roaming. */
export const TVR_69_default_location: AddressInfo = {
  lat: 21.2302442,
  lng: 55.189726,
  address: 'Ardah',
  stateOrProvince: 'Qassim Region',
  postalCode: '51911',
  city: 'Ardah',
  country: 'Saudi Arabia',
  description: 'Residential area in the northern outskirts of Ardah town',
  locationId: 'LMD07',
  cityCode: '76',
};
