/*
 * Builds carts that hold a single plan or bundle, with its parts nested under it as child items. A
 * plan's parts are made here from the ids of the chosen add-ons, while a bundle's parts come ready
 * from the caller. The bundle cart also carries the parties taken from the session; the plan cart
 * names at most a line, on its product.
 */
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import type { UserSession } from '../foundation/session/userSession';
import { BasketTypeEnum } from '../foundation/values/basket';
import {
  CartActionEnum,
  CartItemRelationshipType,
  RelatedEntityType,
} from '../foundation/values/cart';
import { buildCartParties } from './cartParties';

/**
 * Data comes before voice, and an id that is undefined or empty adds no child, so ("D1",
 * undefined, "MONTHLY") gives one item for D1 and two missing ids give an empty list. The period
 * is a plain string here because the caller raises on a missing one, even when no add-on was
 * chosen.
 */
const buildAddonChildItems = (
  dataAddonId: string | undefined,
  voiceAddonId: string | undefined,
  recurringChargePeriod: string,
): ServerCartItem[] =>
  [dataAddonId, voiceAddonId].flatMap((id) =>
    id
      ? [
          {
            action: CartActionEnum.ADD,
            product: { '@type': 'product' as const, id },
            cartItemRelationship: [{ relationshipType: CartItemRelationshipType.ADDONS }],
            itemPrice: [{ recurringChargePeriod }],
          },
        ]
      : [],
  );

/** A plan with the data and minutes that were chosen for it. */
export const buildPlanWithAddonsCart = (
  productId: string,
  dataAddonId: string | undefined,
  voiceAddonId: string | undefined,
  msisdn: string | undefined,
  recurringChargePeriod: string | undefined,
): ServerShoppingCart => ({
  type: BasketTypeEnum.BASKET,
  cartItem: [
    {
      action: CartActionEnum.ADD,
      quantity: 1,
      product: {
        id: productId,
        isBundle: false,
        '@type': 'product',
        ...(msisdn && { relatedEntity: [{ id: msisdn, type: RelatedEntityType.MSISDN }] }),
      },
      cartItem: buildAddonChildItems(dataAddonId, voiceAddonId, recurringChargePeriod || raise()),
    },
  ],
});

/** A bundle that the customer puts together. */
export const buildMonthlyBundleCart = (
  { productId, bundleCartItems }: { productId: string; bundleCartItems: ServerCartItem[] },
  session: UserSession,
): ServerShoppingCart => ({
  type: BasketTypeEnum.BASKET,
  cartItem: [
    {
      action: CartActionEnum.ADD,
      quantity: 1,
      product: { id: productId, '@type': 'product', isBundle: true },
      itemPrice: [{ recurringChargePeriod: 'MONTHLY' }],
      cartItem: bundleCartItems,
    },
  ],
  ...buildCartParties(BasketTypeEnum.BASKET, session),
});
