import {
  getRechargeSearchValueFromContact,
  isValidMobileNumber,
  numberCleanup,
  type Translate,
} from 'tavro_library';
import { type DeviceContact } from '../../../platform/contacts';
import { InputStatus } from '../Controls/Input/inputLook';
import { cleanPhoneNumber } from '../Controls/PhoneNumberInput/phoneNumbers';
import { ROOM_FOR_LARGER_LETTERS } from '../Controls/TextEntry/TextEntry';

/** A number to choose: of a device contact, of the user's own account, or as typed. */
export interface PhoneContact {
  id: string;
  /** The name shown. */
  alias?: string | undefined;
  msisdn?: string | undefined;
  /** The number as it was before it got its calling code. */
  selectedMsisdn?: string | undefined;
  /** Stands for the whole account instead of a line. */
  isAccount: boolean;
  /** The number is an active line of Tavro. */
  isTavro?: boolean | undefined;
  isRecent?: boolean | undefined;
  isFavourite?: boolean | undefined;
}

/** The device's contacts on one screen. */
export interface ContactLists {
  all: PhoneContact[];
  /** What the open list shows. */
  filtered: PhoneContact[];
}

const withoutBlanks = (text: string) => text.replace(/\s/g, '');

const compare = (one: string, other: string) => (one < other ? -1 : Number(one > other));

/** One entry for each number of the contacts whose given name begins with a Latin letter. */
export const mapAndSortContacts = (contacts: readonly DeviceContact[]): PhoneContact[] =>
  contacts
    .filter(({ givenName, phoneNumbers }) => /^[a-z]/i.test(givenName ?? '') && phoneNumbers[0])
    .sort((one, other) =>
      compare((one.givenName ?? '').toLowerCase(), (other.givenName ?? '').toLowerCase()),
    )
    .flatMap(({ id, givenName, middleName, familyName, phoneNumbers }) => {
      const alias = [givenName, middleName, familyName].filter(Boolean).join(' ');
      const known = new Set(['']);
      return phoneNumbers.flatMap((msisdn, position) => {
        const compact = withoutBlanks(msisdn);
        if (known.has(compact)) return [];
        known.add(compact);
        const ownId = phoneNumbers.length > 1 ? `${id}-${position}` : id;
        return [{ id: ownId, alias, msisdn, isAccount: false }];
      });
    });

/** The contacts whose name or number holds the text; all of them when none does. */
export function searchContacts(contacts: PhoneContact[], text: string): PhoneContact[] {
  const name = withoutBlanks(text).toLowerCase();
  const found = contacts.filter(
    ({ alias = '', msisdn = '' }) =>
      withoutBlanks(alias).toLowerCase().includes(name) || msisdn.includes(text),
  );
  return found.length > 0 ? found : contacts;
}

/** What the list shows for the text in the field. */
export const filterContacts = (
  all: PhoneContact[],
  text: string | null | undefined,
): ContactLists => ({
  all,
  filtered: text ? searchContacts(all, text) : all,
});

/** The contact with its number as international digits; what is no number stays as it was. */
export function addIndicative(contact: PhoneContact, numberIndicative: string): PhoneContact {
  const { msisdn = '' } = contact;
  const digits = numberCleanup({ msisdn: cleanPhoneNumber(msisdn), numberIndicative });
  return {
    ...contact,
    msisdn: isValidMobileNumber(digits, false) ? digits : msisdn,
    selectedMsisdn: msisdn,
  };
}

/** What a contact is called where only one text fits. */
export function getContactLabel(contact: PhoneContact, t: Translate): string {
  if (contact.isAccount) return t('accountsList.account');
  return contact.alias || contact.msisdn || '';
}

/** Whether the text in the field is how the user's own entry is shown. */
export const isSearchValueFromAccount = (text: string, account: PhoneContact, t: Translate) =>
  text === getRechargeSearchValueFromContact(account, t);

/**
 * The field has room for 16 letters beside twelve digits, and for two fewer with each more. Larger
 * ones take their room from the name, for it is the number that gets the money.
 */
function countLetters({ length }: string, fontScale: number) {
  const growth = Math.min(Math.max(fontScale, 1), ROOM_FOR_LARGER_LETTERS);
  const letters = Math.min(16, 40 - 2 * length);
  return Math.max(Math.floor((letters + length) / growth) - length, 1);
}

/** The words of a name that fit, or what fits of its only one. */
function shorten(name: string, most: number) {
  if (name.length <= most) return name;
  const words = name.slice(0, most).split(' ');
  const whole = words.length > 1 ? words.slice(0, -1).join(' ') : name.slice(0, most - 1);
  return `${whole}…`;
}

/** Beside an Arabic name the parts of a number would stand in reverse. */
const LEFT_TO_RIGHT = '\u200e';

/** How the field draws its text: of the chosen contact's name, if it is long, the beginning. */
export function drawSearchValue(
  text: string,
  contact: PhoneContact | undefined,
  t: Translate,
  fontScale: number,
) {
  if (!contact?.alias || contact.isAccount) return text;
  if (text !== getRechargeSearchValueFromContact(contact, t)) return text;
  const number = text.slice(contact.alias.length + 1);
  return `${shorten(contact.alias, countLetters(number, fontScale))} ${LEFT_TO_RIGHT}${number}`;
}

interface TavroNumberField {
  /** The field falls back to a number of the user's own. */
  canContactBeFromAccount?: boolean;
  selectedContact: PhoneContact | undefined;
  /** The number is being checked. */
  isLoading: boolean;
  t: Translate;
  searchValue: string;
  isSearchFromAccount: boolean;
}

/** The status of a field that takes active lines of Tavro only. */
export function isInputValid({
  canContactBeFromAccount = true,
  selectedContact,
  isLoading,
  t,
  searchValue,
  isSearchFromAccount,
}: TavroNumberField): InputStatus {
  if (!searchValue || isLoading) return InputStatus.Initial;
  if (!selectedContact?.isTavro)
    return canContactBeFromAccount ? InputStatus.Invalid : InputStatus.Initial;
  return isSearchFromAccount || isSearchValueFromAccount(searchValue, selectedContact, t)
    ? InputStatus.Complete
    : InputStatus.Initial;
}
