/*
 * Keeps a draft of dates and filters beside the applied ones, which the caller owns and passes in.
 * While a draft is undefined the applied values show through; opening, switching or closing an
 * overlay clears both drafts. Applying hands the selection to the caller's callback and then
 * clears them, so the caller has to pass it back as the applied values for it to stay visible. The
 * filter groups are loaded for the applied dates, not for the drafted ones.
 */
import { useState } from 'react';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { formatDateRangeLabel } from '../foundation/helpers/dayLabels';
import { appendDateRangeQuery } from '../foundation/helpers/serverDates';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { HistoryFilterOverlayTypeEnum } from '../foundation/values/history';
import { getDefaultHistoryDates, getHistoryDateChoices, type HistoryDates } from './historyDates';
import {
  type AppliedHistoryFilter,
  getMarkedHistoryFilters,
  type HistoryFilterGroup,
  type HistoryFilterOption,
  markHistoryFilters,
} from './historyFilters';

/** What a history is narrowed to. */
export interface HistorySelection {
  dates: HistoryDates;
  filters: AppliedHistoryFilter[];
}

interface HistoryFilterUnit {
  language: string;
  translator: Translate;
  appliedDates: HistoryDates;
  appliedFilters?: AppliedHistoryFilter[];
  applyFiltersCallback: (selection: HistorySelection) => void;
  /** Rejects when it fails. Without it there is nothing to choose but dates. */
  getFiltersData?: (dates: HistoryDates) => Promise<HistoryFilterGroup[]>;
}

/**
 * Compares moments, since two Date objects are never equal by themselves. Two missing ends count
 * as the same.
 */
const isSameRange = (one: HistoryDates, other: HistoryDates) =>
  one.selectedStartDate?.getTime() === other.selectedStartDate?.getTime() &&
  one.selectedEndDate?.getTime() === other.selectedEndDate?.getTime();

/**
 * What a history can be narrowed to, and the choice while it is being made. The choice counts only
 * once it is applied; closing an overlay drops it.
 */
export function useHistoryFilter({
  language,
  translator,
  appliedDates,
  appliedFilters = [],
  applyFiltersCallback,
  getFiltersData,
}: HistoryFilterUnit) {
  const { accountId, selectedAccountOrSubscription } = useSession().session;
  const [openOverlay, setOpenOverlay] = useState<HistoryFilterOverlayTypeEnum>();
  const [chosenDates, setChosenDates] = useState<HistoryDates>();
  const [chosenFilters, setChosenFilters] = useState<AppliedHistoryFilter[]>();
  // The moment up to which all quick choices run.
  const [now, setNow] = useState(appliedDates.selectedEndDate);
  // Built from the stored moment and not from the clock, so that the choices keep the same times
  // between renders and can be compared with the chosen range.
  const dateChoices = getHistoryDateChoices(now);

  const load = async () => (await getFiltersData?.(appliedDates)) ?? [];
  // Another account, line, language or applied range makes another key, and so another load.
  // Without a loader the key is undefined.
  const place = `${accountId}/${selectedAccountOrSubscription.id}/${language}`;
  const { result, status, reload } = useSelectionLoad(
    getFiltersData && appendDateRangeQuery(place, appliedDates),
    load,
  );
  // An emptied draft is still a draft: [] means that nothing is marked, and only undefined falls
  // back to the applied filters.
  const marked = chosenFilters ?? appliedFilters;
  const filters = markHistoryFilters(result ?? [], marked);

  const dates = chosenDates ?? appliedDates;
  const { selectedStartDate, selectedEndDate } = dates;
  const hasShortMonths = language !== LanguageEnum.AR;
  // Replaces both ends together: giving only a start clears the end that was there.
  const onSetDates = (start?: Date, end?: Date) =>
    setChosenDates({ selectedStartDate: start, selectedEndDate: end });

  const switchOverlay = (overlay?: HistoryFilterOverlayTypeEnum) => {
    setOpenOverlay(overlay);
    setChosenDates(undefined);
    setChosenFilters(undefined);
  };
  const apply = (selection: HistorySelection) => {
    applyFiltersCallback(selection);
    switchOverlay();
  };
  /** What runs up to now does so anew each time: a minute later, today may be another day. */
  const applyDates = (range: HistoryDates) => {
    // Two lists are compared by position: the range is looked up among the choices of the old
    // moment, and the choice at that place is taken from those of the new one. So the order of the
    // choices must not depend on the moment. A range picked by hand gives -1, finds no choice and
    // is applied as it is.
    const later = new Date();
    const position = dateChoices.findIndex((choice) => isSameRange(choice.dates, range));
    const choice = getHistoryDateChoices(later)[position];
    if (choice) setNow(later);
    apply({ dates: choice?.dates ?? range, filters: [] });
    // Applying the range that already holds may leave the load key unchanged, so the groups are
    // asked for again explicitly.
    reload();
  };

  return {
    isVisible: {
      dateModalVisible: openOverlay === HistoryFilterOverlayTypeEnum.DATE,
      filterModalVisible: openOverlay === HistoryFilterOverlayTypeEnum.FILTER,
    },
    setVisible: (type: HistoryFilterOverlayTypeEnum, isVisible: boolean) =>
      switchOverlay(isVisible ? type : undefined),

    dates: {
      selectedStartDate,
      selectedEndDate,
      dateLabel: formatDateRangeLabel(
        translator,
        hasShortMonths,
        selectedStartDate,
        selectedEndDate,
      ),
    },
    datePills: dateChoices.map(({ label, dates: choice }) => ({
      label: translator(label),
      startDate: choice.selectedStartDate,
      endDate: choice.selectedEndDate,
      isSelected: isSameRange(choice, dates),
      // Only drafts the range; nothing reaches the caller until it is applied.
      onPress: () => setChosenDates(choice),
    })),
    onSetDates,

    filters,
    status,
    reload,
    // Works as a toggle on the pair of group and id. If taking the pair out makes the list
    // shorter, it was marked and stays out; otherwise it is added. Other marks in the same group
    // remain, so a group can have several.
    onSelectFilter(groupName: string, { id }: Pick<HistoryFilterOption, 'id'>) {
      const others = marked.filter(({ type, value }) => type !== groupName || value !== id);
      const wasMarked = others.length < marked.length;
      setChosenFilters(wasMarked ? others : [...marked, { type: groupName, value: id }]);
    },

    /** Other dates have other filters, so applying them begins without any. */
    onApplyFilters(isDates: boolean) {
      // With nothing drafted this applies the present range once more, which moves a quick choice
      // up to the current moment and drops the filters.
      if (isDates) applyDates(dates);
      else apply({ dates: appliedDates, filters: getMarkedHistoryFilters(filters) });
    },
    // Applies at once, without a further confirmation. Cleaning the dates goes back to the default
    // range and drops the filters too; cleaning the filters keeps the applied dates.
    onCleanFilters(isDates: boolean) {
      if (isDates) applyDates(getDefaultHistoryDates(now));
      else apply({ dates: appliedDates, filters: [] });
    },
  };
}

/** What the units that have a filter hand on of it, by the names that their screens use. */
export const getFilterFields = (filter: ReturnType<typeof useHistoryFilter>) => ({
  filters: filter.filters,
  filtersDates: filter.dates,
  filtersDatePills: filter.datePills,
  isFiltersVisible: filter.isVisible,
  setFiltersVisible: filter.setVisible,
  onSetDates: filter.onSetDates,
  onSelectFilter: filter.onSelectFilter,
  onApplyFilters: filter.onApplyFilters,
  onCleanFilters: filter.onCleanFilters,
});
