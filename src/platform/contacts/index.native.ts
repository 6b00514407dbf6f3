import { Contact, ContactField, requestPermissionsAsync } from 'expo-contacts';
import { PermissionsAndroid, Platform } from 'react-native';
import { type AccessRationale, type DeviceContact } from './contacts';

export { type DeviceContact } from './contacts';

/** Whether the app may read the contacts. An iPhone asks by itself once they are read. */
export async function requestContactsAccess(rationale: AccessRationale): Promise<boolean> {
  if (Platform.OS !== 'android') return true;
  const { PERMISSIONS, RESULTS, request } = PermissionsAndroid;
  return (await request(PERMISSIONS.READ_CONTACTS, rationale)) === RESULTS.GRANTED;
}

/** All contacts of the phone; fails when they can't be read. */
export async function readContacts(): Promise<DeviceContact[]> {
  const { granted } = await requestPermissionsAsync();
  if (!granted) throw new Error('The contacts may not be read');
  const contacts = await Contact.getAllDetails([
    ContactField.GIVEN_NAME,
    ContactField.MIDDLE_NAME,
    ContactField.FAMILY_NAME,
    ContactField.PHONES,
  ]);
  return contacts.map(({ id, givenName, middleName, familyName, phones }) => ({
    id,
    givenName,
    middleName,
    familyName,
    phoneNumbers: phones.map(({ number }) => number ?? ''),
  }));
}
