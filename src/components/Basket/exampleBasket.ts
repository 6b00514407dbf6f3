/*
 * Builds a basket with a single plan on top of the library's empty one, whose values stay wherever
 * none is given here. The amounts depend on one another: 15% of 150 is 22.50, and 150 + 22.50
 * makes the 172.50 of the total, so a change to one calls for the others.
 */
import {
  type BasketItem,
  BasketProductType,
  type ClientBasket,
  CurrencyEnum,
  emptyBasket,
} from 'tavro_library';

const riyals = (value: string) => ({ unit: CurrencyEnum.SAR, value });

export const exampleLine: BasketItem = {
  cartIds: ['1'],
  quantity: 1,
  contents: 'PLAN',
  name: 'Family plan',
  description: '<p>Data and calls for everybody at home</p>',
  image: { renditions: [], textAlt: '' },
  pricing: { dutyFreeAmount: riyals('150'), taxRate: '15' },
  product: {
    id: 'PLAN',
    name: 'Family plan',
    type: BasketProductType.PRODUCT,
    isBundle: false,
    isPortIn: false,
  },
};

/** For stories and tests. */
export const exampleBasket: ClientBasket = {
  ...emptyBasket,
  id: 'CART-1',
  totalQuantity: 1,
  basketItems: [exampleLine],
  pricing: { taxIncludedAmount: riyals('172.50') },
  pricingVAT: {
    id: 'VAT',
    name: 'VAT 15%',
    label: 'valueAddedTax',
    pricing: { dutyFreeAmount: riyals('22.50'), taxRate: '15' },
  },
};
