export type Translated = { en: string; ar: string };

/** A category of the shop. */
export type Category = {
  id: string;
  /** The app knows some categories by it. */
  name: string;
  parentId?: string;
  /** What it sells is paid for with loyalty points. */
  takesPoints?: boolean;
  title: Translated;
  picture: string;
  backgroundColor: string;
};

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

/** A choice between variants, such as colours. */
export type VariantGroup = {
  differIn: 'COLOR' | 'CAPACITY' | 'SIM_TYPE' | 'VALIDITY' | 'VALUE';
  title: Translated;
  options: VariantOption[];
};

export type VariantOption = {
  label: Translated;
  picture?: string;
} & (
  | {
      /** What is bought with this choice. */
      offerId: string;
    }
  | { next: VariantGroup }
);

export type Badge = { name: string; title: Translated; backgroundColor: string; textColor: string };

export type Offer = {
  id: string;
  /** Where the shop lists it. Parts and variants of other offers are listed nowhere. */
  categoryId?: string;
  kind:
    | 'PLAN'
    | 'BYOP'
    | 'ALLOWANCE_ADDON'
    | 'CARDSNCODES'
    | 'SUBSCRIPTION'
    | 'REWARD'
    | 'SIMPLAN'
    | 'SIMCARD'
    | 'MOBILE_LINE'
    | 'MOBILEDEVICE'
    | 'RECHARGE'
    | 'MSISDN_NUMBER'
    | 'SERVICE'
    | 'ADJUST_WALLET';
  /** Whether it belongs to the whole account or to one line. */
  level: 'ACCOUNT' | 'SUBSCRIPTION';
  /** How the lines of an account share it: first come, or each its own part. */
  sharing?: 'SHARED_POOL' | 'RESERVED_POOL';
  /** Before tax. */
  price: number;
  /** What it costs without the promotion that runs. */
  regularPrice?: number;
  /** What it costs who pays with loyalty points. */
  points?: number;
  period: 'MONTHLY' | 'WEEKLY' | 'ONETIME';
  /** Nothing for what doesn't end. */
  validityInDays: number;
  /** It can run for one of these instead. */
  otherValidities?: number[];
  isFeatured?: boolean;
  title: Translated;
  summary: Translated;
  /** More than the summary says, in HTML. */
  description?: Translated;
  picture: string;
  allowances: Allowance[];

  /** Agents alone find it, and only those who may move money. */
  isForAgents?: boolean;
  /** Everybody's, unless it is for one kind of visitor alone. */
  audience?: 'GUEST' | 'EXISTING';
  /** Only for who activates a SIM card that came without a plan. */
  isForOwnSim?: boolean;
  /** Only for who gets a line with its number, and with one kind of SIM alone. */
  isForOwnNumber?: boolean;
  tags?: string[];
  badge?: Badge;
  isGift?: boolean;
  /** Delivered from a stock that can run out. */
  isStocked?: boolean;
  /** What a bundle is made of. */
  parts?: string[];
  variants?: VariantGroup;
  /** What this is a variant of: they share one content. */
  varietyOf?: string;
  /** A page of ours, for what is ordered there. */
  opensPage?: string;
  /** Further things that only some services look for. */
  characteristics?: Record<string, string | { value: string; description: string }[]>;
  /** Further tabs of its page. */
  details?: { title: Translated; lines: Translated[] }[];
};

/** One size of an allowance in a plan that the customer puts together. */
export type Step = {
  id: string;
  allowanceId: string;
  amount: number;
  price: number;
  /** Of a plan that can run for several. */
  validityInDays?: number;
};

/** A city that is delivered to, with the place that its stock lies in. */
export type City = { placeId: string; code: string; name: Translated };

/** A town on the map. */
export type Town = {
  name: Translated;
  province: Translated;
  /** Saudi Arabia, unless another is named. */
  country?: Translated;
  postalCode: string;
  lat: number;
  lng: number;
  streets: Street[];
};

export type Street = { name: Translated; lat: number; lng: number };

/** How many of an item are left at a place that delivers it. */
export type Stock = { itemId: string; placeId: string; amount: number };

/** A number that nobody has yet. */
export type FreeNumber = { msisdn: string; inventoryGroup: string };

/** Kept for whoever chose it, for a while. */
export type NumberReservation = { msisdn: string; holder: string; endsAt: string };

export type Voucher = { code: string; value: number; isUsed: boolean };

/** A card from a shop whose serial number somebody has typed, to activate it next. */
export type CardAtHand = { iccid: string; holder: string };
