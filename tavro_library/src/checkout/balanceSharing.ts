/*
 * Builds the request body that switches one account balance on or off for one line. The caller
 * passes the balance as it stands now, and the request asks for the opposite. The line's id is
 * looked up by its number among the session's subscriptions.
 */
import type { UserSession } from '../foundation/session/userSession';
import { ManageBalanceOptionsId } from '../foundation/values/accounts';
import { SharingTypeEnum } from '../foundation/values/internal/sharing';
import { BucketTypeServerEnum, ProductTypeServerEnum } from '../foundation/values/plans';

/**
 * The Record type demands an entry for each option, so a new one won't compile until its bucket
 * type is given.
 */
const BUCKET_TYPES: Record<ManageBalanceOptionsId, BucketTypeServerEnum> = {
  [ManageBalanceOptionsId.ACCOUNT_BALANCE]: BucketTypeServerEnum.ACCOUNT_BALANCE,
  [ManageBalanceOptionsId.PAYG_LOCAL]: BucketTypeServerEnum.PAYG_LOCAL,
  [ManageBalanceOptionsId.PAYG_ROAMING]: BucketTypeServerEnum.PAYG_ROAMING,
};

interface SharedBalance {
  id: ManageBalanceOptionsId;
  /** The line's product that stands for the balance. */
  instanceId?: string;
  /**
   * Whether the line uses the balance now: true sends isShared false.
   */
  isActive: boolean;
}

/** The request that lets a line use a balance of the account, or no longer. */
export const buildBalanceSharePayload = (
  { id, instanceId, isActive }: SharedBalance,
  { accountId, accountSubscriptions }: UserSession,
  msisdn: string,
) => ({
  partyAccount: { id: accountId },
  '@type': SharingTypeEnum.WALLET_SHARE,
  bucket: [
    {
      '@type': BUCKET_TYPES[id],
      isShared: !isActive,
      sharingDetails: [
        {
          product: [
            {
              id: accountSubscriptions.find((line) => line.msisdn === msisdn)?.id,
              publicIdentifier: msisdn,
              '@type': ProductTypeServerEnum.SUBSCRIPTION,
            },
          ],
        },
      ],
    },
  ],
  ...(instanceId && { relatedEntities: [{ id: instanceId }] }),
});
