import type { DeliveryCity } from '../catalogue/stock';

export const findDeliveryCityByName = (cities: readonly DeliveryCity[], name?: string) =>
  cities.find((city) => city.name.toLowerCase() === name?.toLowerCase());

/** The city of a stored address. One that was stored in the other language is still known by its id. */
export const findCityOfAddress = (
  cities: readonly DeliveryCity[],
  { city, locationId }: { city?: string; locationId?: string },
) => findDeliveryCityByName(cities, city) ?? cities.find(({ id }) => id === locationId);

export const filterCities = (cities: readonly DeliveryCity[], searchValue: string) =>
  cities.filter(({ name }) => name.toLowerCase().includes(searchValue.toLowerCase()));
