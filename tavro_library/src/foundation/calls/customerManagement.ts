import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, httpPatch } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import type { MediumTypeEnum } from '../values/profile';

const customerUrl = (path: string, query?: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.CustomerManagement, path, query });

/** Says of whom a contact medium is registered or taken off. */
export enum ContactTypeEnum {
  SUBSCRIBER_CONTACT = 'Subscriber Contact',
}

/** Someone with the contact type "Registered Contact" is registered. */
export const fetchContact = (ssoId: string) =>
  httpGet<{ contactType?: string }>(customerUrl(`contact/${encodeSegment(ssoId)}`));

export const updateContact = (payload: object) => httpPatch(customerUrl('contact'), payload);

/** Succeeded only when the answer says "Success" as well. */
export const unregisterContact = (type: `${MediumTypeEnum}`) =>
  httpPatch<{ status?: string } | undefined>(
    customerUrl('contact/unregister', buildQuery({ type })),
    { contactType: ContactTypeEnum.SUBSCRIBER_CONTACT },
  );

export const updateCustomerAddress = (payload: { id: string; contactMedium: object }) =>
  httpPatch(customerUrl('address'), payload);

export const validateTelcoCustomer = ({
  phoneNumber,
  nationalId,
}: {
  phoneNumber: string;
  nationalId: string;
}) =>
  httpGet(
    customerUrl('customer/validation', buildQuery({ phoneNumber, nationalId, type: 'telcoOrder' })),
  );

export const fetchCustomerContactDetails = (ssoId: string) =>
  httpGet<{ contact?: { characteristic?: { name: string; value?: string }[] }[] }>(
    customerUrl('customer/contacts', buildQuery({ ssoId, type: 'contactDetails' })),
  );

/** Answers 404 when the number is no customer's. */
export const fetchCustomerByPhoneNumber = (phoneNumber: string) =>
  httpGet(customerUrl('customer', buildQuery({ phoneNumber1: phoneNumber })));

export const fetchReferralByMsisdn = ({ msisdn }: { msisdn: string }) =>
  httpGet<{ referralCode?: string }>(customerUrl(`referral/${encodeSegment(msisdn)}`));
