/*
 * Pays in two steps through one checkout hook: the phone number is sent first, then the code typed
 * into a dialog. The number comes from the contact picker, and the hook's callback opens the
 * dialog once the first step has got that far. Both steps go through the same submit function,
 * which closes the dialog as soon as no code is awaited. When the hook reports an error, the
 * dialog is hidden and the error page appears within the same view.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  numberCleanup,
  PaymentFlow,
  PaymentMethodEnum,
  useCheckoutCommonPayment,
  useFeedbackOperations,
  type InvoiceDetails,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { scale } from '../../theme';
import { InvoiceSummary } from '../InvoiceSummary/InvoiceSummary';
import { ContactsAutoComplete } from '../UI/ContactsAutoComplete/ContactsAutoComplete';
import { useDeviceContactsLogic } from '../UI/ContactsAutoComplete/useDeviceContactsLogic';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { InputStatus } from '../UI/Controls/Input/inputLook';
import { SAUDI_CODE } from '../UI/Controls/PhoneNumberInput/phoneNumbers';
import { SectionName } from '../UI/ErrorComponent/sectionName';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { VerifyOTP } from '../UI/VerifyOTP/VerifyOTP';
import { PaymentErrorPage } from './PaymentErrorPage';
import { usePaymentParams, type PaymentOwner } from './usePaymentParams';

/**
 * Everything but the invoice is passed on as the owner when the payment's parameters are built.
 */
interface VekPayContentProps extends PaymentOwner {
  invoiceDetails?: InvoiceDetails | undefined;
}

/**
 * Taken from the hook's own signature, so the number step and the code step used here are checked
 * against it.
 */
type PaymentStep = Parameters<
  ReturnType<typeof useCheckoutCommonPayment>['submitTwoStepPayment']
>[0];

/** Pays from the operator's wallet: its number first, then the code that it gets. */
export function VekPayContent({ invoiceDetails, ...owner }: VekPayContentProps) {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const { isLoading } = useFeedbackOperations();
  const { contacts, handleContactSelection, ...picker } = useDeviceContactsLogic({
    translator: t,
    indicative: SAUDI_CODE,
    defaultContactSelected: true,
  });
  // Not enough to show the dialog by itself: an error hides it even while this is true.
  const [isCodeOpen, setCodeOpen] = useState(false);
  // In the unit that the dialog's timer takes; undefined until a first step has reported a usable
  // value.
  const [codeLifetime, setCodeLifetime] = useState<number>();
  const paymentMethod = PaymentMethodEnum.Vek;
  const { paymentResult, hasError, submitTwoStepPayment, reload } = useCheckoutCommonPayment({
    ...usePaymentParams(owner, () => ({ paymentMethod })),
    paymentMethod,
  });

  // Worked out on each render from the selected contact, so the number that is sent and the one
  // that the dialog names come from the same value.
  const msisdn = numberCleanup({
    msisdn: picker.selectedContact?.msisdn,
    numberIndicative: SAUDI_CODE,
  });
  const submit = async (step: PaymentStep) => {
    const { status } = await submitTwoStepPayment(step);
    // Any status but ValidatingOtp closes the dialog, whether the payment succeeded or failed.
    // While a code is still awaited, the dialog stays as it is.
    if (status !== PaymentFlow.ValidatingOtp) setCodeOpen(false);
  };
  // Serves the pay button and the resend in the dialog alike, so a resent code brings its own
  // lifetime.
  const requestCode = () =>
    void submit({
      msisdn,
      firstStepCallBack: (expiresIn) => {
        // "120" becomes 120. Text that isn't a number gives NaN, which, like 0, turns into
        // undefined, so the timer never gets either.
        setCodeLifetime(Number(expiresIn) || undefined);
        setCodeOpen(true);
      },
    });

  return (
    <View style={styles.page}>
      <Typography type={TypographyType.P2} bold align="left" style={styles.hint}>
        {t('vek.inputs.canStillBeChanged')}
      </Typography>
      <ContactsAutoComplete
        {...picker}
        contacts={contacts.filtered}
        onContactSelection={handleContactSelection}
        isContactLoading={false}
        isSearchValueFromAccount={false}
        indicative={SAUDI_CODE}
      />
      {invoiceDetails && <InvoiceSummary {...invoiceDetails} />}
      <Button
        title={t('checkout.buttons.payNow')}
        disabled={picker.inputStatus !== InputStatus.Valid}
        onPress={requestCode}
      />
      <VerifyOTP
        isVisible={isCodeOpen && !hasError}
        phoneNumberToVerify={msisdn}
        timerDuration={codeLifetime}
        isLoading={isLoading}
        isMocked={false}
        maxLength={6}
        onConfirm={(otp) => void submit({ otp })}
        onClose={() => setCodeOpen(false)}
        resendCode={requestCode}
      />
      {hasError && (
        <PaymentErrorPage
          failure={paymentResult}
          generalText="payOnDelivery.errorMessage"
          section={SectionName.VekPayContent}
          onTryAgain={() => void reload()}
          onChooseAnother={() => {
            // Trying again calls reload too; here the screen is also left, without waiting for the
            // reload to end.
            void reload();
            goBack();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    width: '90%',
    alignSelf: 'center',
    alignItems: 'center',
    gap: scale(20),
    paddingTop: scale(16),
  },
  hint: { width: '100%' },
});
