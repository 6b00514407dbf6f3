import type { CacheDescriptor } from './cacheRules';
import type { GatewayServicePurposeEnum } from '../values/payments';
import type { EnvEnum, LanguageEnum, SystemEnum } from './clientValues';

export type Translate = (key: string, options?: Record<string, unknown>) => string;

export interface AnalyticsCallbacks {
  logEvent: (
    name: string,
    parameters?: Record<string, unknown>,
    userProperties?: Record<string, unknown>,
  ) => void;
  setUserPropertiesCallback?: (userProperties: Record<string, unknown>) => void;
}

/** The host's storage of values by key. What comes back may be from an older build: check it. */
export interface KeyValueStorage {
  get: (key: string) => Promise<unknown>;
  set: (key: string, value: unknown) => Promise<boolean>;
  remove: (key: string) => Promise<boolean>;
}

export interface ShopSettings {
  /** The category of this name is the plans category. */
  plansCategoryNameIdentifier?: string;
  /** Opened in the shop by who wants a new SIM. */
  simPlansCategoryIdentifier?: string;
  boostersCategoryNameIdentifier?: string;
  addonsCategoryName?: string;
}

export interface ServiceSettings {
  apiGatewayEndpoint?: string;
  apiGatewayKey?: string;
  /** The client token that the games get; they call the gateway themselves. */
  apiGateway6DSdkKey?: string;
  esbServicesEndpoint?: string;
  mockServerEndpoint?: string;
  /** The content server. */
  hostname?: string;
  microServicesEndpoint?: string;
  /** Where the pictures of the countries' flags lie. */
  flagPicturesEndpoint?: string;
  /** Where the web portal finds content, if not behind the gateway. */
  adobeExperienceManagerApiEndpoint?: string;
}

/** What the card gateway knows the operator by, for one purpose. */
export interface GatewayService {
  name: `${GatewayServicePurposeEnum}`;
  accessCode: string;
  /** Signs the requests that carry the access code. */
  shaRequestPhrase: string;
}

export interface PayfortSettings {
  /** Both stand for all purposes while the gateway doesn't tell these apart. */
  shaRequestPhrase?: string;
  accessCode?: string;
  services?: Partial<Record<'dev' | 'uat' | 'prod', GatewayService[]>>;
  merchantIdentifier?: string;
  /** The gateway's page that takes a card: for production, and for everything else. */
  productionPaymentPage?: string;
  testPaymentPage?: string;
  /** Where the gateway leads when it is done. */
  purchaseReturnUrl?: string;
  encryptionKey?: string;
  appleMerchantId?: string;
}

export interface OtpTemplateIds {
  mnp?: string;
  mnpVek?: string;
  checkout?: string;
  manageNumber?: string;
  deliveryContact?: string;
  simTermination?: string;
}

export interface SelfActivationSettings {
  apikey?: string;
  systemId?: string;
  destinationURL?: string;
  callbackUrl?: string;
  /** What the check of a customer's identity is told of the place where it was made. */
  agentIdType?: string;
  branchName?: string;
  referenceNumber?: string;
  sourceType?: string;
}

/** How the back end enciphers what it tells only the app. Salt and vector are hexadecimal. */
export interface CipherSettings {
  passPhrase: string;
  salt: string;
  initialisationVector: string;
  /** Under the key derivation. */
  hash: 'sha1' | 'sha256';
}

/** Where the newest version of the iPhone app can be asked for. */
export interface AppStoreSettings {
  lookupAddress: string;
  appId: string;
}

export type LinkByLanguage = Partial<Record<`${LanguageEnum}`, string>>;

/** All that the library knows of its host. A nested record is one value: it is replaced whole. */
export interface LibraryConfig {
  env: `${EnvEnum}`;
  system: `${SystemEnum}`;
  cachedDescriptors: CacheDescriptor[];
  shop: ShopSettings;
  timeoutRequestsInMilliseconds: number;
  analytics: AnalyticsCallbacks;
  /** The care agent in whose name identities are checked. */
  agentIdNumber: string;
  translate: Translate;
  language: `${LanguageEnum}`;
  localStorage: KeyValueStorage;
  /** Completes a birth date that is given as month and year only. */
  defaultBirthDayFor2Fa: string;
  cipher: CipherSettings;
  appStore: AppStoreSettings;
  version?: string;
  /** Environment of the feature-flag service. */
  featureTogglesKey?: string;
  /** Whether the phone has the Huawei services. */
  hasHms?: boolean;
  remoteConfigValues?: Record<string, string>;
  payfort?: PayfortSettings;
  services?: ServiceSettings;
  geolocation?: {
    mapsKey?: string;
    /** The web services of the maps provider. */ mapsEndpoint?: string;
  };
  selfActivation?: SelfActivationSettings;
  /** Message template of each purpose of a one-time code. */
  otpTemplateIds?: OtpTemplateIds;
  /** Offers of plastic SIM cards, separated by ";": their lines may change to an eSIM. */
  physicalSimIds?: string;
  /** The web pages that lines' calls can be controlled on: for production, and for everything else. */
  corvelPortal?: { production: string; test: string };
  /** The social network by which customers can be written to, and what it knows the app by. */
  socialNetwork?: { endpoint: string; clientId: string };
  termsAndConditionsLink?: LinkByLanguage;
  privacyPolicyLink?: LinkByLanguage;
}
