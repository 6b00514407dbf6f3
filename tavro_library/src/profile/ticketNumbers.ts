import { SpamTypeRefDataOptionsEnum } from '../foundation/values/troubleshooting';

/** The kinds of sender that a report of unwanted calls and messages can name. */
export enum SpamNumberCategoryEnum {
  LOCAL_LANDLINE = 'Local Landline',
  WHATSAPP_LOCAL_LANDLINE = 'Whatsapp Local Landline',
  LOCAL_CELL = 'Local Number',
  WHATSAPP_LOCAL_CELL = 'Whatsapp Local Number',
  INTERNATIONAL_NUMBER = 'International Number',
  WHATSAPP_INTERNATIONAL_NUMBER = 'Whatsapp International Number',
  SENDER = 'Sender',
}

const { CALL, CALL_FRAUD, SMS, SMS_FRAUD } = SpamTypeRefDataOptionsEnum;
const MESSAGES: readonly string[] = [SMS, SMS_FRAUD];
const ALL: readonly string[] = [CALL, CALL_FRAUD, ...MESSAGES];

/** How long a landline number is that begins so. */
const LANDLINE_LENGTHS: readonly [start: RegExp, length: number][] = [
  [/^01[123467]\d/, 10],
  [/^9661[123467]\d/, 12],
  [/^018\d/, 10],
  [/^96618\d/, 12],
  [/^081\d/, 11],
  [/^96681\d/, 13],
  [/^0891\d/, 10],
  [/^966891\d/, 12],
  [/^700\d/, 8],
  [/^800\d/, 10],
  [/^92(00|11|22)\d/, 9],
];

/** How numbers of a length begin that are dialled without an area. */
const SHORT_LANDLINES: Readonly<Record<number, RegExp>> = {
  4: /^5/,
  6: /^(5[0-6]|[34678])/,
  7: /^(?!0|966)/,
};

const isLandline = (number: string) =>
  /^\d{3,20}$/.test(number) &&
  (SHORT_LANDLINES[number.length]?.test(number) ?? true) &&
  LANDLINE_LENGTHS.every(([start, length]) => !start.test(number) || number.length === length);

const isMobile = (number: string) => /^9665\d{8}$/.test(number);
const isInternational = (number: string) => /^00\d{7,13}$/.test(number);

interface NumberRule {
  isValid: (number: string) => boolean;
  spamTypes: readonly string[];
}

const rules = new Map<string, NumberRule>([
  [SpamNumberCategoryEnum.LOCAL_LANDLINE, { isValid: isLandline, spamTypes: ALL }],
  [SpamNumberCategoryEnum.WHATSAPP_LOCAL_LANDLINE, { isValid: isLandline, spamTypes: MESSAGES }],
  [SpamNumberCategoryEnum.LOCAL_CELL, { isValid: isMobile, spamTypes: ALL }],
  [SpamNumberCategoryEnum.WHATSAPP_LOCAL_CELL, { isValid: isMobile, spamTypes: MESSAGES }],
  [SpamNumberCategoryEnum.INTERNATIONAL_NUMBER, { isValid: isInternational, spamTypes: ALL }],
  [
    SpamNumberCategoryEnum.WHATSAPP_INTERNATIONAL_NUMBER,
    { isValid: isInternational, spamTypes: MESSAGES },
  ],
]);

interface ReportedNumber {
  /** The kind of spam, whatever the name says … */
  selectedSenderTypeCategory: string;
  /** … and the kind of sender. */
  selectedMessageTypeCategory: string;
  /** With its country code where it has one. */
  phoneNumber: string;
}

/** Whether a number can be that of such a sender. */
export function validatePhoneNumberByCategory({
  selectedSenderTypeCategory,
  selectedMessageTypeCategory,
  phoneNumber,
}: ReportedNumber) {
  const rule = rules.get(selectedMessageTypeCategory);
  const isValid =
    rule !== undefined &&
    rule.spamTypes.includes(selectedSenderTypeCategory) &&
    rule.isValid(phoneNumber);
  return { isValid };
}
