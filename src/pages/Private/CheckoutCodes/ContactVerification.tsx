/*
 * Joins useCheckoutContactOtp to the shared number page. The hook sends and checks the code, the
 * page collects both, and this component keeps the visibility of the code entry between them. A
 * proven number closes the entry and is submitted as the ContactOtp step.
 */
import { useState } from 'react';
import {
  CheckoutStepIdentifierEnum,
  useCheckoutContactOtp,
  useFeedbackOperations,
  type CheckoutManager,
} from 'tavro_library';
import { useTranslation } from '../../../texts';
import { CheckoutPhoneNumberOtp } from './CheckoutPhoneNumberOtp';

/** Asks a buyer for a number and proves it by a code, which also signs them in. */
export function ContactVerification({
  summary,
  submitStep,
}: Pick<CheckoutManager, 'summary' | 'submitStep'>) {
  const { t, i18n } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const [isModalVisible, setModalVisible] = useState(false);
  const unit = useCheckoutContactOtp({
    language: i18n.language,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    // The entry is closed first, so that it doesn't stay above whatever step follows. The
    // submission is not awaited here.
    proceedCallback: (phoneNumber) => {
      setModalVisible(false);
      void submitStep({ id: CheckoutStepIdentifierEnum.ContactOtp, payload: { phoneNumber } });
    },
  });
  // Chooses the wording of title, subtitle and description together: the general one for a line,
  // the buyer's variant otherwise.
  const context = unit.isForLine ? undefined : 'buyer';
  return (
    <CheckoutPhoneNumberOtp
      labels={{
        title: t('checkout.steps.contactOtp.title', { context }),
        subtitle: t('checkout.steps.contactOtp.subtitle', { context }),
        description: t('checkout.steps.contactOtp.description', { context }),
        confirmButton: t('checkout.buttons.validate'),
      }}
      summary={summary}
      handleSubmitMsisdn={(msisdn, onCreated) => void unit.onSubmitMsisdn(msisdn, onCreated)}
      handleSubmitOtp={(code) => void unit.onSubmitOtp(code)}
      onCloseOtp={unit.onCloseOtp}
      otpHasError={unit.otpHasError}
      customErrorMessage={unit.customErrorMessage}
      isModalVisible={isModalVisible}
      setModalVisible={setModalVisible}
    />
  );
}
