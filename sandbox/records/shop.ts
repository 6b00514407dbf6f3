export type Translated = { en: string; ar: string };

/** What an offer gives: so much data, so many minutes or messages. */
export type Allowance = {
  id: string;
  kind: 'Data' | 'Voice' | 'SMS';
  /** In gigabytes, minutes or messages. */
  amount: number | 'unlimited';
  /** Part of the plan itself; the others are extras beside it. */
  inPlan: boolean;
  title: Translated;
};

export type Offer = {
  id: string;
  categoryId: string;
  kind: 'PLAN' | 'BYOP' | 'ALLOWANCE_ADDON' | 'CARDSNCODES';
  /** Whether it belongs to the whole account or to one line. */
  level: 'ACCOUNT' | 'SUBSCRIPTION';
  /** How the lines of an account share it: first come, or each its own part. */
  sharing?: 'SHARED_POOL' | 'RESERVED_POOL';
  price: number;
  period: 'MONTHLY' | 'WEEKLY' | 'ONETIME';
  validityInDays: number;
  isFeatured?: boolean;
  title: Translated;
  summary: Translated;
  picture: string;
  allowances: Allowance[];
};

/** One size of an allowance in a plan that the customer puts together. */
export type Step = { id: string; allowanceId: string; amount: number; price: number };

/** How many of an item are left at a place that delivers it. */
export type Stock = { itemId: string; placeId: string; amount: number };

export type FreeNumber = { msisdn: string; category: string; isReserved: boolean };

export type RechargeCard = { code: string; value: number; isUsed: boolean };
