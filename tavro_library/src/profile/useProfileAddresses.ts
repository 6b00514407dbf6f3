/*
 * Loads the stored addresses of the profile's owner and the cities for the language, and creates,
 * edits and deletes addresses. The loaded list goes into a profile record, whose held copy is what
 * is shown. A change goes through perform: it is sent, and once done it is worked into the held
 * list, so no new load is needed. If it is unclear whether a change arrived, the stored list is
 * read again to find out.
 */
import { mapStockCities } from '../catalogue/stock';
import {
  createCustomerAddress,
  deleteCustomerAddress,
  fetchContactAddresses,
  type SavedAddress,
  updateCustomerAddress,
} from '../foundation/calls/customerManagement';
import { fetchDeliveryLocations } from '../foundation/calls/deliveryContent';
import { isNationalAddress } from '../foundation/helpers/addresses';
import { carryOut } from '../foundation/requests/carryOut';
import { createOnce } from '../foundation/requests/createOnce';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  buildContactAddressBody,
  isStoredAs,
  mapProfileAddress,
  mergeAddress,
} from './profileAddresses';
import { getProfileOwner } from './profileOwner';
import type { ProfileAddressForm } from './profileRecords';
import { useProfileRecord } from './useProfileRecord';

type Addresses = readonly SavedAddress[];

/**
 * Stands in when the answer names no contacts: a customer without addresses has an empty list, not
 * a failure.
 */
const NONE: Addresses = [];

/**
 * Serves the first load and also the checks after a change, which need the list as it is stored
 * now and not the held one.
 */
async function fetchAddresses(ssoid: string): Promise<Addresses> {
  // Nobody's addresses aren't an empty list.
  if (!ssoid) return raise();
  const { contactMedium = NONE } = await requireAnswer(fetchContactAddresses({ ssoid }));
  return contactMedium;
}

/** The stored addresses of whose profile is shown, and their changes. */
export function useProfileAddresses({ language }: { language: string }) {
  const { session } = useSession();
  const { SSOId: ownerId } = getProfileOwner(session);

  // As long as nobody is signed in there is no selection, and so no owner whose addresses could be
  // asked for.
  const load = useSelectionLoad(session.isUserAuthenticated ? ownerId : undefined, () =>
    fetchAddresses(ownerId),
  );
  // Depends on the language alone, so another owner doesn't load the cities again.
  const cities = useSelectionLoad(language, async () =>
    mapStockCities((await requireAnswer(fetchDeliveryLocations(language))).deliveryLocation),
  );

  const record = useProfileRecord(ownerId, load.result);
  const { held: addresses, perform } = record;

  // getInfo is true as soon as one of the two loads has the status: if the addresses are there but
  // the cities failed, hasError.getInfo is true. The changes have marks of their own from the
  // record.
  const isAny = (status: RequestStatusEnum) => ({
    getInfo: [load.status, cities.status].includes(status),
    ...record.isAny(status),
  });

  return {
    addresses: addresses
      ?.filter((address) => !isNationalAddress(address))
      .map((address) => mapProfileAddress(address)),
    nationalAddresses: addresses
      ?.filter(isNationalAddress)
      .map((address) => mapProfileAddress(address, false)),
    cities: cities.result,
    loading: isAny(RequestStatusEnum.InProgress),
    hasError: isAny(RequestStatusEnum.Error),
    // Both are loaded again, even if only one of them failed.
    handleTryAgain() {
      load.reload();
      cities.reload();
    },

    handleCreateAddress(form: ProfileAddressForm, onSuccess?: () => void, onError?: () => void) {
      const contactMedium = buildContactAddressBody(form);
      // A new address has no id until the answer brings one. Before that it can be recognised only
      // by its content, which is why the content is part of the id of the request and is compared
      // with the stored addresses.
      return perform(
        'create',
        () =>
          createOnce({
            id: `address/${ownerId}/${JSON.stringify(contactMedium)}`,
            send: () => createCustomerAddress({ id: ownerId, contactMedium }),
            // Read afresh, to be set against the addresses held so far: one that is alike and new
            // there is the one just sent.
            list: () => fetchAddresses(ownerId),
            held: record.getHeld(),
            isAlike: (stored) => isStoredAs(stored, contactMedium),
          }),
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
      // Looks in what is held at the time of the call, which may be newer than the last drawing.
      const stored = record.getHeld()?.find((address) => address.id === id);
      // An id that is not held counts as a failed edit, and nothing is sent.
      if (!stored) return record.fail('edit');
      // The stored address goes in as well, so that what the form leaves untouched, such as the
      // place on the map, is kept.
      const contactMedium = buildContactAddressBody(form, stored);
      await perform(
        'edit',
        () =>
          carryOut({
            id: `address/${id}/${JSON.stringify(contactMedium)}`,
            send: () => updateCustomerAddress({ id: ownerId, contactMedium }),
            // The id alone proves nothing, as the address was there before; the edit has arrived
            // only if the content matches too.
            look: async () =>
              (await fetchAddresses(ownerId)).find(
                (address) => address.id === id && isStoredAs(address, contactMedium),
              ),
          }),
        (list) => mergeAddress(list, contactMedium),
        onSuccess,
        () => onError?.(id),
      );
    },

    handleDeleteAddress: (id: string, onSuccess?: () => void, onError?: () => void) =>
      perform(
        'delete',
        () =>
          carryOut({
            id: `address/${id}/gone`,
            send: () => deleteCustomerAddress(id),
            // True when no stored address has the id any more, which also holds for an empty list.
            // A false becomes undefined, since look gives undefined for a change that isn't found.
            look: async () =>
              (await fetchAddresses(ownerId)).every((address) => address.id !== id) || undefined,
          }),
        (list) => list.filter((address) => address.id !== id),
        onSuccess,
        onError,
      ),

    handleResetError: record.resetErrors,
  };
}
