import { useEffect, useEffectEvent } from 'react';
import { buildPageOptions } from '../foundation/helpers/histories';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { type ApiResponse, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLiveState } from '../foundation/useLiveState';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

export interface CareHistoryDates {
  startDate?: Date;
  endDate?: Date;
}

/** The dates as the queries take them. */
export const toQueryDates = ({ startDate, endDate }: CareHistoryDates) => ({
  selectedStartDate: startDate,
  selectedEndDate: endDate,
});

/** A page of a history with what its headers say of the others; rejects when it can't be had. */
export async function requirePage<Entry>(pending: Promise<ApiResponse<Entry[] | undefined>>) {
  const response = await pending;
  if (response.status === ResponseStatusEnum.ERROR) return raise();
  const { data: entries = [], headers } = response;
  return {
    entries,
    readCount: (header: string) => Number(headers[header] ?? entries.length) || 0,
  };
}

interface HistoryPage<Row> {
  rows: Row[];
  /** Of the whole history. */
  pageCount: number;
}

interface LoadedHistory<Row> {
  /** Whose it is. */
  owner: string;
  /** By their index; each is loaded when it is opened. */
  pages: Partial<Record<number, Row[]>>;
  pageCount: number;
  dates: CareHistoryDates;
  currentPageIndex: number;
}

interface PagedHistoryOptions<Row> extends LoadingCallbacks {
  /** Another one's history takes the place of this one. */
  owner: string;
  getDefaultDates: () => CareHistoryDates;
  /** Pages count from 1. Rejects when it fails. */
  loadPage: (dates: CareHistoryDates, page: number) => Promise<HistoryPage<Row>>;
}

/** A history of the customer for whom an agent acts, page by page. */
export function usePagedHistory<Row>({
  owner,
  getDefaultDates,
  loadPage,
  ...callbacks
}: PagedHistoryOptions<Row>) {
  const startLoad = useNewest();
  const { state, getState, change } = useLiveState(() => ({
    status: Waiting,
    edited: getDefaultDates(),
    loaded: undefined as LoadedHistory<Row> | undefined,
  }));
  useLoadingCallbacks(state.status === InProgress, callbacks);

  /** Gives nothing when it failed, or when another load is under way. */
  const load = async (dates: CareHistoryDates, index: number) => {
    if (getState().status === InProgress) return undefined;
    const isNewest = startLoad();
    change({ status: InProgress });
    const page = await loadPage(dates, index + 1).catch(() => undefined);
    if (!isNewest()) return undefined;
    change({ status: page ? Success : Failed });
    return page;
  };

  const loadFirstPage = async (dates: CareHistoryDates) => {
    const page = await load(dates, 0);
    if (!page) return;
    const { rows, pageCount } = page;
    change({ loaded: { owner, pages: { 0: rows }, pageCount, dates, currentPageIndex: 0 } });
  };

  const startAgain = async () => {
    const edited = getDefaultDates();
    change({ edited });
    await loadFirstPage(edited);
  };

  const open = useEffectEvent(() => {
    // What is under way belongs to somebody else.
    startLoad();
    change({ status: Waiting, loaded: undefined });
    void startAgain();
  });
  useEffect(() => open(), [owner]);

  const loaded = state.loaded?.owner === owner ? state.loaded : undefined;
  return {
    rows: loaded?.pages[loaded.currentPageIndex],
    paging: {
      pagination: loaded && buildPageOptions(loaded.pageCount),
      currentPageIndex: loaded?.currentPageIndex ?? 0,
      async onChangePageIndex(index: number) {
        if (!loaded) return;
        const known = loaded.pages[index];
        const rows = known?.length ? known : (await load(loaded.dates, index))?.rows;
        const { loaded: latest } = getState();
        if (!rows?.length || !latest) return;
        const pages = { ...latest.pages, [index]: rows };
        change({ loaded: { ...latest, pages, currentPageIndex: index } });
      },

      selectedDateFilters: state.edited,
      onChangeDateFilters: (edited: CareHistoryDates) => change({ edited }),
      resetDateFilters: () => change({ edited: getDefaultDates() }),
      onApplyDateFilters: () => loadFirstPage(getState().edited),

      hasError: state.status === Failed,
      resetOrders: async () => {
        if (getState().status === Failed) await startAgain();
      },
    },
  };
}
