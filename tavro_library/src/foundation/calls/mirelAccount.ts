import { fetchMirelAccountDetails, type ServerMirelAccount } from './campaign';
import { HttpStatusCodeEnum } from '../requests/apiResponse';
import { requireAnswer } from '../requests/requireAnswer';

/** Somebody's account in the loyalty programme; what isn't known is empty. */
export interface MirelAccountDetails {
  loyaltyId: string;
  loyaltyStatus: string;
  balanceRewardPoints: string;
  /** Will soon be lost. */
  expiringRewardPoints: string;
}

/** Nothing when the answer tells nothing. */
function mapMirelAccountDetails(account?: ServerMirelAccount): MirelAccountDetails | undefined {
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

export interface MirelMembership {
  isMember: boolean;
  details?: MirelAccountDetails | undefined;
}

/** Whether a number has joined the loyalty programme, and what it has there. Rejects when unknown. */
export async function loadMirelMembership(msisdn: string): Promise<MirelMembership> {
  const answer = fetchMirelAccountDetails({ msisdn });
  if ((await answer).statusCode === HttpStatusCodeEnum.NOT_FOUND) return { isMember: false };
  return { isMember: true, details: mapMirelAccountDetails(await requireAnswer(answer)) };
}
