/*
 * Turns the shop basket into what the shop's tab button needs: a count, a price flag and a way to
 * open the basket sheet. Both marks share one pair of colours.
 */
import { use, type ReactNode } from 'react';
import { ShopBasketContext } from 'tavro_library';
import {
  BasketContext,
  BasketStatusEnum,
  basketStatuses,
} from '../../../components/Basket/BasketManager';
import { useTranslation } from '../../../texts';
import { ColorsV2, useTheme } from '../../../theme';
import { BasketFlag } from './BasketFlag';
import { CountMark } from './CountMark';

interface ShopBubble {
  count: ReactNode;
  flag: ReactNode;
  openBasket: () => void;
}

/** What the shop's button shows of the basket, as long as there is something in it. */
export function useShopBubble(): ShopBubble | undefined {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { basket } = use(ShopBasketContext);
  const { isPlansCategory, basketStatus, setBasketStatus } = use(BasketContext);
  // TabBar takes undefined to mean an empty basket: no marks are drawn, and a press on the shop's
  // button navigates as usual.
  if (basket.basketItems.length === 0) return undefined;

  // A validation result on the basket turns both marks from yellow to red.
  const colors = {
    background: basket.validationResult ? theme.alerts.neonRed : theme.primary.yellow,
    text: ColorsV2.grey[950],
  };
  // The basket sheet that peeks out says the same, in more words.
  const isMinimized = basketStatus.basketUIStatus === BasketStatusEnum.BUBBLE;
  // The flag is false for the plans category or a minimized sheet, which React draws as nothing;
  // the count stays in both cases.
  return {
    count: (
      <CountMark
        count={basket.totalQuantity}
        label={t('tabBar.inBasket', { number: basket.totalQuantity })}
        colors={colors}
      />
    ),
    flag: !isPlansCategory && !isMinimized && (
      <BasketFlag value={basket.pricing.taxIncludedAmount.value} colors={colors} />
    ),
    openBasket: () => setBasketStatus(basketStatuses.open),
  };
}
