import { reserveStockOrder } from '../foundation/calls/stockOrder';
import type { BasketProduct, ClientBasket } from '../foundation/holders/clientBasket';
import {
  HttpStatusCodeEnum,
  ResponseStatusEnum,
  unwrapResponse,
} from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { computeStockByItem, fetchStock } from './stock';

type StockNeeds = Pick<BasketProduct, 'requiresStockCheck' | 'requiresStockReservation'>;

const isReserved = ({ requiresStockCheck, requiresStockReservation }: StockNeeds) =>
  Boolean(requiresStockCheck && requiresStockReservation);

/** What has to be put aside: a product itself, else the parts of a bundle. */
const listReservedCodes = ({ basketItems }: ClientBasket) =>
  basketItems.flatMap(({ product }) => {
    const parts = (product.bundleItems ?? []).filter(isReserved);
    if (!isReserved(product) && parts.length === 0) return [];
    return product.requiresStockCheck ? [product.id] : parts.map(({ id }) => id);
  });

/**
 * Rejects when the delivery would need something that is sold out there. To be asked before a cart
 * gets its address: with one it counts as ready to be paid, whatever becomes of the reservation.
 */
export async function requireStock(basket: ClientBasket, locationId = '') {
  const itemCodes = [...new Set(listReservedCodes(basket))];
  if (itemCodes.length === 0 || !locationId) return;
  const { data: stock } = await unwrapResponse(
    fetchStock(itemCodes, [locationId], 'stockOrder/stock'),
  );
  const items = computeStockByItem(stock ?? [], itemCodes);
  if (!items.every(({ hasStock }) => hasStock)) raise(ErrorCodeEnum.OUT_OF_STOCK);
}

/**
 * Puts the first thing aside that the delivery will need, where it is delivered from. Rejects with a
 * reason of its own when nothing of it is left there.
 */
export async function reserveBasketStock(language: string, basket: ClientBasket) {
  const { contactMedium = [] } = basket;
  const [itemCode] = listReservedCodes(basket);
  const address =
    contactMedium.find(
      ({ mediumCharacteristic }) => mediumCharacteristic.contactType === 'shipping',
    ) ?? contactMedium[0];
  if (!itemCode || !address) return;
  const { locationId = '', latitude = '', longitude = '' } = address.mediumCharacteristic;
  const { status, statusCode } = await reserveStockOrder(language, {
    createOrderRq: { body: { zoneCode: locationId, itemCode, latitude, longitude } },
  });
  if (status === ResponseStatusEnum.SUCCESS) return;
  raise(statusCode === HttpStatusCodeEnum.CONFLICT ? ErrorCodeEnum.OUT_OF_STOCK : undefined);
}
