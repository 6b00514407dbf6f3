import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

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
  ...(msisdn && { user_number_hashed: bytesToHex(md5(utf8ToBytes(msisdn))) }),
  account_name: accountId,
});
