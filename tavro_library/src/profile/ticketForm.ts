/*
 * Decides what the form for a trouble ticket or a spam report asks, which choices it offers and
 * which answers it accepts. One flat record of strings drives it all: listTroubleshootingFields
 * derives the visible fields from the record and the flags, while the validation schema judges the
 * same record through conditions. Nothing here clears a value, so an answer to a field that has
 * since been hidden stays in the record, and the conditions have to take that into account. A new
 * field therefore concerns the initial values, the list and the schema alike.
 */
import { object, string } from 'yup';
import type { TicketReferenceData } from '../foundation/calls/troubleTicket';
import { isAppSystem } from '../foundation/configuration/configs';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { isSmsSpamType } from '../foundation/helpers/tickets';
import {
  ReportSpamOptionsEnum,
  ShownTroubleshootingFieldsEnum as Field,
  SpamSubTypeRefDataOptionsEnum,
  SpamTypeRefDataOptionsEnum,
  TopicTypeRefDataOptionsEnum,
  TroubleshootingFieldsTypeEnum,
} from '../foundation/values/troubleshooting';
import { validatePhoneNumberByCategory } from './ticketNumbers';

/**
 * Each of these adds a second key to the form's values, as tavroNumber does with
 * tavroNumberIndicative. The values are a full Record, so the initial values do not compile while
 * a key is missing.
 */
type PhoneField = Field.TAVRO_NUMBER | Field.ALTERNATE_PHONE_NUMBER | Field.SPAM_REPORT_NUMBER;

/** Phone numbers stand beside their calling codes. */
export type TroubleshootingFormValues = Record<`${Field}` | `${PhoneField}Indicative`, string>;

const { CALL, CALL_FRAUD, SMS, SMS_FRAUD } = SpamTypeRefDataOptionsEnum;
const { COMPLAINT, REQUEST } = TopicTypeRefDataOptionsEnum;
const { YES, NO } = ReportSpamOptionsEnum;

/** On phones nobody is asked whether it is spam: the flag says what the form is for. */
export const getTroubleshootingInitialValues = (
  enableSpammerCaseSupport: boolean,
): TroubleshootingFormValues => ({
  tavroNumber: '',
  tavroNumberIndicative: '',
  alternatePhoneNumber: '',
  alternatePhoneNumberIndicative: '',
  issue: '',
  additional: '',
  reportSpam: isAppSystem() && enableSpammerCaseSupport ? YES : NO,
  spamType: '',
  spamSubType: '',
  spamSenderId: '',
  spamReportNumber: '',
  spamReportNumberIndicative: '',
  spamReportSmsContent: '',
  topic: '',
  type: '',
  category3: '',
});

export const checkIsCall = (spamType: string) => spamType === CALL || spamType === CALL_FRAUD;
export const checkIsSms = (spamType: string) => isSmsSpamType(spamType);

type Values = TroubleshootingFormValues;
type Condition = (values: Values) => boolean;

const isSpam: Condition = ({ reportSpam }) => reportSpam === YES;
/**
 * Not simply the reverse of isSpam: for a value that is neither YES nor NO both are false.
 */
const isCase: Condition = ({ reportSpam }) => reportSpam === NO;
const isMessage: Condition = (values) => isSpam(values) && checkIsSms(values.spamType);

/** Of those who write under a name, no number is known. */
const hasSenderNumber: Condition = (values) =>
  isSpam(values) &&
  (checkIsCall(values.spamType) ||
    (checkIsSms(values.spamType) &&
      values.spamSubType !== SpamSubTypeRefDataOptionsEnum.SENDER_ID));

/**
 * Blanks alone do not count as an answer.
 */
const isFilled = (value: string) => value.trim() !== '';

/**
 * The spam type goes in as the sender type and the sub type as the message type, which is how
 * validatePhoneNumberByCategory reads them. With CALL and "Local Number", 966512345678 passes:
 * 9665 and eight more digits. With CALL and "Whatsapp Local Number" the same number fails, since
 * that category is for messages only. The value is not trimmed, so a blank around it makes it
 * fail.
 */
const isOfSender = (value: string, { spamType, spamSubType }: Values) =>
  validatePhoneNumberByCategory({
    phoneNumber: value,
    selectedSenderTypeCategory: spamType,
    selectedMessageTypeCategory: spamSubType,
  }).isValid;

/** A value that is only looked at while it is asked for. */
const askedWhen = (
  isAsked: Condition,
  isGood: (value: string, values: Values) => boolean = isFilled,
) =>
  string().test(
    'is-valid',
    'is not valid',
    (value = '', { parent }) => !isAsked(parent) || isGood(value, parent),
  );

const always = () => true;

/**
 * The flags and the kind of system are read once, when the schema is built; after a change of
 * flags a new schema is needed.
 */
export const troubleshootingFormValidationSchema = ({
  enableTroubleshootingSubType = false,
  enableNewScamTypes = false,
  isTvr5482Enabled = false,
}) => {
  const hasTopics = enableNewScamTypes && !isAppSystem();
  // For a COMPLAINT the types are demanded when reportSpam is NO and not when it is YES; for
  // another topic they are demanded whatever reportSpam says.
  const hasTypes: Condition = (values) =>
    hasTopics && (values.topic !== COMPLAINT || isCase(values));
  // Each test gets the whole form as its parent, so a demand follows the other answers: an empty
  // issue passes while reportSpam is YES and fails once it is NO. For the reported number,
  // isTvr5482Enabled replaces the plain check for 4 to 15 digits by the rules of the sender's
  // category, and its calling code is then no longer demanded.
  return object({
    tavroNumber: askedWhen(always),
    tavroNumberIndicative: askedWhen(always, (value) => value !== ''),
    reportSpam: askedWhen(always),
    issue: askedWhen(isCase),
    additional: askedWhen(isCase),
    spamType: askedWhen(isSpam),
    spamSubType: askedWhen((values) => enableTroubleshootingSubType && isSpam(values)),
    spamReportNumber: askedWhen(
      hasSenderNumber,
      isTvr5482Enabled ? isOfSender : (value) => /^[0-9]{4,15}$/.test(value.trim()),
    ),
    spamReportNumberIndicative: askedWhen((values) => !isTvr5482Enabled && hasSenderNumber(values)),
    spamReportSmsContent: askedWhen(isMessage),
    topic: askedWhen(() => hasTopics),
    type: askedWhen(hasTypes),
    category3: askedWhen(hasTypes),
  });
};

/**
 * PHONENUMBER is given to the same three fields that PhoneField names, those with a separate
 * calling code. A further phone field has to be entered in both places.
 */
const { TEXT, TEXTAREA, PHONENUMBER, DROPDOWN } = TroubleshootingFieldsTypeEnum;

/** The key of each field's title, and how it is filled in. */
export const troubleshootFieldsHelper: Readonly<
  Record<Field, { title: string; type: TroubleshootingFieldsTypeEnum }>
> = {
  [Field.TAVRO_NUMBER]: {
    title: 'helpPage.troubleShooting.label.tavroMobileNumber',
    type: PHONENUMBER,
  },
  [Field.ALTERNATE_PHONE_NUMBER]: {
    title: 'helpPage.troubleShooting.label.alternateContactNumber',
    type: PHONENUMBER,
  },
  [Field.ISSUE_EXPLANATION]: {
    title: 'helpPage.troubleShooting.label.explainIssue',
    type: TEXTAREA,
  },
  [Field.ADDITIONAL_FIELD]: {
    title: 'helpPage.troubleShooting.label.additionalField',
    type: TEXTAREA,
  },
  [Field.REPORT_SPAM]: { title: 'helpPage.troubleShooting.label.reportSpam', type: DROPDOWN },
  [Field.SPAM_TYPE]: { title: 'helpPage.troubleShooting.label.spamType', type: DROPDOWN },
  [Field.SPAM_SUB_TYPE]: { title: 'helpPage.troubleShooting.label.spamSubType', type: DROPDOWN },
  [Field.SPAM_SENDER_ID]: { title: 'helpPage.troubleShooting.label.spamSenderId', type: TEXT },
  [Field.SPAM_REPORT_NUMBER]: {
    title: 'helpPage.troubleShooting.label.spamReportNumber',
    type: PHONENUMBER,
  },
  [Field.SPAM_REPORT_SMS_CONTENT]: {
    title: 'helpPage.troubleShooting.label.spamReportSmsContent',
    type: TEXTAREA,
  },
  [Field.TOPIC]: { title: 'helpPage.troubleShooting.label.topic', type: DROPDOWN },
  [Field.TYPE]: { title: 'helpPage.troubleShooting.label.type', type: DROPDOWN },
  [Field.CATEGORY_3]: { title: 'helpPage.troubleShooting.label.category3', type: DROPDOWN },
};

export interface TroubleshootingFieldOption {
  /** What the form keeps. */
  id: string;
  /** What is shown. */
  name: string;
}

/** A field that is shown now. */
export interface TroubleshootingFormField {
  field: Field;
  /** Key of its name. */
  title: string;
  type: TroubleshootingFieldsTypeEnum;
  refData?: TroubleshootingFieldOption[];
  /** Asks once more for the options, which could not be had. */
  onReload?: () => void;
}

const SPAM_TYPE_LABELS = new Map<string, string>([
  [CALL, 'helpPage.troubleShooting.spamType.refData.spamCall'],
  [CALL_FRAUD, 'helpPage.troubleShooting.spamType.refData.spamFraudCall'],
  [SMS, 'helpPage.troubleShooting.spamType.refData.spamSms'],
  [SMS_FRAUD, 'helpPage.troubleShooting.spamType.refData.spamFraudSms'],
]);

/** Empty for what is no kind of spam. */
export function getSpamTypeLabel(spamType: string, translate: Translate) {
  const key = SPAM_TYPE_LABELS.get(spamType);
  return key ? translate(key) : '';
}

/**
 * One shared list, handed out as it is, so callers must not alter it.
 */
const NOT_LOADED: TroubleshootingFieldOption[] = [{ id: '', name: '-' }];

/**
 * Fields that are typed in have no options and give undefined. The reference data is not checked
 * against the field, so the caller has to pass what was loaded for that very field.
 */
export function getTroubleshootingFieldOptions(
  field: Field,
  translate: Translate,
  referenceData?: TicketReferenceData,
  enableNewScamTypes = false,
  isTvr4942Enabled = false,
): TroubleshootingFieldOption[] | undefined {
  switch (field) {
    case Field.REPORT_SPAM:
      return [
        { id: YES, name: translate('helpPage.troubleShooting.spamOptions.refData.yes') },
        { id: NO, name: translate('helpPage.troubleShooting.spamOptions.refData.no') },
      ];
    case Field.SPAM_TYPE:
      return (enableNewScamTypes ? [CALL, CALL_FRAUD, SMS, SMS_FRAUD] : [CALL, SMS]).map((id) => ({
        id,
        name: getSpamTypeLabel(id, translate),
      }));
    case Field.TOPIC:
      return enableNewScamTypes
        ? [
            { id: COMPLAINT, name: translate('helpPage.troubleShooting.topic.refData.complaint') },
            { id: REQUEST, name: translate('helpPage.troubleShooting.topic.refData.request') },
          ]
        : undefined;
    case Field.SPAM_SUB_TYPE:
    case Field.TYPE:
    case Field.CATEGORY_3:
      // The form keeps the value even where the label is shown: a value "Network" with the label
      // "No signal" reads "No signal" with isTvr4942Enabled and "Network" without it or without a
      // label. Only absent data gives the placeholder; a list that was loaded but is empty stays
      // empty.
      return (
        referenceData?.relatedEntity?.map(({ value = '', label }) => ({
          id: value,
          name: (isTvr4942Enabled && label) || value,
        })) ?? NOT_LOADED
      );
    default:
      return undefined;
  }
}

interface FieldFlags {
  enableTroubleshootingSubType: boolean;
  enableSpammerCaseSupport: boolean;
  enableNewScamTypes: boolean;
  enableAlternativeContactCaseCreation: boolean;
}

function listHead({ topic, type, reportSpam }: Values, flags: FieldFlags): Field[] {
  const { enableTroubleshootingSubType, enableNewScamTypes, enableSpammerCaseSupport } = flags;
  // Topics need both flags and a system other than the app. Otherwise the number comes first, and
  // whether it is spam is asked only outside the app, where spammer support is on.
  if (!enableTroubleshootingSubType || !enableNewScamTypes || isAppSystem())
    return enableSpammerCaseSupport && !isAppSystem()
      ? [Field.TAVRO_NUMBER, Field.REPORT_SPAM]
      : [Field.TAVRO_NUMBER];
  const hasType = topic !== '' && (topic !== COMPLAINT || reportSpam === NO);
  // The order here is the order on the screen. A COMPLAINT with reportSpam NO and a type chosen
  // gives topic, number, reportSpam, type and category3; with YES it ends after reportSpam, and
  // the spam fields follow.
  return [
    Field.TOPIC,
    Field.TAVRO_NUMBER,
    ...(topic === COMPLAINT ? [Field.REPORT_SPAM] : []),
    ...(hasType ? [Field.TYPE] : []),
    ...(reportSpam === NO && type ? [Field.CATEGORY_3] : []),
  ];
}

function listSpamFields(
  { spamType, spamSubType }: Values,
  { enableTroubleshootingSubType }: FieldFlags,
): Field[] {
  const isSms = checkIsSms(spamType);
  // Until a known kind of spam is chosen nothing else is asked, since the remaining fields depend
  // on whether it is a call or a message.
  if (!isSms && !checkIsCall(spamType)) return [Field.SPAM_TYPE];
  // The flag is checked too, because without it the sub type is not asked and a value left in the
  // record must not decide. A call is never reported by a sender's name.
  const isNamed =
    enableTroubleshootingSubType &&
    isSms &&
    spamSubType === SpamSubTypeRefDataOptionsEnum.SENDER_ID;
  // With the sub type enabled, an SMS from a SENDER_ID asks for type, sub type, sender id and
  // message text. A CALL with the flag off asks for type and number only.
  return [
    Field.SPAM_TYPE,
    ...(enableTroubleshootingSubType ? [Field.SPAM_SUB_TYPE] : []),
    isNamed ? Field.SPAM_SENDER_ID : Field.SPAM_REPORT_NUMBER,
    ...(isSms ? [Field.SPAM_REPORT_SMS_CONTENT] : []),
  ];
}

/** What is asked, in its order. */
export const listTroubleshootingFields = (values: Values, flags: FieldFlags): Field[] => [
  ...listHead(values, flags),
  ...(isSpam(values)
    ? listSpamFields(values, flags)
    : [
        ...(flags.enableAlternativeContactCaseCreation ? [Field.ALTERNATE_PHONE_NUMBER] : []),
        Field.ISSUE_EXPLANATION,
        Field.ADDITIONAL_FIELD,
      ]),
];
