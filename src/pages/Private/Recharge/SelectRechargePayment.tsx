/*
 * Lists the payment methods for a recharge together with the promo code field, inside the shared
 * payment page. Both work on the same basket: a press on a method goes to onChoose unless a typed
 * code is still waiting, in which case the code is sent instead.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  useBasketPromoCode,
  useFeedbackOperations,
  type PaymentMethodEnum,
  type PaymentMethodOption,
  type Recharge,
  type SavedCard,
} from 'tavro_library';
import { BasketPromotionalCode } from '../../../components/Basket/BasketPromotionalCode';
import { PaymentMethodsList } from '../../../components/Payments/PaymentMethodsList';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { RechargePaymentPage, type RechargePaymentPageProps } from './RechargePaymentPage';

/**
 * Leaves out what this component fills in itself; the remaining header props pass straight
 * through.
 */
interface SelectRechargePaymentProps extends Omit<
  RechargePaymentPageProps,
  'subtitle' | 'coupon' | 'promoCode' | 'children'
> {
  availablePaymentMethods: readonly PaymentMethodOption[];
  recharge: Recharge;
  onChoose: (method: PaymentMethodEnum, savedCard?: SavedCard) => void;
}

/** The ways to pay for a recharge. */
export function SelectRechargePayment({
  availablePaymentMethods,
  recharge: { rechargeBasket: basket, updateRechargeWithPromoCode },
  onChoose,
  ...page
}: SelectRechargePaymentProps) {
  const { t } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  // One promo code state serves both the page frame and the field, so the two can't disagree.
  const promoCode = useBasketPromoCode({
    basket,
    updateBasketWithPromoCode: updateRechargeWithPromoCode,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  const choose: typeof onChoose = (...choice) => {
    // The choice isn't remembered when a code is waiting. With a code typed but not sent, the
    // first press submits the code and the method has to be pressed again.
    if (!promoCode.isCodeUnsent) return onChoose(...choice);
    // What it takes off is seen before it is paid.
    void promoCode.handleSubmitCode();
    // Phones don't leave a field for a press on a button.
    Keyboard.dismiss();
  };
  return (
    <RechargePaymentPage
      {...page}
      subtitle={t('topUp.recharge.selectMethod')}
      coupon={basket.coupon}
      promoCode={promoCode}
    >
      <View style={styles.block}>
        <PaymentMethodsList paymentMethods={availablePaymentMethods} onPress={choose} />
        <BasketPromotionalCode {...promoCode} couponsData={basket.coupon} hasDefaultBackground />
      </View>
    </RechargePaymentPage>
  );
}

const styles = StyleSheet.create({
  block: { gap: scale(20), paddingHorizontal: scale(20) },
});
