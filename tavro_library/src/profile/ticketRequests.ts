/*
 * Builds the request bodies of two kinds of support ticket, a case and a spam complaint, from the
 * values of the troubleshooting form. The source is a parameter of both builders, and
 * `getTicketSource` works it out from the system. A flag decides in each builder whether the
 * ticket carries the full set of categories or a single one. Both describe the customer and the
 * categories through the same two small helpers, and nothing is sent here.
 */
import { SystemEnum } from '../foundation/configuration/clientValues';
import { buildTicketNote } from '../foundation/helpers/tickets';
import { TicketQueueEnum, TicketSourceEnum } from '../foundation/values/internal/tickets';
import { TicketRelatedEntityCategoryEnum, TicketTypesEnum } from '../foundation/values/tickets';
import {
  SpamSubTypeRefDataOptionsEnum,
  SpamTypeRefDataOptionsEnumOld,
  TopicTypeRefDataOptionsEnum,
} from '../foundation/values/troubleshooting';
import { checkIsCall, checkIsSms, type TroubleshootingFormValues } from './ticketForm';

const { CATEGORY_1, CATEGORY_2, CATEGORY_3, CATEGORY_4 } = TicketRelatedEntityCategoryEnum;

/** Where a ticket comes from. */
export function getTicketSource(system: `${SystemEnum}`, isCCP = false): TicketSourceEnum {
  // `isCCP` counts only on the web portal; for another system it is ignored, even when true.
  if (system !== SystemEnum.WebPortal) return TicketSourceEnum.TAVRO_APP;
  return isCCP ? TicketSourceEnum.TAVRO_CARE : TicketSourceEnum.TAVRO_WEB;
}

interface TicketCategory {
  '@type': TicketRelatedEntityCategoryEnum;
  value: string;
}

const categorize = (type: TicketRelatedEntityCategoryEnum, value: string): TicketCategory => ({
  '@type': type,
  value,
});

/**
 * The calling code and the number are joined as they stand, with no plus: "966" and "500000001"
 * give "966500000001".
 */
const describeCustomer = (
  { tavroNumber, tavroNumberIndicative }: TroubleshootingFormValues,
  ssoId: string,
) => ({ '@type': 'customer', ssoId, phoneNumber: tavroNumberIndicative + tavroNumber });

/** The ticket of a customer who has described a problem; only the portals name its categories. */
export const buildCaseTicketRequest = (
  values: TroubleshootingFormValues,
  ssoId: string,
  source: TicketSourceEnum,
  hasCategories: boolean,
) => ({
  ticketType: hasCategories ? TicketTypesEnum.CASE : TicketTypesEnum.CASE_COMPLAINT,
  description: values.issue,
  queue: hasCategories ? TicketQueueEnum.TAVRO_LEVEL_2 : TicketQueueEnum.VELMORA_LEVEL_2,
  source,
  priority: 'P1',
  relatedParty: [
    {
      ...describeCustomer(values, ssoId),
      alternatePhoneNumber: values.alternatePhoneNumber
        ? values.alternatePhoneNumberIndicative + values.alternatePhoneNumber
        : '',
    },
  ],
  relatedEntity: hasCategories
    ? [
        categorize(CATEGORY_1, values.topic),
        categorize(CATEGORY_2, values.type),
        categorize(CATEGORY_3, values.category3),
      ]
    : [categorize(CATEGORY_1, TopicTypeRefDataOptionsEnum.COMPLAINT)],
  note: [buildTicketNote(values.additional, 'portal_comment')],
});

/**
 * With a plus before the calling code, which may have been typed with the number. A landline may have none,
 * or be too short for one.
 */
export const describeReportedNumber = (number: string, callingCode?: string) =>
  callingCode ? `+${callingCode}${number}` : number.replace(/^(00|(?=966))/, '+');

/**
 * Folds the newer call and SMS types into one older value each, for tickets without subtypes. A
 * type that is neither passes through unchanged.
 */
function getEarlierSpamType(spamType: string) {
  if (checkIsCall(spamType)) return SpamTypeRefDataOptionsEnumOld.CALL;
  return checkIsSms(spamType) ? SpamTypeRefDataOptionsEnumOld.SMS : spamType;
}

/** The ticket of a customer who was called or written to unasked. */
export function buildSpamTicketRequest(
  values: TroubleshootingFormValues,
  ssoId: string,
  source: TicketSourceEnum,
  hasSubTypes: boolean,
) {
  const { spamType, spamSubType, spamReportSmsContent: message } = values;
  // A sender known by name goes out as `senderId`, with an empty phone number. Without subtypes
  // this is false even if the form still holds SENDER_ID, so the number is sent.
  const isNamed = hasSubTypes && spamSubType === SpamSubTypeRefDataOptionsEnum.SENDER_ID;
  // With the calling code "966", the reported "500000001" becomes "+966500000001"; without a code,
  // "00966500000001" and "966500000001" both become the same, and a number starting otherwise
  // stays as typed. The message goes along only for an SMS type, so text left in the form is
  // dropped once the type is a call.
  return {
    ticketType: TicketTypesEnum.SPAM_COMPLAINT,
    source,
    relatedEntity: hasSubTypes
      ? [
          categorize(CATEGORY_1, values.topic || TopicTypeRefDataOptionsEnum.COMPLAINT),
          categorize(CATEGORY_3, spamType),
          categorize(CATEGORY_4, spamSubType),
        ]
      : [categorize(CATEGORY_4, getEarlierSpamType(spamType))],
    relatedParty: [describeCustomer(values, ssoId)],
    characteristic: [
      {
        name: 'spam',
        ...(isNamed && { senderId: values.spamSenderId }),
        phoneNumber: isNamed
          ? ''
          : describeReportedNumber(values.spamReportNumber, values.spamReportNumberIndicative),
        ...(checkIsSms(spamType) && message && { message }),
      },
    ],
  };
}
