import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import {
  AnalyticsEventNamesEnum,
  AnalyticsHelper,
  ShopBasketContext,
  useAnalytics,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';
import { BasketEdit } from './BasketEdit';
import { BasketHeader } from './BasketHeader';
import { BasketContext, BasketStatusEnum, basketStatuses } from './BasketManager';
import { BasketSummary } from './BasketSummary';
import { BottomSummary } from './BottomSummary';
import { Drawer } from './Drawer';

interface ShopBasketProps {
  /** Opens the checkout. */
  onProceed: () => void;
  /** Nothing stands below it that would keep clear of the phone's own space. */
  isAtEdge: boolean;
}

const { OPEN, CLOSED, BUBBLE } = BasketStatusEnum;

/** The shop's basket: peeks out for a moment when something was added, and opens to be changed. */
export function ShopBasket({ onProceed, isAtEdge }: ShopBasketProps) {
  const { t } = useTranslation();
  const { basket } = use(ShopBasketContext);
  const { basketStatus, setBasketStatus } = use(BasketContext);
  const { logECommerce } = useAnalytics();
  const { bottom } = useInsets();
  const isFocused = useIsFocused();
  const [isSheetInSight, setIsSheetInSight] = useState(false);

  const status = isFocused ? basketStatus.basketUIStatus : CLOSED;
  if (status === OPEN && !isSheetInSight) setIsSheetInSight(true);

  const open = () => setBasketStatus(basketStatuses.open);
  const close = () => setBasketStatus(basketStatuses.closed);
  const leave = () => setBasketStatus(basketStatuses.left);

  // Other customers have tabs of their own, and find a closed basket there.
  const closeForOthers = useEffectEvent(close);
  useEffect(() => () => closeForOthers(), []);

  return (
    <>
      {/* What was just in sight whole needn't peek out. */}
      <Drawer isOut={status === BUBBLE && !isSheetInSight}>
        <BasketHeader
          miniBasket
          bottomInset={isAtEdge ? bottom : 0}
          onPullUp={open}
          onPushDown={close}
        >
          <BasketSummary
            totalItems={basket.totalQuantity}
            totalPrice={basket.pricing.taxIncludedAmount.value}
            unitType={basket.pricing.taxIncludedAmount.unit}
            isInvalid={Boolean(basket.validationResult)}
            onOpen={open}
            onCheckout={basket.basketItems.length > 0 ? onProceed : undefined}
          />
        </BasketHeader>
      </Drawer>
      <BottomSummary
        isOpen={status === OPEN}
        label={t('basketContainer.text.yourBasket')}
        onClose={close}
        onClosed={() => {
          setIsSheetInSight(false);
          close();
        }}
      >
        <View
          style={{ flexShrink: 1, paddingBottom: bottom }}
          onLayout={() =>
            logECommerce(
              AnalyticsEventNamesEnum.VIEW_CART,
              AnalyticsHelper.basketToECommerceEvent(basket),
            )
          }
        >
          <BasketEdit
            basketData={basket}
            handleProceed={{
              title: t('basketContainer.buttons.proceedOrder'),
              action: () => {
                onProceed();
                leave();
              },
            }}
            handleCancel={{ title: t('basketContainer.buttons.continueShopping'), action: leave }}
          />
        </View>
      </BottomSummary>
    </>
  );
}
