/*
 * Pays with a saved card by asking for nothing but its security code. The card's brand decides
 * which codes the form accepts, and the form's validity decides whether it can be submitted; the
 * typed code then goes to the library's hook, which knows the card already. What the hook reports
 * picks the view: the failure page, or the form together with the 3-D Secure dialog.
 */
import { View } from 'react-native';
import {
  PaymentFlow,
  useSavedCreditCardOnCheckout,
  type PaymentMethodEnum,
  type SavedCard,
} from 'tavro_library';
import { useLiveForm } from '../../../components/Forms/useLiveForm';
import { getCardSecurityCodeLength } from '../../../components/Payments/cardRules';
import { ThreeDSecureModal } from '../../../components/Payments/ThreeDSecureModal';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { CreditCardSecurityCodeValidationSchema } from './cardRules';
import { CreditCard } from './CreditCard';
import { SecurityCodeField } from './CreditCardForm';
import type { MethodPageProps } from './methodPageProps';
import { PaymentFailure } from './PaymentFailure';
import { Divider, PaymentTypesPageContainer } from './PaymentTypesPageContainer';
import { useStepPayment } from './useStepPayment';

interface SavedCardPaymentProps extends MethodPageProps {
  savedCard: SavedCard;
}

/** Pays with a card that the account has saved, once its security code was typed. */
export function SavedCardPayment({ content: method, savedCard }: SavedCardPaymentProps) {
  const { t } = useTranslation();
  // `savedCard.cardType` sets the rule here and the field's `maxLength` below. The two have to
  // agree: a field shorter than the rule demands would keep the button disabled for good.
  const { values, errors, isValid, change } = useLiveForm(
    CreditCardSecurityCodeValidationSchema(savedCard.cardType),
    { cvv: '' },
  );
  const content = { ...method, title: t('checkout.v2.steps.payment.savedCard.title') };
  // The spread stands first, so the `selectedPaymentMethod` written here wins over one that
  // `useStepPayment` might bring along.
  const payment = useSavedCreditCardOnCheckout({
    ...useStepPayment(() => ({
      paymentMethod: savedCard.type as PaymentMethodEnum,
      card: savedCard,
      content,
    })),
    selectedPaymentMethod: savedCard,
  });

  // Stands after the hooks, since React needs them to run on every render, and before the form, so
  // a failure replaces both the form and the dialog.
  if (payment.hasError)
    return (
      <PaymentFailure failure={payment.paymentResult} onTryAgain={() => void payment.reload()} />
    );
  return (
    <>
      <PaymentTypesPageContainer
        paymentMethodContent={content}
        isSubmitDisabled={!isValid}
        handleSubmitForm={() => void payment.submitPayment(values.cvv)}
      >
        <CreditCard cardInfo={savedCard} isSelected />
        <View style={{ gap: scale(16), marginTop: scale(8) }}>
          <Divider />
          <TypographyV2 type={TypographyTypeV2.H4} role="heading">
            {t('checkout.v2.steps.payment.cvv.sectionTitle')}
          </TypographyV2>
          <SecurityCodeField
            // Nothing else is to be typed.
            autoFocus
            value={values.cvv}
            hasError={Boolean(errors.cvv)}
            maxLength={getCardSecurityCodeLength(savedCard.cardType)}
            onChange={(code) => change('cvv', code)}
          />
        </View>
      </PaymentTypesPageContainer>
      <ThreeDSecureModal
        showThreeDSecureForm={payment.paymentResult.status === PaymentFlow.SecureValidation}
        threeDSecureUrl={payment.threeDSecureUrl}
        submitSecure3DSecureResult={payment.submitSecure3DSecureResult}
        onCloseThreeDSecure={payment.reload}
      />
    </>
  );
}
