/*
 * Shows one of three overlays or nothing, depending on the flags handed in: a check of a one-time
 * code, a question before disconnecting, or a form for an e-mail address. The flags are tested in
 * that order, so an open code check hides the e-mail form even while isConnectingEmail is still
 * set. The form and the code check report through the same onSubmit, one with the address and the
 * other with the code, and the caller moves from step to step by changing its flags. The only
 * state kept here is the address being typed, which is gone once the form unmounts.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  ButtonStyleEnum,
  getCustomerEmailValidationSchema,
  type useProfileCommunicationPreferences,
} from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Input } from '../../../../components/UI/Controls/Input/Input';
import { InputStatus } from '../../../../components/UI/Controls/Input/inputLook';
import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { VerifyOTP } from '../../../../components/UI/VerifyOTP/VerifyOTP';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';

/**
 * Taken from what the hook returns, so a member renamed there stops this component from compiling
 * instead of drifting apart from it.
 */
type Channels = ReturnType<typeof useProfileCommunicationPreferences>;

interface CommunicationPreferencesModalProps extends Pick<
  Channels,
  | 'otpModalData'
  | 'isShowingDisconnectModal'
  | 'isConnectingEmail'
  | 'onConfirmDisconnection'
  | 'onResendOtp'
> {
  /**
   * Called with { email } by the form and with { otp } by the code check, never with both at once.
   */
  onSubmit: Channels['onSubmitConnection'];
  onCloseModal: () => void;
  /**
   * Reaches the code check and the e-mail form; the question before disconnecting does not use it.
   */
  isLoading: boolean;
}

/** What a connection or its end still needs: one thing at a time. */
export function CommunicationPreferencesModal({
  otpModalData,
  isShowingDisconnectModal,
  isConnectingEmail,
  onSubmit,
  onCloseModal,
  onConfirmDisconnection,
  onResendOtp,
  isLoading,
}: CommunicationPreferencesModalProps) {
  const { t } = useTranslation();
  // VerifyOTP takes its target as phoneNumberToVerify; here that prop carries the e-mail address
  // the code belongs to.
  if (otpModalData.isOpen)
    return (
      <VerifyOTP
        isVisible
        customTitle={t('profile.communicationPreferences.action.connect.email.otp.title')}
        customDescription={t(
          'profile.communicationPreferences.action.connect.email.otp.description',
        )}
        phoneNumberToVerify={otpModalData.email}
        isMocked={false}
        hasError={otpModalData.hasError}
        isLoading={isLoading}
        onConfirm={(otp) => void onSubmit({ otp })}
        resendCode={() => void onResendOtp()}
        onClose={onCloseModal}
      />
    );
  // Mounted for as long as the flag is set: confirming starts the disconnection, and the caller
  // has to lower the flag to take the question away.
  if (isShowingDisconnectModal)
    return (
      <FeedbackOverlay
        isVisible
        darkerBackdrop
        alignRow
        closeOnAction={false}
        message={t('profile.communicationPreferences.action.disconnect.confirmation.message')}
        buttons={[
          {
            label: t('profile.communicationPreferences.action.disconnect.confirmation.cancel'),
            action: onCloseModal,
            variant: ButtonStyleEnum.Tertiary,
          },
          {
            label: t('profile.communicationPreferences.action.disconnect.confirmation.confirm'),
            action: () => void onConfirmDisconnection(),
            variant: ButtonStyleEnum.Primary,
          },
        ]}
        onClose={onCloseModal}
      />
    );
  return isConnectingEmail ? (
    <FeedbackOverlay
      isVisible
      darkerBackdrop
      avoidKeyboard
      title={t('profile.communicationPreferences.action.connect.email.title')}
      message={t('profile.communicationPreferences.action.connect.email.message')}
      isLoading={isLoading}
      onClose={onCloseModal}
    >
      <CommunicationPreferencesEmailModalContent onSubmit={(email) => void onSubmit({ email })} />
    </FeedbackOverlay>
  ) : null;
}

/**
 * Built once for the module, because the rule depends on nothing that changes between renders.
 */
const emailRule = getCustomerEmailValidationSchema();

function CommunicationPreferencesEmailModalContent({
  onSubmit,
}: {
  onSubmit: (email: string) => void;
}) {
  const { t } = useTranslation();
  const [email, setEmail] = useState('');
  // Judges the text exactly as typed, and alone decides whether the button can be pressed.
  const isValid = emailRule.isValidSync({ email });
  const label = t('profile.communicationPreferences.action.connect.email.input.placeholder');
  // Keeps a field that has not been filled in from looking wrong: '' and '  ' both give Initial,
  // while 'noura@' gives Invalid. Trimming serves this test only; the submitted address is the
  // untrimmed one.
  const getStatus = () => {
    if (!email.trim()) return InputStatus.Initial;
    return isValid ? InputStatus.Valid : InputStatus.Invalid;
  };
  return (
    <View style={{ width: '100%', gap: scale(20), paddingVertical: scale(20) }}>
      <Input
        name="email"
        label={label}
        placeholder={label}
        value={email}
        onChange={({ value }) => setEmail(value)}
        keyboardType="email-address"
        inputStatus={getStatus()}
      />
      <Button
        title={t('profile.communicationPreferences.action.connect.email.validate')}
        disabled={!isValid}
        onPress={() => onSubmit(email)}
        style={{ width: '100%' }}
      />
    </View>
  );
}
