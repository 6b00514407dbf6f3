/*
 * Checks against the sandbox how offers and content become products: as a category, by ids, as a
 * price, and as one full product. Only the pairing of content with offers is tested on handmade
 * data, since it needs no call. The last group follows fetchProduct through its further requests,
 * reading the logged query or making one of them fail.
 */
import { startSandbox } from '../../../sandbox/server';
import { browseProductOffers, type ProductOffer } from '../foundation/calls/productManagement';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { startBackEnd } from '../foundation/testing/backEnd';
import { fetchProduct } from './fetchProduct';
import {
  BY_CHOICE,
  BY_OFFER_ID,
  BY_VARIETY,
  fetchProductPrice,
  fetchProductsByIds,
  loadProducts,
  pairProducts,
} from './loadProducts';

const backEnd = startBackEnd(startSandbox);

const PHONE = 'SRV1110210000';
const MUSIC = 'SRV1110003003';
const DEVICES = '8d2f1c4a-6a0e-4f7b-8d15-5f7f3e2b9c10';
const CARDS = '3f7a9e62-1d84-4c0b-b5a9-2e6d8c4f1a37';

/**
 * Pairs by choice, so that content which covers several offers gives one product.
 */
const loadCategory = async (categoryId: string) =>
  loadProducts(await requireAnswer(browseProductOffers({ categoryId, context: {} })), {
    pairing: BY_CHOICE,
    language: 'en',
    isStockManaged: true,
  });

test('a category sells each product once, whatever it comes in', async () => {
  const products = await loadCategory(CARDS);
  expect(
    products.map(({ content, priceInfo }) => [content?.title, priceInfo?.currentValue]),
  ).toEqual([
    ['Recharge card', 20],
    ['Music for a month', 21.99],
    ['Games card', 50],
    ['Films and series', 29],
  ]);
  const soldOut = (await loadCategory(DEVICES)).filter((product) => !product.hasAvailableStock);
  expect(soldOut.map(({ name }) => name)).toEqual(['Jisr 5G router']);
});

// The phone's content nests its only product id, "R", two levels deep: first the colour, then the
// size. "OLD" names PHONE as its variety but appears nowhere in the content, which is what tells
// the pairings apart.
describe('content finds its offer', () => {
  const offer = (id: string, varietyId?: string): ProductOffer => ({
    id,
    isBundle: false,
    prodSpecCharValueUse: varietyId
      ? [{ name: 'varietyId', productSpecCharacteristicValue: [{ value: varietyId }] }]
      : [],
  });
  const phone = {
    productId: 'PHONE',
    variantsData: {
      nameType: 'COLOR',
      variants: [
        {
          value: 'red',
          variantsData: { nameType: 'SIZE', variants: [{ productId: 'R', value: '1' }] },
        },
      ],
    },
  };
  // By offer id, "R" is passed over although its variety is PHONE. By variety, the first offer
  // that names PHONE wins, so "OLD" is taken. By choice, the offer has to be among the content's
  // variants: "R" is taken, and with "OLD" alone there is no product.
  test.each([
    ['by its own id alone', BY_OFFER_ID, [offer('R', 'PHONE'), offer('PHONE')], 'PHONE'],
    ['as one of its varieties', BY_VARIETY, [offer('OLD', 'PHONE'), offer('R', 'PHONE')], 'OLD'],
    ['as one that can be chosen', BY_CHOICE, [offer('OLD', 'PHONE'), offer('R', 'PHONE')], 'R'],
    ['or not at all', BY_CHOICE, [offer('OLD', 'PHONE')], undefined],
  ])('%s', (_how, pairing, offers, id) => {
    const [product] = pairProducts(offers, [phone], pairing, { language: 'en' });
    expect(product?.id).toBe(id);
  });
});

test('products are had by their ids as far as possible, and a price only if it is known', async () => {
  const fetchThem = (productIds: string[]) =>
    fetchProductsByIds({ productIds, context: {}, language: 'ar', isStocksFeatureAvailable: true });
  // An unknown id is left out without failing the others.
  expect(await fetchThem([MUSIC, 'GONE', PHONE])).toMatchObject([
    { id: MUSIC, content: { title: 'موسيقى لمدة شهر' } },
    { id: PHONE },
  ]);
  // When none of the ids is found the answer is undefined, not an empty list.
  expect(await fetchThem(['GONE'])).toBeUndefined();
  expect(await fetchProductPrice('SRV1110006741')).toMatchObject({ price: { currentValue: 9 } });
  await expect(fetchProductPrice('GONE')).rejects.toThrow('An unexpected error');
});

describe('one product', () => {
  const customer = { isUserAuthenticated: true, isStockManaged: true, hasGameRewards: true };

  test('comes with the variants that are sold, and their prices', async () => {
    const product = await fetchProduct({ productId: PHONE, language: 'en' }, customer);
    expect(product).toMatchObject({ id: PHONE, type: 'devices', canShowVariants: true });
    expect(product.variants.map(({ label }) => label)).toEqual(['Midnight', 'Coral', 'Sand']);
    expect(product.variants[1]?.variants).toMatchObject([
      { productId: 'SRV1110210020', price: '2499' },
      { productId: 'SRV1110210021', price: '2899' },
      { productId: 'SRV1110210022', price: '3399' },
    ]);
  });

  test('is asked for as its campaign, reward and basket want it, and completes what a list knew', async () => {
    const [listed] =
      (await fetchProductsByIds({
        productIds: [MUSIC],
        context: {},
        language: 'en',
        isStocksFeatureAvailable: false,
      })) ?? [];
    // A deep copy taken before the call, since comparing the listed product with itself afterwards
    // would not show a change made in place.
    const given = structuredClone(listed);
    const product = await fetchProduct(
      {
        productId: MUSIC,
        productData: listed,
        language: 'en',
        campaignParams: { campaignId: 'C', campaignSegment: 'gold' },
        basketReward: [{ id: 'R1' }],
        isCareCompensation: true,
      },
      customer,
    );
    expect(product).toMatchObject({ id: MUSIC, allowance: [], isGift: false });
    expect(listed).toEqual(given);
    // The last logged call for this offer is the one that fetchProduct made. Its reward is "R1",
    // from the basket, because a reward in the listed price would have come first; the customer's
    // hasGameRewards lets it through. Of the campaign only the segment is sent, not the id "C".
    const context = (await backEnd.getCalls(`offers/${MUSIC}`)).at(-1)?.query;
    expect(decodeURIComponent(context ?? '')).toBe(
      'context=CUSTOMER_TYPE=EXISTING|CAMPAIGN_SEGMENT=gold|REWARD_ID=R1|IS_CARE_COMPENSATION=true&expand=allowance',
    );
  });

  test("can't be had when nobody says which of its variants are sold", async () => {
    // The fault lies on another offer than the one asked for, the part that tells which variants
    // are sold. The phone's own offer still answers, yet the whole product is refused instead of
    // being shown with unchecked variants.
    await backEnd.tell('faults', { path: 'offers/SRV1110210001', status: 500 });
    await expect(fetchProduct({ productId: PHONE, language: 'en' }, customer)).rejects.toThrow();
  });
});
