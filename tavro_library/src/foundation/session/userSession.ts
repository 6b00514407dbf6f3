import type { ProductStatus } from '../values/plans';
import type { PlatformType } from '../values/platforms';
import type { RequestTokens } from './requestTokens';

/** What the user may do. */
export enum SessionProviderRoleEnum {
  ADMIN = 'admin',
  GUEST_BAU = 'guestBau',
  USER = 'user',
  NONE = 'none',
  /** A guest who has yet to buy. */
  INITIAL = 'initial',
}

/** Status of the user's single-sign-on identity. */
export enum SSOStatusEnum {
  CREATED = 'created',
  IN_REGISTRATION = 'in_registration',
  ACTIVE = 'active',
  IN_TRANSFER = 'in_transfer',
  DELETED = 'deleted',
}

export enum UserAccountType {
  GUEST = 'guest',
  CUSTOMER = 'customer',
}

/** Where a bought line is registered to, as the user chooses. */
export enum RegisterTypeEnum {
  SAME_ACCOUNT = 'sameAccount',
  NEW_ACCOUNT = 'newAccount',
  OTHER_ACCOUNT = 'otherAccount',
}

/** The same choices as the back end names them. */
export enum RegistrationTypeEnum {
  SAME_ACCOUNT = 'ordering',
  NEW_ACCOUNT = 'new',
  OTHER_ACCOUNT = 'existing',
}

/** A phone that can get push messages. */
export interface DeviceInfo {
  /** The push token. */
  token: string;
  OS: string;
  OSVersion: string | number;
  brand: string;
  type: string;
  model: string;
  platform: { type: PlatformType; name: string; version: string };
}

export interface SessionDevice extends DeviceInfo {
  /** The id under which the back end knows the device, empty when it doesn't. */
  deviceKey: string;
}

/** A line as the account lists it. */
export interface AccountLine {
  id: string;
  msisdn: string;
  /** The name that the customer gave it. */
  alias?: string;
  /** The id of its device product. */
  deviceId: string;
  status?: ProductStatus;
  /** Installs its eSIM. */
  activationCode?: string;
  /** Whether it has a plastic SIM that can be swapped for an eSIM. */
  canBuyESimSwap: boolean;
  /** Its product offering, and that offering's resource. */
  mobileLinePO?: string;
  mobileLinePOInstanceId?: string;
}

/** A line with what its user may do; or the account itself, when a session holds no lines. */
export interface AccountSubscription extends AccountLine {
  role: SessionProviderRoleEnum;
  isAdmin: boolean;
  SSOStatus?: string;
  SSOId?: string;
}

export interface SelectedAccountOrSubscription {
  id: string;
  isAccount: boolean;
}

export interface UserSession {
  isUserAuthenticated: boolean;
  SSOId: string;
  /** The number that signed in. */
  msisdn: string;
  accountId: string;
  role: SessionProviderRoleEnum;
  accountSubscriptions: AccountSubscription[];
  /** What the screens show. */
  selectedAccountOrSubscription: SelectedAccountOrSubscription;
  requestsToken: RequestTokens;
  SSOStatus: SSOStatusEnum;
  device?: SessionDevice;
  customerId?: string;
  userType?: UserAccountType;
  /** Came when a one-time code was asked for, and goes back with the code. */
  temporaryToken?: string;
  /** Set until the app has shown the login screen again. */
  wasLogoutForced?: boolean;
}

export const emptyUserSession: Readonly<UserSession> = {
  isUserAuthenticated: false,
  SSOId: '',
  msisdn: '',
  accountId: '',
  role: SessionProviderRoleEnum.NONE,
  accountSubscriptions: [],
  selectedAccountOrSubscription: { id: '', isAccount: false },
  requestsToken: { token: '', auth: '' },
  SSOStatus: SSOStatusEnum.ACTIVE,
};

/** Someone who just bought a line has an identity, but no account yet. */
export const isUserRegistered = (status?: string) => status !== SSOStatusEnum.CREATED;
