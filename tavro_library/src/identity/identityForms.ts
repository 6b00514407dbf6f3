/*
 * Builds the starting values and yup schemas for three generations of identity forms, which ask
 * for an ID number, a birth date and a contact number. The first takes the date as one text, the
 * later two as month and year. Rules are plain functions that `field` wraps into yup tests; they
 * also get the sibling values, since the calendar and the document type decide how a text is
 * judged. The rules for the contact number are shared by all three schemas, those for month and
 * year by the later two.
 */
import { boolean, object, string } from 'yup';
import {
  defaultTypeIdentifiers,
  buildDayMonthYearPattern,
  ID_NUMBER_ALPHANUMERIC_PATTERN,
  IdTypeEnum,
  IQAMA_PATTERN,
  NATIONAL_ID_PATTERN,
} from '../checkout/identityRules';
import type { CheckoutSummary } from '../checkout/checkoutSummary';
import { getTodayIn } from '../foundation/helpers/calendars';
import { extractDate } from '../foundation/helpers/dates';
import {
  CONTACT_NUMBER_VALIDATION_ERROR,
  type IDENTITY_VALIDATION_FORM_INITIAL_VALUES,
} from '../foundation/helpers/formValues';
import { toGregorianDay } from '../foundation/helpers/hijri';
import { NATIONAL_MOBILE_REGEX, SAUDI_INDICATIVE_REGEX } from '../foundation/helpers/phoneNumbers';

export enum IdentityValidationFormFieldsEnum {
  ID_NUMBER = 'idNumber',
  BIRTHDATE = 'birthdate',
  BIRTHDATE_IS_HIJRI = 'birthdateIsHijri',
  PHONE_NUMBER = 'phoneNumber',
  PHONE_NUMBER_INDICATIVE = 'phoneNumberIndicative',
  CUSTOMER_ROAMING = 'isCustomerRoaming',
}

export enum IdentityValidationFormFieldsEnumV2 {
  ID_NUMBER = 'idNumber',
  ID_NUMBER_TYPE = 'idNumberType',
  BIRTHDATE_MONTH = 'birthdateMonth',
  BIRTHDATE_YEAR = 'birthdateYear',
  BIRTHDATE_IS_HIJRI = 'birthdateIsHijri',
  PHONE_NUMBER = 'phoneNumber',
  PHONE_NUMBER_INDICATIVE = 'phoneNumberIndicative',
  CUSTOMER_ROAMING = 'isCustomerRoaming',
}

/**
 * No calendar flag here: the document type decides, Hijri for a Saudi ID and Gregorian for
 * anything else.
 */
export enum IdentityValidationFormFieldsEnumV3 {
  ID_NUMBER = 'idNumber',
  ID_NUMBER_TYPE = 'idNumberType',
  BIRTHDATE_MONTH = 'birthdateMonth',
  BIRTHDATE_YEAR = 'birthdateYear',
  PHONE_NUMBER = 'phoneNumber',
  PHONE_NUMBER_INDICATIVE = 'phoneNumberIndicative',
  CUSTOMER_ROAMING = 'isCustomerRoaming',
}

export type IdentityValidationFormValues = typeof IDENTITY_VALIDATION_FORM_INITIAL_VALUES;

const SAUDI_ID = defaultTypeIdentifiers[IdTypeEnum.SAUDI].id;
const IQAMA_ID = defaultTypeIdentifiers[IdTypeEnum.IQAMA].id;

export const IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V3 = {
  idNumber: '',
  /** How the server names the document, whose kind also sets the calendar of the birth date. */
  idNumberType: SAUDI_ID as string,
  birthdateMonth: '',
  birthdateYear: '',
  /** Without the calling code. */
  phoneNumber: '',
  phoneNumberIndicative: '',
  isCustomerRoaming: false,
};

export type IdentityValidationFormValuesV3 = typeof IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V3;

/**
 * Unlike the third form, the type starts empty, which the schema refuses until one is chosen.
 */
export const IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V2 = {
  ...IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V3,
  idNumberType: '',
  birthdateIsHijri: false,
};

export type IdentityValidationFormValuesV2 = typeof IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V2;

interface Prefilling {
  summary?: Pick<CheckoutSummary, 'identityIdValidationDetails'>;
  /** False for a guest whose SIM is replaced: nobody else's data may show. */
  shouldPrefillForm: boolean;
}

export function getIdentityValidationFormInitialValues({
  summary,
  shouldPrefillForm,
}: Prefilling): IdentityValidationFormValuesV2 {
  // Without permission `details` stays undefined, so each field below falls back to its blank. The
  // document type and contact number are never prefilled here.
  const details = shouldPrefillForm ? summary?.identityIdValidationDetails : undefined;
  return {
    ...IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V2,
    idNumber: details?.customerId ?? '',
    birthdateMonth: details?.birthdateMonth ?? '',
    birthdateYear: details?.birthdateYear ?? '',
    birthdateIsHijri: details?.birthdateIsHijri ?? false,
  };
}

/**
 * '966512345678' splits into '512345678' and '966'. The code is cut from the front and the number
 * from the end, so a number without its calling code would give its own first digits as the code.
 */
const NATIONAL_DIGITS = 9;
const INDICATIVE_DIGITS = 3;

/** The fields of a number that was given with its calling code. */
export const splitContactNumber = (phoneNumber: string) => ({
  phoneNumber: phoneNumber.slice(-NATIONAL_DIGITS),
  phoneNumberIndicative: phoneNumber.slice(0, INDICATIVE_DIGITS),
});

export function getIdentityValidationFormInitialValuesV3({
  phoneNumber = '',
  summary,
  shouldPrefillForm,
}: Prefilling & { phoneNumber?: string }): IdentityValidationFormValuesV3 {
  // This is the shared constant itself, not a copy, so callers must not change it. The given phone
  // number is dropped too.
  if (!shouldPrefillForm) return IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V3;
  const details = summary?.identityIdValidationDetails;
  // With '2023456789' and an empty type, the leading '2' gives the iqama type; an empty number
  // falls to the Saudi one.
  const idNumber = details?.customerId ?? '';
  return {
    idNumber,
    // A cart may know the number alone, which can't be changed then: its first digit tells the rest.
    idNumberType: details?.customerIdType || (idNumber.startsWith(IQAMA_ID) ? IQAMA_ID : SAUDI_ID),
    birthdateMonth: details?.birthdateMonth ?? '',
    birthdateYear: details?.birthdateYear ?? '',
    isCustomerRoaming: details?.isCustomerRoaming ?? false,
    ...splitContactNumber(phoneNumber),
  };
}

/** For what is only missing: screens have texts of their own. */
const INVALID = 'invalid';

/** Each rule names the first thing that is wrong with its field; nothing when all is well. */
type Rule<Values> = (text: string, values: Values) => string | false | undefined;

/**
 * Wraps a rule into a yup test. An empty string passes `defined()`, so each rule decides for
 * itself what empty means.
 */
const field = <Values>(findError: Rule<Values>) =>
  string()
    .defined()
    .test((text, context) => {
      // `parent` holds the sibling values; the cast is unchecked, so `Values` must match the
      // schema that the field is put in.
      const message = findError(text, context.parent as Values);
      return !message || context.createError({ message });
    });

interface MonthAndYear {
  birthdateMonth: string;
  birthdateYear: string;
}

/** Month and year of birth, judged by today in the calendar that they are typed in. */
const birthFields = <Values extends MonthAndYear>(isHijri: (values: Values) => boolean) => ({
  birthdateMonth: field<Values>((month, values) => {
    if (!/^(0?[1-9]|1[0-2])$/.test(month)) return 'Invalid month';
    // The running month is refused too: if today is in month 5, '4' passes and '5' fails. In
    // another year the month isn't compared, as a later year is reported at its own field.
    const today = getTodayIn(isHijri(values));
    const isThisYear = Number(values.birthdateYear) === today.year;
    return isThisYear && Number(month) >= today.month && 'Month must be in the past';
  }),
  birthdateYear: field<Values>((year, values) => {
    if (!/^\d{4}$/.test(year)) return 'Invalid year';
    if (!values.birthdateMonth) return undefined;
    // '1408' typed as Gregorian is below 1500 and refused, while '1988' typed as Hijri is later
    // than the current Hijri year. The current year passes, leaving the month to decide.
    const isOfOtherCalendar = !isHijri(values) && Number(year) < 1500;
    const isLater = Number(year) > getTodayIn(isHijri(values)).year;
    return (isOfOtherCalendar || isLater) && 'Year must be in the past';
  }),
});

interface ContactRules {
  /** The number that is being bought. */
  purchasingMsisdn?: string;
  /** Whether its buyer must be reached by another one. */
  shouldValidatePurchasedMsisdn: boolean;
}

const contactFields = (
  { purchasingMsisdn, shouldValidatePurchasedMsisdn }: ContactRules,
  isAsked = true,
) => ({
  phoneNumber: field((number) => {
    if (!isAsked) return undefined;
    if (!NATIONAL_MOBILE_REGEX.test(number)) return INVALID;
    // Only the last nine digits count, so '512345678' matches '966512345678'. Without a purchased
    // number nothing matches.
    const isPurchased =
      purchasingMsisdn &&
      number.slice(-NATIONAL_DIGITS) === purchasingMsisdn.slice(-NATIONAL_DIGITS);
    return shouldValidatePurchasedMsisdn && isPurchased && CONTACT_NUMBER_VALIDATION_ERROR;
  }),
  phoneNumberIndicative: field((code) => isAsked && !SAUDI_INDICATIVE_REGEX.test(code) && INVALID),
  isCustomerRoaming: boolean().defined(),
});

export const getIdentityValidationFormSchemaV2 = ({
  idValidated,
  ...contact
}: ContactRules & {
  /** The identity was accepted, and the contact number is asked for. */
  idValidated: boolean;
}) =>
  object({
    idNumberType: field((type) => !type && INVALID),
    idNumber: field<IdentityValidationFormValuesV2>((number, { idNumberType }) => {
      // An empty number gives '' here, which counts as no error, so the missing type is reported
      // at its own field alone.
      if (!idNumberType) return number && 'ID type is required';
      return !ID_NUMBER_ALPHANUMERIC_PATTERN.test(number) && INVALID;
    }),
    ...birthFields<IdentityValidationFormValuesV2>(({ birthdateIsHijri }) => birthdateIsHijri),
    birthdateIsHijri: boolean().defined(),
    ...contactFields(contact, idValidated),
  });

/** The moment that a date stands for; nothing when its calendar has no such day. */
function toMoment(text: string, isHijri: boolean) {
  // `Date` rolls impossible days over: 31-2-1988 becomes 2 March, whose day 2 differs from 31, so
  // the result is undefined.
  const typed = extractDate(text);
  const date = isHijri ? toGregorianDay(typed) : typed;
  const moment = date && new Date(date.year, date.month - 1, date.day);
  return moment && moment.getDate() === date.day ? moment : undefined;
}

const LAST_HIJRI_YEAR = 1499;

export const getIdentityValidationFormSchema = ({
  idValidated,
  enableContactNumberValidation,
  isTvr2637Enabled,
  purchasingMsisdn,
}: Pick<ContactRules, 'purchasingMsisdn'> & {
  /** The identity was accepted, and the contact number is asked for. */
  idValidated: boolean;
  /**
   * Turns on only the comparison with the purchased number; the format is checked whenever
   * `idValidated` is true.
   */
  enableContactNumberValidation: boolean;
  /** The form asks for no day. */
  isTvr2637Enabled: boolean;
}) =>
  object({
    idNumber: field(
      (number) => !NATIONAL_ID_PATTERN.test(number) && !IQAMA_PATTERN.test(number) && INVALID,
    ),
    birthdate: field<IdentityValidationFormValues>((date, { birthdateIsHijri }) => {
      // The month is looked at first, so '15-13-1988' gives 'invalidMonth', while '-4-1988' has a
      // good month and fails the full pattern below.
      if (!/^.*[-/](0?[1-9]|1[0-2])[-/].*$/.test(date)) return 'invalidMonth';
      if (!buildDayMonthYearPattern().test(date)) return INVALID;
      const moment = toMoment(date, birthdateIsHijri);
      // With the toggle on, a day that doesn't exist is still refused, but by the last line with
      // its text about the past.
      if (!moment && !isTvr2637Enabled) return 'invalid date';
      const isBeyondCalendar = birthdateIsHijri && extractDate(date).year > LAST_HIJRI_YEAR;
      return (!moment || moment >= new Date() || isBeyondCalendar) && 'Date must be in the past';
    }),
    birthdateIsHijri: boolean().defined(),
    ...contactFields(
      { purchasingMsisdn, shouldValidatePurchasedMsisdn: enableContactNumberValidation },
      idValidated,
    ),
  });

/**
 * A type that isn't listed has no pattern, and the number is then refused as badly formatted.
 */
const idNumberPatterns: Readonly<Record<string, RegExp>> = {
  [SAUDI_ID]: NATIONAL_ID_PATTERN,
  [IQAMA_ID]: IQAMA_PATTERN,
};

/**
 * Leaves `isAsked` at its default, so the contact number is required together with the identity.
 */
export const getIdentityValidationFormSchemaV3 = (contact: ContactRules) =>
  object({
    idNumberType: field((type) => !type && INVALID),
    idNumber: field<IdentityValidationFormValuesV3>((number, { idNumberType }) => {
      if (!number) return 'ID number is required';
      if (!idNumberType) return 'ID type is required';
      return !idNumberPatterns[idNumberType]?.test(number) && 'Invalid ID number format';
    }),
    ...birthFields<IdentityValidationFormValuesV3>(({ idNumberType }) => idNumberType === SAUDI_ID),
    ...contactFields(contact),
  });
