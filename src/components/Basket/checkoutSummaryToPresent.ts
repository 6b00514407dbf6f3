/*
 * Defines what a checkout's basket shows and builds it from an invoice. Without an invoice the
 * result still has its full shape, with riyals as the currency, an empty total and no items, so
 * callers can pass on undefined while there is none.
 */
import { CurrencyEnum, type InvoiceAmountRow, type InvoiceDetails } from 'tavro_library';

/** What the steps of a checkout show of what is being bought. */
export interface CheckoutSummaryToPresent {
  currencySymbol: string;
  total: { priceFormatted: string };
  items: InvoiceAmountRow[];
  discountData?: {
    id: string;
    name: string;
    pricing: { dutyFreeAmount: { unit: string; value: string } };
  };
}

/**
 * A row goes by its lineLabel, or by its label where that is undefined. discountData is there only
 * with a coupon, whose formatted price becomes the value, in the invoice's currency.
 */
export function buildCheckoutSummaryToPresentFromInvoiceDetails(
  invoice?: InvoiceDetails,
): CheckoutSummaryToPresent {
  const currencySymbol = invoice?.currency ?? CurrencyEnum.SAR;
  const coupon = invoice?.totalCouponPromo;
  return {
    currencySymbol,
    total: { priceFormatted: invoice?.total.priceFormatted ?? '' },
    items: (invoice?.itemRows ?? []).map(({ id, label, lineLabel = label, priceFormatted }) => ({
      id,
      label: lineLabel,
      priceFormatted,
    })),
    ...(coupon && {
      discountData: {
        id: coupon.id,
        name: coupon.label,
        pricing: { dutyFreeAmount: { unit: currencySymbol, value: coupon.priceFormatted } },
      },
    }),
  };
}
