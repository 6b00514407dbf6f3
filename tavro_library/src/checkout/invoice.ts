/*
 * Turns the basket into the texts and amounts of an invoice. buildInvoiceDetails splits the lines
 * of the basket into single units, has them ordered by what depends on what, and lets
 * buildItemRows make one or two rows of each. The builders for VAT, shipping, promotion and
 * discounts each read their own part of the basket and give nothing where it is missing. Item rows
 * show amounts without tax and the total includes it, so the VAT row is needed to get from one to
 * the other.
 */
import { getConfigs } from '../foundation/configuration/configs';
import {
  toLineText,
  getNamedMsisdn,
  getProductMsisdn,
  pickLanguageHalf,
} from '../foundation/helpers/invoices';
import { CurrencyHelper } from '../foundation/helpers/money';
import type {
  BasketAmount,
  BasketItem,
  ClientBasket,
  ItemPricing,
} from '../foundation/holders/clientBasket';
import { BasketCouponTypeEnum } from '../foundation/values/basket';
import { CartActionEnum, CartItemRelationshipType } from '../foundation/values/cart';
import { CurrencyEnum } from '../foundation/values/currency';
import { orderBasketItemsByDependency } from '../catalogue/basketLines';

/** One unit of what is bought. */
export interface InvoiceItemRow {
  /**
   * Made of the product and the cart item, so two units of the same product still differ.
   */
  id: string;
  /** The cart item that it stands for; none on the row of a number. */
  cartId?: string | undefined;
  label: string;
  /** With the line that it is for, where that has to be said. */
  lineLabel?: string;
  subLabel?: string;
  image: { renditions: BasketItem['image']['renditions'] };
  priceFormatted: string;
  priorPromoValue?: string;
  isRechargeProduct?: boolean;
  /** Only on the row of a number whose SIM is replaced. */
  esimSwapNumberInfo?: { msisdn: string };
}

/** VAT, shipping, a promotion or a discount. */
export interface InvoiceAmountRow {
  id: string;
  label: string;
  priceFormatted: string;
}

export interface InvoiceDetails {
  isESimSwap: boolean;
  isSimSwap: boolean;
  isPortIn: boolean;
  currency: CurrencyEnum;
  itemRows: InvoiceItemRow[];
  totalVat?: InvoiceAmountRow;
  totalShipping?: InvoiceAmountRow;
  totalCouponPromo?: InvoiceAmountRow;
  /**
   * Left undefined, never empty, when there is no discount to show.
   */
  discountsList?: InvoiceAmountRow[];
  total: { priceFormatted: string };
  /**
   * The number of the first swap in the basket, also told apart from the rows.
   */
  swapNumberInfo?: { msisdn: string };
}

const formatAmount = (amount?: Pick<BasketAmount, 'value'>) =>
  CurrencyHelper.formatAmountValue(amount?.value ?? '');

/**
 * The amount before tax. For example, an item of 100 with 15 of VAT shows 100 here, while the
 * total says 115.
 */
const formatPricing = ({ dutyFreeAmount }: ItemPricing) => formatAmount(dutyFreeAmount);

const isSwap = ({ product }: BasketItem) => Boolean(product.isSimSwap || product.isESimSwap);

const getSwappedMsisdn = (item: BasketItem) =>
  isSwap(item) ? getProductMsisdn(item.product) : undefined;

function buildLabel({ name, product }: BasketItem, language: string) {
  const prefix =
    product.action === CartActionEnum.MODIFY
      ? getConfigs().translate('basket.modify.item.prefix')
      : '';
  // Joined without a space, so the translated prefix has to bring its own.
  return prefix + pickLanguageHalf(name, language);
}

/** A swapped number has a row of its own, and a recharge a page about its number. */
const getMsisdnToName = (item: BasketItem, basket: readonly BasketItem[]) =>
  isSwap(item) || item.product.isRechargeProduct ? undefined : getNamedMsisdn(item.product, basket);

/** The row of one unit and, where its SIM replaces another, the row of that number. */
function buildItemRows(
  unit: BasketItem,
  basket: readonly BasketItem[],
  language: string,
): InvoiceItemRow[] {
  const { product, pricing, description, image, cartIds } = unit;
  // A unit has one cart id: product P with cart item 7 gives "P-7", and the row of its swapped
  // number adds that number at the end.
  const id = `${product.id}-${cartIds.join()}`;
  const { isRechargeProduct } = product;
  const label = buildLabel(unit, language);
  const line = getMsisdnToName(unit, basket);
  // Optional texts are spread in, so that a row without them lacks the key altogether. The
  // renditions are copied, which keeps changes to this row's image away from the basket.
  const row: InvoiceItemRow = {
    id,
    cartId: cartIds[0],
    label,
    ...(line && { lineLabel: `${label}\n${toLineText(line)}` }),
    ...(description && { subLabel: description }),
    image: { renditions: image.renditions.map((rendition) => ({ ...rendition })) },
    priceFormatted: formatPricing(pricing),
    ...(pricing.priorPromoAmount && { priorPromoValue: formatAmount(pricing.priorPromoAmount) }),
    isRechargeProduct,
  };
  const msisdn = getSwappedMsisdn(unit);
  if (!msisdn) return [row];
  // The number is priced at 0 so that it doesn't alter the sum, and has no cartId because the row
  // before it already stands for the cart item.
  return [
    row,
    {
      id: `${id}-${msisdn}`,
      label: msisdn,
      image,
      priceFormatted: '0',
      isRechargeProduct,
      esimSwapNumberInfo: { msisdn },
    },
  ];
}

export const buildVatRow = ({ pricingVAT }: ClientBasket): InvoiceAmountRow | undefined =>
  pricingVAT && {
    id: pricingVAT.id,
    label: pricingVAT.name,
    priceFormatted: formatPricing(pricingVAT.pricing),
  };

/**
 * An empty label falls back to the name too.
 */
export const buildShippingRow = ({ pricingShipping }: ClientBasket): InvoiceAmountRow | undefined =>
  pricingShipping && {
    id: pricingShipping.id,
    label: pricingShipping.label || pricingShipping.name,
    priceFormatted: formatPricing(pricingShipping.pricing),
  };

export function buildPromoRow({ coupon }: ClientBasket): InvoiceAmountRow | undefined {
  // Only the first valid promotion counts; coupons of another type or no longer valid are passed
  // over.
  const promo = coupon?.coupons.find(
    ({ isValid, type }) => isValid && type === BasketCouponTypeEnum.promo,
  );
  return (
    promo?.pricing && {
      id: promo.code,
      label: promo.type,
      priceFormatted: formatPricing(promo.pricing),
    }
  );
}

export function buildDiscountRows({ discount }: ClientBasket): InvoiceAmountRow[] | undefined {
  // Asks whether there is an amount, not how high it is, so a discount of 0 keeps its row.
  const rows = discount
    ?.filter(({ pricing }) => pricing.dutyFreeAmount)
    .map(({ id, name, pricing }) => ({ id, label: name, priceFormatted: formatPricing(pricing) }));
  return rows?.length ? rows : undefined;
}

/**
 * Recognised by its relationship alone: a number depends on another item of the cart.
 */
const isChosenNumber = ({ relationships = [] }: BasketItem) =>
  relationships.some(({ type }) => type === CartItemRelationshipType.DEPENDS_ON);

/**
 * A value that isn't a number compares as false, so such an item counts as free.
 */
const costsMoney = ({ pricing }: BasketItem) => Number(pricing.dutyFreeAmount.value) > 0;

/** The basket as an invoice shows it: a row for each unit, then what is added and taken off. */
export function buildInvoiceDetails(
  { basket }: { basket: ClientBasket },
  language: string,
): InvoiceDetails {
  const { basketItems, hiddenItems = [], pricing } = basket;
  // The first swap found decides the flags and the number for the whole invoice.
  const swap = basketItems.find(isSwap);
  const isESimSwap = Boolean(swap?.product.isESimSwap);
  // An item with the cart ids a and b becomes two units, each with one id and the full pricing of
  // the item, which is therefore taken as the price of one. The quantity isn't read: an item
  // without cart ids gets no row. In an eSIM swap no item is filtered out.
  const units = [...basketItems, ...hiddenItems]
    // A number goes with its SIM, unless the total would not be told without it.
    .filter((item) => isESimSwap || !isChosenNumber(item) || costsMoney(item))
    .flatMap((item) => item.cartIds.map((cartId) => ({ ...item, cartIds: [cartId] })));
  const swappedMsisdn = swap && getSwappedMsisdn(swap);
  return {
    isESimSwap,
    isSimSwap: Boolean(swap?.product.isSimSwap),
    isPortIn: basketItems.some(({ product }) => product.isPortIn),
    currency: pricing.taxIncludedAmount.unit || CurrencyEnum.SAR,
    itemRows: orderBasketItemsByDependency(units, true).flatMap((unit) =>
      buildItemRows(unit, basketItems, language),
    ),
    totalVat: buildVatRow(basket),
    totalShipping: buildShippingRow(basket),
    totalCouponPromo: buildPromoRow(basket),
    discountsList: buildDiscountRows(basket),
    total: {
      priceFormatted: CurrencyHelper.formatAmountValue(pricing.taxIncludedAmount.value),
    },
    ...(swappedMsisdn && { swapNumberInfo: { msisdn: swappedMsisdn } }),
  };
}
