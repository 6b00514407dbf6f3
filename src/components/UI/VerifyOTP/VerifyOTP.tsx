import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  AnalyticsEventNamesEnum,
  ButtonStyleEnum,
  groupPhoneNumber,
  transformPhoneNumber,
  useAnalytics,
  useFeatureTogglesContext,
} from 'tavro_library';
import { AuthStackEnum, navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { useInsets } from '../../UI-V2/InsetsContainer/useInsets';
import { CodeFieldStyled } from '../CodeField/CodeField';
import { Button } from '../Controls/Buttons/Button/Button';
import { ErrorWarning } from '../Controls/Input/ErrorWarning';
import { Input } from '../Controls/Input/Input';
import { InputStatus, InputVariants } from '../Controls/Input/inputLook';
import { HeaderButton } from '../Header/HeaderButton';
import { EnumBackdropOpacity, Modal } from '../Modal/Modal';
import { Spinner } from '../Spinner/Spinner';
import { TimeProgressBar } from '../TimeProgressBar/TimeProgressBar';
import { Typography, TypographyType } from '../Typography/Typography';
import { retrieveOtpFromSms } from './retrieveOtpFromSms';

interface VerifyOTPProps {
  /** It keeps living with its owner while it is hidden, and starts afresh when shown again. */
  isVisible: boolean;
  /** Who was sent the code. */
  phoneNumberToVerify?: string | undefined;
  /** The user confirmed a code; its digits are ASCII. */
  onConfirm?: ((code: string) => void) | undefined;
  onClose?: (() => void) | undefined;
  /** Has a new code sent. */
  resendCode?: (() => void) | undefined;
  /** The last confirmed code was refused. */
  hasError?: boolean | undefined;
  /** A request of the owner runs. */
  isLoading?: boolean | undefined;
  /** Refuses by itself what is shorter than `maxLength`. */
  isMocked?: boolean | undefined;
  /** How long the code holds, in seconds. */
  timerDuration?: number | undefined;
  minLength?: number | undefined;
  maxLength?: number | undefined;
  /** Offers to sign in by passcode instead. */
  passcodeButton?: boolean | undefined;
  customTitle?: string | undefined;
  customDescription?: string | undefined;
  customErrorMessage?: string | undefined;
}

/** The first generation's modal for typing a code that was sent to someone. */
export function VerifyOTP({
  isVisible,
  phoneNumberToVerify,
  onConfirm,
  onClose,
  resendCode,
  hasError = false,
  isLoading = false,
  isMocked = true,
  timerDuration = 60,
  minLength = 4,
  maxLength = 4,
  passcodeButton = false,
  customTitle,
  customDescription,
  customErrorMessage,
}: VerifyOTPProps) {
  const { t } = useTranslation();
  const { logEvent } = useAnalytics();
  const { enableRetrieveOTPFromSMS } = useFeatureTogglesContext();
  const { theme } = useTheme();
  const { bottom } = useInsets();

  const [code, setCode] = useState('');
  /** Only another code helps: the time ran out, or this one is too short. */
  const [isLocked, setIsLocked] = useState(false);
  /** Each try has a fresh field, ready to be typed into. */
  const [tries, setTries] = useState(0);

  const reset = () => {
    setCode('');
    setIsLocked(false);
  };

  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (!isVisible) reset();
  }

  const isRefused = hasError && !isLoading;
  const [wasRefused, setWasRefused] = useState(false);
  if (isRefused !== wasRefused) {
    setWasRefused(isRefused);
    if (isRefused) {
      setCode('');
      setTries(tries + 1);
    }
  }

  useEffect(
    () => (enableRetrieveOTPFromSMS ? retrieveOtpFromSms(setCode) : undefined),
    // Each code comes in a message of its own.
    [enableRetrieveOTPFromSMS, tries],
  );

  const isInRange = code.length >= minLength && code.length <= maxLength;
  const isAcceptable = !isMocked || code.length === maxLength;

  const confirm = () => {
    if (!isAcceptable) {
      setIsLocked(true);
      return;
    }
    logEvent(AnalyticsEventNamesEnum.VERIFIED_OTP);
    onConfirm?.(transformPhoneNumber(code));
  };

  const close = () => {
    onClose?.();
    reset();
  };

  const title = customTitle || t('modals.validateNumber.title');

  return (
    <Modal
      isVisible={isVisible}
      height={92}
      backdropOpacity={EnumBackdropOpacity.FullyOpaque}
      accessibilityLabel={title}
      onBackButtonPress={close}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + scale(20) }]}
      >
        <View style={styles.header}>
          <Typography
            type={TypographyType.H4}
            bold
            role="heading"
            align="left"
            style={styles.title}
          >
            {title}
          </Typography>
          <HeaderButton action={close} />
        </View>
        {phoneNumberToVerify ? (
          <View style={styles.receiver}>
            <Typography type={TypographyType.P1} align="left">
              {customDescription || t('modals.validateNumber.actionDescription')}
            </Typography>
            <Typography
              type={TypographyType.P1}
              bold
              align="left"
              color={theme.register.phoneNumber}
            >
              {groupPhoneNumber(phoneNumberToVerify)}
            </Typography>
          </View>
        ) : null}
        <CodeInput
          key={tries}
          code={code}
          onChange={setCode}
          minLength={minLength}
          maxLength={maxLength}
          isLocked={isLocked}
        />
        {!isLocked && !isLoading && (
          <View style={styles.countdown}>
            <TimeProgressBar durationInSeconds={timerDuration} onFinish={() => setIsLocked(true)} />
          </View>
        )}
        {isRefused && (
          <ErrorWarning
            showIcon
            errorMessage={customErrorMessage || t('modals.validateNumber.errors.codeMessage')}
          />
        )}
        <Button
          title={t('modals.buttons.resetCode')}
          variant={ButtonStyleEnum.Link}
          disabled={!isLocked}
          onPress={() => {
            setTries(tries + 1);
            reset();
            resendCode?.();
          }}
        />
        <Button
          title={t('modals.buttons.confirm')}
          disabled={!isInRange || (isLocked && !isAcceptable)}
          onPress={confirm}
        />
        {passcodeButton && (
          <Button
            title={t('login.modal.button.passcode')}
            variant={ButtonStyleEnum.Link}
            onPress={() => {
              onClose?.();
              navigate(AuthStackEnum.LOGIN_PASSCODE, { phoneNumber: phoneNumberToVerify });
            }}
          />
        )}
      </ScrollView>
      {isLoading && <Spinner bottomInset={bottom} />}
    </Modal>
  );
}

interface CodeInputProps {
  code: string;
  onChange: (code: string) => void;
  minLength: number;
  maxLength: number;
  isLocked: boolean;
}

/** A cell for each digit, or a plain field when codes differ in length. */
function CodeInput({ code, onChange, minLength, maxLength, isLocked }: CodeInputProps) {
  const { t } = useTranslation();
  const { enableUseSMSConsent } = useFeatureTogglesContext();
  return minLength === maxLength ? (
    <CodeFieldStyled
      value={code}
      onChange={onChange}
      cellCount={maxLength}
      enable={!isLocked}
      enabledSmsConsent={enableUseSMSConsent}
    />
  ) : (
    <Input
      name="otp"
      value={code}
      onChange={({ value }) => onChange(value)}
      variant={InputVariants.REGULAR}
      inputStatus={isLocked ? InputStatus.Invalid : InputStatus.Initial}
      placeholder={t('otp.input.placeholder')}
      keyboardType="number-pad"
      maxLength={maxLength}
      blurOnFulfill
      disabled={isLocked}
      customInputStyles={code ? styles.spacedOut : undefined}
    />
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: scale(20),
    padding: scale(20),
  },
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  receiver: { gap: scale(4) },
  spacedOut: { textAlign: 'center', letterSpacing: scale(16) },
  countdown: { alignSelf: 'center', width: scale(185) },
});
