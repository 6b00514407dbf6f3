import { getConfigs } from '../configuration/configs';
import { createWriteQueue } from '../writeQueue';

/** How often codes were asked for. Times are in milliseconds since the epoch. */
export interface RetryState {
  /** Counted from the first request of the window. */
  attempts: number;
  lastAttemptTimestamp: number;
  firstAttemptTimestamp: number | null;
  isLocked: boolean;
}

export interface RetrySettings {
  /** Requests let through before each has to wait for the one before. */
  maxAttempsAllowed?: number;
  /** How long it has to wait, in milliseconds. */
  lockDuration?: number;
  /** How long after the first request the count starts again, in milliseconds. */
  durationUntilReset?: number;
}

export interface RetryCheck {
  canProceed: boolean;
  /** Whole seconds until the next request may go, when this one may not. */
  remainingTime?: number;
}

const KEY = '@retry_state';

const NO_ATTEMPTS: RetryState = {
  attempts: 0,
  lastAttemptTimestamp: 0,
  firstAttemptTimestamp: null,
  isLocked: false,
};

/** Each check reads the state and writes it back: two at once would count as one. */
const queueWrite = createWriteQueue();

export async function getRetryState(): Promise<RetryState> {
  const stored = (await getConfigs().localStorage.get(KEY)) as
    Partial<RetryState> | null | undefined;
  return stored?.attempts ? { ...NO_ATTEMPTS, ...stored } : NO_ATTEMPTS;
}

export const setRetryState = (state: RetryState) => getConfigs().localStorage.set(KEY, state);

export const clearRetryState = () => getConfigs().localStorage.remove(KEY);

/** A last request in the future means that the phone's clock was set back: it holds nobody up. */
function getTimeLeft(
  { isLocked, lastAttemptTimestamp }: RetryState,
  now: number,
  lockDuration: number,
) {
  const elapsed = now - lastAttemptTimestamp;
  return isLocked && elapsed >= 0 ? Math.max(lockDuration - elapsed, 0) : 0;
}

async function countAttempt({
  maxAttempsAllowed = 3,
  lockDuration = 30_000,
  durationUntilReset = 30 * 60_000,
}: RetrySettings): Promise<RetryCheck> {
  const stored = await getRetryState();
  const now = Date.now();
  const isWindowOver =
    stored.firstAttemptTimestamp !== null &&
    now - stored.firstAttemptTimestamp >= durationUntilReset;
  const state = isWindowOver ? NO_ATTEMPTS : stored;

  const timeLeft = getTimeLeft(state, now, lockDuration);
  if (timeLeft > 0) return { canProceed: false, remainingTime: Math.ceil(timeLeft / 1000) };

  const attempts = state.attempts + 1;
  await setRetryState({
    attempts,
    isLocked: attempts >= maxAttempsAllowed,
    lastAttemptTimestamp: now,
    firstAttemptTimestamp: state.firstAttemptTimestamp ?? now,
  });
  return { canProceed: true };
}

/** Slows down who asks for one code after another, also across restarts of the app. */
export const useRetryMechanism = (settings: RetrySettings = {}) => ({
  checkRetry: () => queueWrite(() => countAttempt(settings)),
  resetRetry: () => queueWrite(clearRetryState),
});
