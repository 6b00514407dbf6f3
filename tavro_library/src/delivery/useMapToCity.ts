import { useState } from 'react';
import type { DeliveryCity } from '../checkout/checkoutSteps';
import { filterCities, findDeliveryCityByName } from './deliveryCities';

const NO_CITY: DeliveryCity = { id: '', name: '', code: '', hasAvailableStock: false };

/** The search for a city and its choice; only one that is delivered to, with stock, will do. */
export function useMapToCity({
  availableDeliveryCities,
}: {
  availableDeliveryCities: readonly DeliveryCity[];
}) {
  const [searchValue, onChangeSearchValue] = useState('');
  const [selectedCity, setSelectedCity] = useState(NO_CITY);
  return {
    searchValue,
    onChangeSearchValue,
    filteredDeliveryCities: filterCities(availableDeliveryCities, searchValue),
    onSelectCity: (name: string) =>
      setSelectedCity(
        findDeliveryCityByName(availableDeliveryCities, name) ?? { ...NO_CITY, name },
      ),
    selectedCity,
    isValid: selectedCity.hasAvailableStock,
  };
}
