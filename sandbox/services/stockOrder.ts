/*
 * Tells how much of an item is left at given places and reserves one there. Both GET paths share
 * one handler.
 */
import { Hono, type Context } from 'hono';
import { refuse, refuseMissing } from '../refusal';
import { amountAt, reserveItem } from '../stock';
import type { World } from '../world';

type Reservation = { createOrderRq?: { body?: { zoneCode?: string; itemCode?: string } } };

export const stockOrderServices = (world: World) => {
  const listStock = (c: Context) => {
    // Empty pieces are dropped, so "a,,b" gives two ids, and a lone comma counts as missing.
    const listed = (field: string) => c.req.query(field)?.split(',').filter(Boolean) ?? [];
    const [itemIds, placeIds] = [listed('id'), listed('stocks.place.id')];
    if (itemIds.length === 0 || placeIds.length === 0)
      return refuseMissing(['id', 'stocks.place.id']);
    // Each item is paired with each place: 2 items and 3 places give 2 records with 3 stocks each,
    // the amounts as text.
    return c.json(
      itemIds.map((id) => ({
        id,
        stocks: placeIds.map((placeId) => ({
          place: { id: placeId },
          productStockLevel: { amount: String(amountAt(world.model, id, placeId)) },
        })),
      })),
    );
  };

  return new Hono()
    .get('/stockOrder', listStock)
    .get('/stockOrder/stock', listStock)

    .post('/stockOrder/reserve', async (c) => {
      const { createOrderRq } = await c.req.json<Reservation>();
      const { zoneCode, itemCode } = createOrderRq?.body ?? {};
      if (!zoneCode || !itemCode) return refuseMissing(['zoneCode', 'itemCode']);
      // reserveItem both tries and reports; false becomes a 409.
      if (!reserveItem(world.model, itemCode, zoneCode))
        return refuse(409, { errorCode: '409', errorMessage: 'Nothing of it is left there' });
      return c.json({ itemCode, zoneCode });
    });
};
