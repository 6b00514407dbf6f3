/*
 * Starts a plan that has been bought but still waits, and reports whether it is running. The
 * payload is built from the plan and the session, then handed to `carryOut` along with a way to
 * send it and a way to look up the result in the account's products. Other screens learn of the
 * change only through the note left after success.
 */
import { fetchAccountProducts } from '../foundation/calls/account';
import { carryOut } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { findSelectedLine } from '../foundation/session/selectedLine';
import type { UserSession } from '../foundation/session/userSession';
import { ProductOfferTypeEnum } from '../foundation/values/internal/offers';
import type { AccountProduct } from './accountProducts';
import { activateAccountProduct } from './activateAccountProduct';
import { waitsForStart } from './planActionButtons';
import { notePlanChange } from '../foundation/holders/planChanges';
import type { ProductInfoActionsData } from './productInfo';

const { GROUP_OFFER, SUBSCRIPTION_OFFER } = ProductOfferTypeEnum;

type PlanToStart = Pick<ProductInfoActionsData, 'id' | 'instanceId' | 'isSubscriptionLevel'>;

/**
 * With the account itself selected this is the session's own number; otherwise the selected
 * line's, or an empty string when that line isn't found.
 */
const getSelectedNumber = (session: UserSession) =>
  session.selectedAccountOrSubscription.id === session.accountId
    ? session.msisdn
    : (findSelectedLine(session)?.msisdn ?? '');

/**
 * `relatedEntity` exists only for subscription-level plans, and `startPlan` picks the activation
 * target by its presence.
 */
const buildProductActivationPayload = (
  { id, instanceId, isSubscriptionLevel }: PlanToStart,
  session: UserSession,
) => ({
  id: instanceId || raise(ErrorCodeEnum.INVALID_DATA),
  name: id,
  type: isSubscriptionLevel ? SUBSCRIPTION_OFFER : GROUP_OFFER,
  ...(isSubscriptionLevel && {
    relatedEntity: {
      type: 'subscription' as const,
      publicIdentifier: getSelectedNumber(session),
    },
  }),
});

/**
 * Asks for both offer types, so that either kind of plan can be found; one that isn't in the
 * answer counts as not started.
 */
async function hasStarted(accountId: string, instanceId: string) {
  const type = [GROUP_OFFER, SUBSCRIPTION_OFFER];
  const answer = await requireAnswer(fetchAccountProducts<AccountProduct>({ accountId, type }));
  const plan = answer?.products.find(({ id }) => id === instanceId);
  return plan !== undefined && !waitsForStart(plan);
}

/** Starts a plan that waits for it, and says whether it runs. Rejects without the plan's id. */
export async function startPlan(plan: PlanToStart, session: UserSession) {
  const { accountId } = session;
  // Built first, so that a missing instance id rejects before anything is sent.
  const payload = buildProductActivationPayload(plan, session);
  const { outcome } = await carryOut<unknown>({
    id: `start/${payload.id}`,
    send: () =>
      activateAccountProduct({
        accountId,
        payload,
        activationTarget: payload.relatedEntity ? 'subscription' : 'account',
      }),
    // An object means that the plan has started, `undefined` that it hasn't been seen running.
    look: async () => ((await hasStarted(accountId, payload.id)) ? {} : undefined),
  });
  if (outcome === 'done') notePlanChange();
  return outcome === 'done';
}
