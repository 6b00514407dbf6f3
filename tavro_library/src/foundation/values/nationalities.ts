/** Saudi Arabia among the nationalities of the reference data; `countryCodes` has other ids. */
export const DEFAULT_SAUDI_COUNTRY_ID = '113';
