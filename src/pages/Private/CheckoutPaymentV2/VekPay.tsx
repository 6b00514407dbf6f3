import { useState } from 'react';
import {
  ButtonSize,
  hasPaymentFailed,
  PaymentMethodEnum,
  UNCLEAR_PAYMENT,
  useCheckoutCommonPayment,
} from 'tavro_library';
import { usePaymentErrorText } from '../../../components/Payments/usePaymentErrorText';
import { usePhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/usePhoneNumber';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';
import type { MethodPageProps } from './methodPageProps';
import { PaymentTypesPageContainer } from './PaymentTypesPageContainer';
import { useStepPayment } from './useStepPayment';
import { VekNumberRow } from './VekNumberRow';

type PaymentStep = Parameters<
  ReturnType<typeof useCheckoutCommonPayment>['submitTwoStepPayment']
>[0];

/** Pays from the operator's wallet: its number first, then the code that it gets. */
export function VekPay({ content }: MethodPageProps) {
  const { t } = useTranslation();
  const getErrorText = usePaymentErrorText();
  const { showToast, hideToast } = useToast();
  const phone = usePhoneNumber();
  const [isCodeRequested, setCodeRequested] = useState(false);
  const [code, setCode] = useState('');
  const [isCodeInvalid, setCodeInvalid] = useState(false);
  const paymentMethod = PaymentMethodEnum.Vek;
  const { submitTwoStepPayment } = useCheckoutCommonPayment({
    ...useStepPayment(() => ({ paymentMethod, content })),
    paymentMethod,
  });

  /** Says whether it was refused. Of a lost answer nobody knows that. */
  const submit = async (step: PaymentStep) => {
    hideToast();
    const { status, errorCode } = await submitTwoStepPayment(step);
    if (!hasPaymentFailed(status)) return false;
    showToast({
      type: ToastType.ERROR,
      title: t('checkout.v2.toast.error.title'),
      message: getErrorText(errorCode, 'modals.validateVEK.errors.message'),
    });
    return errorCode !== UNCLEAR_PAYMENT;
  };
  const submitCode = async () => setCodeInvalid(await submit({ otp: code }));
  const changeCode = (typed: string) => {
    setCodeInvalid(false);
    setCode(typed);
  };
  const requestCode = () =>
    void submit({
      msisdn: phone.completePhoneNumber,
      firstStepCallBack: () => {
        showToast({ type: ToastType.SUCCESS, title: t('checkout.v2.steps.payment.vek.otp.sent') });
        changeCode('');
        setCodeRequested(true);
      },
    });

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
