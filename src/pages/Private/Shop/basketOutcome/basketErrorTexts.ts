import { BasketMessagesErrorCodeEnum } from 'tavro_library';

const { ERROR_023, PURCHASE_NOT_ALLOWED_ERROR_024 } = BasketMessagesErrorCodeEnum;
/** Those that have a text of their own. */
const MESSAGES: Partial<Record<string, string>> = {
  [ERROR_023]: 'basket.validation.msg.SCM-023',
  [PURCHASE_NOT_ALLOWED_ERROR_024]: 'basket.validation.msg.SCM-024',
};

/** The key of the text that says why a product didn't get into a basket. */
export const getBasketErrorText = (code: string) => MESSAGES[code] ?? 'shopPage.basketError.title';
