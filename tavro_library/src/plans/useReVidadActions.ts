/*
 * Carries out the actions of a plan that need no other page, and keeps a status for each. An
 * action resolves to a function with what follows a success, or to nothing after a failure.
 * `handleReVidadAction` turns that into a status first and then calls the function, which tells
 * the owner to reload or go on. The loading callbacks and `actionsError` are both derived from the
 * statuses.
 */
import { buildAutoRenewCart, buildBuyAgainCart } from '../catalogue/specialCarts';
import { useVirtualBasket } from '../catalogue/useVirtualBasket';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useLiveState } from '../foundation/useLiveState';
import { ActionButtonIdEnum } from '../foundation/values/plans';
import { checkoutCartWithoutPayment } from '../checkout/checkoutCartWithoutPayment';
import type { ProductInfoActionsData } from './productInfo';
import { startPlan } from './startPlan';
import type { BasketToBuyNow } from './usePillsLogic';

export interface ReVidadActionsOptions extends LoadingCallbacks {
  language: string;
  /** The plan or the add-on. */
  productInfo: ProductInfoActionsData;
  /** After a change of the renewal, or a start. */
  handleReload?: () => void;
  buyAgainCallback?: (basket: BasketToBuyNow) => void;
  /** After `handleReload`. */
  autoRenewSuccessCallback?: () => void;
}

const { AutoRenew, BuyAgain, Play } = ActionButtonIdEnum;

/**
 * An action that was never pressed has no entry, and so counts neither as loading nor as failed.
 */
type Statuses = Partial<Record<ActionButtonIdEnum, RequestStatusEnum>>;

/** What can be done with a plan without leaving it: change its renewal, buy it again, start it. */
export function useReVidadActions({
  language,
  productInfo,
  onLoadingStart,
  onLoadingDone,
  handleReload,
  buyAgainCallback,
  autoRenewSuccessCallback,
}: ReVidadActionsOptions) {
  const { session } = useSession();
  const { logEvent } = useAnalytics();
  const { addNewProductToBasket, resetVirtualBasket } = useVirtualBasket({ language });
  const { state: statuses, getState, change } = useLiveState<Statuses>(() => ({}));
  // Loading lasts as long as at least one action is in progress.
  useLoadingCallbacks(Object.values(statuses).includes(RequestStatusEnum.InProgress), {
    onLoadingStart,
    onLoadingDone,
  });

  // Each gives what follows once it is told that it went well, or nothing when it didn't.
  async function changeRenewal() {
    const cart = buildAutoRenewCart(productInfo, session);
    if (!cart) return undefined;
    // The wish is the opposite of what is shown: an active renewal asks for 'off', an inactive one
    // for 'on'.
    const isOn = productInfo.actions.some(({ id, isActive }) => id === AutoRenew && isActive);
    // The change is named by plan instance and wish, for example `renewal/PRD-1001` with 'off'.
    // That tells a repeated press from a switch the other way, so a change whose answer was lost
    // needn't be submitted twice.
    const { status } = await checkoutCartWithoutPayment(cart, session, language, {
      change: { of: `renewal/${productInfo.instanceId}`, wish: isOn ? 'off' : 'on' },
    });
    if (status !== ResponseStatusEnum.SUCCESS) return undefined;
    return () => {
      logEvent(AnalyticsEventNamesEnum.ENABLED_AUTO_RENEW);
      handleReload?.();
      autoRenewSuccessCallback?.();
    };
  }
  async function buyAgain() {
    // Logged at the press, whatever comes of it, whereas a renewal is logged after its success.
    logEvent(AnalyticsEventNamesEnum.CLICKED_BUY_AGAIN);
    const cart = buildBuyAgainCart(productInfo, session);
    const changed = cart && (await addNewProductToBasket(cart));
    // The next one is a purchase of its own.
    resetVirtualBasket();
    if (!changed?.basket.id) return undefined;
    return () => buyAgainCallback?.({ basketId: changed.basket.id, basketData: changed });
  }
  async function start() {
    // A plan without an id, or one that doesn't offer Play, fails here before any request.
    const canStart = productInfo.id && productInfo.actions.some(({ id }) => id === Play);
    return canStart && (await startPlan(productInfo, session)) ? () => handleReload?.() : undefined;
  }
  const actions: Partial<Record<ActionButtonIdEnum, typeof changeRenewal>> = {
    [AutoRenew]: changeRenewal,
    [BuyAgain]: buyAgain,
    [Play]: start,
  };

  return {
    /** Says whether it has failed. Does nothing for actions that lead elsewhere. */
    async handleReVidadAction(id: ActionButtonIdEnum) {
      const run = actions[id];
      // Looks at the live state, as `statuses` belongs to the last render and would let a quick
      // second press through.
      if (!run || getState()[id] === RequestStatusEnum.InProgress) return false;
      change({ [id]: RequestStatusEnum.InProgress });
      // A rejected request becomes a failure like the others, so the button shows an error and the
      // caller gets true.
      const goOn = await run().catch(() => undefined);
      // Set before the follow-up, so the action is no longer in progress when the callbacks run.
      change({ [id]: goOn ? RequestStatusEnum.Success : RequestStatusEnum.Error });
      goOn?.();
      return !goOn;
    },
    /** Forgets failures, except that of a start. */
    resetActions: () =>
      change({
        [AutoRenew]: RequestStatusEnum.Waiting,
        [BuyAgain]: RequestStatusEnum.Waiting,
      }),
    actionsError: Object.fromEntries(
      Object.values(ActionButtonIdEnum).map((id) => [id, statuses[id] === RequestStatusEnum.Error]),
    ) as Record<ActionButtonIdEnum, boolean>,
  };
}
