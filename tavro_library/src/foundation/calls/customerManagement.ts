import {
  hasId,
  isDone,
  isListOf,
  isOptional,
  isRecord,
  isValue,
  orNoContent,
} from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { requireAnswer } from '../requests/requireAnswer';
import { httpDelete, httpGet, httpPatch, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import { OtpTypeEnum } from '../values/oneTimeCodes';
import { MediumTypeEnum } from '../values/profile';
import { generateUserOtp } from './user';

const customerUrl = (path: string, query?: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.CustomerManagement, path, query });

/** Says of whom a contact medium is registered or taken off. */
enum ContactTypeEnum {
  SUBSCRIBER_CONTACT = 'Subscriber Contact',
}

/** A channel by which the customer can be written to. */
export interface ContactPreference {
  mediumType: `${MediumTypeEnum}`;
  enabled?: boolean;
  /** Its place among the others, from 1. */
  priority?: number;
  /** The number, address or account that it is registered under. */
  identifier?: string;
  isConnected?: boolean;
}

/** What is known of a customer. It is sent back whole, so it keeps what isn't named here too. */
export interface CustomerContact {
  id?: string;
  customerId?: string;
  firstName?: string;
  lastName?: string;
  /** Someone with the type "Registered Contact" is registered. */
  contactType?: string;
  /** Of the line's owner. */
  name?: string;
  birthDate?: string;
  contactMedium?: {
    characteristic?: { emailAddress?: string; phoneNumber1?: string };
    preferences?: ContactPreference[];
  };
}

export const fetchContact = (ssoId: string) =>
  httpGet<CustomerContact>(customerUrl(`contact/${encodeSegment(ssoId)}`), {
    answer: isRecord({
      contactMedium: isOptional(
        isRecord({
          characteristic: isOptional(isRecord()),
          preferences: isOptional(isListOf()),
        }),
      ),
    }),
  });

export const updateContact = (payload: CustomerContact) =>
  httpPatch(customerUrl('contact'), payload, { answer: isDone });

const isRegistered = isRecord({ status: (status) => status === 'Success' });

export const unregisterContact = (type: `${MediumTypeEnum}`) =>
  httpPatch<{ status: 'Success' }>(
    customerUrl('contact/unregister', buildQuery({ type })),
    { contactType: ContactTypeEnum.SUBSCRIBER_CONTACT },
    { answer: isRegistered },
  );

/** The channels in the customer's order, which says where a new one stands. */
type ChannelOrder = readonly { type: `${MediumTypeEnum}` }[];

const registerContact = (
  type: MediumTypeEnum,
  channels: ChannelOrder,
  proof: object = {},
  query: Record<string, string> = {},
) =>
  httpPatch<{ status: 'Success' }>(
    customerUrl('contact/registration', buildQuery({ type, ...query })),
    {
      ...proof,
      contactType: ContactTypeEnum.SUBSCRIBER_CONTACT,
      contactMedium: {
        preferences: [{ priority: channels.findIndex((channel) => channel.type === type) + 1 }],
      },
    },
    { answer: isRegistered },
  );

/** Needs the code that was sent to the address. */
export const registerEmailContact = (
  otp: string,
  otpTransactionId: string,
  channels: ChannelOrder,
) => registerContact(MediumTypeEnum.EMAIL, channels, { otp, otpTransactionId });

export const registerWhatsappContact = (preferedLanguage: string, channels: ChannelOrder) =>
  registerContact(MediumTypeEnum.WHATSAPP, channels, { preferedLanguage });

/** Needs what the social network has given for its user's yes, and the verifier that asked for it. */
export const registerTwitterContact = (
  code: string,
  redirectUri: string,
  codeVerifier: string,
  channels: ChannelOrder,
) => registerContact(MediumTypeEnum.TWITTER, channels, {}, { codeVerifier, redirectUri, code });

/** Sends the code that proves an address. Rejects when it could not be sent. */
export const generateEmailOtp = ({ email, language }: { email: string; language: string }) =>
  requireAnswer(
    generateUserOtp({
      action: 'generate',
      email,
      preferredLng: language,
      templateType: 'EMAIL',
      templateId: 'T1032',
      otpType: OtpTypeEnum.AUTH,
      content: {},
    }),
  );

/** An address that a customer has stored. */
export interface SavedAddress {
  id: string;
  preferred?: boolean;
  characteristic: {
    /** Its name. */
    description?: string;
    street1?: string;
    city?: string;
    postCode?: string;
    /** The district. */
    stateOrProvince?: string;
    country?: string;
    latitude?: string;
    longitude?: string;
    locationId?: string;
    cityCode?: string;
  };
}

interface ContactAddressList {
  contactMedium?: SavedAddress[];
}

export const fetchContactAddresses = ({
  ssoid,
  preferred,
}: {
  ssoid: string;
  preferred?: string;
}) =>
  httpGet<ContactAddressList>(
    customerUrl(
      `contact/${encodeSegment(ssoid)}/address`,
      buildQuery({ preferred: preferred || undefined }),
    ),
    {
      answer: isRecord({
        contactMedium: isOptional(isListOf(isRecord({ id: isValue, characteristic: isRecord() }))),
      }),
    },
  );

/** The id is that of the customer; the address has its own. */
export const updateCustomerAddress = (payload: { id: string; contactMedium: SavedAddress }) =>
  httpPatch(customerUrl('address'), payload, { answer: isDone });

/** An address gets its id from the server. */
export type NewAddress = Omit<SavedAddress, 'id'>;

export const createCustomerAddress = (payload: { id: string; contactMedium: NewAddress }) =>
  httpPost<{ id: string }>(customerUrl('address'), payload, { answer: hasId });

export const deleteCustomerAddress = (addressId: string) =>
  httpDelete(customerUrl(`address/${encodeSegment(addressId)}`), { answer: isDone });

export const validateTelcoCustomer = ({
  phoneNumber,
  nationalId,
}: {
  phoneNumber: string;
  nationalId: string;
}) =>
  httpGet(
    customerUrl('customer/validation', buildQuery({ phoneNumber, nationalId, type: 'telcoOrder' })),
    { answer: isDone },
  );

/**
 * Whether a number can be brought along from another operator. The `referenceError` of a refusal says
 * why not; without an operator nobody checks that it is with that one.
 */
export const validateMnpCustomer = ({
  msisdn,
  operatorId,
}: {
  msisdn: string;
  operatorId?: string;
}) =>
  httpGet(
    customerUrl(
      'customer/validate',
      buildQuery({ msisdn, type: 'mnp', operatorId: operatorId || undefined }),
    ),
    { answer: isDone },
  );

export const fetchCustomerContactDetails = (ssoId: string) =>
  httpGet<{ contact?: { characteristic?: { name: string; value?: string }[] }[] }>(
    customerUrl('customer/contacts', buildQuery({ ssoId, type: 'contactDetails' })),
    { answer: isRecord({ contact: isOptional(isListOf()) }) },
  );

/** Answers 404 when the number is no customer's. */
export const fetchCustomerByPhoneNumber = (phoneNumber: string) =>
  httpGet(customerUrl('customer', buildQuery({ phoneNumber1: phoneNumber })), {
    answer: isRecord(),
  });

/** An account, or with a number one of its lines, as the care portal finds it. */
export interface CustomerThreeSixtyEntry {
  accountId: string;
  msisdn?: string;
  /** Of the account. */
  status?: string;
  [field: string]: unknown;
}

/** Searches the customers by whatever the portal knows of them. */
export const fetchCustomerThreeSixty = ({
  searchParams,
  includeArchived,
}: {
  searchParams: Record<string, string>;
  includeArchived?: string;
}) =>
  httpGet<CustomerThreeSixtyEntry[]>(
    customerUrl('customerthreesixty', buildQuery({ ...searchParams, includeArchived })),
    { answer: isListOf(isRecord({ accountId: isValue })) },
  );

/** The code with which a line invites friends. */
export const fetchReferralByMsisdn = ({ msisdn }: { msisdn: string }) =>
  httpGet<{ referralCode: string }>(customerUrl(`referral/${encodeSegment(msisdn)}`), {
    answer: isRecord({ referralCode: isValue }),
  });

/** A friend who was invited, and what both get for it. */
export interface ServerReferral {
  generationDate?: string;
  phoneNumber?: string;
  status?: string;
  rewards?: { '@type': 'referee' | 'referrer'; id?: string; message?: string }[];
}

export const fetchReferralDetails = ({
  msisdn,
  language,
  accountId,
}: {
  msisdn: string;
  /** In capitals. */
  language: string;
  accountId?: string;
}) =>
  httpGet<ServerReferral[] | undefined>(
    customerUrl('referral', buildQuery({ phoneNumber: msisdn, language, accountId })),
    { answer: orNoContent(isListOf(isRecord({ rewards: isOptional(isListOf()) }))) },
  );

/** Whether an identity document holds a number; a refusal when it doesn't. */
export const fetchCustomerMsisdnValidation = ({
  idNumber,
  idNumberType,
  nationalityIsoCode,
  phoneNumberIndicative = '',
  phoneNumber,
}: {
  idNumber: string;
  idNumberType: string;
  nationalityIsoCode?: string;
  phoneNumberIndicative?: string;
  phoneNumber: string;
}) =>
  httpGet(
    customerUrl(
      `customer/${encodeSegment(phoneNumberIndicative + phoneNumber)}/validate`,
      buildQuery({
        type: 'validateMsisdn',
        id: idNumber,
        idType: idNumberType,
        nationality: nationalityIsoCode || undefined,
      }),
    ),
    { answer: isRecord() },
  );

export interface NationalAddress {
  additionalNumber?: string | number;
  buildingNumber?: string | number;
  city?: string | number;
  district?: string;
  postCode?: string | number;
  streetName?: string;
}

/** The address that the national register keeps for a person. */
export const fetchNationalAddress = (person: {
  id: string;
  idType: 'NATIONAL_ID' | 'IQAMA';
  /** "05-03-1990" */
  birthDate: string;
  language: 'A' | 'E';
}) =>
  httpGet<{ address: NationalAddress[] }>(customerUrl('address', buildQuery(person)), {
    answer: isRecord({ address: isListOf() }),
  });
