import {
  type ApiError,
  type ApiFailure,
  type ApiResponse,
  ResponseStatusEnum,
} from './apiResponse';
import { ErrorCodeEnum } from './requestValues';

/** Something at the back end that must not happen twice. */
export interface Change<Data, Before = void> {
  /**
   * Names it, as "order/CART-1", and is the same for every try: so must the cart be. What is wanted is
   * part of it, since another wish is another change.
   */
  id: string;
  /**
   * Notes, before the first try, what a look could take for this change though it was there already.
   * When that can't be told, the change is made all the same.
   */
  note?: () => Promise<Before>;
  send: () => Promise<ApiResponse<Data>>;
  /**
   * Asks what became of it: gives what the answer would have told, or nothing when it hasn't
   * happened. Rejects when that can't be told. Without a note, which only another try asks for, what it
   * finds keeps the change from being made twice.
   */
  look: (before: Before | undefined) => Promise<Data | null | undefined>;
}

export type ChangeOutcome<Data> =
  /** With a refusal, it was found done all the same: by this change, or by somebody else's. */
  | { outcome: 'done'; data: Data; refusal?: ApiError }
  /** With what the back end said against it, if it was that. */
  | { outcome: 'notDone'; refusal?: ApiError }
  | { outcome: 'unknown'; refusal?: undefined };

/**
 * Those whose answer was lost, with what was noted before them. The next try looks before it sends, also
 * from another screen.
 */
const unsettled = new Map<string, unknown>();

/** Whether somebody has said no. After any other failure a request may have yet to arrive. */
export const isTurnedAway = ({ statusCode = 0 }: ApiFailure) => statusCode > 0 && statusCode < 500;

/** What the back end itself has said against it. */
export const findRefusal = (failure: ApiFailure) => {
  const { errorCode } = failure.error;
  const hasReason = errorCode !== undefined && errorCode !== ErrorCodeEnum.UNEXPECTED_ERROR;
  return isTurnedAway(failure) && hasReason ? failure.error : undefined;
};

async function findOutcome<Data, Before>(
  { id, look }: Change<Data, Before>,
  before: Before | undefined,
): Promise<ChangeOutcome<Data>> {
  try {
    const data = await look(before);
    if (data === undefined || data === null) return { outcome: 'notDone' };
    unsettled.delete(id);
    return { outcome: 'done', data };
  } catch {
    return { outcome: 'unknown' };
  }
}

/** What became of a try whose answer was lost, without another one; nothing when there is none. */
export const findEarlierOutcome = async <Data>(change: Change<Data>) =>
  unsettled.has(change.id) ? findOutcome(change, undefined) : undefined;

async function tryChange<Data, Before>(change: Change<Data, Before>): Promise<ChangeOutcome<Data>> {
  const { id, note, send } = change;
  const isRepeated = unsettled.has(id);
  let before = unsettled.get(id) as Before | undefined;
  let isNoted = true;
  if (isRepeated) {
    const earlier = await findOutcome(change, before);
    if (earlier.outcome !== 'notDone') return earlier;
  } else if (note) {
    try {
      before = await note();
    } catch {
      isNoted = false;
    }
  }

  const response = await send();
  if (response.status === ResponseStatusEnum.SUCCESS) {
    unsettled.delete(id);
    return { outcome: 'done', data: response.data };
  }
  // A refusal too: where a connection breaks, phones send again by themselves, and what is refused
  // the second time may have been done the first. What was there before proves nothing.
  const found: ChangeOutcome<Data> = isNoted
    ? await findOutcome(change, before)
    : { outcome: 'unknown' };
  const refusal = findRefusal(response);
  if (found.outcome === 'done') return { ...found, refusal };
  if (refusal && !isRepeated) return { outcome: 'notDone', refusal };
  unsettled.set(id, before);
  // Without an answer it may still arrive, however long the phone has waited.
  return found.outcome === 'notDone' && isTurnedAway(response)
    ? { ...found, refusal }
    : { outcome: 'unknown' };
}

/** By the name of the change. */
const underWay = new Map<string, Promise<ChangeOutcome<unknown>>>();

/**
 * Makes a change and says what became of it, also when its answer is lost. Never rejects. Whatever
 * isn't "done" can be offered again: another try first looks whether the one before went through. One
 * that is asked for while it is under way, as by a second press, is made once.
 */
export function carryOut<Data, Before = void>(
  change: Change<Data, Before>,
): Promise<ChangeOutcome<Data>> {
  const { id } = change;
  const known = underWay.get(id) as Promise<ChangeOutcome<Data>> | undefined;
  if (known) return known;
  const outcome = tryChange(change).finally(() => underWay.delete(id));
  underWay.set(id, outcome);
  return outcome;
}
