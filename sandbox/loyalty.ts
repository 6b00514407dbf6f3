/*
 * Keeps track of who collects points and works out how many they have. No balance is stored: it is
 * summed up at each call from the account's own movements, the payments made with points and the
 * invitations that friends have accepted. Joining and accepting only add or date records, and the
 * next reading picks them up.
 */
import { daysFrom } from './clock';
import { cartById, lineByNumber } from './model';
import { movementsOfLine } from './movements';
import type { Model } from './records/model';
import type { LoyaltyAccount, PointsMovement } from './records/service';
import { refuse } from './refusal';
import { INVITATION_POINTS } from './seed/loyalty';
import { DATA_LINE } from './seed/people';

/** So long after an accepted request the account appears. */
const SECONDS_TO_APPEAR = 10;

/**
 * An account made by join is hidden here until the sandbox's clock reaches its activeFrom, so
 * moving the clock forward makes it appear.
 */
export const findMember = (model: Model, msisdn: string | undefined, now: Date) =>
  model.loyaltyAccounts.find(
    (account) => account.msisdn === msisdn && account.activeFrom <= now.toISOString(),
  );

/** All that was earned and spent, in no order. */
export const movementsOf = (model: Model, { msisdn, movements }: LoyaltyAccount) => [
  ...movements,
  ...movementsOfLine(model, msisdn)
    .filter(({ method }) => method === 'LOYAL')
    .map((payment): PointsMovement => {
      const [item] = cartById(model, payment.cartId)?.cartItem ?? [];
      // The sign is turned round: a payment of 200 points counts as -200. Its refund comes as a
      // movement of -200 by the same method, and so gives the 200 back.
      const { id, amount, paidAt } = payment;
      return {
        id,
        at: paidAt,
        points: -amount,
        code: 'MTT_001',
        offerId: item?.product?.id ?? undefined,
      };
    }),
  ...model.referrals
    .filter((referral) => referral.msisdn === msisdn)
    .flatMap(({ friend, acceptedAt }): PointsMovement[] => {
      const movement = { id: `INV-${friend}`, points: INVITATION_POINTS, code: 'MTT_002' as const };
      return acceptedAt ? [{ ...movement, at: acceptedAt }] : [];
    }),
];

export const pointsOf = (model: Model, account: LoyaltyAccount) =>
  movementsOf(model, account).reduce((sum, { points }) => sum + points, 0);

/** Accepts a request to join; lines for data only have nobody who could collect points. */
export const join = (model: Model, msisdn: string, now: Date) => {
  // Looks at the accounts directly and not through findMember, so a second request is also refused
  // while the first account has yet to appear.
  if (model.loyaltyAccounts.some((account) => account.msisdn === msisdn))
    refuse(409, { errorCode: '409', errorMessage: 'The number has joined already' });
  if (lineByNumber(model, msisdn)?.offering.id === DATA_LINE)
    refuse(400, { errorCode: 'APIM-400', errorMessage: 'A line for data only can not join' });
  // daysFrom counts in days, so the seconds are divided by those of a day: 10 / 86,400 of a day is
  // 10 seconds.
  model.loyaltyAccounts.push({
    memberId: `MRL-${msisdn.slice(-6)}`,
    msisdn,
    activeFrom: daysFrom(now, SECONDS_TO_APPEAR / 86_400),
    movements: [],
  });
};

/** The code that a number hands on to its friends. */
export const invitationCodeOf = (msisdn: string) =>
  Number(msisdn).toString(36).slice(-6).toUpperCase();

/** The friend takes out a line with the code. */
export const acceptInvitation = (model: Model, msisdn: string, friend: string, now: Date) => {
  const at = now.toISOString();
  // There is one referral for each pair of number and friend, and a date of acceptance once set is
  // kept. Accepting again therefore brings no further points.
  const known = model.referrals.find((each) => each.msisdn === msisdn && each.friend === friend);
  if (known) known.acceptedAt ??= at;
  else model.referrals.push({ msisdn, friend, invitedAt: at, acceptedAt: at });
};
