import type { DeliveryInfo, PersonalData } from './cartUpdateRecords';
import type { AnalyticsInfo } from '../foundation/analytics/ecommerce';
import type {
  BasketItem,
  BasketValidationResult,
  CartProductRef,
  ClientBasket,
} from '../foundation/holders/clientBasket';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import type { PaymentMethodEnum } from '../foundation/values/payments';
import type { BasketAddProductInput } from './basketAddProduct';

/** A basket after a change, with the cart that it was made from. */
export interface ChangedBasket {
  basket: ClientBasket;
  basketFromServer: ServerShoppingCart;
}

/** What follows when a plan has been chosen for a line. */
export interface PlanOutcome {
  /** With the cart as it is to be checked out. */
  onSuccess: (basketData: ChangedBasket) => void;
  onError: () => void;
}

/** The number chosen for a SIM of the basket. */
export interface MsisdnInfo {
  /** The cart item that takes the number. */
  cartItemMsisdn: string;
  msisdnNumber: string;
  categoryId: string;
  /** The product that stands for numbers of this class. */
  msisdnProductId: string;
  /** Only for a number that comes from another operator. */
  operatorInfo?: { operator: string; isVEK: boolean };
}

export interface CartDiscount {
  productId: string;
  discountPercentage: string;
  /** The cart item that gets cheaper. */
  cartItemRelationshipId: string;
}

export type CartCoupons = NonNullable<ServerShoppingCart['coupon']>;

/**
 * What screens do with the shop's basket, or with that of a purchase beside it. Changes take their
 * turns, so they can be asked for at any moment.
 */
export interface ShopBasketOperations {
  basket: ClientBasket;
  loadBasketToContext: (basketId: string) => Promise<void>;
  /**
   * Gives nothing when it fails; the reason is then in `hasError`. `onFailure` hears it also when the
   * screen has gone.
   */
  addNewProductToBasket: (
    product: BasketAddProductInput,
    analyticsInfo?: AnalyticsInfo,
    onFailure?: (reason: string) => void,
  ) => Promise<ChangedBasket | undefined>;
  /**
   * Adds one unit when the new quantity is higher, else takes one away. Two lines can hold the same
   * product, and the basket may have changed since it was drawn: the line as the customer saw it tells
   * which is meant, and what the quantity was counted from.
   */
  handleChangeQuantity: (
    productId: string,
    quantity: number,
    onDone?: () => void,
    pressed?: BasketItem,
  ) => Promise<void>;
  clearBasket: (onDone?: () => void, onError?: () => void) => Promise<void>;
  resetBasket: () => void;
  updateBasketWithMsisdn: (
    msisdnInfo: MsisdnInfo,
    onDone: () => void,
    onFailure: (error?: unknown) => void,
  ) => void;
  updateBasketPaymentMethod: (paymentMethod: `${PaymentMethodEnum}`) => Promise<void>;
  /**
   * Tells whether it went well. Who offers another address when something is sold out at this one
   * says so by `onOutOfStock`; `hasError` then tells of nothing.
   */
  updateDeliveryInfo: (deliveryInfo: DeliveryInfo, onOutOfStock?: () => void) => Promise<boolean>;
  /** Tells whether it went well. */
  updatePersonalData: (personalData: PersonalData, isESimSwap?: boolean) => Promise<boolean>;
  /** Rejects when it fails. */
  removeProductByCartItemId: (cartItemId: string) => Promise<void>;
  /** Why the last change failed: the server's code or a text, empty when nothing is wrong. */
  hasError: string;
  tryAgain: () => void;
  handleErrorState: (hasFailed: boolean, reason?: string) => void;
  /** The coupons take the place of those that the basket had. */
  updateBasketWithPromoCode: (coupons: CartCoupons) => Promise<void>;
  /** Puts a new cart in the place of one that the back end has forgotten; else nothing changes. */
  renewCart: () => Promise<void>;
  updateBasket: (basket: ClientBasket, cart?: ServerShoppingCart) => void;
  updateBasketIamAuthentication: (
    iamToken: string,
    iamTransactionId: string,
  ) => Promise<ChangedBasket | undefined>;
  updateBasketDiscountValue: (discount: CartDiscount) => Promise<ChangedBasket | undefined>;
}

/** A basket for one purchase or for asking what something costs, filled with finished carts. */
export interface VirtualBasketOperations {
  virtualBasket: ClientBasket;
  /** For a checkout that takes the basket over. */
  virtualBasketFromServer: ServerShoppingCart | undefined;
  /** The first cart is created, later ones change it. Rejects when it fails. */
  addNewProductToBasket: (
    cart?: ServerShoppingCart,
    onCreated?: (
      basketId: string,
      validationResult: BasketValidationResult | undefined,
      changed: ChangedBasket,
    ) => unknown,
  ) => Promise<ChangedBasket | undefined>;
  updateBasketPaymentMethod: (paymentMethod: `${PaymentMethodEnum}`) => Promise<void>;
  updateBasketWithPromoCode: (coupons: CartCoupons) => Promise<void>;
  updateBasketRefundMethod: (
    isRefunded: boolean,
    wasSuppressed: boolean,
    reason: string,
    onDone?: () => unknown,
  ) => Promise<void>;
  /** Goes on with a cart that is there already. */
  updateBasket: ShopBasketOperations['updateBasket'];
  resetVirtualBasket: () => void;
  /** Those of the products that the basket holds, with their parts. */
  getProductsAdded: (productIds: readonly string[]) => CartProductRef[];
}
