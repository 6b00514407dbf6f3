import { type Translate } from 'tavro_library';
import { showAlert } from '../../../platform/alert';
import { readContacts, requestContactsAccess } from '../../../platform/contacts';
import { mapAndSortContacts, type PhoneContact } from './phoneContacts';

/** Asks for the phone's contacts, and gives none where they can't be had. */
export async function askContactAccessPermission(t: Translate): Promise<PhoneContact[]> {
  try {
    const isGranted = await requestContactsAccess({
      title: t('permissions.contacts.title'),
      message: t('permissions.contacts.message'),
      buttonPositive: t('permissions.contacts.buttonAccept'),
    });
    if (isGranted) return mapAndSortContacts(await readContacts());
    showAlert(t('permissions.contacts.denied'));
  } catch {
    // The field takes a typed number too.
  }
  return [];
}
