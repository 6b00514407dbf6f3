export enum LanguageEnum {
  EN = 'en',
  AR = 'ar',
}

/** Where the app was built for. */
export enum EnvEnum {
  SIT = 'SIT',
  PROD = 'PROD',
  DEV = 'DEV',
  UAT = 'UAT',
}

/** What the library runs in. */
export enum SystemEnum {
  WebPortal = 'WEB_PORTAL',
  AppIOS = 'APP_IOS',
  AppAndroid = 'APP_ANDROID',
}

/** The sales channel that the back end is told with every request. */
export enum ChannelEnum {
  DIGAPP = 'DIGAPP',
  DIGWEB = 'DIGWEB',
}
