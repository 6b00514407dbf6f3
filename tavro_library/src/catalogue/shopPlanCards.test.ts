/*
 * Checks how offers of the back end become what a customer picks a plan from: the structure of a
 * bundle, the sizes that can be chosen for it, and the plan cards with their allowances, periods
 * and prices. Small builders make offers and products with only the fields that a case needs. One
 * bundle serves the tests of both structure and sizes, so a change to it touches both.
 */
import type { OfferAllowance, ProductOffer } from '../foundation/calls/productManagement';
import { attachExtrasContent, getBundleAllowanceStructure } from './bundleAllowances';
import { buildPillOptions } from './pillOptions';
import type { ProductData } from './productData';
import { mapShopPlanCards, selectValidity } from './shopPlanCards';

/** In Arabic no unit is called as the server calls it. */
const translate = (key: string) =>
  key === 'common.plans.data.unit' ? 'جيجابايت' : `translated ${key}`;

/**
 * Only MINUTES makes it a voice allowance; any other unit makes it data. Each tag becomes a
 * productTag characteristic of its own.
 */
const allowance = (
  id: string,
  amount: number | string,
  unit: string,
  ...tags: string[]
): OfferAllowance => ({
  id,
  name: id,
  unit,
  allowance: amount,
  characteristics: [
    { name: 'CFSS', value: unit === 'MINUTES' ? 'VOICECALLS' : 'DATA' },
    ...tags.map((value) => ({ name: 'productTag', value })),
  ],
});

/**
 * DATA has INPLAN as one part of a joined tag and VOICE has it alone, so both can be chosen.
 * SOCIAL lacks it and becomes an extra, and UNKNOWN has only an id and ends up in neither list. Of
 * the two categories the required one becomes the categoryId.
 */
const bundle: ProductOffer = {
  id: 'B1',
  prodSpecCharValueUse: [
    { name: 'validity', productSpecCharacteristicValue: [{ value: '7' }, { value: '30' }] },
    { name: 'giftShop', productSpecCharacteristicValue: [{ value: 'true' }] },
  ],
  allowance: [
    allowance('DATA', 10, 'GB', 'SIM|INPLAN'),
    allowance('VOICE', 100, 'MINUTES', 'INPLAN'),
    allowance('SOCIAL', 5, 'GB'),
    { id: 'UNKNOWN' },
  ],
  relatedCategories: [{ id: 'shop' }, { id: 'sizes', required: true }],
};

const size = (
  id: string,
  of: string,
  amount: number | string,
  unit: string,
  value = 10,
): ProductOffer => ({
  id,
  prodSpecCharValueUse: [
    { name: 'productUsageSpecId', productSpecCharacteristicValue: [{ value: of }] },
  ],
  allowance: [allowance(of, amount, unit)],
  productOfferingPrice: [{ id: 'unitPrice', price: { value, unit: 'SAR' } }],
});

// The id of a period is the bundle's id followed by the value: B1 and 7 give B17.
test('a bundle tells what can be chosen, for how long, and what comes with it', () => {
  const structure = getBundleAllowanceStructure(bundle);
  expect(structure).toEqual({
    allowance: [
      { id: 'DATA', name: 'DATA', unit: 'GB' },
      { id: 'VOICE', name: 'VOICE', unit: 'MINUTES' },
    ],
    validity: [{ value: { id: 'B17', value: '7' } }, { value: { id: 'B130', value: '30' } }],
    extra: [{ id: 'SOCIAL', name: 'SOCIAL', unit: 'GB', allowance: 5 }],
    categoryId: 'sizes',
    isGift: true,
  });
  expect(
    attachExtrasContent(translate, 'en', structure?.extra ?? [], [
      { productId: 'SOCIAL', content: { en: { title: 'Social media' } } },
    ]),
  ).toEqual([
    expect.objectContaining({ unit: 'جيجابايت', content: { title: 'Social media' }, allowance: 5 }),
  ]);
});

test.each([
  ['nothing to choose', { ...bundle, allowance: [allowance('SOCIAL', 5, 'GB')] }],
  ['nowhere to choose it', { ...bundle, relatedCategories: [{ id: 'shop' }] }],
])('a bundle with %s can not be put together', (_what, offer) => {
  expect(getBundleAllowanceStructure(offer)).toBeUndefined();
});

// 512 MB come out as 0.5 GB and the text '10' as a number. An amount of zero, a missing price or
// an allowance that the bundle lacks leaves a size out.
test('sizes are sorted by their unit and from the smallest to the one without a limit', () => {
  const options = buildPillOptions(
    translate,
    [
      size('unlimited', 'DATA', 'UNLIMITED', 'GB'),
      size('10', 'DATA', '10', 'GB'),
      size('half', 'DATA', 512, 'MB'),
      size('5', 'DATA', 5, 'GB'),
      size('300', 'VOICE', 300, 'MINUTES'),
      size('100', 'VOICE', '100', 'MINUTES'),
      size('other plan', 'OTHER', 1, 'GB'),
      size('nothing', 'DATA', 0, 'GB'),
      { ...size('no price', 'DATA', 1, 'GB'), productOfferingPrice: [] },
    ],
    getBundleAllowanceStructure(bundle),
  );
  expect(options?.data.map(({ allowance: { value, unit } }) => [value, unit])).toEqual([
    [0.5, 'جيجابايت'],
    [5, 'جيجابايت'],
    [10, 'جيجابايت'],
    ['UNLIMITED', 'جيجابايت'],
  ]);
  expect(options?.voice.map(({ allowance: { id } }) => id)).toEqual(['100', '300']);
  // Without the structure of a bundle there are no options, even for a size that was accepted
  // above.
  expect(buildPillOptions(translate, [size('10', 'DATA', 10, 'GB')])).toBeUndefined();
});

const product = (more: Partial<ProductData>): ProductData => ({
  id: 'P1',
  name: 'Plan',
  variants: [],
  tags: [],
  badges: [],
  isFavorite: false,
  isFeatureProduct: false,
  hasAvailableStock: true,
  ...more,
});

/**
 * Its id has to equal that of an allowance, since the cards find contents by id.
 */
const contentOf = (id: string) => product({ id, content: { title: `About ${id}` } });

test('amounts are read in the unit that they come in', () => {
  const [card] = mapShopPlanCards(
    translate,
    [
      product({
        allowance: [
          allowance('MB', '512', 'MB', 'INPLAN'),
          allowance('GB', 1.5, 'GB', 'INPLAN'),
          allowance('VOICE', '300', 'MINUTES', 'INPLAN'),
          allowance('ALL', 'unlimited', 'GB'),
          { id: 'TYPE', unit: 'GB', allowance: '', packageType: 'Unlimited' },
          JSON.parse('{"id":"NULL","unit":"GB","allowance":null,"packageType":"Unlimited"}'),
          allowance('WITHOUT CONTENT', 1, 'GB', 'INPLAN'),
        ],
      }),
    ],
    ['MB', 'GB', 'VOICE', 'ALL', 'TYPE', 'NULL'].map(contentOf),
  );
  // WITHOUT CONTENT is tagged INPLAN too, yet missing here: an allowance that no content describes
  // is dropped.
  expect(
    card?.mainAllowances?.map(({ planValue, allowanceType }) => [allowanceType, planValue.value]),
  ).toEqual([
    ['Data', 0.5],
    ['Data', 1.5],
    ['Voice', 300],
  ]);
  // Where the amount is empty or null, packageType tells that there is no limit. TYPE has no
  // characteristics, hence no allowanceType.
  expect(card?.secondaryAllowances).toMatchObject([
    { id: 'ALL', isUnlimited: true, title: 'About ALL' },
    { id: 'TYPE', isUnlimited: true, allowanceType: undefined },
    { id: 'NULL', isUnlimited: true },
  ]);
});

test('each period of a plan is bought at its own price', () => {
  const variant = (productId: string, price?: string) => ({
    id: productId,
    productId,
    label: productId,
    assets: [],
    price,
  });
  const [card] = mapShopPlanCards(translate, [
    product({
      priceInfo: { currentValue: 80, currentTaxIncludedValue: 92, currency: 'SAR' },
      variants: [variant('7', '40'), variant('30')],
    }),
  ]);
  // The first period is selected at the start. Its price keeps the plan's ratio of 92 to 80, so 40
  // becomes 46 with tax.
  expect(card).toMatchObject({
    selectedValidityId: '7',
    price: { value: 40, taxIncludedValue: 46 },
  });
  // Only narrows the type; without a card the check above has failed already.
  if (!card) return;
  // This variant has no price of its own, so the plan's 80 and 92 hold.
  expect(selectValidity(card, '30')).toMatchObject({
    selectedValidityId: '30',
    price: { value: 80, taxIncludedValue: 92 },
  });
  // An unknown period gives back the very same object, not a copy.
  expect(selectValidity(card, 'of another plan')).toBe(card);
});

test.each<[string, Partial<ProductData>, object]>([
  [
    'a single period is the product itself',
    {
      validity: { name: 'validity', productSpecCharacteristicValue: [{ value: '30' }] },
    },
    { validity: { values: [{ id: 'P1', value: '30' }] }, selectedValidityId: 'P1' },
  ],
  [
    'without a period or a price there is nothing to buy',
    {},
    { validity: { values: [] }, selectedValidityId: '', price: { unitType: '', value: '' } },
  ],
])('%s', (_what, more, expected) => {
  // Matching against an array also checks its length, so one product must give exactly one card.
  expect(mapShopPlanCards(translate, [product(more)])).toMatchObject([expected]);
});
