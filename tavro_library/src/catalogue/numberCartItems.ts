/*
 * Turns a number picked for a SIM into cart items that hang on that SIM. The first builder checks
 * the cart and works out which items stay; its result has the shape the second builder takes,
 * which puts the new item in front of those kept. Neither changes the cart it is given.
 */
import { collectCartItemIds } from '../foundation/helpers/cartItems';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import {
  CartActionEnum,
  CartItemRelationshipType,
  ProductCharacteristicEnum,
} from '../foundation/values/cart';
import type { MsisdnInfo } from './shopBasketOperations';

export interface DependentProduct {
  productId: string;
  /** What the cart keeps. */
  untouchedItems: ServerCartItem[];
  productCharacteristic?: { name: string; value: string; configValue: boolean }[];
  isBundle?: false;
  /** What the product belongs to. */
  productRelationship?: { id: string; relationshipType: `${CartItemRelationshipType}` };
}

/** A number takes the place of one chosen earlier for the same SIM. */
export function buildMsisdnProductInput(
  { cartItemMsisdn, msisdnNumber, categoryId, msisdnProductId, operatorInfo }: MsisdnInfo,
  cart: ServerShoppingCart,
): DependentProduct {
  const { MSISDN_NUMBER, MSISDN_CATEGORY, DONOR_OPERATOR } = ProductCharacteristicEnum;
  // Any item that depends on this SIM counts, whatever its product is. The cart's relationship
  // type is lowercased before the comparison, so the enum's value has to be lower case to match.
  const isEarlierNumber = ({ cartItemRelationship }: ServerCartItem) =>
    cartItemRelationship?.some(
      ({ id, relationshipType }) =>
        id === cartItemMsisdn &&
        relationshipType.toLowerCase() === CartItemRelationshipType.DEPENDS_ON,
    );
  const { cartItem = [] } = cart;
  // The SIM must be a top-level item of the cart. A cart without items is read as an empty list,
  // so it is refused here too.
  if (!cartItem.some(({ id }) => id === cartItemMsisdn)) raise();
  return {
    productId: msisdnProductId,
    untouchedItems: collectCartItemIds({
      cartItem: cartItem.filter((item) => !isEarlierNumber(item)),
    }),
    productCharacteristic: [
      { name: MSISDN_NUMBER, value: msisdnNumber, configValue: true },
      { name: MSISDN_CATEGORY, value: categoryId, configValue: false },
      ...(operatorInfo && !operatorInfo.isVEK
        ? [{ name: DONOR_OPERATOR, value: operatorInfo.operator, configValue: true }]
        : []),
    ],
    isBundle: false,
    productRelationship: {
      id: cartItemMsisdn,
      relationshipType: CartItemRelationshipType.DEPENDS_ON,
    },
  };
}

/**
 * The relationship is optional in the type but required here: without it the call raises instead
 * of adding an item tied to nothing.
 */
export const buildDependentProductCartItems = ({
  productId,
  untouchedItems,
  productCharacteristic = [],
  productRelationship,
}: DependentProduct): ServerCartItem[] => [
  {
    action: CartActionEnum.ADD,
    product: { id: productId, '@type': 'product', productCharacteristic },
    cartItemRelationship: [productRelationship ?? raise()],
  },
  ...untouchedItems,
];
