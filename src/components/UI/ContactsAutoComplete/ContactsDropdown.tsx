/*
 * Fills the generic `Dropdown` with contact rows and reports which one was pressed. `Dropdown`
 * decides how many rows are drawn and whether a row has others after it, which here becomes the
 * line below it.
 */
import { StyleSheet, View } from 'react-native';
import { scale } from '../../../theme';
import { Dropdown } from '../Controls/AutoComplete/Dropdown';
import { ContactItem } from './ContactItem';
import { type PhoneContact } from './phoneContacts';

interface ContactsDropdownProps {
  backgroundColor?: string | undefined;
  contacts: PhoneContact[];
  /**
   * Matched by `id` alone. While it is undefined no row is marked, since the `id` of a contact is
   * a string.
   */
  selectedContact: PhoneContact | undefined;
  onClose: () => void;
  onContactSelection: (contact: PhoneContact) => void;
}

/** The list of contacts below the field. */
export const ContactsDropdown = ({
  backgroundColor,
  contacts,
  selectedContact,
  onClose,
  onContactSelection,
}: ContactsDropdownProps) => (
  <Dropdown
    backgroundColor={backgroundColor}
    dropdownOptions={contacts}
    renderItem={(contact, isNotLast) => (
      <View style={styles.itemContainer}>
        <ContactItem
          contact={contact}
          isSelected={contact.id === selectedContact?.id}
          showBorderBottom={isNotLast}
          onPressContact={() => {
            // The choice is reported first, so the parent has it by the time it is told to close.
            onContactSelection(contact);
            onClose();
          }}
        />
      </View>
    )}
  />
);

const styles = StyleSheet.create({ itemContainer: { paddingStart: scale(12) } });
