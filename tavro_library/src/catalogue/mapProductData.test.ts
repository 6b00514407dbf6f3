/*
 * Checks what an offer adds to a product: first its price alone, then the pricing model, then the
 * merge of one offer with one content record. The small builders at the top of each part make
 * prices and characteristics in the server's shape, so that a case shows just the values it is
 * about.
 */
import type { OfferPrice, ProductOffer } from '../foundation/calls/productManagement';
import { mapProductData } from './mapProductData';
import { getProductPriceInfo } from './offerPrices';

/**
 * The value with and without tax is the same, so these cases don't tell which of the two is read.
 * A unit of "MRP" marks a price in points.
 */
const price = (id: string, value: number | string, unit = 'SAR'): OfferPrice => ({
  id,
  price: { value, taxIncludedValue: value, unit },
});

test.each<[string, OfferPrice[] | undefined, object | undefined]>([
  ['its price', [price('unitPrice', '80.50')], { currentValue: 80.5, currency: 'SAR' }],
  [
    'points before money, with the reward of the money',
    [
      { ...price('unitPrice', 50), characteristics: [{ name: 'rewardId', value: 'R1' }] },
      price('totalPoints', 500, 'MRP'),
    ],
    { currentValue: 500, currency: 'MRP', rewardId: 'R1' },
  ],
  [
    'the regular price while a promotion runs',
    [price('unitPrice', 80), price('promoPrice', 80), price('regularPrice', 100)],
    { currentValue: 80, oldValue: 100 },
  ],
  [
    'no other price without a promotion',
    [price('unitPrice', 80), price('regularPrice', 100)],
    { currentValue: 80, oldValue: undefined },
  ],
  ['nothing where nothing is said', [price('regularPrice', 100)], undefined],
  ['no number where there is none', [price('unitPrice', '')], { currentValue: undefined }],
])('an offer tells %s', (_what, productOfferingPrice, expected) => {
  // In the points case 500 wins over the 50 in money, yet rewardId R1 is taken from the money
  // price. The regular price of 100 becomes oldValue only when a promoPrice is there too; a
  // regularPrice alone gives no price at all.
  const info = getProductPriceInfo({ id: 'A', productOfferingPrice });
  // An object matcher can't express that there is no result, so that case is checked apart.
  if (expected) expect(info).toMatchObject(expected);
  else expect(info).toBeUndefined();
});

test('what has a price in points is sold for points, also when it was asked for by its id alone', () => {
  // No pricing model is passed in, which leaves the decision to the offer's prices.
  const getPricingModel = (...productOfferingPrice: OfferPrice[]) =>
    mapProductData({
      productServerData: { productId: 'A' },
      productApim: { id: 'A', productOfferingPrice },
      language: 'en',
    }).pricingModel;
  expect(getPricingModel(price('unitPrice', 8), price('totalPoints', 250, 'MRP'))).toBe('LOYALTY');
  // Money alone leaves the model undefined; it isn't filled in as monetary.
  expect(getPricingModel(price('unitPrice', 8))).toBeUndefined();
});

/**
 * Takes several values because a characteristic such as productTag can hold more than one.
 */
const named = (name: string, ...values: string[]) => ({
  name,
  productSpecCharacteristicValue: values.map((value) => ({ value })),
});

test('a product has the texts of its content and the marks of its offer', () => {
  // Stock is set to false here because true is the default on both sides: a true would not show
  // that the offer was read. Of the bundled parts, PLAN is the one in the BYOP category and gives
  // byopBundleId, and SIM counts as a variety through its own allowVariety.
  const productApim: ProductOffer = {
    id: 'OFFER',
    isBundle: true,
    hasAvailableStock: false,
    prodSpecCharValueUse: [
      named('productTag', 'SIM', 'SWAPESIMBNDL'),
      named('categoryId', 'C1'),
      named('provisioningType', 'SUBSCRIPTION'),
      named('giftShop', 'true'),
    ],
    bundledProductOffering: [
      { id: 'PLAN', name: 'Plan', category: [{ id: 'BYOP' }] },
      {
        id: 'SIM',
        category: [{ id: 'SIMCARD' }],
        prodSpecCharValueUse: [named('allowVariety', 'true')],
      },
    ],
  };
  // The ids differ on purpose: the product takes the offer's id and keeps the content's as
  // varietyId.
  const productServerData = { productId: 'CONTENT', content: { ar: { title: 'شريحة' } } };
  expect(mapProductData({ productServerData, productApim, language: 'ar' })).toMatchObject({
    id: 'OFFER',
    varietyId: 'CONTENT',
    content: { title: 'شريحة' },
    categoryId: 'C1',
    provisioningType: 'SUBSCRIPTION',
    isGift: true,
    isBundle: true,
    isSimSwap: false,
    isESimSwap: true,
    hasAvailableStock: false,
    canShowVariants: false,
    byopBasicInfo: {
      isByop: true,
      byopBundleId: 'PLAN',
      byopCartItems: [
        { id: 'PLAN', name: 'Plan', isBundle: true, isVariety: false },
        { id: 'SIM', isBundle: false, isVariety: true },
      ],
    },
  });
});
