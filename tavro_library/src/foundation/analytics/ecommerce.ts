/*
 * Turns baskets, catalogue products, shop plans and account details into the plain parameter
 * objects of analytics events; nothing here sends an event or changes its input. A basket grows in
 * stages: its lines become items, the totals, coupon codes and kind of number are added around
 * them, then the payment type, and for a purchase also tax, shipping and the subscription.
 * Catalogue products go through one shared item builder, whether they come alone, as a list or as
 * a tree of categories. Callers reach the builders through the helper object at the end, while the
 * smaller steps stay private.
 */
import type { BasketItem, ClientBasket } from '../holders/clientBasket';
import { ProductCharacteristicEnum } from '../values/cart';
import type { PaymentMethodEnum } from '../values/payments';
import type { ProductStatus } from '../values/plans';
import { EComerceNumberType } from '../values/purchaseLabels';
import {
  productStatusToAnalyticsLabel,
  submitStepEventNames,
  toEcommercePaymentType,
} from './labels';
import type { AnalyticsUserProperties } from './userProperties';

/** The products that stand for the chosen number in a basket. */
export enum NumberCategoryProductEnum {
  /**
   * The one product that getNumberType reports as an existing number; the others here count as
   * new.
   */
  EXISTING = 'SRV1002767',
  REGULAR = 'SRV1002626',
  BRONZE = 'SRV1002600',
  ECONOMY = 'SRV1002601',
  SPECIAL = 'SRV1002722',
}

export interface ECommerceItem {
  /**
   * Can be missing when a product is added to the basket, as the added entry may carry no id; see
   * basketAddPayloadToECommerce.
   */
  item_id?: string;
  item_name: string;
  price: number;
  currency: string;
  /** Counted from 1. */
  index: number;
  item_category: string;
  affiliation: string;
  item_brand: string;
  format?: string;
}

export interface ECommerceItems {
  items: ECommerceItem[];
  currency?: string;
  value?: number;
}

/** What events tell of a catalogue product. */
interface CatalogueProduct {
  id: string;
  name: string;
  type?: string;
  priceInfo?: { currentValue?: number; currency?: string };
}

interface Category {
  id: string;
  name: string;
}

/** What the basket is told of a product when it is added. */
export interface AnalyticsInfo {
  name: string;
  category: string;
  currency: string;
  price: string;
}

interface SelectedPill {
  selected: { allowance: { value: number | string } };
}

/**
 * Spread into every item built here; the purchase event repeats the affiliation on its own level.
 */
const BRAND = { affiliation: 'Tavro', item_brand: 'Tavro' };

/**
 * A product without a price counts as 0, and one without a currency or type gets an empty text, so
 * that these required fields are always set. An empty or missing format adds no key at all, since
 * spreading a falsy value adds nothing. The index defaults to 1 for a product that stands alone.
 */
const toCatalogueItem = (
  { id, name, type, priceInfo }: CatalogueProduct,
  index = 1,
  format?: string,
): ECommerceItem => ({
  item_id: id,
  item_name: name,
  price: priceInfo?.currentValue || 0,
  currency: priceInfo?.currency ?? '',
  index,
  item_category: type ?? '',
  ...BRAND,
  ...(format && { format }),
});

/**
 * Goes by the characteristic, not by the product ids that getNumberType looks for. Without
 * characteristics the result is undefined, which the filter below treats as "not a number", so the
 * line stays.
 */
const isChosenNumber = ({ product }: BasketItem) =>
  product.characteristics?.some(({ id }) => id === ProductCharacteristicEnum.MSISDN_CATEGORY);

/**
 * The filter must run before the map, or the chosen number would leave a gap in the count: a plan,
 * a number and a SIM give the indexes 1 and 2. Item prices are before tax, unlike the value of the
 * whole basket.
 */
const basketItemsToEComerceEvent = (lines: BasketItem[], currency: string): ECommerceItem[] =>
  lines
    .filter((line) => !isChosenNumber(line))
    .map(({ product, pricing, productType }, position) => ({
      item_id: product.id,
      item_name: product.name,
      price: parseFloat(pricing.dutyFreeAmount.value),
      currency,
      index: position + 1,
      item_category: productType ?? '',
      ...BRAND,
    }));

/**
 * Widened to plain strings, as includes on a list of the enum's type would not accept a product id
 * of type string.
 */
const numberProducts: readonly string[] = Object.values(NumberCategoryProductEnum);

/**
 * The first line with one of the number products decides: SRV1002767 gives EXISTING, SRV1002600
 * gives NEW. A basket without such a line has no number type.
 */
function getNumberType(lines: BasketItem[]) {
  const number = lines.find(({ product }) => numberProducts.includes(product.id));
  if (!number) return undefined;
  return number.product.id === NumberCategoryProductEnum.EXISTING
    ? EComerceNumberType.EXISTING
    : EComerceNumberType.NEW;
}

/**
 * The chosen number is missing from the items but still shows in number_type, which is read from
 * the unfiltered lines. Coupon codes A and B become "A,B"; without a coupon the field is
 * undefined. The basket's own id serves as the transaction id.
 */
function basketToECommerceEvent({ id, basketItems, pricing, coupon }: ClientBasket) {
  const { unit, value } = pricing.taxIncludedAmount;
  return {
    currency: unit,
    items: basketItemsToEComerceEvent(basketItems, unit),
    number_type: getNumberType(basketItems),
    value: parseFloat(String(value)),
    coupon: coupon?.coupons.map(({ code }) => code).join(','),
    transaction_id: id,
  };
}

const basketWithPaymentType = (basket: ClientBasket, method?: PaymentMethodEnum) => ({
  ...basketToECommerceEvent(basket),
  payment_type: toEcommercePaymentType(method),
});

/**
 * Tax and shipping fall back to the text "0" when the basket has no such pricing or its amount is
 * empty.
 */
const purchaseEcommerceEvent = (
  basket: ClientBasket,
  summary: { paymentDetails?: { paymentMethod?: PaymentMethodEnum } },
  subscriptionId?: string,
) => ({
  ...basketWithPaymentType(basket, summary.paymentDetails?.paymentMethod),
  tax: basket.pricingVAT?.pricing.dutyFreeAmount.value || '0',
  affiliation: BRAND.affiliation,
  shipping: basket.pricingShipping?.pricing.dutyFreeAmount.value || '0',
  subscription_id: subscriptionId,
});

const catalogProductToECommerceEvent = (product: CatalogueProduct): ECommerceItems => ({
  items: [toCatalogueItem(product)],
  currency: product.priceInfo?.currency,
  value: product.priceInfo?.currentValue,
});

/**
 * The price may come as text: "99.50" is parsed once to 99.5 and used for both the item and the
 * total.
 */
function shopPlanToECommerceEvent(
  plan: { id: string; title: string; price: { value: number | string; unitType: string } },
  category: string,
): ECommerceItems {
  const price = parseFloat(String(plan.price.value));
  const currency = plan.price.unitType;
  const item = {
    item_id: plan.id,
    item_name: plan.title,
    price,
    currency,
    index: 1,
    item_category: category,
    ...BRAND,
  };
  return { items: [item], currency, value: price };
}

/**
 * The currency is that of the first product and stands for the whole list; an empty list has none.
 * Indexes follow the order of the products, from 1.
 */
const toItemList = (products: CatalogueProduct[], category?: Category, format?: string) => ({
  items: products.map((product, position) => toCatalogueItem(product, position + 1, format)),
  currency: products[0]?.priceInfo?.currency,
  item_list_id: category?.id,
  item_list_name: category?.name,
});

/**
 * Flattens the subcategories in order, so the index runs on across them: two products followed by
 * three are numbered 1 to 5. A missing tree level counts as empty.
 */
const catalogTreeToECommerceEvent = (
  tree: { subCategories?: { products?: CatalogueProduct[] }[] },
  category?: Category,
  format?: string,
) =>
  toItemList(tree.subCategories?.flatMap(({ products = [] }) => products) ?? [], category, format);

const catalogProductDataListToECommerceEvent = ({
  products,
  category,
}: {
  products: CatalogueProduct[];
  category?: Category;
}) => toItemList(products, category);

/**
 * Reads only the first entry of the payload. The product's id goes before the entry's own, which
 * steps in when the former is null or missing.
 */
function basketAddPayloadToECommerce(
  { cartItem: [added] }: { cartItem: { id?: string; product?: { id?: string | null } }[] },
  { name, category, currency, price }: AnalyticsInfo,
): ECommerceItems {
  const value = parseFloat(price);
  const item = {
    item_id: added?.product?.id ?? added?.id,
    item_name: name,
    price: value,
    currency,
    index: 1,
    item_category: category || '',
    ...BRAND,
  };
  return { items: [item], currency, value };
}

const pillsToLog = (
  { data, voice }: { data?: SelectedPill; voice?: SelectedPill },
  { user_id, account_name }: AnalyticsUserProperties,
  planPrice: number | string | undefined,
  subscriptionId: string | undefined,
) => ({
  data: data?.selected.allowance.value,
  mins: voice?.selected.allowance.value,
  subscription_id: subscriptionId,
  plan_price: planPrice,
  user_id,
  account_name,
});

/**
 * The status is translated to its label only when there is one; otherwise product_status is
 * undefined.
 */
const rechargeEcommerceEvent = (
  { user_id, account_name }: AnalyticsUserProperties,
  amount: number | string,
  paymentMethod: string,
  status?: ProductStatus,
) => ({
  user_id,
  account_name,
  amount,
  payment_method: paymentMethod,
  product_status: status && productStatusToAnalyticsLabel[status],
});

/**
 * Writes the price as text, 25 becoming "25", because basketAddPayloadToECommerce parses it back
 * from AnalyticsInfo.
 */
const mapAnalyticsInfoFromProductData = ({
  name,
  type,
  priceInfo,
}: CatalogueProduct): AnalyticsInfo => ({
  name,
  category: type ?? '',
  currency: priceInfo?.currency ?? '',
  price: priceInfo?.currentValue ? String(priceInfo.currentValue) : '',
});

/** Builds the parameters of the e-commerce events. */
export const AnalyticsHelper = {
  submitStepEventNames,
  basketItemsToEComerceEvent,
  basketToECommerceEvent,
  catalogProductToECommerceEvent,
  shopPlanToECommerceEvent,
  catalogTreeToECommerceEvent,
  basketAddPayloadToECommerce,
  pillsToLog,
  catalogProductDataListToECommerceEvent,
  basketWithPaymentType,
  purchaseEcommerceEvent,
  rechargeEcommerceEvent,
  mapAnalyticsInfoFromProductData,
};
