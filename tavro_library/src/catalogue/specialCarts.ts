/*
 * Builds the carts that differ from a usual purchase: recharges, gifts, renewal changes, repeated
 * purchases, discounts and refund decisions. The builders only turn their arguments into a
 * payload; sending it is left to the caller. Carts that start something new take their type from
 * BasketTypeEnum and spread in the parties from buildCartParties, which gets a recipient only when
 * the cart is for somebody else. The discount and refund payloads hold just cart items, without
 * type or parties, as they concern a cart that exists already.
 */
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import type { UserSession } from '../foundation/session/userSession';
import { BasketTypeEnum } from '../foundation/values/basket';
import {
  CartActionEnum,
  CartItemRelationshipType,
  ProductCharacteristicEnum,
  RelatedEntityType,
} from '../foundation/values/cart';
import { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import { ProductCharacteristicActionEnum } from '../foundation/values/internal/carts';
import { ActionButtonIdEnum } from '../foundation/values/plans';
import { buildSingleProductCartItem } from './addProductCart';
import { buildCartParties } from './cartParties';
import { forLine } from './productBasketInputs';
import type { CartDiscount } from './shopBasketOperations';

interface CartCharacteristic {
  name: string;
  value: string;
  /**
   * Set to true by toChoice; the product category of a recharge goes without it.
   */
  configValue?: boolean;
}

/** A value that the customer chose. */
export const toChoice = (name: string, value: string): CartCharacteristic => ({
  name,
  value,
  configValue: true,
});

/**
 * A list, as relatedEntity takes several entities, though only one line is ever named here.
 */
const toLine = (id: string) => [{ id, type: RelatedEntityType.MSISDN }];

/** Whom a recharge or a gift goes to. */
interface CartRecipient {
  msisdn?: string;
  /** Of the line, where it is known. */
  id?: string;
  accountId?: string;
}

interface RechargeRequest {
  productLabel: string;
  productId: string;
  productCharacteristic?: CartCharacteristic[];
}

/**
 * Tells whether the recipient belongs to the session, in one of two ways. By number, only the
 * session's current msisdn counts, so another line of the same account is treated as somebody
 * else's. Otherwise the id may be that of the account or of any subscription, and the number isn't
 * looked at: a recipient with id L1 is an own line whatever its msisdn says.
 */
const isOwnLine = (
  { msisdn, accountId, accountSubscriptions }: UserSession,
  recipient: CartRecipient,
  isMatchedByNumber: boolean,
) =>
  isMatchedByNumber
    ? recipient.msisdn === msisdn
    : recipient.id === accountId || accountSubscriptions.some(({ id }) => id === recipient.id);

/**
 * The recipient decides two separate things: the product's relatedEntity says which number is
 * recharged, and the parties get a target only when that line isn't one of the session's own.
 */
export function buildRechargeCart(
  { productLabel, productId, productCharacteristic = [] }: RechargeRequest,
  session: UserSession,
  recipient?: CartRecipient,
  /** Where the accounts of others are kept from the phone. */
  isMatchedByNumber = false,
): ServerShoppingCart {
  // Without a recipient this is undefined, so the recharge counts as one for the customer and gets
  // no target.
  const isForOther = recipient && !isOwnLine(session, recipient, isMatchedByNumber);
  // Uses || and not ??, so that empty numbers are passed over too: with no recipient and a session
  // msisdn of '', the number of the first subscription is taken.
  const msisdn = recipient?.msisdn || session.msisdn || session.accountSubscriptions[0]?.msisdn;
  return {
    type: BasketTypeEnum.RECHARGE,
    cartItem: [
      {
        action: CartActionEnum.ADD,
        description: productLabel,
        quantity: 1,
        product: {
          id: productId,
          '@type': 'product',
          isBundle: false,
          relatedEntity: toLine(msisdn ?? ''),
          productCharacteristic: [
            { name: ProductCharacteristicEnum.PRODUCT_CATEGORY, value: 'RECHARGE' },
            ...productCharacteristic,
          ],
        },
      },
    ],
    ...buildCartParties(
      BasketTypeEnum.RECHARGE,
      session,
      isForOther
        ? {
            msisdn: recipient.msisdn,
            accountId: isMatchedByNumber ? undefined : recipient.accountId,
          }
        : undefined,
    ),
  };
}

/**
 * The ids are sent as the values of the colour and ribbon characteristics; a missing message
 * becomes an empty one.
 */
interface GiftPackage {
  message?: string;
  packageId: string;
  ribbonId: string;
}

/**
 * Copies the item and keeps what it contains, but the five gift characteristics take the place of
 * those its product had, since they are written after the spread. A gift within the account passes
 * no recipient to the parties, while hidesRecipientAccount keeps the number and drops only the
 * account id.
 */
export function buildGiftCart(
  /** With all that is inside. */
  item: ServerCartItem,
  provisioningType: `${ProvisioningTypeEnum}`,
  session: UserSession,
  { message = '', packageId, ribbonId }: GiftPackage,
  recipient: CartRecipient | undefined,
  isSameAccountUser: boolean,
  hidesRecipientAccount: boolean,
): ServerShoppingCart {
  // Only a gift for a line names the number on the product. For an account, or without a number,
  // the conditional spread below adds no relatedEntity key at all, not one holding undefined.
  const isForLine = provisioningType === ProvisioningTypeEnum.SUBSCRIPTION;
  return {
    type: BasketTypeEnum.GIFT,
    cartItem: [
      {
        ...item,
        product: {
          ...item.product,
          productCharacteristic: [
            toChoice(ProductCharacteristicEnum.SET_GIFT_SHOP, 'true'),
            toChoice(ProductCharacteristicEnum.GIFT_SHOP_MESSAGE, message),
            toChoice(ProductCharacteristicEnum.GIFT_SHOP_PACKAGE_COLOR, packageId),
            toChoice(ProductCharacteristicEnum.GIFT_SHOP_RIBBON, ribbonId),
            toChoice(ProductCharacteristicEnum.GIFT_SHOP_SENDER_MSISDN, session.msisdn),
          ],
          ...(isForLine && recipient?.msisdn && { relatedEntity: toLine(recipient.msisdn) }),
        },
      },
    ],
    ...buildCartParties(
      BasketTypeEnum.GIFT,
      session,
      isSameAccountUser
        ? undefined
        : {
            msisdn: recipient?.msisdn,
            accountId: hidesRecipientAccount ? undefined : recipient?.accountId,
          },
    ),
  };
}

/** A plan or an add-on that the customer has. */
interface OwnedProduct {
  /** The offer. */
  id: string;
  /** This purchase of it. */
  instanceId: string;
  /**
   * Doubles as the price type of the cart item, which is why both builders below give up without
   * it.
   */
  recurringPeriodType?: string;
  /**
   * When true, buying again ties the item to the session's msisdn; otherwise no line is passed.
   */
  isSubscriptionLevel: boolean;
  /**
   * The AutoRenew entry also carries the present state of the renewal, in isActive.
   */
  actions: { id: ActionButtonIdEnum; isActive: boolean }[];
  /** The sizes that were chosen in a plan put together by the customer. */
  stepIds?: string[];
}

/** Turns the renewal of a plan on or off; nothing when the plan can't be renewed. */
export function buildAutoRenewCart(
  {
    id,
    instanceId,
    recurringPeriodType,
    actions,
  }: Pick<OwnedProduct, 'id' | 'instanceId' | 'recurringPeriodType' | 'actions'>,
  session: UserSession,
): ServerShoppingCart | undefined {
  // A plan without this action can't be renewed, whatever its other fields say.
  const autoRenew = actions.find((action) => action.id === ActionButtonIdEnum.AutoRenew);
  // All three are needed: the period for the price, the action for the present state, and the
  // instance id to tell this purchase from others of the same offer.
  if (!recurringPeriodType || !autoRenew || !instanceId) return undefined;
  // The cart asks for the opposite of the present state: an active renewal sends DISABLE, an
  // inactive one ENABLE.
  const { ENABLE, DISABLE } = ProductCharacteristicActionEnum;
  return {
    type: BasketTypeEnum.MANAGE,
    cartItem: [
      {
        action: CartActionEnum.MODIFY,
        product: {
          id,
          '@type': 'product',
          productCharacteristic: [
            toChoice(
              ProductCharacteristicEnum.SET_RECURRENCE,
              autoRenew.isActive ? DISABLE : ENABLE,
            ),
            toChoice(ProductCharacteristicEnum.OFFER_ID, instanceId),
          ],
        },
        itemPrice: [{ priceType: recurringPeriodType }],
        cartItem: [],
      },
    ],
    ...buildCartParties(BasketTypeEnum.MANAGE, session),
  };
}

/** Buys a plan or an add-on once more; nothing when it isn't known how it is sold. */
export function buildBuyAgainCart(
  {
    id,
    recurringPeriodType,
    isSubscriptionLevel,
    stepIds = [],
  }: Pick<OwnedProduct, 'id' | 'recurringPeriodType' | 'isSubscriptionLevel' | 'stepIds'>,
  session: UserSession,
): ServerShoppingCart | undefined {
  // An empty id is refused as well as a missing period, before any item is built.
  if (!id || !recurringPeriodType) return undefined;
  // The chosen sizes become add-ons under the plan, each with the plan's own period as price type;
  // without stepIds the list is empty.
  const item = buildSingleProductCartItem({
    productId: id,
    productPriceType: recurringPeriodType,
    cartItems: stepIds.map((stepId) => ({
      id: stepId,
      relationshipType: CartItemRelationshipType.ADDONS,
      productPriceType: recurringPeriodType,
    })),
    ...(isSubscriptionLevel && forLine(session.msisdn)),
  });
  return {
    type: BasketTypeEnum.BUYNOW,
    cartItem: [item],
    ...buildCartParties(BasketTypeEnum.BUYNOW, session),
  };
}

/** Added to the cart beside what it holds. */
export const buildDiscountCartPayload = ({
  productId,
  discountPercentage,
  cartItemRelationshipId,
}: CartDiscount): ServerShoppingCart => ({
  cartItem: [
    {
      cartItem: [],
      action: CartActionEnum.ADD,
      product: {
        id: productId,
        '@type': 'product',
        productCharacteristic: [toChoice('discountPercentage', discountPercentage)],
      },
      cartItemRelationship: [
        { id: cartItemRelationshipId, relationshipType: CartItemRelationshipType.DEPENDS_ON },
      ],
    },
  ],
});

/** Writes on every product whether its refund is held back, and why; the last decision counts. */
export function buildRefundCartPayload(
  items: readonly ServerCartItem[],
  isRefunded: boolean,
  wasSuppressed: boolean,
  reason: string,
): ServerShoppingCart {
  // Built once and put on every product alike. Of the four combinations only a refund that wasn't
  // suppressed before gives 'true'; the other three give 'false'. The boolean is turned into text
  // because characteristic values are strings.
  const decision = [
    toChoice('suppressRefund', String(isRefunded && !wasSuppressed)),
    toChoice(ProductCharacteristicEnum.ACTIONS_REASON, reason),
  ];
  return {
    cartItem: items.map((item) => {
      const { id, product } = item;
      // Charges and items lacking an id are handed back untouched instead of being dropped, so the
      // payload keeps the length and order of the list.
      if (!id || !product?.id || product['@type'] !== 'product') return item;
      // Takes out earlier entries with the name of either part, so that each name occurs once.
      // With suppressRefund 'false' and some other characteristic X, X stays and the new
      // suppressRefund and reason follow it.
      const others = (product.productCharacteristic ?? []).filter(
        ({ name }) => !decision.some((part) => part.name === name),
      );
      const productCharacteristic = [...others, ...decision];
      // Copies at both levels, so the items that were passed in keep their old characteristics.
      return { ...item, product: { ...product, productCharacteristic } };
    }),
  };
}
