/*
 * Checks how stock figures turn into what is shown for offers, items, places and cities. Most
 * tests go through a sandbox back end, which can be told to fail on a path and lists the calls it
 * got; the one on items and places computes from records written by hand. Two offers need a stock
 * check and PLAN doesn't, which shows what happens to each kind when an answer is missing.
 */
import { startSandbox } from '../../../sandbox/server';
import type { ProductOffer } from '../foundation/calls/productManagement';
import { startBackEnd } from '../foundation/testing/backEnd';
import { noteHeldPiece } from './heldStock';
import {
  applyStockAvailability,
  computeStockByItem,
  computeStockByPlace,
  listDeliveryCitiesWithStock,
} from './stock';

const backEnd = startBackEnd(startSandbox);

const ROUTER = 'SRV1110217000';
const PHONE = 'SRV1110210000';

const stocked = (id: string): ProductOffer => ({
  id,
  prodSpecCharValueUse: [
    { name: 'requiresStockCheck', productSpecCharacteristicValue: [{ value: 'true' }] },
  ],
});
const offers: ProductOffer[] = [{ id: 'PLAN' }, stocked(ROUTER), stocked(PHONE)];

test('marks what is sold out, and leaves the offers as they were given', async () => {
  // A copy is passed in, so that the comparison with the shared offers below would reveal a change
  // made to it.
  const given = structuredClone(offers);
  expect(await applyStockAvailability(given, true)).toEqual([
    { id: 'PLAN' },
    { ...stocked(ROUTER), hasAvailableStock: false },
    { ...stocked(PHONE), hasAvailableStock: true },
  ]);
  expect(given).toEqual(offers);
  const [call] = await backEnd.getCalls('stockOrder');
  // PLAN is missing from the query because only offers that require a check are asked about.
  expect(call?.query).toMatch(`id=${ROUTER},${PHONE}&stocks.place.id=LOC-RUH,LOC-JED`);
});

// The last column counts the offers left, from the start of the list. Without delivery places the
// stock is never asked for, and all 3 stay unmarked; when the stock call itself fails, both
// checked offers go and only PLAN is left.
test.each([
  ['the stock is not looked after', false, undefined, 3],
  ['nobody says where deliveries go', true, 'delivery-content', 3],
  ['nobody knows the stock', true, 'stockOrder', 1],
])('when %s, %s', async (_when, isStockManaged, failing, shown) => {
  if (failing) await backEnd.tell('faults', { path: failing, status: 500 });
  expect(await applyStockAvailability(offers, isStockManaged)).toEqual(offers.slice(0, shown));
});

test('items are there unless sold out somewhere, places have stock only when they have it all', () => {
  const at = (id: string, amount: string) => ({ place: { id }, productStockLevel: { amount } });
  // The amount 'some' parses to NaN, and NaN < 1 is false, so B doesn't count as sold out.
  const records = [
    { id: 'A', stocks: [at('RUH', '3'), at('JED', '0')] },
    { id: 'B', stocks: [at('RUH', 'some')] },
  ];
  const has = (availability: { hasStock: boolean }[]) => availability.map((each) => each.hasStock);
  // A fails because of the 0 at JED despite the 3 at RUH; C has no record and counts as there.
  expect(has(computeStockByItem(records, ['A', 'B', 'C']))).toEqual([false, true, true]);
  // AHB has no entries, which for a place means no stock, the reverse of the rule for items.
  expect(has(computeStockByPlace(records, ['RUH', 'JED', 'AHB']))).toEqual([true, false, false]);
});

test.each([
  ['with stock management', true, undefined, [true, false]],
  ['without it', false, undefined, [true, true]],
  ['when nobody knows the stock', true, { path: 'stockOrder/stock', status: 500 }, [true, true]],
])('%s, two cities have a phone: %p', async (_how, isStockManaged, fault, stock) => {
  if (fault) await backEnd.tell('faults', fault);
  const locations = ['LOC-RUH', 'LOC-AHB'].map((locationId) => ({
    locationId,
    city: locationId,
    cityCode: locationId,
  }));
  const list = (itemIds: string[]) =>
    listDeliveryCitiesWithStock(itemIds, locations, isStockManaged, 'CART');
  const listStock = async () =>
    (await list(['SRV1110210020'])).map(({ hasAvailableStock }) => hasAvailableStock);
  expect(await listStock()).toEqual(stock);
  // Without items there is nothing to ask about, and both cities come back.
  expect(await list([])).toHaveLength(2);
  // A piece this cart holds is added to the figure for its place, so an amount of 0 counts as 1
  // and LOC-AHB has stock in the next list.
  await noteHeldPiece({ cartId: 'CART', locationId: 'LOC-AHB', itemCode: 'SRV1110210020' }, true);
  expect(await listStock()).toEqual([true, true]);
});
