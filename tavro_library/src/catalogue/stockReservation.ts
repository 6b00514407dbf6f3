import { reserveStockOrder } from '../foundation/calls/stockOrder';
import type { BasketProduct, ClientBasket } from '../foundation/holders/clientBasket';
import { HttpStatusCodeEnum, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { isTurnedAway } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { forgetHeldPiece, noteHeldPiece, takeHeldPiece } from './heldStock';
import { computeStockByItem, fetchStockForCart } from './stock';

type StockNeeds = Pick<BasketProduct, 'requiresStockCheck' | 'requiresStockReservation'>;

const isReserved = ({ requiresStockCheck, requiresStockReservation }: StockNeeds) =>
  Boolean(requiresStockCheck && requiresStockReservation);

/** What has to be put aside, each as often as it is needed: a product itself, else the parts of a bundle. */
const listReservedCodes = ({ basketItems }: ClientBasket) =>
  basketItems.flatMap(({ product, quantity }) => {
    const parts = (product.bundleItems ?? []).filter(isReserved);
    if (!isReserved(product) && parts.length === 0) return [];
    const codes = product.requiresStockCheck ? [product.id] : parts.map(({ id }) => id);
    return codes.flatMap((code) => Array<string>(quantity).fill(code));
  });

/**
 * Rejects when the delivery would need something that is sold out there. To be asked before a cart
 * gets its address: with one it counts as ready to be paid, whatever becomes of the reservation.
 */
export async function requireStock(basket: ClientBasket, locationId = '') {
  const codes = listReservedCodes(basket);
  if (codes.length === 0 || !locationId) return;
  const itemCodes = [...new Set(codes)];
  const stock = await fetchStockForCart(basket.id, itemCodes, [locationId]);
  const countNeeded = (itemCode: string) => codes.filter((code) => code === itemCode).length;
  const items = computeStockByItem(stock ?? [], itemCodes, countNeeded);
  if (!items.every(({ hasStock }) => hasStock)) raise(ErrorCodeEnum.OUT_OF_STOCK);
}

/**
 * Puts the first thing aside that the delivery will need, where it is delivered from, unless the cart
 * holds it there. Rejects with a reason of its own when nothing of it is left.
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
  const piece = { cartId: basket.id, locationId, itemCode };
  const held = await takeHeldPiece(piece);
  if (held?.isCertain) return;

  await noteHeldPiece(piece, false);
  const response = await reserveStockOrder(language, {
    createOrderRq: { body: { zoneCode: locationId, itemCode, latitude, longitude } },
  });
  const isSoldOut = response.statusCode === HttpStatusCodeEnum.CONFLICT;
  // Where an earlier answer was lost, it is this cart that has the last one.
  if (response.status === ResponseStatusEnum.SUCCESS || (held && isSoldOut)) {
    await noteHeldPiece(piece, true);
    return;
  }
  if (!held && isTurnedAway(response)) await forgetHeldPiece(piece);
  raise(isSoldOut ? ErrorCodeEnum.OUT_OF_STOCK : undefined);
}
