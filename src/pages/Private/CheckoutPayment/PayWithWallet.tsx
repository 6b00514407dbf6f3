/*
 * Draws the wallet page: the balance against the price, a way to top up when it falls short, the
 * invoice and the pay button. The basket gives the price, while the balance, its error and the
 * payment come from PayWithWalletContent. One comparison of balance and price steers the card, the
 * recharge button and the pay button, so the three agree.
 */
import { ScrollView, View } from 'react-native';
import {
  ButtonStyleEnum,
  useCheckoutBasketContext,
  useFeedbackOperations,
  type useCheckoutCommonPayment,
  type WalletInfo,
} from 'tavro_library';
import { InvoiceSummary } from '../../../components/InvoiceSummary/InvoiceSummary';
import { OneStepFailure } from '../../../components/Payments/OneStepFailure';
import { roundAmount } from '../../../components/Payments/roundAmount';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { RefreshableScroll } from '../../../components/UI/RefreshableScroll/RefreshableScroll';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { CheckoutScreensEnum, RechargeTypeEnum } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import type { WalletPaymentPageProps } from './paymentPageProps';
import { WalletBalanceCard } from './WalletBalanceCard';

interface WalletPageProps extends Pick<
  WalletPaymentPageProps,
  'navigation' | 'summary' | 'basketBuyNowId'
> {
  payment: ReturnType<typeof useCheckoutCommonPayment>;
  walletInfo: WalletInfo | undefined;
  hasWalletError: boolean;
  fetchWallet: () => void;
}

export function PayWithWallet({
  payment,
  navigation,
  summary,
  basketBuyNowId,
  walletInfo,
  hasWalletError,
  fetchWallet,
}: WalletPageProps) {
  const { t } = useTranslation();
  // Feeds the pull to refresh; the loading of the wallet itself is handled in the parent, which
  // replaces this page meanwhile.
  const { isLoading } = useFeedbackOperations();
  const { basket } = useCheckoutBasketContext();
  // A value that doesn't parse becomes NaN, which turns into 0 here, so the comparison and the
  // subtraction below work on a real number.
  const price = Number(basket.pricing.taxIncludedAmount.value) || 0;
  // Without wallet data the balance counts as 0, which keeps the pay button disabled for a price
  // above 0.
  const balance = walletInfo?.availableAmount ?? 0;
  // An exact match is enough: 50 pays for 50 and leaves 0.
  const isEnough = balance >= price;

  // Proposes just the missing amount: a price of 120 with a balance of 45.5 asks for 74.5. It is
  // rounded because subtracting decimals can leave a tail, as 0.3 - 0.1 gives 0.19999999999999998.
  // The button that calls this shows only when the balance is too low, so the amount is above 0.
  const recharge = () =>
    navigation.navigate(CheckoutScreensEnum.CHECKOUT_RECHARGE_STACK, {
      rechargeType: RechargeTypeEnum.DEFAULT,
      defaultRechargeValue: roundAmount(price - balance),
      shouldGoBack: true,
      basketBuyNowId,
    });

  // The recharge button also needs a wallet without an error: otherwise the gap could rest on the
  // fallback of 0 and ask for the whole price.
  return (
    <SafeArea insets={['left', 'right', 'bottom']}>
      <HeaderTitle
        title={t('checkout.steps.payment.title')}
        subtitle={t('checkout.steps.payment.methods.wallet.subtitle')}
      />
      <RefreshableScroll
        onRefresh={fetchWallet}
        isLoading={isLoading}
        componentToInject={
          <ScrollView
            showsVerticalScrollIndicator={false}
            contentContainerStyle={{
              alignItems: 'center',
              gap: scale(20),
              paddingTop: scale(15),
              paddingBottom: scale(60),
            }}
          />
        }
      >
        <WalletBalanceCard
          userBalance={balance}
          basketPrice={{ value: price, unit: basket.pricing.taxIncludedAmount.unit }}
          userHasEnoughBalance={isEnough}
          hasError={hasWalletError}
          fetchWallet={fetchWallet}
        />
        {!isEnough && !hasWalletError && (
          <Button
            variant={ButtonStyleEnum.Secondary}
            title={t('checkout.steps.payment.methods.wallet.recharge')}
            onPress={recharge}
          />
        )}
        {summary?.invoiceDetails && (
          <View style={{ width: '90%' }}>
            <InvoiceSummary {...summary.invoiceDetails} />
          </View>
        )}
        <Button
          title={t('checkout.buttons.payNow')}
          disabled={!isEnough}
          onPress={() => void payment.submitPayment()}
        />
      </RefreshableScroll>
      <OneStepFailure
        payment={payment}
        section={SectionName.PayWithWallet}
        onChooseAnother={navigation.goBack}
      />
    </SafeArea>
  );
}
