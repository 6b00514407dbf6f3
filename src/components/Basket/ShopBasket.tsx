import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { ShopBasketContext } from 'tavro_library';
import { useOnOtherPage } from '../../navigation';
import { useTranslation } from '../../texts';
import { ErrorBoundary } from '../ErrorBoundary/ErrorBoundary';
import { FailurePage } from '../ErrorBoundary/FailurePage';
import { later } from '../ErrorBoundary/later';
import { ToastType } from '../UI-V2/Toast/Toast';
import { useToast } from '../UI-V2/Toast/useToast';
import { BasketHeader } from './BasketHeader';
import { BasketContext, BasketStatusEnum, basketStatuses } from './BasketManager';
import { BasketSummary, describeSummary } from './BasketSummary';
import { Drawer } from './Drawer';

/** With all that the tabs themselves don't need. */
const ShopBasketSheet = later(() =>
  import('./ShopBasketSheet').then((sheet) => sheet.ShopBasketSheet),
);

interface ShopBasketProps {
  /** Opens the checkout. */
  onProceed: () => void;
  /** The tab bar is in sight, from which the basket can peek out. */
  hasBar: boolean;
}

const { OPEN, CLOSED, BUBBLE } = BasketStatusEnum;

/** The shop's basket: peeks out for a moment when something was added, and opens to be changed. */
export function ShopBasket({ onProceed, hasBar }: ShopBasketProps) {
  const { t } = useTranslation();
  const { basket } = use(ShopBasketContext);
  const { basketStatus, setBasketStatus, isPlansCategory } = use(BasketContext);
  const { showToast, hideToast } = useToast();
  const isFocused = useIsFocused();
  const [isSheetInSight, setIsSheetInSight] = useState(false);

  const status = isFocused ? basketStatus.basketUIStatus : CLOSED;
  if (status === OPEN && !isSheetInSight) setIsSheetInSight(true);

  const open = () => setBasketStatus(basketStatuses.open);
  const close = () => setBasketStatus(basketStatuses.closed);
  const hide = () => {
    setIsSheetInSight(false);
    close();
  };

  useOnOtherPage(() => {
    if (status === OPEN) close();
  });

  const isFilled = basket.basketItems.length > 0;
  useEffect(() => {
    // If it can't be had now, it is asked for again when the basket is opened.
    if (isFilled) ShopBasketSheet.load().catch(() => {});
  }, [isFilled]);

  // Other customers have tabs of their own, and find a closed basket there.
  const closeForOthers = useEffectEvent(close);
  useEffect(() => () => closeForOthers(), []);

  // Elsewhere it would lie on the page's own buttons, as on those below a plan.
  const hasRoom = hasBar && !isPlansCategory;
  const tell = useEffectEvent(() => {
    if (status !== BUBBLE || hasRoom || isSheetInSight) return;
    showToast({
      type: ToastType.SUCCESS,
      title: describeSummary(t, basket.totalQuantity, basket.pricing.taxIncludedAmount),
      handleAction: () => {
        hideToast();
        open();
      },
    });
  });
  useEffect(() => tell(), [basketStatus]);

  return (
    <>
      {/* What was just in sight whole needn't peek out. */}
      <Drawer isOut={status === BUBBLE && hasRoom && !isSheetInSight}>
        <BasketHeader miniBasket onPullUp={open} onPushDown={close}>
          <BasketSummary
            totalItems={basket.totalQuantity}
            totalPrice={basket.pricing.taxIncludedAmount.value}
            unitType={basket.pricing.taxIncludedAmount.unit}
            isInvalid={Boolean(basket.validationResult)}
            onOpen={open}
            onCheckout={isFilled ? onProceed : undefined}
          />
        </BasketHeader>
      </Drawer>
      {isSheetInSight && (
        <ErrorBoundary
          fallback={(resetError) => <FailurePage onTryAgain={resetError} onClose={hide} />}
        >
          <ShopBasketSheet
            isOpen={status === OPEN}
            onProceed={onProceed}
            onLeave={() => setBasketStatus(basketStatuses.left)}
            onClose={close}
            onClosed={hide}
          />
        </ErrorBoundary>
      )}
    </>
  );
}
