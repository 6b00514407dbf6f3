/*
 * Checks that the catalogue is whole and that a running sandbox serves its pictures and stock. All
 * tests share one sandbox, started before the first and closed after the last, so a reservation
 * made in one stays in force for those after it.
 */
import { findOffer, listVariantIds, offers } from './catalogue';
import type { VariantGroup } from './records/shop';
import { categories } from './seed/shop/categories';
import { type Sandbox, startSandbox } from './server';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

/**
 * Walks the variants depth first: an option can have a picture, a further group under next, or
 * both. No group gives an empty list.
 */
const picturesOf = (group?: VariantGroup): string[] =>
  group?.options.flatMap((option) => [
    ...(option.picture ? [option.picture] : []),
    ...('next' in option ? picturesOf(option.next) : []),
  ]) ?? [];

test('every offer has an id of its own, and what it is made of', () => {
  const ids = offers.map(({ id }) => id);
  expect(new Set(ids).size).toBe(ids.length);
  const needed = offers.flatMap(({ parts = [], variants }) => [
    ...parts,
    ...listVariantIds(variants),
  ]);
  // Comparing the unknown ids with an empty list makes a failure print them.
  expect(needed.filter((id) => !findOffer(id))).toEqual([]);
});

test('every picture of the shop can be had, and no others are drawn', async () => {
  const names = new Set([
    ...categories.map(({ picture }) => picture),
    ...offers.flatMap(({ picture, variants }) => [picture, ...picturesOf(variants)]),
  ]);
  const getStatus = async (name: string) =>
    (await fetch(`${sandbox.address}/content-server/content/dam/tavro/${name}`)).status;
  const missing = await Promise.all(
    [...names].map(async (name) => ((await getStatus(name)) === 200 ? [] : name)),
  );
  expect(missing.flat()).toEqual([]);
  // Plain objects inherit a property called constructor, so a careless lookup by name would find
  // something here where 404 is due.
  expect(await getStatus('drawn/phone-constructor.svg')).toBe(404);
});

test('a reserved item is gone from the shelf of its city', async () => {
  const address = `${sandbox.address}/gateway/tvr-exp-stock-order-v1/stockOrder`;
  const [itemCode, zoneCode] = ['SRV1110216030', 'LOC-JED'];
  const reserve = async () => {
    const body = JSON.stringify({ createOrderRq: { body: { itemCode, zoneCode } } });
    return (await fetch(`${address}/reserve?language=en`, { method: 'POST', body })).status;
  };
  // The awaits run one after the other: the first call takes the last piece and gets 200, the
  // second finds none and gets 409. The other city keeps its piece.
  expect([await reserve(), await reserve()]).toEqual([200, 409]);
  const answer = await fetch(`${address}?id=${itemCode}&stocks.place.id=${zoneCode},LOC-RUH`);
  const [{ stocks }] = (await answer.json()) as [{ stocks: { productStockLevel: object }[] }];
  expect(stocks.map(({ productStockLevel }) => productStockLevel)).toEqual([
    { amount: '0' },
    { amount: '1' },
  ]);
});
