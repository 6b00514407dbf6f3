import { Platform } from 'react-native';
import {
  SystemEnum,
  type CipherSettings,
  type DynamicConfiguration,
  type EnvEnum,
  type LanguageEnum,
  type LibraryConfig,
  type Translate,
} from 'tavro_library';
import { app } from '../../platform/device';
import { hasHuaweiServices } from '../../platform/huawei';
import { EnvironmentConfig as values, secureFor } from '../../settings';
import { analyticsCallbacks } from '../measuring/analyticsCallbacks';
import { setupRemoteConfig } from './remoteConfig';
import { localStorage } from './sessionStore';

interface StartValues {
  translate: Translate;
  language: LanguageEnum;
  /** What the back end said at the last start; it counts more than the build's own values. */
  configCachedValues?: Partial<DynamicConfiguration> | undefined;
}

/** All that the library is to know of this build, this device and this start. */
export async function buildLibraryConfig({
  translate,
  language,
  configCachedValues,
}: StartValues): Promise<Partial<LibraryConfig>> {
  const [hasHms, remoteConfigValues] = await Promise.all([
    hasHuaweiServices().catch(() => false),
    setupRemoteConfig(),
  ]);
  const timeout = Number.parseInt(values.TIMEOUT_IN_MILLISECONDS, 10);

  return {
    env: values.ENV as EnvEnum,
    remoteConfigValues,
    featureTogglesKey: secureFor('FEATURE_TOGGLES_KEY'),
    hasHms,
    system: Platform.OS === 'ios' ? SystemEnum.AppIOS : SystemEnum.AppAndroid,
    version: app.version,
    payfort: {
      shaRequestPhrase: secureFor('PAYFORT_SHA_PHRASE'),
      accessCode: secureFor('PAYFORT_ACCESS_CODE'),
      merchantIdentifier: secureFor('PAYFORT_MERCHANT_IDENTIFIER'),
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
    geolocation: { mapsKey: values.MAPS_API_KEY },
    timeoutRequestsInMilliseconds: Number.isNaN(timeout) ? undefined : timeout,
    analytics: analyticsCallbacks,
    selfActivation: {
      apikey: secureFor('DEFAULT_SELFACTIVATION_API_KEY'),
      systemId: secureFor('DEFAULT_SELFACTIVATION_SYSTEM_ID'),
      destinationURL: values.DEFAULT_SELFACTIVATION_DESTINATION_URL,
      callbackUrl: values.DEFAULT_SELFACTIVATION_CALLBACK_URL,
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
    termsAndConditionsLink: {
      ar: values.TERMS_AND_CONDITIONS_LINK_AR,
      en: values.TERMS_AND_CONDITIONS_LINK_EN,
    },
    privacyPolicyLink: { ar: values.PRIVACY_POLICY_AR, en: values.PRIVACY_POLICY_EN },
    translate,
    language,
    localStorage,
    defaultBirthDayFor2Fa: values.DEFAULT_BIRTHDAY_FOR_2FA,
    cipher: {
      passPhrase: secureFor('CIPHER_PASS_PHRASE'),
      salt: secureFor('CIPHER_SALT'),
      initialisationVector: secureFor('CIPHER_VECTOR'),
      hash: values.CIPHER_HASH as CipherSettings['hash'],
    },
    appStore: { lookupAddress: values.APP_STORE_LOOKUP_URL, appId: values.APP_STORE_ID },
    ...configCachedValues,
  };
}
