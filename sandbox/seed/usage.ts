/** How a line uses an allowance day by day; the first amount is today's, the list starts again. */
type DataHabit = {
  lineId: string;
  productId: string;
  /**
   * Not enough to tell habits apart by itself: ALW2001001 occurs for several lines, and under both
   * PRD-1001 and PRD-1021.
   */
  allowanceId: string;
  /**
   * Can exceed the length of megabytes: 30 days over seven amounts make four full rounds and two
   * days more, so the use of 28 days ago is the first amount again.
   */
  days: number;
  /**
   * Seven amounts keep each one on the same weekday, and zeros hold the place of days without use.
   * A list of four, as for SUB-0010, moves through the week instead.
   */
  megabytes: number[];
};

/** A call or a message: how many days ago, and with whom. */
type Contact = {
  lineId: string;
  /**
   * Given together with allowanceId or not at all. Incoming contacts have neither, nor do the
   * outgoing ones that carry a cost.
   */
  productId?: string;
  allowanceId?: string;
  /**
   * Fractions set the time of day: 0.02 is about 29 minutes ago, and 1.52 about 36 and a half
   * hours.
   */
  daysAgo: number;
  /** Comes again every week, for a year. */
  isWeekly?: boolean;
  /**
   * Digits only, with the country code in front and no plus sign.
   */
  with: string;
  direction: 'in' | 'out';
  /** A message when there are none. */
  seconds?: number;
  /** A message with a picture. */
  hasPicture?: boolean;
  /**
   * Found where an outgoing contact names no allowance, as the call of 130 seconds for 2.2 and the
   * picture message for 0.5. Elsewhere it is undefined, not zero.
   */
  cost?: number;
  /** Where the line was, when abroad. */
  abroad?: string;
};

/** A service that asks for money each time it is used. */
type PaidService = { lineId: string; daysAgo: number; isWeekly?: boolean; cost: number };

/**
 * A line can have several habits at once, and their amounts add up: today SUB-0001 uses 640 of
 * PRD-1001 and 1310 of PRD-1002, 1950 megabytes in all. Lines can also share a product, as
 * SUB-0021, SUB-0022 and SUB-0023 do with PRD-1021, where today's use comes to 1240 + 720 + 1530 =
 * 3490.
 */
export const dataHabits: DataHabit[] = [
  {
    lineId: 'SUB-0001',
    productId: 'PRD-1001',
    allowanceId: 'ALW2001001',
    days: 30,
    megabytes: [640, 1480, 910, 1120, 2050, 1760, 830],
  },
  {
    lineId: 'SUB-0002',
    productId: 'PRD-1001',
    allowanceId: 'ALW2001001',
    days: 30,
    megabytes: [1220, 2340, 1890, 1440, 2610, 3080, 1700],
  },
  {
    lineId: 'SUB-0001',
    productId: 'PRD-1002',
    allowanceId: 'ALW2002001',
    days: 3,
    megabytes: [1310, 2870, 3460],
  },
  {
    lineId: 'SUB-0002',
    productId: 'PRD-1005',
    allowanceId: 'ALW2005001',
    days: 5,
    megabytes: [310, 890, 1240, 760],
  },
  {
    lineId: 'SUB-0003',
    productId: 'PRD-1006',
    allowanceId: 'ALW2006001',
    days: 26,
    megabytes: [1900, 420, 2260, 1350],
  },
  {
    lineId: 'SUB-0010',
    productId: 'PRD-1010',
    allowanceId: 'ALW2007001',
    days: 29,
    megabytes: [980, 1120, 860, 1010],
  },
  {
    lineId: 'SUB-0021',
    productId: 'PRD-1021',
    allowanceId: 'ALW2001001',
    days: 9,
    megabytes: [1240, 980, 1710],
  },
  {
    lineId: 'SUB-0022',
    productId: 'PRD-1021',
    allowanceId: 'ALW2001001',
    days: 9,
    megabytes: [720, 1060],
  },
  {
    lineId: 'SUB-0023',
    productId: 'PRD-1021',
    allowanceId: 'ALW2001001',
    days: 9,
    megabytes: [1530, 1890, 1120],
  },
  // On two days of each week nothing is used at all.
  {
    lineId: 'SUB-0031',
    productId: 'PRD-1031',
    allowanceId: 'ALW2007001',
    days: 365,
    megabytes: [730, 1290, 410, 0, 0, 1650, 880],
  },
  {
    lineId: 'SUB-0032',
    productId: 'PRD-1032',
    allowanceId: 'ALW2006001',
    days: 365,
    megabytes: [1840, 960, 2210, 0, 0, 1380, 1570],
  },
];

/**
 * Pairs like this one are spread into contacts, so that a product and its allowance go in
 * together. Three of them, this one, texts and international, belong to PRD-1001 and differ in the
 * allowance alone.
 */
const family = { productId: 'PRD-1001', allowanceId: 'ALW2001002' };
const unlimited = { productId: 'PRD-1004', allowanceId: 'ALW2004001' };
const student = { productId: 'PRD-1005', allowanceId: 'ALW2005002' };
const texts = { productId: 'PRD-1001', allowanceId: 'ALW2001005' };
const international = { productId: 'PRD-1001', allowanceId: 'ALW2001004' };

/**
 * For calls of SUB-0031, while smartTexts is for its messages. Both name PRD-1031, the product of
 * that line's data habit.
 */
const smart = { productId: 'PRD-1031', allowanceId: 'ALW2007002' };
const smartTexts = { productId: 'PRD-1031', allowanceId: 'ALW2007003' };

/** Dana's calls and messages. */
const weekly = [
  { daysAgo: 0.02, with: '966555201133', direction: 'out' as const, seconds: 245, ...smart },
  { daysAgo: 0.21, with: '966555201133', direction: 'in' as const, seconds: 62 },
  { daysAgo: 0.36, with: '966114500500', direction: 'out' as const, ...smartTexts },
  { daysAgo: 1.08, with: '966555447781', direction: 'out' as const, seconds: 3725, ...smart },
  { daysAgo: 1.31, with: '966555447781', direction: 'in' as const, seconds: 518 },
  { daysAgo: 1.52, with: '971501234567', direction: 'out' as const, seconds: 130, cost: 2.2 },
  { daysAgo: 2.12, with: '966555201133', direction: 'out' as const, ...smartTexts },
  { daysAgo: 2.27, with: '966555201133', direction: 'out' as const, hasPicture: true, cost: 0.5 },
  { daysAgo: 5.14, with: '966138001122', direction: 'out' as const, seconds: 890, ...smart },
  { daysAgo: 5.33, with: '966555447781', direction: 'out' as const, ...smartTexts },
  { daysAgo: 6.18, with: '97317654321', direction: 'in' as const, seconds: 205, abroad: 'BH' },
].map((contact) => ({ ...contact, lineId: 'SUB-0031', isWeekly: true }));

/**
 * A call between two seeded lines is entered once for each side, and the two entries have to
 * match: the 312 seconds of 0.1 days ago are "out" for SUB-0001 and "in" for SUB-0002. The weekly
 * rows get their lineId and isWeekly before they are spread in here. Their directions need "as
 * const", since that array has no type of its own and plain strings would not fit Contact.
 */
export const contacts: Contact[] = [
  {
    lineId: 'SUB-0001',
    daysAgo: 0.1,
    with: '966500000002',
    direction: 'out',
    seconds: 312,
    ...unlimited,
  },
  { lineId: 'SUB-0001', daysAgo: 0.3, with: '966112345678', direction: 'in', seconds: 95 },
  {
    lineId: 'SUB-0001',
    daysAgo: 1.2,
    with: '966555246810',
    direction: 'out',
    seconds: 1845,
    ...unlimited,
  },
  { lineId: 'SUB-0001', daysAgo: 2.4, with: '966500000002', direction: 'out', ...texts },
  {
    lineId: 'SUB-0001',
    daysAgo: 3.1,
    with: '97143456789',
    direction: 'out',
    seconds: 754,
    ...international,
  },
  { lineId: 'SUB-0001', daysAgo: 4.5, with: '966500000003', direction: 'out', ...texts },
  {
    lineId: 'SUB-0001',
    daysAgo: 5.2,
    with: '966138765432',
    direction: 'out',
    seconds: 2410,
    ...family,
  },
  {
    lineId: 'SUB-0001',
    daysAgo: 9.3,
    with: '97317123456',
    direction: 'in',
    seconds: 420,
    abroad: 'BH',
  },
  { lineId: 'SUB-0002', daysAgo: 0.1, with: '966500000001', direction: 'in', seconds: 312 },
  {
    lineId: 'SUB-0002',
    daysAgo: 0.6,
    with: '966555123456',
    direction: 'out',
    seconds: 1260,
    ...student,
  },
  {
    lineId: 'SUB-0002',
    daysAgo: 2.1,
    with: '966555123456',
    direction: 'out',
    seconds: 3725,
    ...student,
  },
  {
    lineId: 'SUB-0002',
    daysAgo: 5.4,
    with: '966555987654',
    direction: 'out',
    seconds: 1530,
    ...family,
  },
  { lineId: 'SUB-0002', daysAgo: 7.7, with: '966555987654', direction: 'out', ...texts },
  {
    lineId: 'SUB-0010',
    daysAgo: 1.6,
    with: '966555246810',
    direction: 'out',
    seconds: 14_100,
    productId: 'PRD-1010',
    allowanceId: 'ALW2007002',
  },
  ...weekly,
];

/**
 * Kept apart from contacts because such a charge has no other party, direction or length. Being
 * weekly, this one falls 1.15 days ago, 8.15 days ago and so on, at 1.5 each time.
 */
export const paidServices: PaidService[] = [
  { lineId: 'SUB-0031', daysAgo: 1.15, isWeekly: true, cost: 1.5 },
];
