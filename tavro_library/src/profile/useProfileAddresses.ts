import { mapStockCities } from '../catalogue/stock';
import {
  createCustomerAddress,
  deleteCustomerAddress,
  fetchContactAddresses,
  type SavedAddress,
  updateCustomerAddress,
} from '../foundation/calls/customerManagement';
import { fetchDeliveryLocations } from '../foundation/calls/deliveryContent';
import { carryOut, type Change } from '../foundation/requests/carryOut';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useLatest, useLiveState } from '../foundation/useLiveState';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  buildContactAddressBody,
  isNationalAddress,
  isStoredAs,
  mapProfileAddress,
  mergeAddress,
} from './profileAddresses';
import { getProfileOwner } from './profileOwner';
import type { ProfileAddressForm } from './profileRecords';

type Operation = 'create' | 'edit' | 'delete';
type Addresses = readonly SavedAddress[];

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;
const NONE: Addresses = [];

async function fetchAddresses(ssoid: string): Promise<Addresses> {
  const { contactMedium = NONE } = await requireAnswer(fetchContactAddresses({ ssoid }));
  return contactMedium;
}

/** The stored addresses of whose profile is shown, and their changes. */
export function useProfileAddresses({ language }: { language: string }) {
  const { session } = useSession();
  const { SSOId: ownerId } = getProfileOwner(session);
  const getOwnerId = useLatest(ownerId);

  const load = useSelectionLoad(
    session.isUserAuthenticated && ownerId ? ownerId : undefined,
    (): Promise<Addresses> => fetchAddresses(ownerId),
  );
  const cities = useSelectionLoad(language, async () =>
    mapStockCities((await requireAnswer(fetchDeliveryLocations(language))).deliveryLocation),
  );

  const { state, getState, change } = useLiveState(() => ({
    create: Waiting,
    edit: Waiting,
    delete: Waiting,
    /** The loaded list with the changes since; worth nothing after another load. */
    changed: { loaded: undefined as Addresses | undefined, addresses: NONE },
  }));
  const getLoaded = useLatest(load.result);
  const choose = (loaded: Addresses | undefined, { changed }: typeof state) =>
    loaded && loaded === changed.loaded ? changed.addresses : loaded;
  const getAddresses = () => choose(getLoaded(), getState()) ?? NONE;
  const addresses = choose(load.result, state);

  /** Ends with what the server has, also when its answer is lost. */
  const perform = async <Data>(
    operation: Operation,
    request: Change<Data>,
    merge: (addresses: Addresses, data: Data) => Addresses,
    onSuccess?: () => void,
    onError?: () => void,
  ) => {
    if (getState()[operation] === InProgress) return;
    change({ [operation]: InProgress });
    const result = await carryOut(request);
    // Another line's list is in view: what was changed shows when its own is loaded again.
    if (getOwnerId() !== ownerId) return change({ [operation]: Waiting });
    if (result.outcome !== 'done') {
      change({ [operation]: Failed });
      onError?.();
      return;
    }
    const merged = merge(getAddresses(), result.data);
    change({ [operation]: Success, changed: { loaded: getLoaded(), addresses: merged } });
    onSuccess?.();
  };

  const isAny = (status: RequestStatusEnum) => ({
    getInfo: [load.status, cities.status].includes(status),
    create: state.create === status,
    edit: state.edit === status,
    delete: state.delete === status,
  });

  return {
    addresses: addresses
      ?.filter((address) => !isNationalAddress(address))
      .map((address) => mapProfileAddress(address)),
    nationalAddresses: addresses
      ?.filter(isNationalAddress)
      .map((address) => mapProfileAddress(address, false)),
    cities: cities.result,
    loading: isAny(InProgress),
    hasError: isAny(Failed),
    handleTryAgain() {
      load.reload();
      cities.reload();
    },

    handleCreateAddress(form: ProfileAddressForm, onSuccess?: () => void, onError?: () => void) {
      const contactMedium = buildContactAddressBody(form);
      const known = getAddresses().map(({ id }) => id);
      return perform(
        'create',
        {
          id: `address/${ownerId}/${JSON.stringify(contactMedium)}`,
          send: () => createCustomerAddress({ id: ownerId, contactMedium }),
          look: async () =>
            (await fetchAddresses(ownerId)).find(
              (stored) => !known.includes(stored.id) && isStoredAs(stored, contactMedium),
            ),
        },
        (stored, { id }) => mergeAddress(stored, { ...contactMedium, id }),
        onSuccess,
        onError,
      );
    },

    async handleEditAddressField(
      id: string,
      form: ProfileAddressForm,
      onSuccess?: () => void,
      onError?: (id: string) => void,
    ) {
      const stored = getAddresses().find((address) => address.id === id);
      if (!stored) return change({ edit: Failed });
      const contactMedium = buildContactAddressBody(form, stored);
      await perform(
        'edit',
        {
          id: `address/${id}`,
          send: () => updateCustomerAddress({ id: ownerId, contactMedium }),
          look: async () =>
            (await fetchAddresses(ownerId)).find(
              (address) => address.id === id && isStoredAs(address, contactMedium),
            ),
        },
        (list) => mergeAddress(list, contactMedium),
        onSuccess,
        () => onError?.(id),
      );
    },

    handleDeleteAddress: (id: string, onSuccess?: () => void, onError?: () => void) =>
      perform(
        'delete',
        {
          id: `address/${id}/gone`,
          send: () => deleteCustomerAddress(id),
          look: async () =>
            (await fetchAddresses(ownerId)).every((address) => address.id !== id) || undefined,
        },
        (list) => list.filter((address) => address.id !== id),
        onSuccess,
        onError,
      ),

    /** What is under way goes on. */
    handleResetError() {
      const operations: Operation[] = ['create', 'edit', 'delete'];
      for (const operation of operations)
        if (getState()[operation] === Failed) change({ [operation]: Waiting });
    },
  };
}
