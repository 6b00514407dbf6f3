/*
 * Looks up a voucher by its code and answers with a list of one entry, which tells its value and,
 * as '1' or '0', whether it is used.
 */
import { Hono } from 'hono';
import { refuseMissing, refuseUnknown } from '../refusal';
import type { World } from '../world';

/** What vouchers are worth. */
export const paymentMeanServices = (world: World) =>
  new Hono().get('/paymentMean', (c) => {
    const code = c.req.query('authorizationCode');
    // Any type but 'voucher' is refused just like a missing code.
    if (!code || c.req.query('type') !== 'voucher')
      return refuseMissing(['authorizationCode', 'type']);
    const voucher = world.model.vouchers.find((each) => each.code === code);
    if (!voucher) return refuseUnknown('Voucher');
    return c.json([
      {
        id: `CARD-${code}`,
        status: voucher.isUsed ? '1' : '0',
        voucherDetails: { value: [{ amount: voucher.value, units: 'SAR' }] },
      },
    ]);
  });
