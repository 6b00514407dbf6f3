import { useState } from 'react';
import type { DeliveryCity } from '../catalogue/stock';
import { filterCities, findDeliveryCityByName } from './deliveryCities';

const NO_CITY: DeliveryCity = { id: '', name: '', code: '', hasAvailableStock: false };

/** The search for a city and its choice; only one that is delivered to, with stock, will do. */
export function useMapToCity({
  availableDeliveryCities,
}: {
  availableDeliveryCities: readonly DeliveryCity[];
}) {
  const [searchValue, onChangeSearchValue] = useState('');
  const [selectedName, onSelectCity] = useState('');
  const selectedCity = findDeliveryCityByName(availableDeliveryCities, selectedName) ?? {
    ...NO_CITY,
    name: selectedName,
  };
  return {
    searchValue,
    onChangeSearchValue,
    filteredDeliveryCities: filterCities(availableDeliveryCities, searchValue),
    onSelectCity,
    selectedCity,
    isValid: selectedCity.hasAvailableStock,
  };
}
