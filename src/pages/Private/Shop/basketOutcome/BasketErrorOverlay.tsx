import { BasketMessagesErrorCodeEnum } from 'tavro_library';
import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { useTranslation } from '../../../../texts';
import type { BasketErrorHandling } from './useBasketOutcome';

interface BasketErrorOverlayProps {
  basketErrorHandling: BasketErrorHandling;
  /** The customer has read it. */
  onClose: () => void;
  /** Where the button leads; without it the customer stays. */
  onBack?: () => void;
}

const { ERROR_023, PURCHASE_NOT_ALLOWED_ERROR_024 } = BasketMessagesErrorCodeEnum;
/** Those that have a text of their own. */
const MESSAGES: Partial<Record<string, string>> = {
  [ERROR_023]: 'basket.validation.msg.SCM-023',
  [PURCHASE_NOT_ALLOWED_ERROR_024]: 'basket.validation.msg.SCM-024',
};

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
      message={t(MESSAGES[hasError] ?? 'shopPage.basketError.title')}
      buttons={[{ label: t('shopPage.basketError.action'), action: onBack }]}
      onClose={onClose}
    />
  );
}
