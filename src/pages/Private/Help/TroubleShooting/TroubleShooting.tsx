import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  getTroubleshootingInitialValues,
  type TroubleshootingFormValues,
  troubleshootingFormValidationSchema,
  useFeatureTogglesContext,
  useFeedbackOperations,
  useTroubleshootingLogic,
} from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { HeaderButton, HeaderButtonEnum } from '../../../../components/UI/Header/HeaderButton';
import { HeaderTitle } from '../../../../components/UI/Header/HeaderTitle';
import { KeyboardAvoidingView } from '../../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { SafeArea } from '../../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { VerifyOTP } from '../../../../components/UI/VerifyOTP/VerifyOTP';
import { OtpValidator } from '../../../../components/UI-V2/OtpValidator/OtpValidator';
import { useToast } from '../../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { TroubleshootingField } from './TroubleshootingField';

/** Takes a complaint, or a report of unwanted calls and messages, from whoever owns the number. */
export function TroubleShooting() {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const flags = useFeatureTogglesContext();
  const { enableSpammerCaseSupport, enableNewScamTypes, isTvr5493Enabled } = flags;
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { showToastError } = useToast();
  const getFirstValues = () => getTroubleshootingInitialValues(enableSpammerCaseSupport);
  const [values, setValues] = useState(getFirstValues);
  const [ticketId, setTicketId] = useState('');
  const [codeLifetime, setCodeLifetime] = useState<number>();
  /** Lets the entry take another code, once there is one. */
  const onResent = useRef<() => void>(undefined);
  const { enableTroubleshootingSubType, isTvr5482Enabled } = flags;
  const schema = troubleshootingFormValidationSchema({
    enableTroubleshootingSubType,
    isTvr5482Enabled,
  });
  const isFormValid = schema.isValidSync(values);

  const logic = useTroubleshootingLogic({
    formValues: values,
    isFormValid,
    clearForm: (next) => setValues(next ?? getFirstValues()),
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    startOtpCallback(lifetime) {
      setCodeLifetime(lifetime);
      onResent.current?.();
    },
    showToastErrorCallback: showToastError,
  });
  const { isOtpVisible, hasError, isTicketCreated, errorMsg, otpError } = logic;

  const change = (changes: Partial<TroubleshootingFormValues>) =>
    setValues((before) => ({ ...before, ...changes }));
  const submitCode = (code: string) => void logic.onOtpSubmission(code, setTicketId);
  const sendCode = () => void logic.onFormSubmission();
  const receiver = values.tavroNumberIndicative + values.tavroNumber;

  const getFailure = () => {
    // The older entry also ends here after a wrong code.
    if (!isTvr5493Enabled) return t('profile.errorMessage');
    return otpError
      ? t('helpPage.troubleShooting.code.failed')
      : t('helpPage.troubleShooting.request.failed');
  };
  const getMessage = () => {
    if (!isTicketCreated) return errorMsg ?? getFailure();
    return enableNewScamTypes
      ? t('helpPage.troubleShooting.complaint.success', { ticketId })
      : t('helpPage.troubleShooting.request.success');
  };

  return (
    // The tab bar keeps clear of the bottom.
    <SafeArea insets={['top', 'left', 'right']}>
      <HeaderButton type={HeaderButtonEnum.Back} action={goBack} />
      <KeyboardAvoidingView>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.page}
        >
          <HeaderTitle
            noMargin
            noVerticalMargin
            title={t(
              enableSpammerCaseSupport
                ? 'helpPage.troubleShooting.label.reportSpam'
                : 'helpPage.helpOptions.troubleshooting',
            )}
            subtitle={t('helpPage.troubleShooting.subtitle')}
          />
          <View>
            <Typography size={scale(10)} uppercase numberOfLines={1} align="left">
              {t('helpPage.troubleShooting.topic')}
            </Typography>
            <Typography type={TypographyType.P1} size={scale(14)} numberOfLines={1} align="left">
              {t('helpPage.troubleShooting.complaint')}
            </Typography>
          </View>
          {logic.troubleshootingFormFields.map((field) => (
            <TroubleshootingField
              key={field.field}
              {...field}
              values={values}
              onChange={change}
              isValid={(name) => isFieldValid(schema, name, values)}
              isOpen={logic.dropdownsState[field.field]}
              setIsOpen={(isOpen) => logic.handleUpdatingDropdownValues(isOpen, field.field)}
            />
          ))}
          <Button
            title={t('helpPage.troubleShooting.button.sendComplaint')}
            disabled={!isFormValid}
            onPress={sendCode}
          />
        </ScrollView>
      </KeyboardAvoidingView>
      {isTvr5493Enabled ? (
        isOtpVisible && (
          <OtpValidator
            receiverIdentification={receiver}
            durationInSeconds={codeLifetime}
            isLoading={logic.isOtpLoading}
            error={otpError}
            handleSubmit={submitCode}
            handleResendCode={(restart) => {
              onResent.current = restart;
              sendCode();
            }}
            handleClose={logic.onCloseOtp}
          />
        )
      ) : (
        <VerifyOTP
          isVisible={isOtpVisible && !hasError}
          phoneNumberToVerify={receiver}
          timerDuration={60}
          isMocked={false}
          isLoading={logic.isOtpLoading}
          onConfirm={submitCode}
          resendCode={sendCode}
          onClose={logic.onCloseOtp}
        />
      )}
      <FeedbackOverlay
        isVisible={!isOtpVisible && (hasError || isTicketCreated)}
        message={getMessage()}
        buttons={[
          {
            label: t(
              isTicketCreated ? 'helpPage.troubleShooting.continue' : 'error.action.tryAgain',
            ),
            action: () => {},
          },
        ]}
        onClose={logic.handleFeedbackChange}
      />
    </SafeArea>
  );
}

const isFieldValid = (
  schema: ReturnType<typeof troubleshootingFormValidationSchema>,
  field: keyof TroubleshootingFormValues,
  values: TroubleshootingFormValues,
) => {
  try {
    schema.validateSyncAt(field, values);
    return true;
  } catch {
    return false;
  }
};

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    gap: scale(20),
    paddingTop: scale(10),
    paddingBottom: scale(100),
    paddingHorizontal: scale(19),
  },
});
