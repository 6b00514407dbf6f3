/*
 * Pays in two steps through one function of the library's hook: given a number it asks for a code,
 * given the code it pays. `isCodeRequested` chooses between the two forms and changes only here,
 * on the first step's callback and on the edit button. A refused code is marked beside its field,
 * while an unclear result replaces either form. Number and code are held above the forms, so the
 * number is still there when the user goes back to edit it.
 */
import { useState } from 'react';
import {
  ButtonSize,
  EARLIER_ORDERED,
  hasPaymentFailed,
  PaymentMethodEnum,
  UNCLEAR_PAYMENT,
  useCheckoutCommonPayment,
} from 'tavro_library';
import { transformDigits } from '../../../components/Forms/transformDigits';
import { usePhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/usePhoneNumber';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';
import type { MethodPageProps } from './methodPageProps';
import { PaymentFailure } from './PaymentFailure';
import { PaymentTypesPageContainer } from './PaymentTypesPageContainer';
import { usePaymentToast } from './usePaymentToast';
import { useStepPayment } from './useStepPayment';
import { VekNumberRow } from './VekNumberRow';

/** Pays from the operator's wallet: its number first, then the code that it gets. */
export function VekPay({ content }: MethodPageProps) {
  const { t } = useTranslation();
  const { showToast } = useToast();
  const phone = usePhoneNumber();
  // A request that never reaches its callback leaves this false, and the user stays at the number.
  const [isCodeRequested, setCodeRequested] = useState(false);
  const [code, setCode] = useState('');
  const [isCodeInvalid, setCodeInvalid] = useState(false);
  const paymentMethod = PaymentMethodEnum.Vek;
  const { submitTwoStepPayment, hasError, paymentResult, reload } = useCheckoutCommonPayment({
    ...useStepPayment(() => ({ paymentMethod, content })),
    paymentMethod,
  });
  // Gets a result only while `hasError` holds. What it hands back, if anything, takes the place of
  // the forms below.
  const unclear = usePaymentToast(hasError ? paymentResult : undefined, {
    title: 'checkout.v2.toast.error.title',
    generalText: 'modals.validateVEK.errors.message',
  });

  const submitCode = async () => {
    const { status, errorCode } = await submitTwoStepPayment({ otp: code });
    // These two codes concern the order and not the typed code. A failed status with one of them
    // leaves the field unmarked, and so brings up no resend button either.
    const isOfOrder = errorCode === UNCLEAR_PAYMENT || errorCode === EARLIER_ORDERED;
    // Of a lost answer nobody knows whether it was refused.
    setCodeInvalid(hasPaymentFailed(status) && !isOfOrder);
  };
  // The message and the resend button belong to the code that was refused, so they go with the
  // first change to it.
  const changeCode = (typed: string) => {
    setCodeInvalid(false);
    setCode(transformDigits(typed));
  };
  // Serves the number's form and the resend button alike, each time with the number as it stands
  // now.
  const requestCode = () =>
    void submitTwoStepPayment({
      msisdn: phone.completePhoneNumber,
      // On the first request this swaps the forms. On a resend the code's form is already open,
      // and what shows is the toast and the emptied field.
      firstStepCallBack: () => {
        showToast({ type: ToastType.SUCCESS, title: t('checkout.v2.steps.payment.vek.otp.sent') });
        changeCode('');
        setCodeRequested(true);
      },
    });

  // Checked before `isCodeRequested`, so it covers both steps.
  if (unclear) return <PaymentFailure failure={unclear} onTryAgain={() => void reload()} />;
  if (!isCodeRequested) {
    const title = t('checkout.v2.steps.payment.vek.number.placeholder');
    return (
      <PaymentTypesPageContainer
        paymentMethodContent={content}
        buttonLabel={t('checkout.v2.steps.payment.vek.otp.get')}
        isSubmitDisabled={!phone.isNumberValid}
        handleSubmitForm={requestCode}
      >
        <TextField
          size={TextFieldSizeEnum.Large}
          title={title}
          placeholder={title}
          keyboardType="phone-pad"
          value={phone.visualPhoneNumber}
          success={phone.isNumberValid}
          error={phone.errorMessage}
          onChangeText={phone.handlePhoneNumberChange}
        />
      </PaymentTypesPageContainer>
    );
  }
  const placeholder = t('checkout.v2.steps.payment.vek.otp.placeholder');
  return (
    <PaymentTypesPageContainer
      paymentMethodContent={content}
      isSubmitDisabled={!code}
      handleSubmitForm={() => void submitCode()}
    >
      <VekNumberRow
        vekPayNumber={phone.visualPhoneNumber}
        onPressEdit={() => {
          // The code itself may stay: the next request's callback empties it before the second
          // form can be seen again.
          setCodeInvalid(false);
          setCodeRequested(false);
        }}
      />
      <TextField
        size={TextFieldSizeEnum.Large}
        title={placeholder}
        placeholder={placeholder}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        value={code}
        error={isCodeInvalid ? t('checkout.v2.steps.payment.vek.otp.error') : undefined}
        onChangeText={changeCode}
      />
      {isCodeInvalid && (
        <ButtonV2
          size={ButtonSize.Large}
          title={t('checkout.v2.steps.payment.vek.otp.resend')}
          onPress={requestCode}
        />
      )}
    </PaymentTypesPageContainer>
  );
}
