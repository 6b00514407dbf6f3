/*
 * Decides whether a line may get another SIM, by looking at the line's status in the session and
 * then at its orders on the back end. The verdicts are kept by msisdn, and a stored verdict ends
 * the loading for that line, so going back to an earlier line needs no new request. Feature
 * toggles choose which order lookup is used and whether guests are exempt. A failed check stores
 * nothing, which is why it can be made again.
 */
import { useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  OrderKindEnum,
  ProductOrderStateEnum,
  RelatedPartyTypeEnum,
  RUNNING_ORDER_STATES,
  ServerOrderTypeEnum,
} from '../foundation/values/internal/orders';
import { ProductStatus } from '../foundation/values/plans';
import {
  fetchOrdersByRelatedEntity,
  hasNoOpenSubscriberOrders,
  hasOpenLineChangeOrders,
} from '../foundation/calls/orderLookups';

export interface SimSwapOptions extends LoadingCallbacks {
  /** The line whose SIM is to be changed. */
  selectedMsisdn: string;
  isSimSwapProduct: boolean;
  translator: Translate;
}

/**
 * Each name is also the last part of a translation key, so a new one needs a text under
 * simSwap.validations.
 */
type Obstacle = 'notActive' | 'pendingOrders' | 'error';

const { ESIM_SWAP, MNP_PORTOUT, SIM_SWAP, TERMINATE_SUBSCRIPTION, TOO } = ServerOrderTypeEnum;
const { ERROR, OPEN_SUSPENDED_AWAITING_VALIDATION } = ProductOrderStateEnum;

/** The orders that can't go on once the line has another SIM. Rejects when they can't be had. */
async function hasCollidingOrders(msisdn: string) {
  const orders = await requireAnswer(
    fetchOrdersByRelatedEntity({
      relatedEntitiesType: RelatedPartyTypeEnum.Subscriber,
      relatedEntitiesReference: msisdn,
      orderType: [SIM_SWAP, ESIM_SWAP, TERMINATE_SUBSCRIPTION, MNP_PORTOUT, TOO],
      state: [...RUNNING_ORDER_STATES, OPEN_SUSPENDED_AWAITING_VALIDATION, ERROR],
      action: 'subscriberOrders',
    }),
  );
  // No list and an empty list both count as no colliding orders; a request that failed has already
  // rejected above.
  return Boolean(orders?.length);
}

/** As the older back end tells it. */
const hasOldCollidingOrders = async (msisdn: string, includesLineChanges: boolean) =>
  !(await hasNoOpenSubscriberOrders(msisdn, OrderKindEnum.PORT_OUT)) ||
  (includesLineChanges && (await hasOpenLineChangeOrders(msisdn)));

/**
 * Whether a line can get another SIM now, and if not, why. Each line is checked once; what isn't a
 * swap, and what a guest buys, isn't checked.
 */
export function useShopSimSwap({
  selectedMsisdn,
  isSimSwapProduct,
  translator,
  onLoadingStart,
  onLoadingDone,
}: SimSwapOptions) {
  const { accountSubscriptions, isUserAuthenticated } = useSession().session;
  const { isTvr2532Enabled, isTvr4993Enabled, isTvr7071Enabled } = useFeatureTogglesContext();
  // Guests are exempt only while isTvr2532Enabled is on. With it off, a swap is checked whoever
  // buys it.
  const isChecked = isSimSwapProduct && (isUserAuthenticated || !isTvr2532Enabled);
  // A missing entry means not checked yet, while an entry without an obstacle means checked and
  // free. The two must stay distinct, since only the second allows the purchase.
  const [known, setKnown] = useState<Readonly<Record<string, { obstacle?: Obstacle }>>>({});
  const verdict = known[selectedMsisdn];

  const check = async (): Promise<Obstacle | undefined> => {
    // A line that the session doesn't know makes the check fail instead of passing as free.
    const line = accountSubscriptions.find(({ msisdn }) => msisdn === selectedMsisdn) ?? raise();
    // Comes first because it needs no request: a line that isn't active is refused without looking
    // up its orders.
    if (line.status !== ProductStatus.ACTIVE) return 'notActive';
    // isTvr4993Enabled matters just for the older lookup, where the line changes are asked for
    // only if the first call found no open orders.
    const isBlocked = isTvr7071Enabled
      ? await hasCollidingOrders(selectedMsisdn)
      : await hasOldCollidingOrders(selectedMsisdn, isTvr4993Enabled);
    return isBlocked ? 'pendingOrders' : undefined;
  };
  // The selection turns undefined once the verdict is stored, or if there is nothing to check, and
  // then no load is due.
  const { status, hasFailed, isLoading, reload } = useSelectionLoad(
    isChecked && !verdict && selectedMsisdn ? selectedMsisdn : undefined,
    async () => {
      const obstacle = await check();
      // Merges into the latest state, so verdicts stored for other lines in the meantime are kept.
      setKnown((others) => ({ ...others, [selectedMsisdn]: { obstacle } }));
    },
  );
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  const obstacle = hasFailed ? 'error' : verdict?.obstacle;
  // While a check runs there is no verdict, so buying is off and the message is empty. With
  // pending orders the status is Success all the same, as the check itself has ended;
  // canBuyProduct is false and the message is that of simSwap.validations.pendingOrders.
  return {
    canBuyProduct: !isChecked || (verdict !== undefined && !verdict.obstacle),
    validatingSubscriptionStatus: isChecked && verdict ? RequestStatusEnum.Success : status,
    errorMessage: isChecked && obstacle ? translator(`simSwap.validations.${obstacle}`) : '',
    /** After a check that failed. */
    checkAgain: hasFailed ? reload : undefined,
  };
}
