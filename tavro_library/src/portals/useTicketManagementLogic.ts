/*
 * Keeps the state of a ticket form: the ticket as edited, the options of the lower category
 * levels, and how far loading, creating and changing have come. A base ticket with an id is loaded
 * once the feature flags are known, and its category levels are then filled one after another
 * through the same `chooseCategory` that serves the agent's own choices. All of this state is
 * bound to the customer and ticket id in `owner`. Code that runs after a wait reads `getState()`,
 * since `state` is what the render saw.
 */
import { useEffect, useEffectEvent } from 'react';
import {
  fetchTroubleTicket,
  type TicketReferenceEntry,
  updateCitcComplaint,
} from '../foundation/calls/troubleTicket';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { IN_PROGRESS, WAITING } from '../foundation/requests/requestState';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useIsCustomerOpen } from '../foundation/session/useIsCustomerOpen';
import { useLiveState } from '../foundation/useLiveState';
import { useRequest } from '../foundation/useRequest';
import {
  type RefDataOption,
  TicketRefDataEnum,
  TicketRelatedEntityCategoryEnum,
} from '../foundation/values/tickets';
import { getSpamTypeLabel } from '../profile/ticketForm';
import {
  buildCareTicketRequest,
  buildTicketChanges,
  isSameTicket,
  type EditedTicket,
} from './careTicketRequests';
import { mapTroubleTicketDetails, type TicketDropdownValues } from '../profile/ticketRecords';
import { useTicketTripletDetails } from '../profile/useTicketTripletDetails';
import { fileTicket } from './fileTicket';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;
const { CATEGORY_1, CATEGORY_2, CATEGORY_3, CATEGORY_4 } = TicketRelatedEntityCategoryEnum;

/** What can be chosen on each level below the first. */
interface LowerCategories {
  category2: readonly RefDataOption[];
  category3: readonly RefDataOption[];
  category4: readonly RefDataOption[];
}

/**
 * Where a new ticket starts, and what a choice on the first level falls back to before its own
 * options are put in.
 */
const NO_CATEGORIES: LowerCategories = { category2: [], category3: [], category4: [] };

/** What a choice on a level changes. */
const placeOptions: Readonly<
  Record<TicketRelatedEntityCategoryEnum, (options: RefDataOption[]) => Partial<LowerCategories>>
> = {
  // The options found belong one level below the choice, and anything deeper hung on the old
  // choice, so it is emptied. A new first level fills `category2` and clears `category3` and
  // `category4`; a new third level touches `category4` alone.
  [CATEGORY_1]: (category2) => ({ ...NO_CATEGORIES, category2 }),
  [CATEGORY_2]: (category3) => ({ category3, category4: [] }),
  [CATEGORY_3]: (category4) => ({ category4 }),
  [CATEGORY_4]: () => ({}),
};

/**
 * The translated text for the value wins, then the server's label, then the bare value, so an
 * option with a value always has something to show.
 */
const mapCategoryOption = ({ value = '', label }: TicketReferenceEntry): RefDataOption => ({
  id: value,
  label: getSpamTypeLabel(value, getConfigs().translate) || label || value,
});

/** The form in which an agent writes a ticket, or changes one. */
export function useTicketManagementLogic({
  baseTicket,
  defaultTicketRefData,
  createTicketCallback,
  ...callbacks
}: LoadingCallbacks & {
  /** One with an id is there already. */
  baseTicket: EditedTicket;
  defaultTicketRefData: TicketDropdownValues;
  /** Also told of changes. */
  createTicketCallback?: (id?: string) => void;
}) {
  const {
    isTvr4942Enabled,
    enablePhoneNumberOnTicketDetails,
    enableAlternativeContactCaseCreation,
    isPending,
  } = useFeatureTogglesContext();
  const { SSOId } = useSession().session;
  const isCustomerOpen = useIsCustomerOpen();
  const { categoriesData, getTripletDetails } = useTicketTripletDetails();
  // What was written for one customer is no other's ticket.
  const owner = `${SSOId}/${baseTicket.id ?? ''}`;
  // Shared by the agent's choices and the loading of a ticket, so that whichever starts last makes
  // the earlier one stale.
  const startChoice = useNewest(owner);
  const details = useRequest<EditedTicket>(undefined, owner);
  const { state, getState, change } = useLiveState(
    () => ({
      ticket: baseTicket,
      lower: NO_CATEGORIES,
      creation: WAITING,
      edition: Waiting,
    }),
    owner,
  );
  const { ticket, lower, creation, edition } = state;
  useLoadingCallbacks([details.status, creation.status, edition].includes(InProgress), callbacks);

  /** Tells whether it is still the newest choice. */
  const chooseCategory = async (level: TicketRelatedEntityCategoryEnum, value: string) => {
    // Has to be taken before the wait: answers can arrive out of order, and an older one must not
    // put its options under a newer choice.
    const isNewest = startChoice();
    const found = await getTripletDetails({ value, subType: level });
    if (!isNewest()) return false;
    // A failed request counts as no options. The levels below are still replaced, so none from the
    // previous choice stay behind.
    const entries = found.status === Success ? found.data.relatedEntity : [];
    const options = (entries ?? []).map(mapCategoryOption);
    // The lower levels are read after the wait, because they may have changed in the meantime.
    change({ lower: { ...getState().lower, ...placeOptions[level](options) } });
    return true;
  };

  // Resolves after the category options have been asked for, so the loaded ticket is put into the
  // form when its lists are there. The levels go in order, since each choice empties those below
  // it: a ticket with categories 1 and 2 but no 3 fills two lists and stops.
  const loadDetails = async (id: string) => {
    const serverTicket = await requireAnswer(
      fetchTroubleTicket({
        id,
        msisdn: enablePhoneNumberOnTicketDetails ? getState().ticket.msisdn : undefined,
        language: isTvr4942Enabled ? getConfigs().language : undefined,
      }),
    );
    const loaded = mapTroubleTicketDetails(serverTicket, defaultTicketRefData);
    const levels = [
      [CATEGORY_1, loaded.category1],
      [CATEGORY_2, loaded.category2],
      [CATEGORY_3, loaded.category3],
    ] as const;
    // A later choice, or a later load of the ticket, goes on by itself.
    for (const [level, value] of levels) if (!value || !(await chooseCategory(level, value))) break;
    return loaded;
  };

  // Undefined while the flags are pending, as they decide what the request carries, and as soon as
  // the load has left Waiting. That gap lets a reset bring the same id back as a change, which
  // starts the effect again.
  const idToLoad = details.status === Waiting && !isPending ? ticket.id : undefined;
  // An effect event, so the load uses the newest flags and reference data without these starting
  // it again.
  const load = useEffectEvent((id: string) => {
    void details.run(
      () => loadDetails(id),
      (loaded) => loaded && change({ ticket: loaded }),
    );
  });
  useEffect(() => {
    if (idToLoad) load(idToLoad);
  }, [idToLoad]);

  return {
    ticket,
    // Replaces the whole ticket, so the caller has to pass the fields it didn't edit as well.
    setTicket: (edited: EditedTicket) => change({ ticket: edited }),
    categoryOptions: {
      category1: defaultTicketRefData[TicketRefDataEnum.CATEGORY_1_DATA].data,
      ...lower,
    },
    categoriesData,
    // Loads the options below the choice and nothing more; the chosen value itself gets into the
    // ticket through `setTicket`.
    async onChangeCategory(level: TicketRelatedEntityCategoryEnum, value: string) {
      await chooseCategory(level, value);
    },
    reloadTicketDetails: details.reset,

    // The dialling prefix is put straight before the alternative number: "+966" and "501" give
    // "+966501". Without the flag or the number, neither is sent.
    async submitCreateTicket(indicative = '') {
      // Asks the live state, as two quick clicks can come from the same render, where `creation`
      // still looks idle.
      if (getState().creation.status === InProgress) return;
      change({ creation: IN_PROGRESS });
      const { alternatePhoneNumber } = ticket;
      const request = buildCareTicketRequest(ticket, defaultTicketRefData, {
        ssoId: SSOId,
        alternatePhoneNumber:
          enableAlternativeContactCaseCreation && alternatePhoneNumber
            ? indicative + alternatePhoneNumber
            : undefined,
      });
      // The id is split off for the callback; the rest of the outcome becomes the `creation`
      // state, from which the error text and `isUnclear` are read.
      const { id, ...created } = await fileTicket({
        ticket: request,
        isAlike: (recent) => isSameTicket(recent, request),
        ssoId: SSOId,
        unclearText: 'create.tickets.unclear',
      });
      change({ creation: created });
      // The agent may have moved to another customer during the wait, and the page must not then
      // react to a ticket of the previous one.
      if (id && isCustomerOpen()) createTicketCallback?.(id);
    },

    async submitEditTicket() {
      if (getState().edition === InProgress) return;
      change({ edition: InProgress });
      const { status } = await updateCitcComplaint(
        buildTicketChanges(ticket, defaultTicketRefData),
      );
      // Any answer other than SUCCESS counts as failed. The form keeps what was written, so it can
      // be sent again.
      change({ edition: status === ResponseStatusEnum.SUCCESS ? Success : Failed });
      if (status === ResponseStatusEnum.SUCCESS && isCustomerOpen())
        createTicketCallback?.(ticket.id);
    },

    isLoading: {
      ticketDetails: details.status === InProgress,
      createTicket: creation.status === InProgress,
      editTicket: edition === InProgress,
    },
    hasError: {
      ticketDetails: details.status === Failed,
      createTicket: {
        hasError: creation.status === Failed,
        errorMsg: creation.error?.errorMessage,
        /** Whether it is filed can't be told yet: sending it again finds out. */
        isUnclear: creation.isUnclear === true,
      },
      editTicket: edition === Failed,
    },
  };
}
