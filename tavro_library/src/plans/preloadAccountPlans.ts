import { getSession } from '../foundation/session/sessionStore';
import type { UserSession } from '../foundation/session/userSession';
import {
  loadAccountPlans,
  type LoadContext,
  type LoadedPlans,
  requestAccountProducts,
} from './loadAccountPlans';

type ShowPlans = (plans: LoadedPlans) => void;

interface EarlyLoad {
  selection: string;
  startedAt: number;
  /** What came before anyone asked. */
  shown?: LoadedPlans;
  show: ShowPlans;
  plans: Promise<LoadedPlans>;
}

let earlyLoad: EarlyLoad | undefined;

/** What was asked for before there was a session. */
let earlyRequest:
  { accountId: string; requested: ReturnType<typeof requestAccountProducts> } | undefined;

/** A home that is opened later shows what is true by then. */
const MILLISECONDS_TO_OPEN = 10_000;

/** Whose plans are shown; nobody's without an account. */
export const getPlansSelection = ({ accountId, selectedAccountOrSubscription }: UserSession) =>
  accountId ? `${accountId}/${selectedAccountOrSubscription.id}` : undefined;

/** Asks for the products of an account while its lines are still on their way. */
export function preloadAccountProducts(accountId: string) {
  const requested = requestAccountProducts(accountId);
  // Whoever loads the plans tells of a failure.
  requested.products.catch(() => {});
  earlyRequest = { accountId, requested };
}

/** Begins to load what the home will show, while the app is still being drawn. */
export function preloadAccountPlans(context: Omit<LoadContext, 'session'>) {
  const session = getSession();
  const selection = getPlansSelection(session);
  const early = earlyRequest;
  earlyRequest = undefined;
  if (!selection) return;
  const requested = early?.accountId === session.accountId ? early.requested : undefined;
  const load: EarlyLoad = {
    selection,
    startedAt: Date.now(),
    show: (plans) => (load.shown = plans),
    plans: loadAccountPlans({ ...context, session }, (plans) => load.show(plans), requested),
  };
  // The home tells of a failure, if it is opened at all.
  load.plans.catch(() => {});
  earlyLoad = load;
}

/** What was begun for a selection; only for the first one who asks. */
export function takeEarlyPlans(selection: string | undefined, show: ShowPlans) {
  const found = earlyLoad;
  earlyLoad = undefined;
  const isInTime = found && Date.now() - found.startedAt < MILLISECONDS_TO_OPEN;
  if (!isInTime || found.selection !== selection) return undefined;
  if (found.shown) show(found.shown);
  found.show = show;
  return found.plans;
}
