/*
 * Takes a phone number and then the code sent to it, for several steps of the first checkout. It
 * holds only the typed number and whether the country list is open; sending, checking, errors and
 * the visibility of the code entry belong to the step that uses it. The button hands over the
 * joined number with a callback that opens VerifyOTP, and the code typed there goes to
 * handleSubmitOtp.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  isValidMobileNumber,
  mobileNumberDigits,
  useFeatureTogglesContext,
  useFeedbackOperations,
  type CheckoutSummary,
} from 'tavro_library';
import { CodePage } from '../../../components/CodePage/CodePage';
import { ErrorWarning } from '../../../components/UI/Controls/Input/ErrorWarning';
import { PhoneNumberInput } from '../../../components/UI/Controls/PhoneNumberInput/PhoneNumberInput';
import {
  joinPhoneNumber,
  splitPhoneNumber,
} from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { VerifyOTP } from '../../../components/UI/VerifyOTP/VerifyOTP';
import { scale } from '../../../theme';

interface CheckoutPhoneNumberOtpProps {
  labels: { title: string; subtitle: string; description: string; confirmButton: string };
  summary?: CheckoutSummary;
  /** The number to start with. */
  sessionMsisdn?: string;
  /** Has a code sent; `onCreated` opens the code entry. */
  handleSubmitMsisdn: (msisdn: string, onCreated?: () => void) => void;
  handleSubmitOtp: (code: string) => void;
  /** The code entry was closed: nothing comes any more of a code that was typed. */
  onCloseOtp: () => void;
  /** The code was refused, or none could be sent. */
  otpHasError: boolean;
  /**
   * Drawn below the number while the code entry is closed, and within the entry while it is open,
   * so it isn't shown twice.
   */
  customErrorMessage?: string;
  isModalVisible: boolean;
  /**
   * Called with true once a code was created and with false on closing. A step may react in its
   * own way, as DefaultOtp does by going back.
   */
  setModalVisible: (isVisible: boolean) => void;
  canEditMsisdn?: boolean;
}

/** The page of the first checkout's steps that prove a number by a code. */
export function CheckoutPhoneNumberOtp({
  labels: { confirmButton, ...texts },
  summary,
  sessionMsisdn = '',
  handleSubmitMsisdn,
  handleSubmitOtp,
  onCloseOtp,
  otpHasError,
  customErrorMessage,
  isModalVisible,
  setModalVisible,
  canEditMsisdn = true,
}: CheckoutPhoneNumberOtpProps) {
  const { enableSaudiNumbersRestriction: isSaudiOnly } = useFeatureTogglesContext();
  const { isLoading } = useFeedbackOperations();
  // Split once, on the first render: a sessionMsisdn that changes later doesn't replace what is in
  // the field.
  const [phoneNumber, setPhoneNumber] = useState(() => splitPhoneNumber(sessionMsisdn));
  const [isCountryListOpen, setIsCountryListOpen] = useState(false);

  const msisdn = joinPhoneNumber(phoneNumber);
  const isValid = isValidMobileNumber(msisdn, isSaudiOnly);
  // The field is judged by isValid alone, the button also by length. Were the minimum 12, a number
  // of 9 characters that passes as valid would not be marked as wrong, yet could not be sent.
  const isComplete = isValid && msisdn.length >= mobileNumberDigits.minimum(isSaudiOnly);

  return (
    <CodePage
      {...texts}
      summary={summary}
      button={{
        title: confirmButton,
        disabled: !isComplete,
        onPress: () => {
          Keyboard.dismiss();
          // Opening is left to the callback, so a code that could not be created need not open an
          // entry. A resend passes no callback, as the entry is open already.
          handleSubmitMsisdn(msisdn, () => setModalVisible(true));
        },
      }}
    >
      <PhoneNumberInput
        phoneNumber={phoneNumber.number}
        completePhoneNumber={msisdn}
        setPhoneNumber={setPhoneNumber}
        isValidNumber={isValid}
        isAutoCompleteOpen={isCountryListOpen}
        setAutoCompleteOpen={setIsCountryListOpen}
        disabled={!canEditMsisdn}
      />
      {otpHasError && customErrorMessage && !isModalVisible ? (
        <View style={styles.error}>
          <ErrorWarning showIcon errorMessage={customErrorMessage} />
        </View>
      ) : null}
      <VerifyOTP
        isVisible={isModalVisible}
        phoneNumberToVerify={msisdn}
        isLoading={isLoading}
        isMocked={false}
        hasError={otpHasError}
        customErrorMessage={customErrorMessage}
        onConfirm={handleSubmitOtp}
        onClose={() => {
          // Comes before hiding, since setModalVisible(false) may leave the page: the step has
          // then already dropped the code under way.
          onCloseOtp();
          setModalVisible(false);
        }}
        resendCode={() => handleSubmitMsisdn(msisdn)}
      />
    </CodePage>
  );
}

const styles = StyleSheet.create({ error: { marginHorizontal: scale(20) } });
