import type { ServerCartItem, ServerShoppingCart } from 'tavro_library';

/** What a customer sends of a cart; the parts that are only kept stay as they came. */
export type CartContent = Omit<ServerShoppingCart, 'id' | 'status' | 'owner' | 'type'> & {
  type?:
    ServerShoppingCart['type'] | 'wallet-sharing' | 'renew' | 'manage_account' | 'hidden_basket';
};

export type Cart = CartContent & {
  id: string;
  status: 'open' | 'paymentProcessing' | 'submitted' | 'completed' | 'failed';
  /** Nobody for a guest's cart, which whoever knows its id can use. */
  owner?: { id: string; type: 'sso' };
  /** Products and discounts; what else is charged is told from them. */
  cartItem: ServerCartItem[];
  /** Once the customer has chosen it. */
  deliveryMethodId?: string;
  /** Who buys, as the checkout has checked. */
  buyer?: { id?: string; idType?: string; birthDate?: string; contactNumber?: string };
  /** Who looks after the account once the line of the cart has left it. */
  newAdminSsoId?: string | undefined;
  /** What the checkout was told the target for. */
  targetedItemIds?: string[];
  /** Steps of the checkout that the rest of the cart doesn't tell of. */
  passedSteps?: string[];
};
