import type { CustomerContact } from '../foundation/calls/customerManagement';
import { getConfigs } from '../foundation/configuration/configs';
import {
  CONTACT_MEDIUM_DETAIL_FIELDS,
  PROFILE_DETAIL_FIELD_DESCRIPTORS,
  PROFILE_DETAIL_FIELD_ORDER,
  ProfileDetailFieldEnum,
} from '../foundation/values/internal/profileDetails';
import type { ProfileCategoryContent } from './profileRecords';

const { ALIAS, BIRTHDATE, CONTRACT, ACTIVATION_CODE } = ProfileDetailFieldEnum;

/** The name of a line is changed by an order, the other details with the customer's record. */
export const isProfileBasketField = (field: string) => field === ALIAS;

/** The back end writes birth dates either way round; "15/03/1990" becomes "1990-03-15". */
function toYearFirst(date: string): string {
  const parts = [date.split('-'), date.split('/')].find(({ length }) => length === 3);
  return parts && parts[0]?.length !== 4 ? parts.reverse().join('-') : date;
}

const inContactMedium: readonly string[] = CONTACT_MEDIUM_DETAIL_FIELDS;

export function readContactDetail(contact: CustomerContact, field: string): string {
  const values: Record<string, unknown> = {
    ...(inContactMedium.includes(field) ? contact.contactMedium?.characteristic : contact),
  };
  const text = String(values[field] ?? '');
  return field === BIRTHDATE ? toYearFirst(text) : text;
}

/** The contact with another value for a detail; nothing where it has no room for that detail. */
export function changeContactDetail(
  contact: CustomerContact,
  field: string,
  value: string,
): CustomerContact | undefined {
  if (!inContactMedium.includes(field)) return { ...contact, [field]: value };
  const { contactMedium } = contact;
  return (
    contactMedium?.characteristic && {
      ...contact,
      contactMedium: {
        ...contactMedium,
        characteristic: { ...contactMedium.characteristic, [field]: value },
      },
    }
  );
}

const buildEntry = (
  field: ProfileDetailFieldEnum,
  more: Partial<ProfileCategoryContent> = {},
): ProfileCategoryContent => {
  const {
    titleKey,
    contentType,
    isEditable,
    descriptionKey = '',
  } = PROFILE_DETAIL_FIELD_DESCRIPTORS[field];
  return {
    id: field,
    title: titleKey,
    type: contentType,
    isEditable,
    text: descriptionKey,
    ...more,
  };
};

/** What is known of a line and its owner, in the order in which the profile shows it. */
export const buildProfileDetailsContent = ({
  contact,
  alias,
  activationCode,
  contract,
}: {
  contact: CustomerContact;
  /** Empty while the account itself is in view. */
  alias: string;
  activationCode?: string | undefined;
  /** A PDF in Base64. */
  contract?: string | undefined;
}): ProfileCategoryContent[] => [
  ...(alias ? [buildEntry(ALIAS, { text: alias })] : []),
  ...PROFILE_DETAIL_FIELD_ORDER.flatMap((field) => {
    if (field !== CONTRACT) return buildEntry(field, { text: readContactDetail(contact, field) });
    return contract ? buildEntry(field, { data: contract, isDocument: true }) : [];
  }),
  ...(activationCode
    ? [
        buildEntry(ACTIVATION_CODE, {
          text: getConfigs().translate(
            PROFILE_DETAIL_FIELD_DESCRIPTORS[ACTIVATION_CODE].descriptionKey ?? '',
          ),
          data: activationCode,
          isActivationCode: true,
        }),
      ]
    : []),
];
