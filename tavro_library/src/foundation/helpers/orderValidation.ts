import { ShoppingCartOrderValidationEnum } from '../values/checkout';
import { findEnumValue } from '../values/findEnumValue';
import { OrderValidationErrorCodeEnum } from '../values/internal/identity';

/** Why an order was refused; nothing for a code that has no text of its own. */
export const mapOrderValidationCode = (code?: string) =>
  code === OrderValidationErrorCodeEnum.ORDER_NOT_FOUND
    ? ShoppingCartOrderValidationEnum.MissingOrder
    : findEnumValue(ShoppingCartOrderValidationEnum, code);
