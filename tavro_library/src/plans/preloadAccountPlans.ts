import { createEarlyLoads } from '../foundation/earlyLoads';
import { getSession } from '../foundation/session/sessionStore';
import type { UserSession } from '../foundation/session/userSession';
import {
  loadAccountPlans,
  type LoadContext,
  type LoadedPlans,
  requestAccountProducts,
} from './loadAccountPlans';

type ShowPlans = (plans: LoadedPlans) => void;

interface EarlyPlans {
  /** What came before anyone asked. */
  shown?: LoadedPlans;
  show: ShowPlans;
  plans: Promise<LoadedPlans>;
}

/** What was asked for before there was a session, by account. */
const earlyProducts = createEarlyLoads<ReturnType<typeof requestAccountProducts>>();
/** By selection. */
const earlyPlans = createEarlyLoads<EarlyPlans>();

/** Whose plans are shown; nobody's without an account. */
export const getPlansSelection = ({ accountId, selectedAccountOrSubscription }: UserSession) =>
  accountId ? `${accountId}/${selectedAccountOrSubscription.id}` : undefined;

/** Asks for the products of an account while its lines are still on their way. */
export function preloadAccountProducts(accountId: string) {
  const requested = requestAccountProducts(accountId);
  earlyProducts.keep(accountId, requested, requested.products);
}

/** Begins to load what the home will show, while the app is still being drawn. */
export function preloadAccountPlans(context: Omit<LoadContext, 'session'>) {
  const session = getSession();
  const selection = getPlansSelection(session);
  const requested = earlyProducts.take(session.accountId);
  if (!selection) return;
  const early: EarlyPlans = {
    show: (plans) => (early.shown = plans),
    plans: loadAccountPlans({ ...context, session }, (plans) => early.show(plans), requested),
  };
  earlyPlans.keep(selection, early, early.plans);
}

/** What was begun for a selection; only for the first one who asks. */
export function takeEarlyPlans(selection: string | undefined, show: ShowPlans) {
  const early = earlyPlans.take(selection);
  if (early?.shown) show(early.shown);
  if (early) early.show = show;
  return early?.plans;
}
