import type { BucketTypeServerEnum, ContactPreference, SavedAddress } from 'tavro_library';

/** Money that a line may spend, as the calls that change it name it. */
export type Balance = Exclude<`${BucketTypeServerEnum}`, 'sharing-offer'>;

/** One sign-in identity: every number has its own, with one role on its line. */
export type Person = {
  ssoId: string;
  msisdn: string;
  customerId: string;
  name: string;
  userType: 'customer' | 'guest';
  status: 'created' | 'in_registration' | 'active' | 'in_transfer' | 'deleted';
  group: '/admin' | '/users' | '/initial' | '/guestBau';
  /** A number of the older guest programme can't ask for a code here. */
  refusesCodes?: boolean;
  contactType: 'Registered Contact' | 'Subscriber Contact';
  email?: string;
  /** By which they are written to. */
  channels?: ContactPreference[];
  birthDate: string;
  identity: { id: string; type: '1' | '2'; nationality: string };
  /** When a registration or a transfer under way will have ended. */
  activeFrom?: string;
  /** What the list of people to sign in as says about this one. */
  about: string;
};

export type Account = {
  id: string;
  name: string;
  customerId: string;
  wallet: { id: string; amount: number; credit: number };
  /** The line that it was opened for, by its id, also before that is registered there. */
  openedFor?: string;
  /** Ended by an agent once it had no line any more. */
  isTerminated?: boolean;
};

export type Line = {
  id: string;
  accountId: string;
  msisdn: string;
  alias?: string;
  /** "1" active, "2" pre-active, "3" to "7" barred or terminated. */
  status: '1' | '2' | '3' | '4' | '5' | '6' | '7';
  deviceId: string;
  iccid: string;
  imsi: string;
  activationCode?: string;
  simOfferId: string;
  offering: { id: string; resourceId: string };
  /** The money that the line may spend. */
  balances: Balance[];
  /** What bars its calls and messages. */
  services?: LineService[];
  startedAt: string;
};

/** The call control has a list, the plain barrings have none. */
export type LineService = {
  id: string;
  offerId: string;
  listType?: 'black' | 'white';
  countries?: string[];
  numbers?: string[];
};

/** A number that nobody uses any more, and that its last owner can have back. */
export type TerminatedNumber = Pick<Line, 'msisdn' | 'accountId'> & {
  /** Of the last owner. */
  idNumber: string;
};

/** A line whose owner has proven that it may move into an account. */
export type Join = { lineId: string; accountId: string };

/** A way to reach a person, and what may be sent there. */
export type ContactMedium = {
  ssoId: string;
  type: 'email' | 'whatsapp' | 'twitter';
  value: string;
  isPreferred: boolean;
  allows: string[];
};

/** An address that a person has stored, as the app is told of it. */
export type Address = SavedAddress & { ssoId: string };
