/*
 * Carries out what a buyer submits at the end of a checkout: it answers with details for the next
 * step, refuses, or takes the money and orders the cart. The details that are present choose one
 * handler, and the ways that lead to an order meet in payAndOrder. A wallet takes two submissions,
 * linked by codeTransactionId on the open payment. A card may have to wait for the bank, and the
 * rest of its work then lies as a callback in world.atTheBank.
 */
import { randomUUID } from 'node:crypto';
import type { CheckoutDetail } from 'tavro_library';
import { totalOf } from '../cartPrices';
import { lineByNumber } from '../model';
import type { Cart } from '../records/carts';
import { refuseMissing } from '../refusal';
import {
  cardOutcomes,
  walletRefusals,
  walletRefusalsOfCode,
  WRONG_SECURITY_CODE,
  WRONG_WALLET_CODE,
} from '../seed/testCards';
import { brandOf } from '../services/paymentMethods';
import type { World } from '../world';
import { orderCart } from './order';
import { findOpenPayment, noteAdjustment, refusePayment, takeMoney } from './pay';

type Submission = {
  world: World;
  cart: Cart;
  /** By their keys. */
  details: Record<string, string | undefined>;
  /** Nobody's for a visitor. */
  buyersNumber?: string;
  address: string;
};

/**
 * Money comes before the order, so an error thrown by takeMoney leaves the cart unordered. A cart
 * that costs 0 goes straight on to the order.
 */
const payAndOrder = ({ world, cart, buyersNumber }: Submission) => {
  const now = world.clock.now();
  if (totalOf(world.model, cart) > 0)
    takeMoney(world.model, findOpenPayment(world.model, cart), now, buyersNumber);
  if (cart.type === 'adjust_wallet') noteAdjustment(world.model, cart);
  orderCart(world.model, now, cart, buyersNumber);
  return [];
};

const findSavedCard = ({ world, details }: Submission) =>
  world.model.savedCards.find(({ gatewayToken }) => gatewayToken === details.tokenName);

/** Numbers come masked, as the gateway gives them back. */
const saveCard = ({ world, details, buyersNumber }: Submission) => {
  const { tokenName = '', cardNumber = '', cardExpire = '', cardHolder = '' } = details;
  // Without a line for the buyer's number there is no account to hold the card, and rememberMe has
  // no effect.
  const accountId = lineByNumber(world.model, buyersNumber ?? '')?.accountId;
  if (accountId && details.rememberMe === 'YES')
    world.model.savedCards.push({
      id: `CARD-${randomUUID().slice(0, 8).toUpperCase()}`,
      accountId,
      gatewayToken: tokenName,
      brand: brandOf(cardNumber),
      maskedNumber: cardNumber,
      expiresAt: cardExpire,
      owner: cardHolder,
      isPreferred: false,
      paysAutomatically: false,
      notifies: false,
      wasUsed: true,
    });
};

/** The order follows when the bank has heard its customer. */
const askTheBank = (submission: Submission) => {
  const { world, cart, details, address } = submission;
  const payment = findOpenPayment(world.model, cart);
  // A saved card goes before the number that was sent. Only the last four characters choose the
  // outcome: without either, '0000' is looked up.
  const maskedNumber = findSavedCard(submission)?.maskedNumber ?? details.cardNumber ?? '•••• 0000';
  const outcome = cardOutcomes[maskedNumber.slice(-4)];
  if (outcome === 'refused' || details.cvv === WRONG_SECURITY_CODE)
    return refusePayment('PMS-E014', 'The bank refuses the card');
  payment.card = { brand: brandOf(maskedNumber), maskedNumber };
  // Runs at once for approvedUnasked, and otherwise only when the bank has answered.
  const pay = () => {
    payAndOrder(submission);
    const savedCard = findSavedCard(submission);
    if (savedCard) savedCard.wasUsed = true;
    saveCard(submission);
  };
  if (outcome === 'approvedUnasked') {
    pay();
    return [];
  }
  cart.status = 'paymentProcessing';
  // A no from the bank opens the cart again and orders nothing; returnUrl is handed back either
  // way.
  world.atTheBank.set(payment.id, (isApproved) => {
    cart.status = 'open';
    if (isApproved) pay();
    return details.returnUrl;
  });
  const page = `${address}/outside/bank/${payment.id}/?lang=${details.language}`;
  return [{ key: 'threeDSecureUrl', value: page }];
};

/** The last digits of the wallet's number, which the code belongs to. */
const walletOf = (number = '') => number.slice(-2);

const sendCode = ({ world, cart, details }: Submission) => {
  const payment = findOpenPayment(world.model, cart);
  // The table goes by two digits: a number that ends in 07 looks up '07', and a match ends here
  // before a code is sent.
  const refusal = walletRefusals[walletOf(details.msisdn)];
  if (refusal) return refusePayment(...refusal);
  const { transactionId, expiresIn } = world.codes.send('checkout', details.msisdn ?? '');
  payment.codeTransactionId = transactionId;
  return [{ key: 'expiresIn', value: String(expiresIn) }];
};

const redeemCode = ({ world, cart, details }: Submission) => {
  const { codeTransactionId = '' } = findOpenPayment(world.model, cart);
  try {
    return world.codes.redeem('checkout', codeTransactionId, details.otp ?? '');
  } catch {
    // Whatever redeem throws, the buyer gets the same refusal.
    return refusePayment(...WRONG_WALLET_CODE);
  }
};

const payWithCode = (submission: Submission) => {
  const refusal = walletRefusalsOfCode[walletOf(redeemCode(submission))];
  if (refusal) return refusePayment(...refusal);
  return payAndOrder(submission);
};

const payWithApple = (submission: Submission) =>
  submission.details.tokenName === 'refused'
    ? refusePayment('PMS-E014', 'The bank refuses the card')
    : payAndOrder(submission);

/** What a submission does follows from what it brings; the first that fits counts. */
const SUBMISSIONS: [detail: string, submit: (submission: Submission) => CheckoutDetail[]][] = [
  [
    'validationUrl',
    () => [{ key: 'merchantSession', value: JSON.stringify({ id: randomUUID() }) }],
  ],
  ['msisdn', sendCode],
  ['otp', payWithCode],
  ['appleTransactionId', payWithApple],
  ['tokenName', askTheBank],
];

/**
 * With both appleTransactionId and tokenName present, the former wins, as it stands earlier in the
 * list. An empty string counts as present too. When nothing fits, the cart is paid and ordered
 * directly.
 */
export const submit = (submission: Submission) => {
  const [, carryOut] =
    SUBMISSIONS.find(([detail]) => submission.details[detail] !== undefined) ?? [];
  return (carryOut ?? payAndOrder)(submission);
};

export const readDetails = (details: unknown): Submission['details'] => {
  if (!Array.isArray(details)) return refuseMissing(['details']);
  // Of two entries with the same key, the last one counts.
  return Object.fromEntries(details.map(({ key, value }: CheckoutDetail) => [key, value]));
};
