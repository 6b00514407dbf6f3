/*
 * Loads the choices for the fields of a ticket and keeps them in a store at module level that
 * every user of the hook reads. A first load asks for the wanted fields side by side and writes
 * them to the store together, and the subscription then renders each screen that shows them. The
 * status belongs to the hook's own load, while the values are shared.
 */
import { useSyncExternalStore } from 'react';
import { fetchTicketDropdownRefData } from '../foundation/calls/troubleTicket';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { createStore } from '../foundation/holders/createStore';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useFirstLoad } from '../foundation/useFirstLoad';
import { useRequest } from '../foundation/useRequest';
import {
  defaultRefDataState,
  type RefDataState,
  type TicketRefDataEnum,
  ticketRefDataArray,
} from '../foundation/values/tickets';
import type { TicketDropdownValues } from './ticketRecords';

/** One for all screens: what was loaded once is there at once the next time. */
const shared = createStore(
  Object.fromEntries(
    ticketRefDataArray.map((field) => [field, defaultRefDataState]),
  ) as TicketDropdownValues,
);

/** What the fields of a ticket can be set to. */
export function useTicketDropdownValues({
  valuesToFetch = ticketRefDataArray,
}: {
  valuesToFetch?: readonly TicketRefDataEnum[];
}) {
  const { isTvr4942Enabled } = useFeatureTogglesContext();
  const dropdownValues = useSyncExternalStore(shared.subscribe, shared.get, shared.get);
  const { status, run } = useRequest<void>();

  const loadField = async (
    field: TicketRefDataEnum,
  ): Promise<[TicketRefDataEnum, RefDataState]> => {
    // Without the toggle no language is sent, and the label in the answer is ignored below as
    // well.
    const language = isTvr4942Enabled ? getConfigs().language : undefined;
    const { relatedEntity = [] } = await requireAnswer(
      fetchTicketDropdownRefData({ field, language }),
    );
    // For name 'A', value 'B' and label 'C' the choice is A with the text C when the toggle is on,
    // and B when it is off or the label is empty.
    const data = relatedEntity.map(({ name = '', value = '', label }) => ({
      id: name,
      label: (isTvr4942Enabled && label) || value,
    }));
    return [field, { isLoading: false, data }];
  };
  useFirstLoad(() =>
    // All or none: a table with some of its labels would mix them with codes.
    run(async () => {
      const loaded = await Promise.all(valuesToFetch.map(loadField));
      // The store is read after the wait, not before, so fields that another screen has loaded
      // meanwhile are kept. If one request fails, Promise.all rejects and this line is not
      // reached.
      shared.set({ ...shared.get(), ...Object.fromEntries(loaded) });
    }),
  );

  return {
    status,
    dropdownValues,
    dropdownsLoading: Object.values(dropdownValues).some(({ isLoading }) => isLoading),
  };
}
