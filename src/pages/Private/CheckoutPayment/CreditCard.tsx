/*
 * Serves credit and debit cards with one page. The two exported screens fix the payment method,
 * which picks the heading from a table and then goes on to CreditCardPayment.
 */
import { PaymentMethodEnum, useCheckoutBasketContext } from 'tavro_library';
import { CreditCardPayment } from '../../../components/Payments/CreditCardPayment';
import { CheckoutScreensEnum } from '../../../navigation';
import { useTranslation } from '../../../texts';
import type { PaymentPageProps } from './paymentPageProps';
import { PaymentScreen } from './PaymentScreen';

type CardPageProps = Pick<
  PaymentPageProps,
  'navigation' | 'summary' | 'submitPaymentStep' | 'isNewActivation'
>;

/**
 * Renamed because the screens exported below are called CreditCard and DebitCard too.
 */
const { CreditCard: CREDIT, DebitCard: DEBIT } = PaymentMethodEnum;

const texts = {
  [CREDIT]: { title: 'creditCard.title', subtitle: 'creditCard.subtitle' },
  [DEBIT]: {
    title: 'checkout.steps.payment.title',
    subtitle: 'checkout.buttons.payWithDebitCard',
  },
};

/**
 * The method doubles as the key into texts, so its type admits just the methods that have a
 * heading there; another kind of card needs an entry first.
 */
function CardPage({
  paymentMethod,
  navigation,
  summary,
  submitPaymentStep,
  isNewActivation,
}: CardPageProps & { paymentMethod: keyof typeof texts }) {
  const { t } = useTranslation();
  const { basket, updateBasketPaymentMethod } = useCheckoutBasketContext();
  const { title, subtitle } = texts[paymentMethod];
  // Going back names the payment screen instead of popping one, so it doesn't depend on which
  // screen came before.
  return (
    <PaymentScreen title={t(title)} subtitle={t(subtitle)}>
      <CreditCardPayment
        shoppingCartId={basket.id}
        updatePaymentMethod={updateBasketPaymentMethod}
        submitPaymentStep={submitPaymentStep}
        handleNavigateBack={() => navigation.navigate(CheckoutScreensEnum.PAYMENT)}
        invoiceDetails={summary?.invoiceDetails}
        paymentMethod={paymentMethod}
        // The line's own account isn't there yet.
        saveCardDisabled={isNewActivation}
      />
    </PaymentScreen>
  );
}

export const CreditCard = (props: CardPageProps) => <CardPage {...props} paymentMethod={CREDIT} />;

export const DebitCard = (props: CardPageProps) => <CardPage {...props} paymentMethod={DEBIT} />;
