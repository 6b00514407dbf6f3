/*
 * Checks the analytics data built from baskets, product trees, basket entries and users by
 * comparing it with written-out events. The small builders make basket lines that differ in id,
 * price and number category, which are the parts the expectations depend on. Optional fields are
 * left out on purpose in several inputs, to pin down the fallbacks.
 */
import { type BasketItem, type ClientBasket, createEmptyBasket } from '../holders/clientBasket';
import { BasketCouponTypeEnum, BasketProductType } from '../values/basket';
import { CurrencyEnum } from '../values/currency';
import { PaymentMethodEnum } from '../values/payments';
import { AnalyticsHelper } from './ecommerce';
import { buildAnalyticsUserProperties } from './userProperties';

/**
 * Amounts are strings in the basket, while the events are expected to carry prices and totals as
 * numbers.
 */
const toPricing = (value: string) => ({
  dutyFreeAmount: { unit: CurrencyEnum.SAR, value },
  taxRate: '',
});

/**
 * A category adds the msisdnCategory characteristic, which marks the line of a phone number in
 * these tests; without one the product has no characteristics at all.
 */
const toLine = (id: string, price: string, category?: string): BasketItem => ({
  cartIds: [id],
  quantity: 1,
  contents: id,
  name: id,
  description: '',
  image: { renditions: [], textAlt: '' },
  pricing: toPricing(price),
  product: {
    id,
    name: id,
    type: BasketProductType.PRODUCT,
    isBundle: false,
    isPortIn: false,
    ...(category && { characteristics: [{ id: 'msisdnCategory', value: category }] }),
  },
});

/**
 * Holds a number line that costs nothing and a plan. The total of 115.58 is set on its own and is
 * not the sum of the lines, so the test can tell which of them value is taken from.
 */
const basket: ClientBasket = {
  ...createEmptyBasket(),
  id: 'B1',
  basketItems: [
    toLine('SRV1002600', '0', 'bronze'),
    { ...toLine('PLAN', '100.5'), productType: 'plans' },
  ],
  pricing: { taxIncludedAmount: { unit: CurrencyEnum.SAR, value: '115.58' } },
  coupon: {
    coupons: ['ONE', 'TWO'].map((code) => ({
      code,
      type: BasketCouponTypeEnum.promo,
      isValid: true,
    })),
  },
};

const BRAND = { affiliation: 'Tavro', item_brand: 'Tavro' };

// PLAN is the second line of the basket, yet the one item, with index 1. The bronze line is
// reflected in number_type as New, both coupon codes are joined by a comma, and Mada is reported
// as Card. Tax and shipping are expected as the string 0, unlike the numeric value.
test('a purchase tells of all but the number, which it names by its kind', () => {
  const summary = { paymentDetails: { paymentMethod: PaymentMethodEnum.Mada } };
  expect(AnalyticsHelper.purchaseEcommerceEvent(basket, summary, 'SUB')).toEqual({
    currency: 'SAR',
    items: [
      {
        item_id: 'PLAN',
        item_name: 'PLAN',
        price: 100.5,
        currency: 'SAR',
        index: 1,
        item_category: 'plans',
        ...BRAND,
      },
    ],
    number_type: 'New',
    value: 115.58,
    coupon: 'ONE,TWO',
    transaction_id: 'B1',
    payment_type: 'Card',
    tax: '0',
    affiliation: 'Tavro',
    shipping: '0',
    subscription_id: 'SUB',
  });
});

// The sub-category without products is skipped and the index runs on across the others, giving 1
// and 2. A product without priceInfo or type gets price 0 and empty strings, while the currency of
// the whole list is still SAR.
test('a list of products tells of all its sub-categories in one row', () => {
  const priceInfo = { currentValue: 20, currency: 'SAR' };
  const tree = {
    subCategories: [
      { products: [{ id: 'P1', name: 'One', type: 'plans', priceInfo }] },
      {},
      { products: [{ id: 'P2', name: 'Two' }] },
    ],
  };
  const category = { id: 'C', name: 'Plans' };
  expect(AnalyticsHelper.catalogTreeToECommerceEvent(tree, category, 'grid')).toEqual({
    items: [
      {
        item_id: 'P1',
        item_name: 'One',
        price: 20,
        currency: 'SAR',
        index: 1,
        item_category: 'plans',
        ...BRAND,
        format: 'grid',
      },
      {
        item_id: 'P2',
        item_name: 'Two',
        price: 0,
        currency: '',
        index: 2,
        item_category: '',
        ...BRAND,
        format: 'grid',
      },
    ],
    currency: 'SAR',
    item_list_id: 'C',
    item_list_name: 'Plans',
  });
});

test('what goes into the basket is told by the product, or else by the entry', () => {
  const info = AnalyticsHelper.mapAnalyticsInfoFromProductData({
    id: 'P1',
    name: 'One',
    priceInfo: { currentValue: 20, currency: 'SAR' },
  });
  const add = (entry: { id?: string; product?: { id: string } }) =>
    AnalyticsHelper.basketAddPayloadToECommerce({ cartItem: [entry] }, info);
  // The entry has an id of its own, I, but that of its product, P1, comes first. The value of 20
  // is the price from the product data.
  expect(add({ id: 'I', product: { id: 'P1' } })).toMatchObject({
    items: [{ item_id: 'P1', item_name: 'One', price: 20 }],
    value: 20,
  });
  // With no product in the entry, its own id is all that is left to name the item.
  expect(add({ id: 'I' }).items[0]?.item_id).toBe('I');
});

test('a user is known by id and by a digest of the number', () => {
  expect(buildAnalyticsUserProperties('sso', '966500000001', 'account')).toEqual({
    user_id: 'sso',
    user_number_hashed: 'f04056cf6084a9d5b2facda1f06cce43',
    account_name: 'account',
  });
  // Without a number the property is missing altogether, so users without one don't all share the
  // digest of an empty text.
  expect(buildAnalyticsUserProperties('sso', '', '')).not.toHaveProperty('user_number_hashed');
});
