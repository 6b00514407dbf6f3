// Every start needs this one digest; the package with all the others is nine times as large.
import md5 from 'blueimp-md5';

/** Who an event is about, as the analytics service may know it: the number only as a digest. */
export interface AnalyticsUserProperties {
  user_id: string;
  user_number_hashed?: string;
  account_name: string;
}

export const buildAnalyticsUserProperties = (
  ssoId: string,
  msisdn: string,
  accountId: string,
): AnalyticsUserProperties => ({
  user_id: ssoId,
  ...(msisdn && { user_number_hashed: md5(msisdn) }),
  account_name: accountId,
});
