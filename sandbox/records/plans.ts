/** An offer that an account or a line has, with the changes made to it. */
export type AccountProduct = {
  id: string;
  offerId: string;
  accountId: string;
  /** Only for an offer of one line. */
  lineId?: string;
  /** The new line that it was bought with, which takes it along to where it is registered. */
  cameWith?: string;
  startsAt: string;
  endsAt: string;
  /** Only for what didn't start at once. */
  boughtAt?: string;
  /** When it stopped for a while. */
  pausedAt?: string;
  /** Absent when the offer simply ends. */
  autoRenew?: boolean;
  /** Bought, but not used before the customer starts it or its start date comes. */
  waitsForStart?: boolean;
  /** The size chosen for each allowance, in a plan that the customer put together. */
  steps?: Record<string, string>;
  /** What each line may use of an allowance, or has reserved for it, by allowance and line. */
  reserved?: Record<string, Record<string, number>>;
  redeemCode?: string;
};

export type UsageRecord = {
  id: string;
  lineId: string;
  kind: 'DATA' | 'VOICE' | 'SMS' | 'MMS' | 'VAS';
  at: string;
  /** Kilobytes, seconds, messages or times. */
  amount: number;
  /** What no plan covers is paid from the wallet. */
  cost?: number;
  /** Where it was taken from; nothing for what costs nothing. */
  productId?: string;
  allowanceId?: string;
  direction?: 'in' | 'out';
  with?: string;
  abroad?: string;
};
