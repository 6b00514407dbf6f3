/*
 * Tests the contact field from its pure helpers, through the hook's status, up to the whole field
 * on a screen. The tests of the whole field set the address book before they render `Screen`, then
 * let time pass so that it has been read. Timers are faked for all tests, so nothing that waits
 * moves on without `letTimePass`.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setAddressBook } from '../../../platform/contacts';
import { InputStatus } from '../Controls/Input/inputLook';
import { ContactsAutoComplete } from './ContactsAutoComplete';
import { drawSearchValue, mapAndSortContacts, searchContacts } from './phoneContacts';
import { useDeviceContactsLogic } from './useDeviceContactsLogic';

jest.useFakeTimers();
/**
 * The async form also lets promises settle between timers, and `act` applies the state they set.
 */
const letTimePass = () => act(() => jest.advanceTimersByTimeAsync(500));

/**
 * Contact 2 has one number in two spellings and an empty one, 3 has no Latin name, 4 begins with
 * an empty number, and 5 wraps its number in invisible direction marks.
 */
const CONTACTS = [
  { id: '1', givenName: 'noura', familyName: 'Al Harbi', phoneNumbers: ['+966 50 000 0001'] },
  { id: '2', givenName: 'Layan', phoneNumbers: ['050 000 0007', '0500000007', ''] },
  { id: '3', givenName: 'ليان', phoneNumbers: ['0500000008'] },
  { id: '4', givenName: 'Maha', phoneNumbers: ['', '0500000009'] },
  { id: '5', givenName: 'Faisal', phoneNumbers: ['\u202a050-000-0010\u202c'] },
];

const translator = (key: string) => key;

// Contacts 3 and 4 are left out. The id `2-0` carries the place of the number in its contact, and
// the second spelling of that number is dropped. Numbers keep their spelling, even the invisible
// marks.
test('lists the numbers of contacts that can be read in Latin letters, by given name', () => {
  expect(mapAndSortContacts(CONTACTS)).toEqual([
    { id: '5', alias: 'Faisal', msisdn: '\u202a050-000-0010\u202c', isAccount: false },
    { id: '2-0', alias: 'Layan', msisdn: '050 000 0007', isAccount: false },
    { id: '1', alias: 'noura Al Harbi', msisdn: '+966 50 000 0001', isAccount: false },
  ]);
});

// Case and blanks don't count, so `ALH` finds "Al Harbi". Dashes do: `050-000-0010` has no five
// zeros in a row. A search without a match gives the whole list back.
test.each([
  ['ALH', ['1']],
  ['000 00', ['2-0', '1']],
  ['nobody', ['5', '2-0', '1']],
])('a search for %s finds %p', (text, ids) => {
  const all = mapAndSortContacts(CONTACTS);
  expect(searchContacts(all, text).map(({ id }) => id)).toEqual(ids);
});

// A number is judged as it is written: the last one has the digits of the first, and fails for its
// dashes.
test.each([
  ['0512345678', InputStatus.Valid],
  ['00966512345678', InputStatus.Valid],
  ['447700900123', InputStatus.Invalid],
  ['051-234-5678', InputStatus.Invalid],
])('the status of a chosen %s is %s', async (msisdn, status) => {
  const { result } = renderHook(() => useDeviceContactsLogic({ translator }));
  await letTimePass();
  act(() => result.current.handleContactSelection({ id: msisdn, msisdn, isAccount: false }));
  expect(result.current.inputStatus).toBe(status);
});

// The number stays whole and the name gives way: at a word's end where it can, within the word
// where the first one is already too long. Larger type leaves less room.
test.each([
  ['Faisal Al Otaibi', '966511111111', 'Faisal Al Otaibi'],
  ['Faisal Al Otaibi', '966511111111', 'Faisal…', 1.33],
  ['Abdulrahman Mohammed Al Otaibi', '966511111111', 'Abdulrahman…'],
  ['Abdulrahman', '+966 51 111 1111', 'Abdulra…'],
  ['Grandmother’sTablet', '966511111111', 'Grandmother’sTa…'],
])('beside %s there is room for %s', (alias, msisdn, name, fontScale = 1) => {
  const contact = { id: '1', alias, msisdn, isAccount: false };
  const draw = (text: string) => drawSearchValue(text, contact, translator, fontScale);
  expect(draw(`${alias} ${msisdn}`)).toBe(`${name} \u200e${msisdn}`);
  // A text without the number is left alone, so a name isn't cut while it is being typed.
  expect(draw(alias)).toBe(alias);
});

/**
 * Shows the chosen number beside the field, because the field keeps the spelling of the contact
 * while the selection holds the converted number.
 */
function Screen() {
  const { contacts, handleContactSelection, ...picker } = useDeviceContactsLogic({ translator });
  return (
    <>
      <ContactsAutoComplete
        {...picker}
        contacts={contacts.filtered}
        onContactSelection={handleContactSelection}
        isContactLoading={false}
        isSearchValueFromAccount={false}
        indicative="966"
      />
      <Text testID="number">{picker.selectedContact?.msisdn}</Text>
    </>
  );
}

const field = () => screen.getByLabelText('topUp.recharge.input.label');
const openList = () => fireEvent(field(), 'pressIn');
const number = () => screen.getByTestId('number');

test('a contact is picked from the list; its number gets the calling code', async () => {
  await setAddressBook({ contacts: CONTACTS });
  render(<Screen />);
  await letTimePass();
  openList();
  fireEvent.press(screen.getByRole('button', { name: /Faisal/ }));
  await letTimePass();
  expect(field()).toHaveProp('value', 'Faisal \u200e\u202a050-000-0010\u202c');
  // The marks and dashes go, and the leading 0 gives way to the calling code: 0500000010 becomes
  // 966500000010.
  expect(number()).toHaveTextContent('966500000010');

  fireEvent.press(screen.getByRole('button', { name: 'accessibility.clear' }));
  expect(field()).toHaveProp('value', '');
});

test('a text left in the field is taken as a number, once it is left', async () => {
  await setAddressBook({ contacts: [], isRefused: true });
  render(<Screen />);
  await letTimePass();
  fireEvent(field(), 'focus');
  // Typing holds the selection back; otherwise `05` would be taken as a number at once.
  fireEvent.changeText(field(), '05');
  fireEvent.changeText(field(), '0512345678');
  expect(number()).toHaveTextContent('');
  // Leaving the field ends the typing, so its text is now selected as a number, while the field
  // still shows it as typed.
  fireEvent(field(), 'blur');
  expect(number()).toHaveTextContent('966512345678');
  expect(field()).toHaveProp('value', '0512345678');
});
