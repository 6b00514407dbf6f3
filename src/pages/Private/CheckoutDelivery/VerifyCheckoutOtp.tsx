import { useEffect, useEffectEvent } from 'react';
import { RequestStatusEnum, useDeliveryContactVerification } from 'tavro_library';
import { VerifyOTP } from '../../../components/UI/VerifyOTP/VerifyOTP';
import { useTranslation } from '../../../texts';

interface VerifyCheckoutOtpProps {
  completePhoneNumber: string;
  isVisible: boolean;
  changeVisibleStatus: (isVisible: boolean) => void;
  /** The number is proven. */
  submitAddress: () => void;
}

/** Has the number of who receives a purchase proven by a code, each time that it opens. */
export function VerifyCheckoutOtp({
  completePhoneNumber,
  isVisible,
  changeVisibleStatus,
  submitAddress,
}: VerifyCheckoutOtpProps) {
  const { i18n } = useTranslation();
  const { createOtp, submitOtp, resetStatus, hasOtpError, requestsStatus } =
    useDeliveryContactVerification({
      language: i18n.language,
      onProceedCallback: () => {
        close();
        submitAddress();
      },
    });
  const close = () => {
    changeVisibleStatus(false);
    // The next number needs a code of its own.
    resetStatus();
  };

  const sendCode = useEffectEvent(() => void createOtp(completePhoneNumber));
  useEffect(() => {
    if (isVisible) sendCode();
  }, [isVisible]);

  return (
    <VerifyOTP
      isVisible={isVisible}
      phoneNumberToVerify={completePhoneNumber}
      isLoading={Object.values(requestsStatus).includes(RequestStatusEnum.InProgress)}
      hasError={hasOtpError}
      onConfirm={(code) => void submitOtp(code)}
      resendCode={() => void createOtp(completePhoneNumber)}
      onClose={close}
    />
  );
}
