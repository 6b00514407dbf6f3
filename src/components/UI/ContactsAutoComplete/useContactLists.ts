import { useEffect, useEffectEvent, useState } from 'react';
import type { Translate } from 'tavro_library';
import { askContactAccessPermission } from './askContactAccessPermission';
import { filterContacts, type ContactLists } from './phoneContacts';

/** The phone's contacts, which a screen asks for once, and a search among them. */
export function useContactLists(t: Translate) {
  const [contacts, setContacts] = useState<ContactLists>({ all: [], filtered: [] });
  const [mayAsk, setMayAsk] = useState(true);
  const ask = useEffectEvent(() =>
    askContactAccessPermission({
      contacts: contacts.all,
      t,
      permissionRequestControl: mayAsk,
      setPermissionRequestControl: setMayAsk,
      setContacts,
    }),
  );
  useEffect(() => void ask(), []);
  return {
    contacts,
    searchFor: (text: string) => setContacts(({ all }) => filterContacts(all, text)),
  };
}
