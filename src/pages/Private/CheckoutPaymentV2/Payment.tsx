/*
 * Runs the payment step as one screen with two stages. Without a selected method it lists the ways
 * to pay; once choose has set one, the matching page from methodPages takes its place. The
 * selection lives in useCheckoutPaymentStepV2, and clearing it brings the list back. The arrow at
 * the top, the device's back button and the pages' goBack share one function, so they behave
 * alike.
 */
import { type ComponentType } from 'react';
import {
  AnalyticsEventNamesEnum,
  AnalyticsHelper,
  BasketTypeEnum,
  PaymentMethodEnum,
  useAnalytics,
  useCheckoutBasketContext,
  useCheckoutManagerContext,
  useCheckoutPaymentStepV2,
  useFeatureTogglesContext,
  useFeedbackOperations,
  type PaymentMethodOption,
  type SavedCard,
} from 'tavro_library';
import { useApplePayAvailable } from '../../../components/Payments/useApplePaySheet';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { useBackButton } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { ThemeMode, useTheme } from '../../../theme';
import { ApplePay } from './ApplePay';
import { CardPayment } from './CardPayment';
import { Loyalty } from './Loyalty';
import type { MethodPageProps } from './methodPageProps';
import { LoadFailure } from './PaymentFailure';
import { PayOnDelivery } from './PayOnDelivery';
import { SavedCardPayment } from './SavedCardPayment';
import { SelectPaymentMethod } from './SelectPaymentMethod';
import { VekBank } from './VekBank';
import { VekPay } from './VekPay';
import { Wallet } from './Wallet';

/**
 * Picks the page inside a component of its own, since the toggle is read with a hook and the table
 * below is built outside of any render.
 */
function Vek(props: MethodPageProps) {
  const { isTvr7435Enabled } = useFeatureTogglesContext();
  return isTvr7435Enabled ? <VekBank {...props} /> : <VekPay {...props} />;
}

/**
 * Decides both what is listed and what is opened: a method missing here is filtered out of the
 * list. Credit and debit share a page, which tells them apart by the option's id.
 */
const methodPages: Partial<Record<string, ComponentType<MethodPageProps>>> = {
  [PaymentMethodEnum.CreditCard]: CardPayment,
  [PaymentMethodEnum.DebitCard]: CardPayment,
  [PaymentMethodEnum.PayOnDelivery]: PayOnDelivery,
  [PaymentMethodEnum.ApplePay]: ApplePay,
  [PaymentMethodEnum.Vek]: Vek,
  [PaymentMethodEnum.Wallet]: Wallet,
  [PaymentMethodEnum.Loyalty]: Loyalty,
};

/** One without a page would lead nowhere. */
const hasPage = ({ id }: PaymentMethodOption) => id in methodPages;

/** The payment step of the second checkout: the ways to pay, then the page of the chosen one. */
export function Payment() {
  const { t } = useTranslation();
  const { mode } = useTheme();
  const checkout = useCheckoutManagerContext();
  const { basket } = useCheckoutBasketContext();
  const { logECommerce } = useAnalytics();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const step = useCheckoutPaymentStepV2({
    isApplePayAvailable: useApplePayAvailable(),
    isDarkTheme: mode === ThemeMode.DARK,
    // A recharge is a matter of a few presses.
    startsWithSavedCard: basket.type === BasketTypeEnum.RECHARGE,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  const { paymentMethods, selectedPaymentMethod: selected, setSelectedPaymentMethod } = step;

  // From a method's page this asks checkout to leave and hands over the clearing of the selection,
  // which leads back to the list. With nothing selected, or while selecting is blocked, it goes
  // back in the checkout itself.
  const leave = () => {
    if (selected?.id && !step.shouldBlockPaymentSelection)
      checkout.leave(() => setSelectedPaymentMethod(''));
    else checkout.goBack();
  };
  useBackButton(leave);

  // Also reports the choice to analytics. A saved card comes along only when one was picked;
  // without it the method's own page opens.
  const choose = (id: string, savedCard?: SavedCard) => {
    setSelectedPaymentMethod(id, savedCard);
    logECommerce(
      AnalyticsEventNamesEnum.ADD_PAYMENT_INFO,
      AnalyticsHelper.basketWithPaymentType(basket, id as PaymentMethodEnum),
    );
  };

  // The order matters: a load error hides everything else, then comes the list, and a page is
  // drawn only for a selected method.
  const drawContent = () => {
    if (step.hasError) return <LoadFailure onTryAgain={step.onTryAgain} />;
    if (!selected?.id)
      return (
        <SelectPaymentMethod
          paymentMethods={paymentMethods?.filter(hasPage)}
          savedCreditCards={step.savedCreditCards}
          handleSelectPaymentMethod={choose}
        />
      );
    // A method can be selected before the options are there, for instance when the step starts
    // with a saved card. Nothing is drawn until its option is found.
    const content = paymentMethods?.find(({ id }) => id === selected.id);
    const Page = methodPages[selected.id];
    if (!content || !Page) return null;
    const page = { content, goBack: leave };
    // A saved card goes before the method's page, which would ask for the card to be typed in.
    return selected.savedCard ? (
      <SavedCardPayment {...page} savedCard={selected.savedCard} />
    ) : (
      <Page {...page} />
    );
  };

  return (
    <InsetsContainer>
      <TopNavigation title={t('checkout.v2.headerBar.title.payment')} onBackPress={leave} />
      <KeyboardAvoidingView>{drawContent()}</KeyboardAvoidingView>
    </InsetsContainer>
  );
}
