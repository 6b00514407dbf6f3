import type { DeliveryCity } from '../checkout/checkoutSteps';

export const findDeliveryCityByName = (cities: readonly DeliveryCity[], name?: string) =>
  cities.find((city) => city.name.toLowerCase() === name?.toLowerCase());

export const filterCities = (cities: readonly DeliveryCity[], searchValue: string) =>
  cities.filter(({ name }) => name.toLowerCase().includes(searchValue.toLowerCase()));
