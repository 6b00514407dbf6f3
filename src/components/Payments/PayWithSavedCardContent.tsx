/*
 * Asks for the security code of a saved card and pays with it. The code lives in a live form whose
 * schema is chosen by the card's type; the field shows a formatted version and turns edits of that
 * back into the real code. A valid code goes to submitPayment, and from then on the payment hook
 * leads: its status opens the bank's modal, and its error flag shows the error page.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  formatCreditCardSecurity,
  PaymentFlow,
  useSavedCreditCardOnCheckout,
  type InvoiceDetails,
  type PaymentMethodEnum,
  type SavedCard,
} from 'tavro_library';
import { CrossIcon } from '../../assets';
import { useTranslation } from '../../texts';
import { scale, useTheme } from '../../theme';
import { useLiveForm } from '../Forms/useLiveForm';
import { InvoiceSummary } from '../InvoiceSummary/InvoiceSummary';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { InputField } from '../UI/Controls/Input/InputField';
import { InputIcon } from '../UI/Controls/Input/InputIcon';
import { InputStatus } from '../UI/Controls/Input/inputLook';
import { SavedCardFace } from '../UI/CreditCard/CreditCardCarousel';
import { SectionName } from '../UI/ErrorComponent/sectionName';
import { HeaderTitle } from '../UI/Header/HeaderTitle';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { CreditCardSecurityCodeValidationSchema, getCardSecurityCodeLength } from './cardRules';
import { PaymentErrorPage } from './PaymentErrorPage';
import { rebuildSecurityCode } from './rebuildSecurityCode';
import { ThreeDSecureModal } from './ThreeDSecureModal';
import { usePaymentParams, type PaymentOwner } from './usePaymentParams';

/**
 * PaymentOwner's updatePaymentMethod comes in under another name here. It is renamed back on the
 * way in and joined with the remaining owner props again for usePaymentParams.
 */
interface PayWithSavedCardContentProps extends Omit<PaymentOwner, 'updatePaymentMethod'> {
  savedPaymentMethod: SavedCard;
  /** Writes the method into the basket; rejects when that fails. */
  updateBasketPaymentMethod: PaymentOwner['updatePaymentMethod'];
  invoiceDetails?: InvoiceDetails | undefined;
}

/** Pays with a card that the account has saved, once its security code was typed. */
export function PayWithSavedCardContent({
  savedPaymentMethod: card,
  updateBasketPaymentMethod: updatePaymentMethod,
  invoiceDetails,
  ...owner
}: PayWithSavedCardContentProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { goBack } = useNavigation();
  // The card's type picks the schema and also sets the length to which the field cuts the code, so
  // the two have to be given the same type.
  const { values, isValid, change } = useLiveForm(
    CreditCardSecurityCodeValidationSchema(card.cardType),
    { cardSecurityCode: '' },
  );
  // False until the first edit or press. Meanwhile the pay button stays enabled although the code
  // is empty; pressing it sets this flag, which disables the button and moves the focus to the
  // empty field.
  const [wasJudged, setJudged] = useState(false);
  // The card goes in twice: among the details for usePaymentParams and as the selected method. The
  // latter stands after the spread, so it would win over an equal key from there.
  const payment = useSavedCreditCardOnCheckout({
    ...usePaymentParams({ ...owner, updatePaymentMethod }, () => ({
      paymentMethod: card.type as PaymentMethodEnum,
      card,
    })),
    selectedPaymentMethod: card,
  });

  // This is the real code, while the field holds its formatted text. Each edit is therefore worked
  // out from the old code and the new shown text. With a length of 3, a fourth digit after 123 is
  // dropped by the slice.
  const { cardSecurityCode: code } = values;
  const label = t('checkout.steps.payment.methods.credit.cvv');
  // Typing and the clear button both come through here. Clearing counts as an edit too, so the
  // emptied field takes the focus again.
  const changeCode = (typed: string) => {
    setJudged(true);
    change('cardSecurityCode', typed);
  };
  const pay = () => {
    setJudged(true);
    // The button is still enabled for the first press, whatever the code is. This check keeps that
    // press from submitting an invalid one.
    if (isValid) void payment.submitPayment(code);
  };

  return (
    <View>
      <HeaderTitle title={t('creditCard.title')} subtitle={t('creditCard.subtitle')} />
      <View style={styles.page}>
        <SavedCardFace card={card} />
        <View style={styles.block}>
          <Typography
            type={TypographyType.L2}
            bold
            uppercase
            align="left"
            color={theme.text.midGrey}
          >
            {`*${t('checkout.steps.payment.methods.credit.cvv.label')}`}
          </Typography>
          <View style={styles.code}>
            <InputField
              label={label}
              placeholder={label}
              value={formatCreditCardSecurity(code)}
              format={(shown) =>
                rebuildSecurityCode(code, shown).slice(0, getCardSecurityCodeLength(card.cardType))
              }
              onChange={({ value }) => changeCode(value)}
              inputStatus={getInputStatus(code, isValid)}
              keyboardType="number-pad"
              // Whoever pays without a code is led to its field.
              focusedInput={wasJudged && !code}
              rightElement={
                code ? (
                  <InputIcon
                    source={CrossIcon}
                    accessibilityLabel={t('accessibility.clear')}
                    onPress={() => changeCode('')}
                  />
                ) : undefined
              }
            />
          </View>
        </View>
        {invoiceDetails && <InvoiceSummary {...invoiceDetails} />}
        <Button
          title={t('checkout.steps.payment.button.payNow')}
          disabled={wasJudged && !isValid}
          onPress={pay}
        />
      </View>
      <ThreeDSecureModal
        showThreeDSecureForm={payment.paymentResult.status === PaymentFlow.SecureValidation}
        threeDSecureUrl={payment.threeDSecureUrl}
        submitSecure3DSecureResult={payment.submitSecure3DSecureResult}
        onCloseThreeDSecure={payment.reload}
      />
      {payment.hasError && (
        <PaymentErrorPage
          failure={payment.paymentResult}
          generalText="error.subtitle"
          section={SectionName.PayWithSavedCard}
          suggestsAnother
          onTryAgain={() => void payment.reload()}
          onChooseAnother={() => {
            // The failed payment is reloaded before the screen goes back, and the navigation
            // doesn't wait for it.
            void payment.reload();
            goBack();
          }}
        />
      )}
    </View>
  );
}

/**
 * Gives Complete or Initial, but not Invalid, so an unfinished code isn't marked as an error while
 * it is typed. The code 12 stays Initial whatever the schema says; 123 becomes Complete if the
 * schema accepts it, and stays Initial for a card that needs more digits.
 */
const getInputStatus = (code: string, isValid: boolean) =>
  isValid && code.length >= 3 ? InputStatus.Complete : InputStatus.Initial;

const styles = StyleSheet.create({
  page: {
    width: '90%',
    alignSelf: 'center',
    alignItems: 'center',
    gap: scale(24),
    paddingTop: scale(16),
  },
  block: { width: '100%', gap: scale(8) },
  code: { width: scale(120) },
});
