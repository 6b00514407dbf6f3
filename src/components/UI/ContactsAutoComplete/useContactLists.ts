import { useEffect, useEffectEvent, useState } from 'react';
import type { Translate } from 'tavro_library';
import { askContactAccessPermission } from './askContactAccessPermission';
import { filterContacts, type ContactLists } from './phoneContacts';

/** The phone's contacts, which a screen asks for once, and a search among them. */
export function useContactLists(t: Translate) {
  const [contacts, setContacts] = useState<ContactLists>({ all: [], filtered: [] });
  const ask = useEffectEvent(() =>
    askContactAccessPermission(t).then((all) => setContacts({ all, filtered: all })),
  );
  useEffect(() => void ask(), []);
  return {
    contacts,
    searchFor: (text: string) => setContacts(({ all }) => filterContacts(all, text)),
  };
}
