/** What the app reads of a contact in the phone's address book. */
export interface DeviceContact {
  id: string;
  givenName?: string | null;
  middleName?: string | null;
  familyName?: string | null;
  /** As they are stored, blanks and dashes included. */
  phoneNumbers: string[];
}

/** The texts by which Android explains why the app asks. */
export interface AccessRationale {
  title: string;
  message: string;
  buttonPositive: string;
}
