/*
 * Builds the cart that changes the data or voice step of a plan the customer already has. One
 * modify item names the plan and the purchase, and inside it a changed step becomes a pair of
 * items, one adding the new allowance and one deleting the old. The same price type is written on
 * the outer item and on the nested ones.
 */
import { type PillOption, type SelectedPills } from '../catalogue/pillOptions';
import { toChoice } from '../catalogue/specialCarts';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { getUnitFromLabel } from '../foundation/helpers/allowanceUnits';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { BasketTypeEnum } from '../foundation/values/basket';
import {
  CartActionEnum,
  CartItemRelationshipType,
  ProductCharacteristicEnum,
} from '../foundation/values/cart';
import { IS_FOR_NEXT_CYCLE } from './planOrders';
import type { PlanSteps } from './planSteps';

/** The new step in and the old one out; nothing for a step that stays. */
function buildPillSwapCartItems(
  current: PillOption | undefined,
  chosen: PillOption | undefined,
  priceType: string,
  translator: Translate,
): ServerCartItem[] {
  // Steps are compared by allowance id, not by value. A missing current or chosen step also gives
  // no items, so an old step is never deleted without a new one to replace it.
  if (!current || !chosen || current.allowance.id === chosen.allowance.id) return [];
  const { id, value, unit } = current.allowance;
  // Shared by both items of the pair.
  const asAddon = {
    cartItemRelationship: [{ relationshipType: CartItemRelationshipType.ADDONS }],
    itemPrice: [{ priceType }],
  };
  return [
    {
      action: CartActionEnum.ADD,
      product: { id: chosen.allowance.id, '@type': 'product' },
      ...asAddon,
    },
    {
      action: CartActionEnum.DELETE,
      product: {
        id,
        '@type': 'product',
        productCharacteristic: [
          toChoice('availableBalance', String(value)),
          toChoice('availableBalance_UOM', getUnitFromLabel(unit, translator)),
        ],
      },
      ...asAddon,
    },
  ];
}

/** Changes how much a plan holds. */
export function buildPillsUpdateCart({
  planId,
  instanceId,
  recurringPeriodType,
  initial,
  pills,
  isForNextCycle,
  cartItemId,
  translator,
}: {
  planId: string;
  instanceId: string;
  recurringPeriodType: string | undefined;
  /**
   * The steps the plan holds before the change; they are what gets deleted.
   */
  initial: PlanSteps['initial'];
  pills: SelectedPills;
  /** Otherwise it holds from now on. */
  isForNextCycle: boolean;
  /** Of the change that it takes the place of. */
  cartItemId: string | undefined;
  translator: Translate;
}): ServerShoppingCart {
  // Checked before anything is built, as all items need it; an empty string is refused like a
  // missing one.
  const priceType = recurringPeriodType || raise(ErrorCodeEnum.INVALID_DATA);
  // Changing data from one allowance to another while voice stays gives two nested items, both for
  // data.
  const swap = (kind: 'data' | 'voice') =>
    buildPillSwapCartItems(initial[kind], pills[kind]?.selected, priceType, translator);
  // The id is added just when an earlier change is replaced; otherwise the key is absent. With
  // both steps unchanged the modify item is still there, with an empty nested list.
  return {
    type: BasketTypeEnum.MANAGE,
    cartItem: [
      {
        ...(cartItemId && { id: cartItemId }),
        action: CartActionEnum.MODIFY,
        product: {
          id: planId,
          '@type': 'product',
          productCharacteristic: [
            toChoice(ProductCharacteristicEnum.OFFER_ID, instanceId),
            toChoice(IS_FOR_NEXT_CYCLE, String(isForNextCycle)),
          ],
        },
        cartItem: [...swap('data'), ...swap('voice')],
        itemPrice: [{ priceType }],
      },
    ],
  };
}
