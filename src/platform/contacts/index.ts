import { getStorageData, setStorageData } from '../storage';
import { type AccessRationale, type DeviceContact } from './contacts';

export { type DeviceContact } from './contacts';

// A browser has no address book, so the page keeps one of its own.
const KEY = 'contacts';

interface AddressBook {
  contacts: DeviceContact[];
  isRefused?: boolean;
}

const SAMPLE: AddressBook = {
  contacts: [
    { id: '1', givenName: 'Noura', familyName: 'Al Harbi', phoneNumbers: ['+966 50 000 0001'] },
    { id: '2', givenName: 'Layan', phoneNumbers: ['0500000007', '+966 50 000 0008'] },
    { id: '3', givenName: 'Faisal', familyName: 'Al Otaibi', phoneNumbers: ['050-000-0010'] },
    { id: '4', givenName: 'Maha', phoneNumbers: ['00966500000099'] },
  ],
};

const getAddressBook = async () => (await getStorageData<AddressBook>(KEY)) ?? SAMPLE;

/** Fills the page's address book, or has its owner refuse it to the app. */
export const setAddressBook = (addressBook: AddressBook): Promise<boolean> =>
  setStorageData(KEY, addressBook);

/** Whether the app may read the contacts. */
export async function requestContactsAccess(_rationale: AccessRationale): Promise<boolean> {
  return !(await getAddressBook()).isRefused;
}

/** All contacts of the address book. */
export const readContacts = async (): Promise<DeviceContact[]> => (await getAddressBook()).contacts;
