import type { ServerCartItem } from '../foundation/holders/serverCart';
import { CartActionEnum, CartItemRelationshipType } from '../foundation/values/cart';
import type { SelectedPills } from './pillOptions';
import type { ByopCartItem } from './productData';

/** The parts of a bundle with a plan in it that the customer puts together. */
export const buildByopBundleItems = (
  parts: readonly ByopCartItem[],
  { data, voice }: Required<SelectedPills>,
  /** Takes the place of the part that comes in variants. */
  varietyId?: string,
): ServerCartItem[] =>
  parts.map(({ id, name, isBundle, isVariety }) => ({
    action: CartActionEnum.ADD,
    product: { id: (isVariety && varietyId) || id, name, '@type': 'product' },
    cartItemRelationship: [{ relationshipType: CartItemRelationshipType.BUNDLES }],
    ...(isBundle && {
      cartItem: [data, voice].map(({ selected }) => ({
        action: CartActionEnum.ADD,
        product: { id: selected.allowance.id, '@type': 'product' },
        cartItemRelationship: [{ relationshipType: CartItemRelationshipType.ADDONS }],
      })),
    }),
  }));
