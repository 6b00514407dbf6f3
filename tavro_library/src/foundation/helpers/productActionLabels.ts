import type { Translate } from '../configuration/libraryConfig';
import { ContentTypeEnum } from '../values/catalogue';

interface ActionKeys {
  buy: string;
  confirm: string;
}

const BUY: ActionKeys = { buy: 'shop.product.buy', confirm: 'shop.product.buyConfirm' };

/** Types that aren't simply bought. */
const KEYS_BY_CONTENT_TYPE: Partial<Record<string, ActionKeys>> = {
  [ContentTypeEnum.REWARDS]: { buy: 'shop.product.claim', confirm: 'shop.product.claimConfirm' },
  [ContentTypeEnum.SUBSCRIPTIONS]: {
    buy: 'shop.product.subscribe',
    confirm: 'shop.product.subscribeConfirm',
  },
};

const keysOf = (contentType = '') => KEYS_BY_CONTENT_TYPE[contentType] ?? BUY;

/** For the button on a product's card. */
export const getProductActionLabel = (contentType: string | undefined, translate: Translate) =>
  translate(keysOf(contentType).buy);

/** For the button on a product's sheet and details. */
export const getProductConfirmActionLabel = (
  contentType: string | undefined,
  translate: Translate,
) => translate(keysOf(contentType).confirm);
