import type { ServerMirelAccount } from '../foundation/calls/campaign';

/** Somebody's account in the loyalty programme; what isn't known is empty. */
export interface MirelAccountDetails {
  loyaltyId: string;
  loyaltyStatus: string;
  balanceRewardPoints: string;
  /** Will soon be lost. */
  expiringRewardPoints: string;
}

/** Nothing when the answer tells nothing. */
export function mapMirelAccountDetails(
  account?: ServerMirelAccount,
): MirelAccountDetails | undefined {
  const entries = account?.relatedEntity ?? [];
  if (entries.length === 0) return undefined;
  const read = (type: keyof MirelAccountDetails) =>
    entries.filter((entry) => entry['@type'] === type).at(-1)?.id ?? '';
  return {
    loyaltyId: read('loyaltyId'),
    loyaltyStatus: read('loyaltyStatus'),
    balanceRewardPoints: read('balanceRewardPoints'),
    expiringRewardPoints: read('expiringRewardPoints'),
  };
}
