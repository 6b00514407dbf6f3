/**
 * Holds the fixed texts for complaints: actions, kinds of form input, the service's field types
 * and the keys of the fields. Input kinds and service types are separate sets: a document is
 * 'document' in one and 'Base64' in the other.
 */
export enum ComplaintActionsType {
  REOPEN = 'reopen',
  CLOSE = 'close',
}

export enum CreateComplaintInputType {
  INPUT = 'input',
  PHONE = 'phone',
  SWITCH = 'switch',
  DROPDOWN = 'dropdown',
  DOCUMENT = 'document',
  DATE = 'date',
  NUMBER_INPUT = 'numberInput',
  MAP = 'map',
}

/** Field types as the complaint service names them; "Base64" is a document. */
export enum CreateComplaintServerFieldType {
  DOCUMENT = 'Base64',
  STRING = 'String',
  DATE = 'Date',
  NUMBER = 'Number',
}

export enum CreateComplaintFieldsEnum {
  /**
   * All lower case, unlike `idType` or `phoneNumber`, so a look-up with 'fullName' finds nothing.
   */
  FULL_NAME = 'fullname',
  ID_TYPE = 'idType',
  ID_NUMBER = 'idNumber',
  PHONENUMBER = 'phoneNumber',
  ALTERNATE_PHONENUMBER = 'alternatePhoneNumber',
  DELEGATE = 'delegate',
  DELEGATION_NUMBER = 'delegationNumber',
  COMPLAINT_TYPE = 'complaintType',
  COMPLAINT_SUB_TYPE = 'complaintSubType',
  ISSUE_NUMBER = 'issueNumber',
  USER_COMMENTS = 'userComments',
}
