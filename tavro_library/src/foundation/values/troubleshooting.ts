/**
 * Declares the names of the troubleshooting fields, the kinds of input, and the reference data
 * texts behind the spam and topic choices.
 */
export enum ShownTroubleshootingFieldsEnum {
  TAVRO_NUMBER = 'tavroNumber',
  ISSUE_EXPLANATION = 'issue',
  ADDITIONAL_FIELD = 'additional',
  ALTERNATE_PHONE_NUMBER = 'alternatePhoneNumber',
  REPORT_SPAM = 'reportSpam',
  SPAM_TYPE = 'spamType',
  SPAM_SUB_TYPE = 'spamSubType',
  SPAM_SENDER_ID = 'spamSenderId',
  SPAM_REPORT_NUMBER = 'spamReportNumber',
  SPAM_REPORT_SMS_CONTENT = 'spamReportSmsContent',
  TOPIC = 'topic',
  TYPE = 'type',
  CATEGORY_3 = 'category3',
}

/**
 * TEXT is 0 and so falsy; compare with undefined to find out whether a type is given.
 */
export enum TroubleshootingFieldsTypeEnum {
  TEXT = 0,
  TEXTAREA = 1,
  PHONENUMBER = 2,
  DROPDOWN = 3,
}

export enum ReportSpamOptionsEnum {
  YES = 'yes',
  NO = 'no',
}

/**
 * Whole phrases serve as values, so a look-up needs the exact text: "Commercial calls" would match
 * no member.
 */
export enum SpamTypeRefDataOptionsEnum {
  CALL = 'Commercial Calls',
  CALL_FRAUD = 'Fraudulent Calls',
  SMS_FRAUD = 'Fraudulent Message',
  SMS = 'Commercial Message',
}

/** Spam types of the earlier reference data. */
export enum SpamTypeRefDataOptionsEnumOld {
  CALL = 'Incoming Calls',
  SMS = 'Receiving SMS',
}

export enum SpamSubTypeRefDataOptionsEnum {
  SENDER_ID = 'Sender',
  LOCAL_NUMBER = 'Local Number',
}

export enum TopicTypeRefDataOptionsEnum {
  COMPLAINT = 'Complaint',
  REQUEST = 'Request',
  QUERY = 'Query',
}
