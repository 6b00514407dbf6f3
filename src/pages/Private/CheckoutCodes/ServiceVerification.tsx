/*
 * Joins useCheckoutServiceVerification to the shared number page. The hook decides which number to
 * start with and whether it may be edited, and can open the code entry by itself through
 * openOtpModal; otherwise the page's button does so. Either way the proven number closes the entry
 * and is submitted as the ServiceVerification step.
 */
import { useState } from 'react';
import {
  CheckoutStepIdentifierEnum,
  getIdentityPhoneNumber,
  useCheckoutServiceVerification,
  useFeedbackOperations,
  type CheckoutManager,
} from 'tavro_library';
import { useTranslation } from '../../../texts';
import { CheckoutPhoneNumberOtp } from './CheckoutPhoneNumberOtp';

/** Proves the number that a purchase is for; one that is known gets its code at once. */
export function ServiceVerification({
  summary,
  submitStep,
}: Pick<CheckoutManager, 'summary' | 'submitStep'>) {
  const { t, i18n } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const [isModalVisible, setModalVisible] = useState(false);
  // Gets the number already tied to the buyer's identity, as read from the summary, to compare or
  // start with as it sees fit.
  const unit = useCheckoutServiceVerification({
    language: i18n.language,
    validatedNumber: getIdentityPhoneNumber(summary),
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    // Sets the same flag as the page's own callback, so the entry looks and closes alike whoever
    // opened it.
    openOtpModal: () => setModalVisible(true),
    proceedCallback: (phoneNumber) => {
      setModalVisible(false);
      void submitStep({
        id: CheckoutStepIdentifierEnum.ServiceVerification,
        payload: { phoneNumber },
      });
    },
  });
  return (
    <CheckoutPhoneNumberOtp
      labels={{
        title: t('checkout.title'),
        subtitle: t('checkout.subtitle'),
        description: t('checkout.steps.signIn.text'),
        confirmButton: t('checkout.buttons.validate'),
      }}
      summary={summary}
      sessionMsisdn={unit.sessionMsisdnValue}
      canEditMsisdn={unit.canEditMsisdn}
      handleSubmitMsisdn={(msisdn, onCreated) => void unit.onSubmitMsisdn(msisdn, onCreated)}
      handleSubmitOtp={(code) => void unit.onSubmitOtp(code)}
      onCloseOtp={unit.onCloseOtp}
      otpHasError={unit.error !== undefined}
      customErrorMessage={unit.customErrorMessage}
      isModalVisible={isModalVisible}
      setModalVisible={setModalVisible}
    />
  );
}
