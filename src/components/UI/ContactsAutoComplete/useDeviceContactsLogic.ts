/*
 * Holds the text, the chosen contact and the open state of a contacts field, and derives the
 * field's status from them on each render. Text and choice are set together: a choice writes its
 * own text into the field, while typing drops the choice and searches the list. The list itself
 * comes from `useContactLists`.
 */
import { useState } from 'react';
import {
  getRechargeSearchValueFromContact,
  isValidMobileNumber,
  numberCleanup,
  useSession,
  type Translate,
} from 'tavro_library';
import { InputStatus } from '../Controls/Input/inputLook';
import { SAUDI_CODE } from '../Controls/PhoneNumberInput/phoneNumbers';
import type { PhoneContact } from './phoneContacts';
import { useContactLists } from './useContactLists';

interface DeviceContactsOptions {
  /** Starts with the signed-in user's own number. */
  defaultContactSelected?: boolean;
  /** Starts with this one, which is to be corrected. */
  earlierNumber?: string | undefined;
  translator: Translate;
  /** The calling code that numbers must carry. */
  indicative?: string;
  contactSelectionCallback?: ((msisdn: string) => void) | undefined;
  onSearchValueChangeCallback?: (() => void) | undefined;
}

/** Keeps all that the contacts picker shows, for screens that only need a mobile number. */
export function useDeviceContactsLogic({
  defaultContactSelected = false,
  earlierNumber = '',
  translator,
  indicative = SAUDI_CODE,
  contactSelectionCallback,
  onSearchValueChangeCallback,
}: DeviceContactsOptions) {
  const { msisdn } = useSession().session;
  const { contacts, searchFor } = useContactLists(translator);
  const [isAutoCompleteOpen, setAutoCompleteOpen] = useState(false);
  // With `defaultContactSelected` set, `earlierNumber` is ignored. Both states below take this
  // value on the first render only, so a later change of either leaves the field as it is.
  const first = defaultContactSelected ? msisdn : earlierNumber;
  const [searchValue, setSearchValue] = useState(first);
  const [selectedContact, setSelectedContact] = useState<PhoneContact | undefined>(
    first ? { id: first, msisdn: first, isAccount: false } : undefined,
  );

  const getStatus = () => {
    if (!searchValue || isAutoCompleteOpen) return InputStatus.Initial;
    // Judged by the chosen contact's number, because the text may hold a name as well.
    const number = numberCleanup({ msisdn: selectedContact?.msisdn, numberIndicative: indicative });
    // A number that is valid but begins with another calling code is refused too.
    const isNational = isValidMobileNumber(number, false) && number.startsWith(indicative);
    return isNational ? InputStatus.Valid : InputStatus.Invalid;
  };

  return {
    contacts,
    selectedContact,
    searchValue,
    inputStatus: getStatus(),
    isAutoCompleteOpen,
    setAutoCompleteOpen,

    handleContactSelection: (contact?: PhoneContact) => {
      if (!contact) return;
      // The list is not searched again here, so it stays as the last typed text left it.
      setSelectedContact(contact);
      setSearchValue(getRechargeSearchValueFromContact(contact, translator));
      contactSelectionCallback?.(contact.msisdn ?? '');
    },

    onSearchValueChange: (text: string) => {
      // The edited text may no longer describe the contact chosen before.
      setSelectedContact(undefined);
      setSearchValue(text);
      searchFor(text);
      onSearchValueChangeCallback?.();
    },
  };
}
