import { type Translate } from 'tavro_library';
import { showAlert } from '../../../platform/alert';
import { readContacts, requestContactsAccess } from '../../../platform/contacts';
import { mapAndSortContacts, type ContactLists, type PhoneContact } from './phoneContacts';

interface ContactAccess {
  /** The contacts that the screen has already. */
  contacts: PhoneContact[];
  t: Translate;
  /** Whether the screen may still ask. */
  permissionRequestControl: boolean;
  setPermissionRequestControl: (mayAsk: boolean) => void;
  setContacts: (contacts: ContactLists) => void;
}

/** Reads the phone's contacts for a screen, which asks for them once. */
export async function askContactAccessPermission({
  contacts,
  t,
  permissionRequestControl,
  setPermissionRequestControl,
  setContacts,
}: ContactAccess): Promise<void> {
  if (contacts.length > 0 || !permissionRequestControl) return;
  const isGranted = await requestContactsAccess({
    title: t('permissions.contacts.title'),
    message: t('permissions.contacts.message'),
    buttonPositive: t('permissions.contacts.buttonAccept'),
  }).catch(() => undefined);
  setPermissionRequestControl(false);
  if (isGranted) await loadContacts(setContacts);
  else if (isGranted === false) showAlert(t('permissions.contacts.denied'));
}

async function loadContacts(setContacts: ContactAccess['setContacts']) {
  try {
    const contacts = await readContacts();
    if (contacts.length === 0) return;
    const all = mapAndSortContacts(contacts);
    setContacts({ all, filtered: all });
  } catch {
    setContacts({ all: [], filtered: [] });
  }
}
