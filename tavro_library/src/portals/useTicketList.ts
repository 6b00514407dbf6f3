/*
 * Loads tickets by filter and counts them by status. The reference data comes first, because the
 * mapped tickets and the status counts are both built from it; until it has succeeded there is no
 * key for `useSelectionLoad`. After that the serialized filters are the key, and the answer is
 * mapped again on each render with the reference data at hand.
 */
import { fetchTroubleTickets, type ServerTicket } from '../foundation/calls/troubleTicket';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { TicketRefDataEnum } from '../foundation/values/tickets';
import { mapTicketListItem } from '../profile/ticketRecords';
import { useTicketDropdownValues } from '../profile/useTicketDropdownValues';

/**
 * Added before the date is written as ISO text: 21:30Z on 5 March is sent as 00:30Z on 6 March, so
 * the digits are those of the local clock although the text ends in Z.
 */
const HOURS_AHEAD = 3;

export interface TicketFilters {
  dateFrom?: Date;
  dateTo?: Date;
  status?: string;
}

/** The server reckons in the time of Riyadh. */
const shiftTicketFilterDate = (date?: Date) =>
  date && new Date(date.getTime() + HOURS_AHEAD * 3_600_000).toISOString();

/**
 * One shared array, so `ticketListServer` keeps its identity between renders while there is no
 * result.
 */
const NO_TICKETS: ServerTicket[] = [];

/** The tickets of the customer for whom the agent acts, or those of all customers. */
export function useTicketList({
  selectedFilters = {},
  noContext = false,
  valuesToFetch,
}: {
  selectedFilters?: TicketFilters;
  noContext?: boolean;
  valuesToFetch?: readonly TicketRefDataEnum[];
}) {
  const { isTvr4942Enabled } = useFeatureTogglesContext();
  const { SSOId } = useSession().session;
  const {
    status: refDataStatus,
    dropdownValues: ticketRefData,
    dropdownsLoading,
  } = useTicketDropdownValues({ valuesToFetch });

  // Empty texts become undefined, which `JSON.stringify` leaves out. An empty status and a missing
  // one therefore give the same key.
  const filters = {
    ssoId: noContext ? undefined : SSOId || undefined,
    dateTo: shiftTicketFilterDate(selectedFilters.dateTo),
    dateFrom: shiftTicketFilterDate(selectedFilters.dateFrom),
    status: selectedFilters.status || undefined,
    language: isTvr4942Enabled ? getConfigs().language : undefined,
  };
  const { result, status: listStatus } = useSelectionLoad(
    refDataStatus === RequestStatusEnum.Success ? JSON.stringify(filters) : undefined,
    async () => (await requireAnswer(fetchTroubleTickets(filters))) ?? NO_TICKETS,
  );

  // Without the reference data the list is never asked for, and nothing is under way any more.
  const hasRefDataFailed = refDataStatus === RequestStatusEnum.Error;
  const ticketListServer = result ?? NO_TICKETS;
  const ticketList = ticketListServer.map((ticket) => mapTicketListItem(ticket, ticketRefData));
  // Expects names in lower case, as the ticket's status is lowered before it is compared. The
  // caller passes both id and label, so a ticket counts whichever of the two its status holds, and
  // once even if they are equal.
  const countTickets = (names: readonly string[]) =>
    ticketList.filter((ticket) => names.includes(ticket.status?.toLowerCase() ?? '')).length;
  return {
    ticketList,
    ticketListServer,
    status: hasRefDataFailed ? RequestStatusEnum.Error : listStatus,
    dropdownsLoading: dropdownsLoading && !hasRefDataFailed,
    ticketRefData,
    statusValuesMapped: ticketRefData[TicketRefDataEnum.STATUS_DATA].data.map(({ id, label }) => ({
      value: countTickets([id.toLowerCase(), label.toLowerCase()]),
      label,
    })),
  };
}
