import { Hono } from 'hono';
import { refuseMissing, refuseUnknown } from '../refusal';
import type { World } from '../world';

/** What recharge cards are worth. */
export const paymentMeanServices = (world: World) =>
  new Hono().get('/paymentMean', (c) => {
    const code = c.req.query('authorizationCode');
    if (!code || c.req.query('type') !== 'voucher')
      return refuseMissing(['authorizationCode', 'type']);
    const card = world.model.rechargeCards.find((each) => each.code === code);
    if (!card) return refuseUnknown('Recharge card');
    return c.json([
      {
        id: `CARD-${code}`,
        status: card.isUsed ? '1' : '0',
        voucherDetails: { value: [{ amount: card.value, units: 'SAR' }] },
      },
    ]);
  });
