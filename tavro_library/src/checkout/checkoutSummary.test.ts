/*
 * Checks how a basket becomes the summary that a checkout starts from, and how its invoice rows
 * come about. The builders at the top make prices, items and whole baskets with plain defaults,
 * and each test overrides only what it is about. Nearly all tests go through the strict builder,
 * which throws as soon as one part of the basket contradicts it; one takes the lenient builder,
 * which drops such a part and keeps the rest.
 */
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { updateConfigs } from '../foundation/configuration/configs';
import {
  type BasketItem,
  type ClientBasket,
  createEmptyBasket,
} from '../foundation/holders/clientBasket';
import {
  BasketCouponTypeEnum,
  BasketProductType,
  BasketTypeEnum,
} from '../foundation/values/basket';
import { CartActionEnum, CartItemRelationshipType } from '../foundation/values/cart';
import { CurrencyEnum } from '../foundation/values/currency';
import { buildCheckoutSummaryFromBasket, startCheckoutSummary } from './checkoutSummary';

const price = (value: string) => ({
  dutyFreeAmount: { unit: CurrencyEnum.SAR, value },
  taxRate: '15',
});

/**
 * The product is merged field by field, so a test can change `isBundle` alone and keep the id and
 * name. Other fields replace their default whole. Quantity follows from the cart ids: `['1', '2']`
 * gives 2.
 */
const item = (
  id: string,
  cartIds: string[],
  { product, ...fields }: Partial<Omit<BasketItem, 'product'>> & { product?: object } = {},
): BasketItem => ({
  cartIds,
  quantity: cartIds.length,
  contents: id,
  product: {
    id,
    name: id,
    type: BasketProductType.BUNDLE,
    isBundle: true,
    isPortIn: false,
    ...product,
  },
  pricing: price('100.50'),
  image: { renditions: [], textAlt: '' },
  name: id,
  description: '',
  ...fields,
});

/**
 * `dependsOn` is the cart id of the SIM, not of the number, whose own is '9'. The phone number
 * sits in the product's name, while the item's name stays 'N1'.
 */
const number = (dependsOn?: string) =>
  item('N1', ['9'], {
    description: 'Gold',
    pricing: price('0'),
    relationships: dependsOn
      ? [{ id: dependsOn, type: CartItemRelationshipType.DEPENDS_ON }]
      : undefined,
    product: {
      name: '966512345678',
      type: BasketProductType.MSISDN_NUMBER,
      characteristics: [{ id: 'msisdnCategory', value: 'C1' }],
    },
  });

/**
 * The total is fixed and doesn't follow from the items.
 */
const basketOf = (basketItems: BasketItem[], fields: Partial<ClientBasket> = {}): ClientBasket => ({
  ...createEmptyBasket(),
  id: 'B1',
  basketItems,
  pricing: { taxIncludedAmount: { unit: CurrencyEnum.SAR, value: '115.5' } },
  ...fields,
});

/**
 * Holds each characteristic that a selected delivery must have; the delivery type comes from the
 * medium itself.
 */
const address = {
  street1: 'Olaya Street 7',
  area: 'Riyadh',
  phoneNumber: '966500000001',
  locationId: 'L1',
  country: 'SA',
  cityCode: 'RUH',
  latitude: '24.7',
};

const summarise = (basket: ClientBasket, language = LanguageEnum.EN) =>
  buildCheckoutSummaryFromBasket(basket, language);

// The translation echoes its key, so that expected labels show which text was asked for.
beforeEach(() => updateConfigs({ translate: (key) => `${key}: ` }));

test('a checkout that is taken up again shows what the cart already holds', () => {
  const medium = (mediumType: string, mediumCharacteristic: object, deliveryType?: string) => ({
    mediumType,
    mediumCharacteristic,
    deliveryType,
    deliverySelected: Boolean(deliveryType),
  });
  // The activation type, together with a recipient id, is what locks the customer id. The national
  // address serves twice: with the contact medium for the transfer details, and alone, through its
  // 'personal' type, for the identity.
  const summary = summarise(
    basketOf([item('SIM', ['1']), number('1')], {
      type: BasketTypeEnum.ACTIVATION,
      contactMedium: [
        medium('postal_address', address, 'STANDARD'),
        medium('personal_address', { recipientId: '1000000001', stateOrProvince: 'Olaya' }),
        medium('national_address', { contactType: 'personal', recipientId: '1000000001' }),
        medium('contact', { phoneNumber: '966500000002' }),
      ],
    }),
  );
  // The id '1' and the name 'SIM' come from the item that the number depends on. The delivery city
  // is read from `area`, and the latitude turns from text into a number.
  expect(summary).toMatchObject({
    numberSelectionDetails: {
      selectedNumbers: [
        {
          id: '1',
          isNewNumber: true,
          phoneNumber: '966512345678',
          name: 'SIM',
          categoryName: 'Gold',
          relatedCategoryId: 'C1',
          group: 'N1',
        },
      ],
    },
    deliveryDetails: {
      address: { deliveryMethodId: 'STANDARD', city: 'Riyadh', lat: 24.7, additionalInfo: '' },
    },
    personalDataDetails: { personalData: { idNumber: '1000000001', district: 'Olaya', city: '' } },
    submitSummaryDetails: { idNumber: '1000000001', alternatePhoneNumber: '966500000002' },
    identityIdValidationDetails: { customerId: '1000000001', isCustomerIdDisabled: true },
  });
  expect(summary.invoiceDetails?.itemRows.map(({ id }) => id)).toEqual(['SIM-1']);
});

// Without a donor characteristic the operator falls back to the item's description, here 'Gold',
// and the number counts as one from the own other brand.
test.each([
  ['another operator', { id: 'donorOperator', value: 'RABT' }, { operator: 'RABT', isVEK: false }],
  ['the own other brand', undefined, { operator: 'Gold', isVEK: true }],
])('a number that comes from %s is still known to', (_, donor, known) => {
  const moved = number('1');
  moved.product.isPortIn = true;
  if (donor) moved.product.characteristics?.push(donor);
  const { numberSelectionDetails } = summarise(basketOf([item('SIM', ['1']), moved]));
  expect(numberSelectionDetails?.selectedNumbers).toMatchObject([{ isNewNumber: false, ...known }]);
});

/**
 * `deliverySelected` must be true here: otherwise the delivery is skipped before its mandatory
 * fields are looked at, and nothing would throw.
 */
const parcelWithoutCity = {
  mediumType: 'postal_address',
  mediumCharacteristic: { ...address, area: undefined },
  deliverySelected: true,
  deliveryType: 'STANDARD',
};

// The second number points to cart id '7', which no item of its basket holds.
test.each([
  ['a number without its SIM', basketOf([number()]), 'relationship depends on'],
  ['a number whose SIM is gone', basketOf([number('7')]), 'does not exists in cart'],
  [
    'a parcel without a city',
    basketOf([], { contactMedium: [parcelWithoutCity] }),
    'Delivery mandatory information',
  ],
])('refuses %s', (_what, basket, message) => {
  expect(() => summarise(basket)).toThrow(message);
});

test('a checkout begins with all that its basket does not contradict', () => {
  const basket = basketOf([item('SIM', ['1']), number('1')], {
    contactMedium: [parcelWithoutCity],
  });
  // Each part is read by itself, so the failing delivery leaves the chosen number in place.
  const { numberSelectionDetails, deliveryDetails } = startCheckoutSummary(basket, LanguageEnum.EN);
  expect(numberSelectionDetails?.selectedNumbers).toHaveLength(1);
  expect(deliveryDetails).toBeUndefined();
});

test('a chosen number has a row of its own only where it costs something', () => {
  const rowsOf = (value: string) => {
    // The number is put among the hidden items, yet at a price of 500 its row stands directly
    // after its SIM and before the case.
    const hiddenItems = [{ ...number('1'), pricing: price(value) }];
    const basket = basketOf([item('SIM', ['1']), item('CASE', ['2'])], { hiddenItems });
    const rows = summarise(basket).invoiceDetails?.itemRows ?? [];
    return rows.map(({ label, priceFormatted }) => [label, priceFormatted]);
  };
  expect(rowsOf('0').map(([label]) => label)).toEqual(['SIM', 'CASE']);
  expect(rowsOf('500')).toEqual([
    ['SIM', '100.50'],
    ['N1', '500'],
    ['CASE', '100.50'],
  ]);
});

test('the invoice has a row for each unit, and one for a number whose SIM is replaced', () => {
  const basket = basketOf(
    [
      item('CASE', ['1', '2'], { name: 'Case | غطاء', product: { isBundle: false } }),
      item('ESIM', ['3'], {
        pricing: { ...price('20'), priorPromoAmount: { unit: CurrencyEnum.SAR, value: '25' } },
        product: {
          action: CartActionEnum.MODIFY,
          isESimSwap: true,
          relatedEntity: [{ id: '966500000001', type: 'msisdn' }],
        },
      }),
    ],
    {
      pricingVAT: { id: 'V', name: 'VAT 15%', label: '', pricing: price('15') },
      coupon: {
        coupons: [
          {
            code: 'FRIEND',
            type: BasketCouponTypeEnum.referral,
            isValid: true,
            pricing: price('1'),
          },
          { code: 'TEN', type: BasketCouponTypeEnum.promo, isValid: true, pricing: price('-10') },
        ],
      },
    },
  );
  const { invoiceDetails } = summarise(basket, LanguageEnum.AR);
  expect(
    invoiceDetails?.itemRows.map(({ id, label, priceFormatted }) => [id, label, priceFormatted]),
  ).toEqual([
    ['CASE-1', 'غطاء', '100.50'],
    ['CASE-2', 'غطاء', '100.50'],
    ['ESIM-3', 'basket.modify.item.prefix: ESIM', '20'],
    ['ESIM-3-966500000001', '966500000001', '0'],
  ]);
  // Only the promo coupon shows up as the discount, not the referral one. The total is the
  // basket's own 115.5, written with two decimals, and not a sum of the rows, which with VAT and
  // coupon would come to 226.
  expect(invoiceDetails).toMatchObject({
    isESimSwap: true,
    isSimSwap: false,
    totalVat: { label: 'VAT 15%', priceFormatted: '15' },
    totalCouponPromo: { id: 'TEN', priceFormatted: '-10' },
    total: { priceFormatted: '115.50' },
    swapNumberInfo: { msisdn: '966500000001' },
  });
});
