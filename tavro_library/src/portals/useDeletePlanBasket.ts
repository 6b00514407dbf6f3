import { buildCartParties } from '../catalogue/cartParties';
import { toChoice } from '../catalogue/specialCarts';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { findSelectedNumber } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';
import type { UserSession } from '../foundation/session/userSession';
import { useIsCustomerOpen } from '../foundation/session/useIsCustomerOpen';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useOwnedState } from '../foundation/useOwned';
import { BasketTypeEnum, DeletePlanBasketStatusEnum } from '../foundation/values/basket';
import {
  CartActionEnum,
  ProductCharacteristicEnum,
  RelatedEntityType,
} from '../foundation/values/cart';
import { useCareBasket } from './useCareBasket';

/** As `useReVidadLogic` lists it. */
export interface PlanToDelete {
  /** The id of the offer. */
  name: string;
  /** Of the offer as the customer has it. */
  id: string;
  /** It belongs to the line in view, not to the account. */
  isSubscriptionLevel: boolean;
  recurringChargePeriodType?: string;
}

const buildDeletePlanCart = (
  { name, id, isSubscriptionLevel, recurringChargePeriodType }: PlanToDelete,
  session: UserSession,
): ServerShoppingCart => ({
  type: BasketTypeEnum.MANAGE,
  cartItem: [
    {
      action: CartActionEnum.DELETE,
      product: {
        id: name,
        '@type': 'product',
        ...(isSubscriptionLevel && {
          relatedEntity: [
            { id: findSelectedNumber(session) ?? session.msisdn, type: RelatedEntityType.MSISDN },
          ],
        }),
        productCharacteristic: [toChoice(ProductCharacteristicEnum.OFFER_ID, id)],
      },
      cartItem: [],
      itemPrice: [{ priceType: recurringChargePeriodType }],
    },
  ],
  ...buildCartParties(BasketTypeEnum.MANAGE, session),
});

/** The basket by which an agent ends a plan of a customer, with or without a refund. */
export function useDeletePlanBasket({
  language,
  ...callbacks
}: LoadingCallbacks & { language: string }) {
  const { virtualBasket, putIntoCart, ...operations } = useCareBasket({
    language,
    type: BasketTypeEnum.MANAGE,
  });
  const { updateBasketRefundMethod, updateBasketPaymentMethod, updateBasketWithPromoCode } =
    operations;
  const { msisdn } = useSession().session;
  const isCustomerOpen = useIsCustomerOpen();
  const oneAtATime = useOneAtATime(msisdn);
  const [status, setStatus] = useOwnedState(() => DeletePlanBasketStatusEnum.INIT, msisdn);
  const [changes, setChanges] = useOwnedState(() => 0, msisdn);
  useLoadingCallbacks(changes > 0, callbacks);

  const change = async (send: () => Promise<unknown>) => {
    setChanges((count) => count + 1);
    try {
      await send();
      return true;
    } catch {
      setStatus(DeletePlanBasketStatusEnum.ERROR);
      return false;
    } finally {
      setChanges((count) => count - 1);
    }
  };

  return {
    basket: virtualBasket,
    status,
    addDeletePlanToBasket: (plan: PlanToDelete) =>
      oneAtATime(async () => {
        const isDone = await change(() =>
          putIntoCart(plan.id, (session) => buildDeletePlanCart(plan, session)),
        );
        // Another plan, or another try: its refund is yet to be decided.
        if (isDone) setStatus(DeletePlanBasketStatusEnum.INIT);
        // The checkout would go on to end the plan that was chosen before.
        else if (operations.getLastOrder()?.wish !== plan.id) operations.resetVirtualBasket();
      }, plan.id),
    /** Says whether the refund is held back, and why. */
    async updateDeletePlanToBasket(
      isSuppressed: boolean,
      wasSupressed: boolean,
      reason: string,
      onDone?: (decision: { wasSupressed: boolean; reason: string }) => void,
    ) {
      const isDone = await change(() =>
        updateBasketRefundMethod(isSuppressed, wasSupressed, reason),
      );
      if (!isDone) return;
      setStatus(DeletePlanBasketStatusEnum.UPDATED);
      if (isCustomerOpen()) onDone?.({ wasSupressed, reason });
    },
    updateBasketPaymentMethod,
    updateBasketWithPromoCode,
  };
}
