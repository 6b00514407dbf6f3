import { RequestStatusEnum } from '../foundation/requests/requestValues';

interface HistoryStatuses {
  total: RequestStatusEnum;
  detailed: RequestStatusEnum;
  filters: RequestStatusEnum;
}

const compareStatuses = (statuses: HistoryStatuses, status: RequestStatusEnum) => ({
  total: statuses.total === status,
  detailed: statuses.detailed === status,
  filters: statuses.filters === status,
});

/** Which parts of a history are on their way, and which have failed. */
export const getHistoryRequests = (statuses: HistoryStatuses) => ({
  isLoading: compareStatuses(statuses, RequestStatusEnum.InProgress),
  hasError: compareStatuses(statuses, RequestStatusEnum.Error),
});
