import type { DeliveryCity } from '../catalogue/stock';

export const findDeliveryCityByName = (cities: readonly DeliveryCity[], name?: string) =>
  cities.find((city) => city.name.toLowerCase() === name?.toLowerCase());

/** A stored address says either or both, and may say neither. */
interface AddressOfTown {
  city?: string;
  locationId?: string;
}

/** The city of a stored address. One that was stored in the other language is still known by its id. */
export const findCityOfAddress = (
  cities: readonly DeliveryCity[],
  { city, locationId }: AddressOfTown,
) => findDeliveryCityByName(cities, city) ?? cities.find(({ id }) => id === locationId);

/** Whether a place lies in the town of a stored address: elsewhere it is another address. */
export function isInTownOf(
  address: AddressOfTown,
  cities: readonly DeliveryCity[],
  place?: Pick<DeliveryCity, 'id'>,
) {
  const town = findCityOfAddress(cities, address);
  return town !== undefined && town.id === place?.id;
}

export const filterCities = (cities: readonly DeliveryCity[], searchValue: string) =>
  cities.filter(({ name }) => name.toLowerCase().includes(searchValue.toLowerCase()));
