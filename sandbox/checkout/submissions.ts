import { randomUUID } from 'node:crypto';
import type { CheckoutDetail } from 'tavro_library';
import { totalOf } from '../cartPrices';
import type { Cart } from '../carts';
import { lineByNumber } from '../model';
import { refuseMissing } from '../refusal';
import type { World } from '../world';
import { orderCart } from './order';
import { findOpenPayment, takeMoney } from './pay';

export type Submission = {
  world: World;
  cart: Cart;
  /** By their keys. */
  details: Record<string, string | undefined>;
  /** Nobody's for a visitor. */
  buyersNumber?: string;
  address: string;
};

const payAndOrder = ({ world, cart, buyersNumber }: Submission) => {
  const now = world.clock.now();
  if (totalOf(world.model, cart) > 0)
    takeMoney(world.model, findOpenPayment(world.model, cart), now, buyersNumber);
  orderCart(world.model, now, cart, buyersNumber);
  return [];
};

/** Numbers come masked, as the gateway gives them back. */
const saveCard = ({ world, details, buyersNumber }: Submission) => {
  const { tokenName = '', cardNumber = '' } = details;
  const accountId = lineByNumber(world.model, buyersNumber ?? '')?.accountId;
  if (accountId && details.rememberMe === 'YES')
    world.model.savedCards.push({
      id: `CARD-${randomUUID().slice(0, 8).toUpperCase()}`,
      accountId,
      gatewayToken: tokenName,
      brand: cardNumber.startsWith('4') ? 'Visa' : 'Mastercard',
      maskedNumber: cardNumber,
      isPreferred: false,
      paysAutomatically: false,
    });
};

/** The order follows when the bank has heard its customer. */
const askTheBank = (submission: Submission) => {
  const { world, cart, details, address } = submission;
  const payment = findOpenPayment(world.model, cart);
  payment.card = { brand: 'Card', maskedNumber: details.cardNumber ?? '•••• 0000' };
  cart.status = 'paymentProcessing';
  world.atTheBank.set(payment.id, (isApproved) => {
    cart.status = 'open';
    if (!isApproved) return;
    payAndOrder(submission);
    saveCard(submission);
  });
  return [{ key: 'threeDSecureUrl', value: `${address}/outside/bank/${payment.id}` }];
};

const sendCode = ({ world, cart, details }: Submission) => {
  const { transactionId, expiresIn } = world.codes.send('checkout', details.msisdn ?? '');
  cart.codeTransactionId = transactionId;
  return [{ key: 'expiresIn', value: String(expiresIn) }];
};

const payWithCode = (submission: Submission) => {
  const { world, cart, details } = submission;
  world.codes.redeem('checkout', cart.codeTransactionId ?? '', details.otp ?? '');
  return payAndOrder(submission);
};

/** What a submission does follows from what it brings; the first that fits counts. */
const SUBMISSIONS: [detail: string, submit: (submission: Submission) => CheckoutDetail[]][] = [
  [
    'validationUrl',
    () => [{ key: 'merchantSession', value: JSON.stringify({ id: randomUUID() }) }],
  ],
  ['msisdn', sendCode],
  ['otp', payWithCode],
  ['appleTransactionId', payAndOrder],
  ['tokenName', askTheBank],
];

export const submit = (submission: Submission) => {
  const [, carryOut] =
    SUBMISSIONS.find(([detail]) => submission.details[detail] !== undefined) ?? [];
  return (carryOut ?? payAndOrder)(submission);
};

export const readDetails = (details: unknown): Submission['details'] => {
  if (!Array.isArray(details)) return refuseMissing(['details']);
  return Object.fromEntries(details.map(({ key, value }: CheckoutDetail) => [key, value]));
};
