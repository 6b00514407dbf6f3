export type Ticket = {
  id: string;
  msisdn: string;
  type: string;
  /** From the general to the particular, in three levels. */
  category: [string, string, string];
  notes: { type: string; text: string }[];
  status: string;
  createdAt: string;
};

export type LoyaltyAccount = {
  memberId: string;
  msisdn: string;
  points: number;
  expiringPoints: number;
  /** Joining is only accepted at first: the account appears later. */
  activeFrom: string;
  /** Earned points are positive, spent ones negative; each with its product or partner. */
  transactions: { id: string; at: string; points: number; with: string }[];
};

/** A friend who came with the code of a line, and what both get for it. */
export type Referral = {
  code: string;
  msisdn: string;
  friend: string;
  joinedAt: string;
  status: string;
  rewards: { friend: string; referrer: string };
};
