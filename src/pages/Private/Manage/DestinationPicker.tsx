/*
 * Lets the user search for or type the number a line should move to, and confirms it through the
 * request. The contacts hook holds the search text, the selection and its status; the picker can
 * be confirmed only when these yield a valid number.
 */
import type { useManageAccountLogic } from 'tavro_library';
import { ContactsAutoComplete } from '../../../components/UI/ContactsAutoComplete/ContactsAutoComplete';
import { useDeviceContactsLogic } from '../../../components/UI/ContactsAutoComplete/useDeviceContactsLogic';
import { InputStatus } from '../../../components/UI/Controls/Input/inputLook';
import { SAUDI_CODE } from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { useTranslation } from '../../../texts';
import { PickerModal } from './PickerModal';

interface DestinationPickerProps {
  /**
   * NonNullable, as the hook has no request while no number is asked for; the caller mounts the
   * picker only when there is one.
   */
  request: NonNullable<ReturnType<typeof useManageAccountLogic>['requestNumberPicker']>;
}

/** Asks for a number of the account that a line moves to. */
export function DestinationPicker({ request }: DestinationPickerProps) {
  const { t } = useTranslation();
  // A destination already stored in the request is handed to the hook as the earlier number.
  const contacts = useDeviceContactsLogic({
    translator: t,
    indicative: SAUDI_CODE,
    earlierNumber: request.destinationNumber,
  });
  const { inputStatus, selectedContact } = contacts;
  // Needs both a valid status and a selected contact. A contact left over from before an invalid
  // entry isn't enough, and without a number onConfirm stays undefined.
  const chosenNumber = inputStatus === InputStatus.Valid ? selectedContact?.msisdn : undefined;
  return (
    <PickerModal
      request={request}
      onBack={request.onClose}
      onConfirm={chosenNumber ? () => request.onChoose(request.msisdn, chosenNumber) : undefined}
    >
      <ContactsAutoComplete
        contacts={contacts.contacts.filtered}
        onContactSelection={contacts.handleContactSelection}
        onSearchValueChange={contacts.onSearchValueChange}
        searchValue={contacts.searchValue}
        selectedContact={selectedContact}
        inputStatus={inputStatus}
        isAutoCompleteOpen={contacts.isAutoCompleteOpen}
        setAutoCompleteOpen={contacts.setAutoCompleteOpen}
        isContactLoading={false}
        isSearchValueFromAccount={false}
        canContactBeFromAccount={false}
        indicative={SAUDI_CODE}
      />
    </PickerModal>
  );
}
