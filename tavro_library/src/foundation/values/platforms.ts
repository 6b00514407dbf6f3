/** What registers a device for push messages. */
export enum PlatformType {
  APP = 'app',
  WEB = 'web',
}

export enum Plataform {
  IOS = 'ios',
  ANDROID = 'android',
  WEB = 'web',
}
