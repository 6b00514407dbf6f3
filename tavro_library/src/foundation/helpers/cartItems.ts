/*
 * Turns a chosen bundle and its parts into the nested "add" items of a cart, and looks things up
 * in the items that a cart already holds. The builders only shape data: the bundle builder hands
 * its children to the recursive tree builder and wraps the result with the product and its price
 * type. The lookups accept a cart whose item list is missing.
 */
import type { ServerCartItem } from '../holders/serverCart';
import { CartActionEnum, type CartItemRelationshipType, RelatedEntityType } from '../values/cart';
import { CartPartyTypeEnum } from '../values/internal/carts';

interface ChildProduct {
  id: string;
  relationshipType: `${CartItemRelationshipType}`;
  /**
   * Parts of this part, to any depth; leaving it out ends the branch.
   */
  cartItems?: readonly ChildProduct[];
}

interface ChildCartItem {
  action: CartActionEnum.ADD;
  product: { id: string; '@type': 'product' };
  cartItemRelationship: { relationshipType: string }[];
  cartItem?: ChildCartItem[];
}

/** What a change to a basket leaves alone: an item sent with only its id is kept. */
export const collectCartItemIds = ({ cartItem }: Pick<ServerCartItem, 'cartItem'>) =>
  (cartItem ?? []).flatMap(({ id }) => (id ? [{ id }] : []));

/**
 * Calls itself for each child that has `cartItems`, so the result mirrors the depth of the input.
 * A missing list adds no `cartItem` key, whereas an empty one is truthy and gives `cartItem: []`.
 */
export const buildChildCartItemTree = (children: readonly ChildProduct[]): ChildCartItem[] =>
  children.map(({ id, relationshipType, cartItems }) => ({
    action: CartActionEnum.ADD,
    product: { id, '@type': 'product' },
    cartItemRelationship: [{ relationshipType }],
    ...(cartItems && { cartItem: buildChildCartItemTree(cartItems) }),
  }));

/**
 * The bundle itself is the only product marked `isBundle`. A missing or empty `provisioningValue`
 * spreads nothing, so `relatedEntity` is then absent rather than a list with a blank id.
 */
export const buildBundleCartItem = ({
  productId,
  children,
  priceType,
  provisioningValue,
}: {
  productId: string;
  children: readonly ChildProduct[];
  priceType: string;
  /** The line that the bundle is for. */
  provisioningValue?: string;
}) => ({
  action: CartActionEnum.ADD,
  product: {
    id: productId,
    '@type': 'product' as const,
    isBundle: true,
    ...(provisioningValue && {
      relatedEntity: [{ id: provisioningValue, type: RelatedEntityType.MSISDN }],
    }),
  },
  cartItem: buildChildCartItemTree(children),
  itemPrice: [{ priceType }],
});

/**
 * Searches the top level only: a product nested in a bundle's own `cartItem` isn't found. With
 * duplicates the first one wins, and items without a product are passed over.
 */
export const findCartItemByProductId = (
  productId: string,
  { cartItem }: Pick<ServerCartItem, 'cartItem'>,
) => cartItem?.find(({ product }) => product?.id === productId);

export const hasCartItemForProduct = (
  productId: string,
  cartItem: Pick<ServerCartItem, 'cartItem'>,
) => findCartItemByProductId(productId, cartItem) !== undefined;

/** Aims a cart at a line other than the one signed in. */
export const buildCartTarget = ({ msisdn, accountId }: { msisdn?: string; accountId?: string }) =>
  msisdn
    ? {
        target: [
          { id: msisdn, type: CartPartyTypeEnum.MSISDN },
          ...(accountId ? [{ id: accountId, type: CartPartyTypeEnum.ACCOUNT }] : []),
        ],
      }
    : undefined;
