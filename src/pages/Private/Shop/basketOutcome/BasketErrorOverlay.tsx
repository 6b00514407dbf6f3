import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { useTranslation } from '../../../../texts';
import { getBasketErrorText } from './basketErrorTexts';
import type { BasketErrorHandling } from './useBasketOutcome';

interface BasketErrorOverlayProps {
  basketErrorHandling: BasketErrorHandling;
  /** The customer has read it. */
  onClose: () => void;
  /** Where the button leads; without it the customer stays. */
  onBack?: () => void;
}

/** Says why a product didn't get into a basket. */
export function BasketErrorOverlay({
  basketErrorHandling,
  onClose,
  onBack = () => {},
}: BasketErrorOverlayProps) {
  const { t } = useTranslation();
  const { hasError } = basketErrorHandling;
  return (
    <FeedbackOverlay
      isVisible={hasError !== ''}
      darkerBackdrop
      message={t(getBasketErrorText(hasError))}
      buttons={[{ label: t('shopPage.basketError.action'), action: onBack }]}
      onClose={onClose}
    />
  );
}
