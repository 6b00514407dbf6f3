import {
  type BasketCouponTypeEnum,
  type BasketItemValidationTypeEnum,
  type BasketMessagesErrorCodeEnum,
  type BasketProductType,
  BasketStateEnum,
  BasketTypeEnum,
  type BasketValidationMessageTypeEnum,
} from '../values/basket';
import type { CartActionEnum, CartItemRelationshipType } from '../values/cart';
import { CurrencyEnum } from '../values/currency';
import type { PaymentMethodEnum } from '../values/payments';
import type { PictureRendition } from '../helpers/contentPictures';
import type { ServerMediumCharacteristic } from './serverCart';

/** The server's number as text, empty when it gave none. */
export interface BasketAmount {
  unit: CurrencyEnum;
  value: string;
}

export interface ItemPricing {
  /** Before tax. */
  dutyFreeAmount: BasketAmount;
  taxIncludedAmount?: BasketAmount;
  taxRate: string;
  /** The regular price before tax, while a promotional one applies. */
  priorPromoAmount?: BasketAmount;
}

export interface BasketBundleItem {
  id: string;
  cartAction: CartActionEnum;
  requiresStockCheck: boolean;
  requiresStockReservation: boolean;
}

/** A product of the basket. On a number only the id, name, type and category are set. */
export interface BasketProduct {
  id: string;
  name: string;
  type: BasketProductType;
  isBundle: boolean;
  isPortIn: boolean;
  requiresStockCheck?: boolean;
  requiresStockReservation?: boolean;
  action?: CartActionEnum;
  isESimSwap?: boolean;
  isSimSwap?: boolean;
  /** It brings an eSIM, for a new line or in place of a SIM card. Absent where the cart names neither. */
  isESim?: boolean;
  isRechargeProduct?: boolean;
  bundleItems?: BasketBundleItem[];
  relatedEntity?: { id: string; type: string }[];
  characteristics?: { id: string; value?: string }[];
}

export interface BasketItem {
  /** The cart items merged into this line; the first opened it. */
  cartIds: string[];
  quantity: number;
  /** What its units are, with all inside: no other line holds the same, but for a price or coupon. */
  contents: string;
  product: BasketProduct;
  /** The price of one. */
  pricing: ItemPricing;
  image: { renditions: PictureRendition[]; textAlt: string };
  name: string;
  description: string;
  /** On a number: the cart items that it depends on. */
  relationships?: { id: string; type: CartItemRelationshipType }[];
  /** A line with a coupon can't be edited. */
  coupon?: { active: true };
  validation?: { type: BasketItemValidationTypeEnum };
  /** The type of the product in the catalogue. */
  productType?: string;
}

export interface BasketContactMedium {
  id?: string;
  mediumType?: string;
  preferred?: boolean;
  mediumCharacteristic: Omit<ServerMediumCharacteristic, 'cityId' | 'emailAddress'> & {
    cityCode?: string;
    email?: string;
  };
  deliverySelected: boolean;
  deliveryType?: string;
}

/** Tax or shipping. */
export interface BasketCharge {
  id: string;
  pricing: ItemPricing;
  name: string;
  label: string;
}

export interface BasketCoupon {
  code: string;
  type: BasketCouponTypeEnum;
  pricing?: ItemPricing;
  isValid: boolean;
}

export interface BasketDiscount {
  id: string;
  pricing: ItemPricing;
  name: string;
}

export interface BasketRefund {
  wasRefunded: boolean;
  isRefundAvailable: boolean;
  refundReason: string;
}

export interface BasketPayment {
  id?: string;
  paymentMethod: PaymentMethodEnum;
}

export interface BasketValidationResult {
  code: BasketMessagesErrorCodeEnum;
  type: BasketValidationMessageTypeEnum;
  /** What the message is about, such as "rechargeAmount". */
  errorIdType?: string;
}

/** A basket as the app shows it. */
export interface ClientBasket {
  id: string;
  basketItems: BasketItem[];
  /** Numbers chosen for its SIMs, where the basket doesn't list them. */
  hiddenItems?: BasketItem[];
  totalQuantity: number;
  status: BasketStateEnum;
  /** The total; its value is the server's, number or text. */
  pricing: { taxIncludedAmount: { unit: CurrencyEnum; value: string | number } };
  contactMedium?: BasketContactMedium[];
  type?: BasketTypeEnum;
  /** Whom its checkout was told that it is for, or a gift or a recharge from the start. */
  target?: { id: string; type: string }[];
  reward?: { id: string; type: string }[];
  payment?: BasketPayment;
  characteristics?: { name: string; value: string }[];
  pricingVAT?: BasketCharge;
  pricingShipping?: BasketCharge;
  coupon?: { coupons: BasketCoupon[]; errorCode?: BasketMessagesErrorCodeEnum };
  validationResult?: BasketValidationResult;
  discount?: BasketDiscount[];
  refund?: BasketRefund;
}

/** A product of a cart with its parts. */
export interface CartProductRef {
  id: string;
  relationshipType?: CartItemRelationshipType;
  cartItems?: CartProductRef[];
}

/** A basket that no cart stands behind yet. A new one each time, since mapping changes baskets. */
export const createEmptyBasket = (): ClientBasket => ({
  id: '',
  basketItems: [],
  status: BasketStateEnum.OPEN,
  type: BasketTypeEnum.BASKET,
  pricing: { taxIncludedAmount: { unit: CurrencyEnum.SAR, value: '' } },
  totalQuantity: 0,
});

export const emptyBasket = createEmptyBasket();
