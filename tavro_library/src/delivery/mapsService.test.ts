/*
 * Tests the maps service against the sandbox, which plays the maps provider under /outside/places,
 * and for the web portal against a script faked on globalThis. Which implementation answers
 * depends on the configured system and on whether window exists, so the tests set both and the
 * page is removed after each one.
 */
import { startSandbox } from '../../../sandbox/server';
import { LanguageEnum, SystemEnum } from '../foundation/configuration/clientValues';
import { updateConfigs } from '../foundation/configuration/configs';
import { fetchDeliveryLocations } from '../foundation/calls/deliveryContent';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { startBackEnd } from '../foundation/testing/backEnd';
import { getMapsService } from './mapsService';
import { TVR_3814_mock_location } from './sampleLocations';

const backEnd = startBackEnd(startSandbox);
const OLAYA = { lat: 24.6949, lng: 46.6853 };
const DESERT = { lat: 20.5, lng: 51 };

/**
 * Window makes the portal count as running in a browser. Called without maps, it stands for a page
 * whose script is not there.
 */
const usePage = (maps?: object) => Object.assign(globalThis, { window: {}, google: { maps } });
beforeEach(() =>
  updateConfigs({
    geolocation: { mapsKey: 'a&b', mapsEndpoint: `${backEnd.address()}/outside/places` },
  }),
);
// A window left behind would make later tests look like a browser.
afterEach(() => {
  for (const name of ['window', 'google']) Reflect.deleteProperty(globalThis, name);
});

test.each(Object.values(LanguageEnum))(
  'every city that is delivered to is found by the same name, asked in "%s"',
  async (language) => {
    const maps = getMapsService();
    const { deliveryLocation } = await requireAnswer(fetchDeliveryLocations(language));
    // With an empty list the loop below would pass without checking anything.
    expect(deliveryLocation.length).toBeGreaterThan(0);
    for (const { city } of deliveryLocation) {
      // The position is optional in an address, hence the defaults; the city found there must lead
      // back to the same city and point.
      const {
        lat = 0,
        lng = 0,
        ...found
      } = await maps.fetchGooglePlaceDetailsByCity(city, language);
      expect(found.city).toBe(city);
      const atPoint = await maps.fetchGooglePlaceDetailsByGeoCode({ lat, lng, language });
      expect(atPoint).toMatchObject({ city, lat, lng });
    }
  },
);

test('a search leads to a place, and that to its address', async () => {
  const maps = getMapsService();
  const [found] = await maps.fetchGoogleMapSuggestionsForText({ input: 'olaya, riyadh' });
  expect(found?.description).toBe('Olaya Street, Riyadh, Saudi Arabia');
  const point = await maps.fetchGooglePlaceGeoLocationById(found?.placeId ?? '');
  expect(point).toMatchObject(OLAYA);
  // Compares the whole address, so a field too many fails as well. Only the house number is left
  // open, as any four digits.
  expect(await maps.fetchGooglePlaceDetailsByGeoCode(OLAYA)).toEqual({
    ...OLAYA,
    address: expect.stringMatching(/^\d{4} Olaya Street, Riyadh 12211, Saudi Arabia$/),
    city: 'Riyadh',
    stateOrProvince: 'Riyadh Province',
    postalCode: '12211',
    country: 'Saudi Arabia',
  });

  // The key and the input both hold characters that would end or split the query. Escaped, 'a&b'
  // becomes a%26b and 'a & b#c' becomes a+%26+b%23c.
  await maps.fetchGoogleMapSuggestionsForText({ input: 'a & b#c' });
  const calls = await backEnd.getCalls('/maps/api/');
  expect(calls.at(-1)?.query).toContain('key=a%26b&input=a+%26+b%23c');
  // The token of the user is not for the maps provider.
  expect(calls.at(-1)?.headers).not.toHaveProperty('authorization');
});

test('without a usable answer every operation rejects', async () => {
  const maps = getMapsService();
  await expect(maps.fetchGooglePlaceDetailsByGeoCode(DESERT)).rejects.toThrow();
  await expect(maps.fetchGooglePlaceDetailsByCity('Atlantis')).rejects.toThrow();
  await expect(maps.fetchGooglePlaceGeoLocationById('none')).rejects.toThrow();
  // This geolocation has no mapsKey, so even a search for a known city has to reject.
  updateConfigs({ geolocation: { mapsEndpoint: `${backEnd.address()}/outside/places` } });
  await expect(maps.fetchGoogleMapSuggestionsForText({ input: 'Riyadh' })).rejects.toThrow();
});

test('the sample address needs no request', async () => {
  // The point asked for is the desert, but the answer lies at the sample point: with the mock the
  // coordinates are ignored. The two fields added below are those that the sample location has
  // beyond the mapped address.
  const found = await getMapsService().fetchGooglePlaceDetailsByGeoCode(DESERT, true);
  expect({ ...found, locationId: 'LMD01', cityCode: '3' }).toEqual(TVR_3814_mock_location);
  expect(found).toMatchObject({ lat: 24.7436071, city: 'Riyadh', postalCode: '12272' });
  expect(await backEnd.getCalls('/maps/api/')).toEqual([]);
});

test('the web portal searches with the script of its page, as far as there is one', async () => {
  updateConfigs({ system: SystemEnum.WebPortal });
  // The service is fetched anew for each search, so it follows the page as that is set up during
  // the test.
  const search = () => getMapsService().fetchGoogleMapSuggestionsForText({ input: 'Olaya' });
  const locate = () => getMapsService().fetchGooglePlaceGeoLocationById('P1');
  // There is no window yet, so the portal is taken to run on a server and asks the sandbox as the
  // apps do.
  expect(await search()).toHaveLength(1);

  usePage();
  expect(await search()).toEqual([]);
  expect(await locate()).toEqual({});

  let status = 'OK';
  // Makes a class whose methods tell the given answers at once. The status is read at the time of
  // the call, so changing it later affects a page that is already set up.
  const answer = (answers: object[]) =>
    class {
      getPlacePredictions = (_: object, tell: (...args: unknown[]) => void) =>
        tell(answers, status);
      /**
       * Both methods take a search and a listener, so one function serves for both. It has to be
       * assigned after the field it copies.
       */
      geocode = this.getPlacePredictions;
    };
  const location = { lat: () => 1, lng: () => 2 };
  usePage({
    places: { AutocompleteService: answer([{ place_id: 'P1', description: 'Olaya' }]) },
    Geocoder: answer([{ geometry: { location } }]),
  });
  expect(await search()).toEqual([{ id: 'P1', placeId: 'P1', description: 'Olaya' }]);
  expect(await locate()).toEqual({ lat: 1, lng: 2 });
  status = 'OVER_QUERY_LIMIT';
  await expect(search()).rejects.toThrow(status);
  await expect(locate()).rejects.toThrow(status);
});
