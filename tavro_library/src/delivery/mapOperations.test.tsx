/*
 * Tests the hooks behind the address search, the map and the choice of a city. The search runs on
 * a mocked maps service with fake timers, the map on real requests to the sandbox, and the city
 * choice on a list given to it. Much of it is about order: a pause must pass before a request goes
 * out, and a late answer must not replace a newer one.
 */
import { setImmediate } from 'node:timers/promises';
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { updateConfigs } from '../foundation/configuration/configs';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { getMapsService } from './mapsService';
import { useAutoCompleteOperations } from './useAutoCompleteOperations';
import { useMapOperations } from './useMapOperations';
import { useMapToCity } from './useMapToCity';

const backEnd = startBackEnd(startSandbox);
beforeEach(() =>
  updateConfigs({
    geolocation: { mapsKey: 'key', mapsEndpoint: `${backEnd.address()}/outside/places` },
  }),
);

const RIYADH = { lat: 24.71, lng: 46.67 };
const JEDDAH = { lat: 21.54, lng: 39.17 };

describe('the search for an address', () => {
  afterEach(() => jest.restoreAllMocks());

  test('asks once for what was typed before a pause, and forgets what is too short', async () => {
    // The spy reaches the hook because getMapsService returns the same shared object as long as
    // the configured system stays the same.
    const suggest = jest
      .spyOn(getMapsService(), 'fetchGoogleMapSuggestionsForText')
      .mockImplementation(async ({ input }) => [{ description: input, placeId: input }]);
    jest.useFakeTimers();
    const search = (addressSearchTerm: string, suspendRequest = false) => ({
      addressSearchTerm,
      suspendRequest,
      language: 'en',
    });
    const { result, rerender } = await renderHook(useAutoCompleteOperations, search('Ola'));
    const pause = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
    expect(result().predictionsStatus).toBe(RequestStatusEnum.Waiting);
    // Each new term starts the wait again. After 'Olay', 700 ms, 'Olaya' and 700 ms more, 1400 ms
    // have passed but only 700 since the last change, so nothing was asked. The next 50 ms
    // complete the 750, and only 'Olaya' is sent.
    for (const term of ['Olay', 'Olaya']) {
      await rerender(search(term));
      await pause(700);
    }
    expect(result().predictionsStatus).toBe(RequestStatusEnum.InProgress);
    expect(suggest).not.toHaveBeenCalled();
    await pause(50);
    expect(suggest.mock.calls).toEqual([[{ input: 'Olaya', language: 'en' }]]);
    expect(result().predictions).toEqual([{ description: 'Olaya', placeId: 'Olaya' }]);

    // A failure must also clear the suggestions found for the term before, or they would stand
    // under the new one.
    suggest.mockRejectedValueOnce(new Error());
    await rerender(search('Olaya Street'));
    await pause(750);
    expect(result()).toEqual({ predictions: [], predictionsStatus: RequestStatusEnum.Error });

    await rerender(search('Olaya'));
    await pause(750);
    expect(result().predictions).toHaveLength(1);
    // The term stays the same and only the suspension changes, yet the suggestions go and no
    // request follows. The three calls counted below are 'Olaya', 'Olaya Street' and 'Olaya'
    // again.
    await rerender(search('Olaya', true));
    await pause(750);
    expect(result()).toEqual({ predictions: [], predictionsStatus: RequestStatusEnum.Waiting });
    expect(suggest).toHaveBeenCalledTimes(3);
    jest.useRealTimers();
  });
});

describe('the address on the map', () => {
  // Stated as a type so that a later rerender may add a placeId, which the first options do not
  // have.
  type Given = Parameters<typeof useMapOperations>[0];
  const open = () =>
    renderHook<ReturnType<typeof useMapOperations>, Given>(useMapOperations, {
      coordinates: RIYADH,
      language: 'en',
    });
  const isUpToDate = ({ isUpdatingAddress }: ReturnType<typeof useMapOperations>) =>
    !isUpdatingAddress;

  test('is that of the last point, place or city, however slow the earlier answers are', async () => {
    // Only the first request, for Riyadh, is held back by 150 ms, so its answer comes after the
    // one for Jeddah.
    await backEnd.tell('faults', { path: 'geocode', delay: 150, times: 1 });
    const { result, rerender, until } = await open();
    // The request for Riyadh must have arrived before the point changes, or the delay could fall
    // on the request for Jeddah.
    await backEnd.waitForCall('geocode');
    expect(result()).toMatchObject({ addressInfo: undefined, isUpdatingAddress: true });
    await rerender({ coordinates: JEDDAH, language: 'en' });
    await until(isUpToDate);
    // A call without a status has not been answered yet. The test waits until the slow one has
    // been, since before that the city would be Jeddah even if late answers were let through.
    const isWaiting = async () =>
      (await backEnd.getCalls('geocode')).some(({ status }) => status === undefined);
    while (await isWaiting()) await act(() => setImmediate());
    expect(result().addressInfo?.city).toBe('Jeddah');

    // The coordinates are unchanged, so the new city can only come from the placeId.
    await rerender({ coordinates: JEDDAH, placeId: 'place-62521', language: 'en' });
    await until(isUpToDate);
    expect(result().addressInfo?.city).toBe('Abha');
    // A city chosen by hand wins over the placeId that is still given, and the change of language
    // below asks for that same city again, not for the place.
    await act(async () => result().updateAddressInfoForCoordinatesBySelectedCity('Dammam'));
    await until(isUpToDate);
    expect(result().addressInfo?.city).toBe('Dammam');
    await rerender({ coordinates: JEDDAH, placeId: 'place-62521', language: 'ar' });
    await until(isUpToDate);
    expect(result().addressInfo?.city).toBe('الدمام');
  });

  test('is unknown when it was not found', async () => {
    const { result, rerender, until } = await open();
    // An address must be there first; otherwise undefined at the end could mean that none was ever
    // loaded.
    await until(({ addressInfo }) => addressInfo !== undefined);
    await rerender({ coordinates: { lat: 20.5, lng: 51 }, language: 'en' });
    await until(isUpToDate);
    expect(result().addressInfo).toBeUndefined();
  });
});

test('only a city that is delivered to, with stock, is a good choice', async () => {
  // The id equals the name, so an empty id in a result shows that no city of the list was matched.
  const city = (name: string, hasAvailableStock: boolean) => ({
    id: name,
    name,
    code: name,
    hasAvailableStock,
  });
  const availableDeliveryCities = [city('Riyadh', true), city('Abha', false)];
  const { result } = await renderHook(useMapToCity, { availableDeliveryCities });
  const choose = async (name: string) => {
    await act(async () => result().onSelectCity(name));
    return [result().selectedCity.id, result().selectedCity.name, result().isValid];
  };
  // Upper and lower case make no difference, and the name comes back as the list spells it. A city
  // without stock is selected but not valid; one outside the list keeps its name with an empty id.
  expect(await choose('RIYADH')).toEqual(['Riyadh', 'Riyadh', true]);
  expect(await choose('Abha')).toEqual(['Abha', 'Abha', false]);
  expect(await choose('Tabuk')).toEqual(['', 'Tabuk', false]);
  // Part of a name is enough: 'yad' lies within 'Riyadh' and not within 'Abha'.
  await act(async () => result().onChangeSearchValue('yad'));
  expect(result().filteredDeliveryCities).toEqual(availableDeliveryCities.slice(0, 1));
});
