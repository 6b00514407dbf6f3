/*
 * Checks what a customer is told about a purchase: the record after an order, the one after a
 * failure, the rows beside the payment and the record of a recharge. The fixtures build on one
 * another, from a basket with a total and an invoice with two rows to a summary that adds the
 * chosen number. The tests spread them and override single fields instead of changing them. Basket
 * and summary vary apart from each other, as each result draws on one, the other or both.
 */
import {
  type BasketItem,
  type ClientBasket,
  createEmptyBasket,
} from '../foundation/holders/clientBasket';
import { BasketProductType, BasketTypeEnum } from '../foundation/values/basket';
import { CurrencyEnum } from '../foundation/values/currency';
import { PaymentMethodEnum } from '../foundation/values/payments';
import type { CheckoutSummary } from './checkoutSummary';
import type { InvoiceDetails } from './invoice';
import {
  getRechargedMsisdnFromBasket,
  getTargetMsisdn,
  mapCheckoutContentForSummary,
  mapPurchaseSummaryForError,
  mapPurchaseSummaryFromBasket,
  mapRechargePurchaseSummaryFromBasket,
} from './purchaseSummaries';

/**
 * Gives back the key, so that an expected value can name the text that was asked for.
 */
const translate = (key: string) => key;
const NUMBER = '966512345678';
/**
 * Its decimals tell it from the "115" of the invoice: the purchase record takes its total from the
 * basket, the rows beside the payment take theirs from the invoice.
 */
const total = { unit: CurrencyEnum.SAR, value: '115.00' };
const basket: ClientBasket = { ...createEmptyBasket(), pricing: { taxIncludedAmount: total } };

const row = (label: string, more = {}) => ({
  id: label,
  label,
  image: { renditions: [] },
  priceFormatted: '50',
  ...more,
});
/**
 * The row of the number carries `esimSwapNumberInfo`, so it doesn't count as the charge for a
 * chosen number. With `withNumber` the same number is therefore listed a second time, at "0".
 */
const invoiceDetails: InvoiceDetails = {
  isESimSwap: false,
  isSimSwap: false,
  isPortIn: false,
  currency: CurrencyEnum.SAR,
  itemRows: [row('SIM'), row(NUMBER, { esimSwapNumberInfo: { msisdn: NUMBER } })],
  totalVat: { id: 'vat', label: 'VAT 15%', priceFormatted: '7.50' },
  total: { priceFormatted: '115' },
};
const withNumber: CheckoutSummary = {
  invoiceDetails,
  numberSelectionDetails: {
    selectedNumbers: [
      {
        id: '1',
        isNewNumber: true,
        phoneNumber: NUMBER,
        name: '',
        categoryName: '',
        relatedCategoryId: '',
      },
    ],
  },
};

const pricing = { dutyFreeAmount: total, taxRate: '15' };
/**
 * `product` is spread last, so a case can override the defaults, such as `isESim` or
 * `isRechargeProduct`.
 */
const item = (id: string, product: Partial<BasketItem['product']>): BasketItem => ({
  cartIds: [id],
  quantity: 1,
  contents: id,
  product: {
    id,
    name: id,
    type: BasketProductType.PRODUCT,
    isBundle: false,
    isPortIn: false,
    ...product,
  },
  pricing,
  image: { renditions: [], textAlt: '' },
  name: id,
  description: '',
});
const withESim = { ...basket, basketItems: [item('1', { isESim: true })] };
// Left by an eSIM that was taken out again.
const withIdentity = { personalDataDetails: { personalData: { idNumber: '1' } } };
/**
 * The price of a shipment in the basket is what makes an order wait for its parcel; an address in
 * the summary doesn't.
 */
const withParcel = {
  ...withESim,
  pricingShipping: { id: 'D', name: 'Delivery', label: '', pricing },
};
// Left by a phone that was taken out again.
const withAddress = { deliveryDetails: { address: {} } } as CheckoutSummary;

// Cancelled wins over an order number. An order without a parcel is complete, even with an eSIM,
// and one with a parcel is in progress. Before there is an order, an eSIM makes it in progress and
// anything else received. The leftovers in the summary must not count, as the status is read from
// the basket.
test.each([
  ['no number', basket, { invoiceDetails }, {}, undefined],
  ['a number', basket, { ...withNumber, ...withIdentity }, {}, 'received'],
  ['a number for an eSIM', withESim, withNumber, {}, 'inProgress'],
  [
    'a number, and an order',
    withESim,
    { ...withNumber, ...withAddress },
    { orderId: 'O1' },
    'complete',
  ],
  [
    'an eSIM that is there, and a parcel that is not',
    withParcel,
    withNumber,
    { orderId: 'O1' },
    'inProgress',
  ],
  ['a number, cancelled', basket, withNumber, { orderId: 'O1', isCancelled: true }, 'cancelled'],
])('a purchase with %s says how far it is', (_what, basket, summary, more, orderStatus) => {
  const record = mapPurchaseSummaryFromBasket({ basket, summary, ...more });
  expect(record).toMatchObject({ purchasedItems: ['SIM'], total: { value: '115.00' } });
  // Without a bought or replaced number the record has no `orderStatus` at all. Reading the
  // property lets that case share the check, where `toMatchObject` would ask for the key to be
  // there.
  expect(record.orderStatus).toBe(orderStatus);
});

test('a purchase for several lines names that of each product, and one for a single line only once', () => {
  const lineLabel = 'Extra minutes\nFor 1';
  const itemRows = [row('Extra minutes', { lineLabel }), row('Phone')];
  const summary = { invoiceDetails: { ...invoiceDetails, itemRows } };
  const purchasedItems = [lineLabel, 'Phone'];
  expect(mapPurchaseSummaryFromBasket({ basket, summary })).toMatchObject({ purchasedItems });
  // A designated number becomes the target of the whole purchase, so each item falls back from
  // `lineLabel` to its plain `label`; otherwise the line would be told with the item and again as
  // the target.
  const ofOneLine = { ...summary, subscriptionDesignationDetails: { phoneNumber: NUMBER } };
  expect(mapPurchaseSummaryFromBasket({ basket, summary: ofOneLine })).toMatchObject({
    purchasedItems: ['Extra minutes', 'Phone'],
    targetMsisdn: NUMBER,
  });
});

test('a purchase that brings no SIM names the line that it is for', () => {
  const summary = { invoiceDetails, subscriptionDesignationDetails: { phoneNumber: NUMBER } };
  // The invoice alone brings no number, so the designated one counts. With `withNumber` added,
  // `getTargetMsisdn` stops before it looks at the designation, and the key is left out.
  expect(mapPurchaseSummaryFromBasket({ basket, summary }).targetMsisdn).toBe(NUMBER);
  expect(
    mapPurchaseSummaryFromBasket({ basket, summary: { ...summary, ...withNumber } }),
  ).not.toHaveProperty('targetMsisdn');

  // No item names a line here, so the proven contact number is the last resort. For a gift that
  // number tells only who gives it, and the target stays undefined.
  const ofVisitor = { invoiceDetails, contactOtpDetails: { phoneNumber: NUMBER } };
  expect(getTargetMsisdn({ basket, summary: ofVisitor })).toBe(NUMBER);
  const gift = { ...basket, type: BasketTypeEnum.GIFT };
  expect(getTargetMsisdn({ basket: gift, summary: ofVisitor })).toBeUndefined();
});

test('a failed order is known by its number, or else by the line that it was for', () => {
  const summary = withNumber;
  expect(mapPurchaseSummaryForError({ basket, summary, orderId: 'O1' })).toMatchObject({
    orderStatus: 'cancelled',
    orderNumber: 'O1',
  });
  // `toMatchObject` lets extra fields pass, so that the number gives way to the order number needs
  // a check of its own.
  expect(mapPurchaseSummaryForError({ basket, summary, orderId: 'O1' })).not.toHaveProperty(
    'purchasedMsisdn',
  );
  expect(mapPurchaseSummaryForError({ basket, summary })).toMatchObject({
    purchasedMsisdn: NUMBER,
  });
});

test('the payment shows what is to be paid: items, the number, VAT and the total', () => {
  const { items, totalValue } = mapCheckoutContentForSummary({
    summary: {
      ...withNumber,
      invoiceDetails: {
        ...invoiceDetails,
        totalShipping: { id: 'delivery', label: 'STANDARD', priceFormatted: '15' },
      },
    },
    translate,
  });
  // The order counts: invoice rows, chosen numbers that have no charge of their own, delivery,
  // then VAT. The number comes twice, at "50" from its swap row and at "0" from the selection.
  expect(items.map(({ label, value }) => [label, value])).toEqual([
    ['SIM', '50'],
    [NUMBER, '50'],
    [NUMBER, '0'],
    ['STANDARD', '15'],
    ['VAT 15%', '7.50'],
  ]);
  expect(totalValue).toMatchObject({ label: 'order.summary.total.value.label', value: '115' });
  // An empty summary has no VAT, which alone decides between the two keys.
  expect(mapCheckoutContentForSummary({ summary: {}, translate }).totalValue.label).toBe(
    'order.summary.totalWithoutVat.value.label',
  );
});

test('a row names its line, unless one is named for all of them', () => {
  const itemRows = [row('Minutes', { lineLabel: `Minutes for ${NUMBER}` })];
  const summary = { invoiceDetails: { ...invoiceDetails, itemRows, totalVat: undefined } };
  // Called without an argument it passes `undefined`, which the default turns into true.
  const readLabels = (namesLines?: boolean) =>
    mapCheckoutContentForSummary({ summary, translate, namesLines }).items[0]?.label;
  expect([readLabels(), readLabels(false)]).toEqual([`Minutes for ${NUMBER}`, 'Minutes']);
});

test('of two new numbers the one that costs something is shown with its price, once', () => {
  const [known] = withNumber.numberSelectionDetails?.selectedNumbers ?? [];
  const other = '966598765432';
  // The plain row of `other` counts as its charge, so only the first number is added at "0".
  const summary: CheckoutSummary = {
    invoiceDetails: { ...invoiceDetails, itemRows: [row('SIM'), row(other)], totalVat: undefined },
    numberSelectionDetails: {
      selectedNumbers: known ? [known, { ...known, phoneNumber: other }] : [],
    },
  };
  const { items } = mapCheckoutContentForSummary({ summary, translate });
  expect(items.map(({ label, value }) => [label, value])).toEqual([
    ['SIM', '50'],
    [other, '50'],
    [NUMBER, '0'],
  ]);
  expect(mapPurchaseSummaryFromBasket({ basket, summary })).toMatchObject({
    purchasedItems: ['SIM'],
    purchasedMsisdn: NUMBER,
  });
});

test('a recharge names its number, and the wallet where it was paid from', () => {
  const recharge = item('R', {
    isRechargeProduct: true,
    relatedEntity: [{ id: NUMBER, type: 'msisdn' }],
  });
  const summary: CheckoutSummary = {
    invoiceDetails: { ...invoiceDetails, itemRows: [row('Recharge', { isRechargeProduct: true })] },
    paymentDetails: { paymentMethod: PaymentMethodEnum.Wallet },
  };
  // The two suffixes have different sources: the amount follows the payment step, here the wallet,
  // and the VAT follows the basket, where a credit card has no suffix. `paymentMethod` is empty
  // because the payment details bring no title.
  expect(
    mapRechargePurchaseSummaryFromBasket({
      basket: {
        ...basket,
        basketItems: [recharge],
        payment: { paymentMethod: PaymentMethodEnum.CreditCard },
      },
      summary,
    }),
  ).toMatchObject({
    rechargeAmount: { value: '50', suffix: 'checkout.v2.purchase.summary.total.by.wallet' },
    rechargedNumber: NUMBER,
    paymentMethod: '',
    vat: { value: '7.50', title: 'VAT 15%', suffix: undefined },
  });
  // Without a recharge in the basket the result is an empty text, not undefined.
  expect(getRechargedMsisdnFromBasket({ basket })).toBe('');
});
