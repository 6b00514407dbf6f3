export type Ticket = {
  id: string;
  msisdn: string;
  type: string;
  /** From the general to the particular. */
  category: string[];
  notes: { type: string; text: string }[];
  status: string;
  createdAt: string;
  /** What agents have noted, by the codes of the choices. */
  care?: { queue?: string; priority?: string; source?: string; creator?: string };
};

/** Points that were earned, or spent: those are negative. */
export type PointsMovement = {
  id: string;
  at: string;
  points: number;
  /** With a product of the shop, an invitation, or a partner for the last two. */
  code: 'MTT_001' | 'MTT_002' | 'MTT_003' | 'MTT_004';
  offerId?: string;
  partner?: { name: string; branch: string };
};

export type LoyaltyAccount = {
  memberId: string;
  msisdn: string;
  /** Joining is only accepted at first: the account appears later. */
  activeFrom: string;
  /** Those with partners and from before; payments and invitations add their own. */
  movements: PointsMovement[];
};

/** A friend whom a line has invited. */
export type Referral = {
  msisdn: string;
  friend: string;
  invitedAt: string;
  /** The friend has come, which brings both their rewards. */
  acceptedAt?: string;
};
