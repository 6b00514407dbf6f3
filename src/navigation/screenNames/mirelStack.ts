/** Routes of the loyalty stack. */
export const MirelStackScreensEnum = {
  ACCOUNT_DETAILS: 'AccountDetails',
  PARTNERS: 'Partners',
  PARTNER_DETAILS: 'PartnerDetails',
  HISTORY: 'History',
} as const;
