/*
 * Reports payments: single ones and refunds to agents, lists and a summed history to the caller.
 * Both lists start from paymentsFor, which picks by subscriber and time. The history then drops
 * what doesn't count and either names the filters that make sense or applies them and adds up by
 * direction and day. TYPES and METHODS serve for offering filters as well as for matching them, so
 * a new code in a table works in both.
 */
import { Hono, type Context } from 'hono';
import { cartById } from '../model';
import { type Movement, movementsFor } from '../movements';
import { refundIdOf } from '../payments';
import type { Payment } from '../records/payments';
import { refuseMissing, refuseUnknown } from '../refusal';
import { callerOf, callingAgent, type World } from '../world';

/** What the filters call the carts and the methods. The app writes some of the names differently. */
const TYPES: Partial<Record<string, string>> = {
  basket: 'cart',
  buynow: 'cart',
  manage_offer: 'cart',
  manage_account: 'cart',
  gift: 'gift',
  renew: 'renewal',
  recharge: 'recharge',
};
/**
 * Codes may share a name: DC and MADA are both found under 'dc'. A method without an entry is
 * offered as no filter and drops out once a method is asked for.
 */
const METHODS: Partial<Record<string, string>> = {
  APPLEPAY: 'applepay',
  CC: 'cc',
  DC: 'dc',
  MADA: 'dc',
  DELIVERY: 'delivery',
  VEKPAY: 'vekpay',
  WALLET: 'wallet',
};
/**
 * Maps names in a request to those of METHODS. Names without an entry pass as they are.
 */
const SENT_BACK_AS: Partial<Record<string, string>> = {
  creditcard: 'cc',
  debitcard: 'dc',
  vkepay: 'vekpay',
};

/** Neither is money that a customer has paid. */
const isCounted = (type: string | undefined, { method }: Payment) =>
  type !== 'hidden_basket' && method !== 'LOYAL';

/**
 * The day is that of the local clock, but written in UTC: at UTC+3 a payment on 5 May gives 4 May,
 * 21:00. The text serves as the key for grouping by day.
 */
const startOfDay = (moment: string) => {
  const day = new Date(moment);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate()).toISOString();
};

/** Customers east of Greenwich write the end as the clock on their wall shows it, as if it were UTC. */
const readEnd = (text?: string) => {
  // Times are compared as text, and '9999' sorts after the ISO dates of ordinary years, so a
  // missing end leaves the range open.
  if (!text) return '9999';
  const end = new Date(text);
  // The offset is negative east of Greenwich: at UTC+3 it is -180, so ahead is 180 and an end of
  // 18:00 becomes 15:00 UTC. To the west ahead is 0, and the end stays as written.
  const ahead = Math.max(0, -end.getTimezoneOffset());
  return new Date(end.getTime() - ahead * 60_000).toISOString();
};

export const paymentManagementServices = (world: World) => {
  // Rounded once, after adding, to two decimals: 0.1 and 0.2 give 0.3 without the tail of floating
  // point. An empty list gives 0.
  const sumOf = (payments: Movement[]) =>
    Math.round(payments.reduce((sum, { counted }) => sum + counted, 0) * 100) / 100;

  const typeOf = (payment: Payment) => cartById(world.model, payment.cartId)?.type;

  /** The payments that the caller may see, of the time asked for, newest first. */
  const paymentsFor = (c: Context) => {
    const caller = callerOf(world, c);
    // The start is required and is used as sent, without the shift that the end gets. Both bounds
    // belong to the range.
    const from = c.req.query('startDate') ?? refuseMissing(['startDate']);
    const to = readEnd(c.req.query('endDate'));
    const asked = c.req.query('subscriber')?.split(',');
    return movementsFor(world.model, caller)
      .filter(({ msisdn = '' }) => !asked || asked.includes(msisdn))
      .filter(({ paidAt }) => paidAt >= from && paidAt <= to)
      .sort((one, other) => other.paidAt.localeCompare(one.paidAt));
  };

  // The units depend on the method: LOYAL amounts are in MRP, and the history, whose totals are in
  // SAR, leaves them out through isCounted.
  const record = (payment: Payment) => {
    const { id, cartId, method, card, amount, paidAt } = payment;
    return {
      id,
      paymentDate: paidAt,
      paymentMethod: {
        '@type': method,
        details: card && { brand: card.brand, cardNumber: card.maskedNumber },
      },
      totalAmount: { amount, units: method === 'LOYAL' ? 'MRP' : 'SAR' },
      paymentItem: [
        { item: { '@referredType': 'shoppingCart', id: cartId, type: typeOf(payment) } },
      ],
    };
  };

  const total = (direction: string, payments: Movement[]) => {
    // A set keeps the order in which days first appear, so payments sorted newest first give the
    // newest day first.
    const days = [...new Set(payments.map(({ paidAt }) => startOfDay(paidAt)))];
    return {
      direction,
      totalAmount: { amount: sumOf(payments), unit: 'SAR' },
      items: days.map((startDate) => ({
        startDate,
        totalAmount: {
          amount: sumOf(payments.filter(({ paidAt }) => startOfDay(paidAt) === startDate)),
        },
      })),
    };
  };

  /** Of each kind of filter that is asked for, a payment has to meet one. */
  const meets = (payment: Payment, wanted: string[]) =>
    [
      { names: TYPES, code: typeOf(payment) },
      { names: METHODS, code: payment.method },
    ].every(({ names, code = '' }) => {
      // Asked for 'cart', 'gift' and 'cc', a payment must be of type cart or gift and also paid by
      // cc. A kind with no name among those wanted lets everything pass.
      const ofKind = wanted.filter((name) => Object.values(names).includes(name));
      return ofKind.length === 0 || ofKind.includes(names[code] ?? '');
    });

  const listed = (c: Context, entries: object[]) =>
    entries.length > 0 ? c.json(entries) : c.body(null, 204);

  const findPayment = (c: Context, isIt: (payment: Payment) => boolean) => {
    // The search goes over the payments of all customers, so the agent is asked for first.
    callingAgent(world, c);
    return world.model.payments.find(isIt) ?? refuseUnknown('Payment');
  };

  return new Hono()
    .get('/payments/refunds/:id', (c) => {
      const refundId = c.req.param('id');
      // Refund ids are derived from payment ids, not looked up, so each refunded payment has its
      // id worked out and compared.
      const payment = findPayment(
        c,
        ({ id, status }) => status === 'refunded' && refundIdOf(id) === refundId,
      );
      return c.json({
        id: refundId,
        totalAmount: { amount: payment.amount, units: 'SAR' },
        paymentMethod: { type: payment.method },
        refundDate: payment.refundedAt,
        status: 'completed',
      });
    })

    .get('/payment-management/payments/:id{PAY-.+}', (c) => {
      // The pattern of the route takes only ids that begin with 'PAY-', so 'history' is not caught
      // here although this route comes first.
      const payment = findPayment(c, ({ id }) => id === c.req.param('id'));
      // 'PAY-12' becomes 'GATEWAY-12'.
      const externalPaymentId = payment.id.replace('PAY', 'GATEWAY');
      return c.json({
        ...record(payment),
        status: payment.status,
        characteristic: [{ name: 'externalPaymentId', value: externalPaymentId }],
      });
    })

    .get('/payment-management/payments', (c) => listed(c, paymentsFor(c).map(record)))

    .get('/payment-management/payments/history', (c) => {
      const payments = paymentsFor(c).filter((payment) => isCounted(typeOf(payment), payment));
      if (c.req.query('type') === 'filters') {
        // Codes without a name vanish through the empty array, and the set removes repeats: CC, DC
        // and MADA give 'cc' and 'dc'.
        const namesOf = (names: Partial<Record<string, string>>, codes: (string | undefined)[]) => [
          ...new Set(codes.flatMap((code = '') => names[code] ?? [])),
        ];
        return listed(
          c,
          [
            { id: 'type', name: 'type', lov: namesOf(TYPES, payments.map(typeOf)) },
            {
              id: 'payment-methods',
              name: 'payment-methods',
              lov: namesOf(
                METHODS,
                payments.map(({ method }) => method),
              ),
            },
          ].filter(({ lov }) => lov.length > 0),
        );
      }
      // Without a filter this is an empty list, which every payment meets.
      const wanted = (c.req.query('filter')?.split(',') ?? []).map((id) => SENT_BACK_AS[id] ?? id);
      const matching = payments.filter((payment) => meets(payment, wanted));
      // IN comes before OUT, and a direction without payments is left out, not shown as zero.
      return listed(
        c,
        ['IN', 'OUT']
          .map((direction) => ({
            direction,
            ofDirection: matching.filter((each) => each.direction === direction),
          }))
          .filter(({ ofDirection }) => ofDirection.length > 0)
          .map(({ direction, ofDirection }) => total(direction, ofDirection)),
      );
    });
};
