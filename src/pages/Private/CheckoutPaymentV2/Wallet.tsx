/*
 * Pays from the account's balance in one step, provided that it covers the basket's total. The
 * comparison of the two drives the page: it enables the button or opens a notification whose own
 * button leads to a recharge with the missing amount filled in. The balance is shown in the title
 * once the wallet is loaded.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import {
  ButtonType,
  CurrencyHelper,
  PaymentMethodEnum,
  useCheckoutBasketContext,
  useFeedbackOperations,
  useWalletLogic,
} from 'tavro_library';
import { roundAmount } from '../../../components/Payments/roundAmount';
import { Notification } from '../../../components/UI-V2/NotificationComponent/Notification';
import { CheckoutStackV2ScreensEnum, RechargeTypeEnum } from '../../../navigation';
import { useTranslation } from '../../../texts';
import type { MethodPageProps } from './methodPageProps';
import { LoadFailure, PaymentFailure } from './PaymentFailure';
import { PaymentTypesPageContainer } from './PaymentTypesPageContainer';
import { useOneStepPayment } from './useOneStepPayment';

/** Pays from the account's balance. */
export function Wallet({ content }: MethodPageProps) {
  const { t } = useTranslation();
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { basket } = useCheckoutBasketContext();
  const { walletInfo, hasError, fetchWallet } = useWalletLogic({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  const { pay, unclear, findOut } = useOneStepPayment(
    PaymentMethodEnum.Wallet,
    content,
    fetchWallet,
  );
  // Goes before the failed load, so a wallet that can't be read doesn't hide a payment whose
  // outcome is open.
  if (unclear) return <PaymentFailure failure={unclear} onTryAgain={findOut} />;
  if (hasError) return <LoadFailure onTryAgain={fetchWallet} />;

  // `Number` gives NaN for a text that isn't a number, and `|| 0` turns that into 0.
  const total = Number(basket.pricing.taxIncludedAmount.value) || 0;
  // Counts as 0 until it is loaded, so the button waits. The notification checks `walletInfo`
  // itself, or it would open during the loading.
  const balance = walletInfo?.availableAmount ?? 0;
  // An exact match is enough.
  const isEnough = balance >= total;
  const unit = CurrencyHelper.getTranslatedUnit(walletInfo?.currency, t);
  const amount = `${CurrencyHelper.formatAmountValue(balance)} ${unit}`;

  // Offered only while the balance is too low, so the difference is positive: a total of 120 and a
  // balance of 45.5 give 74.5 to round.
  const recharge = () =>
    navigate(CheckoutStackV2ScreensEnum.RECHARGE, {
      rechargeType: RechargeTypeEnum.DEFAULT,
      defaultRechargeValue: roundAmount(total - balance),
      shouldGoBack: true,
      basketBuyNowId: basket.id,
    });

  return (
    <PaymentTypesPageContainer
      paymentMethodContent={
        walletInfo ? { ...content, title: `${content.title} (${amount})` } : content
      }
      isSubmitDisabled={!isEnough}
      handleSubmitForm={pay}
    >
      <Notification
        isOpen={!isEnough && walletInfo !== undefined}
        title={t('checkout.v2.steps.payment.wallet.alert.title')}
        description={t('checkout.v2.steps.payment.wallet.alert.description')}
        actionButton={{
          title: t('checkout.v2.steps.payment.wallet.alert.button'),
          buttonType: ButtonType.Ghost,
          onPress: recharge,
        }}
      />
    </PaymentTypesPageContainer>
  );
}
