import { type DeliveryLocation, fetchDeliveryLocations } from '../foundation/calls/deliveryContent';
import type { ProductOffer } from '../foundation/calls/productManagement';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { findCharacteristicValue } from '../foundation/helpers/offers';
import { isListOf, isOptional, isRecord, isValue } from '../foundation/requests/answers';
import { unwrapResponse } from '../foundation/requests/apiResponse';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpGet } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { buildQuery } from '../foundation/requests/urlEncoding';
import { listHeldPieces } from './heldStock';

/** A city that purchases can be delivered to. */
export interface DeliveryCity {
  id: string;
  name: string;
  code: string;
  hasAvailableStock: boolean;
  /** Stands for where the phone is, whichever city that is. */
  isCurrentLocation?: boolean;
}

/** How many of an item are left at each place. */
interface StockRecord {
  id: string;
  stocks?: { place?: { id?: string }; productStockLevel?: { amount?: string | number } }[];
}

/** Of an item or at a place. */
interface StockAvailability {
  itemId: string;
  hasStock: boolean;
}

export const fetchStock = (
  itemIds: readonly string[],
  placeIds: readonly string[],
  /** Deliveries ask for the same under an address of their own. */
  path: 'stockOrder' | 'stockOrder/stock' = 'stockOrder',
) =>
  httpGet<StockRecord[]>(
    buildServiceUrl({
      journey: ApiJourneyEnum.StockOrder,
      path,
      query: buildQuery({ id: itemIds, 'stocks.place.id': placeIds }),
    }),
    { answer: isListOf(isRecord({ id: isValue, stocks: isOptional(isListOf()) })) },
  );

type StockEntry = NonNullable<StockRecord['stocks']>[number];

const isSoldOut = ({ productStockLevel }: StockEntry, needed = 1) =>
  parseInt(String(productStockLevel?.amount), 10) < needed;

const listEntries = (records: readonly StockRecord[]) =>
  records.flatMap(({ id, stocks }) => (stocks ?? []).map((entry) => ({ ...entry, itemId: id })));

/** An item that is sold out at any place counts as sold out; one that nothing is told of doesn't. */
export const computeStockByItem = (
  records: readonly StockRecord[],
  itemIds: readonly string[],
  countNeeded: (itemId: string) => number = () => 1,
): StockAvailability[] =>
  itemIds.map((itemId) => ({
    itemId,
    hasStock: !listEntries(records).some(
      (entry) => entry.itemId === itemId && isSoldOut(entry, countNeeded(itemId)),
    ),
  }));

/** A place has stock when it has some of everything; one that nothing is told of has none. */
export const computeStockByPlace = (
  records: readonly StockRecord[],
  placeIds: readonly string[],
): StockAvailability[] =>
  placeIds.map((placeId) => {
    const entries = listEntries(records).filter(({ place }) => place?.id === placeId);
    return {
      itemId: placeId,
      hasStock: entries.length > 0 && !entries.some((entry) => isSoldOut(entry)),
    };
  });

export const mapStockCities = (locations: readonly DeliveryLocation[] = []): DeliveryCity[] =>
  locations.map(({ locationId, city, cityCode = '' }) => ({
    id: locationId,
    name: city,
    code: cityCode,
    hasAvailableStock: true,
  }));

const requiresStockCheck = ({ prodSpecCharValueUse }: ProductOffer) =>
  findCharacteristicValue('requiresStockCheck', prodSpecCharValueUse) === 'true';

/**
 * The offers to show, marked where they are sold out. When the stock can't be had, what depends on
 * it isn't shown.
 */
export async function applyStockAvailability(
  offers: readonly ProductOffer[],
  isStockManaged: boolean,
): Promise<ProductOffer[]> {
  const itemIds = offers.filter(requiresStockCheck).map(({ id }) => id);
  if (!isStockManaged || itemIds.length === 0) return [...offers];

  const { data: delivery } = await unwrapResponse(fetchDeliveryLocations(LanguageEnum.EN));
  const placeIds = delivery?.deliveryLocation.map(({ locationId }) => locationId) ?? [];
  if (placeIds.length === 0) return [...offers];

  const { data: stock } = await unwrapResponse(fetchStock(itemIds, placeIds));
  if (!stock) return offers.filter((offer) => !requiresStockCheck(offer));
  const availability = computeStockByItem(stock, itemIds);
  return offers.map((offer) => {
    const checked = availability.find(({ itemId }) => itemId === offer.id);
    return checked ? { ...offer, hasAvailableStock: checked.hasStock } : offer;
  });
}

/** Those of an offer's variants of which nothing is left in any city; none when that can't be told. */
export async function listSoldOutVariants(
  offer: ProductOffer,
  variantIds: readonly string[],
): Promise<string[]> {
  if (!requiresStockCheck(offer) || variantIds.length === 0) return [];
  const { data: delivery } = await unwrapResponse(fetchDeliveryLocations(LanguageEnum.EN));
  const placeIds = delivery?.deliveryLocation.map(({ locationId }) => locationId) ?? [];
  if (placeIds.length === 0) return [];
  const { data: stock } = await unwrapResponse(fetchStock(variantIds, placeIds));
  return (stock ?? [])
    .filter(({ stocks }) => stocks?.length && stocks.every((entry) => isSoldOut(entry)))
    .map(({ id }) => id);
}

/** What a cart can have, or nothing when nobody knows: what it holds already isn't counted by the stock. */
export async function fetchStockForCart(
  cartId: string,
  itemIds: readonly string[],
  placeIds: readonly string[],
): Promise<StockRecord[] | undefined> {
  const { data: records } = await unwrapResponse(fetchStock(itemIds, placeIds, 'stockOrder/stock'));
  const held = await listHeldPieces(cartId);
  return records?.map(({ id, stocks }) => ({
    id,
    stocks: stocks?.map((entry) =>
      held.some(({ itemCode, locationId }) => itemCode === id && locationId === entry.place?.id)
        ? { ...entry, productStockLevel: { amount: Number(entry.productStockLevel?.amount) + 1 } }
        : entry,
    ),
  }));
}

/** Says of each city whether all items can be had there. When nobody knows, putting them aside tells. */
async function fetchCitiesStock(
  cities: readonly DeliveryCity[],
  itemIds: readonly string[],
  cartId: string,
): Promise<DeliveryCity[]> {
  const placeIds = cities.map(({ id }) => id);
  const stock = await fetchStockForCart(cartId, itemIds, placeIds);
  if (!stock) return [...cities];
  const known = computeStockByPlace(stock, placeIds);
  return cities.map((city, position) => ({
    ...city,
    hasAvailableStock: known[position]?.hasStock ?? false,
  }));
}

/** The cities that are delivered to, marked where something is sold out. */
export async function listDeliveryCitiesWithStock(
  itemIds: readonly string[],
  locations: readonly DeliveryLocation[] | undefined,
  isStockManaged: boolean,
  cartId: string,
) {
  const cities = mapStockCities(locations);
  return itemIds.length > 0 && cities.length > 0 && isStockManaged
    ? fetchCitiesStock(cities, itemIds, cartId)
    : cities;
}
