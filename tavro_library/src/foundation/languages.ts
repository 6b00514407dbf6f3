/**
 * Gives English and Arabic their lowercase two-letter codes.
 */
export enum LanguageEnum {
  EN = 'en',
  AR = 'ar',
}
