/*
 * Decides what the payment step shows, in this order: an error with a retry, the wallet page when
 * the wallet is on offer, or else the basket with the list of methods. Choosing from the list logs
 * the choice and then opens the screen for it. The other screens get no choice passed on, except
 * the saved card, which travels in the navigation params.
 */
import { ScrollView, View } from 'react-native';
import {
  AnalyticsEventNamesEnum,
  AnalyticsHelper,
  PaymentMethodEnum,
  useAnalytics,
  useCheckoutBasketContext,
  type SavedCard,
} from 'tavro_library';
import {
  buildCheckoutSummaryToPresentFromInvoiceDetails,
  type CheckoutSummaryToPresent,
} from '../../../components/Basket/checkoutSummaryToPresent';
import { WithBasket } from '../../../components/Basket/WithBasket';
import { PaymentMethodsList } from '../../../components/Payments/PaymentMethodsList';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { CheckoutScreensEnum } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import type { PaymentPageProps } from './paymentPageProps';
import { PayWithWalletContent } from './PayWithWalletContent';

/** Methods without one only tell the analytics that they were wanted. */
const routes: Partial<Record<PaymentMethodEnum, string>> = {
  [PaymentMethodEnum.CreditCard]: CheckoutScreensEnum.CREDIT_CARD,
  [PaymentMethodEnum.DebitCard]: CheckoutScreensEnum.DEBIT_CARD,
  [PaymentMethodEnum.Vek]: CheckoutScreensEnum.VEK_PAY,
  [PaymentMethodEnum.ApplePay]: CheckoutScreensEnum.APPLE_PAY,
  [PaymentMethodEnum.PayOnDelivery]: CheckoutScreensEnum.PAY_ON_DELIVERY,
  [PaymentMethodEnum.Wallet]: CheckoutScreensEnum.WALLET,
};

/** The payment step of the first checkout: the ways to pay, or the balance where that is one of them. */
export function Payment(props: PaymentPageProps) {
  // The default lets the checks below treat missing methods like an empty list, which shows the
  // heading without a list.
  const { navigation, summary, availablePaymentMethods = [], paymentDataErrorInfo } = props;
  const { t } = useTranslation();
  const { logECommerce } = useAnalytics();
  // The hooks come before the early returns, so that they run in the same order whichever page is
  // drawn.
  const { basket } = useCheckoutBasketContext();

  // Checked first, because after a failed load the list of methods can't be relied on to choose
  // the page.
  if (paymentDataErrorInfo.hasError)
    return (
      <SafeArea>
        <HeaderTitle title={t('checkout.steps.payment.title')} />
        <View style={{ marginTop: scale(40) }}>
          <ErrorSection image onReload={() => void paymentDataErrorInfo.retry()} />
        </View>
      </SafeArea>
    );
  // One wallet entry is enough to take over the whole step: with a credit card and the wallet on
  // offer, the balance page opens and the card isn't listed.
  if (availablePaymentMethods.some(({ id }) => id === PaymentMethodEnum.Wallet))
    return <PayWithWalletContent {...props} />;

  // Logs before it navigates and whatever the method, so a choice that opens no screen is counted
  // as well.
  const choose = (method: PaymentMethodEnum, savedPaymentMethod?: SavedCard) => {
    logECommerce(
      AnalyticsEventNamesEnum.ADD_PAYMENT_INFO,
      AnalyticsHelper.basketWithPaymentType(basket, method),
    );
    const route = routes[method];
    // A saved card goes before the method's own route: a credit card chosen with one opens the
    // saved card screen, without one the card form.
    if (savedPaymentMethod)
      navigation.navigate(CheckoutScreensEnum.PAY_SAVED_CREDIT_CARD, { savedPaymentMethod });
    else if (route) navigation.navigate(route);
  };

  // The details may be undefined when there is no summary, and are passed on as they are.
  const bought: CheckoutSummaryToPresent = buildCheckoutSummaryToPresentFromInvoiceDetails(
    summary?.invoiceDetails,
  );
  return (
    <WithBasket readMode readModeSummaryData={bought}>
      <SafeArea>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingBottom: scale(80) }}
        >
          <HeaderTitle title={t('checkout.steps.payment.title')} />
          {availablePaymentMethods.length > 0 && (
            <View style={{ marginBottom: scale(30), paddingHorizontal: scale(20) }}>
              <PaymentMethodsList paymentMethods={availablePaymentMethods} onPress={choose} />
            </View>
          )}
        </ScrollView>
      </SafeArea>
    </WithBasket>
  );
}
