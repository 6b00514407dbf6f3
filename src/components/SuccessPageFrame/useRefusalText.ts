import {
  getRefundKey,
  isDelivered,
  isPaidAtDoor,
  type ClientBasket,
  type EsimValidationErrorInfo,
} from 'tavro_library';
import { useTranslation } from '../../texts';

/** Whether a parcel of the same order may come all the same. */
export const isRestUnderWay = (basket: ClientBasket, { isOrderOpen }: EsimValidationErrorInfo) =>
  isOrderOpen !== false && isDelivered(basket);

/**
 * Why no eSIM comes of an order, what becomes of the rest of it, and where the money goes back to.
 * `general` is the key for a refusal without a code.
 */
export function useRefusalText(basket: ClientBasket, refusal: EsimValidationErrorInfo) {
  const { t } = useTranslation();
  const { errorCode } = refusal;
  const getOutcome = () => {
    if (isRestUnderWay(basket, refusal) && !refusal.isOrderOpen)
      return t('esim.order.refused.restUnclear');
    if (isRestUnderWay(basket, refusal))
      return t('esim.order.refused.restUnderWay', {
        context: isPaidAtDoor(basket) ? 'due' : undefined,
      });
    const refund = t(getRefundKey(basket.payment?.paymentMethod));
    return isDelivered(basket) ? `${t('esim.order.refused.allCancelled')} ${refund}` : refund;
  };
  return (general: string) => {
    const reason = errorCode ? `esim.order.nonFixableError.description.${errorCode}` : general;
    return `${t(reason)}\n${getOutcome()}`;
  };
}
