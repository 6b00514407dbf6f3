import { getRefundKey, type ClientBasket } from 'tavro_library';
import { useTranslation } from '../../texts';

/**
 * Why no eSIM comes of an order that is paid, and where the money goes back to. `general` is the key for
 * a refusal without a code.
 */
export function useRefusalText({ payment }: ClientBasket, errorCode: string | undefined) {
  const { t } = useTranslation();
  return (general: string) => {
    const reason = errorCode ? `esim.order.nonFixableError.description.${errorCode}` : general;
    return `${t(reason)}\n${t(getRefundKey(payment?.paymentMethod))}`;
  };
}
