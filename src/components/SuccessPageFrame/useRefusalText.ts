import {
  getRefundKey,
  isDelivered,
  type ClientBasket,
  type EsimValidationErrorInfo,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { getDueWording } from './dueWording';

/** Whether a parcel of the same order may come all the same. */
export const isRestUnderWay = (basket: ClientBasket, { isOrderOpen }: EsimValidationErrorInfo) =>
  isOrderOpen !== false && isDelivered(basket);

/**
 * Why no eSIM comes of an order, what becomes of the rest of it, and where the money goes back to.
 * `general` is the key for a refusal without a code.
 */
export function useRefusalText(basket: ClientBasket, refusal: EsimValidationErrorInfo) {
  const { t } = useTranslation();
  const { errorCode, isOrderOpen } = refusal;
  const getOutcome = () => {
    if (isRestUnderWay(basket, refusal))
      return isOrderOpen
        ? t('esim.order.refused.restUnderWay', getDueWording(basket))
        : t('esim.order.refused.restUnclear');
    const refund = t(getRefundKey(basket.payment?.paymentMethod));
    return isDelivered(basket) ? `${t('esim.order.refused.allCancelled')} ${refund}` : refund;
  };
  return (general: string) => {
    const reason = errorCode ? `esim.order.nonFixableError.description.${errorCode}` : general;
    return `${t(reason)}\n${getOutcome()}`;
  };
}
