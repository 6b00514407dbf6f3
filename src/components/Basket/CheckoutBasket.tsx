/*
 * Shows the total below a checkout step and, once pulled up or pressed, a sheet with all the
 * items. The same header is drawn twice, once on the page and once at the foot of the sheet, so
 * both show the same figures. Without a summary there is no sheet, and the figures come from the
 * basket itself.
 */
import { use, useState } from 'react';
import { CheckoutBasketContext, ShopBasketContext } from 'tavro_library';
import { useTranslation } from '../../texts';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';
import { BasketHeader } from './BasketHeader';
import { BasketInfo } from './BasketInfo';
import { BasketSummary } from './BasketSummary';
import { BottomSummary } from './BottomSummary';
import type { CheckoutSummaryToPresent } from './checkoutSummaryToPresent';

/** What is being bought, below a step of the checkout: its total, and pulled up all of it. */
export function CheckoutBasket({ summary }: { summary: CheckoutSummaryToPresent | undefined }) {
  const { t } = useTranslation();
  const { bottom } = useInsets();
  // Outlives the summary: if that goes while the sheet is open and then returns, the sheet is open
  // again.
  const [isOpen, setIsOpen] = useState(false);
  const shopBasket = use(ShopBasketContext).basket;
  // Something may be bought beside the shop's basket.
  const basket = use(CheckoutBasketContext)?.basket ?? shopBasket;
  const { unit, value } = basket.pricing.taxIncludedAmount;

  // `isJoined` marks the copy inside the sheet, which is already open and so gets no handler for
  // opening. On the page the handlers are also left out until there is a summary to show.
  const drawHeader = (isJoined: boolean) => (
    <BasketHeader
      isOpen={isJoined}
      bottomInset={bottom}
      onPullUp={summary && !isJoined ? () => setIsOpen(true) : undefined}
    >
      <BasketSummary
        totalItems={summary?.items.length ?? basket.totalQuantity}
        totalPrice={summary?.total.priceFormatted ?? value}
        unitType={summary?.currencySymbol ?? unit}
        isInvalid={Boolean(basket.validationResult)}
        onOpen={summary && !isJoined ? () => setIsOpen(true) : undefined}
      />
    </BasketHeader>
  );

  return (
    <>
      {drawHeader(false)}
      {summary && (
        <BottomSummary
          isOpen={isOpen}
          label={t('checkout.summary.title')}
          onClose={() => setIsOpen(false)}
        >
          <BasketInfo
            items={summary.items}
            pricingShipping={basket.pricingShipping}
            pricingVAT={basket.pricingVAT}
            discountInfo={summary.discountData}
          />
          {drawHeader(true)}
        </BottomSummary>
      )}
    </>
  );
}
