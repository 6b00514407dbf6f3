/*
 * Lets an agent search for orders and keeps the rows, paging, sorting and status of that search in
 * one live state. `fetchOrders` marks the search as running, takes either the lookup by SIM card
 * or the general query, and merges the outcome into the state. Paging and sorting use the same
 * path: they repeat the stored last search with one parameter replaced. The counts of orders per
 * status are a request with a status of its own, so they can load or fail without touching the
 * search.
 */
import {
  fetchCartsOfOrder,
  fetchOrderSummary,
  findOrderedCarts,
} from '../foundation/calls/shoppingCart';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { buildOrderPages } from '../foundation/helpers/histories';
import { toOrderSearchField } from '../foundation/helpers/orders';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLiveState } from '../foundation/useLiveState';
import { useRequest } from '../foundation/useRequest';
import { OrderSearchFieldEnum, RelatedPartyTypeEnum } from '../foundation/values/internal/orders';
import { fetchOrdersByRelatedEntity } from '../foundation/calls/orderLookups';
import {
  buildOrderSearchQuery,
  getOrderManagementStatusLabel,
  mapOrderManagementRows,
  mapOrderStatusCounts,
  type OrderManagementRow,
  type OrderSorting,
  type OrderStatusSummary,
} from './orderSearch';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

export interface OrderSearchParams {
  name: `${OrderSearchFieldEnum}`;
  value: string;
  sorting?: OrderSorting;
  /** The page, from 0. */
  offsetIndex?: number;
  /** How many orders a status has, as the summary says. */
  totalOrders?: number;
}

export interface OrderPageItem {
  index: number;
  label: string;
}

interface Search {
  status: RequestStatusEnum;
  orders: OrderManagementRow[];
  lastSearch?: OrderSearchParams;
  lastSearchedValue: string;
  fetchByStatusInfo?: { searchedStatus: string; totalOrders: number };
  paginationInfo?: { pagination: OrderPageItem[]; selectedOffset?: number };
  sortingInfo?: OrderSorting;
}

/**
 * The optional fields are absent here. Since changes are merged into the state, this value alone
 * would leave old paging or sorting in place, so `resetOrders` also names those fields as
 * undefined.
 */
const NO_SEARCH: Search = { status: Waiting, orders: [], lastSearchedValue: '' };

/** A SIM card has one order at most that counts. */
async function loadCartsOfSim(iccid: string) {
  const orders = await requireAnswer(
    fetchOrdersByRelatedEntity({
      relatedEntitiesType: RelatedPartyTypeEnum.Iccid,
      relatedEntitiesReference: iccid,
    }),
  );
  // No answer counts as no orders and gives an empty table, while an order without an id makes the
  // whole search fail.
  const [order] = orders ?? [];
  return order ? requireAnswer(fetchCartsOfOrder(order.id ?? raise())) : [];
}

async function loadCarts(query: string) {
  const response = await findOrderedCarts(query);
  // An error answer becomes a rejection here, which `fetchOrders` turns into the failed status.
  if (response.status === ResponseStatusEnum.ERROR) return raise();
  const { data: carts, headers } = response;
  // With a header of '42' and 10 carts in the answer the total is 42; without the header it is 10.
  return { carts, total: Number(headers['x-total-count'] ?? carts.length) };
}

/** The table in which an agent finds orders. */
export function useOrderManagementLogic(callbacks: LoadingCallbacks) {
  const { translate } = getConfigs();
  const { isTvr7364Enabled } = useFeatureTogglesContext();
  const startSearch = useNewest();
  const { state, getState, change } = useLiveState<Search>(() => NO_SEARCH);
  const counts = useRequest<OrderStatusSummary[]>();
  useLoadingCallbacks(state.status === InProgress, callbacks);

  const searchBySim = async (iccid: string): Promise<Partial<Search>> => {
    // This lookup gives rows alone, so the paging and sorting of an earlier search have to be
    // cleared here or they would stay beside the new rows.
    change({ paginationInfo: undefined, sortingInfo: undefined });
    return { orders: mapOrderManagementRows(await loadCartsOfSim(iccid), translate) };
  };

  const search = async (params: OrderSearchParams): Promise<Partial<Search>> => {
    const { name, value, sorting, offsetIndex, totalOrders } = params;
    // A status search without a count, or with a count of 0, goes the way of the other fields: its
    // raw value becomes `lastSearchedValue` and no status info is kept.
    const isCounted = name === OrderSearchFieldEnum.ORDER_STATUS && totalOrders;
    change(
      isCounted
        ? {
            fetchByStatusInfo: {
              searchedStatus: getOrderManagementStatusLabel(value, translate),
              totalOrders,
            },
          }
        : { fetchByStatusInfo: undefined, lastSearchedValue: value },
    );
    const { carts, total } = await loadCarts(
      buildOrderSearchQuery({ name, value, sort: sorting, offsetIndex, isTvr7364Enabled }),
    );
    return {
      orders: mapOrderManagementRows(carts, translate),
      paginationInfo: { pagination: buildOrderPages(total), selectedOffset: offsetIndex },
      sortingInfo: sorting,
    };
  };

  const fetchOrders = async (params: OrderSearchParams) => {
    const { name, value } = params;
    // The status is read through `getState`, because a caller may hold this function from an
    // earlier render. A refused call leaves the state as it was.
    if (!toOrderSearchField(name) || !value || getState().status === InProgress) return;
    const isNewest = startSearch();
    // The parameters are stored before the answer comes, so that a failed search can be repeated
    // too.
    change({ lastSearch: params, status: InProgress, orders: [] });
    const found = await (name === OrderSearchFieldEnum.ICCID ? searchBySim(value) : search(params))
      .then((result) => ({ ...result, status: Success }))
      .catch(() => ({ status: Failed }));
    // `resetOrders` puts the status back to waiting, which lets a new search begin while the old
    // one still runs. This check drops the late answer of the old one.
    if (isNewest()) change(found);
  };

  // Changes add up, because `fetchOrders` stores the merged parameters: after sorting, a move to
  // offset 3 keeps the sorting, and sorting again then keeps offset 3. Before the first search
  // this does nothing.
  const searchAgain = async (changes: Partial<OrderSearchParams>) => {
    const { lastSearch } = getState();
    if (lastSearch) await fetchOrders({ ...lastSearch, ...changes });
  };

  const { lastSearchedValue, fetchByStatusInfo, paginationInfo, sortingInfo } = state;
  return {
    orders: state.orders,
    fetchOrders,
    resetOrders() {
      startSearch();
      change({
        ...NO_SEARCH,
        lastSearch: undefined,
        fetchByStatusInfo: undefined,
        paginationInfo: undefined,
        sortingInfo: undefined,
      });
    },
    lastSearchedValue,
    fetchByStatusInfo,
    hasFetchedOrders: state.status !== Waiting,
    hasErrorFetchingOrders: state.status === Failed,
    fetchOrdersWithOffset: (offsetIndex: number) => searchAgain({ offsetIndex }),
    sortOrders: (sorting: OrderSorting) => searchAgain({ sorting }),
    paginationInfo,
    sortingInfo,

    async fetchOrdersByStatus() {
      await counts.run(async () =>
        mapOrderStatusCounts(await requireAnswer(fetchOrderSummary()), translate),
      );
    },
    ordersByStatus: counts.status === Success ? (counts.result ?? []) : [],
    isLoadingOrdersByStatus: counts.status === InProgress,
    hasOrdersByStatus: counts.status !== Waiting,
    hasErrorFetchingOrdersByStatus: counts.status === Failed,
  };
}
