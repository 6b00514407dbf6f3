/*
 * Turns the latest choice into an address. Changed props and the city callback both end in the
 * single target state, and an effect looks that target up whenever it is replaced. The target that
 * was last answered is kept beside it, and comparing the two tells whether the address shown is
 * out of date.
 */
import { useEffect, useState } from 'react';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { raise } from '../foundation/requests/raise';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';
import { type AddressInfo, hasPosition, type MapPoint } from './addressInfo';
import { getMapsService } from './mapsService';

/** What an address is looked up for. */
type Target = { point: MapPoint } | { placeId: string } | { city: string };

async function findAddress(target: Target, language: string, useMock: boolean) {
  const maps = getMapsService();
  if ('city' in target)
    return maps.fetchGooglePlaceDetailsByCity(target.city, language || undefined, useMock);
  const point =
    'point' in target ? target.point : await maps.fetchGooglePlaceGeoLocationById(target.placeId);
  // A place without a usable position fails the request instead of asking for the address of an
  // undefined point.
  if (!hasPosition(point)) return raise();
  const { lat, lng } = point;
  return maps.fetchGooglePlaceDetailsByGeoCode({ lat, lng, language }, useMock);
}

/** The address of whatever was chosen last: a point on the map, a place or a city. */
export function useMapOperations({
  coordinates,
  placeId,
  language,
}: {
  coordinates?: MapPoint;
  placeId?: string;
  language: string;
}) {
  const { enableGoogleMapsMock } = useFeatureTogglesContext();
  const { result: addressInfo, status, run } = useRequest<AddressInfo>();
  const [target, setTarget] = useState<Target>();
  // Compared with target by identity, which covers the render in which a target is set but its
  // request hasn't started.
  const [settled, setSettled] = useState<Target>();
  const [given, setGiven] = useState<{ point?: MapPoint; placeId?: string }>({});

  // Compared by value, so a parent that passes a new object with the same lat and lng on each
  // render causes no new look-up.
  const isNewPoint = coordinates?.lat !== given.point?.lat || coordinates?.lng !== given.point?.lng;
  const isNewPlace = placeId !== given.placeId;
  // State is set during rendering, so React renders again at once. Recording the props in given is
  // what makes the condition false then and ends the loop.
  if (isNewPoint || isNewPlace) {
    setGiven({ point: coordinates, placeId });
    // If point and place change together the point wins, and the place counts as seen and isn't
    // looked up afterwards.
    if (isNewPoint && coordinates) setTarget({ point: coordinates });
    else if (isNewPlace && placeId) setTarget({ placeId });
  }

  useEffect(() => {
    if (target)
      void run(
        () => findAddress(target, language, enableGoogleMapsMock),
        () => setSettled(target),
      );
  }, [target, language, enableGoogleMapsMock, run]);

  return {
    addressInfo,
    /** The address is still that of an earlier choice. */
    isUpdatingAddress: status === RequestStatusEnum.InProgress || target !== settled,
    updateAddressInfoForCoordinatesBySelectedCity: (city?: string) => {
      // Makes a new object each time, so choosing the same city again looks it up again.
      if (city) setTarget({ city });
    },
  };
}
