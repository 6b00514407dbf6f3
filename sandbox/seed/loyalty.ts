/*
 * Builds the loyalty accounts of two customers, with their points history, from short lists of
 * movements that hold an age in days instead of a date. The caller's now passes through
 * createLoyaltyAccounts into dated, which turns each age into a real date, so the history moves
 * along with the clock. The referrals stay as day offsets and are not converted here.
 */
import { daysFrom } from '../clock';
import type { Seeded } from '../records/model';
import type { LoyaltyAccount, PointsMovement, Referral } from '../records/service';

/** For an invitation that was accepted. */
export const INVITATION_POINTS = 300;
/**
 * Built from INVITATION_POINTS, so the text and the number can't drift apart. FRIENDS_REWARD below
 * is plain text with no number behind it.
 */
export const OWN_REWARD = {
  en: `${INVITATION_POINTS} points`,
  ar: `${INVITATION_POINTS} نقطة`,
};
export const FRIENDS_REWARD = { en: '5 GB', ar: '5 جيجابايت' };

type Movement = Omit<PointsMovement, 'id' | 'at'>;

const cafe = { name: 'Nakhla Café', branch: 'Olaya' };
const grocer = { name: 'Sidra Grocer', branch: 'King Fahd Road' };
const recharge: Movement = { points: 50, code: 'MTT_001', offerId: 'SRV1110009100' };
const plan: Movement = { points: 120, code: 'MTT_001', offerId: 'SRV1110002001' };

/**
 * Newest first, as dated numbers the entries in list order. The oldest one, at 390 days, still
 * falls after the account's activeFrom of 400 days ago.
 */
const ofNoura: [daysAgo: number, Movement][] = [
  [0.1, plan],
  [1.2, { points: -200, code: 'MTT_004', partner: cafe }],
  [3.4, recharge],
  [7.96, { points: 80, code: 'MTT_003', partner: grocer }],
  [12.5, { points: -150, code: 'MTT_004', partner: grocer }],
  [26.3, { points: 250, code: 'MTT_003', partner: cafe }],
  [390, { points: 2000, code: 'MTT_001', offerId: 'SRV1110002001' }],
];

/** What a customer does again and again. */
const habits: Movement[] = [
  { points: 35, code: 'MTT_003', partner: grocer },
  { points: 12, code: 'MTT_003', partner: cafe },
  recharge,
  { points: 28, code: 'MTT_003', partner: grocer },
  { points: -90, code: 'MTT_004', partner: cafe },
  plan,
  { points: 9, code: 'MTT_003', partner: cafe },
];

/**
 * Repeats the seven habits every 1.3 days. The last entry is 0.2 + 559 * 1.3 = 726.9 days old,
 * just inside the 730 days of the account; a longer list would reach back before activeFrom. The
 * remainder keeps the index in range, so the fallback only satisfies the type.
 */
const ofDana = Array.from({ length: 560 }, (_, index): [number, Movement] => [
  0.2 + index * 1.3,
  habits[index % habits.length] ?? recharge,
]);

/**
 * Ids count from one within a prefix, as in MTX-31-0001, so each account needs a prefix of its
 * own.
 */
const dated = (now: Date, prefix: string, movements: [daysAgo: number, Movement][]) =>
  movements.map(([daysAgo, movement], index) => ({
    id: `${prefix}-${String(index + 1).padStart(4, '0')}`,
    at: daysFrom(now, -daysAgo),
    ...movement,
  }));

export const createLoyaltyAccounts = (now: Date): LoyaltyAccount[] => [
  {
    memberId: 'MRL-100001',
    msisdn: '966500000001',
    activeFrom: daysFrom(now, -400),
    movements: dated(now, 'MTX-1', ofNoura),
  },
  {
    memberId: 'MRL-100031',
    msisdn: '966500000031',
    activeFrom: daysFrom(now, -730),
    movements: dated(now, 'MTX-31', ofDana),
  },
];

export const referrals: Seeded<Referral, 'invitedAt' | 'acceptedAt'>[] = [
  { msisdn: '966500000001', friend: '966500000004', invitedAt: -3 },
  { msisdn: '966500000001', friend: '966500000010', invitedAt: -9, acceptedAt: -8.1 },
];
