/*
 * Takes a typed card through checkout. The form holds the live values, the button submits them,
 * and NewCardSteps gets the same payment object and card reader for the steps around the
 * submission. A failed status replaces the whole page with PaymentFailure, whose retry reloads the
 * payment.
 */
import { hideCardData, PaymentMethodEnum, useTokenizedCardOnCheckout } from 'tavro_library';
import { useLiveForm } from '../../../components/Forms/useLiveForm';
import { NewCardSteps } from '../../../components/Payments/NewCardSteps';
import { paymentFunctions } from '../../../components/Payments/paymentFunctions';
import { creditCardValidationSchema, NO_CARD, toCardDetails } from './cardRules';
import { CreditCardForm } from './CreditCardForm';
import type { MethodPageProps } from './methodPageProps';
import { PaymentFailure } from './PaymentFailure';
import { PaymentTypesPageContainer } from './PaymentTypesPageContainer';
import { useStepPayment } from './useStepPayment';

/** Pays with a card that is typed in. */
export function CardPayment({ content }: MethodPageProps) {
  const form = useLiveForm(creditCardValidationSchema, NO_CARD);
  // Reads the form at the moment of the call, so a later step gets the values as they are then and
  // not those of an earlier render.
  const getCard = () => toCardDetails(form.getValues());
  // Any id other than DebitCard is treated as a credit card.
  const paymentMethod =
    content.id === PaymentMethodEnum.DebitCard
      ? PaymentMethodEnum.DebitCard
      : PaymentMethodEnum.CreditCard;
  // Only the output of hideCardData goes into the step's record; the full details go to
  // submitPayment alone.
  const payment = useTokenizedCardOnCheckout({
    ...useStepPayment(() => ({
      paymentMethod: PaymentMethodEnum.CreditCard,
      card: hideCardData(getCard()),
      content,
    })),
    paymentMethod,
  });
  const { status } = payment.paymentInfo;

  if (
    paymentFunctions.isPaymentInvalid(status) ||
    paymentFunctions.hasPaymentFailedSilently(status)
  )
    return (
      <PaymentFailure failure={payment.paymentInfo} onTryAgain={() => void payment.reload()} />
    );
  return (
    <>
      <PaymentTypesPageContainer
        paymentMethodContent={content}
        isSubmitDisabled={!form.isValid}
        handleSubmitForm={() => void payment.submitPayment(getCard())}
      >
        <CreditCardForm form={form} paymentMethod={paymentMethod} />
      </PaymentTypesPageContainer>
      <NewCardSteps payment={payment} getCard={getCard} />
    </>
  );
}
