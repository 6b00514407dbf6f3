/*
 * Finds the coupon among the characteristics of a cart item's product, and turns a text into a
 * known coupon type.
 */
import type { ServerCartItem } from '../holders/serverCart';
import { BasketCouponTypeEnum } from '../values/basket';
import { findEnumValue } from '../values/findEnumValue';
import { findEntryByName } from './entries';

export const findCouponCharacteristic = ({ product }: Pick<ServerCartItem, 'product'>) =>
  findEntryByName('coupon', product?.productCharacteristic);

/**
 * Throws for a text that matches no type, so callers never get undefined.
 */
export function parseCouponType(text: string) {
  const type = findEnumValue(BasketCouponTypeEnum, text);
  if (!type) throw new Error('Invalid type valid');
  return type;
}
