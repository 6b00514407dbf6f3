import { randomUUID } from 'node:crypto';
import { withVat } from './catalogue';
import { linesOfAccount, personByNumber } from './model';
import { takeFromWallet } from './payments';
import { offerOf, priceOf, startProduct } from './plans';
import type { Model } from './records/model';
import type { AccountProduct } from './records/plans';
import { PLANS_PAGE } from './seed/messages';

/** The line of its own product, or the admin's. */
const payerOf = (model: Model, { accountId, lineId }: AccountProduct) =>
  linesOfAccount(model, accountId)
    .map(({ id, msisdn }) => ({ id, person: personByNumber(model, msisdn) }))
    .find(({ id, person }) => (lineId ? id === lineId : person?.group === '/admin'))?.person;

/** By the card that pays plans automatically, else from the wallet. */
const payForNextCycle = (model: Model, product: AccountProduct) => {
  const { accountId, lineId, offerId, steps = {}, endsAt } = product;
  const amount = withVat(priceOf(product));
  const card = model.savedCards.find(
    (each) => each.accountId === accountId && each.paysAutomatically,
  );
  const line = model.lines.find(({ id }) => id === lineId);
  if (!card && !takeFromWallet(model, accountId, amount, line)) return false;
  const payer = payerOf(model, product);
  const cartId = randomUUID();
  model.carts.push({
    id: cartId,
    type: 'renew',
    status: 'completed',
    owner: payer && { id: payer.ssoId, type: 'sso' },
    cartItem: [
      {
        id: '1',
        product: { id: offerId, '@type': 'product' },
        cartItem: Object.values(steps).map((id) => ({ product: { id, '@type': 'product' } })),
      },
    ],
  });
  model.payments.push({
    id: `PAY-${randomUUID().slice(0, 8).toUpperCase()}`,
    cartId,
    accountId,
    method: card ? 'CC' : 'WALLET',
    card,
    amount,
    status: 'paid',
    paidAt: endsAt,
  });
  return true;
};

/** Whoever should have paid learns that the plan has ended, and what to do. */
const tellOfEnd = (model: Model, product: AccountProduct) => {
  const { id, endsAt } = product;
  const msisdn = payerOf(model, product)?.msisdn;
  if (!msisdn) return;
  const { title } = offerOf(product);
  const amount = withVat(priceOf(product)).toFixed(2);
  model.messages.push({
    id: `MSG-${id}-${endsAt}`,
    msisdn,
    category: 'Alerts',
    state: 'unread',
    createdAt: endsAt,
    endsAt,
    characteristics: [],
    body: {
      title: { en: `${title.en} wasn’t renewed`, ar: `لم يتم تجديد: ${title.ar}` },
      smallDescription: {
        en: `SAR ${amount} couldn’t be taken from your balance, so it has ended. Recharge, and choose it again in the shop.`,
        ar: `تعذّر خصم ${amount} ريال من رصيدك، فلم يتم التجديد. يمكنك شحن رصيدك ثم اختيارها من المتجر مرة أخرى.`,
      },
      primaryButtonTarget: PLANS_PAGE,
    },
  });
};

/**
 * Lets a product start on its day, and begin anew after each cycle for as long as it renews. One that
 * can't be paid for ends, and says so.
 */
export const keepRunning = (model: Model, product: AccountProduct, now: Date) => {
  const moment = now.toISOString();
  if (product.waitsForStart && product.startsAt <= moment)
    startProduct(product, new Date(product.startsAt));
  while (product.autoRenew && product.endsAt <= moment) {
    if (payForNextCycle(model, product)) startProduct(product, new Date(product.endsAt));
    else {
      product.autoRenew = false;
      tellOfEnd(model, product);
    }
  }
};
