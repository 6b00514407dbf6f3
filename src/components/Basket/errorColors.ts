/*
 * Picks the colour of a message about the basket or a product: green for a warning or a mandatory
 * product, neon red for every other type and for undefined.
 */
import { BasketItemValidationTypeEnum, BasketValidationMessageTypeEnum } from 'tavro_library';
import type { Theme } from '../../theme';

export const getBasketErrorColor = (
  type: `${BasketValidationMessageTypeEnum}` | undefined,
  { alerts }: Theme,
) => (type === BasketValidationMessageTypeEnum.WARNING ? alerts.green : alerts.neonRed);

export const getProductErrorColor = (
  type: `${BasketItemValidationTypeEnum}` | undefined,
  { alerts }: Theme,
) => (type === BasketItemValidationTypeEnum.MANDATORY_PRODUCT ? alerts.green : alerts.neonRed);
