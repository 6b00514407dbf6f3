/*
 * Draws the payment step of a recharge: a table maps the chosen method to a subtitle and to the
 * content that pays with it. The contents all work from the same props, which are reshaped where a
 * payment component expects other names. They change the basket's payment method through the
 * recharge object and end the checkout through submitStep. Everything around the content, apart
 * from the subtitle, is passed on to the page untouched.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  PaymentMethodEnum,
  useCheckoutCommonPayment,
  type CheckoutManager,
  type InvoiceDetails,
  type Recharge,
  type SavedCard,
} from 'tavro_library';
import { InvoiceSummary } from '../../../components/InvoiceSummary/InvoiceSummary';
import { ApplePayContent } from '../../../components/Payments/ApplePayContent';
import { CreditCardPayment } from '../../../components/Payments/CreditCardPayment';
import { OneStepFailure } from '../../../components/Payments/OneStepFailure';
import { PayWithSavedCardContent } from '../../../components/Payments/PayWithSavedCardContent';
import { usePaymentParams, type PaymentOwner } from '../../../components/Payments/usePaymentParams';
import { VekPayContent } from '../../../components/Payments/VekPayContent';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { RechargePaymentPage, type RechargePaymentPageProps } from './RechargePaymentPage';

/**
 * What the ways to pay have in common; each takes only the part it needs.
 */
interface ContentProps {
  recharge: Recharge;
  /** Ends the checkout once it is paid. */
  submitStep: CheckoutManager['submitStep'];
  invoiceDetails: InvoiceDetails | undefined;
  selectedSavedCard?: SavedCard | undefined;
  /** Leads to the other ways to pay. */
  onChooseAnother: () => void;
}

/**
 * Presents the recharge's basket under the names that the shared payment components use, its id
 * becoming the shopping cart's id.
 */
const toOwner = ({ recharge, submitStep }: ContentProps): PaymentOwner => ({
  shoppingCartId: recharge.rechargeBasket.id,
  updatePaymentMethod: recharge.updateRechargePaymentMethod,
  submitPaymentStep: submitStep,
});

function CreditCardRecharge({
  paymentMethod,
  ...props
}: ContentProps & { paymentMethod: PaymentMethodEnum }) {
  const { invoiceDetails, selectedSavedCard, onChooseAnother } = props;
  // Taken out of the owner because the content for a saved card wants the same function under
  // another name, updateBasketPaymentMethod.
  const { updatePaymentMethod, ...owner } = toOwner(props);
  // A saved card takes precedence over the form for a new one. Its content is given neither the
  // payment method nor the way back to the other methods.
  if (selectedSavedCard)
    return (
      <PayWithSavedCardContent
        {...owner}
        updateBasketPaymentMethod={updatePaymentMethod}
        invoiceDetails={invoiceDetails}
        savedPaymentMethod={selectedSavedCard}
      />
    );
  return (
    <CreditCardPayment
      {...owner}
      updatePaymentMethod={updatePaymentMethod}
      invoiceDetails={invoiceDetails}
      paymentMethod={paymentMethod}
      handleNavigateBack={onChooseAnother}
    />
  );
}

/**
 * Doesn't go through toOwner, since this content takes the whole basket and not just its id.
 */
function ApplePayRecharge({ invoiceDetails, onChooseAnother, ...props }: ContentProps) {
  const { t } = useTranslation();
  return (
    <ApplePayContent
      basket={props.recharge.rechargeBasket}
      updatePaymentMethod={props.recharge.updateRechargePaymentMethod}
      submitPaymentStep={props.submitStep}
      buttonLabel={t('applePay.recharge.buttonLabel')}
      invoiceDetails={invoiceDetails}
      onChooseAnother={onChooseAnother}
    />
  );
}

/**
 * Paying from the balance needs no details from the user, so a summary and one button are enough.
 * The summary waits for the invoice, but the button doesn't. The failure part gets the same
 * payment object that the button submits, so it follows that very attempt.
 */
function BalanceRecharge(props: ContentProps) {
  const { t } = useTranslation();
  const paymentMethod = PaymentMethodEnum.Balance;
  // The payment's details come from a function and consist of the method alone. The method is also
  // set after the spread, so it replaces one that the params might contain.
  const payment = useCheckoutCommonPayment({
    ...usePaymentParams(toOwner(props), () => ({ paymentMethod })),
    paymentMethod,
  });
  return (
    <View style={styles.content}>
      {props.invoiceDetails && <InvoiceSummary {...props.invoiceDetails} />}
      <Button title={t('checkout.buttons.payNow')} onPress={() => void payment.submitPayment()} />
      <OneStepFailure
        payment={payment}
        section={SectionName.PayWithWallet}
        onChooseAnother={props.onChooseAnother}
      />
    </View>
  );
}

interface Method {
  subtitle: string;
  /**
   * Called as a plain function, not drawn as a component. A hook used directly in it would count
   * as one of RechargeConfirmation's, and the order of hooks would change with the method; hooks
   * belong in the component it returns.
   */
  draw: (props: ContentProps) => ReactNode;
}

/**
 * Partial, so a method without an entry is allowed here and has to be handled where the table is
 * read.
 */
const methods: Partial<Record<PaymentMethodEnum, Method>> = {
  [PaymentMethodEnum.CreditCard]: {
    subtitle: 'creditCard.title',
    draw: (props) => <CreditCardRecharge {...props} paymentMethod={PaymentMethodEnum.CreditCard} />,
  },
  [PaymentMethodEnum.DebitCard]: {
    subtitle: 'checkout.buttons.payWithDebitCard',
    // Differs from the credit card only in the method passed on; a saved card is handled the same
    // way in both.
    draw: (props) => <CreditCardRecharge {...props} paymentMethod={PaymentMethodEnum.DebitCard} />,
  },
  [PaymentMethodEnum.Vek]: {
    subtitle: 'vek.title',
    draw: (props) => <VekPayContent {...toOwner(props)} invoiceDetails={props.invoiceDetails} />,
  },
  [PaymentMethodEnum.ApplePay]: {
    subtitle: 'applePay.title',
    draw: (props) => <ApplePayRecharge {...props} />,
  },
  [PaymentMethodEnum.Balance]: {
    subtitle: 'checkout.steps.payment.methods.wallet.cardLabel',
    draw: (props) => <BalanceRecharge {...props} />,
  },
};

/**
 * The page's own props are accepted too, except the subtitle and children, which are worked out
 * from the chosen method.
 */
interface RechargeConfirmationProps
  extends ContentProps, Omit<RechargePaymentPageProps, 'subtitle' | 'children'> {
  paymentMethodId: PaymentMethodEnum;
}

/** Pays for a recharge in the way that was chosen. */
export function RechargeConfirmation({
  paymentMethodId,
  recharge,
  submitStep,
  invoiceDetails,
  selectedSavedCard,
  onChooseAnother,
  ...page
}: RechargeConfirmationProps) {
  const { t } = useTranslation();
  // Undefined for a method that isn't in the table: the page is then drawn without content, and
  // without a subtitle unless a saved card is selected.
  const method = methods[paymentMethodId];
  // A saved card decides the subtitle, but the content still follows paymentMethodId. The two
  // match only when a saved card comes with the credit or debit method, whose content is the one
  // that uses it.
  const subtitle = selectedSavedCard
    ? 'checkout.steps.payment.methods.credit.type'
    : method?.subtitle;
  // The check before translating keeps t from being called without a key.
  return (
    <RechargePaymentPage {...page} subtitle={subtitle && t(subtitle)}>
      {method?.draw({ recharge, submitStep, invoiceDetails, selectedSavedCard, onChooseAnother })}
    </RechargePaymentPage>
  );
}

const styles = StyleSheet.create({
  content: { width: '90%', alignSelf: 'center', alignItems: 'center', gap: scale(24) },
});
