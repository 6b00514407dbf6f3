/*
 * Turns the basket behind a payment into the rows that tell what it was for.
 * fetchTransactionDetailRows fetches the basket, and the basket's type picks a builder from
 * ROW_BUILDERS; each builder takes the same BasketRows and returns rows with translated units and
 * formatted amounts. The builder for carts makes a second request, for catalogue content, so it is
 * asynchronous while the other two answer at once. A value that a row can't do without goes
 * through raise(), so one missing value rejects the whole list instead of leaving a gap in it.
 */
import { fetchBasketForPhase } from '../catalogue/basketRequests';
import { getCartItemPricing } from '../catalogue/cartItemPricing';
import {
  getCartItemCharacteristic,
  isDiscountChargeItem,
  isNumberCartItem,
  isRechargeCartItem,
  isTaxChargeItem,
} from '../catalogue/cartItems';
import { fetchCatalogueProducts } from '../catalogue/contentCalls';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { CurrencyHelper } from '../foundation/helpers/money';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import type { UserSession } from '../foundation/session/userSession';
import { ProductCharacteristicEnum, RelatedEntityType } from '../foundation/values/cart';
import { DetailsIconTypeEnum } from '../foundation/values/history';
import { PaymentBasketTypeEnum } from './transactionValues';

export interface TransactionDetailLine {
  iconType: DetailsIconTypeEnum;
  mainLabel: string;
  subLabel?: string;
}

/** One thing that was paid for. */
export interface TransactionDetailRow extends TransactionDetailLine {
  data?: { unit: string; value: string };
  /** Who received it. */
  related?: TransactionDetailLine;
}

type Entities = ServerShoppingCart['target'];

/**
 * Takes the first entity of that type and gives undefined when the list is absent or has none, so
 * that the caller chooses between a fallback and raise().
 */
const findNumber = (entities: Entities) =>
  entities?.find(({ type }) => type === RelatedEntityType.MSISDN)?.id;

function getItemAmount(item: ServerCartItem, translator: Translate) {
  const { unit, value } = getCartItemPricing(item).dutyFreeAmount;
  return {
    unit: CurrencyHelper.getTranslatedUnit(unit, translator, value),
    value: CurrencyHelper.formatAmountValue(value),
  };
}

/**
 * An empty name falls back to 'vat' just as a missing one does, because of the || operator.
 */
const buildVatDetailRow = (item: ServerCartItem, translator: Translate): TransactionDetailRow => ({
  iconType: DetailsIconTypeEnum.OTHER,
  mainLabel: item.product?.name || 'vat',
  data: getItemAmount(item, translator),
});

const buildSimItemDetailRow = (
  item: ServerCartItem,
  translator: Translate,
): TransactionDetailRow => ({
  iconType: DetailsIconTypeEnum.SIM_CARD,
  mainLabel: getCartItemCharacteristic(item, ProductCharacteristicEnum.MSISDN_NUMBER) ?? raise(),
  data: getItemAmount(item, translator),
});

const buildDiscountDetailRow = (
  item: ServerCartItem,
  translator: Translate,
): TransactionDetailRow => ({
  iconType: DetailsIconTypeEnum.SHOPPING_ITEM,
  mainLabel: translator('historyPage.transaction.detail.shopping.cart.discount.today'),
  data: getItemAmount(item, translator),
});

interface BasketRows {
  basket: ServerShoppingCart;
  items: readonly ServerCartItem[];
  language: string;
  translator: Translate;
}

/**
 * The paying number comes from basket.relatedParty and the receiving one from basket.target. Both
 * are looked up inside buildRow, so a missing number rejects only when there is a recharge item to
 * show.
 */
function buildRechargeDetailRows({ basket, items, translator }: BasketRows) {
  const buildRow = (item: ServerCartItem): TransactionDetailRow => ({
    iconType: DetailsIconTypeEnum.OUTGOING_CALL,
    mainLabel: findNumber(basket.relatedParty) ?? raise(),
    data: getItemAmount(item, translator),
    related: {
      iconType: DetailsIconTypeEnum.INCOMING_CALL,
      mainLabel: findNumber(basket.target) ?? raise(),
    },
  });
  // Rows keep the order of the cart. An item that is neither a recharge nor tax gives an empty
  // list, which flatMap drops.
  return items.flatMap((item) => {
    if (isRechargeCartItem(item)) return [buildRow(item)];
    return isTaxChargeItem(item) ? [buildVatDetailRow(item, translator)] : [];
  });
}

function buildBalanceTransferDetailRows({
  basket,
  items,
  translator,
}: BasketRows): TransactionDetailRow[] {
  // Items without the characteristic add nothing to the list. The first amount found is used,
  // later ones are ignored, and with none at all it is '0'.
  const [amount = '0'] = items.flatMap(
    (item) => getCartItemCharacteristic(item, ProductCharacteristicEnum.BALANCE_AMOUNT) ?? [],
  );
  return [
    {
      iconType: DetailsIconTypeEnum.WALLET,
      mainLabel: translator('historyPage.transaction.detail.payment.method.WALLET'),
      data: {
        unit: translator('currency.SAR'),
        value: CurrencyHelper.formatAmountValue(Number.parseInt(amount, 10)),
      },
    },
    {
      iconType: DetailsIconTypeEnum.OUTGOING_CALL,
      mainLabel: findNumber(basket.target) ?? findNumber(basket.relatedParty) ?? raise(),
    },
  ];
}

/** What care has put into the wallet stands beside the price of the item, which is nothing. */
function findWalletValue(item: ServerCartItem) {
  // Any other category gives undefined, which makes the caller keep the item's ordinary price.
  const category = getCartItemCharacteristic(item, ProductCharacteristicEnum.PRODUCT_CATEGORY);
  return category === 'ADJUST_WALLET' ? getCartItemCharacteristic(item, 'walletValue') : undefined;
}

async function buildShoppingItemDetailRows({ items, language, translator }: BasketRows) {
  // Number items are left out here because buildCartTransactionDetailRows gives them SIM rows of
  // their own.
  const products = items.filter(
    (item) => item.product?.['@type'] === 'product' && !isNumberCartItem(item),
  );
  const ids = products.flatMap(({ product }) => product?.id ?? []);
  // Without a single product id the whole list rejects, even if the cart holds tax or number
  // items. The Set asks for a repeated product once: for ids A, A, B the request names A and B,
  // while the rows below are still three.
  const contents = await requireAnswer(
    ids.length > 0 ? fetchCatalogueProducts([...new Set(ids)]) : raise(),
  );
  return products.map((item): TransactionDetailRow => {
    // Stays undefined when the catalogue sent nothing for this id; the label then comes from the
    // item itself.
    const content = contents.find(({ productId }) => productId === item.product?.id);
    const { unit, value } = getItemAmount(item, translator);
    const walletValue = findWalletValue(item);
    return {
      iconType: DetailsIconTypeEnum.SHOPPING_ITEM,
      // A variant, such as a colour, has no content of its own.
      mainLabel: content?.content?.[language]?.title || item.product?.name || raise(),
      data: {
        unit,
        value: walletValue ? CurrencyHelper.formatAmountValue(walletValue) : value,
      },
    };
  });
}

/**
 * Groups the rows by kind, whatever their order in the cart: products, tax, numbers, discounts.
 * The products are awaited first, so a failure there means no rows at all.
 */
async function buildCartTransactionDetailRows(rows: BasketRows) {
  const { items, translator } = rows;
  return [
    ...(await buildShoppingItemDetailRows(rows)),
    ...items.filter(isTaxChargeItem).map((item) => buildVatDetailRow(item, translator)),
    ...items.filter(isNumberCartItem).map((item) => buildSimItemDetailRow(item, translator)),
    ...items.filter(isDiscountChargeItem).map((item) => buildDiscountDetailRow(item, translator)),
  ];
}

/**
 * Allows builders with and without requests in one table; the result has to be awaited in either
 * case.
 */
type BuildRows = (rows: BasketRows) => TransactionDetailRow[] | Promise<TransactionDetailRow[]>;

/** Of other baskets there is nothing more to tell than their payment does. */
const ROW_BUILDERS: Partial<Record<string, BuildRows>> = {
  [PaymentBasketTypeEnum.RECHARGE]: buildRechargeDetailRows,
  [PaymentBasketTypeEnum.MANAGE_ACCOUNT_BALANCE]: buildBalanceTransferDetailRows,
  [PaymentBasketTypeEnum.BASKET]: buildCartTransactionDetailRows,
  [PaymentBasketTypeEnum.BUY_NOW]: buildCartTransactionDetailRows,
  [PaymentBasketTypeEnum.GIFT]: buildCartTransactionDetailRows,
  [PaymentBasketTypeEnum.ADJUST_WALLET]: buildCartTransactionDetailRows,
};

/**
 * Answers from the table alone, before any request. A 'recharge' basket gives true, while 'renew'
 * or a missing type gives false.
 */
export const hasDetailRows = (basketType = '') => ROW_BUILDERS[basketType] !== undefined;

const buildTransactionDetailRows = async (
  basket: ServerShoppingCart,
  translator: Translate,
  language: string,
) => {
  // Rejects for a type without a builder, so callers should ask hasDetailRows first. A basket
  // without cartItem rejects too, but an empty list of items is passed on to the builder.
  const buildRows = ROW_BUILDERS[basket.type ?? ''] ?? raise();
  return buildRows({ basket, items: basket.cartItem ?? raise(), language, translator });
};

/** What a payment was for; rejects when that can't be told. */
export const fetchTransactionDetailRows = async (
  basketId: string,
  { isUserAuthenticated }: Pick<UserSession, 'isUserAuthenticated'>,
  language: string,
  translator: Translate,
) =>
  buildTransactionDetailRows(
    await requireAnswer(fetchBasketForPhase(basketId, isUserAuthenticated, language)),
    translator,
    language,
  );
