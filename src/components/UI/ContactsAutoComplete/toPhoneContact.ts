import type { SelectedContact } from 'tavro_library';
import type { PhoneContact } from './phoneContacts';

/** The chosen number as the contacts picker shows it. */
export const toPhoneContact = (contact?: SelectedContact): PhoneContact | undefined =>
  contact && { ...contact, id: contact.id ?? '', isAccount: contact.isAccount ?? false };
