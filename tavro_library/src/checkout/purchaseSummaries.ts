import { getConfigs } from '../foundation/configuration/configs';
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  getProductMsisdn,
  getPurchasedItemLabels,
  getPurchasedMsisdn,
  getReplacedMsisdn,
  toLineText,
} from '../foundation/helpers/invoices';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import { BasketTypeEnum } from '../foundation/values/basket';
import { PuchaseSummaryOrderStatus } from '../foundation/values/checkout';
import { CurrencyEnum } from '../foundation/values/currency';
import { PaymentMethodEnum } from '../foundation/values/payments';
import { type BoughtSim, hasESim, isDelivered, listBoughtSims } from './bought';
import type { CheckoutSummary } from './checkoutSummary';
import type { InvoiceItemRow } from './invoice';

interface SummaryAmount {
  value: string | number;
  currency: CurrencyEnum;
  /** What it was paid from, where that is worth saying. */
  suffix?: string;
}

interface OrderSummaryRow {
  label: string;
  value: string;
  currency: CurrencyEnum;
}

/** What is to be paid, beside the payment. */
export interface OrderSummaryContent {
  items: OrderSummaryRow[];
  discountedValue?: OrderSummaryRow;
  /** Its label is the key of a text. */
  totalValue: OrderSummaryRow;
}

/** What was bought, in the order in which it is told. */
export interface PurchaseSummaryRecord {
  orderStatus?: PuchaseSummaryOrderStatus;
  purchasedItems?: string[];
  /** The line that all of it is for. */
  targetMsisdn?: string;
  orderNumber?: string;
  /** The one line of the purchase; of several, each stands with what is bought for it. */
  purchasedMsisdn?: string;
  replacedMsisdn?: string;
  total: SummaryAmount;
}

export interface RechargePurchaseSummaryRecord {
  rechargeAmount: SummaryAmount;
  rechargedNumber: string;
  paymentMethod: string;
  vat: SummaryAmount & { title: string };
}

interface Purchase {
  basket: ClientBasket;
  summary: CheckoutSummary;
}

const suffixKeys: Partial<Record<PaymentMethodEnum, string>> = {
  [PaymentMethodEnum.Wallet]: 'checkout.v2.purchase.summary.total.by.wallet',
  [PaymentMethodEnum.Loyalty]: 'checkout.v2.purchase.summary.total.by.mirel',
};

export function getPurchaseTotalSuffix({
  paymentMethod,
  translate,
}: {
  paymentMethod?: PaymentMethodEnum;
  translate: Translate;
}) {
  const key = paymentMethod && suffixKeys[paymentMethod];
  return key && translate(key);
}

const buildPurchaseTotal = ({ pricing, payment }: ClientBasket, translate: Translate) => ({
  value: pricing.taxIncludedAmount.value,
  currency: pricing.taxIncludedAmount.unit,
  suffix: getPurchaseTotalSuffix({ paymentMethod: payment?.paymentMethod, translate }),
});

/** The number that a recharge goes to. */
export function getRechargedMsisdnFromBasket({ basket }: { basket: ClientBasket }) {
  const recharge = basket.basketItems.find(({ product }) => product.isRechargeProduct);
  return (recharge && getProductMsisdn(recharge.product)) ?? '';
}

const listNumbers = ({ numberSelectionDetails }: CheckoutSummary) =>
  (numberSelectionDetails?.selectedNumbers ?? []).flatMap(({ phoneNumber }) => phoneNumber || []);

/** The line that a purchase is for, where it brings no SIM and is for one line. */
export function getTargetMsisdn({ basket, summary }: Purchase): string | undefined {
  if (getPurchasedMsisdn(summary) || getReplacedMsisdn(summary)) return undefined;
  const designated = summary.subscriptionDesignationDetails?.phoneNumber;
  if (designated) return designated;
  const targets = new Set(basket.basketItems.map(({ product }) => getProductMsisdn(product)));
  if (targets.size > 1) return undefined;
  // A visitor has proven it on the way. Whoever gives a gift has proven only who they are.
  const proven =
    basket.type === BasketTypeEnum.GIFT ? undefined : summary.contactOtpDetails?.phoneNumber;
  return [...targets][0] || proven;
}

export function mapCheckoutContentForSummary({
  summary,
  translate,
  namesLines = true,
}: {
  summary: CheckoutSummary;
  translate: Translate;
  /** False where it is said once for all rows which line they are for. */
  namesLines?: boolean;
}): OrderSummaryContent {
  const { invoiceDetails: invoice } = summary;
  const currency = invoice?.currency ?? CurrencyEnum.SAR;
  const discount = invoice?.totalCouponPromo?.priceFormatted;
  const toRow = (label: string, value = ''): OrderSummaryRow => ({ label, value, currency });
  const rows = invoice?.itemRows ?? [];
  const isInvoiced = (number: string) =>
    rows.some(({ label, esimSwapNumberInfo }) => label === number && !esimSwapNumberInfo);
  const freeNumbers = listNumbers(summary).filter((number) => !isInvoiced(number));
  return {
    items: [
      ...rows.map(({ label, lineLabel = label, priceFormatted }) =>
        toRow(namesLines ? lineLabel : label, priceFormatted),
      ),
      ...freeNumbers.map((number) => toRow(number, '0')),
      // Without the delivery the rows would come to less than the total.
      ...[invoice?.totalShipping, invoice?.totalVat].flatMap((charge) =>
        charge ? [toRow(charge.label, charge.priceFormatted)] : [],
      ),
    ],
    ...(discount && {
      discountedValue: toRow(translate('order.summary.discount.label'), discount),
    }),
    totalValue: toRow(
      invoice?.totalVat
        ? 'order.summary.total.value.label'
        : 'order.summary.totalWithoutVat.value.label',
      invoice?.total.priceFormatted,
    ),
  };
}

interface PurchaseProgress {
  orderId?: string | undefined;
  isCancelled?: boolean | undefined;
}

function getOrderStatus(
  { basket, summary }: Purchase,
  { orderId, isCancelled = false }: PurchaseProgress,
) {
  if (isCancelled) return PuchaseSummaryOrderStatus.CANCELLED;
  // An order is done with its last parcel, not with its eSIM.
  if (orderId && !isDelivered(basket)) return PuchaseSummaryOrderStatus.COMPLETE;
  return orderId || hasESim(basket)
    ? PuchaseSummaryOrderStatus.IN_PROGRESS
    : PuchaseSummaryOrderStatus.RECEIVED;
}

/** "New line with Smart 30", and below it "eSIM for 966 500 000 001" */
function nameSim({ cartId, label }: InvoiceItemRow, sims: readonly BoughtSim[]) {
  const { msisdn, isESim } = sims.find((sim) => sim.cartId === cartId) ?? {};
  return (
    msisdn && `${label}\n${toLineText(msisdn, isESim ? 'basket.item.eSim' : 'basket.item.sim')}`
  );
}

export function mapPurchaseSummaryFromBasket({
  basket,
  summary,
  ...progress
}: Purchase & PurchaseProgress): PurchaseSummaryRecord {
  const { orderId } = progress;
  const purchasedMsisdn = getPurchasedMsisdn(summary);
  const replacedMsisdn = getReplacedMsisdn(summary);
  const sims = listBoughtSims(basket, summary);
  const isForSeveral = sims.length > 1;
  const targetMsisdn = getTargetMsisdn({ basket, summary });
  // Without a line of all, the same add-on for two of them would be told twice.
  const purchasedItems = getPurchasedItemLabels(summary, (row: InvoiceItemRow) =>
    targetMsisdn ? row.label : (isForSeveral && nameSim(row, sims)) || row.lineLabel || row.label,
  );
  return {
    ...((purchasedMsisdn || replacedMsisdn) && {
      orderStatus: getOrderStatus({ basket, summary }, progress),
    }),
    ...(purchasedItems?.length && { purchasedItems }),
    ...(targetMsisdn && { targetMsisdn }),
    ...(orderId && { orderNumber: orderId }),
    ...(purchasedMsisdn && !isForSeveral && { purchasedMsisdn }),
    ...(replacedMsisdn && !isForSeveral && { replacedMsisdn }),
    total: buildPurchaseTotal(basket, getConfigs().translate),
  };
}

/** Of an order that failed: known by its number or, without one, by those that it was for. */
export function mapPurchaseSummaryForError({
  basket,
  summary,
  orderId,
  isRestUnderWay = false,
}: Purchase & {
  orderId?: string | undefined;
  /** Only its eSIM has failed. */
  isRestUnderWay?: boolean | undefined;
}): PurchaseSummaryRecord {
  const { purchasedMsisdn, replacedMsisdn, purchasedItems, total } = mapPurchaseSummaryFromBasket({
    basket,
    summary,
  });
  const numbers = {
    ...(purchasedMsisdn && { purchasedMsisdn }),
    ...(replacedMsisdn && { replacedMsisdn }),
  };
  return {
    orderStatus: isRestUnderWay
      ? PuchaseSummaryOrderStatus.IN_PROGRESS
      : PuchaseSummaryOrderStatus.CANCELLED,
    ...(orderId ? { orderNumber: orderId } : numbers),
    ...(purchasedItems && { purchasedItems }),
    total,
  };
}

export function mapRechargePurchaseSummaryFromBasket({
  basket,
  summary: { invoiceDetails: invoice, paymentDetails },
}: Purchase): RechargePurchaseSummaryRecord {
  const { translate } = getConfigs();
  const currency = invoice?.currency ?? CurrencyEnum.SAR;
  const getSuffix = (paymentMethod?: PaymentMethodEnum) =>
    getPurchaseTotalSuffix({ paymentMethod, translate });
  const recharge = invoice?.itemRows.find(({ isRechargeProduct }) => isRechargeProduct);
  return {
    rechargeAmount: {
      value: recharge?.priceFormatted ?? '',
      currency,
      suffix: getSuffix(paymentDetails?.paymentMethod),
    },
    rechargedNumber: getRechargedMsisdnFromBasket({ basket }),
    // The basket has only a code, which says nothing to a customer.
    paymentMethod: paymentDetails?.content?.title ?? '',
    vat: {
      value: invoice?.totalVat?.priceFormatted ?? '',
      currency,
      title: invoice?.totalVat?.label ?? '',
      suffix: getSuffix(basket.payment?.paymentMethod),
    },
  };
}
