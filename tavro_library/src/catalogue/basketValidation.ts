/*
 * Carries the server's verdict on a cart over to the client basket, which is changed in place. The
 * first message that counts decides the basket's result and marks the lines it points at. Coupon
 * refusals are looked for separately in the same messages, so one cart can end up with both a
 * result and a coupon error. A valid cart, or one without results, leaves the basket as it was.
 */
import type { BasketItem, ClientBasket } from '../foundation/holders/clientBasket';
import type { CartValidationMessage, ServerShoppingCart } from '../foundation/holders/serverCart';
import {
  BasketItemValidationTypeEnum,
  BasketMessagesErrorCodeEnum,
  BasketValidationMessageTypeEnum,
} from '../foundation/values/basket';
import { findEnumValue } from '../foundation/values/findEnumValue';

const { ERROR_006, ERROR_007, ERROR_009, ERROR_011, ERROR_016, ERROR_017, ERROR_OTHER } =
  BasketMessagesErrorCodeEnum;

/**
 * A code that the enum doesn't list becomes ERROR_OTHER, so the basket only ever holds known
 * codes.
 */
const toBasketMessageCode = (code: string) =>
  findEnumValue(BasketMessagesErrorCodeEnum, code) ?? ERROR_OTHER;

const isCouponMessage = ({ code }: CartValidationMessage) =>
  code === ERROR_016 || code === ERROR_017;

/**
 * Coupon messages are left out here because they are reported on the basket's coupon instead.
 * ERROR_009 is passed over only with this one reference code; with any other it still counts.
 */
const isCounted = (message: CartValidationMessage) =>
  !isCouponMessage(message) &&
  message.code !== ERROR_006 &&
  !(message.code === ERROR_009 && message.data?.referenceCode === 'DATAOBJ_ERR_0001');

/**
 * How many lines are marked depends on the code: none for ERROR_007, every related one for
 * ERROR_011, otherwise at most the first.
 */
function findMarkedLines(
  { code, cartItemRelationship }: CartValidationMessage,
  lines: readonly BasketItem[],
) {
  const findLine = ({ id }: { id: string }) => lines.find(({ cartIds }) => cartIds.includes(id));
  if (code === ERROR_007) return [];
  if (code === ERROR_011)
    return (cartItemRelationship ?? []).map((item) => {
      const line = findLine(item);
      if (!line) throw new Error('CartItem does not exists in the basket');
      return line;
    });
  if (!cartItemRelationship)
    throw new Error('This kind of validation message must have a cartItemRelationship');
  // An id that matches no line gives an empty list here, whereas ERROR_011 throws for it.
  return cartItemRelationship.slice(0, 1).flatMap((item) => findLine(item) ?? []);
}

/** What the server has against the cart: the first message that counts, and a refused coupon. */
export function applyValidationMessages(
  basket: ClientBasket,
  { validationResults }: ServerShoppingCart,
) {
  if (!validationResults || validationResults.valid) return;
  const messages = validationResults.message ?? [];
  if (messages.length === 0)
    throw new Error('Basket is invalid but does not have validations messages');

  const deciding = messages.find(isCounted);
  if (deciding) {
    for (const line of findMarkedLines(deciding, basket.basketItems))
      line.validation = { type: BasketItemValidationTypeEnum.INCOMPATIBLE_PRODUCT };
    const { ERROR, WARNING } = BasketValidationMessageTypeEnum;
    // Any type other than WARNING is treated as an error.
    basket.validationResult = {
      code: toBasketMessageCode(deciding.code),
      type: deciding.type === WARNING ? WARNING : ERROR,
      errorIdType: deciding.data?.id,
    };
  }

  const refusedCoupon = messages.find(
    (message) => isCouponMessage(message) && message.type === BasketValidationMessageTypeEnum.ERROR,
  );
  if (refusedCoupon)
    basket.coupon = {
      coupons: basket.coupon?.coupons ?? [],
      errorCode: toBasketMessageCode(refusedCoupon.code),
    };
}
