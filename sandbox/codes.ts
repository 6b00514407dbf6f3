import { randomInt, randomUUID } from 'node:crypto';
import type { Clock } from './clock';
import { refuse } from './refusal';

/** What a code may be used for; one sent for one purpose is worth nothing for another. */
export type CodePurpose = 'login' | 'journey' | 'checkout' | 'join' | 'transfer' | 'callControl';

const LIFETIME_IN_SECONDS = 120;
const ATTEMPTS = 3;
const LOCK_IN_SECONDS = 15 * 60;

type Code = {
  purpose: CodePurpose;
  msisdn: string;
  code: string;
  expiresAt: number;
  attemptsLeft: number;
};

export type CodeDesk = {
  /** Sends a new code; an earlier one for the same purpose and number stops working. */
  send: (purpose: CodePurpose, msisdn: string) => { transactionId: string; expiresIn: number };
  /** Uses a code up and gives the number it was sent to; anything wrong refuses the call. */
  redeem: (purpose: CodePurpose, transactionId: string, code: string) => string;
  /** Was this transaction's code entered correctly, by the owner of this number? Asked once. */
  claimRedeemed: (transactionId: string, msisdn: string) => boolean;
  /** Nothing once it was used: the next may be on its way. */
  lastSentTo: (msisdn: string) => string | undefined;
};

export const createCodeDesk = (
  clock: Clock,
  onCode: (msisdn: string, code: string) => void,
): CodeDesk => {
  const open = new Map<string, Code>();
  const redeemed = new Map<string, string>();
  const lastSent = new Map<string, string>();
  const lockedUntil = new Map<string, number>();

  const refuseWhileLocked = (msisdn: string) => {
    const left = (lockedUntil.get(msisdn) ?? 0) - clock.now().getTime();
    if (left <= 0) return;
    refuse(403, {
      errorCode: '401',
      errorMessage: 'Too many wrong codes',
      errorReference: 'locked',
      remainingAttempts: 0,
      lockPeriod: Math.ceil(left / 1000),
    });
  };

  return {
    send: (purpose, msisdn) => {
      refuseWhileLocked(msisdn);
      for (const [id, earlier] of open)
        if (earlier.purpose === purpose && earlier.msisdn === msisdn) open.delete(id);
      const transactionId = randomUUID();
      const code = String(randomInt(10_000)).padStart(4, '0');
      open.set(transactionId, {
        purpose,
        msisdn,
        code,
        expiresAt: clock.now().getTime() + LIFETIME_IN_SECONDS * 1000,
        attemptsLeft: ATTEMPTS,
      });
      lastSent.set(msisdn, code);
      onCode(msisdn, code);
      return { transactionId, expiresIn: LIFETIME_IN_SECONDS };
    },

    redeem: (purpose, transactionId, typed) => {
      const sent = open.get(transactionId);
      if (sent?.purpose !== purpose)
        return refuse(400, {
          errorCode: '400',
          errorMessage: 'The code was replaced or never sent',
          errorReference: 'expired',
        });
      refuseWhileLocked(sent.msisdn);
      if (clock.now().getTime() > sent.expiresAt)
        return refuse(400, {
          errorCode: '400',
          errorMessage: 'The code has expired',
          errorReference: 'expired',
        });
      if (typed !== sent.code) {
        sent.attemptsLeft -= 1;
        if (sent.attemptsLeft === 0)
          lockedUntil.set(sent.msisdn, clock.now().getTime() + LOCK_IN_SECONDS * 1000);
        refuseWhileLocked(sent.msisdn);
        return refuse(400, {
          errorCode: '400',
          errorMessage: 'The code is wrong',
          errorReference: 'invalid',
          remainingAttempts: sent.attemptsLeft,
        });
      }
      open.delete(transactionId);
      if (lastSent.get(sent.msisdn) === typed) lastSent.delete(sent.msisdn);
      redeemed.set(transactionId, sent.msisdn);
      return sent.msisdn;
    },

    claimRedeemed: (transactionId, msisdn) =>
      redeemed.get(transactionId) === msisdn && redeemed.delete(transactionId),

    lastSentTo: (msisdn) => lastSent.get(msisdn),
  };
};
