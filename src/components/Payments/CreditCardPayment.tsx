/*
 * Joins the card form to the library's payment hook and draws what the payment's status asks for.
 * The pay button hands the typed card to submitPayment, NewCardSteps carries it through the
 * gateway and the bank, and the success callback reports the step to the checkout. A payment that
 * didn't work out leads to one of two views: an error page if its outcome is unclear, or the modal
 * with the card if it failed. Their conditions exclude each other, so the two don't show together.
 */
import { StyleSheet, View } from 'react-native';
import {
  CheckoutStepIdentifierEnum,
  hideCardData,
  PaymentMethodEnum,
  UNCLEAR_PAYMENT,
  useSession,
  useTokenizedCardOnCheckout,
  type CheckoutManager,
  type InvoiceDetails,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { scale } from '../../theme';
import { InvoiceSummary } from '../InvoiceSummary/InvoiceSummary';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { SectionName } from '../UI/ErrorComponent/sectionName';
import { createPaymentInfoFromUserForm, isFormDisabled } from './cardRules';
import { CreditCardErrorModal } from './CreditCardErrorModal';
import { CreditCardForm } from './CreditCardForm';
import { NewCardSteps } from './NewCardSteps';
import { PaymentErrorPage } from './PaymentErrorPage';
import { paymentFunctions } from './paymentFunctions';
import { useCardForm } from './useCardForm';
import { usePaymentSpinner } from './usePaymentSpinner';
import { usePaymentErrorText } from './usePaymentErrorText';

interface CreditCardPaymentProps {
  shoppingCartId: string;
  /** Writes the method into the basket; rejects when that fails. */
  updatePaymentMethod: (paymentMethod: `${PaymentMethodEnum}`) => Promise<unknown>;
  /** Called once, when the card has paid. */
  submitPaymentStep?: CheckoutManager['submitStep'];
  /** Leads to the other ways to pay. */
  handleNavigateBack: () => void;
  invoiceDetails?: InvoiceDetails | undefined;
  paymentMethod?: PaymentMethodEnum;
  /**
   * Takes the save switch away even from a user who is signed in.
   */
  saveCardDisabled?: boolean;
}

/** Pays with a new card: its form, the gateway, the bank, and what became of it. */
export function CreditCardPayment({
  shoppingCartId,
  updatePaymentMethod,
  submitPaymentStep,
  handleNavigateBack,
  invoiceDetails,
  paymentMethod = PaymentMethodEnum.CreditCard,
  saveCardDisabled = false,
}: CreditCardPaymentProps) {
  const { t, i18n } = useTranslation();
  const { isUserAuthenticated } = useSession().session;
  const getErrorText = usePaymentErrorText();
  const form = useCardForm();
  // The card is built afresh on each call, because it is needed at three moments: at the press,
  // when the gateway has answered, and after success. The form therefore has to keep its values
  // until the payment is over. cardType stands after the spread, so the type known to the form
  // wins.
  const getCard = () => ({
    ...createPaymentInfoFromUserForm({ creditCardInfoForm: form.getValues() }),
    cardType: form.cardProperties.cardType,
  });

  const payment = useTokenizedCardOnCheckout({
    paymentMethod,
    shoppingCartId,
    language: i18n.language,
    actions: {
      updatePaymentMethod,
      // The card goes through hideCardData before it enters the payload of the step. A caller that
      // passes no submitPaymentStep gets no report of the success from here.
      onSuccessCallback: () =>
        void submitPaymentStep?.({
          id: CheckoutStepIdentifierEnum.Payment,
          payload: { paymentMethod: PaymentMethodEnum.CreditCard, card: hideCardData(getCard()) },
        }),
    },
    ...usePaymentSpinner(),
  });
  const { status, errorCode } = payment.paymentInfo;
  // Two kinds of status count as failed: one that is invalid and one that paymentFunctions takes
  // for a silent failure. Both open the same modal.
  const hasFailed =
    paymentFunctions.isPaymentInvalid(status) || paymentFunctions.hasPaymentFailedSilently(status);
  // Nobody can tell yet whether such a payment went through, so the modal that offers another card
  // is held back: a second try could pay twice. The retry of the error page calls reload and
  // doesn't submit the card again.
  const isUnclear = errorCode === UNCLEAR_PAYMENT;

  return (
    <View style={styles.page}>
      <CreditCardForm
        form={form}
        paymentMethod={paymentMethod}
        showScanner
        // A visitor has no account to save it in.
        hasSaveOption={isUserAuthenticated && !saveCardDisabled}
      />
      {invoiceDetails && <InvoiceSummary {...invoiceDetails} />}
      <Button
        title={t('checkout.buttons.payNow')}
        disabled={isFormDisabled({
          formState: { isValid: form.isValid, dirty: form.isDirty },
          paymentStatus: status,
        })}
        onPress={() => void payment.submitPayment(getCard())}
      />

      <NewCardSteps payment={payment} getCard={getCard} />
      {isUnclear && (
        <PaymentErrorPage
          failure={payment.paymentInfo}
          generalText="checkout.errors.invalidPayment"
          section={SectionName.CreatePayment}
          onTryAgain={() => void payment.reload()}
          onChooseAnother={handleNavigateBack}
        />
      )}
      <CreditCardErrorModal
        isVisible={hasFailed && !isUnclear}
        errorMessage={getErrorText(payment.paymentInfo, 'checkout.errors.invalidPayment')}
        creditCardInfo={form.values}
        messages={{
          tryAgainButton: t('checkout.buttons.tryDifferentCard'),
          goBackButton: t('checkout.buttons.chooseAnotherPaymentMethod'),
        }}
        onTryAgain={() => void payment.reload()}
        onNavigatingBackToPaymentMethods={() => {
          // The reload is started first but not awaited, so the way back to the other methods
          // doesn't hang on its answer.
          void payment.reload();
          handleNavigateBack();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    width: '90%',
    alignSelf: 'center',
    alignItems: 'center',
    gap: scale(24),
    paddingTop: scale(16),
  },
});
