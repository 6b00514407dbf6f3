/*
 * Asks for a phone number, has a code sent to it and pays with that code. The library's hook keeps
 * the progress of both requests, and its answers choose the view: a failure first, then the code's
 * form, then the number's. The typed number and code are held here, above the views, so they
 * outlast a switch between them. An error of type 'input' is shown beside a field, while the
 * others go to `VekBankError`.
 */
import { useState } from 'react';
import { Image } from 'react-native';
import {
  ButtonSize,
  RequestStatusEnum,
  useCheckoutBasketContext,
  useCheckoutManagerContext,
  useVekBankPaymentLogic,
  type VekPayError,
} from 'tavro_library';
import { Failed, PhoneIcon } from '../../../assets';
import { usePaymentSpinner } from '../../../components/Payments/usePaymentSpinner';
import { usePhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/usePhoneNumber';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { GenericBottomSheetError } from '../../../components/UI-V2/GenericError/GenericBottomSheetError';
import { GenericErrorModal } from '../../../components/UI-V2/GenericError/GenericError';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { useStay } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import type { MethodPageProps } from './methodPageProps';
import { PaymentFailure } from './PaymentFailure';
import { PaymentTypesPageContainer } from './PaymentTypesPageContainer';
import { VekBankCard } from './VekBankCard';

/** Pays from the operator's wallet by way of its bank: its number first, then the code that it gets. */
export function VekBank({ content, goBack }: MethodPageProps) {
  const { t } = useTranslation();
  const { basket, updateBasketPaymentMethod } = useCheckoutBasketContext();
  const { submitStep } = useCheckoutManagerContext();
  const phone = usePhoneNumber();
  // Kept as digits by the card's field. While it is empty the code can't be submitted.
  const [code, setCode] = useState('');
  const bank = useVekBankPaymentLogic({
    basket,
    updatePaymentMethod: updateBasketPaymentMethod,
    submitStep,
    content,
    ...usePaymentSpinner(),
  });
  useStay(bank.isWaitingForApproval);
  // One error is shown at a time, and that of the number goes before that of the code.
  const error = bank.msisdnRequestStatus.error ?? bank.otpRequestStatus.error;
  // Undefined means no error beside the field. An empty title still counts as one, because
  // `VekBankCard` compares with undefined.
  const inputError = error?.type === 'input' ? error.title : undefined;

  // Sends the complete number, while the fields show the visual one. Both the first form and the
  // resend button use it.
  const requestCode = () => void bank.submitVekBankMsisdn({ msisdn: phone.completePhoneNumber });
  // Shared by the edit button, the resend button and the closing of the modal. The code goes
  // together with the error, so a refused code isn't left in the field.
  const beginAnew = () => {
    setCode('');
    void bank.resetErrorStatus();
  };

  // Built for an 'input' error too, for which the sheet inside simply stays closed.
  const errorView = error && (
    <VekBankError errorData={error} returnToPaymentMethods={goBack} closeModal={beginAnew} />
  );

  if (bank.failure)
    return <PaymentFailure failure={bank.failure} onTryAgain={() => void bank.tryAgain()} />;
  // An error keeps the button disabled even with a code typed. Typing doesn't lift it, as
  // `setCode` leaves the request's status alone; `beginAnew` does.
  if (bank.isNumberValid)
    return (
      <>
        <PaymentTypesPageContainer
          paymentMethodContent={content}
          hidePaymentMethodInfo
          isSubmitDisabled={!code || error !== undefined}
          handleSubmitForm={() => void bank.submitVekBankOtp({ otp: code })}
        >
          <VekBankCard
            vekPayNumber={phone.visualPhoneNumber}
            onPressEdit={beginAnew}
            otpValueNumber={code}
            handleOtpValueChange={setCode}
            inputErrorMessage={inputError}
            isLoading={bank.otpRequestStatus.status === RequestStatusEnum.InProgress}
            otpDurationInSeconds={bank.otpExpiresIn ?? 0}
            onOtpExpired={bank.onOtpExpired}
            onResendVekPayCode={() => {
              // Goes before the request. In the other order the reset would start later and could
              // wipe what the new request has set.
              beginAnew();
              requestCode();
            }}
          />
        </PaymentTypesPageContainer>
        {errorView}
      </>
    );
  return (
    <>
      <PaymentTypesPageContainer
        paymentMethodContent={content}
        buttonLabel={t('checkout.v2.steps.payment.vek.otp.get')}
        isSubmitDisabled={!phone.isNumberValid}
        handleSubmitForm={requestCode}
      >
        <TextField
          size={TextFieldSizeEnum.Large}
          title={t('checkout.v2.steps.payment.vek.bank.number.title')}
          placeholder={t('checkout.v2.steps.payment.vek.bank.number.placeholder')}
          keyboardType="phone-pad"
          leftIcon={phone.visualPhoneNumber ? undefined : PhoneIcon}
          value={phone.visualPhoneNumber}
          success={phone.isNumberValid}
          error={inputError ?? phone.errorMessage}
          onChangeText={(typed) => {
            // The bank's message goes before the field's own in `error` below, so without this
            // reset it would hide what is wrong with the number being typed now.
            void bank.resetErrorStatus();
            phone.handlePhoneNumberChange(typed);
          }}
        />
      </PaymentTypesPageContainer>
      {errorView}
    </>
  );
}

interface VekBankErrorProps {
  errorData: VekPayError;
  returnToPaymentMethods: () => void;
  closeModal: () => void;
}

/** What stands in the way of the payment and isn't said beside a field. */
function VekBankError({
  errorData: { type, title, description },
  returnToPaymentMethods,
  closeModal,
}: VekBankErrorProps) {
  const { t } = useTranslation();
  // The only type that leads back to the payment methods; `closeModal` plays no part in it.
  if (type === 'fullscreen')
    return (
      <GenericErrorModal
        title={title}
        subtitle={description}
        icon={<Image source={Failed} resizeMode="contain" style={FAILED} />}
        customButtons={
          <ButtonV2
            size={ButtonSize.Large}
            title={t(
              'checkout.v2.steps.payment.vek.otp.error.fullscreen.button.goToPaymentMethods',
            )}
            onPress={returnToPaymentMethods}
          />
        }
      />
    );
  // Takes the remaining types, but opens for 'modal' alone.
  return (
    <GenericBottomSheetError
      isModalOpen={type === 'modal'}
      title={title}
      description={description}
      onClose={closeModal}
      customButtons={
        <ButtonV2
          size={ButtonSize.Large}
          title={t('checkout.v2.steps.payment.vek.otp.error.modal.button.close')}
          onPress={closeModal}
        />
      }
    />
  );
}

/**
 * Scaled once, when the module loads. It may stand below the component because it is read only on
 * rendering.
 */
const FAILED = { width: scale(240), height: scale(240), marginBottom: scale(32) };
