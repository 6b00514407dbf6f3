/*
 * Gathers the settings for the library into one object, from the build's values, the device, the
 * remote values and what the caller hands in. The two answers that need waiting are fetched first,
 * then the rest is put together in one go. Giving the object to the library is left to the caller.
 * Some of its parts are live: through translate, analytics and localStorage the library calls back
 * into the app. Importing localStorage also starts the session store's clean-up of secrets, before
 * anything is built.
 */
import { Platform } from 'react-native';
import {
  getConfigs,
  SystemEnum,
  type CipherSettings,
  type DynamicConfiguration,
  type EnvEnum,
  type GatewayService,
  type LanguageEnum,
  type LibraryConfig,
  type Translate,
} from 'tavro_library';
import { app } from '../../platform/device';
import { ShopCategoryId } from '../../navigation';
import { hasHuaweiServices } from '../../platform/huawei';
import { EnvironmentConfig as values, secureFor } from '../../settings';
import { analyticsCallbacks } from '../measuring/analyticsCallbacks';
import { setupRemoteConfig } from './remoteConfig';
import { localStorage } from './sessionStore';

/**
 * What only the caller knows at this start. Without configCachedValues, as when nothing has been
 * stored yet, the build's own values stand.
 */
interface StartValues {
  translate: Translate;
  language: LanguageEnum;
  /** What the back end said at the last start; it counts more than the build's own values. */
  configCachedValues?: Partial<DynamicConfiguration> | undefined;
}

/**
 * Limits readServices to three names, from PAYFORT_SERVICES_DEV to PAYFORT_SERVICES_PROD. An empty
 * text becomes '[]' and so an empty list, but a text that isn't JSON throws and makes
 * buildLibraryConfig reject.
 */
type GatewayServices = `PAYFORT_SERVICES_${'DEV' | 'UAT' | 'PROD'}`;

/** A list in one text, as build values are. */
const readServices = (name: GatewayServices): GatewayService[] =>
  JSON.parse(secureFor(name) || '[]');

/** All that the library is to know of this build, this device and this start. */
export async function buildLibraryConfig({
  translate,
  language,
  configCachedValues,
}: StartValues): Promise<Partial<LibraryConfig>> {
  // Asked at the same time, so the start waits only for the slower one. Promise.all fails as soon
  // as one of them does, hence a failed Huawei check counts as false; setupRemoteConfig turns a
  // failed fetch into empty texts by itself.
  const [hasHms, remoteConfigValues] = await Promise.all([
    hasHuaweiServices().catch(() => false),
    setupRemoteConfig(),
  ]);
  // Takes the digits at the front: '45000ms' gives 45000, while 'never' and '' give NaN. Below,
  // NaN is replaced by undefined, so the library doesn't get it as a time-out; a 0 would be passed
  // on.
  const timeout = Number.parseInt(values.TIMEOUT_IN_MILLISECONDS, 10);

  // Two entries depend on order. In shop the library's present settings are spread first, so that
  // only the boosters' category is replaced and the rest survives. For defaultBirthDayFor2Fa the
  // stored value comes before the build's, and an empty one is passed over: a stored '1' beats a
  // build value of '15', a stored '' leaves '15'.
  return {
    env: values.ENV as EnvEnum,
    remoteConfigValues,
    featureTogglesKey: secureFor('FEATURE_TOGGLES_KEY'),
    hasHms,
    // The page plays an iPhone: only those have Apple Pay.
    system: Platform.OS === 'android' ? SystemEnum.AppAndroid : SystemEnum.AppIOS,
    version: app.version,
    payfort: {
      shaRequestPhrase: secureFor('PAYFORT_SHA_PHRASE'),
      accessCode: secureFor('PAYFORT_ACCESS_CODE'),
      merchantIdentifier: secureFor('PAYFORT_MERCHANT_IDENTIFIER'),
      services: {
        dev: readServices('PAYFORT_SERVICES_DEV'),
        uat: readServices('PAYFORT_SERVICES_UAT'),
        prod: readServices('PAYFORT_SERVICES_PROD'),
      },
      testPaymentPage: values.PAYFORT_API_TEST_ENDPOINT,
      productionPaymentPage: values.PAYFORT_API_PROD_ENDPOINT,
      purchaseReturnUrl: values.PAYFORT_PURCHASE_RETURN_URL,
      encryptionKey: secureFor('PAYFORT_ENCRYPTION_KEY'),
      appleMerchantId: secureFor('APPLE_MERCHANT_ID'),
    },
    services: {
      apiGatewayEndpoint: values.GATEWAY_SERVICES_API_ENDPOINT,
      apiGatewayKey: secureFor('GATEWAY_SERVICES_API_KEY'),
      apiGateway6DSdkKey: secureFor('GATEWAY_SERVICES_6D_SDK_API_KEY'),
      esbServicesEndpoint: values.ESB_SERVICES_API_ENDPOINT,
      mockServerEndpoint: values.MOCKS_SERVICES_API_ENDPOINT,
      hostname: values.HOSTNAME_SERVICES_API_ENDPOINT,
      flagPicturesEndpoint: values.FLAG_PICTURES_URL,
    },
    shop: { ...getConfigs().shop, boostersCategoryNameIdentifier: ShopCategoryId.Addons },
    geolocation: { mapsKey: values.MAPS_API_KEY, mapsEndpoint: values.MAPS_SERVICES_URL },
    timeoutRequestsInMilliseconds: Number.isNaN(timeout) ? undefined : timeout,
    analytics: analyticsCallbacks,
    selfActivation: {
      apikey: secureFor('DEFAULT_SELFACTIVATION_API_KEY'),
      systemId: secureFor('DEFAULT_SELFACTIVATION_SYSTEM_ID'),
      destinationURL: values.DEFAULT_SELFACTIVATION_DESTINATION_URL,
      callbackUrl: values.DEFAULT_SELFACTIVATION_CALLBACK_URL,
      referenceNumber: values.DEFAULT_SELFACTIVATION_REFERENCE_NUMBER,
    },
    otpTemplateIds: {
      mnp: values.MNP_OTP_TEMPLATE_ID,
      mnpVek: values.MNP_VEK_OTP_TEMPLATE_ID,
      checkout: values.CHECKOUT_TEMPLATE_ID,
      manageNumber: values.MANAGE_NUMBER_TEMPLATE_ID,
      deliveryContact: values.DELIVERY_CONTACT_TEMPLATE_ID,
      simTermination: values.SIM_TERMINATION_TEMPLATE_ID,
    },
    physicalSimIds: values.PHYSICAL_SIM_IDS,
    corvelPortal: {
      production: values.CORVEL_PORTAL_PROD_URL,
      test: values.CORVEL_PORTAL_TEST_URL,
    },
    socialNetwork: {
      endpoint: values.SOCIAL_NETWORK_ENDPOINT,
      clientId: values.SOCIAL_NETWORK_CLIENT_ID,
    },
    termsAndConditionsLink: {
      ar: values.TERMS_AND_CONDITIONS_LINK_AR,
      en: values.TERMS_AND_CONDITIONS_LINK_EN,
    },
    privacyPolicyLink: { ar: values.PRIVACY_POLICY_AR, en: values.PRIVACY_POLICY_EN },
    translate,
    language,
    localStorage,
    // Of what is stored nothing else counts: the addresses to which the tokens go are the build's own.
    defaultBirthDayFor2Fa:
      configCachedValues?.defaultBirthDayFor2Fa || values.DEFAULT_BIRTHDAY_FOR_2FA,
    cipher: {
      passPhrase: secureFor('CIPHER_PASS_PHRASE'),
      salt: secureFor('CIPHER_SALT'),
      initialisationVector: secureFor('CIPHER_VECTOR'),
      hash: values.CIPHER_HASH as CipherSettings['hash'],
    },
    appStore: { lookupAddress: values.APP_STORE_LOOKUP_URL, appId: values.APP_STORE_ID },
  };
}
