import { randomUUID } from 'node:crypto';
import { endOffer, isOfferOpen } from './belongings';
import { daysFrom } from './clock';
import { cartById, lineByNumber } from './model';
import { placeOrder } from './orders';
import type { Cart } from './records/carts';
import type { Model } from './records/model';
import type { Person } from './records/people';
import type { OwnershipTransfer } from './records/requests';
import { refuse, refuseUnknown } from './refusal';
import { offeredLines } from './seed/offeredLines';

const DAYS_TO_ANSWER = 2;

type Offered = {
  sender: Pick<Person, 'msisdn' | 'ssoId'>;
  /** Of the sender, who is done with it. */
  cartId: string;
  /** Who gets the line, as the sender describes them. */
  contactMedium: Cart['contactMedium'];
};

/** Offers a line to its new owner, and makes the cart that they are to fill. */
export const offerLine = (model: Model, now: Date, { sender, cartId, contactMedium }: Offered) => {
  const line = lineByNumber(model, sender.msisdn) ?? refuseUnknown('Line');
  const { recipientId = '', recipientIdType } = contactMedium?.[0]?.mediumCharacteristic ?? {};
  const activationCartId = randomUUID();
  model.carts.push({
    id: activationCartId,
    type: 'activation',
    status: 'open',
    contactMedium,
    cartItem: [],
  });
  const orderId = placeOrder(model, now, {
    accountId: line.accountId,
    msisdns: [line.msisdn],
    type: 'TOO',
    cartId,
    changes: [],
    items: [],
    isOpenEnded: true,
  });
  model.transfers.push({
    id: randomUUID(),
    lineId: line.id,
    senderSsoId: sender.ssoId,
    receiver: { id: recipientId, type: recipientIdType === '2' ? '2' : '1' },
    state: 'open',
    expiresAt: daysFrom(now, DAYS_TO_ANSWER),
    cartId,
    activationCartId,
    orderId,
  });
};

/** Those that wait for an answer as a fresh model begins, or have waited in vain. */
export const addOfferedLines = (model: Model, now: Date) => {
  for (const { msisdn, daysAgo, ...recipient } of offeredLines) {
    const sender = model.people.find((person) => person.msisdn === msisdn);
    const mediumCharacteristic = { contactType: 'personal', ...recipient };
    if (sender)
      offerLine(model, new Date(daysFrom(now, -daysAgo)), {
        sender,
        cartId: randomUUID(),
        contactMedium: [{ mediumType: 'national_address', mediumCharacteristic }],
      });
  }
  return model;
};

/** Also those that were accepted, until the new owner has ordered a plan, and those that are too old. */
const isWaiting = (model: Model) => (transfer: OwnershipTransfer) =>
  isOfferOpen(transfer) && cartById(model, transfer.activationCartId)?.status === 'open';

/** Offers as the app is told of them. */
const transferRecord = (
  model: Model,
  { id, state, expiresAt, lineId, cartId, activationCartId }: OwnershipTransfer,
) => {
  const msisdn = model.lines.find((line) => line.id === lineId)?.msisdn ?? '';
  return {
    id,
    state,
    expirationDate: expiresAt,
    shoppingCart: [
      {
        id: cartId,
        type: 'manage_subscription',
        relatedParty: [{ id: msisdn, type: 'msisdn', role: 'holder' }],
      },
      { id: activationCartId, type: 'activation' },
    ],
  };
};

export const offersTo = (model: Model, idNumber = '', idType = '') =>
  model.transfers
    .filter(isWaiting(model))
    .filter(({ receiver }) => receiver.id === idNumber && receiver.type === idType)
    .map((transfer) => transferRecord(model, transfer));

/** What keeps a line where it is, also while its new owner's order is under way. */
export const offersOfLine = (model: Model, msisdn = '', now: Date) =>
  model.transfers
    .filter(isOfferOpen)
    .filter(({ lineId }) => lineId === lineByNumber(model, msisdn)?.id)
    .filter(({ state, expiresAt }) => state !== 'open' || expiresAt > now.toISOString())
    .map((transfer) => transferRecord(model, transfer));

const refuseLate = () =>
  refuse(400, { errorCode: 'SUM-020', errorMessage: 'The time to answer is over' });

/** Accepted again, a line comes with the same cart. */
export const answerOffer = (
  model: Model,
  now: Date,
  { id, state, answeredBy }: { id?: string; state?: string; answeredBy: Person },
) => {
  const transfer =
    model.transfers.filter(isWaiting(model)).find((each) => each.id === id) ??
    refuseUnknown('Transfer');
  if (state === 'canceled') endOffer(model, transfer, state);
  else if (state === 'new_activation') {
    if (transfer.state === 'open' && transfer.expiresAt <= now.toISOString()) refuseLate();
    transfer.state = state;
    const cart = cartById(model, transfer.activationCartId);
    if (cart) cart.owner = { id: answeredBy.ssoId, type: 'sso' };
  } else refuse(400, { errorCode: 'APIM-400', errorMessage: 'No such answer' });
  return transferRecord(model, transfer);
};
