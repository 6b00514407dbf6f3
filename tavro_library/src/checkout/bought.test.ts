/*
 * Checks what a basket is taken to bring: SIM cards or eSIMs, for new lines or in place of a SIM,
 * and with which numbers. Carts are opened on one sandbox server that all tests share, read back
 * and then mapped to the client's basket. Some are altered between reading and mapping, to add a
 * chosen number or to take out the name of the eSIM.
 */
import { item, openCart } from '../../../sandbox/checkout/testCart';
import { startSandbox } from '../../../sandbox/server';
import { startTestClient } from '../../../sandbox/testClient';
import { mapServerBasket } from '../catalogue/mapServerBasket';
import { updateConfigs } from '../foundation/configuration/configs';
import { formatPhoneNumber } from '../foundation/helpers/phoneNumbers';
import type { ServerCartItem } from '../foundation/holders/serverCart';
import { hasESim, listBoughtSims, needsOnlyNationality } from './bought';
import { startCheckoutSummary } from './checkoutSummary';
import { mapPurchaseSummaryFromBasket } from './purchaseSummaries';

/**
 * Passed along with NEW_LINE, these settle which kind of SIM the new line comes with.
 */
const [CARD, ESIM] = ['BND1000001', 'BND1000003'];
const NEW_LINE = 'SRV1110010010';
const [TO_CARD, TO_ESIM] = ['SRV1110010020', 'SRV1110010021'];
const TAKEN_OVER = { card: 'SRV1110010040', eSim: 'SRV1110010050' };
/**
 * Every cart belongs to MINE, who signs in; YOURS is just a second number, so that two replaced
 * SIMs can be told apart.
 */
const [MINE, YOURS] = ['966500000001', '966500000002'];
const NEW_NUMBER = '966533340928';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeAll(async () => {
  sandbox = await startSandbox();
  // Texts come out as their key followed by the values, so the expected strings below hold no
  // translated wording for them.
  updateConfigs({ translate: (key, values) => [key, ...Object.values(values ?? {})].join(' ') });
});
afterAll(() => sandbox.close());

/**
 * Names the line whose SIM is replaced. It builds a new item around a copy of the product and
 * leaves the one from item as it was.
 */
const forLine = (offerId: string, msisdn: string) => {
  const { product, ...rest } = item(offerId);
  return { ...rest, product: { ...product, relatedEntity: [{ id: msisdn, type: 'msisdn' }] } };
};

/** What an eSIM has asked for, left in a cart that may have none any more. */
const LEFTOVER = [
  { mediumType: 'personal_address', mediumCharacteristic: { recipientId: '1055555558' } },
];

/**
 * Each cart carries the leftover identity, also those without an eSIM. So no test can pass by
 * taking the identity alone as proof of one. The cart items default to an empty list, which lets
 * callers filter and spread them.
 */
const fill = async (cartItem: object[]) => {
  const client = await startTestClient(sandbox);
  await client.signIn(MINE);
  const cart = await (await openCart(client, cartItem, { contactMedium: LEFTOVER })).read();
  return { ...cart, cartItem: cart.cartItem ?? [] };
};

/** As the buyer chooses it for a new line. */
const numberOf = ({ id }: ServerCartItem): ServerCartItem => ({
  id: 'NUMBER',
  product: {
    id: 'SRV1002626',
    name: 'New number',
    '@type': 'product',
    productCharacteristic: [
      { name: 'productCategory', value: 'MSISDN_NUMBER' },
      { name: 'msisdnNumber', value: NEW_NUMBER },
      { name: 'msisdnCategory', value: 'C' },
    ],
  },
  cartItemRelationship: [{ id, relationshipType: 'depends_on' }],
  itemPrice: [{ price: { dutyFreeAmount: { unit: 'SAR', value: 0 }, taxRate: 15 } }],
});

// The two flags are whether an eSIM is brought and whether only the nationality has to be asked.
// The last rows differ in the new line: a new eSIM needs the address, while a new card leaves the
// replacement as the only eSIM, so the answer stays true.
test.each([
  ['a new SIM card', [item(NEW_LINE, CARD)], false, false],
  ['a new eSIM', [item(NEW_LINE, ESIM)], true, false],
  ['a phone', [item('SRV1110210010')], false, false],
  ['a card for a line that is taken over', [item(TAKEN_OVER.card)], false, false],
  ['an eSIM for a line that is taken over', [item(TAKEN_OVER.eSim)], true, false],
  ['another card', [forLine(TO_CARD, MINE)], false, false],
  ['an eSIM in its place', [forLine(TO_ESIM, MINE)], true, true],
  ['that and a new eSIM', [forLine(TO_ESIM, MINE), item(NEW_LINE, ESIM)], true, false],
  ['that and a new card', [forLine(TO_ESIM, MINE), item(NEW_LINE, CARD)], true, true],
])('of %s the basket says what it is, whatever was filled in before', async (...row) => {
  const [, items, bringsESim, isAddressKnown] = row;
  const basket = mapServerBasket(await fill(items));
  expect([hasESim(basket), needsOnlyNationality(basket)]).toEqual([bringsESim, isAddressKnown]);
});

// With the names gone, the card in the mixed cart must still be told from the eSIM by something
// else. The phone row has the leftover identity but no new line, and so yields no SIM at all.
test.each([
  ['a new eSIM', [item(NEW_LINE, ESIM)], [true]],
  ['a new eSIM and a phone', [item('SRV1110210010'), item(NEW_LINE, ESIM)], [true]],
  ['a new SIM card', [item(NEW_LINE, CARD)], [false]],
  ['a new eSIM and a new SIM card', [item(NEW_LINE, ESIM), item(NEW_LINE, CARD)], [true, false]],
  ['a phone in place of an eSIM', [item('SRV1110210010')], []],
])('a cart that names no eSIM still tells of %s', async (_, items, areESims) => {
  const cart = await fill(items);
  // Only new lines get a number, because an unnamed eSIM is recognised only by a line that has
  // one.
  const lines = cart.cartItem.filter(({ product }) => product?.id === NEW_LINE);
  const cartItem = [...cart.cartItem, ...lines.map(numberOf)];
  // Working on the serialised cart reaches the name at whatever depth it stands. The quotes in the
  // pattern limit it to whole values, so longer texts that contain the word stay.
  const unnamed = JSON.stringify({ ...cart, cartItem }).replaceAll('"ESIM"', '""');
  const sims = listBoughtSims(mapServerBasket(JSON.parse(unnamed)));
  expect(sims.map(({ isESim }) => isESim)).toEqual(areESims);
});

test('each of several SIMs stands with its own number', async () => {
  const cart = await fill([forLine(TO_CARD, YOURS), forLine(TO_ESIM, MINE), item(NEW_LINE, ESIM)]);
  const numbers = cart.cartItem.filter(({ product }) => product?.id === NEW_LINE).map(numberOf);
  const basket = mapServerBasket({ ...cart, cartItem: [...cart.cartItem, ...numbers] });
  const summary = startCheckoutSummary(basket, 'en');
  // Replaced SIMs have the number of their line, the new one that of the number item depending on
  // it. The order is that of the basket.
  expect(listBoughtSims(basket, summary)).toMatchObject([
    { isESim: false, isForNewLine: false, msisdn: YOURS },
    { isESim: true, isForNewLine: false, msisdn: MINE },
    { isESim: true, isForNewLine: true, msisdn: NEW_NUMBER },
  ]);
  const record = mapPurchaseSummaryFromBasket({ basket, summary });
  expect(record.purchasedItems).toEqual([
    `New SIM card for your line\nbasket.item.sim ${formatPhoneNumber(YOURS, false)}`,
    `From SIM card to eSIM\nbasket.item.eSim ${formatPhoneNumber(MINE, false)}`,
    `New line with Smart 30\nbasket.item.eSim ${formatPhoneNumber(NEW_NUMBER, false)}`,
  ]);
  // With three numbers none can stand for the whole purchase, so each is told only in its own
  // item's text.
  expect(record).not.toHaveProperty('purchasedMsisdn');
  expect(record).not.toHaveProperty('replacedMsisdn');
});
