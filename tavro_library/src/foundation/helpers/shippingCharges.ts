/*
 * Finds the shipping charge in a cart and, among the entities related to it, the id of the
 * address. Both steps use the same test for an address, so an item that passes the first has an
 * entity for the second to find.
 */
import { CartItemRelationshipType, ProductCharacteristicEnum } from '../values/cart';
import { getCharacteristicValue, type NamedValue } from './entries';

interface RelatedEntity {
  id?: string;
  relationshipType?: string;
  type?: string;
}

interface CartItem {
  product?: {
    '@type'?: string;
    productCharacteristic?: readonly NamedValue[];
    relatedEntity?: readonly RelatedEntity[];
  };
}

/** Whether an entity names the address that a charge is for. */
const isContactMediumDetails = ({ relationshipType, type }: RelatedEntity) =>
  relationshipType === CartItemRelationshipType.DETAILS && type === 'contactMedium';

/**
 * A shipping charge without an address doesn't count, and the search goes on to later items.
 */
export const isShippingChargeItem = ({ product }: CartItem) =>
  product?.['@type'] === 'charge' &&
  getCharacteristicValue(ProductCharacteristicEnum.CHARGE_TYPE, product.productCharacteristic) ===
    'shipping' &&
  (product.relatedEntity ?? []).some(isContactMediumDetails);

/** The address that the cart is sent to. */
export const findShippingContactMediumId = (cartItems: readonly CartItem[]) =>
  cartItems.find(isShippingChargeItem)?.product?.relatedEntity?.find(isContactMediumDetails)?.id;
