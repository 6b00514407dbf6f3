import { getSession } from '../foundation/session/sessionStore';
import type { UserSession } from '../foundation/session/userSession';
import { loadAccountPlans, type LoadContext, type LoadedPlans } from './loadAccountPlans';

interface EarlyLoad {
  selection: string | undefined;
  plans: Promise<LoadedPlans>;
  startedAt: number;
}

let earlyLoad: EarlyLoad | undefined;

/** A home that is opened later shows what is true by then. */
const MILLISECONDS_TO_OPEN = 10_000;

/** Whose plans are shown; nobody's without an account. */
export const getPlansSelection = ({ accountId, selectedAccountOrSubscription }: UserSession) =>
  accountId ? `${accountId}/${selectedAccountOrSubscription.id}` : undefined;

/** Begins to load what the home will show, while the app is still being drawn. */
export function preloadAccountPlans(context: Omit<LoadContext, 'session'>) {
  const session = getSession();
  const selection = getPlansSelection(session);
  if (!selection) return;
  const plans = loadAccountPlans({ ...context, session });
  // The home tells of it, if it is opened at all.
  plans.catch(() => {});
  earlyLoad = { selection, plans, startedAt: Date.now() };
}

/** What was begun for a selection; only for the first one who asks. */
export function takeEarlyPlans(selection?: string) {
  const found = earlyLoad;
  earlyLoad = undefined;
  const isInTime = found && Date.now() - found.startedAt < MILLISECONDS_TO_OPEN;
  return isInTime && found.selection === selection ? found.plans : undefined;
}
