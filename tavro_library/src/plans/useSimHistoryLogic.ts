/*
 * Loads the SIM card events of the selected account and turns them into day groups for a screen. A
 * card is judged by its first event alone, which gives its status, its day and its time. The load
 * is keyed by account, while the choice between the whole account and one line is made afterwards,
 * on the loaded cards. mapSimHistory does that filtering, then sorts and groups; the hook hands
 * out its groups only when there is a result and the load has not failed.
 */
import { fetchSimHistoryProducts, type SimHistoryProduct } from '../foundation/calls/account';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { formatTime } from '../foundation/helpers/dates';
import { formatHistoryDayLabel } from '../foundation/helpers/dayLabels';
import { formatDateWithSeparator } from '../foundation/helpers/serverDates';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import {
  type AccountPickerEntry,
  buildAccountDataList,
  getCurrentAndRemainingAccounts,
} from '../foundation/session/accountPicker';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  GetSimHistoryProductServerEnum,
  SimHistoryItemStatusEnum,
} from '../foundation/values/history';
import { groupInOrder } from './groupInOrder';

/** What last happened to a SIM card, as the screens show it. */
export interface SimHistoryItem {
  deviceId: string;
  msisdn?: string;
  status?: SimHistoryItemStatusEnum;
  time: string;
}

export interface SimHistoryGroup {
  date: string;
  items: SimHistoryItem[];
}

/**
 * Event types other than these two give no status; the card is still listed.
 */
const STATUSES: Partial<Record<string, SimHistoryItemStatusEnum>> = {
  [GetSimHistoryProductServerEnum.Add]: SimHistoryItemStatusEnum.Registered,
  [GetSimHistoryProductServerEnum.Remove]: SimHistoryItemStatusEnum.Removed,
};

/** The newest event comes first. */
const getLastEvent = ({ history }: SimHistoryProduct) => history?.[0];

export const getSimHistoryStatus = (product: SimHistoryProduct) =>
  STATUSES[getLastEvent(product)?.type ?? ''];

/**
 * Date.parse gives NaN for a missing or unreadable date, and NaN would upset the sorting. Zero
 * takes its place and doubles as the mark for "no date" in the code below.
 */
const getTime = (product: SimHistoryProduct) => Date.parse(getLastEvent(product)?.date ?? '') || 0;

/** Newest first; a card without a readable date stands at the end, under none. */
export function mapSimHistory(
  selected: AccountPickerEntry,
  translator: Translate,
  products: readonly SimHistoryProduct[],
): SimHistoryGroup[] {
  // The filter makes a new array, so the sort leaves the loaded products as they were. Times of
  // 500, 0 and 900 come out as 900, 500, 0, which puts undated cards last.
  const shown = products
    .filter(({ msisdn }) => selected.isAccount || msisdn === selected.msisdn)
    .sort((one, other) => getTime(other) - getTime(one));
  const getDay = (product: SimHistoryProduct) =>
    getTime(product) ? formatDateWithSeparator({ date: getTime(product) }) : '';
  // Grouping comes after sorting, so that the days are met newest first. The day of undated cards
  // skips the label formatting, which has no date to work on.
  return groupInOrder(shown, getDay).map(([day, ofDay]) => ({
    date: day && formatHistoryDayLabel(day, translator),
    items: ofDay.map((product) => ({
      deviceId: product.id,
      msisdn: product.msisdn,
      status: getSimHistoryStatus(product),
      time: getTime(product) ? formatTime(new Date(getTime(product))) : '',
    })),
  }));
}

/** The SIM cards that were added to the selected account or line, or taken from it. */
export function useSimHistoryLogic({
  translator,
  ...callbacks
}: LoadingCallbacks & { translator: Translate }) {
  const { session } = useSession();
  const { enableUserAccountOption } = useFeatureTogglesContext();
  const { result, hasFailed, isLoading, reload } = useSelectionLoad(session.accountId, async () => {
    // An empty answer counts as an account without cards, not as a failure.
    const answer = await requireAnswer(fetchSimHistoryProducts(session.accountId));
    return answer ? answer.products : [];
  });
  useLoadingCallbacks(isLoading, callbacks);

  // Worked out on each render, so that another line of the same account gets its own cards from
  // the result already there.
  const entries = buildAccountDataList(session, enableUserAccountOption);
  const { currentAccount } = getCurrentAndRemainingAccounts(entries, session);
  return {
    data:
      currentAccount && result && !hasFailed
        ? mapSimHistory(currentAccount, translator, result)
        : undefined,
    hasError: hasFailed,
    reload,
  };
}
